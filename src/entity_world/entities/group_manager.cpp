/*
 * Keeps membership twice, as a list of entities by group name and as a name by entity id, and
 * changes both together. Set always goes through Remove first, which holds an entity to one group.
 */
#include "entity_world/entities/group_manager.h"

#include "entity_world/entities/entity.h"

void GroupManager::Set(std::string group, Entity* entity) {
  Remove(entity);
  if (group.empty()) return;
  entitiesByGroup[group].Add(entity);
  groupByEntity.Set(entity->Id(), std::move(group));
}

void GroupManager::Remove(Entity* entity) {
  const std::string& group = GetGroupOf(entity);
  if (group.empty()) return;
  // The name refers into groupByEntity, so the list must be updated before the next line
  // overwrites it.
  entitiesByGroup[group].Remove(entity);
  groupByEntity.Set(entity->Id(), "");
}

const std::string& GroupManager::GetGroupOf(const Entity* entity) const {
  static const std::string none;
  // An id beyond the end has never been given a group.
  return entity->Id() < groupByEntity.Count() ? groupByEntity.Get(entity->Id()) : none;
}

const Bag<Entity*>& GroupManager::GetEntities(const std::string& group) const {
  static const Bag<Entity*> none;
  const auto found = entitiesByGroup.find(group);
  return found == entitiesByGroup.end() ? none : found->second;
}
