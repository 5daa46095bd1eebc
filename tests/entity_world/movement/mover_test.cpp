/*
 * Builds movers for the tests out of a box-shaped model, a movement component and a time scale of
 * 1. The model and the movement are prepared before they are attached, and Refresh comes last,
 * when the entity has its components.
 */
#include "entity_world/movement/mover_test.h"

#include "entity_world/components/time_scale_component.h"

MoverTest::MoverTest() {
  // The key has to match the CharacterId(2, 1) that AddMover asks for.
  models.AddDefinition({"2_1", Engine::Template::Read(R"({
    "name": "Mover",
    "components": { "ColliderConfigData": {}, "Collision.BoxCollider": { "size": [1, 2, 1] } },
    "children": [{ "name": "Renderer" }]
  })")});
}

MovementComponent& MoverTest::AddMover(const glm::vec2& position, const MoverTraits& traits) {
  return AddMover(position, std::make_shared<MoverTraits>(traits));
}

MovementComponent& MoverTest::AddMover(const glm::vec2& position, std::shared_ptr<MoverTraits> traits) {
  Entity* const entity = world->EntityWorld().CreateEntity();
  const auto model =
      std::make_shared<GameObjectComponent>(CharacterId(2, 1), *entity, glm::vec3(position, 0), models);
  const auto movement = std::make_shared<MovementComponent>(model, std::move(traits), map);
  model->Prepare();
  movement->Prepare();
  model->OnCreationComplete();
  entity->AddComponent<EntityGameObjectComponent>(model);
  entity->AddComponent(movement);
  entity->AddComponent(std::make_shared<TimeScaleComponent>(1.0f));
  entity->Refresh();
  return *movement;
}
