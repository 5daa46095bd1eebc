/*
 * Checks how BattleUtils picks a target and how it judges whether one is in reach of a blow. The
 * fighters are movers given a group, stats and health: a hero at the origin and two monsters, 4 to
 * either side of him. FindTarget is asked step by step in one test, where a vanished or dead
 * fighter stays so for the steps that follow. IsTargetInRange is asked about single spots around
 * the hero.
 */
#include "ai/battle_queries.h"

#include <gtest/gtest.h>

#include "entity_world/components/entity_creation_promise_component.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/mover_test.h"
#include "game_data/profile/character_stats.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"

namespace {

using AISystem::TargetGroup;

class BattleQueriesTest : public MoverTest {
 protected:
  // The new fighter is fetched as the last of the active entities, so nothing else may join
  // between AddMover and the lookup. The stats come before the health, which is built from them.
  Entity& AddFighter(const std::string& group, const glm::vec2& position) {
    AddMover(position);
    const Bag<Entity*>& all = world->EntityWorld().EntityManager().ActiveEntities();
    Entity& fighter = *all.Get(all.Count() - 1);
    fighter.SetGroup(group);
    fighter.AddComponent(std::make_shared<EntityTypeComponent>(EntityType::Creature));
    const auto creation = std::make_shared<EntityCreationPromiseComponent>(&fighter);
    fighter.AddComponent(creation);
    creation->OnCreationComplete();
    CharacterStats sheet;
    sheet.Hp.baseFlat = 100;
    const auto stats = std::make_shared<StatsComponent>(row, sheet);
    fighter.AddComponent(stats);
    fighter.AddComponent(std::make_shared<HealthComponent>(*stats));
    return fighter;
  }
  const Entity* Nearest(const Entity& self, TargetGroup group, AISystem::ViewRangeValue range = {}) {
    return BattleUtils::FindTarget(self, *world, range, {.group = group});
  }
  static void Vanish(Entity& fighter, bool vanished) {
    fighter.Require<StatsComponent>().CharacterStats().FindStats(StatsType::Vanish)->SetBoolValue(vanished);
  }

  // Has to stay above the fighters: members are initialised in the order of declaration, and
  // AddFighter reads row while hero is being made.
  JsonConfig::Model::BasicStats row{
      .knockbackWeight = "Medium", .knockdownWeight = "Medium", .ragdollWeight = "Medium"};
  Entity& hero = AddFighter(EntityGroup::GROUP_A, {0, 0});
  Entity& monster = AddFighter(EntityGroup::GROUP_B, {4, 0});
  Entity& other = AddFighter(EntityGroup::GROUP_B, {-4, 0});
};

TEST_F(BattleQueriesTest, FindsTheNearestOfTheSideThatIsLookedFor) {
  EXPECT_EQ(Nearest(monster, TargetGroup::OPPONENT_TEAM), &hero);
  EXPECT_EQ(Nearest(monster, TargetGroup::TEAM), &other) << "nobody should find himself";
  EXPECT_EQ(Nearest(hero, TargetGroup::TEAM), nullptr);
  EXPECT_EQ(Nearest(hero, TargetGroup::OPPONENT_TEAM), &monster) << "of equals the first";
  Vanish(monster, true);
  EXPECT_EQ(Nearest(hero, TargetGroup::OPPONENT_TEAM), &other);
  // other is exactly 4 away, so a view of 3.9 just misses it, and monster is still vanished.
  EXPECT_EQ(Nearest(hero, TargetGroup::OPPONENT_TEAM, {true, 3.9f}), nullptr);
  other.Require<HealthComponent>().SetHealth(0);
  EXPECT_EQ(Nearest(hero, TargetGroup::OPPONENT_TEAM), nullptr);
  EXPECT_EQ(Nearest(hero, static_cast<TargetGroup>(7)), nullptr);
  EXPECT_EQ(TakeLog(), std::vector<std::string>{"error: Undifined 7"});
}

TEST_F(BattleQueriesTest, TellsWhoIsInReach) {
  // The hero stands at 0, 0 and faces right. With {1, 1} and {2, 1} he reaches from 1 to 1 + 2 = 3
  // sideways and from 1 to 1 + 1 = 2 up or down, edges included: 3 is hit and 3.1 isn't. {2, 0}
  // lies between the upper and the lower part, so even All misses it.
  const struct {
    glm::vec2 target;
    bool isInFront, isUp, isDown, isAnywhere;
  } cases[] = {
      {{3, 1}, true, true, false, true},    {{3.1f, 1}, false, false, false, false},
      {{1, 2}, true, true, false, true},    {{0.9f, 1}, false, false, false, false},
      {{2, -1}, true, false, true, true},   {{-2, 1}, false, true, false, true},
      {{-2, -2}, false, false, true, true}, {{2, 0}, true, false, false, false},
  };
  for (const auto& [place, isInFront, isUp, isDown, isAnywhere] : cases) {
    monster.Require<MovementComponent>().ForceSetPosition({place, 0});
    const auto isInRange = [&](bool inFrontOnly, VerticalType type) {
      return BattleUtils::IsTargetInRange(hero, &monster, {1, 1}, {2, 1}, inFrontOnly, type);
    };
    SCOPED_TRACE(fmt::format("({}, {})", place.x, place.y));
    EXPECT_EQ(isInRange(false, VerticalType::Up), isUp);
    EXPECT_EQ(isInRange(false, VerticalType::Down), isDown);
    EXPECT_EQ(isInRange(false, VerticalType::All), isAnywhere);
    EXPECT_EQ(isInRange(true, VerticalType::All), isAnywhere && isInFront);
  }
  monster.Require<MovementComponent>().ForceSetPosition({2, 1, 0});
  EXPECT_TRUE(BattleUtils::IsTargetInRange(hero, &monster, {1, 1}, {2, 1}, true, VerticalType::All));
  // The monster hasn't moved since the hit above, so it is the vanished attacker that turns the
  // answer to no.
  Vanish(hero, true);
  EXPECT_FALSE(BattleUtils::IsTargetInRange(hero, &monster, {1, 1}, {2, 1}, true, VerticalType::All));
  EXPECT_FALSE(BattleUtils::IsTargetInRange(monster, nullptr, {1, 1}, {2, 1}, true, VerticalType::All));
}

}  // namespace
