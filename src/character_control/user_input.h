#pragma once

#include "entity_world/movement/direction.h"
#include "foundation/identifiers/skill_id.h"

namespace HeroStateMachines {

// What a fighter was asked to do. Thumbs, behaviour trees and commands press the same buttons; the fighter's
// state machine reads them and says what it has taken up.
class UserInput {
 public:
  virtual ~UserInput() = default;

  // Held until they are let go.
  virtual bool IsInputRun() const = 0;
  virtual Direction RunDirection() const = 0;
  virtual bool IsInputRunInOppositeDirection() const = 0;  // against the way the fighter faces
  virtual bool IsBackward() const = 0;                     // walks backward, facing against its way
  virtual void SteerAhead() = 0;                           // the way the fighter faces, unless he is steered
  virtual bool IsInputAttack() const = 0;

  // Wait until they are taken up. A dash and a jump run out after a while.
  virtual bool IsInputDash() const = 0;
  virtual void OnDashInputConsumed() = 0;
  virtual bool IsInputJump() const = 0;
  virtual void OnJumpInputConsumed() = 0;
  virtual bool IsInputSkill() const = 0;
  virtual const ::SkillId* SkillId() const = 0;  // may stay when all input is released; none when none was
  virtual void OnSkillCastingRequestConsumed() = 0;

  // True for the rest of the frame in which it happened.
  virtual bool IsAttackJustPressed() const = 0;
  virtual bool IsJoyStickDirectionJustChanged() const = 0;

  // While it is off, new requests are ignored and pending ones stay.
  virtual bool EnableInput() const = 0;
  virtual void SetEnableInput(bool on) = 0;
  virtual void ReleaseAllInput() = 0;

  virtual bool EnableLog() const = 0;  // the state machine says what it does
};

}  // namespace HeroStateMachines
