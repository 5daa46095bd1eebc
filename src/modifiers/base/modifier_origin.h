#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <optional>

#include "engine/scene/ref.h"
#include "foundation/identifiers/skill_id.h"

class Entity;
class PromiseWorld;

namespace Skills {
class Environment;
class Skill;
}  // namespace Skills

namespace Modifiers {

class CollectionOfInteractions;
class ModifierInfo;
struct WallHitConfig;

// The hit, or the skill, that brings a modifier.
struct ModifierSource {
  Entity& caster;
  Entity& target;
  glm::vec2 projectilePosition{0, 0};
  glm::vec2 impactPosition{0, 0};
  Engine::Ref<Skills::Skill> skill = nullptr;
  std::optional<::SkillId> skillId = std::nullopt;
  float damageScale = 0;
};

// What all modifiers of a run share. The run outlives them.
struct ModifierServices {
  Skills::Environment& environment;
  PromiseWorld& promiseWorld;
  std::shared_ptr<const CollectionOfInteractions> interactions;
  std::shared_ptr<const WallHitConfig> wallHitConfig;
};

// All that a running modifier is made from:
//   info->Config().CreateModifier({info, source, services})
struct ModifierOrigin {
  std::shared_ptr<const ModifierInfo> info;
  const ModifierSource& source;
  const ModifierServices& services;
};

}  // namespace Modifiers
