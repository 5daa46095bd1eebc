/*
 * Checks how resources are found by path, shared between users, read over several frames and told
 * apart when they are missing, of another type or broken. The tests write asset files, ask the
 * current Resources for them by path without the ending, and compare what comes back or is thrown.
 * Requests made with LoadAsync are answered while frames run, so a test calls RunFrames before it
 * looks at a result.
 */
#include "engine/resources/resources.h"

#include <gmock/gmock.h>

#include "engine/json/json.h"
#include "support/application_test.h"

namespace Engine {
namespace {

using testing::HasSubstr;

struct Preset final : DataAsset {
  static constexpr std::string_view TypeName = "Test.Preset";
  void Members(MemberList& members) override { members("speed", speed); }

  float speed = 1;
};

class ResourcesTest : public ApplicationTest {
 protected:
  // The reader finds the type by its TypeName, so it has to be added before a file that says
  // 'Test.Preset' is read.
  ResourcesTest() { RecordTypes<DataAsset>::Add<Preset>(); }

  Resources& resources = Resources::Current();
};

TEST_F(ResourcesTest, AreSharedWhileSomebodyHoldsThemAndReadAnewAfterwards) {
  WriteAsset("Presets/Fast.asset", "{'__type__': 'Test.Preset', '__value__': {'speed': 3}}");
  auto first = resources.Require<Preset>("Presets/Fast");
  EXPECT_EQ(first->speed, 3);
  EXPECT_EQ(resources.Load<Preset>("Presets/Fast"), first);

  WriteAsset("Presets/Fast.asset", "{'__type__': 'Test.Preset', '__value__': {'speed': 4}}");
  // The file says 4 by now, but first still holds the object, so the same one comes back, also
  // when it is asked for as its base type.
  EXPECT_EQ(resources.Load<DataAsset>("Presets/Fast"), first);
  // This was the last holder, so the next request has to read the file again and finds 4.
  first = nullptr;
  EXPECT_EQ(resources.Require<Preset>("Presets/Fast")->speed, 4);
}

TEST_F(ResourcesTest, WhatIsMissingWrongOrBrokenIsToldApart) {
  WriteAsset("Text.txt", "words");
  WriteAsset("Broken.asset", "{'__type__': 'Test.Nothing', '__value__': {}}");
  EXPECT_EQ(resources.Load<TextAsset>("Nowhere"), nullptr);
  EXPECT_THROW(resources.Require<TextAsset>("Nowhere"), ArgumentException);
  EXPECT_THROW(resources.Load<Preset>("Text"), InvalidCastException);
  EXPECT_EQ(resources.Require<TextAsset>("Text")->text, "words");

  const auto missing = resources.LoadAsync("Nowhere");
  const auto broken = resources.LoadAsync("Broken");
  const auto text = resources.LoadAsync("Text");
  EXPECT_FALSE(text->IsDone());
  RunFrames(1);
  EXPECT_TRUE(missing->IsDone() && broken->IsDone() && text->IsDone());
  EXPECT_EQ(missing->Result(), nullptr);
  EXPECT_NE(text->Result(), nullptr);
  try {
    // A failed request counts as done too; its exception waits until somebody asks for the result.
    broken->Result();
    FAIL() << "A broken file was read";
  } catch (const Exception& failure) {
    EXPECT_THAT(failure.Message(), testing::AllOf(HasSubstr("'Broken'"), HasSubstr("Line 1, column"),
                                                  HasSubstr("'Test.Nothing'")));
  }
}

TEST_F(ResourcesTest, RequestsAreAnsweredInTurnAsFarAsAFramesTimeGoes) {
  // Even without any time to spend, a frame answers one request, so two of them take two frames.
  app->SetLoadingTime(0);
  const auto first = resources.LoadAsync("First");
  const auto second = resources.LoadAsync("Second");
  RunFrames(1);
  EXPECT_TRUE(first->IsDone());
  EXPECT_FALSE(second->IsDone());
  RunFrames(1);
  EXPECT_TRUE(second->IsDone());
}

}  // namespace
}  // namespace Engine
