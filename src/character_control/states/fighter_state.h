#pragma once

#include <memory>
#include <string_view>

#include "character_control/animation.h"
#include "character_control/hero.h"
#include "character_control/movement.h"
#include "character_control/state_name.h"
#include "character_control/user_input.h"
#include "foundation/state_machine.h"
#include "skills/binding/equipped_skills.h"
#include "skills/config/base_event.h"
#include "skills/framework/character.h"

namespace HeroStateMachines {

// What all states of one fighter work with. The owner of the state machine keeps it for as long as they live.
struct Fighter {
  UserInput& userInput;
  HeroStateMachines::Animation& animation;
  HeroStateMachines::Movement& movement;
  HeroStateMachines::Hero& hero;
  Skills::Character& character;
  StateMachine* stateMachine = nullptr;  // there from before a state can be left
};

// A state decides which of the fighter's skills is cast and what comes next; the skills do the rest. One
// object serves for all times that the state is entered, so what it notes of one time is cleared in Enter or
// Exit.
class FighterState : public State, public std::enable_shared_from_this<FighterState> {
 public:
  std::string_view Name() const final { return name; }
  void Exit() override {}

 protected:
  FighterState(std::string_view stateName, const Fighter& owner);

  StateMachine& Machine() const { return *fighter.stateMachine; }

  // Skills.
  Engine::Ref<Skills::Skill> Cast(const SkillId& skillId);
  void InterruptIfOngoing(const SkillId& skillId);
  static bool IsChannelingFinish(const Engine::Ref<Skills::Skill>& skill);  // also when it has gone
  // The first such event of a skill's first phase; fails without one.
  static const Skills::BaseEvent& FirstEvent(const Skills::EquippedSkill& skill, Skills::ActionType type);

  // Turns to the direction of the latest run, even if none is asked for now.
  void FaceRunDirection();

  UserInput& userInput;
  HeroStateMachines::Animation& animation;
  HeroStateMachines::Movement& movement;
  HeroStateMachines::Hero& hero;
  Skills::Character& character;

 private:
  const std::string_view name;
  const Fighter& fighter;
};

}  // namespace HeroStateMachines
