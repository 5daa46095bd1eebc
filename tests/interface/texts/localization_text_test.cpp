/*
 * Covers the lookup of texts by key, the filling of numbered places, and the texts the game ships
 * with. The last tests read the language files and layouts directly from the assets folder,
 * without the application fixture, so they fail as soon as a text is missing there.
 */
#include "interface/texts/localization_text.h"

#include <gmock/gmock.h>

#include "engine/json/json.h"
#include "engine/storage/files.h"
#include "interface/texts/format_text.h"
#include "interface/texts/localized_label.h"
#include "support/application_test.h"
#include "support/visit_values.h"

namespace {

using Texts = std::map<std::string, std::string>;

// How often each of {0}, {1} and {2} stands in a text.
std::array<std::ptrdiff_t, 3> Places(const std::string& text) {
  std::array<std::ptrdiff_t, 3> places{};
  for (std::size_t at = text.find('{'); at != std::string::npos; at = text.find('{', at + 1)) {
    // Looks just at the character after the brace. If it isn't 0, 1 or 2, as in "{3}", at() throws
    // and the test fails, as it does for a brace at the very end.
    ++places.at(static_cast<std::size_t>(text.at(at + 1) - '0'));
  }
  return places;
}

Texts ReadTexts(const std::string& language) {
  const auto folder = std::filesystem::path(ASSETS_FOLDER) / "Localization";
  return Engine::ReadJson<Texts>(Engine::ReadFile(folder / (language + ".json")));
}

class LocalizationTextTest : public ApplicationTest {};

TEST_F(LocalizationTextTest, AMissingTextShowsItsKeyAndAnEmptyOneNothing) {
  WriteAsset("Localization/Test.json", R"({"ON": "", "OFF": "Off"})");
  Engine::Localization::Current().SetLanguage("Test");
  EXPECT_EQ(LocalizationText::ON(), "");
  EXPECT_EQ(LocalizationText::OFF(), "Off");
  EXPECT_EQ(LocalizationText::BACK(), "BACK");
  EXPECT_THAT(TakeLog(), testing::ElementsAre("error: There is no text for 'BACK'"));
  EXPECT_EQ(LocalizationText::GetString("BACK", false), "");
}

TEST(FormatTextTest, FillsThePlacesItHasValuesForInOnePass) {
  // The value "{0}" is put in as it is; a second pass would turn it into 12.
  EXPECT_EQ(FormatText("{1} of {0}, {1}", 12, "{0}"), "{0} of 12, {0}");
  // A number without a value, and braces that enclose no number or never close, stay as they
  // stand.
  EXPECT_EQ(FormatText("{0}{9}{-}{}}{ {0", "a"), "a{9}{-}{}}{ {0");
}

// A text that is forgotten in one language shows its key there, and one with other places lacks a value.
TEST(ShippedTextsTest, AllLanguagesHaveTheSameTextsWithTheSamePlaces) {
  const Texts english = ReadTexts("English");
  const Texts japanese = ReadTexts("Japanese");
  for (const auto& [term, text] : english) {
    ASSERT_TRUE(japanese.contains(term)) << term;
    EXPECT_EQ(Places(text), Places(japanese.at(term))) << term;
  }
  // Each English key was found in the Japanese texts, so equal counts rule out extra Japanese
  // ones.
  EXPECT_EQ(english.size(), japanese.size());
}

TEST(ShippedTextsTest, EveryLabelOfALayoutHasOne) {
  const Texts texts = ReadTexts("English");
  for (const auto& file : std::filesystem::recursive_directory_iterator(ASSETS_FOLDER)) {
    const auto ending = file.path().extension();
    if (ending != ".template" && ending != ".scene") continue;
    SCOPED_TRACE(file.path());
    VisitValues(Engine::ParseJson(Engine::ReadFile(file)), [&](const Engine::JsonValue& value) {
      if (value.Name() != LocalizedLabel::TypeName) return;
      const Engine::JsonValue* const term = value.Find("key");
      // On failure this leaves just the callback, so the visit goes on, and it keeps the next line
      // from reading a null pointer.
      ASSERT_NE(term, nullptr) << "a label without a key";
      EXPECT_TRUE(texts.contains(term->Text())) << term->Text();
    });
  }
}

}  // namespace
