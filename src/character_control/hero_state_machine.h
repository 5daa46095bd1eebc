#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// Decides what a fighter does: it reads the requests, casts the equipped skills and changes from state to
// state. Deaths, requested skills and effects that control the fighter take over from whatever it does.
class HeroStateMachine {
 public:
  // The loadout lasts as long as what the fighter is made of.
  HeroStateMachine(const Fighter& controlled, const Skills::EquippedSkills& loadout)
      : fighter(controlled), equippedSkills(loadout) {}
  HeroStateMachine(const HeroStateMachine&) = delete;
  HeroStateMachine& operator=(const HeroStateMachine&) = delete;
  virtual ~HeroStateMachine() = default;

  // Once, before all else. Fails when the loadout lacks a skill that a state can't do without.
  void Start();

  void Update(float dt);  // in the fighter's own time
  void SetEnable(bool enable) { enableUpdate = enable; }

  std::string_view GetCurrentStateName() const { return stateMachine->GetCurrentStateName(); }
  void ChangeToIdleState();     // by going back; who is still arriving comes to it by himself
  bool IsInputBlocked() const;  // by an effect that controls the fighter

  // Before and after each change.
  void ListenToPreStateTransition(StateMachine::Listener listener);
  void ListenToStateTransition(StateMachine::Listener listener);

  std::string DumpStack() const { return stateMachine->DumpStack(); }  // for developers

 protected:
  struct Transition {
    std::string_view from;
    std::vector<std::string_view> to;
  };
  enum class OnModifier { Resume, Drop };  // what becomes of a state that an effect interrupts

  virtual void DefineStates();
  virtual std::vector<Transition> Transitions() const;

  // Around a state: what takes over from it.
  std::shared_ptr<State> WithDeath(std::shared_ptr<State> state) const;
  std::shared_ptr<State> WithSkills(std::shared_ptr<State> state, bool interruptsOthers = true) const;
  std::shared_ptr<State> WithModifiers(std::shared_ptr<State> state,
                                       OnModifier onModifier = OnModifier::Drop) const;
  void Define(const std::shared_ptr<State>& state);
  void DefineAction(std::shared_ptr<State> state);  // all three can take over

  Fighter fighter;
  const Skills::EquippedSkills& equippedSkills;

 private:
  std::optional<StateMachine> stateMachine;  // from the start on
  bool enableUpdate = true;
};

}  // namespace HeroStateMachines
