#pragma once

#include "engine/scene/ref.h"
#include "foundation/identifiers/skill_id.h"

class Entity;

// A reason why a skill's button looks locked.
class ILockSkillLogic {
 public:
  virtual ~ILockSkillLogic() = default;
  virtual bool IsLocked() const = 0;
};

// The skill costs more aether than there is.
class AetherLockSkillLogic final : public ILockSkillLogic {
 public:
  AetherLockSkillLogic(SkillId id, Entity& caster) : skillId(std::move(id)), entity(caster) {}

  bool IsLocked() const override;

 private:
  SkillId skillId;
  Engine::Ref<Entity> entity;
};
