#pragma once

#include "entity_world/components/entity_layer_name.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "entity_world/promise_world.h"
#include "entity_world/templates/simple_pool.h"
#include "support/application_test.h"

// A fight in the real engine: every frame runs its world with the systems in their places. The map is flat:
// its ground lies at height 0, its walls at -20 and 20, its ceiling at 20. The camera shows 12 units over the
// middle of the ground.
class FightTest : public ApplicationTest {
 protected:
  enum class Systems { Movement, None };  // None for who adds all of a fight's
  explicit FightTest(const std::filesystem::path& assetsFolder = {}, Systems systems = Systems::Movement);

  // Something solid. A turned one is a slope.
  static Engine::SceneObject& PutBlock(EntityLayerName layer, const glm::vec2& middle, const glm::vec2& size,
                                       float degrees = 0);

  SimplePool models;
  Engine::Ref<MapColliderBoundariesConfig> map;
  std::shared_ptr<PromiseWorld> world = PromiseWorld::Create();

 private:
  // Under the name that it has on every map, by which projectiles know it.
  static Engine::SceneObject& PutEdge(const char* name, const glm::vec2& middle, const glm::vec2& size);
};
