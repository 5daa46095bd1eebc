/*
 * Casts scripted monster skills at a hero and checks their effect on health, stats and places. The
 * skills get short JSON extras, and events which either have a frame or are left to the skill to
 * launch. Many tests move or hurt one of the two in the middle of a skill, to show which moment
 * the skill goes by. Frames in the JSON are thirtieths of a second, so each lasts two test frames.
 */
#include <gmock/gmock.h>

#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
#include "modifiers/families/health/healing.h"
#include "modifiers/families/numbers/stat_modifiers.h"
#include "skills/classes/scripted_skills_test.h"
#include "skills/config/actions/modifier_action.h"

namespace {

class MonsterSkillsTest : public ScriptedSkillsTest {
 protected:
  // The result isn't checked for null, so the type has to be one that the character's stats
  // contain.
  static Stats& StatsOf(const Player& player, StatsType type) {
    return *player.entity.Require<StatsComponent>().CharacterStats().FindStats(type);
  }
  static HealthComponent& HealthOf(const Player& player) { return player.entity.Require<HealthComponent>(); }

  const Player hero = Enter(TemplateName::Hero);
  const Player monster = Enter(TemplateName::Boss);
};

TEST_F(MonsterSkillsTest, FirstBloodCountsWhileTheEnemyIsUnhurt) {
  // A reference to the stat itself, so later reads show the bonus as it is by then.
  const Stats& bonus = *monster.entity.Require<StatsComponent>().BuffStats().FindStats(StatsType::AtkScale);
  hero.movement.SetPosition({-10, 0});
  Cast(monster, {"Character40012PassiveSkill1", R"({"atkBonusPercentage": 0.5})", {}});
  RunFrames(2);
  EXPECT_EQ(bonus.BakedFloatValue(), 0.5f);
  // A single missing point is enough to lose the bonus. Healing that point brings it back without
  // a new cast.
  HealthOf(hero).SetHealth(HealthOf(hero).MaxHealth() - 1);
  RunFrames(2);
  EXPECT_EQ(bonus.BakedFloatValue(), 0);
  HealthOf(hero).RecoverHealthBy(1);
  RunFrames(2);
  EXPECT_EQ(bonus.BakedFloatValue(), 0.5f);
}

TEST_F(MonsterSkillsTest, ARushGoesThroughWhereTheEnemyStoodAndUp) {
  StatsOf(monster, StatsType::Fallable).SetBoolValue(false);
  for (const float side : {1.0f, -1.0f}) {
    monster.movement.SetPosition({0, 0});
    hero.movement.SetPosition({6 * side, 0});
    // Gives both time to settle after being moved, since the second round starts from the other
    // side.
    RunFrames(30);
    Cast(monster, {"Character4007Skill1",
                   R"({"moveSpeed": 12, "extraDistance": 2, "upwardFlightDistance": 3,
                       "upwardFlightDuration": 0.5})",
                   {AtFrame(Ball(0.1f), 6)}});
    RunFrames(8);
    // Frame 8 comes before the rush, which starts at file frame 6 or test frame 12. The monster
    // still has to head for the place the hero has just left.
    hero.movement.SetPosition({0, 0});
    // Four frames remain until the start. Then 30 frames at speed 12 cover 6, the distance to
    // where the hero stood.
    RunFrames(4 + 30);
    EXPECT_NEAR(monster.movement.Position().x, 6 * side, 0.5f);
    RunFrames(31);
    // The 6 to the hero's old place and the extraDistance of 2 make 8.
    EXPECT_NEAR(monster.movement.Position().x, 8 * side, 1.0f);
    EXPECT_GT(monster.movement.Position().y, 3.5f);
    monster.character.InterruptOngoingSkills();
  }
}

TEST_F(MonsterSkillsTest, HealsItsOwnSideAgainAndAgain) {
  const auto healing = std::make_shared<Modifiers::HealingModifierConfig>();
  healing->percent = 0.1f;
  const auto action = std::make_shared<Skills::AddModifierToTargetAction>();
  action->modifierConfig = healing;
  // Both are left with 1 health, so a heal would show on either of them. The hero must still have
  // 1 at the end.
  for (const Player& player : {hero, monster}) HealthOf(player).SetHealth(1);
  std::vector<int> frames;
  const auto skill = Cast(monster, {"Character5005Skill2",
                                    R"({"activeFrame": 30, "count": 3, "interval": 1,
                                        "filters": ["ExcludeEnemies"]})",
                                    {Manual(action)}});
  damageSystem->entityHealthRecoveryHandler.Subscribe([&](const EntityHealthRecoveryArgs& healed) {
    EXPECT_EQ(healed.entity, &monster.entity);
    // Turns seconds into file frames. The heals are expected near 30, 60 and 90: the active frame,
    // then two intervals of 1 s.
    frames.push_back(static_cast<int>(std::lround(skill->Elapsed() * 30)));
  });
  // Five seconds are well past the third heal, so a fourth would be noticed.
  RunFrames(5 * 60);
  ASSERT_EQ(frames.size(), 3);
  for (int i = 0; i < 3; ++i) EXPECT_NEAR(frames[i], 30 * (i + 1), 2);
  EXPECT_EQ(HealthOf(hero).Health(), 1);
}

TEST_F(MonsterSkillsTest, LightningStrikesWhereTheEnemyWas) {
  hero.movement.SetPosition({5, 0});
  Cast(monster, {"Character5007Skill2",
                 R"({"lockTargetActiveFrame": 15, "offsetCastProjectile": 30,
                     "lightningActiveFrame": 90, "groundImpactActiveFrame": 90})",
                 {Manual(Ball(0.5f))}});
  RunFrames(40);
  // The target is locked at file frame 15, which is test frame 30. Moving the hero at 40 therefore
  // comes too late to draw the lightning away from 5.
  hero.movement.SetPosition({-5, 0});
  EXPECT_TRUE(RunUntil([&] { return !Projectiles().empty(); }));
  EXPECT_NEAR(Projectiles().at(0).x, 5, 0.1f);
  EXPECT_EQ(TakeLog().size(), 0);
  RunFrames(130);
  EXPECT_EQ(TakeLog().size(), 2) << "both effects are missing";
}

TEST_F(MonsterSkillsTest, AShieldHoldsUntilItsChargesAreSpent) {
  const auto wear = std::make_shared<Modifiers::StatsModifierConfig>();
  wear->statsType = "ShieldBlock";
  wear->statsModifierOperator = "Addition";
  // Takes one charge away. The duration of 100 is longer than the test, so the charge doesn't come
  // back when the modifier runs out.
  wear->statsModifierValue = -1;
  wear->duration = 100;
  const auto block = std::make_shared<Skills::ModifierAction>();
  block->modifierConfig = wear;
  // The skill raises event 7 when it blocks, and the block action answers by wearing the shield
  // down from 1 to 0.
  Cast(monster, {"Character1102Skill2",
                 R"({"blockCount": 1, "blockDirection": "Any", "eventId": 7})",
                 {AtFrame(Ball(20), 0), Raised(block, 7)}});
  RunFrames(5);
  EXPECT_EQ(StatsOf(monster, StatsType::ShieldBlock).BakedIntValue(), 1);

  // The order matters: the first ball uses up the one charge, so the second has to hurt.
  for (const bool isBlocked : {true, false}) {
    const int health = HealthOf(monster).Health();
    Cast(hero, {"DefaultSkill", "", {AtFrame(Ball(0.1f), 0)}});
    RunFrames(20);
    EXPECT_EQ(HealthOf(monster).Health() == health, isBlocked);
    EXPECT_EQ(StatsOf(monster, StatsType::ShieldBlock).BakedIntValue(), 0);
  }
}

TEST_F(MonsterSkillsTest, OneMayWalkForAWhile) {
  const auto skill = Cast(monster, {"Character5005Skill1", R"({"fromFrame": 15, "toFrame": 45})", {}});
  // Frames 15 to 45 are 0.5 to 1.5 s. The moments lie 0.1 s to either side of both limits.
  for (const auto& [seconds, isMoveable] :
       {std::pair(0.4f, false), {0.6f, true}, {1.4f, true}, {1.6f, false}}) {
    WaitUntil([&, moment = seconds] { return skill->Elapsed() >= moment; });
    EXPECT_EQ(skill->IsMoveable(), isMoveable) << seconds;
  }
}

}  // namespace
