/*
 * Writes switches and a text to the settings store, restarts the application and reads them back
 * by their literal keys. The default passed to each read is the opposite of the expected value, so
 * a lost entry cannot pass for a kept one.
 */
#include "game_data/settings/settings_store.h"

#include "engine/storage/preferences.h"
#include "support/application_test.h"

namespace {

using SettingsStoreTest = ApplicationTest;

TEST_F(SettingsStoreTest, SettingsSurviveTheApplicationUnderTheirOldNames) {
  EXPECT_TRUE(SettingsStore::GetBool(SettingsStore::ENABLE_AI_CONFIG, true));
  EXPECT_FALSE(SettingsStore::HasKey("dungeonSelector"));
  EXPECT_EQ(SettingsStore::GetString("dungeonSelector", "none"), "none");
  SettingsStore::SetBool(SettingsStore::ENABLE_AI_CONFIG, false);
  SettingsStore::SetBool(SettingsStore::FPS_CONFIG, true);
  SettingsStore::SetString("dungeonSelector", "{}");
  Restart();
  // ENABLE_AI_CONFIG is stored under "disableAIConfig", and the value is not inverted on the way:
  // the false written above comes back as false.
  EXPECT_FALSE(SettingsStore::GetBool("disableAIConfig", true));
  EXPECT_TRUE(SettingsStore::GetBool("fpsConfig", false));
  EXPECT_EQ(SettingsStore::GetString("dungeonSelector", "none"), "{}");

  // A stored 2 reads as false. It is neither true for being non-zero nor replaced by the default.
  Engine::Preferences::Current().Set("fpsConfig", 2);
  EXPECT_FALSE(SettingsStore::GetBool("fpsConfig", true));
}

}  // namespace
