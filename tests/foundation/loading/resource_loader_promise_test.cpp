/*
 * Checks a cache of resource promises that is keyed by path and cleared by context. Requests go
 * through Ask, which records each outcome as text, and tests take the answers to see what has
 * settled so far. Results stay cached, failures included, until the context that first asked is
 * cleared. A request for the wrong type fails without spoiling the cached entry.
 */
#include "foundation/loading/resource_loader_promise.h"

#include <gmock/gmock.h>

#include "engine/scene/template.h"
#include "support/application_test.h"

namespace {

using Engine::TextAsset;
using testing::ElementsAre;
using testing::HasSubstr;
using enum ResourceLoadMode;
using enum Utils::Context;

struct ResourceLoaderPromiseTest : ApplicationTest {
  ResourceLoaderPromiseTest() { WriteAsset("Config/Hero.txt", "Ada"); }

  template <class T = TextAsset>
  void Ask(const std::string& path, Utils::Context context, ResourceLoadMode mode) {
    ResourceLoaderPromise::Load<T>(path, context, mode)
        .Then([this](const std::shared_ptr<T>&) { answers.push_back("loaded"); })
        .Catch([this](const std::exception_ptr& reason) {
          answers.push_back(Engine::Describe(reason).message);
        });
  }
  // Takes and empties in one step, so each check sees just the answers since the previous one.
  std::vector<std::string> TakeAnswers() { return std::exchange(answers, {}); }

  std::vector<std::string> answers;
};

TEST_F(ResourceLoaderPromiseTest, AllWhoAskShareOneLoadOverFrames) {
  Ask("Config/Hero", Dungeon, Async);
  // This joins the load already under way, so even Instantly gives no answer until the frames have
  // run.
  Ask("Config/Hero", OutOfDungeon, Instantly);
  EXPECT_THAT(TakeAnswers(), ElementsAre());
  RunFrames(2);
  EXPECT_THAT(TakeAnswers(), ElementsAre("loaded", "loaded"));
}

TEST_F(ResourceLoaderPromiseTest, AResourceIsKeptUntilTheContextOfItsFirstUserIsCleared) {
  // A weak pointer watches the resource without keeping it alive; expiry then shows that the cache
  // has let go.
  std::weak_ptr<TextAsset> hero;
  ResourceLoaderPromise::Load<TextAsset>("Config/Hero", Dungeon, Instantly)
      .Then([&](const std::shared_ptr<TextAsset>& loaded) { hero = loaded; });
  Ask("Config/Hero", OutOfDungeon, Instantly);
  EXPECT_THAT(TakeAnswers(), ElementsAre("loaded"));

  // Dungeon asked first and so owns the entry; clearing the later user's context leaves it alone.
  ResourceLoaderPromise::ClearCache(OutOfDungeon);
  EXPECT_FALSE(hero.expired());
  ResourceLoaderPromise::ClearCache(Dungeon);
  EXPECT_TRUE(hero.expired());
  Ask("Config/Hero", OutOfDungeon, Instantly);
  EXPECT_THAT(TakeAnswers(), ElementsAre("loaded"));
}

TEST_F(ResourceLoaderPromiseTest, FailuresRejectAndStay) {
  for (const ResourceLoadMode mode : {Async, Instantly}) {
    Ask("Config/Villain", Dungeon, mode);
    RunFrames(2);
    EXPECT_THAT(TakeAnswers(), ElementsAre("Resource with path 'Config/Villain' does not exist"));
    // Without this the second mode would be answered from the remembered failure and its own load
    // would go untested.
    ResourceLoaderPromise::ClearAllCache();
  }
  Ask("Config/Villain", Dungeon, Instantly);
  // The file now exists, yet the cached rejection still answers.
  WriteAsset("Config/Villain.txt", "Bob");
  Ask("Config/Villain", Dungeon, Instantly);
  EXPECT_EQ(TakeAnswers().back(), "Resource with path 'Config/Villain' does not exist");

  Ask("", Dungeon, Instantly);
  EXPECT_THAT(TakeAnswers(), ElementsAre("Path is null or empty"));

  WriteAsset("Broken.template", "{");
  Ask("Broken", Dungeon, Instantly);
  EXPECT_THAT(TakeAnswers(), ElementsAre(HasSubstr("'Broken' is broken")));

  EXPECT_THROW(Ask("Config/Other", Dungeon, ResourceLoadMode(7)), Engine::Exception);
  // An unknown mode throws instead of rejecting, and must leave no entry behind for the path.
  EXPECT_FALSE(ResourceLoaderPromise::FindInCache("Config/Other"));
}

TEST_F(ResourceLoaderPromiseTest, TheWrongTypeIsAFailureOfThatRequestAlone) {
  Ask<Engine::Template>("Config/Hero", Dungeon, Instantly);
  EXPECT_THAT(TakeAnswers(), ElementsAre(HasSubstr("not a Engine::Template")));
  Ask("Config/Hero", Dungeon, Instantly);
  EXPECT_THAT(TakeAnswers(), ElementsAre("loaded"));
}

}  // namespace
