/*
 * Exercises the flash of a fighter's material by reading the material's "_flashValue" while frames
 * run. The fixture holds a hand-loaded body and the flashing component built on it, and asks for a
 * flash before the body has a model. After that it loads the body and gives the component frames
 * to finish its own creation, so the tests begin with an unlit material.
 */
#include "skills/binding/flashing_color_component.h"

#include <gtest/gtest.h>

#include "engine/rendering/mesh_renderer.h"
#include "entity_world/components/entity_game_object_component.h"
#include "skills/config/config_records.h"
#include "support/application_test.h"

namespace {

// A body that loads when the test says so. Load resolves creationPromise last, so whoever waits
// for it finds the renderer and its material in place.
class GlassBody final : public EntityGameObjectComponent {
 public:
  void Load() {
    gameObject = Engine::NewObject("Body");
    gameObject->SetActive(false);  // until all of the fighter is there
    auto& renderer = gameObject->Add<Engine::MeshRenderer>();
    renderer.SetMaterials(
        {Engine::Resources::Current().Require<Engine::Material>("Characters/Materials/Body")});
    material = renderer.OwnMaterials().front();
    creationPromise.Resolve();
  }
  void OnCreationComplete() override {}
  void Destroy() override {}

  std::shared_ptr<Engine::Material> material;
};

class FlashingColorTest : public ApplicationTest {
 protected:
  FlashingColorTest() : ApplicationTest(ASSETS_FOLDER) {
    Skills::NameConfigRecords();
    flashing->Prepare();
    flashing->StartFlashing();  // too early
    body->Load();
    // Gives up after 30 frames, so a creation that hangs shows up as a failing test and not as an
    // endless loop.
    for (int i = 0; i < 30 && flashing->GetCreationPromise().IsPending(); ++i) RunFrames(1);
  }

  float Flash() const { return body->material->GetNumber("_flashValue"); }

  // Must stay declared before flashing, whose initializer takes it.
  std::shared_ptr<GlassBody> body = std::make_shared<GlassBody>();
  std::shared_ptr<Skills::FlashingColorComponent> flashing =
      std::make_shared<Skills::FlashingColorComponent>(body);
};

TEST_F(FlashingColorTest, LightsUpForAMomentAndLooksAsBeforeAfterwards) {
  EXPECT_EQ(Flash(), 0);
  flashing->StartFlashing();
  RunFrames(4);
  EXPECT_GT(Flash(), 0.5f);
  RunFrames(12);
  EXPECT_EQ(Flash(), 0);
}

TEST_F(FlashingColorTest, CanBeStoppedAndStartedAgain) {
  flashing->StartFlashing();
  RunFrames(4);
  flashing->StopFlashing();
  EXPECT_EQ(Flash(), 0);
  RunFrames(4);
  EXPECT_EQ(Flash(), 0);
  flashing->StartFlashing();
  RunFrames(4);
  EXPECT_GT(Flash(), 0.5f);
}

// The model is used again, so it mustn't stay lit.
TEST_F(FlashingColorTest, GoesToItsEndWhenTheFighterHasGone) {
  flashing->StartFlashing();
  // Drops the fixture's reference in the middle of a flash. The body keeps the material, so its
  // value can still be read.
  flashing = nullptr;
  RunFrames(4);
  EXPECT_GT(Flash(), 0.5f);
  RunFrames(12);
  EXPECT_EQ(Flash(), 0);
}

}  // namespace
