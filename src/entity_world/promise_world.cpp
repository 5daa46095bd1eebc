/*
 * Creates entities from templates and holds them back until their components are ready.
 * CreateEntity_ takes a unique id, builds the entity disabled and chains Complete to the promises
 * of its components; Complete enables it, marks it as created and raises the event. The queries
 * share the HasJoined check, so that they pass over whatever is still loading.
 */
#include "entity_world/promise_world.h"

#include "engine/core/while_alive.h"
#include "entity_world/components/entity_creation_promise_component.h"
#include "entity_world/components/entity_game_object_component.h"
#include "foundation/dlog.h"

namespace {

auto AddTo(Bag<Entity*>& list) {
  // Holds the list by reference, so the visitor must not outlive it.
  return [&list](Entity* entity) { list.Add(entity); };
}

}  // namespace

std::shared_ptr<PromiseWorld> PromiseWorld::Create() {
  // The constructor is private, so std::make_shared can't call it.
  const std::shared_ptr<PromiseWorld> world(new PromiseWorld);
  world->entityWorld.owner = world;
  return world;
}

void PromiseWorld::SetTemplate(TemplateName name, std::unique_ptr<IEntityTemplate> entityTemplate) {
  entityWorld.SetEntityTemplate(std::string(EnumName(name)), std::move(entityTemplate));
}

Entity* PromiseWorld::CreateEntity(TemplateName name, const std::shared_ptr<TemplateArgs>& args,
                                   std::optional<std::uint32_t> uniqueId) {
  return CreateEntity_(name, args, uniqueId).element1;
}

Engine::Promise<Entity*> PromiseWorld::CreateEntityAsPromise(TemplateName name,
                                                             const std::shared_ptr<TemplateArgs>& args,
                                                             std::optional<std::uint32_t> uniqueId) {
  return CreateEntity_(name, args, uniqueId).element2;
}

ZevoTuple<Entity*, Engine::Promise<Entity*>> PromiseWorld::CreateEntity_(
    TemplateName name, const std::shared_ptr<TemplateArgs>& args, std::optional<std::uint32_t> uniqueId) {
  // Comes first, so that a refused id leaves no entity behind. The id stays used even if the
  // template then fails.
  UseUniqueId(uniqueId);
  Entity* const entity =
      entityWorld.CreateEntityFromTemplate(std::string(EnumName(name)), args, entityUniqueId);
  entity->SetEnabled(false);

  // The entity's object may serve another entity by the time its components are ready.
  const auto join = [this, made = Engine::Ref<Entity>(entity)](Entity* ready) {
    // An entity deleted while it was loading must not be completed. The promise returned here is
    // one that nobody settles.
    if (!made || made->DeletingState()) return Engine::Promise<Entity*>();
    Complete(ready);
    return Engine::Promise<Entity*>::Resolved(ready);
  };
  // The callback holds a bare pointer to this world, and WhileAlive keeps it from running once the
  // world is gone.
  return {entity, ObtainAllPromisesFromEntityComponents(entity).Then(Engine::WhileAlive(this, join))};
}

Engine::Promise<Entity*> PromiseWorld::ObtainAllPromisesFromEntityComponents(Entity* entity) {
  std::vector<Engine::Promise<>> promises;
  for (const auto& component : entity->Components()) {
    // Only a PromiseComponent is waited for; other components count as ready from the start.
    const auto* const preparing = dynamic_cast<const PromiseComponent*>(component.get());
    if (preparing != nullptr) promises.push_back(preparing->GetCreationPromise());
  }
  return Engine::All(promises).Then([entity] { return entity; });
}

void PromiseWorld::UseUniqueId(std::optional<std::uint32_t> uniqueId) {
  // After id 5, a given 5 is refused while 9 is taken, and the next entity without one gets 10.
  // Zero is refused even for the first entity, since the counter starts there.
  if (uniqueId.has_value() && *uniqueId <= entityUniqueId) {
    throw Engine::ArgumentException(fmt::format(
        "Invalid UniqueId of {}. Current used value of entityUniqueId is {}. Try to obtain id from "
        "PromiseWorld",
        *uniqueId, entityUniqueId));
  }
  entityUniqueId = uniqueId.value_or(entityUniqueId + 1);
}

// The order matters: the entity is enabled and refreshed before its components hear that creation
// is complete, and the event comes last, so that its handlers meet a finished entity.
void PromiseWorld::Complete(Entity* entity) {
  entity->SetEnabled(true);
  entity->Refresh();
  entity->Require<EntityGameObjectComponent>().OnCreationComplete();
  entity->Require<EntityCreationPromiseComponent>().OnCreationComplete();
  // The entity has joined all the same.
  DLog::Guarded([&] {
    entityCreationEventHandler.Raise({entity, entity->Require<EntityTypeComponent>().Type()});
  });
}

// Also false for entities that were made past the PromiseWorld.
bool PromiseWorld::HasJoined(const Entity* entity) {
  const auto* const creation = entity->GetComponent<EntityCreationPromiseComponent>();
  return creation != nullptr && creation->IsCompleted();
}

bool PromiseWorld::HasJoinedAs(const Entity* entity, EntityType type) {
  // HasJoined goes first, so that the type is asked only of entities that have joined.
  return HasJoined(entity) && entity->Require<EntityTypeComponent>().Type() == type;
}

Entity* PromiseWorld::GetEntityById(int entityId) const {
  Entity* const entity = entityWorld.GetEntity(entityId);
  // An entity that is still loading gives null, just as an unknown id does.
  return entity != nullptr && HasJoined(entity) ? entity : nullptr;
}

Entity* PromiseWorld::GetEntityByUniqueId(std::int64_t uniqueId) const {
  Entity* const entity = entityWorld.EntityManager().GetEntityByUniqueId(uniqueId);
  return entity != nullptr && HasJoined(entity) ? entity : nullptr;
}

Entity* PromiseWorld::GetEntityByTag(const std::string& tag, EntityType type) {
  Entity* const entity = entityWorld.TagManager().GetEntity(tag);
  return entity != nullptr && HasJoinedAs(entity, type) ? entity : nullptr;
}

// Gives a list of its own, so callers may change groups or components while they walk through it,
// unlike with the Visit methods.
Bag<Entity*> PromiseWorld::GetEntities(const Aspect& aspect) const {
  Bag<Entity*> joined;
  VisitEntities(aspect, AddTo(joined));
  return joined;
}

Bag<Entity*> PromiseWorld::GetEntitiesByAspect(const Aspect& aspect, EntityType type) const {
  Bag<Entity*> joined;
  VisitEntitiesByAspect(aspect, type, AddTo(joined));
  return joined;
}

Bag<Entity*> PromiseWorld::GetEntitiesByGroup(const std::string& group, EntityType type) const {
  Bag<Entity*> joined;
  VisitEntitiesByGroup(group, type, AddTo(joined));
  return joined;
}
