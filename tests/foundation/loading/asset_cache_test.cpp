/*
 * Checks that a cached load remembers hits but not misses.
 */
#include "foundation/loading/asset_cache.h"

#include "support/application_test.h"

namespace {

struct AssetCacheTest : ApplicationTest {};

TEST_F(AssetCacheTest, AssetsAreKeptOnceTheyAreFound) {
  // If this miss were kept, the file written next wouldn't be found.
  EXPECT_EQ(Utils::LoadAssetWithCache<Engine::TextAsset>("Style"), nullptr);
  WriteAsset("Style.txt", "red");
  const Engine::TextAsset* const style = Utils::LoadAssetWithCache<Engine::TextAsset>("Style").get();
  ASSERT_NE(style, nullptr);
  EXPECT_EQ(Utils::LoadAssetWithCache<Engine::TextAsset>("Style").get(), style);
  // The type counts as well as the path, so the cached text isn't given out as a Template.
  EXPECT_EQ(Utils::LoadAssetWithCache<Engine::Template>("Style"), nullptr);
}

}  // namespace
