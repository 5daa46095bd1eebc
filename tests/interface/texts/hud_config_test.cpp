/*
 * Checks the shared table of text styles: that it is loaded on first demand and then handed out as
 * one object, that it covers the types, and that adding a style twice changes nothing.
 */
#include "interface/texts/hud_config.h"

#include "interface/tuning/tuning_asset_data.h"
#include "support/application_test.h"

namespace {

// The table that the game is shipped with.
struct HUDConfigTest : ApplicationTest {
  HUDConfigTest() : ApplicationTest(ASSETS_FOLDER) {
    // The table is a data asset, and its type must be known before it can be read.
    Engine::RecordTypes<Engine::DataAsset>::Add<HUDConfig>();
  }
};

TEST_F(HUDConfigTest, HasEveryStyleInOneSharedTable) {
  EXPECT_EQ(TuningAssetData::HudConfig(), nullptr);
  const std::shared_ptr<HUDConfig> styles = Utils::GetHudConfig();
  ASSERT_NE(styles, nullptr);
  for (const auto& [type, name] : ENUM_NAMES<HUDTextType>) EXPECT_TRUE(styles->HasType(type)) << name;
  // With the loop above, equal counts mean that no type is listed twice.
  EXPECT_EQ(styles->sets.size(), std::size(ENUM_NAMES<HUDTextType>));

  EXPECT_TRUE(TuningAssetData::InitHUD().IsResolved());
  EXPECT_EQ(TuningAssetData::HudConfig(), styles);
}

TEST_F(HUDConfigTest, AStyleIsAddedOnceWithItsDefaults) {
  HUDConfig styles;
  EXPECT_EQ(styles.GetHUDTextInfo(HUDTextType::Immune), nullptr);
  styles.AddNewHUDTextInfo(HUDTextType::Immune, HUDTextGroupType::Text);
  styles.AddNewHUDTextInfo(HUDTextType::Immune, HUDTextGroupType::TextColor);
  ASSERT_EQ(styles.sets.size(), 1);
  EXPECT_EQ(styles.GetHUDTextInfo(HUDTextType::Immune)->groupType, HUDTextGroupType::Text);
  EXPECT_EQ(styles.GetHUDTextInfo(HUDTextType::Immune)->size, 14);
}

}  // namespace
