/*
 * Calls NameComponent once for each component type; a further type needs its own call.
 */
#include "projectiles/scene_components.h"

#include "engine/scene/component_names.h"
#include "projectiles/hits/cone_prototype.h"
#include "projectiles/model/destroy_delay_config.h"

void NameProjectileSceneComponents() {
  Engine::NameComponent<ConePrototype>();
  Engine::NameComponent<DestroyDelayConfig>();
}
