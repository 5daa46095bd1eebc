/*
 * Answers the questions that skills and modifiers ask of a character from a few plain fields,
 * without a world or a scene. Position and facing change at once when they are set. Damage,
 * animations and orders to move are accepted and dropped, and what needs an entity or a scene
 * object throws.
 */
#pragma once

#include "foundation/identifiers/character_id.h"
#include "skills/framework/character.h"

// A character that is nowhere and shows nothing: for the rules of skills and modifiers alone. Override what a
// test asks for.
class BodilessCharacter : public Skills::Character {
 public:
  using Character::Character;

  ::Entity& Entity() const override { throw Engine::NotImplementedException("Entity"); }
  // The same for each instance, as is the CharacterId below. A test in which two characters must
  // be told apart has to override it.
  int Id() const override { return 1; }
  const std::string& Group() const override { return group; }
  const ::CharacterId& CharacterId() const override { return characterId; }
  Engine::SceneObject& SceneObject() const override { throw Engine::NotImplementedException("SceneObject"); }

  glm::vec3 Position() const override { return position; }
  void SetPosition(const glm::vec3& target) override { position = target; }
  void DisplaceBy(const glm::vec3& displacement) override { position += displacement; }
  // Holds at any height, even after SetPosition has lifted the character.
  bool IsOnGround() const override { return true; }
  Direction FacingDirection() const override { return facing; }
  void SetFacingDirectionToLeft() override { facing = Direction::Left; }
  void SetFacingDirectionToRight() override { facing = Direction::Right; }
  // Dropped, so the facing direction doesn't follow the moving direction.
  void SetMovingDirectionToLeft() override {}
  void SetMovingDirectionToRight() override {}
  void ReceiveDamage(std::shared_ptr<DamageFromAttack>) override {}

  // There is no request to wait for: code that follows a dash, jump or blast to its end gets null
  // here, unless the test overrides the method.
  std::shared_ptr<Request> Dash(float, float, float, bool) override { return nullptr; }
  void StopDash() override {}
  std::shared_ptr<Request> Jump(float, float, float, float, float) override { return nullptr; }
  std::shared_ptr<Request> JumpOverDistance(float, float, float, float, float, bool) override {
    return nullptr;
  }
  void InterruptJump() override {}
  void ConsumeJumpCharge(int) override {}
  std::shared_ptr<Request> Blast(float, float, float, float, float, float, float) override { return nullptr; }

  void PlayAnimation(const std::string&, float, bool, bool) override {}
  void QueueAnimation(const std::string&) override {}
  void StopAnimation() override {}
  void PauseAnimation() override {}
  void JumpToFrame(int) override {}
  // Code that divides by the length of an animation needs an override.
  float AnimationDuration(const std::string&) const override { return 0; }
  std::vector<std::string> CurrentAnimationNames() const override { return {}; }

 private:
  std::string group = "A";
  ::CharacterId characterId{1, 1};
  glm::vec3 position{0};
  Direction facing = Direction::Right;
};
