#pragma once

#include <memory>

#include "character_control/hero.h"
#include "foundation/state_machine.h"

namespace HeroStateMachines {

struct Fighter;

// What can take over from a state, whichever it is, is wrapped around it. The machine knows the whole by the
// name of the state inside, and it hears only while that state is the current one.
class StateDecorator : public State {
 public:
  std::string_view Name() const final { return origin->Name(); }
  void Enter(bool resume, std::string_view fromStateName) override { origin->Enter(resume, fromStateName); }
  void Execute(float dt, StateMachine& stateMachine) override { origin->Execute(dt, stateMachine); }
  void Exit() override { origin->Exit(); }

 protected:
  StateDecorator(std::shared_ptr<State> state, const Fighter& owner)
      : origin(std::move(state)), fighter(owner) {}

  const std::shared_ptr<State> origin;
  const Fighter& fighter;
};

// The fighter dies: "Die" follows at the next update.
class DieDecorator final : public StateDecorator {
 public:
  DieDecorator(std::shared_ptr<State> state, const Fighter& owner)
      : StateDecorator(std::move(state), owner) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Execute(float dt, StateMachine& stateMachine) override;
  void Exit() override;

 private:
  bool isDie = false;
  Engine::Subscription death;
};

// A skill is asked for and can be cast: "Skill" follows. It may have to interrupt running, dashing and
// attacking first.
class SkillDecorator final : public StateDecorator {
 public:
  SkillDecorator(std::shared_ptr<State> state, const Fighter& owner, bool interrupts)
      : StateDecorator(std::move(state), owner), interruptsOthers(interrupts) {}

  void Execute(float dt, StateMachine& stateMachine) override;

 private:
  bool IsCastRequested() const;
  bool InterruptOthers();

  const bool interruptsOthers;
};

// An effect that controls the fighter begins or ends: "Modifier" follows at once, on top of the state or in
// its place.
class SkillModifierDecorator final : public StateDecorator {
 public:
  SkillModifierDecorator(std::shared_ptr<State> state, const Fighter& owner, bool replaces)
      : StateDecorator(std::move(state), owner), isReplaceCurrentState(replaces) {}

  void Enter(bool resume, std::string_view fromStateName) override;
  void Exit() override;

 private:
  void OnModifierState();

  const bool isReplaceCurrentState;
  Engine::Subscription modifierState;
};

}  // namespace HeroStateMachines
