/*
 * Follows the model of a character from request to return. Prepare asks for it: a definition known
 * to the pool resolves the promise at once, otherwise the template is loaded from a file and
 * arrives some frames later. The model stays inactive until OnCreationComplete, and dropping the
 * component gives it back, while Destroy ends it for good.
 */
#include "entity_world/model/game_object_component.h"

#include <gmock/gmock.h>

#include "engine/rendering/renderer.h"
#include "entity_world/components/entity_reference.h"
#include "support/fight_test.h"

namespace {

class GameObjectComponentTest : public FightTest {
 protected:
  std::shared_ptr<GameObjectComponent> MakeModel() {
    // The id (2, 1) has to fit both the definition "2_1" and the asset path that the tests write.
    const auto component =
        std::make_shared<GameObjectComponent>(CharacterId(2, 1), entity, glm::vec3(1, 2, 0), models);
    component->Prepare();
    return component;
  }

  static constexpr const char* figure = R"({
    "name": "Figure",
    "children": [{
      "name": "Renderer",
      "children": [
        { "name": "body", "components": { "Engine.MeshRenderer": {} } },
        { "name": "weapon", "components": { "Engine.MeshRenderer": {} } }
      ]
    }]
  })";
  Entity& entity = *world->EntityWorld().CreateEntity();
};

TEST_F(GameObjectComponentTest, TakesItsModelFromThePoolAndGivesItBackWhenItGoes) {
  models.AddDefinition({"2_1", Engine::Template::Read(figure)});
  auto component = MakeModel();
  ASSERT_TRUE(component->GetCreationPromise().IsResolved());
  const Engine::Ref<Engine::SceneObject> model = component->GameObject();
  EXPECT_FALSE(model->IsActive());
  EXPECT_EQ(model->transform.Position(), glm::vec3(1, 2, 0));
  EXPECT_EQ(model->Require<EntityReference>().entity.Get(), &entity);
  component->OnCreationComplete();
  EXPECT_TRUE(model->IsActive());
  // Adds to the scale instead of multiplying it: 1 + 1 = 2.
  component->IncreaseScaleBy({1, 1, 1});
  EXPECT_EQ(component->GetScale(), glm::vec3(2));

  component.reset();
  EXPECT_FALSE(model->IsActive());
  // A returned model must forget its entity, as it will be lent to another component.
  EXPECT_FALSE(model->Require<EntityReference>().entity);
  component = MakeModel();
  EXPECT_EQ(component->GameObject(), model);
  // The same object comes back with its first scale, not with the 2 from its last use.
  EXPECT_EQ(component->GetScale(), glm::vec3(1));
}

TEST_F(GameObjectComponentTest, LoadsAModelThatThePoolDoesntHave) {
  WriteAsset("Characters/Group_2/1/2_1.template", figure);
  auto component = MakeModel();
  EXPECT_EQ(TakeLog().size(), 1u);
  // Calls made before the model is there are allowed but not kept for later: the scale is 1 once
  // it has arrived.
  component->SetScale({5, 5, 5});
  component->DisableRendererObject();
  EXPECT_TRUE(component->GetCreationPromise().IsPending());
  RunFrames(2);
  EXPECT_EQ(component->GetScale(), glm::vec3(1));

  component->OnCreationComplete();
  component->DisableRendererComponent("weapon");
  const auto parts = component->GameObject()->FindAllInChildren<Engine::Renderer>();
  EXPECT_TRUE(parts[0]->IsRunning());
  EXPECT_FALSE(parts[1]->IsRunning());

  const Engine::Ref<Engine::SceneObject> model = component->GameObject();
  component->Destroy();
  // A second call must do no harm. The object is gone after a frame, which the empty reference
  // shows.
  component->Destroy();
  RunFrames(1);
  EXPECT_FALSE(model);
}

TEST_F(GameObjectComponentTest, AModelThatArrivesTooLateIsNotMade) {
  WriteAsset("Characters/Group_2/1/2_1.template", figure);
  // Drops the component while its model is still loading.
  MakeModel().reset();
  TakeLog();
  const auto& objects = Engine::SceneManager::Current().ActiveScene().roots;
  // The list is a live reference, so its size has to be noted before the frames run.
  const std::size_t before = objects.size();
  RunFrames(3);
  EXPECT_EQ(objects.size(), before);
}

}  // namespace
