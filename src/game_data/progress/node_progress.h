#pragma once

#include <string>

#include "engine/json/enum_range.h"
#include "game_data/config/dungeons/dungeon_id.h"

// From OneStar on it is the number of stars won. The save file has the numbers.
enum class NodeStatus { Lock = -1, Unlocked, OneStar, TwoStar, ThreeStar };

template <>
struct Engine::EnumRange<NodeStatus> {
  static constexpr auto first = NodeStatus::Lock;
  static constexpr auto last = NodeStatus::ThreeStar;
};

// In both of these, -1 stands for a value that isn't there yet.

class NodeBestRunInfo {
 public:
  int BattleTime() const { return battleTime; }            // of the fastest run that was won, in seconds
  int DamageTakenFlat() const { return damageTakenFlat; }  // in that run
  int ComboCount() const { return comboCount; }            // the highest of all runs that were won

  void UpdateInfo(int newBattleTime, int newDamageTaken, int newComboCount);

  void Members(Engine::MemberList& members);

 private:
  int battleTime = -1;
  int comboCount = -1;
  int damageTakenFlat = -1;
};

class NodeCombatLogInfo {
 public:
  int DeathCount() const { return deathCount; }
  int TryCount() const { return tryCount; }
  int TotalTime() const { return totalTime; }  // in seconds, of all runs

  void AddDeathCount(int n);
  void AddTryCount(int n);
  void AddTotalTime(int seconds);

  void Members(Engine::MemberList& members);

 private:
  int deathCount = -1;
  int tryCount = -1;
  int totalTime = -1;
};

// How far a hero has come with one dungeon.
class NodeProgress {
 public:
  NodeProgress() = default;  // to be read
  explicit NodeProgress(::DungeonId node) : dungeonId(std::move(node)) {}

  const ::DungeonId& DungeonId() const { return dungeonId; }

  NodeStatus GetNodeStatus() const { return status; }
  void SetNodeStatus(NodeStatus newStatus);

  bool WasReceivedFirstTimeReward() const { return wasReceivedFirstTimeReward; }
  void ReceiveFirstTimeReward() { wasReceivedFirstTimeReward = true; }

  ::NodeBestRunInfo& NodeBestRunInfo() { return nodeBestRunInfo; }
  const ::NodeBestRunInfo& NodeBestRunInfo() const { return nodeBestRunInfo; }
  ::NodeCombatLogInfo& NodeCombatLogInfo() { return nodeCombatLogInfo; }
  const ::NodeCombatLogInfo& NodeCombatLogInfo() const { return nodeCombatLogInfo; }

  void Members(Engine::MemberList& members);

 private:
  NodeStatus status = NodeStatus::Lock;
  ::DungeonId dungeonId;
  std::string firstTimeClear;  // when the first star was won, for whoever reads the save file
  bool wasReceivedFirstTimeReward = false;
  ::NodeBestRunInfo nodeBestRunInfo;
  ::NodeCombatLogInfo nodeCombatLogInfo;
};
