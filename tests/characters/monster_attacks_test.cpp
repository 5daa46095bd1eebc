/*
 * Sets monsters against a hero and checks their attacks, from whole fights led by their own minds
 * to single skills cast by hand. The fights run once for each shipped monster, while the other
 * tests mostly go through the config, so a new monster is covered as soon as it has a row there.
 * Hits are noticed in two ways: by the events of the damage system, or by the hero no longer
 * having full health. For the second way he has to start each attempt unhurt, which is why many
 * helpers add a fresh pair and remove it again.
 */
#include <gmock/gmock.h>

#include "engine/collision/collider.h"
#include "engine/rendering/renderer.h"
#include "entity_world/components/entity_game_object_component.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "skills/binding/skill_component.h"
#include "skills/config/skill_frame_config.h"
#include "skills/preload/resource_preload.h"
#include "support/characters_test.h"
#include "support/is_blow.h"
#include "support/shipped_monsters.h"

namespace {

using JsonConfig::Model::HeroAndMonsterConfig;
using JsonConfig::Model::MonsterConfig;

// Each kind with each of its minds and its own skills, against a hero of its level who only stands there.
class MonsterAttacksTest : public CharactersTest, public testing::WithParamInterface<ShippedMonster> {};

TEST_P(MonsterAttacksTest, FindTheHeroAndLeaveHimTimeToStrikeBack) {
  constexpr int fight = 15 * 60, timeToStrikeBack = 60;  // frames
  const auto& [id, level] = GetParam();
  const Entity& hero = Add(CharacterId(1, 1), {12, 0}, "A", level);
  const bool standsStill = configs->GetConfig<HeroAndMonsterConfig>().FindBasicStats(id).immovable;
  // The hero stands at 12, so one that can't move starts 4 away from him and the others start 6
  // away.
  const Entity& monster = Add(id, {standsStill ? 8 : 6, 0}, "B", level);
  auto& health = hero.Require<HealthComponent>();
  std::vector<int> hits;
  int frame = 0;
  // The handler notes the current frame through its reference to the counter, so the counter has
  // to be declared before it. Hits on anybody else are ignored.
  damageSystem->entityBeHitEventHandler.Subscribe([&](const EntityBeHitEventArgs& hit) {
    if (hit.target != &hero) return;
    EXPECT_GT(hit.healthDrop, 0);
    hits.push_back(frame);
  });
  int rest = 0;
  int longestRest = 0;  // in which it stands or walks, soon after it has struck
  for (; frame < fight; ++frame) {
    // Refilled before every frame, so that he lives through the whole fight and later blows can
    // still be counted.
    health.SetHealth(health.MaxHealth());
    RunFrames(1);
    // Rest is counted only in the 300 frames after the first hit: if that comes at frame 100, up
    // to frame 400. A monster that strikes once and then forgets him can't pass by idling later.
    if (hits.empty() || frame > hits.front() + 5 * 60) continue;
    const std::string_view state = StateOf(monster);
    // Counts frames in a row; any other state sets it back to zero.
    rest = state == "Idle" || state == "Run" ? rest + 1 : 0;
    longestRest = std::max(longestRest, rest);
  }
  ASSERT_FALSE(hits.empty());
  EXPECT_GT(longestRest, timeToStrikeBack);
  // The end of the fight stands for one more hit, so the pause after the last blow counts as well.
  // Hits at 100 and 150 give pauses of 50 and 750. The time before the first hit is left out.
  hits.push_back(fight);
  int longestPause = 0;
  for (std::size_t i = 1; i < hits.size(); ++i) longestPause = std::max(longestPause, hits[i] - hits[i - 1]);
  EXPECT_GE(longestPause, timeToStrikeBack);
}

INSTANTIATE_TEST_SUITE_P(All, MonsterAttacksTest,
                         testing::ValuesIn(ShippedMonsters({EntityRole::Mob, EntityRole::MiniBoss,
                                                            EntityRole::Boss})));

// Each skill of their own, also those that they seldom come to.
class MonsterBlowsTest : public CharactersTest {
 protected:
  // Loading takes time, so frames run until the promise is settled. Only then is Then called,
  // because the result has to be in the local variable before the function returns. If loading
  // fails, the log is printed with the failure and the result stays empty.
  Skills::ResourcePreload::SkillConfigs SkillsOf(const CharacterId& id) {
    const auto& ids = configs->GetConfig<HeroAndMonsterConfig>().ListAllSortedSkillIdOf(id);
    const auto load = Skills::ResourcePreload::LoadSkillConfigs(id, ids);
    WaitUntil([&] { return !load.IsPending(); });
    EXPECT_TRUE(load.IsResolved()) << testing::PrintToString(TakeLog());
    Skills::ResourcePreload::SkillConfigs skills;
    load.Then([&](const auto& loaded) { skills = loaded; });
    return skills;
  }

  // One blow in any phase is enough; a skill without events doesn't strike.
  static bool Strikes(const Skills::SkillFrameConfig& skill) {
    return std::ranges::any_of(skill.eventCollection, [](const Skills::EventCollection& phase) {
      return std::ranges::any_of(phase.events, [](const auto& event) { return IsBlow(*event); });
    });
  }

  // Uses a new pair for each attempt and removes both, so neither damage nor position carries over
  // to the next distance. Any loss of health within 240 frames counts as a hit.
  bool ReachesFrom(float distance, const CharacterId& id, const SkillId& skill) {
    Entity& hero = AddReadyHero();
    Entity& monster = AddMindless(id.GroupId(), {-distance, 0});
    const auto& health = hero.Require<HealthComponent>();
    Cast(monster, skill.StringValue());
    for (int frame = 0; frame < 240 && health.IsFullHealth(); ++frame) RunFrames(1);
    const bool isHit = !health.IsFullHealth();
    Remove(hero, monster);
    return isHit;
  }

  // How far it drives him who stays at the caster's back away from there: less than nothing if it takes him
  // through the caster. None if it doesn't reach him.
  std::optional<float> DrivesAway(const Entity& caster, const Entity& target, float distance,
                                  const SkillId& skill) {
    const auto& health = target.Require<HealthComponent>();
    const auto& from = caster.Require<MovementComponent>();
    auto& movement = target.Require<MovementComponent>();
    Cast(caster, skill.StringValue());
    for (int frame = 0; frame < 240 && health.IsFullHealth(); ++frame) {
      // Worked out anew in each frame, because the caster may turn or move before it strikes:
      // facing right at 2 with a distance of 1.5 puts the target at 0.5.
      const float back = from.FacingDirection() == Direction::Right ? -distance : distance;
      movement.SetPosition({from.Position().x + back, 0});
      RunFrames(1);
    }
    if (health.IsFullHealth()) return std::nullopt;
    const float start = movement.Position().x;
    // The sign makes away positive on both sides. With the caster at 0 and the target hit at -1.5,
    // ending at -3 gives 1.5, and ending at 1 gives -2.5.
    const float side = from.Position().x < start ? 1 : -1;
    RunFrames(45);
    return (movement.Position().x - start) * side;
  }
};

TEST_F(MonsterBlowsTest, ReachAHeroWhoStandsWhereTheyAreMeantFor) {
  for (const auto& [key, row] : configs->GetConfig<MonsterConfig>().constantStat) {
    if (row.ShowRole() == EntityRole::Environment) continue;
    SCOPED_TRACE(key);
    const CharacterId id(row.groupId, row.subId);
    for (const auto& [skill, config] : SkillsOf(id)) {
      const bool strikes = Strikes(*config);
      // A skill of the category Skill is tried even if it strikes nobody, because its casting must
      // still leave the log empty.
      if (!strikes && skill.Category() != SkillCategory::Skill) continue;
      bool isHit = false;
      for (const float distance : {1.5f, 3.0f, 5.0f, 8.0f}) {
        // Once a nearer distance has hit, the further ones aren't tried.
        isHit = isHit || ReachesFrom(distance, id, skill);
      }
      EXPECT_TRUE(isHit || !strikes) << skill.StringValue() << " hits nobody";
      EXPECT_THAT(TakeLog(), testing::IsEmpty()) << skill.StringValue();
    }
  }
}

TEST_F(MonsterBlowsTest, ThrowNobodyThroughThemselves) {
  for (const auto& [key, row] : configs->GetConfig<MonsterConfig>().constantStat) {
    if (row.ShowRole() == EntityRole::Environment) continue;
    const CharacterId id(row.groupId, row.subId);
    for (const auto& [skill, config] : SkillsOf(id)) {
      if (!Strikes(*config)) continue;
      for (const float distance : {0.5f, 1.5f}) {
        for (const Direction facing : {Direction::Left, Direction::Right}) {
          Entity& hero = AddReadyHero();
          Entity& monster = AddMindless(id.GroupId(), {0, 0});
          monster.Require<MovementComponent>().SetFacingDirection(facing);
          const std::optional<float> way = DrivesAway(monster, hero, distance, skill);
          // A skill that doesn't reach him counts as 0 and passes. The small allowance lets him
          // drift slightly towards the caster.
          EXPECT_GT(way.value_or(0), -0.05f) << skill.StringValue() << " at a distance of " << distance;
          Remove(hero, monster);
        }
      }
    }
  }
}

TEST_F(MonsterBlowsTest, NeitherDoesTheHeroWhoRisesAgain) {
  const Entity& hero = AddReadyHero();
  const Entity& left = AddMindless(5006, {-2, 0});
  const Entity& right = AddMindless(5006, {2, 0});
  Cast(hero, "1_Resurrect1_1");
  RunFrames(90);
  // They began 2 away on either side, so each has to be driven more than 3 further outwards.
  EXPECT_LT(left.Require<MovementComponent>().Position().x, -5);
  EXPECT_GT(right.Require<MovementComponent>().Position().x, 5);
}

TEST_F(MonsterBlowsTest, WhoIsSpatOutLooksBackAtTheMouth) {
  // The scene is played once and then mirrored: multiplied by the side, the way out of the mouth
  // is positive both times.
  for (const float side : {-1.0f, 1.0f}) {
    Entity& hero = AddReadyHero();
    Entity& sporecaster = AddMindless(5006, {-1.2f * side, 0});
    auto& movement = hero.Require<MovementComponent>();
    movement.FaceTowardPoint({-1.2f * side, 0});
    sporecaster.Require<MovementComponent>().FaceTowardPoint({0, 0});
    // Kept from before the cast, when he was turned to the caster; he must face the same way once
    // he has been thrown past 1.
    const Direction toTheMouth = movement.FacingDirection();
    Cast(sporecaster, "5006_Skill3_1");
    WaitUntil([&] { return movement.Position().x * side > 1; });
    EXPECT_EQ(movement.FacingDirection(), toTheMouth);
    Remove(hero, sporecaster);
  }
}

// They turn to their enemy when they appear, and not again.
TEST_F(MonsterBlowsTest, WhoeverComesOutOfNowhereCanBeOutflanked) {
  for (const char* const skill : {"40011_Skill4_1", "5007_Skill3_1"}) {
    Entity& hero = AddReadyHero();
    Entity& monster = AddMindless(SkillId(skill).GroupId(), {4, 0});
    const auto& movement = monster.Require<MovementComponent>();
    Cast(monster, skill);
    RunFrames(90);
    // Read after 90 frames, when the monster has appeared and turned. The hero is then put 1.5
    // behind it, and 60 frames later it must still look the same way.
    const Direction facing = movement.FacingDirection();
    const float back = facing == Direction::Right ? -1.5f : 1.5f;
    hero.Require<MovementComponent>().SetPosition({movement.Position().x + back, 0});
    RunFrames(60);
    EXPECT_EQ(movement.FacingDirection(), facing) << skill;
    Remove(hero, monster);
  }
}

TEST_F(MonsterBlowsTest, AClingerBitesAsOftenInLongFrames) {
  int bites = 0;
  damageSystem->entityBeHitEventHandler.Subscribe([&](const EntityBeHitEventArgs&) { ++bites; });
  for (const int framesPerSecond : {60, 30, 20, 10}) {
    for (const float distance : {1.5f, 3.0f}) {
      Entity& hero = AddReadyHero();
      Entity& clinger = AddMindless(5004, {-distance, 0});
      // One handler serves all rounds, so the count starts again before each cast.
      bites = 0;
      Cast(clinger, "5004_Skill1_1");
      // Three seconds at every rate: 180 frames at 60 a second, but only 30 frames of 0.1 seconds
      // at 10.
      RunFrames(3 * framesPerSecond, 1.0 / framesPerSecond);
      EXPECT_EQ(bites, 5) << framesPerSecond << " from " << distance;
      Remove(hero, clinger);
    }
  }
}

// Some sink into the ground, rise out of it or become a light for a while.
TEST_F(MonsterBlowsTest, WhoIsntThereCantBeHit) {
  const auto isHidden = [](const Entity& monster) {
    return monster.Require<StatsComponent>().CharacterStats().FindStats(StatsType::Invisible)->BoolValue();
  };
  const auto heightOf = [](const Engine::SceneObject& model) {
    // The limits start crossed over, so a model with nothing switched on gets a height of -200.
    // That is below any threshold, and it counts as not being there.
    float top = -100, bottom = 100;
    for (const auto* const renderer : model.FindAllInChildren<Engine::Renderer>()) {
      if (!renderer->IsSwitchedOn()) continue;
      const Engine::Bounds bounds = renderer->WorldBounds();
      top = std::max(top, bounds.center.y + bounds.size.y / 2);
      bottom = std::min(bottom, bounds.center.y - bounds.size.y / 2);
    }
    return top - bottom;
  };
  // One hero serves all monsters, so his health is refilled before each skill.
  auto& hero = AddHero().Require<HealthComponent>();
  for (const auto& [key, row] : configs->GetConfig<MonsterConfig>().constantStat) {
    if (row.ShowRole() == EntityRole::Environment) continue;
    for (const auto& [skill, config] : SkillsOf(CharacterId(row.groupId, row.subId))) {
      if (skill.Category() != SkillCategory::Skill && skill.Category() != SkillCategory::Spawn) continue;
      Entity& monster = AddMindless(row.groupId, {4, 0});
      if (FighterOf(monster).FindSkillCastingRequirement(skill) == nullptr)
        continue;  // for others of its kind
      const Engine::SceneObject& model = FighterOf(monster).SceneObject();
      const auto& box = model.Require<Engine::BoxCollider>();
      hero.SetHealth(hero.MaxHealth());
      Cast(monster, skill.StringValue());
      int framesInEmptyAir = 0;
      for (int frame = 0; frame < 200; ++frame) {
        RunFrames(1);
        // It can be hit only while its collider is on and its stats don't make it invisible;
        // hiding by either way is enough.
        const bool canBeHit = box.IsSwitchedOn() && !isHidden(monster);
        // Adds 1 for each frame in which a blow could land although less than 40 percent of the
        // box is filled: with a box 2 high, a model lower than 0.8.
        framesInEmptyAir += canBeHit && heightOf(model) < box.size.y * 0.4f;
      }
      EXPECT_EQ(framesInEmptyAir, 0) << skill.StringValue();
      Remove(monster);
    }
  }
}

TEST_F(MonsterBlowsTest, TheDeadFadeAway) {
  for (const auto& [key, row] : configs->GetConfig<MonsterConfig>().constantStat) {
    if (row.ShowRole() == EntityRole::Environment) continue;
    const Entity& monster = AddMindless(row.groupId, {0, 0});
    // Tested before each use in the loop below, because the model may disappear while frames run.
    const Engine::Ref model = monster.Require<EntityGameObjectComponent>().GameObject();
    Cast(monster, fmt::format("{}_Die1_0", row.groupId));
    std::vector<float> visible;  // in each frame in which it is still there
    // Ends when the model is gone or inactive, or after 600 frames, which the check below reports
    // as staying.
    while (model && model->IsActive() && visible.size() < 600) {
      visible.push_back(model->FindInChildren<Engine::Renderer>()->OwnMaterials().at(0)->Look().tint.a);
      RunFrames(1);
    }
    ASSERT_LT(visible.size(), 600u) << key << " stays";
    // The fading may only come late: of 100 recorded frames the one at index 50 must still be
    // fully visible, and the last one nearly gone.
    EXPECT_EQ(visible.at(visible.size() / 2), 1) << key;
    EXPECT_LT(visible.back(), 0.1f) << key;
  }
}

class SporesTest : public CharactersTest {};

TEST_F(SporesTest, TheGreatOneScattersOthersWhereItLands) {
  auto& caster = Add(CharacterId(5006, 1), {0, 0}).Require<Skills::SkillComponent>().Character();
  const SkillId greatSpore("5006_Skill2_1");
  for (const Direction facing : {Direction::Right, Direction::Left}) {
    caster.Entity().Require<MovementComponent>().SetFacingDirection(facing);
    caster.CastSkill(greatSpore, SkillCastingSource::FromAI());
    // Takes the greatest number in the air at the same time, not the sum over all frames, in which
    // each one would be counted again and again.
    std::size_t most = 0;
    // This also lets the first cast run out before the turn to the other side.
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
  // Its death is reported twice and the skill is interrupted afterwards, yet the brood must come
  // exactly once: neither six nor none.
  for (int i = 0; i < 2; ++i) character.OnCharacterDeath(character);
  character.InterruptOngoingSkills();
  RunFrames(180);
  int clingers = 0;
  world->VisitEntitiesByGroup("B", EntityType::Creature, [&](const Entity* one) {
    // The bearer and others of the group are visited too and are passed over here.
    if (one->Require<Skills::SkillComponent>().Character().CharacterId() != CharacterId(5004, 1)) return;
    ++clingers;
    EXPECT_TRUE(one->Require<MovementComponent>().IsGrounded());
  });
  // The one that was there from the start and the three that came out.
  EXPECT_EQ(clingers, 1 + 3);
}

}  // namespace
