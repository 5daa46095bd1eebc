#pragma once

#include "engine/core/event.h"
#include "skills/framework/character_state.h"

class Entity;

namespace HeroStateMachines {

class Hero;

struct DieEventArgs {};
struct ResurrectionEventArgs {};
struct ModifierStateEventArgs {
  Skills::CharacterState newState;
};

// What a state machine keeps count of for its fighter, hero or monster.
class Hero {
 public:
  virtual ~Hero() = default;

  virtual ::Entity& Entity() const = 0;

  // On the ground everything below comes back at once.
  void RecoverOnGround() {
    ResetJumpOrder();
    RecoverJumpCharge();
    RecoverAirDashCharge();
  }

  virtual bool HasEnoughJumpCharge() const = 0;
  virtual void ConsumeJumpCharge(int count) = 0;
  virtual void RecoverJumpCharge() = 0;
  virtual bool HasEnoughAirDashCharge() const = 0;
  virtual void ConsumeAirDashCharge() = 0;
  virtual void RecoverAirDashCharge() = 0;

  // So many jumps and air dashes since it last stood on the ground.
  virtual int JumpOrder() const = 0;
  virtual void IncreaseJumpOrder() = 0;
  virtual void ResetJumpOrder() = 0;
  virtual int AirDashOrder() const = 0;

  virtual void FaceOppositeDirection() = 0;

  // Whether it may follow now.
  virtual bool IsComboAttack1Available() const = 0;
  virtual bool IsComboAttack2Available() const = 0;
  virtual bool IsComboAttack3Available() const = 0;
  virtual bool IsComboAttack4Available() const = 0;
  virtual bool IsComboAttack5Available() const = 0;
  virtual bool IsDashAttackAvailable() const = 0;
  virtual bool IsJumpAttack1Available() const = 0;
  virtual bool IsJumpAttack2Available() const = 0;
  virtual bool IsDashEquipped() const = 0;
  virtual bool IsJumpAvailable() const = 0;

  // Raised on each death that its health reports, which may be twice for one.
  virtual Engine::Event<Hero&, const DieEventArgs&>& DieHandler() = 0;
  virtual Engine::Event<Hero&, const ResurrectionEventArgs&>& ResurrectionHandler() = 0;
  virtual Engine::Event<const ModifierStateEventArgs&>& ModifierStateHandler() = 0;
};

}  // namespace HeroStateMachines
