/*
 * Drives a stage by hand, one update at a time, and then challenges, triggers, goals and losing
 * conditions on their own. The fixture adds a stage and a record of the waves it has started; the
 * hero, the environment, the spawned monsters and Kill come with its base. The wave tests follow
 * one path: an evaluation starts a wave, later ones let its challenges spawn monsters, and once
 * these are killed a further one moves on to the next wave or to the result.
 */
#include <gmock/gmock.h>

#include "dungeon/rules_test.h"

namespace DungeonLogic {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class StageTest : public RulesTest {
 protected:
  StageTest() {
    stage.waveCycleEvent.Subscribe([this](int order, auto) { startedWaves.push_back(order); });
  }

  // One look at everything takes three updates.
  void Evaluate(int times, float seconds = 0.3f) {
    // Splits the time evenly, so one evaluation still covers the given seconds: 0.3 becomes three
    // updates of 0.1.
    for (int i = 0; i < 3 * times; ++i) stage.Update(seconds / 3);
  }

  DefaultStage stage;
  std::vector<int> startedWaves;
};

// A goal whose answer the test sets itself and which notes the time handed to each look. The stage
// owns it after AddGoal, so tests take a reference before they move the pointer.
struct Wish final : Goal {
  void Update(float dt) override { times.push_back(dt); }
  bool IsAchieved() const override { return isAchieved; }
  std::string Reason() const override { return ""; }

  bool isAchieved = false;
  std::vector<float> times;
};

// The steps add up to 1 + 2 + 4 = 7 and 8 + 16 + 32 = 56. The seventh update, 64, begins a new
// round and must not reach the goal yet.
TEST_F(StageTest, LooksInEveryThirdFrameForTheTimeOfAllThree) {
  auto owned = std::make_unique<Wish>();
  const Wish& goal = *owned;
  stage.AddGoal(std::move(owned));
  for (const float dt : {1.0f, 2.0f, 4.0f, 8.0f, 16.0f, 32.0f, 64.0f}) stage.Update(dt);
  EXPECT_THAT(goal.times, ElementsAre(7, 56));
}

TEST_F(StageTest, IsLostWhereBothHappenAtOnce) {
  auto owned = std::make_unique<Wish>();
  Wish& goal = *owned;
  stage.AddGoal(std::move(owned));
  stage.AddLosingCondition(std::make_unique<HeroDeadLosingCondition>(*environment));
  Evaluate(1);
  EXPECT_EQ(stage.EvaluationResult(), StageResult::Undefined);

  // Both are set between two evaluations, so one look finds the goal achieved and the condition
  // met, and losing has to win. The goal stays achieved, which is why reviving the hero is enough
  // for Completed further down.
  goal.isAchieved = hero->isDead = true;
  Evaluate(1);
  EXPECT_EQ(stage.EvaluationResult(), StageResult::Failed);
  stage.ResetResult();
  Evaluate(1);
  EXPECT_EQ(stage.EvaluationResult(), StageResult::Failed) << "he is still dead";
  stage.ResetResult();
  hero->isDead = false;
  Evaluate(1);
  EXPECT_EQ(stage.EvaluationResult(), StageResult::Completed);
}

TEST_F(StageTest, IsWonWhenEverybodyOfAllWavesIsDead) {
  std::vector<DefaultChallenge> first;
  first.push_back(Challenge(0, 2));
  first.push_back(Challenge(2, 1, "4007_1"));
  stage.AddWave(Wave(std::move(first)));
  stage.AddWave(Wave({}));
  std::vector<DefaultChallenge> last;
  last.push_back(Challenge(0, 1));
  stage.AddWave(Wave(std::move(last)));
  stage.AddGoal(std::make_unique<KillAllEnemyGoal2>(*environment));

  Evaluate(1);
  EXPECT_THAT(startedWaves, ElementsAre(1));
  EXPECT_THAT(spawned, IsEmpty()) << "first the trigger, then the monsters";
  Evaluate(1);
  EXPECT_EQ(spawned.size(), 1u);
  // Eight evaluations are 2.4 seconds, enough for the second monster of the first challenge and
  // the only one of the other. The latter comes last, hence the check of index 2.
  Evaluate(8);
  ASSERT_EQ(spawned.size(), 3u) << "both challenges at the same time";
  EXPECT_EQ(spawned[2].kind, CharacterId(4007, 1));

  Kill(spawned[0]);
  Kill(spawned[1]);
  // One monster of the wave still lives, so 2.7 more seconds must not start the next wave.
  Evaluate(9);
  EXPECT_THAT(startedWaves, ElementsAre(1));
  Kill(spawned[2]);
  Evaluate(3);
  EXPECT_THAT(startedWaves, ElementsAre(1, 2, 3)) << "nobody comes in the second";
  Evaluate(2);
  ASSERT_EQ(spawned.size(), 4u);
  Evaluate(9);
  EXPECT_EQ(stage.EvaluationResult(), StageResult::Undefined);
  Kill(spawned[3]);
  Evaluate(3);
  EXPECT_EQ(stage.EvaluationResult(), StageResult::Completed);
}

TEST_F(StageTest, ListensToNobodyWhoFails) {
  // The fixture's own subscriber came first and has noted the wave before this one throws. The
  // exception must end in the log, once per wave, and not keep the second wave from starting.
  stage.waveCycleEvent.Subscribe([](int, auto) { throw Engine::Exception("no banner"); });
  stage.AddWave(Wave({}));
  stage.AddWave(Wave({}));
  Evaluate(2);
  EXPECT_THAT(startedWaves, ElementsAre(1, 2));
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("no banner"), HasSubstr("no banner")));
}

// ---- monsters ----

TEST_F(StageTest, MonstersComeOneByOneInTheirBand) {
  // 200 steps of 0.3 are 60 seconds, so the 40 monsters have to come at 1.5 seconds each or
  // faster. The set drops repeated places, which leaves the four that the band offers.
  auto challenge = Challenge(-1, 40);
  for (int i = 0; i < 200; ++i) challenge.Update(0.3f);
  ASSERT_EQ(spawned.size(), 40u) << "a second and what is left of the step, whatever it was before";
  std::set<float> places;
  for (const Spawned& monster : spawned) places.insert(monster.x);
  EXPECT_THAT(places, ElementsAre(10, 10.5f, 11, 11.5f));
}

TEST_F(StageTest, AMonsterMayDieBeforeItsChallengeHearsOfIt) {
  isHeldBack = true;
  auto challenge = Challenge(-1, 1);
  challenge.Update(0.1f);
  Kill(spawned[0]);
  challenge.Update(0.1f);
  EXPECT_FALSE(challenge.IsFinished());
  // The monster has been counted, but its spawn id is unknown until ready is resolved. Its death
  // alone must therefore not finish the challenge; the update after the resolve does.
  EXPECT_EQ(challenge.UnfinishedReason(),
            "monsterCountSoFar 1 != monsterSpawnIds.Count 0, monster id 5004_1");
  spawned[0].ready.Resolve(spawned[0].entity);
  challenge.Update(0.1f);
  EXPECT_TRUE(challenge.IsFinished());
}

TEST_F(StageTest, NobodyWaitsForTheDeathOfWhatTheMapIsFurnishedWith) {
  auto challenge = Challenge(-1, 1, "100_1");
  challenge.Update(0.1f);
  EXPECT_TRUE(challenge.IsFinished());
}

TEST_F(StageTest, AMonsterThatIsReadyAfterTheFightFindsNobody) {
  isHeldBack = true;
  { Challenge(-1, 1).Update(0.1f); }
  // The temporary challenge was destroyed at the end of its statement, so the monster becomes
  // ready with nobody left to tell. There is no expectation because surviving this call is the
  // test; at() throws if nothing was spawned.
  spawned.at(0).ready.Resolve(spawned[0].entity);
}

TEST_F(StageTest, ADistanceTriggerStaysReleased) {
  WaitForDistanceTrigger trigger(*environment, Cookies::Of(8, 40, 3));
  hero->position = {31.9f, 3};
  EXPECT_FALSE(trigger.IsFinished());
  // Released at 40 - 8 = 32 across, while 31.9 is still too far. The height of -50 shows that only
  // the horizontal distance counts.
  hero->position = {32, -50};
  EXPECT_TRUE(trigger.IsFinished());
  hero->position = {0, 0};
  EXPECT_TRUE(trigger.IsFinished());
}

// ---- other goals and conditions ----

TEST_F(StageTest, GoalsCountEachDeathOnce) {
  const CharacterId clinger(5004, 1);
  const CharacterId cinderwing(4007, 1);
  // This death precedes the goals. The first two leave it out and reach 2/3 and 1/2 after deaths 2
  // and 3, whereas the count by type includes it and reaches 3/4. The repeated updateAll must not
  // count anything again.
  environment->AddDeadMonster({0, clinger, 1});
  KillAllEnemyGoal any(*environment, Cookies::Of(3));
  KillEnemyOfSpecificIdGoal clingers(*environment, Cookies::Of("5004_1", 2));
  KillSpecificTypeOfEnemyGoal normal(*environment, Cookies::Of("Normal", 4));
  KillSpecificTypeOfEnemyGoal bosses(*environment, Cookies::Of("Boss", 1));
  const auto updateAll = [&] {
    for (Goal* const goal : std::initializer_list<Goal*>{&any, &clingers, &normal, &bosses}) goal->Update(0);
  };
  updateAll();
  environment->AddDeadMonster({0, clinger, 2});
  environment->AddDeadMonster({0, cinderwing, 3});
  updateAll();
  updateAll();
  EXPECT_EQ(any.Reason(), "Dead monster count is 2/3");
  EXPECT_EQ(clingers.Reason(), "Kill count of monster of id 5004_1 is 1/2");
  EXPECT_EQ(normal.Reason(), "Killed count of monster of type Normal is 3/4");
  environment->AddDeadMonster({0, clinger, 4});
  updateAll();
  EXPECT_TRUE(any.IsAchieved() && clingers.IsAchieved() && normal.IsAchieved());
  EXPECT_FALSE(bosses.IsAchieved());
}

TEST_F(StageTest, ACountdownFollowsTheRunsClock) {
  environment->Elapse(100);
  CountdownTimerLosingCondition condition(*environment, Cookies::Of(10));
  condition.Update(1);
  // Exactly 10 on the environment's clock is not enough, 10.1 is. The seconds passed to Update
  // have no say, or the clock's 100 before the start.
  environment->Elapse(10);
  condition.Update(1);
  EXPECT_FALSE(condition.IsMet());
  environment->Elapse(0.1f);
  condition.Update(1);
  EXPECT_TRUE(condition.IsMet());
}

TEST_F(StageTest, OneWhoDiesTwiceIsStillOnlyOneOfTwo) {
  environment->AddSpawnedMonster(1, true);
  environment->AddSpawnedMonster(2, true);
  environment->AddSpawnedMonster(3, false);
  // Two deaths are reported, but both of monster 1, so comparing mere numbers would end the stage
  // too early. Monster 3 was added with false and isn't waited for.
  for (int death = 0; death < 2; ++death) environment->AddDeadMonster({0, CharacterId(5004, 1), 1});
  EXPECT_FALSE(environment->AreAllBeatableMonstersFromCurrentStageDead());
  environment->AddDeadMonster({0, CharacterId(5004, 1), 2});
  EXPECT_TRUE(environment->AreAllBeatableMonstersFromCurrentStageDead());
}

}  // namespace
}  // namespace DungeonLogic
