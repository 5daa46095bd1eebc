/*
 * Casts the boss's scripted skills from small JSON extras and events made in code, then checks
 * after counted frames where projectiles, effects and the boss itself are. Hero and boss enter
 * anew for each test. Frame numbers in the JSON run at 30 a second and the test's frames at 60,
 * while intervals and durations given with a fraction are seconds. Tests that cast more than once
 * mostly interrupt the running skill first, so that its projectiles and changes to the map don't
 * leak into the next check.
 */
#include <gmock/gmock.h>

#include "character_control/animation/animation_component.h"
#include "character_control/animation/clip_animation.h"
#include "engine/math/rotation.h"
#include "engine/scene/scene_manager.h"
#include "engine/scene/template.h"
#include "entity_world/components/entity_layer_name.h"
#include "game_data/stats/stats_component.h"
#include "skills/classes/scripted_skills_test.h"
#include "skills/config/actions/camera_action.h"
#include "skills/config/actions/spawn_character_action.h"
#include "skills/config/actions/vfx_action.h"

namespace {

class BossSkillsTest : public ScriptedSkillsTest {
 protected:
  // Makes an action that shows the template at the path. The template is loaded and stored in the
  // effect here, so the effect already has it when the skill is cast.
  static std::shared_ptr<Skills::VfxAction> Show(const std::string& path,
                                                 std::shared_ptr<Skills::Attachment> attachment) {
    const auto vfx = std::make_shared<Skills::SpawnTemplateVfx>();
    vfx->vfxPath = path;
    vfx->attachment = std::move(attachment);
    vfx->TemporarilyStoreTemplate(path, Engine::Resources::Current().Require<Engine::Template>(path));
    const auto action = std::make_shared<Skills::VfxAction>();
    action->baseVfx = vfx;
    return action;
  }
  // The cast to a reference throws if the boss is animated in another way, so a wrong setup fails
  // here and not in a later check.
  HeroStateMachines::ClipAnimation& AnimationOfBoss() const {
    return dynamic_cast<HeroStateMachines::ClipAnimation&>(
        *boss.entity.Require<HeroStateMachines::AnimationComponent>().Animation());
  }
  // Keeps the x of the places and sorts them, so tests can compare from left to right whatever the
  // order of launching.
  std::vector<float> PlacesOfProjectiles() const {
    std::vector<float> places;
    for (const glm::vec2& place : Projectiles()) places.push_back(place.x);
    std::ranges::sort(places);
    return places;
  }

  const Player hero = Enter(TemplateName::Hero);
  const Player boss = Enter(TemplateName::Boss);
};

TEST_F(BossSkillsTest, RootsRisePackByPack) {
  using testing::ElementsAre;
  for (const bool isFromTheLeft : {true, false}) {
    // The text goes through fmt::format, so literal braces are doubled and the lone pair in
    // risingMode takes the direction.
    const std::string extras = fmt::format(
        R"({{"packs": [{{"count": 3, "gap": 1}}],
             "rows": [{{"count": 2, "gap": 2, "pool": "1", "risingMode": "{}", "risingInterval": 6}}],
             "waves": [{{"activeFrame": 30, "pos": [10, 0], "pool": "1"}}],
             "startupVfxPlayTimeOffset": 0.5, "startupVfxId": 1, "activeVfxId": 2}})",
        isFromTheLeft ? "LeftToRight" : "RightToLeft");
    const auto shake = std::make_shared<Skills::CameraAction>();
    Cast(boss, {"Character50000Skill4", extras, {Manual(Ball(5)), Raised(shake, 1)}});
    // The wave is active at frame 30, which is test frame 60. Nothing may be there at 58, the
    // first pack must be by 64, and the second follows 6 file frames or 12 test frames later, in
    // time for the check at 76.
    RunFrames(58);
    EXPECT_THAT(PlacesOfProjectiles(), ElementsAre());
    RunFrames(6);
    if (isFromTheLeft) {
      EXPECT_THAT(PlacesOfProjectiles(), ElementsAre(7, 8, 9));
    } else {
      EXPECT_THAT(PlacesOfProjectiles(), ElementsAre(12, 13, 14));
    }
    RunFrames(12);
    EXPECT_THAT(PlacesOfProjectiles(), ElementsAre(7, 8, 9, 12, 13, 14));
    // Ends the skill and lets its projectiles go. The second round expects an empty field at first
    // and would fail otherwise.
    boss.character.InterruptOngoingSkills();
    RunFrames(2);
  }
}

TEST_F(BossSkillsTest, WavesRiseTogetherAlsoInLongFrames) {
  const auto shake = std::make_shared<Skills::CameraAction>();
  Cast(boss, {"Character50000Skill4",
              R"({"packs": [{"count": 1}],
                  "rows": [{"count": 5, "gap": 1, "pool": "1", "risingMode": "LeftToRight", "risingInterval": 6}],
                  "waves": [{"activeFrame": 15, "pos": [-10, 0], "pool": "1"},
                            {"activeFrame": 15, "pos": [10, 0], "pool": "1"}],
                  "startupVfxPlayTimeOffset": 0.5, "startupVfxId": 1, "activeVfxId": 2})",
              {Manual(Ball(5)), Raised(shake, 1), Raised(shake, 2)}});
  // Multiplying by the side lets one comparison serve both: with -1 a place at -10 becomes 10 and
  // counts, while one at 10 becomes -10 and doesn't.
  const auto countOnSide = [this](float side) {
    return std::ranges::count_if(Projectiles(),
                                 [side](const glm::vec2& place) { return place.x * side > 0; });
  };
  std::array<int, 2> framesUntilAllAreThere{};
  for (int frame = 0; frame < 40; ++frame) {
    // A frame of 0.1 s is half of the rising interval, 6 file frames or 0.2 s. The waves start at
    // 0.5 s and the fifth root follows four intervals later at 1.3 s, so about 13 long frames
    // pass, within the 14 give or take 2 expected below.
    RunFrames(1, 0.1);
    // Adds 1 for each frame in which this side still has fewer than five, so the sum is the number
    // of frames it took. A side that never fills up ends at 40.
    framesUntilAllAreThere[0] += countOnSide(-1) < 5;
    framesUntilAllAreThere[1] += countOnSide(1) < 5;
  }
  EXPECT_NEAR(framesUntilAllAreThere[0], framesUntilAllAreThere[1], 1);
  EXPECT_NEAR(framesUntilAllAreThere[1], 14, 2);
}

TEST_F(BossSkillsTest, TheRootmotherAppearsWhereHerFileSays) {
  // The orders are pasted into the JSON as they are, between quotes that the surrounding text
  // supplies.
  const auto cast = [this](const std::string& orders) {
    Cast(boss, {"Character50000Skill7",
                R"({"positions": [{"position": [3, 0, 0]},
                                  {"position": [-7, 0, 0], "fadeinAnimation": "Taunt", "direction": "Left"}],
                    "ordersToUse": ")" +
                    orders + "\"}",
                {}});
  };
  // Orders count from 1 and may have spaces around them. Both entries name the second position, so
  // the result is the same whichever of them is taken.
  cast(" 2, 2");
  EXPECT_EQ(boss.movement.Position().x, -7);
  EXPECT_EQ(boss.movement.FacingDirection(), Direction::Left);
  EXPECT_EQ(AnimationOfBoss().FindIdleAnimationName(), "Taunt");
  EXPECT_THROW(cast(""), Engine::Exception);
}

TEST_F(BossSkillsTest, ABeatenOneStandsAsItIsTurned) {
  // The angle chooses among the three idle clips: 60 takes idleAnim9, 100 takes idleAnim12 and 120
  // takes idleAnim3.
  for (const auto& [angle, clip] : {std::pair{100.0f, "Idle"}, {60.0f, "Taunt"}, {120.0f, "Victory"}}) {
    boss.movement.SetOrientation(Engine::RotationFromDegrees({0, angle, 0}));
    Cast(boss, {"Character50000SkillGuardBreak1_0",
                R"({"idleAnim9": "Taunt", "idleAnim12": "Idle", "idleAnim3": "Victory"})",
                {}});
    EXPECT_EQ(AnimationOfBoss().FindIdleAnimationName(), clip) << angle;
  }
}

TEST_F(BossSkillsTest, ABarrageLeavesOnBothSidesAtOnce) {
  const auto ball = Ball(10);
  const auto cannon = std::make_shared<Skills::CannonTrajectoryConfig>();
  const auto direction = std::make_shared<Skills::AngleDirectionRepresentation>();
  direction->angle = 30;
  cannon->direction = direction;
  cannon->initialSpeed = 5;
  // Changes the projectile that the ball already holds, so it has to happen before the ball is
  // handed to the cast.
  dynamic_cast<Skills::RangerProjectile&>(*ball->projectile).trajectoryConfig = cannon;
  const auto effect =
      Show("Effect/Effect Common/HitStar", std::make_shared<Skills::PresetPositionAttachment>());
  Cast(boss, {"Character40011Skill2",
              R"({"emitter": {"waitTime": 0.5, "interval": 0.2, "count": 7, "waitForLastProjectile": true}})",
              {Manual(ball), Manual(effect)}});
  // Shots leave at 0.5, 0.7 and 0.9 s, and 56 frames are about 0.93 s. That makes three moments
  // with one ball to either side, six in all.
  RunFrames(56);
  std::vector<float> places = PlacesOfProjectiles();
  ASSERT_EQ(places.size(), 6u);
  for (std::size_t i = 0; i < 6; ++i) {
    EXPECT_NEAR(std::abs(places[i]), 1, 0.8f);
    // The places are sorted, so the three on the left come first.
    EXPECT_EQ(places[i] < 0, i < 3);
  }
  EXPECT_NE(Engine::SceneManager::Current().FindObject("HitStar"), nullptr);
  RunFrames(60);
  places = PlacesOfProjectiles();
  // With the third place below -4 and the fourth above 4, sorting leaves no ball between them:
  // both sides have moved outwards.
  EXPECT_LT(places[2], -4);
  EXPECT_GT(places[3], 4);
}

TEST_F(BossSkillsTest, ARushGoesThroughTheHead) {
  // Keeps the boss from falling between the teleport into the air and the rush.
  boss.entity.Require<StatsComponent>().CharacterStats().FindStats(StatsType::Fallable)->SetBoolValue(false);
  hero.movement.SetPosition({6, 0});
  const auto teleports = [this](float blacklistRadius) {
    return Cast(boss, {"Character50020Skill1",
                       fmt::format(R"({{"count": 3, "interval": 0.1, "size": [9, 1], "row": 1,
                                        "relativePos": [0, 3], "blacklistRadius": {},
                                        "flyUpwardDistance": 1, "flyUpwardDuration": 0.2,
                                        "aimOffsetFrame": 6, "aimDuration": 0.3, "rushOffsetFrame": 16}})",
                                   blacklistRadius),
                       {}});
  };
  teleports(99);  // there is no place to go to
  RunFrames(10);
  EXPECT_EQ(boss.movement.Position().x, 0);
  // The skill without a place to go to is still running and has to end before the next try.
  boss.character.InterruptOngoingSkills();

  teleports(1);
  // Taken once before the cast, as the hero stands still from here on.
  const glm::vec2 head = hero.character.SceneObject().FindDescendant("Head")->transform.Position();
  float nearest = 99;
  for (int frame = 0; frame < 90; ++frame) {
    RunFrames(1);
    // The rush passes through the head and goes on, so where it ends says little. The smallest
    // distance over 90 frames shows whether it came close, and the starting value of 99 is there
    // to be beaten by the first frame.
    nearest = std::min(nearest, glm::distance(boss.movement.Position(), head));
  }
  EXPECT_LT(nearest, 1);
}

// Takes the place of the spawner and notes where a character is asked for, without creating one.
class CallingBossTest : public BossSkillsTest {
 protected:
  Engine::Promise<Entity*> SpawnEntity(const CharacterId&, int, float x, float, ::SpawnSource, Direction,
                                       const std::vector<int>&, const std::string&) override {
    // Measured at the moment of the call. The boss moves during the skill, so its place afterwards
    // would give another distance.
    called.push_back(x - boss.movement.Position().x);
    return {};
  }

  std::vector<float> called;  // how far from the boss
};

TEST_F(CallingBossTest, WhatATeleportAndARushRaiseHappensWhereTheBossIs) {
  const auto call = std::make_shared<Skills::SpawnCharacterAction>();
  call->spawnCount = 1;
  call->relativeSpawnPosition = {5, 0};
  // Four moments share event 1: the beginning and end of the teleport, the preparation of the rush
  // and its beginning. Four calls therefore mean that each of them came once.
  Cast(boss, {"Character50020Skill1",
              R"({"count": 0, "beginEventId": 1, "endEventId": 1, "rushPrepareBeginEventId": 1,
                  "rushBeginEventId": 1})",
              {Raised(call, 1)}});
  RunFrames(30);
  EXPECT_THAT(called, testing::ElementsAre(0, 0, 0, 0)) << "one teleport, whatever the count";
}

TEST_F(BossSkillsTest, ABeamStrikesTheGroundAndLeavesTheWallsAsTheyWere) {
  map->bottom->name = "bottom";
  const File beam{
      "Character50020Skill2",
      R"({"joint": "Head", "jointRotation": "Head", "jointRotationAxis": "Custom",
                      "axis": [0, -1, 0], "expandSpeed": 20, "duration": 1, "wall": "right",
                      "eventId": 5, "count": 3, "interval": 0.2})",
      {Manual(Ball(0.01f), "lightningScan"),
       Manual(Show("Effect/Monster/Lightning", std::make_shared<Skills::CameraAttachment>()), "lightningVfx"),
       Manual(Show("Effect/Effect Common/Dust", std::make_shared<Skills::RelativePositionAttachment>()),
              "groundContact"),
       Raised(Ball(10), 5)}};
  // The wall counts as there while it is on the HardBlock layer. The beam puts it on another layer
  // for as long as it lasts.
  const auto isWallThere = [this] {
    return map->left->Layer() == EntityLayerNameMethods::ToLayerIndex(EntityLayerName::HardBlock);
  };
  const auto isBoltThere = [] { return Engine::SceneManager::Current().FindObject("Lightning") != nullptr; };

  const auto skill = Cast(boss, beam);
  RunFrames(5);
  EXPECT_FALSE(isWallThere());
  EXPECT_TRUE(isBoltThere());
  RunFrames(50);
  // Three strikes 0.2 s apart fit well within the 55 frames run so far, about 0.92 s.
  EXPECT_EQ(Projectiles().size(), 3u);
  for (const glm::vec2& strike : Projectiles()) EXPECT_NEAR(strike.y, 1, 0.01f);  // a ball hangs 1 higher
  EXPECT_NE(Engine::SceneManager::Current().FindObject("Dust"), nullptr);
  // Brings the total to 85 frames or about 1.4 s, past the beam's duration of 1 s, so it has ended
  // by itself.
  RunFrames(30);
  EXPECT_TRUE(isWallThere());
  EXPECT_FALSE(isBoltThere());

  boss.character.InterruptOngoingSkills();
  Cast(boss, beam);
  RunFrames(5);
  EXPECT_FALSE(isWallThere());
  // Breaks off a beam that has just begun. The layer of the wall has to be restored on this way
  // out as well, or the wall would stay open for the rest of the fight.
  boss.character.InterruptOngoingSkills();
  RunFrames(1);
  EXPECT_TRUE(isWallThere());
  EXPECT_FALSE(isBoltThere());
}

}  // namespace
