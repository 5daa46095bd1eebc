/*
 * Keeps the goal shown to the player up to date: a new stage replaces it, reinforcements raise
 * what is required, and matching deaths raise the count. Each change is announced with the whole
 * goal.
 */
#include "dungeon/run/dungeon_objective_manager.h"

#include "entity_world/entities/entity.h"
#include "entity_world/entities/entity_group.h"
#include "game_data/stats/stats_component.h"
#include "skills/binding/skill_component.h"

bool StageGoal::IsValid(const Entity& dead) const {
  if (dead.Group() != EntityGroup::GROUP_B) return false;
  if (type == GoalType::Kill_SpecificEnemy) {
    // Where no enemy has been set, the empty optional equals no id and no death counts.
    return enemy == dead.Require<Skills::SkillComponent>().Character().CharacterId();
  }
  const auto* const stats = dead.GetComponent<StatsComponent>();
  return stats != nullptr && stats->BasicStatsFromConfig().ShowRole() != EntityRole::Environment;
}

void DungeonObjectiveManager::UpdateListGoal(const StageGoal& goal) {
  // Replaces the count too, so a goal passed without one begins at 0.
  currentStageGoals = goal;
  updateNewStageGoal.Raise(currentStageGoals);
}

void DungeonObjectiveManager::OnReinforcement() {
  if (currentStageGoals.type != GoalType::KillAllEnemy) return;
  ++currentStageGoals.require;
  updateStageGoalProgress.Raise(currentStageGoals);
}

void DungeonObjectiveManager::OnEntityDeath(const Entity& dead) {
  // The count stops at the requirement: at 10 of 10 a further death changes nothing and raises no
  // event.
  if (currentStageGoals.IsCompleted() || !currentStageGoals.IsValid(dead)) return;
  ++currentStageGoals.count;
  updateStageGoalProgress.Raise(currentStageGoals);
}
