/*
 * Follows a scene from load to unload through promises. Loading resolves with an operation while
 * the scene's objects are still absent; they appear a frame after activation is allowed. The
 * constructor writes the scene file first, since the load reads it.
 */
#include "foundation/loading/promise_scene_manager.h"

#include "support/application_test.h"

namespace {

struct PromiseSceneManagerTest : ApplicationTest {
  PromiseSceneManagerTest() { WriteAsset("Scenes/Dungeon.scene", R"([{"name": "Gate"}])"); }

  static bool HasGate() { return Engine::SceneManager::Current().FindObject("Gate") != nullptr; }
};

TEST_F(PromiseSceneManagerTest, ALoadedSceneWaitsForItsActivationAndCanBeUnloaded) {
  const auto loaded = PromiseSceneManager::LoadScene(PromiseSceneManager::DUNGEON_SCENE);
  PromiseSceneManager::Operation operation;
  loaded.Then([&](const PromiseSceneManager::Operation& settled) { operation = settled; });
  RunFrames(3);
  ASSERT_NE(operation, nullptr);
  // A settled promise means ready, not active, so the gate must still be missing here.
  EXPECT_FALSE(HasGate());

  operation->AllowActivation(true);
  RunFrames(1);
  EXPECT_TRUE(HasGate());

  const auto unloaded = PromiseSceneManager::UnloadScene(PromiseSceneManager::DUNGEON_SCENE);
  // Unloading needs frames too; code that relies on the objects being gone must wait for the
  // promise.
  EXPECT_TRUE(unloaded.IsPending());
  RunFrames(2);
  EXPECT_TRUE(unloaded.IsResolved());
  EXPECT_FALSE(HasGate());
}

TEST_F(PromiseSceneManagerTest, ABrokenSceneIsARejection) {
  WriteAsset("Scenes/Hub.scene", "[{'layer': 'Nowhere'}]");
  std::string reason;
  // Catch is attached before any frame runs, and the reason arrives during the frames below.
  PromiseSceneManager::LoadScene(PromiseSceneManager::HUB).Catch([&](const std::exception_ptr& cause) {
    reason = Engine::Describe(cause).message;
  });
  RunFrames(3);
  EXPECT_NE(reason.find("'Nowhere'"), std::string::npos) << reason;
}

}  // namespace
