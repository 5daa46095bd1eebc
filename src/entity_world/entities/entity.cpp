/*
 * Passes what an entity is asked to do on to its world's managers, which hold the components, tags
 * and groups. An inactive entity is refused a new tag or group, but may still lose the one it has.
 * Deleting and refreshing only leave a request with the world.
 */
#include "entity_world/entities/entity.h"

#include <fmt/format.h>

#include "entity_world/entity_world.h"
#include "foundation/not_null_reference.h"

Entity::Entity(EntityWorld& home, int entityId)
    : world(home), entityManager(home.EntityManager()), id(entityId) {}

bool Entity::IsActive() const { return entityManager.IsActive(id); }

std::string Entity::ToString() const { return fmt::format("Entity{{{}}}", id); }

void Entity::AddComponent(const std::shared_ptr<IComponent>& component) {
  NotNullReference::Check(component, "component");
  // Through this reference typeid yields the class of the object itself, not IComponent.
  const IComponent& added = *component;
  entityManager.AddComponent(this, component, ComponentTypeManager::GetTypeFor(typeid(added)));
}

Bag<std::shared_ptr<IComponent>> Entity::Components() const { return entityManager.GetComponents(this); }

void Entity::FailMissing(const ComponentType& type) const {
  throw Engine::NullReferenceException(fmt::format("{} has no {}", ToString(), type.FullName()));
}

void Entity::FailGone(std::string_view refused) const {
  throw Engine::ArgumentException(fmt::format("{} is gone and takes no {}", ToString(), refused));
}

std::string Entity::Tag() const { return world.TagManager().GetTagOfEntity(this); }

void Entity::SetTag(const std::string& tag) {
  if (tag == Tag()) return;
  // The old tag goes first, since an entity has one at most. If a check or Register below throws,
  // the entity is left without a tag.
  world.TagManager().Unregister(this);
  if (tag.empty()) return;
  if (!IsActive()) FailGone("tag");
  world.TagManager().Register(tag, this);
}

const std::string& Entity::Group() const { return world.GroupManager().GetGroupOf(this); }

void Entity::SetGroup(const std::string& group) {
  if (!group.empty() && !IsActive()) FailGone("group");
  world.GroupManager().Set(group, this);
}

void Entity::Delete() { world.DeleteEntity(this); }

void Entity::Refresh() { world.RefreshEntity(this); }
