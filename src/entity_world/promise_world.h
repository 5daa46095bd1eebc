#pragma once

#include <algorithm>
#include <concepts>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/event.h"
#include "engine/tasks/promise.h"
#include "entity_world/components/entity_type_component.h"
#include "entity_world/entity_world.h"
#include "entity_world/templates/template_name.h"
#include "foundation/collections/zevo_tuple.h"

// The entity world of a fight, in which entities get ready before they join: a new one can be reached at
// once, but systems and queries pass over it until all its components have resolved their promises. When one
// rejects, it never joins.
class PromiseWorld : public std::enable_shared_from_this<PromiseWorld> {
 public:
  // Shared, so that it outlasts a pass that drops it, and loads that end after the fight find it gone.
  static std::shared_ptr<PromiseWorld> Create();

  ::EntityWorld& EntityWorld() { return entityWorld; }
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
  Entity* GetEntityByTag(const std::string& tag, EntityType type);
  Bag<Entity*> GetEntities(const Aspect& aspect) const;
  Bag<Entity*> GetEntitiesByAspect(const Aspect& aspect, EntityType type) const;
  Bag<Entity*> GetEntitiesByGroup(const std::string& group, EntityType type) const;

  // The same without a list, for what runs every frame. Who joins meanwhile may be passed over, and so may
  // others when the visitor changes groups.
  //   world.VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature, [&](Entity* monster) { ... });
  template <std::invocable<Entity*> Visitor>
  void VisitEntities(const Aspect& aspect, const Visitor& visit) const;
  template <std::invocable<Entity*> Visitor>
  void VisitEntitiesByAspect(const Aspect& aspect, EntityType type, const Visitor& visit) const;
  template <std::invocable<Entity*> Visitor>
  void VisitEntitiesByGroup(const std::string& group, EntityType type, const Visitor& visit) const;

 private:
  PromiseWorld() = default;

  static bool HasJoined(const Entity* entity);
  static bool HasJoinedAs(const Entity* entity, EntityType type);
  void UseUniqueId(std::optional<std::uint32_t> uniqueId);
  void Complete(Entity* entity);

  std::uint32_t entityUniqueId = 0;  // the last one used
  ::EntityWorld entityWorld;
};

template <std::invocable<Entity*> Visitor>
void PromiseWorld::VisitEntities(const Aspect& aspect, const Visitor& visit) const {
  entityWorld.EntityManager().VisitEntities(aspect, [&visit](Entity* entity) {
    if (HasJoined(entity)) visit(entity);
  });
}

template <std::invocable<Entity*> Visitor>
void PromiseWorld::VisitEntitiesByAspect(const Aspect& aspect, EntityType type, const Visitor& visit) const {
  entityWorld.EntityManager().VisitEntities(aspect, [&visit, type](Entity* entity) {
    if (HasJoinedAs(entity, type)) visit(entity);
  });
}

template <std::invocable<Entity*> Visitor>
void PromiseWorld::VisitEntitiesByGroup(const std::string& group, EntityType type,
                                        const Visitor& visit) const {
  const Bag<Entity*>& members = entityWorld.GroupManager().GetEntities(group);
  for (int i = 0, end = members.Count(); i < std::min(end, members.Count()); ++i) {
    if (HasJoinedAs(members.Get(i), type)) visit(members.Get(i));
  }
}
