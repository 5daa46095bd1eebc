/*
 * Builds a hero's progress without an interface: levels from a short text, a fresh profile with
 * one character, and the game's own signal bindings on top. Events, watched signals and the tests'
 * own lines run through Note into one journal, where saves are slipped in by looking for the save
 * file.
 */
#include "support/progress_test.h"

#include "app_shell/entry/cross_context_binding_config.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/read_config.h"
#include "game_data/rewards/show_multi_reward_receive_signal.h"
#include "interface/popups/show_tooltip_popup_signal.h"

using namespace JsonConfig::Model;

namespace {

// Attack is ten times the level, so 30 tells of level 3. The first level has no expToNextLevel,
// and the last has 0.
constexpr const char* HEROES = R"({
  "constantStat": {"1_1": {"groupId": 1, "subId": 1}},
  "levelBasedStat_1_1": {
    "1_1_1": {"groupId": 1, "subId": 1, "level": 1, "atk": 10},
    "1_1_2": {"groupId": 1, "subId": 1, "level": 2, "atk": 20, "expToNextLevel": 100},
    "1_1_3": {"groupId": 1, "subId": 1, "level": 3, "atk": 30, "expToNextLevel": 200},
    "1_1_4": {"groupId": 1, "subId": 1, "level": 4, "atk": 40, "expToNextLevel": 400},
    "1_1_5": {"groupId": 1, "subId": 1, "level": 5, "atk": 50, "expToNextLevel": 0}
  }
})";

// Passes on the first part of a metric and drops the rest.
struct EventNotes final : Receiver {
  explicit EventNotes(std::function<void(std::string)> toNote) : note(std::move(toNote)) {}
  void Obtain(const Metrics::Metric& metric) override { note(metric.first); }

  std::function<void(std::string)> note;
};

}  // namespace

ProgressTest::ProgressTest() {
  const auto heroes = ReadConfig<HeroConfig>(HEROES);
  configs.Register(heroes);
  configs.Register(std::make_shared<HeroAndMonsterConfig>(heroes, std::make_shared<MonsterConfig>()));

  const auto profile = std::make_shared<UserData>();
  profile->AddNewChar(hero);
  const auto saveAndLoadController = std::make_shared<SaveAndLoadController>();
  saveAndLoadController->SetTarget(profile);
  // The receiver holds a bare `this`, so no metric may reach it once the test is gone.
  metrics->AddReceiver(std::make_shared<EventNotes>([this](std::string name) { Note(std::move(name)); }));

  auto& shared = Engine::InjectionBinder::CrossContext();
  shared.Bind(configs);
  shared.Bind(hero);
  shared.Bind(saveAndLoadController);
  shared.Bind(metrics);
  CrossContextBindingConfig::MapBindings(binder, commands, mediators);
  // There is no interface that could show these.
  static_cast<void>(commands.Bind<ShowTooltipPopupSignal>());
  static_cast<void>(commands.Bind<ShowMultiRewardReceiveSignal>());
}

void ProgressTest::Note(std::string line) {
  // A save found now was made before this line, so it goes in first: a save and then Note("x")
  // give "save", "x".
  NoteSave();
  journal.push_back(std::move(line));
}

std::vector<std::string> ProgressTest::TakeJournal() {
  NoteSave();
  return std::exchange(journal, {});
}

void ProgressTest::NoteSave() {
  // Removing the file is also the check, as remove tells whether there was one. The next save can
  // then be noticed again, but two saves between two lines count as one.
  if (std::filesystem::remove(SaveAndLoadController::FilePath())) journal.push_back("save");
}
