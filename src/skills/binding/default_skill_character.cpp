/*
 * Lets skills steer a fighter by passing their calls on to the components of its entity. Movements
 * become request objects that are queued at the movement component and handed back to the caller.
 * Clips are looked up by name in a table of dedicated operations first and go to the general
 * player if they are not there. Damage, jump charges and the scene object are reached through the
 * entity at the moment of the call, whereas movement, animation and input are held from
 * construction on.
 */
#include "skills/binding/default_skill_character.h"

#include "character_control/animation.h"
#include "character_control/default_hero.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/user_input.h"
#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/movement/requests/blast_request.h"
#include "entity_world/movement/requests/dash_request.h"
#include "entity_world/movement/requests/jump_request.h"
#include "foundation/not_null_reference.h"
#include "modifiers/damage/health_component.h"
#include "skills/config/animation_name.h"

namespace Skills {

using HeroStateMachines::Animation;

namespace {

// What the animation has an operation of its own for.
struct Clip {
  std::string_view name;
  void (*play)(Animation& animation, float speed);
};

// The speed reaches the three combo attacks and the dash alone; the other entries ignore it. The
// lambdas capture nothing, so they fit plain function pointers and the table can be constexpr.
constexpr Clip CLIPS[] = {
    {AnimationName::ATTACK1, [](Animation& animation, float speed) { animation.PlayComboAttack1(speed); }},
    {AnimationName::ATTACK2, [](Animation& animation, float speed) { animation.PlayComboAttack2(speed); }},
    {AnimationName::ATTACK3, [](Animation& animation, float speed) { animation.PlayComboAttack3(speed); }},
    {AnimationName::Stagger::SOFT, [](Animation& animation, float) { animation.PlayStaggerGround(); }},
    {AnimationName::Stagger::HARD, [](Animation& animation, float) { animation.PlayStaggerAir(); }},
    {AnimationName::STUN, [](Animation& animation, float) { animation.PlayStun(); }},
    {AnimationName::DASH_ATTACK1, [](Animation& animation, float) { animation.PlayDashAttack1(); }},
    {AnimationName::JUMP_ATTACK1, [](Animation& animation, float) { animation.PlayJumpAttack1(); }},
    {AnimationName::JUMP_ATTACK2, [](Animation& animation, float) { animation.PlayJumpAttack2(); }},
    {AnimationName::DASH, [](Animation& animation, float speed) { animation.PlayDash(speed); }},
    {AnimationName::SHACKLE, [](Animation& animation, float) { animation.PlayShackle(); }},
    {AnimationName::IDLE, [](Animation& animation, float) { animation.PlayIdle(); }},
    {AnimationName::JUMP_FALL, [](Animation& animation, float) { animation.PlayJumpFall(); }},
    {AnimationName::JUMP, [](Animation& animation, float) { animation.PlayJump(0); }},
    {AnimationName::JUMP_2, [](Animation& animation, float) { animation.PlayJump2(); }},
    {AnimationName::FALL_IDLE, [](Animation& animation, float) { animation.PlayFallIdle(); }},
    {AnimationName::FALL_LOOP, [](Animation& animation, float) { animation.PlayFallLoop(); }},
};

}  // namespace

// Id and group are copied from the owner here, so Id() and Group() go on giving the values of this
// moment. The entity itself is referred to, not owned.
DefaultSkillCharacter::DefaultSkillCharacter(::Entity& owner, const ::CharacterId& kind,
                                             std::shared_ptr<SkillFactory> factory,
                                             std::shared_ptr<Animation> clips,
                                             std::shared_ptr<HeroStateMachines::UserInput> input)
    : Character(std::move(factory)),
      entity(owner),
      id(owner.Id()),
      group(owner.Group()),
      characterId(kind),
      movement(owner.ShareComponent<MovementComponent>()),
      animation(std::move(clips)),
      userInput(std::move(input)) {
  // The methods below use movement without a test, so an entity that lacks it must fail here.
  NotNullReference::Check(movement, "MovementComponent");
}

// ---- body and place ----

Engine::SceneObject& DefaultSkillCharacter::SceneObject() const {
  return *entity->Require<EntityGameObjectComponent>().GameObject();
}

glm::vec3 DefaultSkillCharacter::Position() const { return {movement->Position(), 0}; }
void DefaultSkillCharacter::SetPosition(const glm::vec3& position) {
  // Move takes a way, not a destination, so the difference is passed. From (2, 1) to (5, 1) that
  // is (3, 0). The z of the given position is dropped, and Position() reports it as 0.
  movement->Move(glm::vec2(position) - movement->Position());
}
void DefaultSkillCharacter::DisplaceBy(const glm::vec3& displacement) { movement->Move(displacement); }
bool DefaultSkillCharacter::IsOnGround() const { return movement->IsGrounded(); }

Direction DefaultSkillCharacter::FacingDirection() const { return movement->FacingDirection(); }
void DefaultSkillCharacter::SetFacingDirectionToLeft() { movement->SetFacingDirection(Direction::Left); }
void DefaultSkillCharacter::SetFacingDirectionToRight() { movement->SetFacingDirection(Direction::Right); }
void DefaultSkillCharacter::SetMovingDirectionToLeft() { movement->SetMovingDirection({-1, 0}); }
void DefaultSkillCharacter::SetMovingDirectionToRight() { movement->SetMovingDirection({1, 0}); }

void DefaultSkillCharacter::ReceiveDamage(std::shared_ptr<DamageFromAttack> damage) {
  entity->Require<HealthComponent>().ReceiveDamage(std::move(damage));
}

// ---- movement ----

template <class R, class... Values>
std::shared_ptr<Request> DefaultSkillCharacter::Move(Values... values) {
  // The same request goes to the movement component and to the caller, who can thus follow or
  // refer to it later. The values are passed on as they stand, so they must come in the order of
  // R's constructor; most are floats, and the compiler would not notice a swap.
  const auto request = std::make_shared<R>(values...);
  movement->AddMovementRequest(request);
  return request;
}

std::shared_ptr<Request> DefaultSkillCharacter::Dash(float distance, float duration, float blendTime,
                                                     bool constantSpeed) {
  return Move<DashRequest>(distance, duration, blendTime, constantSpeed);
}

void DefaultSkillCharacter::StopDash() { movement->AbortMovementRequest(RequestType::Dash); }

std::shared_ptr<Request> DefaultSkillCharacter::Jump(float height, float timeToPeak, float distance,
                                                     float timeToGround, float floatingDuration) {
  // Leaps forward only if there is a distance and the player is running. A distance of 3 without
  // run input gives a jump on the spot, as does a distance of 0, for which the input is not even
  // asked. The distance is then left unused.
  if (distance > 0 && userInput->IsInputRun()) {
    return JumpOverDistance(height, timeToPeak, distance, timeToGround, floatingDuration, false);
  }
  return Move<StationaryJumpRequest>(height, timeToPeak, timeToGround, floatingDuration);
}

std::shared_ptr<Request> DefaultSkillCharacter::JumpOverDistance(float height, float timeToPeak,
                                                                 float distance, float timeToGround,
                                                                 float floatingDuration,
                                                                 bool stopHorizontalMovementWhenMeet) {
  // The distance moves behind the floating duration here, as the request expects another order
  // than this method.
  return Move<MovingJumpRequest>(height, timeToPeak, timeToGround, floatingDuration, distance,
                                 stopHorizontalMovementWhenMeet);
}

void DefaultSkillCharacter::InterruptJump() {
  // Jump may have made either kind and the caller is not told which, so both are aborted.
  movement->AbortMovementRequest(RequestType::MovingJump);
  movement->AbortMovementRequest(RequestType::StationaryJump);
}

void DefaultSkillCharacter::ConsumeJumpCharge(int value) {
  // The charges are kept by the hero of the state machine, so the entity needs that component for
  // this call.
  entity->Require<HeroStateMachines::HeroStateMachineComponent>().StateMachineHero().ConsumeJumpCharge(value);
}

std::shared_ptr<Request> DefaultSkillCharacter::Blast(float height, float timeToPeak, float timeToGround,
                                                      float flightDistance, float flightMinSpeed,
                                                      float rollDistance, float timeToRoll) {
  return Move<BlastRequest>(height, timeToPeak, timeToGround, flightDistance, flightMinSpeed, rollDistance,
                            timeToRoll);
}

// ---- clips ----

void DefaultSkillCharacter::PlayAnimation(const std::string& name, float speed, bool stopIfBeingPlayed,
                                          bool) {
  // Names are compared one by one and the first match ends the call. For those clips neither flag
  // has an effect, and the speed has one only where the table passes it on.
  for (const Clip& clip : CLIPS) {
    if (clip.name == name) return clip.play(*animation, speed);
  }
  // Names outside the table arrive here with speed and stopIfBeingPlayed intact. The last flag is
  // fixed to false, whatever the caller gave for stopCurrent.
  animation->PlayAnimation(name, speed, stopIfBeingPlayed, false);
}

// Takes the name straight to the animation, without the table that PlayAnimation consults.
void DefaultSkillCharacter::QueueAnimation(const std::string& name) { animation->QueueAnimation(name); }
void DefaultSkillCharacter::StopAnimation() { animation->Stop(); }
void DefaultSkillCharacter::PauseAnimation() { animation->PauseAnimation(); }
void DefaultSkillCharacter::JumpToFrame(int frame) { animation->JumpToFrame(frame); }
float DefaultSkillCharacter::AnimationDuration(const std::string& name) const {
  return animation->Duration(name);
}
std::vector<std::string> DefaultSkillCharacter::CurrentAnimationNames() const {
  return animation->CurrentAnimationNames();
}

}  // namespace Skills
