#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// Casts one of the fighter's spawn skills when it has joined the fight, and leads to "Idle" after it.
class SpawnState final : public FighterState {
 public:
  SpawnState(const Fighter& owner, Skills::EquippedSkills::Entries spawnSkills);  // fails without any

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;

 private:
  void CastSpawnSkill();

  const Skills::EquippedSkills::Entries spawnEquippedSkills;
  Engine::Ref<Skills::Skill> skill;
  bool isCast = false;
};

}  // namespace HeroStateMachines
