/*
 * Checks that a gate changes its state in one step of its controller, while what the player sees
 * of it takes many frames. The fixture builds a small gate out of scene objects and gives it to an
 * environment of its own; the tests then give an order, call Update by hand and run frames to let
 * the effects play.
 */
#include "dungeon/model/gate_controller.h"
#include "dungeon/rules_test.h"
#include "engine/collision/collider.h"
#include "engine/rendering/mesh_renderer.h"
#include "engine/scene/scene_manager.h"
#include "entity_world/components/entity_layer_name.h"

namespace {

class GateTest : public RulesTest {
 protected:
  GateTest() {
    gate.transform.SetPosition({8, 0, 0});
    block.Add<Engine::BoxCollider>();
    // Takes the place of the environment without gates that RulesTest has built.
    environment = std::make_shared<DungeonLogic::DefaultDungeonEnvironment>(
        *this, DungeonLogic::DefaultDungeonEnvironment::Gates{gate});
    environment->Prepare();
  }

  static Engine::SceneObject* Shown(std::string_view effect) {
    return Engine::SceneManager::Current().FindObject(effect);
  }

  Engine::SceneObject& gate = Engine::NewObject("Gate");
  Engine::SceneObject& block = Engine::NewObject("Block", &gate);
  Engine::SceneObject& thorns = Engine::NewObject("Thorns", &gate);
};

TEST_F(GateTest, LetsPassAtOnceAndBlocksAtOnceWhateverItsEffectsShow) {
  EXPECT_EQ(block.Layer(), EntityLayerNameMethods::ToLayerIndex(EntityLayerName::Gate));
  DungeonLogic::DefaultGateController controller(0, *environment);
  controller.Open();
  EXPECT_FALSE(controller.IsOpened());
  // Open merely places the order. The step carries it out, and it needs no time: 0 s will do.
  controller.Update(0);
  EXPECT_TRUE(controller.IsOpened());
  EXPECT_FALSE(gate.IsActive());
  ASSERT_NE(Shown("gateEffect_Open"), nullptr);
  EXPECT_EQ(Shown("gateEffect_Open")->transform.Position(), glm::vec3(8, 0, 0));
  RunFrames(90);
  EXPECT_EQ(Shown("gateEffect_Open"), nullptr);
  ASSERT_NE(Shown("gateEffect_Open_Phase2"), nullptr) << "for as long as the way is free";

  controller.Close();
  controller.Seal();
  controller.Update(0);
  EXPECT_TRUE(controller.IsClosed());
  EXPECT_TRUE(block.IsActive());
  // The block is back in the very step that closes the gate; the thorns follow within the next 24
  // frames.
  EXPECT_FALSE(thorns.IsActive());
  RunFrames(24);
  EXPECT_TRUE(thorns.IsActive());
  RunFrames(90);
  EXPECT_EQ(Shown("gateEffect_Close"), nullptr);
  const auto& glow = *Shown("gateEffect_Open_Phase2")->FindInChildren<Engine::MeshRenderer>();
  EXPECT_FLOAT_EQ(glow.SharedMaterials()[0]->GetNumber("_Scale"), -0.9f);

  // Seal came before the closing step, and the gate stays shut for good. The environment has one
  // gate, with the id 0, so 1 is out of range.
  EXPECT_THROW(controller.Open(), Engine::Exception);
  EXPECT_THROW(environment->GetGateById(1), Engine::Exception);
}

TEST_F(GateTest, ItsWaitsEndWithTheScene) {
  DungeonLogic::DefaultGateController controller(0, *environment);
  controller.Open();
  controller.Update(0);
  controller.Close();
  controller.Update(0);
  Engine::SceneManager::Current().Load("Loading");
  // Long enough for the thorns and the effects of both orders, so a wait that outlived the scene
  // would end here, among objects that are gone.
  RunFrames(90);
}

}  // namespace
