/*
 * Casts the shipped skills of groups 50000 and 5003 at a hero and watches his state and health,
 * the attacker's colliders and what is left in the scene. Most tests take an attacker from
 * AddMindless and start its skill with Cast, so the frame counts start from that call. ComeLate
 * and AreNotForTheDead cast nothing themselves and watch what a monster from Add chooses. Tests
 * that loop over cases remove hero and attacker at the end of each round, so that nothing carries
 * over. The frame numbers depend on the timing of the shipped skills and have to move with it.
 */
#include <gmock/gmock.h>

#include "character_control/input/default_user_input.h"
#include "engine/collision/collider.h"
#include "engine/effects/limb_solver.h"
#include "engine/scene/scene_manager.h"
#include "entity_world/movement/collider_config_data.h"
#include "modifiers/base/modifier.h"
#include "modifiers/damage/health_component.h"
#include "support/characters_test.h"

namespace {

// What the Rootmother and the Broodbearers do to the hero, with the shipped skills.
class RootAttacksTest : public CharactersTest {
 protected:
  struct Attack {
    int group;
    const char* skill;
  };
  static constexpr Attack SNARE{50000, "50000_Skill8_1"};
  static constexpr Attack ROLL{5003, "5003_Skill2_1"};

  Entity& AddAttacker(const Attack& attack) {
    Entity& monster = AddMindless(attack.group, {4, 0});
    monster.Require<MovementComponent>().SetFacingDirection(Direction::Left);
    return monster;
  }
  // Where it can be hit, and where it touches the map.
  static std::vector<glm::vec2> BodyOf(const Entity& fighter) {
    // The order counts: index 0 is the box's center, 1 its size, and then comes one offset per
    // sphere, so back() is the last sphere of the config. All are copies, so a body taken before a
    // cast can be compared with one taken after it.
    const Engine::SceneObject& model = FighterOf(fighter).SceneObject();
    const auto& box = model.Require<Engine::BoxCollider>();
    std::vector<glm::vec2> body{box.center, box.size};
    for (const CollisionSphere& sphere : model.Require<ColliderConfigData>().spheres)
      body.emplace_back(sphere.offset);
    return body;
  }
};

TEST_F(RootAttacksTest, CatchWhoStaysAndGiveHimBackSoon) {
  // Each attack is played twice, once against a hero who stands still and once against one who
  // presses the buttons just before the given frame runs.
  const struct {
    Attack attack;
    int frame;  // in which he still gets away
    std::function<void(HeroStateMachines::DefaultUserInput&)> evade;
  } lessons[] = {{SNARE, 70,
                  [](auto& buttons) {
                    buttons.SetRunDirection(Direction::Left, false);
                    buttons.StartRun();
                  }},
                 {ROLL, 72, [](auto& buttons) { buttons.StartJump(); }}};
  for (const auto& [attack, evasion, evade] : lessons) {
    for (const bool stays : {true, false}) {
      SCOPED_TRACE(fmt::format("{} {}", attack.skill, stays));
      Entity& hero = AddReadyHero();
      Entity& monster = AddAttacker(attack);
      Cast(monster, attack.skill);
      int helpless = 0;
      for (int frame = 0; frame < 240; ++frame) {
        if (frame == evasion && !stays) evade(ButtonsOf(hero));
        RunFrames(1);
        // Adds 1 for each frame in which a modifier holds the hero, so the sum is how long he was
        // helpless.
        helpless += StateOf(hero) == "Modifier";
      }
      // Whoever stays must be caught and whoever evades must not lose a single frame. The limit of
      // 90 out of 240 frames is what the test means by giving him back soon.
      EXPECT_EQ(helpless > 0, stays);
      EXPECT_LT(helpless, 90);
      Remove(hero, monster);
    }
  }
}

// She doesn't turn, and her longer arm hangs on her right side.
TEST_F(RootAttacksTest, TheRootmotherReachesWhomSheStrikesAtOnBothSides) {
  // At -3.5 she stands at x 3.5 and at 3.5 she stands at x -3.5. Her facing isn't set in either
  // case, so the same strike has to reach to both of her sides.
  for (const float distance : {-3.5f, 3.5f}) {
    Entity& hero = AddReadyHero();
    Entity& mother = AddMindless(50000, {-distance, 0});
    Cast(mother, "50000_Skill1_1");
    RunFrames(120);
    EXPECT_FALSE(hero.Require<HealthComponent>().IsFullHealth()) << distance;
    Remove(hero, mother);
  }
}

// Who has rolled up can be jumped over and struck only low.
TEST_F(RootAttacksTest, ARolledUpBodyIsSmaller) {
  AddReadyHero();
  Entity& monster = AddAttacker(ROLL);
  const auto upright = BodyOf(monster);
  Cast(monster, ROLL.skill);
  RunFrames(60);
  const auto rolledUp = BodyOf(monster);
  // Both heights must shrink by more than a fifth: a box 2 high has to end up below 1.6.
  EXPECT_LT(rolledUp.at(1).y, upright.at(1).y * 0.8f);
  EXPECT_LT(rolledUp.back().y, upright.back().y * 0.8f);
}

// The ball comes to rest on whom it can't push along.
TEST_F(RootAttacksTest, ARollHitsNoMoreOftenAtAWallOrGate) {
  PutBlock(EntityLayerName::Gate, {-11, 2}, {1, 4});
  for (const float distance : {1.5f, 3.0f, 4.5f}) {
    std::vector<int> hits;
    // The first place, away from the gate at x -11, gives the count that the other two are
    // measured against. The attacker starts to the right of the hero each time, so at distance 1.5
    // and x -10.2 it stands at -8.7.
    for (const float x : {0.0f, -10.2f, -19.7f}) {
      Entity& hero = AddReadyHero();
      Entity& monster = AddAttacker(ROLL);
      hero.Require<MovementComponent>().ForceSetPosition({x, 0, 0});
      monster.Require<MovementComponent>().ForceSetPosition({x + distance, 0, 0});
      // The handler counts straight into the vector's element. The next emplace_back may move the
      // elements and leave this reference dangling, so the handler has to be unsubscribed before
      // the next round.
      int& count = hits.emplace_back(0);
      const auto token = damageSystem->entityBeHitEventHandler.Subscribe([&](const auto&) { ++count; });
      Cast(monster, ROLL.skill);
      RunFrames(180);
      damageSystem->entityBeHitEventHandler.Unsubscribe(token);
      Remove(hero, monster);
    }
    EXPECT_GT(hits[0], 0) << distance;
    // Equal counts alone would also hold if the roll missed everywhere, hence the check before
    // that the first is above 0.
    EXPECT_THAT(hits, testing::Each(hits[0])) << distance;
  }
}

// Broodbearers of the first map only walk, and the Rootmother keeps her snare for when she is hurt.
TEST_F(RootAttacksTest, ComeLate) {
  // Each pair differs in one value only: the roll must not show up at level 12 but must at 13, and
  // the snare not at full health but at 0.4 of it.
  const struct {
    Attack attack;
    int level;
    float health;
    bool isCast;
  } cases[] = {{ROLL, 12, 1, false}, {ROLL, 13, 1, true}, {SNARE, 10, 1, false}, {SNARE, 10, 0.4f, true}};
  for (const auto& [attack, level, health, isCast] : cases) {
    SCOPED_TRACE(fmt::format("{} {} {}", attack.skill, level, health));
    Entity& hero = AddHero();
    Entity& monster = Add(CharacterId(attack.group, 1), {4, 0}, "B", level);
    monster.Require<HealthComponent>().SetHealth(monster.Require<HealthComponent>().MaxHealth() * health);
    bool hasCast = false;
    for (int frame = 0; frame < 1200; ++frame) {
      // Refilled before each frame, so that the hero lasts through the 1200 frames and the monster
      // keeps somebody to attack.
      hero.Require<HealthComponent>().SetHealth(hero.Require<HealthComponent>().MaxHealth());
      RunFrames(1);
      // Stays true once the skill was seen, since it may be over long before the loop is.
      hasCast = hasCast || FighterOf(monster).FindOngoingSkill(SkillId(attack.skill)) != nullptr;
    }
    EXPECT_EQ(hasCast, isCast);
    Remove(hero, monster);
  }
}

// Her rage takes a while, in which the hero may fall.
TEST_F(RootAttacksTest, AreNotForTheDead) {
  const Entity& hero = AddReadyHero();
  const Entity& mother = Add(CharacterId(SNARE.group, 1), {4, 0}, "B", 10);
  WaitUntil([&] { return StateOf(mother) != "Spawn"; });
  mother.Require<HealthComponent>().SetHealth(mother.Require<HealthComponent>().MaxHealth() * 0.4f);
  RunFrames(30);
  Kill(hero);
  // Looks in every frame, because a snare that started and broke off again would be missed by one
  // look at the end.
  for (int frame = 0; frame < 300; ++frame) {
    RunFrames(1);
    EXPECT_EQ(FighterOf(mother).FindOngoingSkill(SkillId(SNARE.skill)), nullptr);
  }
}

TEST_F(RootAttacksTest, HerArmComesBackWhenHerSnareIsInterrupted) {
  AddReadyHero();
  Entity& mother = AddAttacker(SNARE);
  const auto& arm = FighterOf(mother).SceneObject().Require<Engine::LimbSolver>();
  Cast(mother, SNARE.skill);
  RunFrames(70);
  // Shows that the solver was on at all; without this, the check after the interruption would pass
  // for an arm that never moved.
  EXPECT_TRUE(arm.IsSwitchedOn());
  FighterOf(mother).InterruptOngoingSkills();
  RunFrames(3);
  EXPECT_FALSE(arm.IsSwitchedOn());
}

// In the middle of each attack somebody falls, or it is interrupted.
TEST_F(RootAttacksTest, EndCleanly) {
  // The moments lie at different stages of each skill, and every one is tried with all three ends,
  // which makes 15 rounds.
  const struct {
    Attack attack;
    int frames;
  } moments[] = {{SNARE, 30}, {SNARE, 90}, {SNARE, 150}, {ROLL, 40}, {ROLL, 80}};
  enum class End { Caster, Hero, Interruption };
  for (const auto& [attack, frames] : moments) {
    for (const End end : {End::Caster, End::Hero, End::Interruption}) {
      SCOPED_TRACE(fmt::format("{} {} {}", attack.skill, frames, static_cast<int>(end)));
      Entity& hero = AddReadyHero();
      Entity& monster = AddAttacker(attack);
      // Taken before the cast, as the shape that the attacker must have back exactly, box and
      // spheres alike.
      const auto body = BodyOf(monster);
      Cast(monster, attack.skill);
      RunFrames(frames);
      if (end == End::Caster) Kill(monster);
      if (end == End::Hero) Kill(hero);
      if (end == End::Interruption) FighterOf(monster).InterruptOngoingSkills();
      RunFrames(240);

      for (const char* const effect :
           {"GreatWarning", "SnareWarning", "Creepers", "ClosingRoots", "Shackles", "MudCoat"})
        EXPECT_EQ(Engine::SceneManager::Current().FindObject(effect), nullptr) << effect;
      // A hero who was killed can't be back in Idle, so he is left out here, as the killed caster
      // is below.
      if (end != End::Hero) {
        EXPECT_THAT(FighterOf(hero).GetListModifiers(), testing::IsEmpty());
        EXPECT_EQ(StateOf(hero), "Idle");
      }
      if (end != End::Caster) {
        EXPECT_EQ(BodyOf(monster), body);
        EXPECT_THAT(FighterOf(monster).GetListModifiers(), testing::IsEmpty());
        const auto* const limb = FighterOf(monster).SceneObject().Find<Engine::LimbSolver>();
        // Not every attacker needs a limb solver: without one the left side is false and the check
        // passes.
        EXPECT_FALSE(limb != nullptr && limb->IsSwitchedOn());
      }
      Remove(hero, monster);
    }
  }
}

}  // namespace
