#include "modifiers/damage/health_component.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "skills/binding/skill_component.h"
#include "support/characters_test.h"

namespace {

// Each kind with its own mind and its own skills, against a hero who only stands there.
class MonsterAttacksTest : public CharactersTest, public testing::WithParamInterface<int> {};

TEST_P(MonsterAttacksTest, FindTheHeroAndLeaveHimTimeToStrikeBack) {
  constexpr int fight = 15 * 60, timeToStrikeBack = 60;  // frames
  Entity& hero = AddHero({12, 0});
  const bool standsStill = GetParam() == 50000;
  Add(CharacterId(GetParam(), 1), {standsStill ? 8 : 6, 0});
  auto& health = hero.Require<HealthComponent>();
  std::vector<int> hits;
  int frame = 0;
  damageSystem->entityBeHitEventHandler.Subscribe([&](const EntityBeHitEventArgs& hit) {
    if (hit.target != &hero) return;
    EXPECT_GT(hit.healthDrop, 0);
    hits.push_back(frame);
  });
  for (; frame < fight; ++frame) {
    health.SetHealth(health.MaxHealth());
    RunFrames(1);
  }
  ASSERT_FALSE(hits.empty());
  hits.push_back(fight);
  int longestPause = 0;
  for (std::size_t i = 1; i < hits.size(); ++i) longestPause = std::max(longestPause, hits[i] - hits[i - 1]);
  EXPECT_GE(longestPause, timeToStrikeBack);
}

INSTANTIATE_TEST_SUITE_P(Groups, MonsterAttacksTest,
                         testing::Values(1102, 4007, 5003, 5004, 5005, 5006, 5007, 40011, 40012, 50000,
                                         50020),
                         [](const auto& group) { return std::to_string(group.param); });

class SporesTest : public CharactersTest {};

TEST_F(SporesTest, TheGreatOneScattersOthersWhereItLands) {
  auto& caster = Add(CharacterId(5006, 1), {0, 0}).Require<Skills::SkillComponent>().Character();
  const SkillId greatSpore("5006_Skill2_1");
  for (const Direction facing : {Direction::Right, Direction::Left}) {
    caster.Entity().Require<MovementComponent>().SetFacingDirection(facing);
    caster.CastSkill(greatSpore, SkillCastingSource::FromAI());
    std::size_t most = 0;
    for (int frame = 0; frame < 4 * 60; ++frame) {
      RunFrames(1);
      std::size_t flying = 0;
      world->VisitEntities(Aspect::All<ProjectileMovementComponent>(), [&](const Entity*) { ++flying; });
      most = std::max(most, flying);
    }
    EXPECT_EQ(most, 5u) << static_cast<int>(facing);
  }
}

class BroodTest : public CharactersTest {};

TEST_F(BroodTest, ComesOutOfItsBearerOnce) {
  Add(CharacterId(5004, 1), {9, 0});  // one is there already
  const Entity& bearer = Add(CharacterId(5003, 1), {0, 0});
  auto& character = bearer.Require<Skills::SkillComponent>().Character();
  character.CastSkill(SkillId("5003_Passive1_1"), SkillCastingSource::FromEntityCreation());
  for (int i = 0; i < 2; ++i) character.OnCharacterDeath(character);
  character.InterruptOngoingSkills();
  RunFrames(180);
  int clingers = 0;
  world->VisitEntitiesByGroup("B", EntityType::Creature, [&](const Entity* one) {
    if (one->Require<Skills::SkillComponent>().Character().CharacterId() != CharacterId(5004, 1)) return;
    ++clingers;
    EXPECT_TRUE(one->Require<MovementComponent>().IsGrounded());
  });
  EXPECT_EQ(clingers, 1 + 3);
}

}  // namespace
