#pragma once

#include <map>
#include <string>

class Entity;

// Finds single entities by a unique name. Entity::SetTag is the way to give one.
class TagManager {
 public:
  void Register(const std::string& tag, Entity* entity);  // fails when the tag is taken
  void Unregister(const std::string& tag);
  void Unregister(const Entity* entity);

  Entity* GetEntity(const std::string& tag);               // a tag whose entity is gone is dropped
  std::string GetTagOfEntity(const Entity* entity) const;  // empty when it has none
  bool IsRegistered(const std::string& tag) const { return entityByTag.contains(tag); }

 private:
  std::map<std::string, Entity*> entityByTag;
};
