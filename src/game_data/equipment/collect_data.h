#pragma once

// The kinds of things that a hero collects.
enum class CollectType { Equipment };

// An entry in the lists of what a hero owns.
class ICollectData {
 public:
  virtual ~ICollectData() = default;

  virtual int CollectId() const = 0;  // unique among the hero's things of its kind
  virtual ::CollectType CollectType() const = 0;
};

// Decides what a list shows.
class IGetCollectDataRule {
 public:
  virtual ~IGetCollectDataRule() = default;

  virtual bool IsSuitableConditions(const ICollectData& collectData) const = 0;
};

// Decides the order of a list: negative when x comes first, positive when y does.
class ICollectDataComparer {
 public:
  virtual ~ICollectDataComparer() = default;

  virtual int Compare(const ICollectData& x, const ICollectData& y) const = 0;
};
