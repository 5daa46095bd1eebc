#pragma once

#include "engine/scene/component.h"

class Entity;

// On the root of an entity's model: leads from what a collision query finds to the entity. None while a
// pooled model rests.
class EntityReference final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "EntityReference";

  Engine::Ref<::Entity> entity;
};
