#pragma once

#include <memory>

#include "entity_world/movement/direction.h"
#include "skills/framework/skill_casting_source.h"

class TemplateArgs;

namespace Engine {
class Camera;
class SceneObject;
}  // namespace Engine

namespace Skills {

struct Attachment;
class Character;

// Where an effect's object is put, and what it stays with. It has no parent: what follows something is moved
// there in every frame.
class VfxPlace {
 public:
  // What an effect finds its place by.
  struct Surroundings {
    Character& caster;
    Engine::Camera& camera;
    const SkillCastingSource& source;
    const TemplateArgs* args;  // may be none
    Direction direction;       // the way it is to face; offsets are mirrored with it
  };
  // Fails for an attachment whose kind doesn't match its record.
  static std::unique_ptr<VfxPlace> Create(const std::shared_ptr<Attachment>& attachment,
                                          const Surroundings& surroundings);

  virtual ~VfxPlace() = default;
  virtual void Put(Engine::SceneObject& vfx) = 0;
  virtual void Follow(Engine::SceneObject&) {}
  virtual void FollowLate(Engine::SceneObject&) {}
};

}  // namespace Skills
