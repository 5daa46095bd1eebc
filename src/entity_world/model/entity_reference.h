#pragma once

#include "engine/scene/component.h"
#include "entity_world/entities/entity.h"

// On the root of a model: the way from what a collision query has found to its entity. None while the model
// rests in a pool.
class EntityReference final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "EntityReference";

  Engine::Ref<::Entity> Entity;
};
