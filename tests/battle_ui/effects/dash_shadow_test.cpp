/*
 * Checks the afterimages that a model leaves while certain clips play. The fixture writes small
 * assets, among them a copy template and a model with a DashShadow, and Walk moves the model one
 * unit before each frame, so a copy's position tells when it was left. The tests then count the
 * active copies and look at their pose, place and alpha.
 */
#include "battle_ui/effects/dash_shadow.h"

#include <gtest/gtest.h>

#include "engine/core/clock.h"
#include "engine/rendering/skinned_mesh_renderer.h"
#include "engine/scene/component_names.h"
#include "support/application_test.h"

namespace {

// A model whose head nods by 90 degrees in a second, and walks on by one unit a frame.
class DashShadowTest : public ApplicationTest {
 protected:
  DashShadowTest() {
    Engine::NameComponent<DashShadow>();
    WriteAsset("Nod.clip", "{'length': 30, 'joints': {'head': {'turn': {'0': 0, '30': 90}}}}");
    WriteAsset("Ghost.material", "{'numbers': {'_Alpha': 1}}");
    WriteAsset("Copy.template", R"({
      'name': 'copy',
      'components': {'Engine.ClipPlayer': {'clips': {'Dash': 'Nod'}}},
      'children': [{'name': 'head', 'components': {'Engine.SkinnedMeshRenderer': {'materials': [null, null]}}}]
    })");
    // Both clips have a window here, but the copy template knows only "Dash". The second test
    // relies on that difference.
    WriteAsset("Model.template", R"({
      'components': {
        'Engine.ClipPlayer': {'clips': {'Dash': 'Nod', 'Walk': 'Nod'}},
        'DashShadow': {
          'copyLayout': 'Copy', 'material': 'Ghost', 'ready': true, 'changeHeadMaterial': true,
          'MaxInstances': 3, 'Rate': 20, 'InstanceLiveTime': 0.5,
          'AlphaOverLifeTime': {'keys': [[0, 0.8], [1, 0]]},
          'frameDatas': [
            {'animationClip': 'Dash', 'startFrame': 0, 'endFrame': 12},
            {'animationClip': 'Walk', 'startFrame': 0, 'endFrame': 30}
          ]
        }
      },
      'children': [{'name': 'head'}]
    })");
    model = Engine::Instantiate(Engine::Resources::Current().Require<Engine::Template>("Model")->Root());
  }

  void Walk(int frames) {
    for (int i = 0; i < frames; ++i) {
      model->transform.SetPosition(model->transform.Position() + glm::vec3(1, 0, 0));
      RunFrames(1);
    }
  }

  // The active ones.
  static std::vector<Engine::SceneObject*> Afterimages() {
    // A copy is found by its running renderer, which sits on the head, so the parent is the copy
    // itself. The model has no such renderer and is never counted.
    std::vector<Engine::SceneObject*> found;
    Engine::SceneManager::Current().VisitComponents<Engine::SkinnedMeshRenderer>([&](const auto& renderer) {
      if (renderer.IsRunning()) found.push_back(renderer.Object().Parent());
    });
    return found;
  }
  // Also checks that both slots of the head hold one and the same material, so reading the first
  // is enough.
  static float Alpha(const Engine::SceneObject& copy) {
    const auto& materials = copy.Child(0).Require<Engine::SkinnedMeshRenderer>().SharedMaterials();
    EXPECT_EQ(materials.size(), 2u);
    EXPECT_EQ(materials[0], materials[1]);
    return materials[0]->GetNumber("_Alpha");
  }
  Engine::ClipPlayer& Clips() const { return model->Require<Engine::ClipPlayer>(); }

  Engine::Ref<Engine::SceneObject> model;
};

TEST_F(DashShadowTest, LeavesFadingCopiesInThePoseAndPlaceOfTheirMoment) {
  Walk(1);
  EXPECT_TRUE(Afterimages().empty());
  Clips().Play("Dash");
  Walk(4);  // the pose of a frame is what the frame before has left
  ASSERT_EQ(Afterimages().size(), 1u);
  Engine::SceneObject& first = *Afterimages()[0];
  const float x = first.transform.Position().x;
  const glm::quat pose = first.Child(0).transform.LocalRotation();
  EXPECT_GT(glm::angle(pose), 0);
  const float alpha = Alpha(first);

  Walk(4);
  EXPECT_EQ(Afterimages().size(), 2u) << "20 in a second";
  EXPECT_EQ(first.transform.Position().x, x);
  EXPECT_EQ(first.Child(0).transform.LocalRotation(), pose);
  EXPECT_LT(Alpha(first), alpha);

  // While time stands still, the model walks on but no copy is added and none fades.
  Engine::Clock::Current().SetTimeScale(0);
  Walk(60);
  EXPECT_EQ(Afterimages().size(), 2u);
  Engine::Clock::Current().SetTimeScale(1);
  // The clock has now run 23 frames since the clip began. Its window of 12 out of 30 lasts 0.4
  // seconds, or 24 frames, so copies are still being left.
  Walk(15);
  EXPECT_EQ(Afterimages().size(), 4u) << "the oldest goes when there are more than three";
  Walk(40);
  EXPECT_TRUE(Afterimages().empty()) << "the clip is past its window, and the last have faded";
}

TEST_F(DashShadowTest, OnlyWhatItsLayoutCanShowAndWhileItIsOn) {
  Clips().Play("Walk");
  Walk(10);
  EXPECT_TRUE(Afterimages().empty()) << "the copy doesn't know this clip";

  Clips().Stop();
  Clips().Queue("Dash");
  Walk(6);
  EXPECT_FALSE(Afterimages().empty()) << "a queued play has a name of its own";
  model->SetActive(false);
  // Checked without a frame between: the copies have to go together with the model.
  EXPECT_TRUE(Afterimages().empty());

  model->SetActive(true);
  model->Require<DashShadow>().SetReady(false);
  Clips().Play("Dash");
  Walk(6);
  EXPECT_TRUE(Afterimages().empty());
}

}  // namespace
