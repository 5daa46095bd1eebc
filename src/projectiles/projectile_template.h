#pragma once

#include "entity_world/templates/base_template.h"

// Builds the projectiles out of what the spawner puts into their arguments.
class ProjectileTemplate final : public BaseTemplate {
 protected:
  void AddComponents(Entity& entity, const std::shared_ptr<TemplateArgs>& args) override;
};
