/*
 * Turns presses into what the state machine reads. Run and attack hold until they are released,
 * while a jump or dash is a single request that waits for a limited time. A skill request stays
 * until it is taken up or stopped, and an ordered one shuts out presses and releases. Presses
 * check whether input is enabled; releases don't, so a button let go meanwhile doesn't stick.
 */
#include "character_control/input/default_user_input.h"

#include <algorithm>

#include "entity_world/movement/movement_component.h"

namespace HeroStateMachines {

DefaultUserInput::DefaultUserInput(std::shared_ptr<const MovementComponent> movement, float inputJumpLifetime,
                                   float inputDashLifetime)
    : movementComponent(std::move(movement)), jump{inputJumpLifetime}, dash{inputDashLifetime} {}

// ---- presses ----

void DefaultUserInput::StartRun() {
  if (enableInput) isInputRun = true;
}

void DefaultUserInput::SetRunDirection(Direction direction, bool backward) {
  if (!enableInput) return;
  runDirection = direction;
  isBackward = backward;
}

void DefaultUserInput::StartComboAttack() {
  if (enableInput) isInputAttack = true;
}

void DefaultUserInput::StartDash() {
  if (enableInput) dash.Begin();
}

void DefaultUserInput::StartJump() {
  if (enableInput) jump.Begin();
}

void DefaultUserInput::StartSkill(const ::SkillId& skillId) {
  if (!enableInput || isSkillOrdered) return;
  isInputSkill = true;
  requestedSkill = skillId;
}

void DefaultUserInput::StopSkill() {
  if (!isSkillOrdered) OnSkillCastingRequestConsumed();
}

void DefaultUserInput::OrderSkill(const ::SkillId& skillId) {
  // An order also needs enabled input, but it replaces a pressed skill or an earlier order.
  if (!enableInput) return;
  isInputSkill = isSkillOrdered = true;
  requestedSkill = skillId;
}

void DefaultUserInput::OnSkillCastingRequestConsumed() {
  isInputSkill = isSkillOrdered = false;
  requestedSkill.reset();
}

void DefaultUserInput::ReleaseAllInput() {
  isInputSkill = isSkillOrdered = false;
  isInputRun = false;
  dash.isPending = false;
  jump.isPending = false;
  isInputAttack = false;
  isBackward = false;
}

bool DefaultUserInput::IsInputRunInOppositeDirection() const {
  return runDirection != movementComponent->FacingDirection();
}

void DefaultUserInput::SteerAhead() {
  // While a run is held, its direction stays, even against the way the fighter faces.
  if (!isInputRun) runDirection = movementComponent->FacingDirection();
}

// ---- what is new in this frame ----

void DefaultUserInput::OnAttackButtonPressed() {
  ++attackButtonPressCounter;
  // Equal counters mark a new press. The first press gives 1 and 1, and PostWorldUpdate makes that
  // 1 and 0; a second finger gives 2 and 2, then 2 and 1.
  recognizedAttackButtonPressCounter = attackButtonPressCounter;
}

void DefaultUserInput::OnAttackButtonReleased() {
  attackButtonPressCounter = std::max(attackButtonPressCounter - 1, 0);
  recognizedAttackButtonPressCounter = 0;
}

bool DefaultUserInput::IsAttackJustPressed() const {
  // Without the first test, an untouched button with 0 and 0 would count as pressed.
  return attackButtonPressCounter > 0 && attackButtonPressCounter == recognizedAttackButtonPressCounter;
}

void DefaultUserInput::PostWorldUpdate() {
  recognizedAttackButtonPressCounter = std::max(recognizedAttackButtonPressCounter - 1, 0);
  isJoyStickDirectionJustChanged = false;
}

// ---- requests that wait ----

void DefaultUserInput::Update(float dt) {
  jump.Age(dt);
  dash.Age(dt);
}

void DefaultUserInput::BufferedRequest::Begin() {
  isPending = true;
  // A repeated press starts the wait anew instead of using up what is left of the old one.
  elapsed = 0;
}

void DefaultUserInput::BufferedRequest::Age(float dt) {
  if (!isPending) return;
  elapsed += dt;
  if (elapsed >= lifetime) isPending = false;
}

}  // namespace HeroStateMachines
