#pragma once

#include <memory>

#include "engine/scene/ref.h"
#include "skills/framework/loopable.h"

class Request;

namespace Skills {

struct BaseEvent;
class Character;
struct DashTowardTargetAction;
class Environment;

// The caster dashes at the first enemy and stops at a distance.
class DashTowardTarget final : public Loopable {
 public:
  DashTowardTarget(const BaseEvent& ef, Character& caster, Environment& environment);

  void Start() override;
  void Update(float dt) override { elapsed += dt; }
  void Interrupt() override;
  bool IsFinished() const override { return dashRequest == nullptr || elapsed >= duration; }

 private:
  std::shared_ptr<const DashTowardTargetAction> action;
  Engine::Ref<Character> caster;
  Environment& environment;
  float duration;
  float elapsed = 0;
  std::shared_ptr<Request> dashRequest;  // none when it is close enough already
};

}  // namespace Skills
