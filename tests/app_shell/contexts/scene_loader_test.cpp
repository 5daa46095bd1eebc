/*
 * Follows the loading screen through a change of scene, from the bar's percentage to the moment it
 * closes. SetUp leaves the title shown but its change unfinished, so a test decides when to call
 * FinishLoadingScene.
 */
#include "app_shell/contexts/scene_loader.h"

#include <gmock/gmock.h>

#include "engine/context/injection_binder.h"
#include "support/player_test.h"

namespace {

using testing::Contains;
using testing::IsEmpty;

// Changes to the title, which doesn't end its change by itself.
class SceneLoaderTest : public PlayerTest {
 protected:
  void SetUp() override {
    Launch();
    loader = Engine::InjectionBinder::CrossContext().Get<SceneLoader>();
    loader->LoadScene({"Title"});
    WaitUntil([] { return IsShown("LoadingScreen") && IsShown("TitleSceneContext"); });
    RunFrames(30);
  }

  static std::string Percentage() {
    return Engine::SceneManager::Current().FindObject("text")->Require<Engine::Label>().text;
  }

  std::shared_ptr<SceneLoader> loader;
};

TEST_F(SceneLoaderTest, TheSceneFillsItsShareOfTheBarAndTheRestIsPlayedWhenItIsReady) {
  EXPECT_EQ(Percentage(), "40%");
  std::string heard;
  // A share of 0 is dropped, and its callback isn't called.
  loader->AddProgress(0, [&] { heard += "nothing "; });
  loader->AddAssetsProgress(0.5f, [&] { heard += "half "; });
  RunFrames(20);
  EXPECT_EQ(heard, "half ");
  // The scene fills 40, and assets share the other 60: 40 + 0.5 x 60 = 70.
  EXPECT_EQ(Percentage(), "70%");

  loader->FinishLoadingScene();
  RunFrames(10);
  // A scene may load more just now.
  loader->AddAssetsProgress(0.1f);
  EXPECT_TRUE(IsShown("LoadingScreen"));
  RunFrames(10);
  EXPECT_FALSE(IsShown("LoadingScreen"));
  // Progress and an end that come after the change must not close the screen of the next one.
  loader->AddAssetsProgress(0.1f);
  loader->FinishLoadingScene();
  loader->LoadScene({"Title"});
  RunFrames(2);
  EXPECT_TRUE(IsShown("LoadingScreen"));
}

TEST_F(SceneLoaderTest, OneChangeAtATime) {
  EXPECT_THAT(TakeLog(), testing::Not(Contains("error: Is in loading scene")));
  // The title's change is still open, so this one is refused and not kept for later.
  loader->LoadScene({"Main"});
  EXPECT_THAT(TakeLog(), Contains("error: Is in loading scene"));
  RunFrames(5);
  EXPECT_FALSE(IsShown("MainContext"));
}

}  // namespace
