/*
 * Runs three timed steps from Update, with LockTarget choosing a place, a second step moving the
 * caster there and Notify sending an event to the skill. The steps share teleportPosition, which
 * stays empty when LockTarget finds nobody to face. When one long frame makes several steps due,
 * they still run in that order.
 */
#include "skills/elements/teleport/teleport_keep_distance_logic.h"

#include "entity_world/movement/map_collider_boundaries_config.h"
#include "entity_world/templates/template_args.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

TeleportKeepDistanceLogic::TeleportKeepDistanceLogic(const BaseEvent& ef, Skill& parentSkill,
                                                     Environment& world, Character& castingCharacter)
    : info(RecordAs<TeleportAction::KeepDistanceMode>(RecordAs<TeleportAction>(ef.action)->mode)),
      skill(parentSkill),
      environment(world),
      caster(castingCharacter) {}

void TeleportKeepDistanceLogic::Update(float dt) {
  elapsed += dt;
  if (IsDue(info->targetLockOffset, isTargetLocked)) LockTarget();
  // IsDue marks the step as done even when there is no place, so IsFinished can still become true.
  if (IsDue(info->teleportOffset, isTeleported) && teleportPosition) {
    caster->SetPosition({*teleportPosition, 0});
  }
  if (IsDue(info->notiOffset, isNotified)) Notify();
}

// Once.
bool TeleportKeepDistanceLogic::IsDue(int offsetInFrames, bool& isDone) const {
  // Offsets count frames at 30 per second: 15 frames are due once elapsed reaches 0.5.
  if (isDone || elapsed < FrameAndSecondsConverter::_30Fps.FramesToSeconds(offsetInFrames)) return false;
  return isDone = true;
}

void TeleportKeepDistanceLogic::LockTarget() {
  const Character* const target = environment.FindEnemy(*caster);
  if (target == nullptr || caster->CharacterId() == environment.CharacterToControl()) return;
  const float min = info->distanceRange.at(0);
  const float max = info->distanceRange.at(1);
  const float present = std::abs(target->Position().x - caster->Position().x);
  // Keeps the present horizontal distance within the range. With 2 to 5, a distance of 1 gives 2,
  // 3 stays 3, and 9 gives 5.
  const float distance = present <= min ? min : std::min(present, max);
  const glm::vec2 side = DirectionMethods::ToNormalizedVector2(target->FacingDirection());
  glm::vec3 position = target->Position() + glm::vec3(side * distance, 0);
  if (info->ground) position = environment.MapColliders().ClampPositionToGround(position);
  teleportPosition = position;
}

void TeleportKeepDistanceLogic::Notify() {
  const auto args = std::make_shared<TemplateArgs>();
  args->SetEntry(TemplateArgsName::Position, glm::vec3(teleportPosition.value_or(caster->Position()), 0));
  skill->TriggerEventWithId(info->notiEventId, args);
}

}  // namespace Skills
