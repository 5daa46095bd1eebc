/*
 * Makes the caster jump once, either in Start or in the first Update, depending on when the event
 * is due. Both ways lead through DoJump, which checks the requirement before anything is spent.
 */
#include "skills/elements/movement/jump.h"

#include "skills/config/actions/jump_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/framework/character.h"

namespace Skills {
namespace {

// A trigger that isn't on the timeline counts as due at the cast, and so does one at second 0 of
// the timeline.
bool IsDueAtCast(const BaseTrigger& trigger) {
  const auto* const timeline = dynamic_cast<const TimelineTrigger*>(&trigger);
  return timeline == nullptr || timeline->ShowScaledFrameInSeconds() == 0;
}

}  // namespace

Jump::Jump(const BaseEvent& ef, Character& jumpingCharacter)
    : jumpAction(RecordAs<JumpAction>(ef.action)),
      character(jumpingCharacter),
      isDueAtOnce(IsDueAtCast(*ef.trigger)) {}

void Jump::Start() {
  if (isDueAtOnce) DoJump();
}

void Jump::Update(float) {
  if (!hasJumped) DoJump();
}

void Jump::DoJump() {
  isThisJumpDisabled = !IsMetRequirement();
  // A refused jump consumes no charge and makes the element finished.
  if (isThisJumpDisabled) return;
  hasJumped = true;
  character->ConsumeJumpCharge(jumpAction->jumpChargeToConsume);
  if (jumpOverDistance) {
    character->JumpOverDistance(jumpAction->height, jumpAction->timeToPeak, jumpAction->ShowDistance(),
                                jumpAction->timeToGround, jumpAction->timeToFloat, false);
  } else {
    character->Jump(jumpAction->height, jumpAction->timeToPeak, jumpAction->ShowDistance(),
                    jumpAction->timeToGround, jumpAction->timeToFloat);
  }
}

bool Jump::IsMetRequirement() const {
  using enum JumpAction::Requirement;
  const JumpAction::Requirement requirement = jumpAction->ShowRequirement();
  // For Ground the caster has to stand on the ground. For a requirement that is neither Any nor
  // Ground the right side is false, so it has to be in the air.
  return requirement == Any || character->IsOnGround() == (requirement == Ground);
}

void Jump::Interrupt() {
  isInterrupted = true;
  character->InterruptJump();
}

}  // namespace Skills
