#pragma once

#include "entity_world/templates/entity_template.h"

// What the templates of a fight have in common: the entity gets its side and its kind, and tells when it has
// joined. Then come the components of its own.
class BaseTemplate : public IEntityTemplate {
 public:
  // Fails without an EntityType or a Group.
  Entity* BuildEntity(Entity* entity, EntityWorld& world, const std::shared_ptr<TemplateArgs>& args) final;

 protected:
  virtual void AddComponents(Entity& entity, const std::shared_ptr<TemplateArgs>& args) = 0;
};
