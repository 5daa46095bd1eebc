/*
 * Plays the title scene with its shipped rules and checks what pressing play does to the profile.
 * The fixture sets up the game loop, the configuration, the save controller and the title context,
 * and Play() then dispatches a signal that runs two commands in sequence. Results are read from
 * the cross-context binder, from the profile written out as JSON and from the backup files. A test
 * that changes the configuration or the save file has to do so before Play(), since the commands
 * read them then.
 */
#include <gmock/gmock.h>

#include "app_shell/entry/init_game_loop_cmd.h"
#include "engine/context/context.h"
#include "engine/context/signal.h"
#include "engine/json/json.h"
#include "engine/storage/files.h"
#include "foundation/scene/application_handler.h"
#include "game_data/config/characters/character_init_config.h"
#include "game_data/config/read_config.h"
#include "game_data/profile/init_main_character_data_cmd.h"
#include "game_data/profile/init_play_time_manager_cmd.h"
#include "game_data/profile/profile_file.h"
#include "game_data/progress/world_map_data.h"
#include "interface/scenes/entry_context_injection_name.h"
#include "support/application_test.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct PlaySignal : Engine::Signal<> {};

// Binds the two commands to one signal. InSequence() makes the hero's data come first and the play
// time manager second.
struct TitleContext final : Engine::Context {
  void MapBindings() override {
    commandBinder.Bind<PlaySignal>().To<InitMainCharacterDataCmd>().To<InitPlayTimeManagerCmd>().InSequence();
  }
};
struct TitleContextView final : Engine::ContextView {
  void OnStarted() override { Begin(std::make_shared<TitleContext>()); }
};

// The game at its title, with the rules that it is shipped with.
class ProfileCommandsTest : public ApplicationTest {
 protected:
  ProfileCommandsTest() : ApplicationTest(ASSETS_FOLDER) { ShowTitle(); }

  // Also runs after Restart(), so the configuration and the controller are made anew and whatever
  // a second Play() finds must have come from the disk. The game loop is fetched from the binder
  // to register the controller, so InitGameLoopCmd has to run before that.
  void ShowTitle() {
    Engine::NewObject("Handler").Add<ApplicationHandler>();
    InitGameLoopCmd().Execute();
    configs = ConfigManager();
    configs.Init(Utils::Context::OutOfDungeon, ResourceLoadMode::Instantly);
    shared().Bind(configs);
    controller = std::make_shared<SaveAndLoadController>();
    shared().Bind(controller);
    shared().Get<GameLoop>(EntryContextInjectionName::GameLoop)->RegisterSimTimeObserver(controller);
    title = Engine::NewObject("Title").Add<TitleContextView>();
    // One frame lets the view start and begin its context, which Play() dereferences.
    RunFrames(1);
  }
  void Play() { title->RunningContext()->injectionBinder.Get<PlaySignal>()->Dispatch(); }

  static Engine::InjectionBinder& shared() { return Engine::InjectionBinder::CrossContext(); }
  static MainCharacterData& Hero() { return *shared().Get<MainCharacterData>(); }
  static std::string ProfileText() {
    return Engine::WriteJson(*shared().Get<UserData>(EntryContextInjectionName::CurrentUserData),
                             Engine::JsonFormat::Save);
  }

  // Four frames of 0.25 s make a second, so 59 seconds are 236 frames. A quarter is exact in
  // binary, so the sum doesn't drift.
  void RunSeconds(int seconds) { RunFrames(4 * seconds, 0.25); }
  // Whether the backup has been written since the last call.
  static bool TakeBackup(std::size_t backup) {
    // remove() returns true if there was a file to delete, and deleting it means that a later true
    // stands for a new write.
    return std::filesystem::remove(SaveAndLoadController::PathFileBackup(backup));
  }

  ConfigManager configs;
  std::shared_ptr<SaveAndLoadController> controller;
  Engine::Ref<TitleContextView> title;
};

TEST_F(ProfileCommandsTest, ANewGameBeginsWithTheConfiguredHeroAndGoesOnAfterARestart) {
  Play();
  MainCharacterData& hero = Hero();
  EXPECT_EQ(hero.GetBlood(), 200);
  EXPECT_EQ(hero.GetSoul(), 0);
  EXPECT_EQ(hero.GetLevel(), 1);
  EXPECT_EQ(hero.WorldMapData().GetHighestNodePlayable()->DungeonId().ToString(), "4_1_Normal");
  int collectId = 0;
  for (const auto& [slot, name] : ENUM_NAMES<EquipmentType>) {
    // The id is raised here and used again on the next line, so the starting items must have been
    // added in the order of the enum, from id 1 on.
    EXPECT_EQ(hero.PresetData(Preset::Pve).GetEquippedEquipmentCollectId(slot), ++collectId) << name;
    EXPECT_EQ(hero.InventoryData().GetEquipment({collectId})->EquipmentConfigId().equipmentType, slot);
  }
  EXPECT_EQ(hero.InventoryData().GetAllEquipmentCollectDatas().size(), 7u);
  EXPECT_FALSE(controller->HasUserData());

  hero.AddLevel(0.5f);
  app->Pause();
  EXPECT_TRUE(controller->HasUserData());
  // This blood comes after the save made by the pause, so the comparison below fails unless the
  // profile is saved once more by the time it is loaded again.
  hero.AddBlood(1, AddReason::Developer);
  const std::string played = ProfileText();
  Restart();
  ShowTitle();
  Play();
  // Cuts from the time to the end of the text, because the time differs between the two runs. The
  // selected hero's id is written after it and so isn't compared.
  const auto withoutTime = [](std::string text) { return text.erase(text.find("\"lastTimePlayed\"")); };
  EXPECT_EQ(withoutTime(ProfileText()), withoutTime(played));
}

TEST_F(ProfileCommandsTest, SlotsWithoutEquipmentStayEmptyAndExtraItemsAreEnhanced) {
  // Registered after ShowTitle() and before Play(), so it stands in for the shipped hero. No item
  // has the id 999, while "7_3" means item 7 at enhance level 3.
  configs.Register(ReadConfig<JsonConfig::Model::CharacterInitConfig>(R"({"config": {"hero":
      {"groupId": 1, "weapon": 1, "helmet": 999, "amulet": 6, "equipments": ["7_3", "999_1"]}}})"));
  Play();
  // The unknown helmet leaves no entry and uses up no id: the weapon gets 1, the amulet 2 and the
  // extra item 3.
  EXPECT_THAT(ProfileText(), HasSubstr(R"("equippedEquipmentData":{"Weapon":1,"Amulet":2})"));
  EXPECT_EQ(Hero().InventoryData().GetAllEquipmentCollectDatas().size(), 3u);
  EXPECT_EQ(Hero().InventoryData().GetEquipment({3})->EnhanceLevel(), 3);
}

TEST_F(ProfileCommandsTest, AProfileThatCannotBeUsedIsNeitherBoundNorWrittenOver) {
  // The hero with id 2 is selected but isn't in the list, so loading throws before anything is
  // bound.
  ProfileFile::Write(SaveAndLoadController::FilePath(), R"({"mainCharacterDatas":[{}],"currentSelectId":2})");
  EXPECT_THROW(Play(), Engine::FormatException);
  TakeLog();
  EXPECT_EQ(shared().Find<MainCharacterData>(), nullptr);
  // With no profile bound, neither the pause nor the explicit save may create a file.
  // HasUserData() would turn true if one did.
  app->Pause();
  controller->Save();
  EXPECT_FALSE(controller->HasUserData());

  Play();
  EXPECT_EQ(Hero().GetBlood(), 200);
}

TEST_F(ProfileCommandsTest, PlayTimeGrowsByWholeMinutesOfGameTime) {
  Play();
  RunSeconds(59);
  EXPECT_EQ(Hero().GetPlayTime(), 0);
  Engine::Clock::Current().SetTimeScale(0);
  RunSeconds(100);
  EXPECT_EQ(Hero().GetPlayTime(), 0);
  Engine::Clock::Current().SetTimeScale(1);
  // 59 + 2 = 61 seconds of game time have passed, as the 100 frozen ones don't count. One whole
  // minute is added and the odd second isn't.
  RunSeconds(2);
  EXPECT_EQ(Hero().GetPlayTime(), 60);
}

TEST_F(ProfileCommandsTest, EachBackupIsWrittenOnceAWhileAfterASave) {
  Play();
  // The first backup falls due between 298 and 302 seconds. Bounds on both sides keep the test
  // independent of the exact frame.
  RunSeconds(298);
  EXPECT_FALSE(TakeBackup(0));
  RunSeconds(4);
  EXPECT_TRUE(TakeBackup(0));
  RunSeconds(98);
  EXPECT_FALSE(TakeBackup(0));

  // Starts a new wait of about 300 seconds: nothing after 290, nothing while time is frozen, and a
  // backup by 310.
  controller->Save();
  RunSeconds(290);
  EXPECT_FALSE(TakeBackup(0));
  Engine::Clock::Current().SetTimeScale(0);
  RunSeconds(100);
  EXPECT_FALSE(TakeBackup(0));
  Engine::Clock::Current().SetTimeScale(1);
  RunSeconds(20);
  EXPECT_TRUE(TakeBackup(0));

  // Without a new save the first backup isn't written again, however long the wait. Game time is
  // now 302 + 98 + 290 + 20 + 1080 = 1790 seconds, and the second backup appears by 1810.
  RunSeconds(1080);
  EXPECT_FALSE(TakeBackup(0));
  EXPECT_FALSE(TakeBackup(1));
  RunSeconds(20);
  EXPECT_TRUE(TakeBackup(1));
}

}  // namespace
