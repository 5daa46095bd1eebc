#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/event.h"

class BlackBoard;

// Why a trigger fires.
enum class TriggerStateType : std::int64_t {
  ValueAdded = 1,
  ValueRemoved = 16,
  ValueChanged = 256,
  TriggerAdded = 4096
};

// Watches entries of a blackboard, which holds it by shared_ptr.
class Trigger : public std::enable_shared_from_this<Trigger> {
 public:
  explicit Trigger(std::vector<std::string> entryNames) : worldPropertiesMonitored(std::move(entryNames)) {}
  Trigger(const Trigger&) = delete;
  Trigger& operator=(const Trigger&) = delete;
  virtual ~Trigger() = default;

  void Fire(::TriggerStateType reason);
  void RemoveThisTrigger();

  const std::vector<std::string>& WorldPropertiesMonitored() const { return worldPropertiesMonitored; }
  ::BlackBoard* BlackBoard() const { return blackBoard; }                   // none while it is on none
  ::TriggerStateType TriggerStateType() const { return triggerStateType; }  // the latest reason
  bool IsFired() const { return isFired; }                                  // only while it is firing

  Engine::Event<Trigger&> onFire;

 protected:
  virtual void CalledOnFire(::TriggerStateType) {}
  virtual bool CheckConditionToFire() { return true; }

 private:
  friend class ::BlackBoard;

  std::vector<std::string> worldPropertiesMonitored;
  ::BlackBoard* blackBoard = nullptr;
  ::TriggerStateType triggerStateType{};
  bool isFired = false;
};

// Runs an action (or none) when a condition holds.
class TriggerMultiCondition : public Trigger {
 public:
  using Condition = std::function<bool(::BlackBoard&, ::TriggerStateType)>;
  using Action = std::function<void(::TriggerStateType)>;

  TriggerMultiCondition(Condition firingCondition, Action firingAction, std::vector<std::string> entryNames);

 protected:
  void CalledOnFire(::TriggerStateType reason) override;
  bool CheckConditionToFire() override;

 private:
  Condition condition;
  Action action;
};

// The same for a single entry.
class SimpleTrigger : public TriggerMultiCondition {
 public:
  SimpleTrigger(std::string entryName, Condition firingCondition, Action firingAction);
};
