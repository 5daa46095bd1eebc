#pragma once

#include <map>
#include <string>

#include "entity_world/entities/bag.h"

class Entity;

// Puts every entity in at most one named group. Entity::SetGroup is the way to do so.
class GroupManager {
 public:
  void Set(std::string group, Entity* entity);  // leaves its old group; an empty text is none
  void Remove(Entity* entity);

  const std::string& GetGroupOf(const Entity* entity) const;  // empty when it has none
  bool IsGrouped(const Entity* entity) const { return !GetGroupOf(entity).empty(); }
  // The group's own list, which changes with it: in order of joining, the last one taking a leaver's place.
  const Bag<Entity*>& GetEntities(const std::string& group) const;

 private:
  std::map<std::string, Bag<Entity*>> entitiesByGroup;
  Bag<std::string> groupByEntity;
};
