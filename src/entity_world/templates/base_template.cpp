/*
 * Builds an entity in a fixed order: it checks the arguments, sets the group, adds the two shared
 * components and then lets the derived template add its own.
 */
#include "entity_world/templates/base_template.h"

#include "entity_world/components/entity_creation_promise_component.h"
#include "entity_world/entities/entity.h"
#include "entity_world/templates/template_args.h"

Entity* BaseTemplate::BuildEntity(Entity* entity, EntityWorld&, const std::shared_ptr<TemplateArgs>& args) {
  const EntityType type = args->GetEntry(TemplateArgsName::EntityType);
  // This check and the one for the group come before the first change, so a refused entity is left
  // as it was.
  if (type == EntityType::Undefined) throw Engine::ArgumentException("Null or Undefined entity type");
  const bool hasGroup = args->Contains(TemplateArgsName::Group);
  // A missing group becomes an empty one, so that both end in the same exception.
  const std::string group = hasGroup ? args->GetEntry(TemplateArgsName::Group) : "";
  if (group.empty()) throw Engine::ArgumentException("Null or empty group");

  entity->SetGroup(group);
  entity->AddComponent(std::make_shared<EntityTypeComponent>(type));
  entity->AddComponent(std::make_shared<EntityCreationPromiseComponent>(entity));
  AddComponents(*entity, args);
  return entity;
}
