#pragma once

#include <string>

#include "engine/scene/ref.h"

namespace HeroStateMachines {
class Hero;
}

namespace Skills {

class Character;

// Something that has to hold at the moment of a cast.
class Condition {
 public:
  virtual ~Condition() = default;
  virtual bool IsMeet() const = 0;
  virtual void Update(float) {}
  virtual std::string Reason() const = 0;  // for its not being met
};

class CharacterOnGround final : public Condition {
 public:
  explicit CharacterOnGround(Engine::Ref<Character> character);  // fails for none
  bool IsMeet() const override;
  std::string Reason() const override { return "Char is not on ground"; }

 private:
  Engine::Ref<Character> character;
};

class CharacterInTheAir final : public Condition {
 public:
  explicit CharacterInTheAir(Engine::Ref<Character> character);  // fails for none
  bool IsMeet() const override;
  std::string Reason() const override { return "Char is not in the air"; }

 private:
  Engine::Ref<Character> character;
};

class HeroHasEnoughJumpChargeCondition final : public Condition {
 public:
  explicit HeroHasEnoughJumpChargeCondition(const HeroStateMachines::Hero& owner) : hero(owner) {}
  bool IsMeet() const override;
  std::string Reason() const override { return "Hero does not have enough jump charge"; }

 private:
  const HeroStateMachines::Hero& hero;  // the caster's own, as the condition is
};

// Never met.
class MainCharacterIsAliveCondition final : public Condition {
 public:
  bool IsMeet() const override { return false; }
  std::string Reason() const override { return "Main char is not alive"; }
};

}  // namespace Skills
