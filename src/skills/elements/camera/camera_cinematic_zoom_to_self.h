#pragma once

#include <memory>

#include "engine/scene/scene_object.h"
#include "skills/framework/loopable.h"

namespace Skills {

struct BaseEvent;
class Character;
struct CinematicZoomToSelfFx;
class Environment;

// Takes the camera to the caster for a while and lets it follow there. It runs its course even when the skill
// is interrupted.
class CameraCinematicZoomToSelf final : public Loopable {
 public:
  CameraCinematicZoomToSelf(const BaseEvent& ef, Environment& environment, Character& caster);

  void Start() override;
  void Update(float dt) override;
  bool IsFinished() const override { return !zoomTarget; }

 private:
  std::shared_ptr<const CinematicZoomToSelfFx> fx;
  Environment& environment;
  Engine::Ref<Character> caster;
  glm::vec2 offset{0, 0};                       // mirrored as the caster faced at the start
  Engine::Ref<Engine::SceneObject> zoomTarget;  // goes when the camera has left it
};

}  // namespace Skills
