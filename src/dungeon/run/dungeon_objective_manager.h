#pragma once

#include <optional>

#include "engine/core/event.h"
#include "foundation/identifiers/character_id.h"

class Entity;

enum class GoalType { KillAllEnemy, Kill_SpecificEnemy };

// What the player is told to do in a stage. Whether the stage is won, the rules of the dungeon decide.
struct StageGoal {
  GoalType type = GoalType::KillAllEnemy;
  int require = 0;                     // so many deaths
  std::optional<CharacterId> enemy{};  // of this kind, where a specific one has to be killed
  int count = 0;

  bool IsValid(const Entity& dead) const;
  bool IsCompleted() const { return count >= require; }
};

// Counts the deaths for the objective of the current stage.
class DungeonObjectiveManager final {
 public:
  void UpdateListGoal(const StageGoal& goal);
  const StageGoal& CurrentStageGoals() const { return currentStageGoals; }
  void OnReinforcement();  // one more than the stage had announced
  void OnEntityDeath(const Entity& dead);

  Engine::Event<const StageGoal&> updateNewStageGoal;
  Engine::Event<const StageGoal&> updateStageGoalProgress;

 private:
  StageGoal currentStageGoals;
};
