#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// Under an effect that controls the fighter, which moves it and plays its clips. This state only waits.
class SkillModifierState final : public FighterState {
 public:
  explicit SkillModifierState(const Fighter& owner) : FighterState(StateName::MODIFIER, owner) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;
  void Exit() override;

 private:
  void OnModifierState(Skills::CharacterState newState);

  Skills::CharacterState currentState{};
  Skills::CharacterState previousState{};
  bool isBeHitInTheAir = false;
  bool isFallEnd = false;
  Engine::Subscription modifierState;
  Engine::Subscription landing;
};

}  // namespace HeroStateMachines
