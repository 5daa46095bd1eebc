/*
 * Pulls a parasite onto a joint and turns it along with that joint while the hold lasts. Creating
 * the hold takes the slot and remembers how the parasite was turned. LateUpdate then draws it
 * closer, and every way of ending goes through Release.
 */
#include "skills/classes/parasites/grab_logic.h"

#include "engine/core/clock.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/math/vector_extension.h"
#include "modifiers/base/progress.h"
#include "skills/framework/character.h"

namespace Skills {

GrabLogic::GrabLogic(const Character5004Skill1::Info& skillInfo, const Character& caster,
                     ParasiteSlots& targetSlots, ParasiteSlots::Slot& freeSlot)
    : info(skillInfo),
      movement(caster.Entity().ShareComponent<MovementComponent>()),
      slots(targetSlots),
      slot(freeSlot),
      joint(targetSlots.Object().FindDescendant(freeSlot.name)),
      originalOrientation(movement->Orientation()),
      facingDirection(movement->FacingDirection()),
      initialRadius(glm::distance(glm::vec2(joint->transform.Position()), movement->Position())) {
  slot.used = true;
}

void GrabLogic::LateUpdate(float dt) {
  if (released) return;
  // The joint can vanish with its model, and then there is nothing left to follow.
  if (!joint) return Release();
  DrawNear();
  TurnWithJoint(dt);
  if (IsFinished()) Release();
}

// In the game's time: whoever is slowed down holds on all the same.
void GrabLogic::DrawNear() {
  radiusReductionElapsed += Engine::Clock::Current().DeltaTime();
  const float left = 1 - Modifiers::Progress(radiusReductionElapsed, info.posTransitionDuration);
  const glm::vec2 seat = joint->transform.Position();
  const glm::vec2 outward = VectorExtension::Normalized(movement->Position() - seat);
  // The distance shrinks from the initial one: with a radius of 2 and progress at 0.25, it is 1.5.
  // At full progress the parasite sits on the joint and moves with it.
  movement->SetPosition(seat + outward * initialRadius * left);
}

void GrabLogic::TurnWithJoint(float dt) {
  orientationTransitionElapsed += dt;
  const float turned = Modifiers::Progress(orientationTransitionElapsed, info.orientationTransitionDuration);
  // Blends from the original orientation, not the current one, so the turns don't pile up.
  movement->SetOrientation(glm::slerp(originalOrientation, joint->transform.Rotation(), turned));
}

void GrabLogic::Release() {
  // The end of time, an interruption and the skill's end can all lead here; only the first one
  // counts.
  if (std::exchange(released, true)) return;
  movement->SetOrientation(originalOrientation);
  movement->ForceFacingDirection(facingDirection);
  // The slot is a plain reference into the component, so it may be touched only while that exists.
  if (slots) slot.used = false;
}

}  // namespace Skills
