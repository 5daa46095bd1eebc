/*
 * Checks the hero's blood and soul balances and which hero of a user is the current one. What is
 * gained and what is spent are kept apart, and the balance is worked out from both and cut to lie
 * between 0 and the largest int. The cut affects the result and not the ledgers, so a debt stays
 * on record.
 */
#include "game_data/profile/main_character_data.h"

#include <gmock/gmock.h>

#include <limits>

#include "engine/json/json.h"
#include "game_data/profile/user_data.h"

namespace {

constexpr auto REASON = ConsumeReason::EnhanceEquipment;

TEST(MainCharacterDataTest, WhatIsSpentBeyondTheBalanceIsMadeUpForFirst) {
  MainCharacterData hero;
  hero.AddBlood(100, AddReason::AdventureWin);
  // This spends 50 more than there is. The next 30 make 130 - 150, still shown as 0, and the 30
  // after that make 160 - 150 = 10.
  hero.ConsumeBlood(150, REASON);
  EXPECT_EQ(hero.GetBlood(), 0);
  hero.AddBlood(30, AddReason::SellEquipment);
  EXPECT_EQ(hero.GetBlood(), 0);
  hero.AddBlood(30, AddReason::SellEquipment);
  EXPECT_EQ(hero.GetBlood(), 10);
  EXPECT_EQ(hero.GetSoul(), 0);
}

TEST(MainCharacterDataTest, AmountsBelowOneLeaveNoTrace) {
  MainCharacterData hero;
  // The whole save text is compared, so even a new entry of 0 under some reason would be noticed.
  const std::string before = Engine::WriteJson(hero, Engine::JsonFormat::Save);
  for (const int amount : {0, -5}) {
    hero.AddBlood(amount, AddReason::Developer);
    hero.AddSoul(amount, AddReason::Developer);
    hero.ConsumeBlood(amount, REASON);
    hero.ConsumeSoul(amount, REASON);
    hero.AddPlayTime(amount);
    hero.AddLevel(static_cast<float>(amount));
  }
  EXPECT_EQ(Engine::WriteJson(hero, Engine::JsonFormat::Save), before);
}

TEST(MainCharacterDataTest, LedgersStopAtTheLargestNumber) {
  constexpr int MOST = std::numeric_limits<int>::max();
  MainCharacterData hero;
  for (const AddReason reason : {AddReason::AdventureWin, AddReason::AdventureWin, AddReason::Developer}) {
    hero.AddBlood(MOST, reason);
    EXPECT_EQ(hero.GetBlood(), MOST);
  }
  // Two reasons hold the largest int each, AdventureWin having stopped there on its second gain.
  // Twice that less what is spent is the largest int again, so the sum may be cut only after
  // subtracting.
  hero.ConsumeBlood(MOST, REASON);
  EXPECT_EQ(hero.GetBlood(), MOST);

  // A negative entry in a save counts as a balance of 0.
  const auto negative = Engine::ReadJson<ResourceData>(R"({"logAddSoul":{"AdventureWin":-5}})");
  EXPECT_EQ(negative.Value(), 0);
}

TEST(UserDataTest, TheNewestHeroIsTheCurrentOne) {
  UserData userData;
  EXPECT_EQ(userData.GetCurrentCharacter(), nullptr);
  for (int number = 1; number <= 3; ++number) {
    const auto hero = std::make_shared<MainCharacterData>();
    userData.AddNewChar(hero);
    EXPECT_EQ(hero->CreateId(), number);
    EXPECT_EQ(userData.GetCurrentCharacter(), hero);
  }
}

}  // namespace
