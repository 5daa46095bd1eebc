/*
 * Declares the character that skills work on, as a thin layer over an entity's components. Calls
 * for dash, jump and blast return the request they have filed, while the matching stop calls abort
 * by type and need no request. The entity is only referred to, but movement, animation and input
 * are shared and so stay alive as long as this object does.
 */
#pragma once

#include "skills/framework/character.h"

// Declarations are enough here, since shared pointers can be members before their type is
// complete; the source file includes the full ones.
class MovementComponent;

namespace HeroStateMachines {
class Animation;
class UserInput;
}  // namespace HeroStateMachines

namespace Skills {

// A fighter over the components of its entity.
class DefaultSkillCharacter final : public Character {
 public:
  // Fails if the entity has no MovementComponent.
  DefaultSkillCharacter(::Entity& entity, const ::CharacterId& characterId,
                        std::shared_ptr<SkillFactory> skillFactory,
                        std::shared_ptr<HeroStateMachines::Animation> animation,
                        std::shared_ptr<HeroStateMachines::UserInput> userInput);

  ::Entity& Entity() const override { return *entity; }
  int Id() const override { return id; }
  const std::string& Group() const override { return group; }
  const ::CharacterId& CharacterId() const override { return characterId; }
  Engine::SceneObject& SceneObject() const override;
  glm::vec3 Position() const override;
  // Works in x and y; the z is ignored.
  void SetPosition(const glm::vec3& position) override;
  void DisplaceBy(const glm::vec3& displacement) override;
  bool IsOnGround() const override;
  Direction FacingDirection() const override;
  void SetFacingDirectionToLeft() override;
  void SetFacingDirectionToRight() override;
  void SetMovingDirectionToLeft() override;
  void SetMovingDirectionToRight() override;
  void ReceiveDamage(std::shared_ptr<DamageFromAttack> damage) override;

  std::shared_ptr<Request> Dash(float distance, float duration, float blendTime, bool constantSpeed) override;
  void StopDash() override;
  // Covers the distance only while the player is running, and otherwise rises on the spot.
  // JumpOverDistance covers it regardless of input.
  std::shared_ptr<Request> Jump(float height, float timeToPeak, float distance, float timeToGround,
                                float floatingDuration) override;
  std::shared_ptr<Request> JumpOverDistance(float height, float timeToPeak, float distance,
                                            float timeToGround, float floatingDuration,
                                            bool stopHorizontalMovementWhenMeet) override;
  void InterruptJump() override;
  void ConsumeJumpCharge(int value) override;
  std::shared_ptr<Request> Blast(float height, float timeToPeak, float timeToGround, float flightDistance,
                                 float flightMinSpeed, float rollDistance, float timeToRoll) override;

  // Clips that the states of a fighter play too look the same here, whatever the flags say.
  void PlayAnimation(const std::string& name, float speed, bool stopIfBeingPlayed, bool stopCurrent) override;
  void QueueAnimation(const std::string& name) override;
  void StopAnimation() override;
  void PauseAnimation() override;
  void JumpToFrame(int frame) override;
  float AnimationDuration(const std::string& name) const override;
  std::vector<std::string> CurrentAnimationNames() const override;

 private:
  // Private and defined in the source file, so it can be instantiated there alone.
  template <class R, class... Values>
  std::shared_ptr<Request> Move(Values... values);

  Engine::Ref<::Entity> entity;
  int id;
  std::string group;
  ::CharacterId characterId;
  std::shared_ptr<MovementComponent> movement;
  std::shared_ptr<HeroStateMachines::Animation> animation;
  // Asked by Jump alone, to tell a running jump from a standing one.
  std::shared_ptr<HeroStateMachines::UserInput> userInput;
};

}  // namespace Skills
