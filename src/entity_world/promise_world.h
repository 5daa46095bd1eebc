#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/event.h"
#include "engine/tasks/promise.h"
#include "entity_world/entity_type_component.h"
#include "entity_world/entity_world.h"
#include "entity_world/template_name.h"
#include "foundation/zevo_tuple.h"

// The entity world of a fight, in which entities get ready before they join: a new one can be reached at
// once, but systems and queries pass over it until all its components have resolved their promises. When one
// rejects, it never joins.
//
// Make it with std::make_shared: loads that end after the fight then find it gone.
class PromiseWorld : public std::enable_shared_from_this<PromiseWorld> {
 public:
  PromiseWorld();

  ::EntityWorld& EntityWorld() const { return *entityWorld; }
  void SetTemplate(TemplateName name, std::unique_ptr<IEntityTemplate> entityTemplate);

  // Creation. A given unique id must be larger than all used ones; later ones count on from it.
  Entity* CreateEntity(TemplateName name, const std::shared_ptr<TemplateArgs>& args,
                       std::optional<std::uint32_t> uniqueId = std::nullopt);
  // Resolves when the entity has joined. Never settles when it is deleted before.
  Engine::Promise<Entity*> CreateEntityAsPromise(TemplateName name, const std::shared_ptr<TemplateArgs>& args,
                                                 std::optional<std::uint32_t> uniqueId = std::nullopt);
  // Both at once.
  ZevoTuple<Entity*, Engine::Promise<Entity*>> CreateEntity_(
      TemplateName name, const std::shared_ptr<TemplateArgs>& args,
      std::optional<std::uint32_t> uniqueId = std::nullopt);
  // Resolves when all components of the entity are ready, which is before it joins.
  static Engine::Promise<Entity*> ObtainAllPromisesFromEntityComponents(Entity* entity);
  // What the next entity gets, unless another is created before it.
  std::uint32_t ObtainNextEntityUniqueId() const { return entityUniqueId + 1; }

  struct EntityCreationEventArg {
    Entity* entity;
    EntityType entityType;
  };
  Engine::Event<const EntityCreationEventArg&> entityCreationEventHandler;

  // Among the entities that have joined.
  Entity* GetEntityById(int entityId) const;
  Entity* GetEntityByUniqueId(std::int64_t uniqueId) const;
  Entity* GetEntityByTag(const std::string& tag, EntityType type) const;
  Bag<Entity*> GetEntities(const Aspect& aspect) const;
  Bag<Entity*> GetEntitiesByAspect(const Aspect& aspect, EntityType type) const;
  Bag<Entity*> GetEntitiesByGroup(const std::string& group, EntityType type) const;

 private:
  void UseUniqueId(std::optional<std::uint32_t> uniqueId);
  void Complete(Entity* entity);

  std::shared_ptr<::EntityWorld> entityWorld;
  std::uint32_t entityUniqueId = 0;  // the last one used
};
