#pragma once

#include "entity_world/entities/component.h"

enum class EntityType { Undefined, Creature, Projectile, Obstacle };

// What kind of thing an entity is. Every entity of a fight has one.
class EntityTypeComponent final : public IComponent {
 public:
  explicit EntityTypeComponent(EntityType entityType) : type(entityType) {}

  EntityType Type() const { return type; }

 private:
  EntityType type;
};
