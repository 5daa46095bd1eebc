#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <utility>
#include <variant>
#include <vector>

#include "game_data/config/dungeons/dungeon_id.h"
#include "game_data/equipment/equipment_types.h"

class Receiver;

// Where the game tells how it is played.
class Metrics {
 public:
  struct Hero {
    int heroId;  // its character group
    int heroLevel;
    int blood;
    int soul;
    int playTime;  // in seconds
  };

  // What is told about an event, in order. The type of a value is the type that the analytics keep it as.
  class Data {
   public:
    using Value = std::variant<std::string, std::int64_t, double>;
    using Entry = std::pair<std::string, Value>;

    explicit Data(const Hero& hero);

    Data& Add(std::string name, Value value);
    Data& AddNode(const DungeonId& node);

    const std::vector<Entry>& Entries() const { return entries; }

   private:
    std::vector<Entry> entries;
  };
  using Metric = std::pair<std::string, Data>;  // an event by its name

  // What happens in a run. It waits until the run is over.
  class PlayerProgress {
   public:
    explicit PlayerProgress(Metrics& owner) : metrics(owner) {}

    void QueueLevelUp(const DungeonId& node, const Hero& hero) const;
    void QueueWinNode(const DungeonId& node, int battleTimeInSeconds, const Hero& hero) const;
    void QueueFirstTimeReward(const DungeonId& node, const Hero& hero) const;
    void QueueWinNodeFirstTime(const DungeonId& node, int tryCount, const Hero& hero) const;

   private:
    Metrics& metrics;
  };

  // What the player does with items. It is sent at once.
  class Coreloop {
   public:
    explicit Coreloop(const Metrics& owner) : metrics(owner) {}

    void SendUpgradeEquipment(EquipmentType type, Rarity rarity, const Hero& hero) const;
    void SendSellEquipment(EquipmentType type, Rarity rarity, const Hero& hero) const;

   private:
    const Metrics& metrics;
  };

  Metrics() = default;
  Metrics(const Metrics&) = delete;
  Metrics& operator=(const Metrics&) = delete;

  const PlayerProgress PlayerProgress_{*this};
  const Coreloop Coreloop_{*this};

  void AddReceiver(std::shared_ptr<Receiver> receiver);  // none is ignored

  // A receiver's failure passes to the caller, and the receivers after it don't get the event.
  void SendMetric(const Metric& metric) const;
  void QueueMetric(Metric metric) { queue.push_back(std::move(metric)); }
  // An event that fails is logged and lost; the others follow.
  void SendQueuedMetrics();

 private:
  std::vector<std::shared_ptr<Receiver>> receivers;
  std::vector<Metric> queue;
};

// Turns events into something that is seen elsewhere.
class Receiver {
 public:
  virtual ~Receiver() = default;

  virtual void Obtain(const Metrics::Metric& metric) = 0;
};
