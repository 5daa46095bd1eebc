/*
 * Builds events from the hero's state and some details, and passes them to every receiver in the
 * order of their adding. Events of a run wait in the queue for SendQueuedMetrics, while those
 * about items go out directly. The event and entry names are what the receivers get, so renaming
 * one changes the data that they see.
 */
#include "game_data/analytics/metrics.h"

#include <cmath>

#include "foundation/dlog.h"

namespace {

// Tenths of a minute are six seconds, so that halves are exact. They go to the even digit.
double Minutes(int seconds) { return std::nearbyint(seconds / 6.0) / 10; }

Metrics::Data ItemData(EquipmentType type, Rarity rarity, const Metrics::Hero& hero) {
  return Metrics::Data(hero).Add("type", EnumText(type)).Add("rarity", EnumText(rarity));
}

}  // namespace

Metrics::Data::Data(const Hero& hero) {
  // The id is kept as text, while the numbers below become 64-bit integers.
  Add("heroId", fmt::format("{}", hero.heroId));
  Add("heroLevel", hero.heroLevel);
  Add("blood", hero.blood);
  Add("soul", hero.soul);
  Add("playTime", hero.playTime);
}

Metrics::Data& Metrics::Data::Add(std::string name, Value value) {
  // Names aren't checked for duplicates: adding one twice makes two entries.
  entries.emplace_back(std::move(name), std::move(value));
  return *this;
}

Metrics::Data& Metrics::Data::AddNode(const DungeonId& node) {
  return Add("node", fmt::format("node_{}_{}_{}", node.MapId(), node.NodeId(), EnumText(node.Difficulty())));
}

void Metrics::PlayerProgress::QueueLevelUp(const DungeonId& node, const Hero& hero) const {
  metrics.QueueMetric({"PlayerProgress_LevelUp", Data(hero).AddNode(node)});
}

void Metrics::PlayerProgress::QueueWinNode(const DungeonId& node, int battleTimeInSeconds,
                                           const Hero& hero) const {
  // The battle time is sent in minutes with one decimal: 100 seconds are 1.7, and 15 seconds,
  // exactly 2.5 tenths, are 0.2.
  metrics.QueueMetric(
      {"PlayerProgress_WinNode", Data(hero).AddNode(node).Add("battleTime", Minutes(battleTimeInSeconds))});
}

void Metrics::PlayerProgress::QueueFirstTimeReward(const DungeonId& node, const Hero& hero) const {
  metrics.QueueMetric({"PlayerProgress_GetFirstTimeReward", Data(hero).AddNode(node)});
}

void Metrics::PlayerProgress::QueueWinNodeFirstTime(const DungeonId& node, int tryCount,
                                                    const Hero& hero) const {
  metrics.QueueMetric(
      {"PlayerProgress_WinNodeFirstTime", Data(hero).AddNode(node).Add("tryCount", tryCount)});
}

void Metrics::Coreloop::SendUpgradeEquipment(EquipmentType type, Rarity rarity, const Hero& hero) const {
  metrics.SendMetric({"Coreloop_UpgradeEquipment", ItemData(type, rarity, hero)});
}

void Metrics::Coreloop::SendSellEquipment(EquipmentType type, Rarity rarity, const Hero& hero) const {
  metrics.SendMetric({"Coreloop_SellEquipment", ItemData(type, rarity, hero)});
}

void Metrics::AddReceiver(std::shared_ptr<Receiver> receiver) {
  if (receiver != nullptr) receivers.push_back(std::move(receiver));
}

void Metrics::SendMetric(const Metric& metric) const {
  for (const auto& receiver : receivers) receiver->Obtain(metric);
}

void Metrics::SendQueuedMetrics() {
  // The queue is emptied before the first event is sent. Whatever a receiver queues meanwhile
  // waits for the next call and can't disturb this loop.
  for (const Metric& metric : std::exchange(queue, {})) {
    DLog::Guarded([&] { SendMetric(metric); });
  }
}
