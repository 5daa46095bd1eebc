#pragma once

#include <memory>

#include "engine/scene/ref.h"
#include "skills/framework/loopable.h"

class Request;

namespace Skills {

struct BaseEvent;
class Character;
struct DashAction;

// The caster dashes the way it faces, or backward without turning.
class Dash final : public Loopable {
 public:
  Dash(const BaseEvent& ef, Character& caster);

  void Start() override;
  void Update(float dt) override;
  void Interrupt() override;
  bool IsFinished() const override { return elapsed >= duration; }

 private:
  void PassObstacles(float dt);

  std::shared_ptr<const DashAction> da;
  Engine::Ref<Character> caster;
  float duration;
  float elapsed = 0;
  std::shared_ptr<Request> dashRequest;
};

}  // namespace Skills
