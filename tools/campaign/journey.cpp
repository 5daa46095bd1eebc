/*
 * Drives the whole game frame by frame, with taps on its widgets and waits until something is
 * shown. The constructor brings a new game to its main scene; Play then readies the hero, enters a
 * dungeon, lets the scripted player fight and hands the outcome to the watcher. All waiting goes
 * through RunFramesUntil, and one app and one player serve run after run.
 */
#include "journey.h"

#include <algorithm>

#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "app_shell/start_game.h"
#include "battle_ui/statistics/dungeon_data_manager.h"
#include "dungeon/run/dungeon_run.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "dungeon/run/logic_interface.h"
#include "entity_world/entities/entity_group.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/auto_equip_equipment_parameter.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/equipment/equipment_values.h"
#include "game_data/stats/stats_component.h"
#include "skills/binding/skill_component.h"
#include "support/running_game.h"
#include "support/touch.h"

extern const char* const ASSETS_FOLDER;

namespace {

constexpr int LONGEST_RUN = 600;  // seconds of the game's time

bool IsRunning() {
  return *Logic::instance != nullptr && (*Logic::instance)->EntityToControl() != nullptr &&
         !IsShown("LoadingScreen");
}

}  // namespace

Journey::Journey(int seed, bool isPlainHero, const std::filesystem::path& data, Watcher journeyWatcher)
    : isPlain(isPlainHero),
      watcher(std::move(journeyWatcher)),
      app({ASSETS_FOLDER, data}),
      clock(Engine::DateTime(std::chrono::hours(seed))) {
  // Set up before the new game starts, so what goes wrong on the way to the main scene is told
  // too. Every level but Log and Warning counts as a failure.
  Engine::Console::Current().messages.Subscribe([this](const Engine::LogMessage& message) {
    if (message.level != Engine::LogLevel::Log && message.level != Engine::LogLevel::Warning)
      watcher.failure(message.text);
  });
  Engine::Random::Current().Seed(seed);
  BeginNewGame();
}

Journey::~Journey() = default;

void Journey::BeginNewGame() {
  StartGame();
  for (const std::string_view button : {"tapToPlay", "btn_newGame"}) {
    if (!RunFramesUntil([&] { return IsShown(button); }, 60))
      throw Engine::Exception("The title doesn't come");
    TapOn(button);
  }
  if (!RunFramesUntil([] { return IsShown("MainContext") && !IsShown("LoadingScreen"); }, 60))
    throw Engine::Exception("The main scene doesn't come");
}

// ---- one run ----

Run::Result Journey::Play(const DungeonId& node) {
  if (!isPlain) DressUp();
  Enter(node);
  const auto dungeon = Bound<DungeonRun>();
  const auto& stats = (*Logic::instance)->EntityToControl()->Require<StatsComponent>().CharacterStats();
  Run run{.node = node,
          .level = static_cast<int>(Hero()->GetLevel()),
          .attack = stats.FindStats(StatsType::Atk)->BakedFloatValue()};

  run.result = FightToTheEnd(*dungeon);
  // An if and not a loop: a second loss stays Lost. FightToTheEnd has waited for the popup, so the
  // button can be looked for at once.
  if (run.result == Run::Result::Lost && IsShown("resurrect")) {
    run.isRisen = true;
    TapOn("resurrect");
    run.result = FightToTheEnd(*dungeon);
  }
  run.seconds = DungeonTimerSystem::Of(dungeon->World()).GetTimeElapsed();
  run.healthLost = Bound<DungeonDataManager>()->GetDamageTaken();
  watcher.run(run);
  return run.result;
}

// Until its outcome is on the screen.
Run::Result Journey::FightToTheEnd(const DungeonRun& dungeon) {
  using DungeonLogic::DungeonResult;
  // Asked before each frame, so it also looks at the monsters' skills all through the fight.
  const auto isDecided = [&] {
    WatchCasts(dungeon.DungeonId());
    return dungeon.Rules().Result() != DungeonResult::Undefined;
  };
  if (!RunFramesUntil(isDecided, LONGEST_RUN)) {
    watcher.failure("A run that doesn't end:\n" + ScriptedPlayer::DescribeScene());
    return Run::Result::Stuck;
  }
  const bool isWon = dungeon.Rules().Result() == DungeonResult::Completed;
  const char* const popup = isWon ? "DungeonWinPopup" : "DungeonLosePopup";
  if (!RunFramesUntil([&] { return IsShown(popup); }, 60)) {
    watcher.failure(fmt::format("{} doesn't come", popup));
    return Run::Result::Stuck;
  }
  return isWon ? Run::Result::Won : Run::Result::Lost;
}

void Journey::Enter(const DungeonId& node) {
  // Not cleared in FightToTheEnd, so a skill seen before a resurrection isn't told again after it.
  casts.clear();
  EnterDungeonLogic::Enter(node, Hero(), EnterDungeonFrom::WorldMap);
  // The logic of an earlier run may still be there and would pass for the new one in IsRunning.
  // With none there, this takes no frame; if the time runs out, the next wait decides.
  RunFramesUntil([] { return *Logic::instance == nullptr; }, 60);
  if (!RunFramesUntil(IsRunning, 60)) throw Engine::Exception("The run doesn't begin");
  player.Play();
}

void Journey::WatchCasts(const DungeonId& node) {
  const auto watch = [&](const Entity* monster) {
    for (const SkillId& skill : monster->Require<Skills::SkillComponent>().Character().OngoingSkills()) {
      if (casts.insert(skill.StringValue()).second) watcher.cast(skill.StringValue(), node);
    }
  };
  (*Logic::instance)->World().VisitEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature, watch);
}

// ---- between two runs ----

void Journey::DressUp() const {
  const auto configs = Shared<ConfigManager>();
  const auto hero = Hero();
  const auto best = EquipmentUtils::GetListEquipmentStrongerThanCurrentEquippedEquipment(*hero, *configs);
  AbsAutoEquipEquipmentToCharacterParameter(best, hero, *configs).Equip();
  // Comes after the better pieces are put on, so those they replace are sold too and Enhance can
  // spend the Blood.
  for (const auto& item : hero->InventoryData().GetAllEquipmentCollectDatas()) {
    if (EquipmentUtils::IsEquipEquipment(*item, *hero)) continue;
    hero->AddBlood(EquipmentUtils::GetSellPrice(*item, *configs), AddReason::SellEquipment);
    hero->InventoryData().RemoveEquipment(*item);
  }
  Enhance();
}

// The cheapest step first, for as long as there is Blood.
void Journey::Enhance() const {
  const auto configs = Shared<ConfigManager>();
  const auto hero = Hero();
  const auto items = hero->InventoryData().GetAllEquipmentCollectDatas();
  const auto priceOf = [&](const auto& item) {
    // The highest price keeps a fully enhanced item from being chosen before others; once only
    // such items are left, the price exceeds the Blood and the loop ends.
    return EquipmentUtils::IsMaxEnhanceLevel(*item, *configs)
               ? std::numeric_limits<int>::max()
               : EquipmentUtils::GetEnhanceEquipmentPrice(*item, *configs);
  };
  // Prices are asked anew each time round. With 70 Blood and prices of 30 and 50, the first is
  // paid and 40 is left; if that item's next step costs 45, the loop ends.
  while (!items.empty()) {
    const auto& cheapest = *std::ranges::min_element(items, {}, priceOf);
    const int price = priceOf(cheapest);
    if (price > hero->GetBlood()) return;
    hero->ConsumeBlood(price, ConsumeReason::EnhanceEquipment);
    cheapest->IncreaseEnhanceLevel();
  }
}

// ---- time ----

// What has just been opened comes to the front first.
void Journey::TapOn(std::string_view button) {
  RunFramesUntil([] { return false; }, 1);
  Tap(Shown(button).Require<Engine::Widget>());
  // The tap is heard only in this frame.
  Frame();
}

void Journey::Frame() { app.RunFrame(1.0 / 60); }

// The condition is asked before each frame, so one that already holds costs no time. Seconds are
// the game's, at 60 frames each: LONGEST_RUN allows 36000 frames.
bool Journey::RunFramesUntil(const std::function<bool()>& condition, int seconds) {
  for (int frame = 0; frame < 60 * seconds; ++frame) {
    if (condition()) return true;
    Frame();
  }
  return false;
}
