#pragma once

#include <memory>

#include "engine/scene/ref.h"
#include "skills/config/actions/facing_direction_action.h"
#include "skills/framework/loopable.h"

namespace Skills {

struct BaseEvent;
class Character;
class Environment;

// Turns the caster to one side or to the first enemy, now and again after each interval. The intervals and
// the duration share one clock: with intervals no longer than that, it goes on until its skill ends.
class FacingDirection final : public Loopable {
 public:
  FacingDirection(const BaseEvent& ef, Character& caster, Environment& environment);

  void Start() override { Face(); }
  void Update(float dt) override;
  void Interrupt() override { isInterrupted = true; }
  bool IsFinished() const override;

 private:
  void Face();

  std::shared_ptr<const FacingDirectionAction> action;
  Engine::Ref<Character> caster;
  Environment& environment;
  FacingDirectionAction::FacingDirection facingDirection;
  float elapsed = 0;
  bool isInterrupted = false;
};

}  // namespace Skills
