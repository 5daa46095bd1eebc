/*
 * Checks that preferences are kept in memory, reach their JSON file when the application pauses or
 * ends, and are read from it at the next start. After a Restart the tests ask for
 * Preferences::Current() anew, so the values they see come from the file. Files that can't be read
 * or written must cost no more than a line in the log.
 */
#include "engine/storage/preferences.h"

#include <gmock/gmock.h>

#include "engine/storage/files.h"
#include "support/application_test.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class PreferencesTest : public ApplicationTest {
 protected:
  const std::filesystem::path file = data / "preferences.json";
  const std::filesystem::path broken = data / "preferences.json.broken";
};

// Writes as it goes, the way a component of the game would.
class Quitter : public Component {
  // Reaches the file only if the preferences are saved after the components have heard of the end.
  void OnApplicationQuit() override { Preferences::Current().Set("quits", 1); }
};

TEST_F(PreferencesTest, ValuesSurviveARestart) {
  Preferences::Current().Set("fps", 0);
  Preferences::Current().Set("fps", 2);
  Preferences::Current().Set("preset", "{\"rarity\": \"épic\"}\n");
  Preferences::Current().Set("empty", "");
  Restart();

  Preferences& preferences = Preferences::Current();
  EXPECT_EQ(preferences.Get("fps", 1), 2);
  EXPECT_EQ(preferences.Get("preset", ""), "{\"rarity\": \"épic\"}\n");
  EXPECT_TRUE(preferences.Has("empty"));
  // An empty text is a value of its own and doesn't bring up the fallback.
  EXPECT_EQ(preferences.Get("empty", "fallback"), "");

  EXPECT_FALSE(preferences.Has("none"));
  EXPECT_EQ(preferences.Get("none", 7), 7);
  // A value of another type counts as missing: the number 2 is no text.
  EXPECT_EQ(preferences.Get("fps", "a text"), "a text");
}

TEST_F(PreferencesTest, AreSavedWhenTheApplicationPausesOrQuits) {
  app->RunFrame(0);
  EXPECT_FALSE(std::filesystem::exists(file));
  Preferences::Current().Set("fps", 1);
  app->Pause();
  EXPECT_THAT(ReadFile(file), HasSubstr("fps"));

  NewObject("last words").Add<Quitter>();
  End();
  EXPECT_THAT(ReadFile(file), HasSubstr("quits"));
}

TEST_F(PreferencesTest, ABrokenFileIsReportedAndSetAside) {
  // In turn: nothing at all, JSON cut short, a list instead of an object, a value of no known
  // type, and a number beyond the range of int.
  for (const std::string content : {"", "{\"fps\": 1", "[]", "{\"fps\": {}}", "{\"fps\": 1e99}"}) {
    ReplaceFile(file, content);
    Restart();
    EXPECT_EQ(Preferences::Current().Get("fps", 5), 5) << content;
    EXPECT_THAT(TakeLog(), ElementsAre(AllOf(HasSubstr("error"), HasSubstr("preferences.json")))) << content;
    EXPECT_EQ(ReadFile(broken), content);
  }
  Preferences::Current().Set("fps", 6);
  Restart();
  EXPECT_EQ(Preferences::Current().Get("fps", 5), 6);

  std::filesystem::remove(broken);
  // A folder that isn't empty can't be replaced by a file, so setting the broken one aside fails
  // and adds a second line to the log.
  std::filesystem::create_directories(broken / "in the way");
  ReplaceFile(file, "");
  Restart();
  EXPECT_EQ(Preferences::Current().Get("fps", 5), 5);
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("begin anew"), HasSubstr("Can't set aside")));
}

TEST_F(PreferencesTest, AFailedSaveIsReportedAndTriedAgain) {
  // Works only on an empty folder, which holds as nothing has been saved yet.
  std::filesystem::remove(data);
  ReplaceFile(data, "a file where the folder should be");
  Preferences::Current().Set("fps", 3);
  Preferences::Current().Save();
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("preferences.json")));

  // The value 3 was only in memory until now. The save at the end of the old run must make the
  // folder again.
  std::filesystem::remove(data);
  Restart();
  EXPECT_EQ(Preferences::Current().Get("fps", 0), 3);
}

}  // namespace
}  // namespace Engine
