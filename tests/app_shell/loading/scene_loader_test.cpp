/*
 * Checks how the loader changes scenes, from the bar on the loading screen to the way back after a
 * failure. The first fixture stops in the middle of a change to the title, so its tests can add
 * progress and finish the change themselves. The second breaks scene files on a copy of the game
 * and expects the main scene to return, or the game to give up when that scene is broken too.
 */
#include "app_shell/loading/scene_loader.h"

#include <gmock/gmock.h>

#include "support/player_test.h"

namespace {

using testing::Contains;
using testing::IsEmpty;

// Changes to the title, which doesn't end its change by itself.
class SceneLoaderTest : public PlayerTest {
 protected:
  void SetUp() override {
    Launch();
    loader = Shared<SceneLoader>();
    loader->LoadScene({"Title"});
    WaitUntil([] { return IsShown("LoadingScreen") && IsShown("TitleSceneContext"); });
    // Gives the bar time to come to rest, since the tests start from a fixed percentage.
    RunFrames(30);
  }

  static std::string Percentage() { return Text("text"); }

  std::shared_ptr<SceneLoader> loader;
};

TEST_F(SceneLoaderTest, TheSceneFillsItsShareOfTheBarAndTheRestIsPlayedWhenItIsReady) {
  EXPECT_EQ(Percentage(), "40%");
  std::string heard;
  loader->AddProgress(0, [&] { heard += "nothing "; });
  // A share is taken of what the scene leaves over: 40% + 0.5 * 60% = 70%. The share of 0 before
  // it never calls back, so only "half " is heard.
  loader->AddAssetsProgress(0.5f, [&] { heard += "half "; });
  RunFrames(20);
  EXPECT_EQ(heard, "half ");
  EXPECT_EQ(Percentage(), "70%");

  loader->FinishLoadingScene();
  RunFrames(10);
  // A scene may load more just now.
  loader->AddAssetsProgress(0.1f);
  EXPECT_TRUE(IsShown("LoadingScreen"));
  RunFrames(10);
  EXPECT_FALSE(IsShown("LoadingScreen"));
  // These come after the change is over and must not hinder the next one.
  loader->AddAssetsProgress(0.1f);
  loader->FinishLoadingScene();
  loader->LoadScene({"Title"});
  RunFrames(2);
  EXPECT_TRUE(IsShown("LoadingScreen"));
}

TEST_F(SceneLoaderTest, OneChangeAtATime) {
  // Shows that the error found below stems from the second LoadScene and not from SetUp.
  EXPECT_THAT(TakeLog(), testing::Not(Contains("error: Is in loading scene")));
  loader->LoadScene({"Main"});
  EXPECT_THAT(TakeLog(), Contains("error: Is in loading scene"));
  // The refused scene isn't queued either: some frames later it still hasn't appeared.
  RunFrames(5);
  EXPECT_FALSE(IsShown("MainContext"));
}

// On a game whose files can be broken.
class FailingSceneTest : public PlayerTest {
 protected:
  FailingSceneTest() : PlayerTest(Game::Copied) {}

  static SceneLoader& Loader() { return *Shared<SceneLoader>(); }
  static bool IsInMainScene() { return IsShown("MainContext") && !IsShown("LoadingScreen"); }
};

TEST_F(FailingSceneTest, LeadsBackToTheMainSceneFromWhereEverythingCanBeTriedAgain) {
  Launch();
  EnterMainScene("btn_newGame");
  WriteAsset("Scenes/Broken.scene", "[{'name': 'broken'}, {'layer': 'Nowhere'}]");
  for (const auto& [scene, cause] : {std::pair("Missing", "'Missing'"), std::pair("Broken", "'Nowhere'")}) {
    SCOPED_TRACE(scene);
    // Empties the log, so that the error found below belongs to this pass.
    TakeLog();
    Loader().LoadScene({scene});
    RunFrames(2);
    // The old main scene has to be gone first, or the wait below would be satisfied by it at once.
    EXPECT_FALSE(IsShown("MainContext"));
    WaitUntil(IsInMainScene);
    EXPECT_THAT(TakeLog(), Contains(testing::AllOf(testing::StartsWith("error"), testing::HasSubstr(cause))));
  }

  Loader().LoadScene({"Title"});
  WaitUntil([] { return IsShown("TitleSceneContext"); });
  // A failure can also be reported from outside while the title is still loading; the exception's
  // text has to reach the log.
  Loader().FailLoadingScene(std::make_exception_ptr(Engine::Exception("no hero")));
  WaitUntil(IsInMainScene);
  EXPECT_FALSE(IsShown("TitleSceneContext"));
  EXPECT_THAT(TakeLog(), Contains(testing::HasSubstr("no hero")));
}

TEST_F(FailingSceneTest, WithoutAMainSceneTheGameCantGoOn) {
  Launch();
  // The missing scene leads back to the main scene, which now fails as well, on its unknown layer.
  // Nothing is left to return to, so the failure text replaces the loading screen.
  WriteAsset("Scenes/Main.scene", "[{'layer': 'Nowhere'}]");
  Loader().LoadScene({"Missing"});
  WaitUntil([&] { return app->HasFailed(); });
  EXPECT_TRUE(IsShown("lb_failure"));
  EXPECT_FALSE(IsShown("LoadingScreen"));
  EXPECT_THAT(TakeLog(), Contains(testing::HasSubstr("'Nowhere'")));
}

}  // namespace
