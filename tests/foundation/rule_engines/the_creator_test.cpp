/*
 * Follows a hero from creation to destruction through the shared creator. Creation loads a
 * template over several frames, then resolves the caller's promise and raises the creation event.
 * Destruction resolves at once, but the scene object goes a frame later.
 */
#include "foundation/rule_engines/the_creator.h"

#include <gmock/gmock.h>

#include "support/application_test.h"

namespace {

struct TheCreatorTest : ApplicationTest {
  TheCreator& creator = TheCreator::Instance();
};

TEST_F(TheCreatorTest, MakesAHeroThatIsShownUntilItIsDestroyed) {
  WriteAsset("Misc/Cube.template", "{}");
  std::shared_ptr<HeroObject> hero;
  std::vector<std::string> told;
  creator.onCreationEvent.Subscribe([&](const TheCreator::ObjectPointer&) { told.emplace_back("listener"); });
  creator.CreateFromType<HeroObject>().Then([&](const std::shared_ptr<HeroObject>& made) {
    hero = made;
    told.emplace_back("caller");
  });
  RunFrames(10);
  // The caller is told first although the listener subscribed earlier.
  ASSERT_EQ(told, (std::vector<std::string>{"caller", "listener"}));
  EXPECT_EQ(hero->ShowType(), ObjectType::Hero);
  EXPECT_TRUE(hero->go->name.starts_with("HeroObject-"));
  // The button refers back weakly, so it has to be locked before comparing.
  EXPECT_EQ(hero->go->Require<SceneViewButton>().heroObject.lock(), hero);

  EXPECT_TRUE(creator.Destroy(*hero).IsResolved());
  RunFrames(1);
  EXPECT_FALSE(hero->go);
  // Destroying a hero whose object is already gone still resolves.
  EXPECT_TRUE(creator.Destroy(*hero).IsResolved());
}

TEST_F(TheCreatorTest, SaysWhatItCannotMake) {
  std::string failure;
  creator.CreateFromType<HeroObject>().Catch(
      [&](const std::exception_ptr& reason) { failure = Engine::Describe(reason).message; });
  RunFrames(10);
  EXPECT_NE(failure.find("Misc/Cube"), std::string::npos) << failure;

  // An unregistered type throws from the call itself, unlike a missing template, which rejects the
  // promise.
  EXPECT_THAT([this] { creator.CreateFromType<ItemObject>(); },
              testing::ThrowsMessage<Engine::Exception>("Missing SubCreator of type ItemObject"));
}

}  // namespace
