/*
 * Registers component types with the engine in one place, so that they are known by name. Each
 * call covers one type, so a further one that models or maps carry needs its own.
 */
#include "entity_world/scene_components.h"

#include "engine/scene/component_names.h"
#include "entity_world/components/entity_reference.h"
#include "entity_world/movement/collider_config_data.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "entity_world/movement/super_collision.h"
#include "entity_world/templates/simple_pool_test.h"

void NameEntitySceneComponents() {
  Engine::NameComponent<ColliderConfigData>();
  Engine::NameComponent<WeightColliders>();
  Engine::NameComponent<EntityReference>();
  Engine::NameComponent<MapColliderBoundariesConfig>();
  Engine::NameComponent<SimplePoolTest>();
  Engine::NameComponent<SuperCollisionType>();
}
