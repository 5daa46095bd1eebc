#pragma once

#include "character_control/states/fighter_state.h"

namespace HeroStateMachines {

// What all ways through the air have in common: steering, jumps, dashes and attacks on the way, and the
// landing that ends them.
class AirborneState : public FighterState {
 public:
  struct Jumps {
    const Skills::EquippedSkill& first;
    const Skills::EquippedSkill& second;
    const Skills::EquippedSkill& super;  // out of a dash
  };

  void Execute(float dt, StateMachine& stateMachine) override;
  void Exit() override;

 protected:
  AirborneState(std::string_view stateName, const Fighter& owner, const Jumps& skills)
      : FighterState(stateName, owner), jumps(skills) {}

  void ListenToLanding();
  virtual void OnLanding();

  virtual bool MayJump() const { return true; }
  virtual void StopJump() {}  // something else begins

  void RunInTheAir();
  // As after the jump: it comes down from its height in its time.
  void FallAsAfter(const Skills::EquippedSkill& jump);
  const Skills::EquippedSkill& LatestJump() const {
    return hero.JumpOrder() == 1 ? jumps.first : jumps.second;
  }

  const Jumps jumps;
  float elapsed = 0;

 private:
  int elapsedFrames = 0;
  Engine::Subscription landing;
};

}  // namespace HeroStateMachines
