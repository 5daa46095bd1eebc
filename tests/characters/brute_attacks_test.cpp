/*
 * Checks the skills of groups 1102 and 40012 by what they leave on the hero: damage, loss of
 * control, a throw, and nothing that lingers. Most tests place a ready hero and a mindless brute,
 * cast one skill by hand and count frames from the cast, with the strike frame of each Attack as
 * the landmark. The others add a brute that acts by itself and watch its skills or its state from
 * frame to frame. Tests that loop remove their fighters after each round, because the rounds of
 * one test share a scene.
 */
#include <gmock/gmock.h>

#include <unordered_set>

#include "character_control/animation/animation_component.h"
#include "character_control/input/default_user_input.h"
#include "engine/effects/spring_bone.h"
#include "engine/scene/scene_manager.h"
#include "entity_world/components/time_scale_component.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/base/modifier.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/damage/health_component.h"
#include "modifiers/families/control/stagger.h"
#include "support/characters_test.h"

namespace {

// What Orrec and the Gatewardens do to the hero, with the shipped skills.
class BruteAttacksTest : public CharactersTest {
 protected:
  // The tests reckon from `strike`, counted from the cast, so a blow that lands at another frame
  // in the shipped skill needs a new number here. RAGE with 52, for example, has the hero jump at
  // frame 40.
  struct Attack {
    int group;
    const char* skill;
    int strike;  // frame
  };
  static constexpr Attack SMASH{1102, "1102_Skill1_1", 48};
  static constexpr Attack STAMP{1102, "1102_Skill3_1", 54};
  static constexpr Attack RAGE{40012, "40012_Skill4_1", 52};
  static constexpr Attack GRAB{40012, "40012_Skill5_1", 46};
  static constexpr Attack GORE{40012, "40012_Skill6_1", 54};

  // Stands at x 2 and looks left. A test that wants the brute elsewhere moves it afterwards.
  Entity& AddBrute(const Attack& attack) {
    Entity& brute = AddMindless(attack.group, {2, 0});
    brute.Require<MovementComponent>().SetFacingDirection(Direction::Left);
    return brute;
  }
  static bool IsThere(const char* effect) {
    return Engine::SceneManager::Current().FindObject(effect) != nullptr;
  }
  // One spring bone that is switched on is enough to count as limp, so a fighter is himself again
  // only when each of them is off.
  static bool IsLimp(const Entity& fighter) {
    const auto bones =
        FighterOf(fighter).SceneObject().FindAllInChildren<Engine::SpringBone>(Engine::Search::All);
    return std::any_of(bones.begin(), bones.end(), [](const auto* bone) { return bone->IsSwitchedOn(); });
  }
};

TEST_F(BruteAttacksTest, HitWhoStandsStillAndGiveHimBackSoon) {
  for (const Attack& attack : {STAMP, RAGE, GRAB, GORE}) {
    SCOPED_TRACE(attack.skill);
    Entity& hero = AddReadyHero();
    Entity& brute = AddBrute(attack);
    Cast(brute, attack.skill);
    int helpless = 0;
    for (int frame = 0; frame < 240; ++frame) {
      RunFrames(1);
      // Adds one for each frame without control, wherever in the 240 it falls. The bounds below
      // leave 41 to 99 such frames, so a blow that hardly holds him fails just like one that holds
      // him too long.
      helpless += !IsInControl(hero);
    }
    EXPECT_FALSE(hero.Require<HealthComponent>().IsFullHealth());
    EXPECT_GT(helpless, 40);
    EXPECT_LT(helpless, 100);
    Remove(hero, brute);
  }
}

TEST_F(BruteAttacksTest, OrrecThrowsAsFarInLongFrames) {
  for (const int framesPerSecond : {60, 30, 20, 10}) {
    Entity& hero = AddReadyHero();
    Entity& brute = AddBrute(GRAB);
    Cast(brute, GRAB.skill);
    // Three seconds of game time at each rate: 180 frames at 60 per second, but only 30 frames of
    // 0.1 s at 10. He has to come down between -6 and -4.5 in each case.
    RunFrames(3 * framesPerSecond, 1.0 / framesPerSecond);
    EXPECT_NEAR(hero.Require<MovementComponent>().Position().x, -5.25f, 0.75f) << framesPerSecond;
    Remove(hero, brute);
  }
}

// The second one strikes while he lies, gets up or has just done so.
TEST_F(BruteAttacksTest, HurtWhoOneOfThemHasThrownDownButLetHimGetUp) {
  for (const Attack& first : {SMASH, STAMP}) {
    for (const Attack& second : {SMASH, STAMP}) {
      for (const int later : {40, 70, 100}) {
        SCOPED_TRACE(fmt::format("{} {} {}", first.skill, second.skill, later));
        Entity& hero = AddReadyHero();
        Entity& brute = AddBrute(first);
        Entity& other = AddBrute(second);
        // Out of the way at first, so that the hero meets the second brute only when he is put
        // before it.
        other.Require<MovementComponent>().ForceSetPosition({12, 0, 0});
        const auto health = [&] { return hero.Require<HealthComponent>().Health(); };
        Cast(brute, first.skill);
        // Times the second cast so that its strike falls `later` frames after the first one. With
        // SMASH, STAMP and 40 that is 48 + 40 - 54 = 34 frames, and STAMP strikes at 34 + 54 = 88.
        // The result has to stay positive when the numbers change.
        RunFrames(first.strike + later - second.strike);
        Cast(other, second.skill);
        RunFrames(second.strike - 2);
        EXPECT_FALSE(hero.Require<HealthComponent>().IsFullHealth());
        const float before = health();
        // Two frames before the strike he is set 1.5 in front of the second brute. He keeps his
        // height, so that one who lies or is still in the air goes on doing so.
        hero.Require<MovementComponent>().ForceSetPosition({10.5f, FighterOf(hero).Position().y, 0});
        RunFrames(10);
        EXPECT_LT(health(), before);
        // The waits add up to first.strike + 128 whatever `later` is, so he must have got up by
        // the same frame each time. After a second strike at 100 that leaves him only 28 frames.
        RunFrames(120 - later);
        EXPECT_TRUE(IsInControl(hero));
        Remove(hero, brute, other);
      }
    }
  }
}

TEST_F(BruteAttacksTest, MissWhoJumps) {
  for (const Attack& attack : {STAMP, RAGE}) {
    SCOPED_TRACE(attack.skill);
    Entity& hero = AddReadyHero();
    Entity& brute = AddBrute(attack);
    Cast(brute, attack.skill);
    // He leaves the ground 12 frames ahead of the strike, at 42 for STAMP and at 40 for RAGE. The
    // 60 frames that follow reach 48 past it, so a late hit would show as well.
    RunFrames(attack.strike - 12);
    ButtonsOf(hero).StartJump();
    RunFrames(60);
    EXPECT_TRUE(hero.Require<HealthComponent>().IsFullHealth());
    Remove(hero, brute);
  }
}

// The amber light comes with its first frames.
TEST_F(BruteAttacksTest, AGoreMissesWhoDashesBackAtItsWarning) {
  Entity& hero = AddReadyHero();
  const Entity& orrec = AddBrute(GORE);
  Cast(orrec, GORE.skill);
  RunFrames(30);
  // Left is away from Orrec, who stands at 2. The dash begins at frame 30, which is 24 before the
  // strike.
  ButtonsOf(hero).SetRunDirection(Direction::Left, false);
  ButtonsOf(hero).StartDash();
  RunFrames(60);
  EXPECT_TRUE(hero.Require<HealthComponent>().IsFullHealth());
}

TEST_F(BruteAttacksTest, OrrecVariesHisBlowsAgainstWhoStaysClose) {
  const Entity& hero = AddReadyHero();
  const Entity& orrec = Add(CharacterId(40012, 1), {2, 0});
  std::string blow;
  int inARow = 0, longest = 0;
  bool wasStriking = false;
  for (int frame = 0; frame < 3600; ++frame) {
    // Filled up before each frame, so that he lasts the whole 3600.
    hero.Require<HealthComponent>().SetHealth(hero.Require<HealthComponent>().MaxHealth());
    RunFrames(1);
    const auto cast = FighterOf(orrec).ShowChannelingSkillId();
    const bool isStriking = cast && cast->Category() == SkillCategory::Skill;
    // True only in the frame in which a blow begins, since the exchange marks it as seen at once
    // and the line after this block clears the mark when the blow is over. Blows A, A, B, B, B
    // count 1, 2, 1, 2, 3 and make the longest row 3.
    if (isStriking && !std::exchange(wasStriking, isStriking)) {
      inARow = cast->StringValue() == blow ? inARow + 1 : 1;
      blow = cast->StringValue();
      longest = std::max(longest, inARow);
    }
    wasStriking = isStriking;
  }
  // Without a single blow the upper limit would hold for nothing.
  EXPECT_GT(longest, 0);
  EXPECT_LE(longest, 3);
}

TEST_F(BruteAttacksTest, OrrecLiftsTheHeroAndThrowsHimFar) {
  const Entity& hero = AddReadyHero();
  const Entity& orrec = AddBrute(GRAB);
  Cast(orrec, GRAB.skill);
  float highest = 0;
  for (int frame = 0; frame < 180; ++frame) {
    RunFrames(1);
    highest = std::max(highest, FighterOf(hero).Position().y);
    if (IsThere("Dust")) EXPECT_TRUE(FighterOf(hero).IsOnGround()) << "it rises where he lands";
  }
  EXPECT_GT(highest, 1.5);
  // Signed on purpose: a throw to the right, past Orrec, would not count.
  EXPECT_GT(FighterOf(orrec).Position().x - FighterOf(hero).Position().x, 4);
}

TEST_F(BruteAttacksTest, HisRageEndsWithHim) {
  const Entity& hero = AddReadyHero();
  // Adds an Orrec, lets him rage and returns the height he has grown to. Run twice, it shows
  // whether the growth stays behind on something the two share: then the second would start taller
  // and end taller than the first.
  const auto heightAfterRage = [&] {
    Entity& orrec = AddBrute(RAGE);
    const float before = FighterOf(orrec).SceneObject().transform.LocalScale().y;
    Cast(orrec, RAGE.skill);
    RunFrames(180);
    const float after = FighterOf(orrec).SceneObject().transform.LocalScale().y;
    Remove(orrec);
    EXPECT_GT(after, before);
    return after;
  };
  const float height = heightAfterRage();
  EXPECT_EQ(heightAfterRage(), height) << "the next one has the same model";
  EXPECT_TRUE(IsInControl(hero));
}

TEST_F(BruteAttacksTest, AnExperiencedGatewardenStampsAndStillKnowsTheRest) {
  const Entity& hero = AddReadyHero();
  const Entity& warden = Add(CharacterId(1102, 1), {2, 0}, "B", 6);
  std::unordered_set<SkillId> seen;
  for (int frame = 0; frame < 3600; ++frame) {
    hero.Require<HealthComponent>().SetHealth(hero.Require<HealthComponent>().MaxHealth());
    RunFrames(1);
    for (const SkillId& skill : FighterOf(warden).OngoingSkills()) seen.insert(skill);
  }
  // Other skills may turn up too; only these two have to be seen within the 3600 frames.
  EXPECT_THAT(seen, testing::IsSupersetOf({SkillId("1102_Skill1_1"), SkillId("1102_Skill3_1")}));
}

TEST_F(BruteAttacksTest, AGatewardenLeavesABrokenShieldDown) {
  const Entity& hero = AddReadyHero();
  Entity& warden = Add(CharacterId(1102, 1), {6, 0});
  const auto isRaised = [&] {
    return FighterOf(warden).FindOngoingSkill(SkillId("1102_Skill2_1")) != nullptr;
  };
  // Counts the moments at which the shield goes up, not the frames it stays up, so a shield that
  // is already raised when the count begins adds nothing.
  const auto countRaises = [&](int seconds) {
    int raises = 0;
    for (int frame = 0; frame < 60 * seconds; ++frame) {
      const bool wasRaised = isRaised();
      hero.Require<HealthComponent>().SetHealth(hero.Require<HealthComponent>().MaxHealth());
      // Put on the other side of the origin in each frame, so the warden has at least 6 to go and
      // never gets close: at x 2 he finds the hero at -6, at x -2 at 6.
      hero.Require<MovementComponent>().ForceSetPosition({FighterOf(warden).Position().x > 0 ? -6 : 6, 0, 0});
      RunFrames(1);
      raises += isRaised() && !wasRaised;
    }
    return raises;
  };
  EXPECT_GT(countRaises(40), 1) << "a whole one serves again";

  warden.Require<StatsComponent>()
      .CharacterStats()
      .FindStats(StatsType::ShieldBlock)
      ->AddModifier(StatsModifierOperator::Addition, -1);
  // The second count starts with the shield lowered. The modifier is not taken off again, so the
  // count with a whole shield has to come first.
  WaitUntil([&] { return !isRaised(); });
  EXPECT_EQ(countRaises(40), 0);
}

// Out of it he has no plain blow for who comes near before it would have ended.
TEST_F(BruteAttacksTest, AGatewardenStruckOutOfHisChargeGivesItUp) {
  Entity& hero = AddReadyHero();
  const Entity& warden = Add(CharacterId(1102, 1), {5, 0});
  WaitUntil([&] { return StateOf(warden) == "Dash"; });
  const auto stagger = std::make_shared<Modifiers::StaggerModifierConfig>();
  stagger->weightLevel = "Medium";
  stagger->modifierDuration = 0.1f;
  const auto stats = hero.ShareComponent<StatsComponent>();
  // A light hit put together by hand, with a stagger of 0.1 s. The modifier has to be added before
  // the hit is handed over below, as it is what throws the warden out of his dash.
  const auto hit = std::make_shared<DamageFromAttack>(
      DamageFromAttack::Hit{.scale = 0.1f,
                            .caster = hero,
                            .characterStats = {stats, &stats->CharacterStats()},
                            .buffStats = {stats, &stats->BuffStats()}});
  hit->AddModifierInfo(Skills::OnHitPhase::Damaged, std::make_shared<Modifiers::ModifierInfo>(stagger));
  warden.Require<HealthComponent>().ReceiveDamage(hit);
  RunFrames(2);
  EXPECT_EQ(StateOf(warden), "Modifier");
  WaitUntil([&] { return StateOf(warden) == "Idle"; });
  // Close enough to tempt him. For 20 frames he may neither take up the charge again nor strike.
  hero.Require<MovementComponent>().ForceSetPosition({FighterOf(warden).Position().x - 1, 0, 0});
  RunFrames(20);
  EXPECT_EQ(StateOf(warden), "Idle");
}

// He shows that he is about to, and a blow that is felt holds him just when he would set off.
TEST_F(BruteAttacksTest, WhoIsHeldBeforeHisChargeBeginsItAfterwards) {
  for (const int group : {1102, 40012}) {
    SCOPED_TRACE(group);
    // Shared by the two rounds below: the free one counts the frames up to the charge and the held
    // one uses that count, so false has to come first. It starts at 0 again for each group.
    int framesToCharge = 0;
    for (const bool isHeld : {false, true}) {
      Entity& hero = AddReadyHero();
      Entity& brute = Add(CharacterId(group, 1), {5, 0});
      if (isHeld) {
        RunFrames(framesToCharge - 3);
        EXPECT_EQ(StateOf(brute), "Idle");
        // Held for 5 frames from 3 before the charge, so the moment itself passes while he is
        // paused. If he set off at frame 40, he would be paused from 37 to 42. The hero is near by
        // then, yet the charge must begin in the first frame after the pause.
        brute.Require<TimeScaleComponent>().Pause();
        RunFrames(5);
        hero.Require<MovementComponent>().ForceSetPosition({FighterOf(brute).Position().x - 1.5f, 0, 0});
        brute.Require<TimeScaleComponent>().Unpause();
        RunFrames(1);
        EXPECT_EQ(StateOf(brute), "Dash");
      } else {
        for (; StateOf(brute) != "Dash"; ++framesToCharge) RunFrames(1);
      }
      Remove(hero, brute);
    }
  }
}

// In the middle of each attack somebody falls, or it is interrupted.
TEST_F(BruteAttacksTest, EndCleanly) {
  enum class End { Caster, Hero, Interruption };
  for (const Attack& attack : {STAMP, RAGE, GRAB, GORE}) {
    // Once before the strike and twice after it; GRAB with 46 is cut short at 26, 58 and 86.
    for (const int frames : {attack.strike - 20, attack.strike + 12, attack.strike + 40}) {
      for (const End end : {End::Caster, End::Hero, End::Interruption}) {
        SCOPED_TRACE(fmt::format("{} {} {}", attack.skill, frames, static_cast<int>(end)));
        Entity& hero = AddReadyHero();
        Entity& brute = AddBrute(attack);
        Cast(brute, attack.skill);
        RunFrames(frames);
        if (end == End::Caster) Kill(brute);
        if (end == End::Hero) Kill(hero);
        if (end == End::Interruption) FighterOf(brute).InterruptOngoingSkills();
        // Long enough for whatever is under way to run out. What is still there afterwards counts
        // as left behind.
        RunFrames(240);

        for (const char* const effect : {"Warning", "GreatWarning", "WideGroundWarning", "ThornGrip"})
          EXPECT_FALSE(IsThere(effect)) << effect;
        EXPECT_FALSE(IsLimp(hero));
        EXPECT_TRUE(FighterOf(hero).IsOnGround());
        // A fallen hero still has to lie on the ground and no longer be limp, but only a living
        // one can be idle and obey. The jump proves that he does: ten frames later he must be in
        // the air.
        if (end != End::Hero) {
          EXPECT_THAT(FighterOf(hero).GetListModifiers(), testing::IsEmpty());
          EXPECT_EQ(StateOf(hero), "Idle");
          ButtonsOf(hero).StartJump();
          RunFrames(10);
          EXPECT_FALSE(FighterOf(hero).IsOnGround());
        }
        Remove(hero, brute);
      }
    }
  }
}

}  // namespace
