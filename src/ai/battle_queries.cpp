/*
 * Answers questions about characters from their components, without keeping any state. The search
 * for a target goes through a group of creatures and combines the checks for life, distance and
 * sight. The other queries compare positions, facing and state names. Some take a missing
 * component as a plain no, while others call Require and so depend on it being there.
 */
#include "ai/battle_queries.h"

#include "character_control/hero_state_machine.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/state_name.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/promise_world.h"
#include "foundation/dlog.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"

namespace BattleUtils {
namespace {

using HeroStateMachines::HeroStateMachineComponent;

constexpr float outOfReach = 9999;  // nobody looks further
// Must not be below outOfReach: FindTarget drops whatever is that far or further, and so never
// picks an entity without a position.
constexpr float withoutPlace = 999999;

// Without stats, or without this one among them, an entity counts as visible.
bool HasVanished(const Entity& entity) {
  const auto* const stats = entity.GetComponent<StatsComponent>();
  const Stats* const vanish =
      stats == nullptr ? nullptr : stats->CharacterStats().FindStats(StatsType::Vanish);
  return vanish != nullptr && vanish->BoolValue();
}

// Takes the bounds in either order and includes both, so a box may also have a negative width.
bool IsBetween(float value, float one, float other) {
  return std::min(one, other) <= value && value <= std::max(one, other);
}

}  // namespace

// ---- finding a target ----

bool IsAlive(const Entity* entity) {
  const auto* const health = entity == nullptr ? nullptr : entity->GetComponent<HealthComponent>();
  // Null, or an entity without health, counts as not alive.
  return health != nullptr && health->IsAlive() && !HasVanished(*entity);
}

float Distance(const Entity& self, const Entity& target) {
  const auto* const from = self.GetComponent<MovementComponent>();
  const auto* const to = target.GetComponent<MovementComponent>();
  return from == nullptr || to == nullptr ? withoutPlace : glm::distance(from->Position(), to->Position());
}

// The opponents of group A are group B; those of any other group are group A. A value outside the
// enum is logged and gives an empty name.
std::string ConvertTargetGroup(const Entity& self, AISystem::TargetGroup group) {
  switch (group) {
    case AISystem::TargetGroup::TEAM:
      return self.Group();
    case AISystem::TargetGroup::OPPONENT_TEAM:
      return self.Group() == EntityGroup::GROUP_A ? EntityGroup::GROUP_B : EntityGroup::GROUP_A;
  }
  DLog::LogError(fmt::format("Undifined {}", static_cast<int>(group)));
  return "";
}

Bag<Entity*> GetTargetsByGroup(const Entity& self, const PromiseWorld& world, AISystem::TargetGroup group) {
  return world.GetEntitiesByGroup(ConvertTargetGroup(self, group), EntityType::Creature);
}

Entity* FindTarget(const Entity& self, const PromiseWorld& world, const AISystem::ViewRangeValue& viewRange,
                   const AISystem::TargetInfo& targetInfo) {
  Entity* nearest = nullptr;
  float nearestDistance = outOfReach;
  const auto compare = [&](Entity* candidate) {
    // The character is itself in the group when the search is for its own team, so it has to be
    // left out.
    if (candidate == &self || !IsAlive(candidate)) return;
    const float distance = Distance(self, *candidate);
    // At equal distances the first one visited stays: of candidates at 5, 3 and 3, the second
    // wins. Since the nearest distance starts at outOfReach, that is also the limit of the search.
    if (distance >= nearestDistance || !viewRange.IsInViewRange(distance)) return;
    nearestDistance = distance;
    nearest = candidate;
  };
  world.VisitEntitiesByGroup(ConvertTargetGroup(self, targetInfo.group), EntityType::Creature, compare);
  return nearest;
}

// ---- about a target ----

bool IsTargetInRange(const Entity& self, const Entity* target, const glm::vec2& posOffset,
                     const glm::vec2& hitBoxSize, bool checkTargetInFrontOf, VerticalType verticalType) {
  const auto* const targetMovement = target == nullptr ? nullptr : target->GetComponent<MovementComponent>();
  // Here it is the character's own vanishing that counts; the target's isn't looked at.
  if (targetMovement == nullptr || HasVanished(self)) return false;
  const auto& movement = self.Require<MovementComponent>();
  const glm::vec2 away = targetMovement->Position() - movement.Position();

  const glm::vec2 end = posOffset + hitBoxSize;
  // Unlike the width, the height must not be negative, or neither band could hold anything.
  const bool isAbove = posOffset.y <= away.y && away.y <= end.y;
  const bool isBelow = -end.y <= away.y && away.y <= -posOffset.y;
  const bool isInBand =
      (verticalType != VerticalType::Down && isAbove) || (verticalType != VerticalType::Up && isBelow);
  if (!isInBand) return false;

  // Mirrors the distance for a character facing left, so that positive means ahead either way and
  // one box serves both.
  const float ahead = movement.FacingDirection() == Direction::Right ? away.x : -away.x;
  return IsBetween(ahead, posOffset.x, end.x) ||
         (!checkTargetInFrontOf && IsBetween(-ahead, posOffset.x, end.x));
}

Direction GetDirectionToTarget(const Entity& self, const Entity* target) {
  const auto& movement = self.Require<MovementComponent>();
  if (target == nullptr) return movement.FacingDirection();
  const float targetX = target->Require<MovementComponent>().Position().x;
  // At the same x the answer is Right, whichever way the character faces.
  return targetX >= movement.Position().x ? Direction::Right : Direction::Left;
}

bool IsTargetBehind(const Entity& self, const Entity* target) {
  if (target == nullptr) return false;
  const auto& movement = self.Require<MovementComponent>();
  const float away = target->Require<MovementComponent>().Position().x - movement.Position().x;
  // At the same x this is true for both facings, so it can hold even when GetDirectionToTarget
  // gives the way the character already faces.
  return movement.FacingDirection() == Direction::Right ? away <= 0 : away >= 0;
}

bool CheckTargetMove(const Entity* target, const Entity& self, bool checkIsApproach,
                     std::string_view stateName) {
  if (target == nullptr) return false;
  const auto* const movement = target->GetComponent<MovementComponent>();
  const auto* const control = target->GetComponent<HeroStateMachineComponent>();
  if (movement == nullptr || control == nullptr) return false;
  // The roles are swapped here: this is the way from the target to the character. It is worked out
  // even when no approach is asked for, so the character needs a MovementComponent in either case.
  const glm::vec2 towardsSelf = DirectionMethods::ToNormalizedVector2(GetDirectionToTarget(*target, &self));
  // An exact comparison of vectors: moving in any other direction, even one that also brings the
  // target closer, is no approach.
  if (checkIsApproach && movement->MovingDirection() != towardsSelf) return false;
  return control->HeroStateMachine().GetCurrentStateName() == stateName;
}

// ---- about itself ----

bool IsAvailableInputMove(const Entity& entity) {
  using namespace HeroStateMachines::StateName;
  const auto& stateMachine = entity.Require<HeroStateMachineComponent>().HeroStateMachine();
  const std::string_view state = stateMachine.GetCurrentStateName();
  // The state alone isn't enough: a character in one of these three may still have its input
  // blocked or its time paused.
  return (state == IDLE || state == RUN || state == DASH) && !stateMachine.IsInputBlocked() &&
         !entity.Require<TimeScaleComponent>().IsPaused();
}

// Only the group id decides; the other parts of the id make no difference.
bool IgnoreMonsterInObjective(const CharacterId& characterId) { return characterId.GroupId() == 4005; }

}  // namespace BattleUtils
