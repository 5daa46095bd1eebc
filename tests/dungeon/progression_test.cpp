/*
 * Follows experience from the signal that grants it to the new level, the rewards, the save, the
 * cache for the level-up display and the metrics. Most effects arrive as signals or services that
 * write into one journal, so a test compares the journal with the expected lines, order included.
 * TakeJournal empties it, which keeps the steps of a test apart.
 */
#include "dungeon/contexts/dungeon_context_injection_name.h"
#include "game_data/config/characters/character_level_up_reward_config.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "game_data/config/read_config.h"
#include "game_data/progress/exp_utilities.h"
#include "game_data/progress/progression_signals.h"
#include "game_data/rewards/currency_signals.h"
#include "interface/scenes/global_data.h"
#include "support/progress_test.h"

namespace {

using Lines = std::vector<std::string>;

// Level 4 has no entry, so reaching it brings a level without a reward.
constexpr const char* REWARDS = R"({"rewards": {
  "2": {"level": 2, "soul": 5, "blood": 0},
  "3": {"level": 3, "soul": 1, "blood": 20},
  "5": {"level": 5, "soul": 0, "blood": 30}
}})";

class ProgressionTest : public ProgressTest {
 protected:
  ProgressionTest() {
    configs.Register(ReadConfig<JsonConfig::Model::CharacterLevelUpRewardConfig>(REWARDS));
    auto& shared = Engine::InjectionBinder::CrossContext();
    shared.Bind(globalData);
    shared.Bind(DungeonId(4, 10, Difficulty::Normal));
    binder.Bind(CharacterId(1, 1), DungeonContextInjectionName::CharacterIdOfCharacterToControl);
    Signal<CharacterLevelUpSignal>().AddListener([this](const LevelUpParameter& parameter) {
      Note(fmt::format("from {} to {}", parameter.LevelBefore, parameter.LevelAfter));
    });
  }

  // Sets the level first, so the cases don't build on each other.
  float LevelAfter(float level, int exp) {
    hero->SetLevel(level);
    Signal<AddCharacterExpSignal>().Dispatch(exp, hero);
    return hero->GetLevel();
  }

  const std::shared_ptr<GlobalData> globalData = std::make_shared<GlobalData>();
};

TEST_F(ProgressionTest, ExperienceBecomesLevelsToTheLastBit) {
  // The whole part of a level is the level reached, the fraction the share of the way to the next.
  // The steps from 1, 2 and 3 cost 100, 200 and 400 points: from 1.5, 260 points pay 50 and 200,
  // and the last 10 of 400 give 3.025.
  const struct {
    float level;
    int exp;
    float expected;
  } cases[] = {
      {1.5f, 260, 3.025f},
      {1, 99, 0.99f + 1},
      {1, 100, 2},
      // What is missing is a hair more than a whole number of points here, and costs one more.
      {1.9f, 20, 2.045f},
      // Here it would be, if it were worked out in more than float precision.
      {1.01f, 101, 2.01f},
      {2.5f, 0, 2.5f},
      {2.5f, -10, 2.5f},
      {3.5f, 200, 4},
      {3.5f, 201, 5},  // the last level takes nothing, but a point to spend
      {1, 1'000'000, 5},
      {5, 100, 5},
      {7, 100, 7},
  };
  for (const auto& [level, exp, expected] : cases) {
    EXPECT_EQ(LevelAfter(level, exp), expected) << level << " and " << exp;
  }
}

TEST_F(ProgressionTest, OnlyWholeLevelsAreTold) {
  LevelAfter(2.3f, 100);
  // 100 of 200 points lead from 2.3 to 2.8. No level is passed, so there isn't even a save.
  EXPECT_EQ(TakeJournal(), Lines{});
  LevelAfter(2.9f, 100);
  EXPECT_EQ(TakeJournal()[0], "from 2 to 3");
}

TEST_F(ProgressionTest, ALevelUpIsRewardedSavedAndKeptForThePlayer) {
  Signal<AddSoulSignal>().AddListener(
      [this](int amount, AddReason) { Note(fmt::format("{} Soul", amount)); });
  Signal<AddBloodSignal>().AddListener(
      [this](int amount, AddReason) { Note(fmt::format("{} Blood", amount)); });

  LevelAfter(1, 300);
  // One signal covers both levels, and the rewards of 2 and 3 are added up: 5 + 1 Soul and 0 + 20
  // Blood.
  EXPECT_EQ(TakeJournal(), (Lines{"from 1 to 3", "6 Soul", "20 Blood", "save"}));
  LevelAfter(3, 400);
  EXPECT_EQ(TakeJournal(), (Lines{"from 3 to 4", "save"}));

  LevelUpCacheData& pending = globalData->LevelUpCacheData();
  EXPECT_TRUE(pending.IsLevelUp());
  // Two separate rises, 1 to 3 and 3 to 4, have grown into one range, which lasts until Clear.
  EXPECT_EQ(std::pair(pending.lvBefore, pending.lvAfter), std::pair(1, 4));
  pending.Clear();
  EXPECT_FALSE(pending.IsLevelUp());
  LevelAfter(3, 400);
  EXPECT_EQ(pending.lvBefore, 3);

  TakeJournal();
  metrics->SendQueuedMetrics();  // a level each
  // The rises so far passed 2, 3 and 4, and then 4 once more after the level was set back.
  EXPECT_EQ(TakeJournal(), Lines(4, "PlayerProgress_LevelUp"));
}

TEST_F(ProgressionTest, OnlyTheHeroRisesInLevel) {
  const auto monster = std::make_shared<MainCharacterData>(2, 1, 0, nullptr);
  Signal<AddCharacterExpSignal>().Dispatch(1000, monster);
  EXPECT_EQ(monster->GetLevel(), 1);
  EXPECT_EQ(ExpUtilities::GetMaxLevel(configs, CharacterId(2, 1)), 1);
  EXPECT_TRUE(ExpUtilities::IsMaxLevel(configs, CharacterId(1, 1), 5));
  // The check is for equality: a level above the highest doesn't count as the highest.
  EXPECT_FALSE(ExpUtilities::IsMaxLevel(configs, CharacterId(1, 1), 6));
}

}  // namespace
