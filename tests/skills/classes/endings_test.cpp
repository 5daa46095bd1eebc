/*
 * Follows fighters to their death and, for the hero, back again. The boss dies through DieSkill,
 * which takes it out of the world when its lifetime is over, also while it is being thrown. The
 * hero either loses his resurrection charge in an explosion or uses the shipped skills to rise.
 * The tests look at animation names, stats and the world's list of entities, at counted frames of
 * a sixtieth of a second.
 */
#include <gmock/gmock.h>

#include "entity_world/components/entity_game_object_component.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/damage/health_component.h"
#include "modifiers/families/knock_up/knockdown.h"
#include "skills/classes/scripted_skills_test.h"

namespace {

class EndingsTest : public ScriptedSkillsTest {
 protected:
  // Asks by id, since a reference to the entity is of no use once it has left the world.
  bool IsThere(std::int64_t uniqueId) const { return world->GetEntityByUniqueId(uniqueId) != nullptr; }

  const Player hero = Enter(TemplateName::Hero);
  const Player monster = Enter(TemplateName::Boss);
};

TEST_F(EndingsTest, TheDeadLeaveTheWorldAtTheEndOfTheirSkill) {
  const std::int64_t id = monster.entity.UniqueId();
  Cast(monster, {.skillClassName = "DieSkill", .lifetimeInSeconds = 0.5f, .animationName = "Die"});
  EXPECT_THAT(monster.character.CurrentAnimationNames(), testing::Contains("Die"));
  // The lifetime of 0.5 s is 30 frames, so the checks at 25 and 35 lie on either side of it.
  RunFrames(25);
  EXPECT_TRUE(IsThere(id));
  RunFrames(10);
  EXPECT_FALSE(IsThere(id));
}

TEST_F(EndingsTest, WhoDiesInAThrowFallsOnAndWhoIsHalfUpAgainFallsOnceMore) {
  const auto knockdown = std::make_shared<Modifiers::KnockdownModifierConfig>();
  knockdown->weightLevel = "Ultimate";
  knockdown->height = 2;
  knockdown->timeToPeak = knockdown->timeToGround = 0.5f;
  knockdown->lieToIdleDuration = 5;
  monster.character.AddModifier(damageSystem->CreateModifier(
      std::make_shared<Modifiers::ModifierInfo>(knockdown), {monster.entity, monster.entity}));
  RunFrames(5);
  // A lifetime of 5 s keeps the monster in the world for both deaths, the second of which comes
  // after about 2 s.
  Cast(monster, {.skillClassName = "DieSkill", .lifetimeInSeconds = 5, .animationName = "Die"});
  monster.character.OnCharacterDeath(monster.character);
  // Five frames into a throw of 1 s the monster is still in the air, so the throw's animation has
  // to go on.
  EXPECT_THAT(monster.character.CurrentAnimationNames(), testing::Not(testing::Contains("Die")));
  // By now the throw is over, but the 5 s back to idle aren't. A death at this point does play
  // "Die".
  RunFrames(120);
  monster.character.OnCharacterDeath(monster.character);
  EXPECT_THAT(monster.character.CurrentAnimationNames(), testing::Contains("Die"));
}

TEST_F(EndingsTest, AnExplosionLeavesNothingToResurrect) {
  const Stats* const charge =
      hero.entity.Require<StatsComponent>().CharacterStats().FindStats(StatsType::ResurrectionCharge);
  EXPECT_EQ(charge->BakedIntValue(), 1);
  Cast(hero, {.skillClassName = "ExplosiveDieSkill"});
  EXPECT_EQ(charge->BakedIntValue(), 0);
}

// With the shipped files.
TEST_F(EndingsTest, TheHeroRisesAgainWithHalfHisHealth) {
  auto& health = hero.entity.Require<HealthComponent>();
  // This stun would far outlast the test, so the Default state at the end shows that rising has
  // removed it.
  Stun(hero, 100);
  health.SetHealth(0);
  ASSERT_TRUE(RunUntilIn(hero, "Die"));
  hero.input.StartSkill(SkillId("1_Resurrect1_1"));
  // The button is held for one frame so that an update sees it, and then let go.
  RunFrames(1);
  hero.input.StopSkill();
  RunFrames(1);
  EXPECT_NEAR(health.Percent(), 0.5f, 0.01f);
  EXPECT_EQ(hero.character.State(), Skills::CharacterState::Default);
}

}  // namespace
