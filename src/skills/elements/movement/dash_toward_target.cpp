/*
 * Sends the caster toward an enemy with a single dash request, made in Start and then left to run
 * while Update only counts the time. Without an enemy, or with one that is near enough, there is
 * no request, and the element counts as finished from the start.
 */
#include "skills/elements/movement/dash_toward_target.h"

#include "entity_world/movement/request.h"
#include "skills/config/actions/dash_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/elements/movement/approach.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

DashTowardTarget::DashTowardTarget(const BaseEvent& ef, Character& castingCharacter, Environment& world)
    : action(RecordAs<DashTowardTargetAction>(ef.action)),
      caster(castingCharacter),
      environment(world),
      duration(action->ShowDurationInSeconds(ef.ShowScaleTime())) {}

void DashTowardTarget::Start() {
  const Character* const target = environment.FindEnemyDeadOrAlive(*caster);
  if (target == nullptr) return;
  const float way = target->Position().x - caster->Position().x;
  FaceAndMoveAlong(*caster, way);
  // The caster has been turned before this check, so it faces the enemy even when no dash is
  // needed.
  if (std::abs(way) <= action->distanceToKeep) return;
  dashRequest = caster->Dash(WayToDistance(way, action->distanceToKeep, action->maxDistance), duration, 0,
                             action->uniform);
}

void DashTowardTarget::Interrupt() {
  if (dashRequest != nullptr) dashRequest->Abort();
}

}  // namespace Skills
