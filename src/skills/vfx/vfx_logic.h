#pragma once

#include <memory>

#include "engine/scene/scene_object.h"
#include "skills/framework/skill_casting_source.h"

class TemplateArgs;

namespace Engine {
class Template;
}

namespace Skills {

struct BaseVfx;
class Character;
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

  virtual void Interrupt() = 0;               // its owner was interrupted: puts back what it has changed
  virtual void OnOwnerEnd() { Interrupt(); }  // its owner has run its course
  virtual void DestroyVfx() {}                // ends what is seen: now, or by letting it fade out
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

// The effect that a record describes, on that character. For one that spawns something the source and the
// arguments count.
std::shared_ptr<VfxLogic> CreateVfxLogic(
    const std::shared_ptr<BaseVfx>& record, float timeToLive, Environment& environment, Character& caster,
    const SkillCastingSource& source = SkillCastingSource::FromUserInput(),
    const std::shared_ptr<TemplateArgs>& args = nullptr);

}  // namespace Skills
