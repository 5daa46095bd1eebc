#pragma once

#include <memory>

#include "engine/scene/ref.h"
#include "skills/framework/loopable.h"

namespace Skills {

struct BaseEvent;
class Character;
struct JumpAction;

// The caster jumps, if it is where the jump is meant for. What is due later than the cast itself jumps with
// the first update, in the same frame. The element stays until its skill ends.
class Jump final : public Loopable {
 public:
  Jump(const BaseEvent& ef, Character& character);

  // Whether it covers its distance without being asked to run. Counts until it has jumped.
  void SetJumpOverDistance(bool value) { jumpOverDistance = value; }

  void Start() override;
  void Update(float dt) override;
  void Interrupt() override;
  bool IsFinished() const override { return isThisJumpDisabled || isInterrupted; }

 private:
  void DoJump();
  bool IsMetRequirement() const;

  std::shared_ptr<const JumpAction> jumpAction;
  Engine::Ref<Character> character;
  bool isDueAtOnce;
  bool jumpOverDistance = true;
  bool hasJumped = false;
  bool isThisJumpDisabled = false;
  bool isInterrupted = false;
};

}  // namespace Skills
