/*
 * Checks the search for a sprite through the numbered atlases Icon1, Icon2 and so on, with a
 * fallback when it isn't found.
 */
#include "foundation/loading/atlases.h"

#include "support/application_test.h"

namespace {

struct AtlasesTest : ApplicationTest {
  void WriteAtlas(int number, const std::string& sprite) const {
    // Doubled braces stand for single ones in fmt, so the written file is plain JSON.
    WriteAsset(fmt::format("Atlases/Icon{}.asset", number),
               fmt::format(R"({{"__type__": "UI.Atlas", "__value__":
                   {{"name": "Icon{}", "sprites": [{{"name": "{}"}}]}}}})",
                           number, sprite));
  }
  std::string Find(const std::string& sprite) const {
    return Utils::GetAtlas(sprite, "Icon", fallback)->name;
  }

  const std::shared_ptr<Engine::Atlas> fallback = [] {
    auto atlas = std::make_shared<Engine::Atlas>();
    atlas->name = "fallback";
    return atlas;
  }();
};

TEST_F(AtlasesTest, GivesTheFirstOfTheFamilyThatHoldsTheSprite) {
  // This miss isn't remembered: the atlas written next is found.
  EXPECT_EQ(Find("sword"), "fallback");
  WriteAtlas(1, "sword");
  WriteAtlas(2, "ring");
  // With no Icon3 the search ends after Icon2, so the helmet stays out of reach until number 3 is
  // written.
  WriteAtlas(4, "helmet");
  EXPECT_EQ(Find("sword"), "Icon1");
  EXPECT_EQ(Find("ring"), "Icon2");
  EXPECT_EQ(Find("helmet"), "fallback") << "a missing number ends the family";
  WriteAtlas(3, "ring");
  EXPECT_EQ(Find("ring"), "Icon2");
  EXPECT_EQ(Find("helmet"), "Icon4");
}

}  // namespace
