/*
 * Checks how a profile gets to the disk and back, above all when files are damaged, missing or
 * half replaced. The fixture's hero belongs to the user data that the controller saves, so a test
 * changes the hero, saves, spoils a file and loads again. The text lies in a record stream, with a
 * fingerprint file beside it and two backups to fall back on. Loading compares these, puts a file
 * that it can't use aside under ".broken", and reports through the log and the trouble signal.
 */
#include "game_data/profile/save_and_load_controller.h"

#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <fstream>
#include <random>

#include "engine/json/json.h"
#include "engine/storage/files.h"
#include "game_data/profile/profile_file.h"
#include "game_data/progress/world_map_data.h"
#include "support/application_test.h"
#include "support/message_of.h"
#include "support/set_clock.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Uses the format of the save file, so comparing two texts compares each stored member at once.
std::string TextOf(const UserData& userData) { return Engine::WriteJson(userData, Engine::JsonFormat::Save); }

class SaveTest : public ApplicationTest {
 protected:
  SaveTest() {
    // Gives the world map one node, which shows up in the expected text of the member test.
    hero->WorldMapData().AddTryCount(DungeonId(4, 1, Difficulty::Normal));
    userData->AddNewChar(hero);
    controller.SetTarget(userData);
    controller.trouble.Subscribe([this](SaveTrouble trouble) { troubles.push_back(trouble); });
  }

  // A save as the game writes it, with a hero of that level.
  void SaveLevel(float level, const std::filesystem::path& path) {
    // The user data shares this hero, so the new level is what SaveFile() writes. The hero keeps
    // that level afterwards.
    hero->SetLevel(level);
    controller.SaveFile(userData, path, false);
  }

  // Goes past the controller, so the fingerprint stays that of the text saved before.
  void Overwrite(std::string_view bytes) const { std::ofstream(main, std::ios::binary) << bytes; }

  std::string LoadFailure() {
    return MessageOf([&] { controller.LoadUserData(); });
  }

  // Stands still unless a test advances it, which makes the saved time predictable: 19,000 days of
  // 86,400 seconds are the 1641600000 in the expected text.
  SetClock clock{Engine::DateTime(std::chrono::days(19'000))};
  const std::filesystem::path main = SaveAndLoadController::FilePath();
  const std::filesystem::path broken = main.string() + ".broken";
  const std::shared_ptr<MainCharacterData> hero =
      std::make_shared<MainCharacterData>(1, 1, 77, std::make_shared<WorldMapData>());
  const std::shared_ptr<UserData> userData = std::make_shared<UserData>();
  SaveAndLoadController controller;
  std::vector<SaveTrouble> troubles;
};

TEST_F(SaveTest, TheTextLiesInARecordStreamToTheByte) {
  // The length is given because the bytes contain zeros, at which a plain literal would end.
  const std::string header("\0\1\0\0\0\xFF\xFF\xFF\xFF\1\0\0\0\0\0\0\0\6\1\0\0\0", 22);
  // The length is stored seven bits to a byte, lowest first, with the top bit set while more
  // follow. 130 is 2 + 1 * 128, hence 82 01, and 20,000 is 32 + 28 * 128 + 1 * 16,384, hence A0 9C
  // 01. 127 is the largest that fits in one byte.
  for (const auto& [length, lengthBytes] : std::map<int, std::string>{
           {130, "\x82\x01"}, {127, "\x7F"}, {0, std::string(1, '\0')}, {20'000, "\xA0\x9C\x01"}}) {
    const std::string text(length, 'x');
    ProfileFile::Write(main, text);
    EXPECT_EQ(Engine::ReadFile(main), header + lengthBytes + text + '\x0B');
    EXPECT_EQ(ProfileFile::Read(main), text);
  }
}

TEST_F(SaveTest, TheProfileIsWrittenMemberByMember) {
  // A float is written with the digits of its double value, so 2.1f appears as 2.0999999046325684.
  hero->SetLevel(2.1f);
  // Covers the escapes: a letter beyond ASCII, quotes, a line break, and a character beyond 16
  // bits, which is written as the surrogate pair D83D DE00.
  hero->SetDisplayName("Zo\u00EB \"\U0001F600\"\n");
  hero->AddBlood(100, AddReason::AdventureWin);
  // Costs more than the 100 there are. The value is written as 0, the log sums both payments to
  // 151, and the reason is listed once in buyItemButNotConsume.
  hero->ConsumeBlood(150, ConsumeReason::EnhanceEquipment);
  hero->ConsumeBlood(1, ConsumeReason::EnhanceEquipment);
  // Called for its side effect: asking for an empty slot enters it with the id -1, which the
  // expected text contains.
  hero->PresetData(Preset::Pve).GetEquippedEquipmentCollectId(EquipmentType::Ring);
  hero->AddPlayTime(60);
  controller.Save();

  const std::string worldMap =
      R"({"nodeProgresses":{"4_1_Normal":{"WasReceivedFirstTimeReward":false,"status":-1,)"
      R"("dungeonId":{"MapId":4,"NodeId":1,"Difficulty":0,"mapId":4,"nodeId":1,"difficulty":0,)"
      R"("stringValue":"4_1_Normal","intValue":152},"firstTimeClear":"","wasReceivedFirstTimeReward":false,)"
      R"("nodeBestRunInfo":{"battleTime":-1,"comboCount":-1,"damageTakenFlat":-1},)"
      R"("nodeCombatLogInfo":{"deathCount":-1,"tryCount":1,"totalTime":-1}}}})";
  const std::string text =
      R"({"mainCharacterDatas":[{"CreateId":1,"InventoryData":{"equipmentCollectDatas":{}},"WorldMapData":)" +
      worldMap +
      R"(,"level":2.0999999046325684,"groupId":1,"subId":1,)"
      R"("displayName":"Zo\u00EB \"\uD83D\uDE00\"\n","inventoryData":{"equipmentCollectDatas":{}},)"
      R"("pvePresetData":{"equippedEquipmentData":{"Ring":-1}},"createId":1,)"
      R"("soulData":{"Value":0,"logAddSoul":{},"logConsumeSoul":{},"buyItemButNotConsume":[]},)"
      R"("bloodData":{"Value":0,"logAddSoul":{"AdventureWin":100},"logConsumeSoul":{"EnhanceEquipment":151},)"
      R"("buyItemButNotConsume":["EnhanceEquipment"]},"worldMapData":)" +
      worldMap +
      R"(,"timeCreateCharacter":77,"playTime":60}],"lastTimePlayed":1641600000,"currentSelectId":1})";
  EXPECT_EQ(ProfileFile::Read(main), text);
  // Loading and writing again must give the same text, so no stored member gets lost on the way.
  EXPECT_EQ(TextOf(*controller.LoadUserData()), text);
}

TEST_F(SaveTest, OnlyStoredMembersAreReadAndMissingOnesHaveTheirDefaults) {
  // The null hero is passed over, the unknown "news" is ignored, and "createId" counts rather than
  // "CreateId", or hero 2 wouldn't be found. Blood is worked out from its log, 3, and not taken
  // from "Value", 9.
  ProfileFile::Write(main,
                     R"({"mainCharacterDatas":[null,{"CreateId":5,"createId":2,"news":[{}],)"
                     R"("bloodData":{"Value":9,"logAddSoul":{"AdventureWin":3}}}],"currentSelectId":2})");
  const auto read = controller.LoadUserData()->GetCurrentCharacter();
  EXPECT_EQ(read->GetBlood(), 3);
  EXPECT_EQ(read->GetLevel(), 1);
  EXPECT_EQ(read->GetDisplayName(), "Guest");
  // A missing world map has no default, so asking for it throws.
  EXPECT_THROW(read->WorldMapData(), Engine::NullReferenceException);
}

TEST_F(SaveTest, WhatBelongsTogetherIsSavedOnceAtItsEnd) {
  const auto savedLevel = [this] { return controller.LoadUserData()->GetCurrentCharacter()->GetLevel(); };
  SaveLevel(1, main);
  const auto failing = [&] {
    hero->SetLevel(2);
    controller.Save();
    // The save requested one line above is held back until the whole group has run, so the file
    // still has level 1.
    EXPECT_EQ(savedLevel(), 1);
    throw Engine::Exception("no more");
  };
  // The exception of the first step is logged and doesn't stop the second, which raises level 2 to
  // 3. That is the level saved at the end.
  controller.SaveTogether({failing, [&] { hero->SetLevel(hero->GetLevel() + 1); }});
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("no more")));
  EXPECT_EQ(savedLevel(), 3);
}

TEST_F(SaveTest, WhateverDamageASaveTakesTheBackupIsUsed) {
  SaveLevel(5, SaveAndLoadController::PathFileBackup(1));
  const std::string older = TextOf(*userData);
  SaveLevel(7, main);
  const std::string newer = TextOf(*userData);
  const std::string whole = Engine::ReadFile(main);

  // A fixed seed, so that a round that fails can be repeated.
  std::mt19937 random(1);
  const auto below = [&](std::size_t end) { return random() % end; };
  for (int i = 0; i < 200; ++i) {
    std::string damaged = whole;
    const std::size_t place = below(whole.size());
    // The three kinds of damage take turns: one flipped bit, a cut that loses at least the last
    // byte, and a run of 1 to 300 equal bytes put in between.
    if (i % 3 == 0) damaged[place] = static_cast<char>(damaged[place] ^ (1 << below(8)));
    if (i % 3 == 1) damaged.resize(place);
    if (i % 3 == 2) damaged.insert(place, 1 + below(300), static_cast<char>(below(256)));
    Overwrite(damaged);
    SCOPED_TRACE(fmt::format("damage {} at {}", i, place));
    EXPECT_EQ(TextOf(*controller.LoadUserData()), older);
    EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("playerInfo.data' is damaged: ")));
    // The damaged bytes are kept as they were, and each round replaces those of the round before.
    EXPECT_EQ(Engine::ReadFile(broken), damaged);
  }

  // The stream has its own end, so extra bytes behind it leave the save whole and the newest level
  // is loaded.
  Overwrite(whole + "what follows doesn't count");
  EXPECT_EQ(TextOf(*controller.LoadUserData()), newer);
}

TEST_F(SaveTest, WithoutABackupADamagedSaveServesAsFarAsItCanBeRead) {
  SaveLevel(7, main);
  std::string bytes = Engine::ReadFile(main);
  // Index 8 is the digit after the colon. Swapping one digit keeps the stream and the JSON valid,
  // so the fingerprint is what gives the change away. With no backup to turn to, level 6 is loaded
  // all the same.
  bytes[bytes.find(R"("level":7)") + 8] = '6';
  Overwrite(bytes);
  EXPECT_EQ(controller.LoadUserData()->GetCurrentCharacter()->GetLevel(), 6);
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("damaged")));
}

TEST_F(SaveTest, AWholeSaveIsNeverHeldToADamagedFingerprint) {
  const std::filesystem::path fingerprint = main.string() + ".fingerprint";
  SaveLevel(7, main);
  const std::string whole = Engine::ReadFile(fingerprint);
  const auto expectNewest = [&] {
    // Written again before each load, because a load makes what it read the first backup. A load
    // that wrongly fell back would then show level 5.
    SaveLevel(5, SaveAndLoadController::PathFileBackup(0));
    EXPECT_EQ(controller.LoadUserData()->GetCurrentCharacter()->GetLevel(), 7);
    EXPECT_THAT(TakeLog(), IsEmpty());
  };

  // Tries a flipped bit in each byte of the fingerprint, and each shorter length from empty up to
  // one byte less than whole.
  for (std::size_t i = 0; i < whole.size(); ++i) {
    SCOPED_TRACE(i);
    std::string damaged = whole;
    damaged[i] = static_cast<char>(damaged[i] ^ 1);
    Engine::ReplaceFile(fingerprint, damaged);
    expectNewest();
    Engine::ReplaceFile(fingerprint, whole.substr(0, i));
    expectNewest();
  }
  Engine::ReplaceFile(fingerprint, std::string(whole.size(), '\0'));  // as a loss of power can leave it
  expectNewest();
  std::filesystem::remove(fingerprint);
  expectNewest();

  // Nor does it matter when it can't be written.
  std::filesystem::create_directories(fingerprint / "in the way");
  SaveLevel(8, main);
  EXPECT_EQ(controller.LoadUserData()->GetCurrentCharacter()->GetLevel(), 8);
}

TEST_F(SaveTest, ASaveWhoseTimeIsDamagedTooIsNotTrusted) {
  SaveLevel(5, SaveAndLoadController::PathFileBackup(0));
  SaveLevel(7, main);
  std::string bytes = Engine::ReadFile(main);
  bytes[bytes.find(R"("level":7)") + 8] = '9';
  // Index 17 is the first digit of the time, which becomes 2641600000. Text and time now both
  // disagree with the fingerprint, and the load must still turn to the backup.
  bytes[bytes.find(R"("lastTimePlayed":)") + 17] = '2';
  Overwrite(bytes);
  EXPECT_EQ(controller.LoadUserData()->GetCurrentCharacter()->GetLevel(), 5);
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("damaged")));
}

TEST_F(SaveTest, WhatIsContinuedBecomesTheFirstBackup) {
  SaveLevel(7, main);
  controller.LoadUserData();
  EXPECT_THAT(troubles, IsEmpty());
  Overwrite("broken");
  // Just the main file was ever saved here, so level 7 can come from nowhere but the backup that
  // the first load made.
  EXPECT_EQ(controller.LoadUserData()->GetCurrentCharacter()->GetLevel(), 7);
  EXPECT_THAT(troubles, ElementsAre(SaveTrouble::BackupUsed));
  TakeLog();
}

TEST_F(SaveTest, AFileThatTheDeviceCannotReadIsKeptAndANewGameIsPossible) {
  // A directory with something in it stands where the file belongs, so opening it for reading
  // fails on the device's side and not because of its content.
  std::filesystem::create_directories(main / "content");
  EXPECT_THAT(LoadFailure(), HasSubstr("Can't read"));
  EXPECT_FALSE(controller.HasUserData());
  // The directory was moved as it was, which frees the path for the save below.
  EXPECT_TRUE(std::filesystem::exists(broken / "content"));
  EXPECT_THAT(troubles, ElementsAre(SaveTrouble::SetAside));
  controller.Save();
  EXPECT_EQ(TextOf(*controller.LoadUserData()), TextOf(*userData));
  TakeLog();
}

TEST_F(SaveTest, AnAlteredSaveStaysAlteredWhenItsReplacementFails) {
  SaveLevel(5, SaveAndLoadController::PathFileBackup(0));
  SaveLevel(7, main);
  std::string altered = Engine::ReadFile(main);
  altered[altered.find(R"("level":7)") + 8] = '9';
  Overwrite(altered);
  for (int i = 0; i < 3; ++i) {
    // Gives the new save another time than the altered text has.
    clock.Advance(std::chrono::seconds(1));
    SaveLevel(5, main);
    // The fingerprint now belongs to a save that never arrived, and the altered text is older than
    // it. Level 9 must not pass as an earlier whole save, however often this happens.
    Overwrite(altered);  // as if the process had ended before the text was written
    EXPECT_EQ(controller.LoadUserData()->GetCurrentCharacter()->GetLevel(), 5);
    EXPECT_EQ(TakeLog().size(), 1u);
  }
}

TEST_F(SaveTest, WithoutTheMainFileTheGameGoesOnFromTheNewestWholeBackup) {
  SaveLevel(4, SaveAndLoadController::PathFileBackup(1));
  EXPECT_TRUE(controller.HasUserData());
  EXPECT_EQ(controller.LoadUserData()->GetCurrentCharacter()->GetLevel(), 4);
  SaveLevel(5, SaveAndLoadController::PathFileBackup(0));
  // Loading from a backup doesn't create the main file, or level 4 would be found there instead of
  // 5.
  EXPECT_EQ(controller.LoadUserData()->GetCurrentCharacter()->GetLevel(), 5);

  Engine::ReplaceFile(SaveAndLoadController::PathFileBackup(0), "");
  EXPECT_EQ(controller.LoadUserData()->GetCurrentCharacter()->GetLevel(), 4);
  // Both are emptied, since the load above can have filled the first one again with what it read.
  for (const std::size_t backup : {0, 1})
    Engine::ReplaceFile(SaveAndLoadController::PathFileBackup(backup), "");
  EXPECT_THROW(controller.LoadUserData(), Engine::FormatException);
  EXPECT_FALSE(controller.HasUserData());
  TakeLog();
}

TEST_F(SaveTest, ASaveThatCannotBeUsedIsSetAside) {
  EXPECT_EQ(LoadFailure(), "Not found file data");

  // The percent sign marks where withItem() puts the members of the item's configuration id.
  const std::string item = R"({"mainCharacterDatas":[{"inventoryData":{"equipmentCollectDatas":{"e_1":)"
                           R"({"equipmentConfigId":{%}}}}}]})";
  const auto withItem = [&](std::string_view members) {
    return std::string(item).replace(item.find('%'), 1, members);
  };
  const std::pair<std::string, std::string> cases[] = {
      {"null", "expected an object"},
      {R"({"mainCharacterDatas":[{}],"currentSelectId":2})", "current hero is missing"},
      {R"({"mainCharacterDatas":[{"level":"high"}]})", "\"level\": expected a number"},
      {withItem(R"("rarity":7)"), "\"rarity\": expected a known number"},
      {withItem(R"("equipmentType":-1)"), "\"equipmentType\": expected a known number"},
      {withItem(R"("mainStat":null)"), "\"mainStat\": expected an object"},
      {std::string(1'000'000, '['), "nested too deeply"},
  };
  for (const auto& [text, reason] : cases) {
    ProfileFile::Write(main, text);
    const std::string bytes = Engine::ReadFile(main);
    // True because of the file just written: the failed load before it left neither a main file
    // nor a backup.
    EXPECT_TRUE(controller.HasUserData());
    EXPECT_THAT(LoadFailure(), HasSubstr(reason));
    EXPECT_FALSE(controller.HasUserData()) << reason;
    EXPECT_EQ(Engine::ReadFile(broken), bytes);
    EXPECT_EQ(TakeLog().size(), 1u);
  }
}

TEST_F(SaveTest, KilledAtAnyMomentItLeavesAWholeProfile) {
  std::mt19937 random(2);
  float level = 1;
  for (int round = 0; round < 30; ++round) {
    std::array<int, 2> pipe{};
    ASSERT_EQ(::pipe(pipe.data()), 0);
    const pid_t child = fork();
    if (child == 0) {
      for (int i = 1; i <= 1000; ++i) {
        // The child works on its own copy of the hero, so the parent learns of progress through
        // the file alone. Levels stay below 30,002, which a float holds exactly.
        SaveLevel(level + static_cast<float>(i), main);
        if (write(pipe[1], "s", 1) != 1) break;
      }
      // Leaves without running the destructors and the test runner's exit code that the child has
      // inherited.
      _exit(0);
    }
    // With the parent's writing end closed, read() returns 0 instead of waiting forever if the
    // child ends early.
    close(pipe[1]);
    char saves[3];
    // Waits for at least one finished save, which is why the loaded level must be higher than in
    // the round before. The varying count and the sleep of under 5 ms spread the kill over
    // different moments of a save.
    ASSERT_GT(read(pipe[0], saves, 1 + random() % sizeof saves), 0);
    usleep(random() % 5'000);
    kill(child, SIGKILL);
    // The child must be gone before the load, or it could still be writing.
    waitpid(child, nullptr, 0);
    close(pipe[0]);

    const float saved = controller.LoadUserData()->GetCurrentCharacter()->GetLevel();
    EXPECT_GT(saved, level);
    EXPECT_THAT(TakeLog(), IsEmpty());
    level = saved;
  }

  // The longest of these moments: the old text has lost its fingerprint.
  std::filesystem::remove(main.string() + ".fingerprint");
  EXPECT_EQ(controller.LoadUserData()->GetCurrentCharacter()->GetLevel(), level);
}

TEST_F(SaveTest, AFailedSaveIsLoggedAndTheNextOneMakesUpForIt) {
  // A file takes the place of the save directory, so nothing can be created inside it.
  Engine::ReplaceFile(main.parent_path(), "in the way");
  controller.Save();
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("Can't write")));
  controller.Save();
  EXPECT_EQ(TakeLog().size(), 1u);
  // Each failed save is logged, but two in a row are reported as one trouble.
  EXPECT_THAT(troubles, ElementsAre(SaveTrouble::NotSaved));

  std::filesystem::remove(main.parent_path());
  controller.Save();
  EXPECT_EQ(TextOf(*controller.LoadUserData()), TextOf(*userData));
}

}  // namespace
