#pragma once

#include <glm/glm.hpp>
#include <memory>

#include "engine/scene/scene_object.h"
#include "skills/framework/loopable.h"

namespace Engine {
class Template;
}

namespace Skills {

class Environment;

// A lightning that joins two places for a while. It grows out of the first, and at last shrinks into the
// second.
class Chaining final : public Loopable {
 public:
  struct Times {
    float duration;         // seconds, with the other two
    float colapseDuration;  // of the shrinking
    float expandDuration;   // of the growing
  };
  // The template has the children "LightningStart" and "LightningEnd".
  Chaining(std::shared_ptr<const Engine::Template> lightning, const Times& times, Environment& environment,
           const glm::vec2& start, const glm::vec2& end);

  void Start() override;
  void Update(float dt) override;
  void OnSkillEnd() override { Destroy(); }
  bool IsFinished() const override { return elapsed >= times.duration; }

 private:
  void Stretch();
  void Destroy();

  std::shared_ptr<const Engine::Template> lightning;
  Times times;
  Environment& environment;
  glm::vec3 start;
  glm::vec3 end;
  float elapsed = 0;
  Engine::Ref<Engine::SceneObject> lightningVfx;
};

}  // namespace Skills
