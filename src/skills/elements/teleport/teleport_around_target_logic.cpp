/*
 * Teleports the caster again and again to cells around an enemy, with an event and an effect at
 * the beginning and at the end of each teleport. Update runs one clock for two purposes: the
 * duration after which a teleport ends, and the interval after which the next one is due.
 * PerformTeleport asks Grid2 for a place, moves the caster and leaves a lightning behind, which
 * the skill looks after from then on.
 */
#include "skills/elements/teleport/teleport_around_target_logic.h"

#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/scene/util_method.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/elements/teleport/chaining.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {
namespace {

Grid2::Layout LayoutOf(const TeleportAction::AroundTargetMode& info, const Environment& environment) {
  // x holds the left end of the stage and y the right one. They are read once, at construction.
  const glm::vec2 stage = environment.MostLeftAndMostRightOfCurrentStage();
  return {.rowCount = info.row,
          .columnCount = info.column,
          .width = info.size.x,
          .height = info.size.y,
          .relativePosOfCenter = info.relativePos,
          .mostLeft = stage.x,
          .mostRight = stage.y,
          .blacklistRadius = info.blacklistRadius};
}

}  // namespace

TeleportAroundTargetLogic::TeleportAroundTargetLogic(const BaseEvent& ef, Character& castingCharacter,
                                                     Environment& world, Skill& parentSkill)
    : info(RecordAs<TeleportAction::AroundTargetMode>(RecordAs<TeleportAction>(ef.action)->mode)),
      caster(castingCharacter),
      environment(world),
      skill(parentSkill),
      grid2(LayoutOf(*info, world)) {}

void TeleportAroundTargetLogic::Update(float dt) {
  elapsed += dt;
  // The end comes before the next teleport, which sets the clock back. A duration longer than the
  // interval would let that happen before the end is due.
  if (elapsed >= info->duration && !isTeleportEndTriggered) EndTeleport();
  if (IsTeleportActionFinished() || elapsed < info->interval) return;
  const Character* const target = environment.FindEnemy(*caster);
  // Time beyond the interval is carried over: 1.25 seconds with an interval of 1 leave 0.25.
  // Without an enemy the clock is held at the interval, so the next update tries again and no
  // backlog builds up.
  elapsed = target == nullptr ? info->interval : elapsed - info->interval;
  if (target != nullptr) PerformTeleport(*target);
}

void TeleportAroundTargetLogic::PerformTeleport(const Character& target) {
  isTeleportEndTriggered = false;
  const glm::vec2 newPosition = ChoosePosition(target);
  // Kept before the caster moves, for the displacement and as the start of the lightning.
  const glm::vec2 oldPosition = caster->Position();
  skill->TriggerEventWithId(info->beginEventId);
  // Shown before the displacement, so this effect stays at the old place.
  ShowAtCaster(info->ShowAppearTemplate());
  caster->DisplaceBy({newPosition - oldPosition, 0});
  if (info->resetRoration) caster->Entity().Require<MovementComponent>().SetOrientation({1, 0, 0, 0});
  // Without a duration the end follows in the same update, at the new place, instead of one update
  // later.
  if (info->duration == 0) EndTeleport();
  ShowLightning(oldPosition);
}

glm::vec2 TeleportAroundTargetLogic::ChoosePosition(const Character& target) {
  const bool isFirst = countSoFar++ == 0;
  const glm::vec2 pivot = target.Position();
  const glm::vec2 own = caster->Position();
  // With no free cell the caster stays where it is, yet the teleport counts and its events are
  // still triggered.
  return (isFirst ? grid2.ObtainFirstTime(pivot, own) : grid2.Obtain(pivot)).value_or(own);
}

void TeleportAroundTargetLogic::EndTeleport() {
  isTeleportEndTriggered = true;
  skill->TriggerEventWithId(info->endEventId);
  ShowAtCaster(info->ShowDisappearTemplate());
}

// A flash that nobody looks after: it lasts for a second, whatever becomes of the skill.
void TeleportAroundTargetLogic::ShowAtCaster(const StoredTemplate& effect) {
  if (effect == nullptr) return;
  Engine::SceneObject& vfx = environment.InstantiateSceneObject(*effect);
  vfx.transform.SetPosition(caster->Position());
  UtilMethod::DestroyAfter(vfx, 1);
}

void TeleportAroundTargetLogic::ShowLightning(const glm::vec2& from) {
  if (info->ShowChainingTemplate() == nullptr) return;
  const Chaining::Times times{info->cDuration, info->cColapseDuration, info->cExpandDuration};
  // The caster has been displaced by now, so its position is the far end of the lightning.
  const auto chaining =
      std::make_shared<Chaining>(info->ShowChainingTemplate(), times, environment, from, caster->Position());
  chaining->Start();
  skill->AddLoopable(chaining);
}

}  // namespace Skills
