/*
 * Maps a tag to one entity and answers the reverse question by searching the whole map. The
 * entries are plain pointers that don't follow an entity's removal, so GetEntity checks that the
 * entity is active before handing it out.
 */
#include "entity_world/entities/tag_manager.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/core/exception.h"
#include "entity_world/entities/entity.h"

void TagManager::Register(const std::string& tag, Entity* entity) {
  // An existing entry stays untouched, and registering the same entity under the same tag again
  // fails too.
  if (!entityByTag.try_emplace(tag, entity).second) {
    throw Engine::ArgumentException(fmt::format("The tag '{}' is taken", tag));
  }
}

void TagManager::Unregister(const std::string& tag) { entityByTag.erase(tag); }

void TagManager::Unregister(const Entity* entity) {
  std::erase_if(entityByTag, [entity](const auto& entry) { return entry.second == entity; });
}

Entity* TagManager::GetEntity(const std::string& tag) {
  const auto found = entityByTag.find(tag);
  if (found == entityByTag.end()) return nullptr;
  if (found->second->IsActive()) return found->second;
  entityByTag.erase(found);
  return nullptr;
}

std::string TagManager::GetTagOfEntity(const Entity* entity) const {
  const auto found = std::find_if(entityByTag.begin(), entityByTag.end(),
                                  [entity](const auto& entry) { return entry.second == entity; });
  return found == entityByTag.end() ? "" : found->first;
}
