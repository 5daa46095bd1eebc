/*
 * Checks how terms are looked up in the current language. Each test first writes its language
 * files as assets, then SetLanguage reads one by name and Find answers from it. A failed
 * SetLanguage must throw and keep the earlier texts.
 */
#include "engine/localization/localization.h"

#include <gmock/gmock.h>

#include "engine/core/exception.h"
#include "support/application_test.h"

namespace Engine {
namespace {

using LocalizationTest = ApplicationTest;

TEST_F(LocalizationTest, TellsAnAbsentTermFromAnEmptyText) {
  WriteAsset("Localization/Japanese.json", R"({"YOU_DIED": "死亡", "SILENT": ""})");
  Localization& localization = Localization::Current();
  EXPECT_EQ(localization.Find("YOU_DIED"), std::nullopt);

  localization.SetLanguage("Japanese");
  EXPECT_EQ(localization.Find("YOU_DIED"), "死亡");
  EXPECT_EQ(localization.Find("SILENT"), "");
  EXPECT_EQ(localization.Find("you_died"), std::nullopt);
}

TEST_F(LocalizationTest, ALanguageThatCannotBeReadLeavesTheOneBefore) {
  WriteAsset("Localization/English.json", R"({"ON": "on", "OFF": "off"})");
  // The readable "ON" comes before the bad "OFF", so taking texts over one by one would leave "an"
  // behind.
  WriteAsset("Localization/Broken.json", R"({"ON": "an", "OFF": ["aus"]})");
  Localization& localization = Localization::Current();
  localization.SetLanguage("English");

  for (const std::string language : {"Broken", "Missing"}) {
    try {
      localization.SetLanguage(language);
      ADD_FAILURE() << language << " was accepted";
    } catch (const Exception& failure) {
      EXPECT_THAT(failure.Message(), testing::HasSubstr(language));
    }
    EXPECT_EQ(localization.Find("ON"), "on");
  }
}

}  // namespace
}  // namespace Engine
