/*
 * Waits for the character's model, then finds or makes the head pivot and looks up a renderer
 * once, so that the getters merely hand out what is stored. Prepare sets this going, and its
 * promise is fed by the step that runs FindParts.
 */
#include "entity_world/model/caching_component.h"

#include "engine/math/rotation.h"
#include "entity_world/battle_utils.h"
#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/movement/collider_config_data.h"

namespace {

constexpr const char* headPivot = "HeadPivot";

glm::vec3 GetHeadPivotPosition(const Engine::SceneObject& model) {
  auto* const config = model.Find<ColliderConfigData>();
  const CollisionSphere* const sphere = config == nullptr ? nullptr : config->GetHeadSphere();
  if (sphere == nullptr) return model.transform.Position();
  // A sphere implies a config, so the radius can be read here. A head sphere centred at height 1.5
  // with radius 0.5 puts the pivot at 2.
  return BattleUtils::SpherePosition(model.transform, *sphere) + Engine::UP * config->radius;
}

}  // namespace

void CachingComponent::Prepare() {
  model->GetCreationPromise().Then(Engine::WhileAlive(this, [this] { FindParts(); })).PassTo(creationPromise);
}

void CachingComponent::FindParts() {
  Engine::SceneObject& object = *model->GameObject();
  head = object.FindChild(headPivot);  // a model that is used again has one
  if (!head) head = Engine::NewObject(headPivot, &object);
  head->transform.SetLocalScale({1, 1, 1});
  head->transform.SetPosition(GetHeadPivotPosition(object));
  renderer = object.FindInChildren<Engine::Renderer>(Engine::Search::All);
}
