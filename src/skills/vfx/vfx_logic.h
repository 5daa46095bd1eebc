#pragma once

#include "engine/scene/scene_object.h"

namespace Engine {
class Template;
}

namespace Skills {

class Environment;

// A visual effect on a character, shown for a while: an object that is spawned, or a change of the
// character's own materials. Who shows one starts it, updates it until it has finished and keeps it so long.
class VfxLogic {
 public:
  virtual ~VfxLogic() = default;

  virtual void Start() = 0;  // once, first of all; fails when the effect can't be shown
  virtual void Update(float dt) = 0;
  virtual void LateUpdate(float) {}
  virtual bool IsFinish() const = 0;

  virtual void Interrupt() = 0;  // its owner was interrupted
  virtual void DestroyVfx() {}   // ends what is seen: now, or by letting it fade out
};

// Makes the objects of effects.
class VfxObjectFactory {
 public:
  virtual ~VfxObjectFactory() = default;
  virtual Engine::SceneObject& Instantiate(const Engine::Template& original) = 0;
};

class DefaultVfxObjectFactory final : public VfxObjectFactory {
 public:
  explicit DefaultVfxObjectFactory(Environment& world) : environment(world) {}
  Engine::SceneObject& Instantiate(const Engine::Template& original) override;

 private:
  Environment& environment;
};

}  // namespace Skills
