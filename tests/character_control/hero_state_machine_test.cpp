/*
 * Drives a hero and monsters through their states by pressing buttons, and checks the order of the
 * states along with position, facing, charges and clips. Each test presses, lets frames run and
 * reads States(), which empties the list, so a bare call to it means that what came before doesn't
 * matter. A request is taken up in a later frame, not at the press, which is why a frame or two
 * often lie in between. Frames last a sixtieth of a second.
 */
#include <gmock/gmock.h>

#include "character_control/controlled_fight.h"
#include "engine/animation/clip_player.h"
#include "entity_world/components/time_scale_component.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"

namespace {

using Skills::CharacterState;
using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Known to the monsters as well, since they are created with the hero's id.
const SkillId BLOW("1_Skill1_1");

class HeroStateMachineTest : public ControlledFight {
 protected:
  // Enters while the fixture is constructed, so each test finds the hero standing, with an empty
  // list of states.
  const Player hero = Enter(TemplateName::Hero);
};

TEST_F(HeroStateMachineTest, RunsAsLongAsItIsAskedTo) {
  hero.input.StartRun();
  RunFrames(30);
  EXPECT_THAT(hero.States(), ElementsAre("Run"));
  const float speed = hero.movement.Traits().MoveSpeed();
  EXPECT_GT(speed, 0);
  // One of the 30 frames goes into taking up the request, which leaves 29 steps. The tolerance is
  // two steps.
  EXPECT_NEAR(hero.movement.Position().x, speed * 29 / 60, speed / 30);

  hero.input.SetRunDirection(Direction::Left, true);
  RunFrames(30);
  EXPECT_NEAR(hero.movement.Position().x, 0, speed / 15);
  EXPECT_EQ(hero.movement.FacingDirection(), Direction::Right) << "backward, it faces the other way";

  hero.input.StopRun();
  // Stopping takes a moment; only then is the place noted that must not change any more.
  RunFrames(2);
  const float place = hero.movement.Position().x;
  RunFrames(5);
  EXPECT_EQ(hero.State(), "Idle");
  EXPECT_EQ(hero.movement.Position().x, place);
}

TEST_F(HeroStateMachineTest, ItsFeetFollowItsSpeed) {
  auto& player = *hero.character.SceneObject().FindInChildren<Engine::ClipPlayer>();
  hero.input.StartRun();
  RunFrames(2);
  const float speed = player.Find("Move")->speed;
  hero.entity.Require<StatsComponent>()
      .CharacterStats()
      .FindStats(StatsType::MoveSpeed)
      ->AddModifier(StatsModifierOperator::Percentage, -0.5f);
  RunFrames(1);
  EXPECT_FLOAT_EQ(player.Find("Move")->speed, speed / 2);
  hero.input.SetBackward(true);
  RunFrames(1);
  EXPECT_FLOAT_EQ(player.Find("Move")->speed, -speed / 2);
}

TEST_F(HeroStateMachineTest, JumpsTwiceAndLandsWithAllItsCharges) {
  float height = 0;
  // Waits until the hero is above the given height, and notes the height at each frame.
  const auto climbTo = [&](float higher) {
    return RunUntil([&] { return (height = hero.movement.Position().y) > higher; });
  };
  hero.input.StartJump();
  RunFrames(1);
  EXPECT_EQ(hero.hero.JumpOrder(), 1);
  EXPECT_TRUE(climbTo(2));
  hero.input.StartJump();
  RunFrames(3);
  EXPECT_EQ(hero.hero.JumpOrder(), 2);
  EXPECT_TRUE(climbTo(3.5f)) << "higher than a single jump leads";
  EXPECT_FALSE(hero.hero.HasEnoughJumpCharge());

  // Refused: it leaves the order at 2 and adds no state, so the list below has one JumpFall for
  // each of the two jumps.
  hero.input.StartJump();
  RunFrames(2);
  EXPECT_EQ(hero.hero.JumpOrder(), 2) << "there is no third one";
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  EXPECT_THAT(hero.States(), ElementsAre("JumpFall", "JumpFall", "Idle"));
  EXPECT_EQ(hero.movement.Position(), glm::vec2(0, 0)) << "only who runs covers the distance of a jump";
  EXPECT_TRUE(hero.hero.HasEnoughJumpCharge());
  EXPECT_EQ(hero.hero.JumpOrder(), 0);
}

TEST_F(HeroStateMachineTest, DashesOnTheGroundAndOnceInTheAir) {
  hero.input.StartDash();
  EXPECT_TRUE(RunUntilIn(hero, "Dash"));
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  EXPECT_NEAR(hero.movement.Position().x, 4, 0.2f);

  hero.input.StartJump();
  RunFrames(10);
  hero.input.StartDash();
  RunFrames(1);
  EXPECT_EQ(hero.State(), "Dash");
  // The single charge for the air is spent; landing gives it back.
  EXPECT_FALSE(hero.hero.HasEnoughAirDashCharge());
  EXPECT_TRUE(RunUntilIn(hero, "JumpFall")) << "it falls on";
  hero.input.StartDash();
  RunFrames(1);
  EXPECT_EQ(hero.State(), "JumpFall");
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  EXPECT_TRUE(hero.hero.HasEnoughAirDashCharge());
  // The second dash in the air has left no trace.
  EXPECT_THAT(hero.States(), ElementsAre("Dash", "Idle", "JumpFall", "Dash", "JumpFall", "Idle"));
}

TEST_F(HeroStateMachineTest, AJumpThatADashBreaksOffOnTheGroundCostsTheNextOneNothing) {
  hero.input.StartJump();
  // After one frame the jump has begun but the feet are still on the ground, which is the case in
  // question.
  RunFrames(1);
  hero.input.StartDash();
  EXPECT_TRUE(RunUntilIn(hero, "Dash"));
  EXPECT_TRUE(hero.movement.IsGrounded());
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  hero.input.StartJump();
  RunFrames(12);
  EXPECT_FALSE(hero.movement.IsGrounded());
  // Had the broken jump kept its charge, this one would count as the second.
  EXPECT_EQ(hero.hero.JumpOrder(), 1) << "the second one is lower";
  EXPECT_TRUE(hero.hero.HasEnoughAirDashCharge());
}

TEST_F(HeroStateMachineTest, ASecondDashInTheAirIsntMadeUpForOnTheGround) {
  hero.input.StartJump();
  RunFrames(3);
  hero.input.StartDash();
  RunFrames(3);
  hero.input.StartComboAttack();
  // The number matters: the dash has to be asked for so late that the fall is nearly over, yet its
  // request must run out before the ground is reached, as the check below demands.
  RunFrames(34);
  hero.input.StartDash();
  EXPECT_TRUE(RunUntil([&] { return !hero.input.IsInputDash(); }));
  EXPECT_FALSE(hero.movement.IsGrounded()) << "it has waited in vain";
  hero.States();
  // Enough to land and stand. A request that had survived would turn into a dash now.
  RunFrames(60);
  EXPECT_TRUE(hero.movement.IsGrounded());
  EXPECT_THAT(hero.States(), testing::Not(testing::Contains("Dash")));
}

TEST_F(HeroStateMachineTest, ADashLeadsIntoItsAttackASuperJumpOrBack) {
  hero.input.StartDash();
  RunFrames(2);
  hero.input.StartComboAttack();
  RunFrames(2);
  // Let go while the attack plays, or the held button would lead on into further attacks.
  hero.input.StopComboAttack();
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  EXPECT_THAT(hero.States(), ElementsAre("Dash", "DashAttack1", "Idle"));

  const float start = hero.movement.Position().x;
  hero.input.StartDash();
  RunFrames(4);
  hero.input.StartRun();
  // Pressed together with running while the dash lasts. A dash alone covers about 4, so more than
  // 6 shows that its speed went into the jump.
  hero.input.StartJump();
  RunFrames(2);
  EXPECT_EQ(hero.State(), "JumpFall");
  EXPECT_TRUE(RunUntilIn(hero, "Run"));
  EXPECT_GT(hero.movement.Position().x - start, 6) << "it carries the speed of the dash";

  hero.input.StopRun();
  RunUntilIn(hero, "Idle");
  hero.States();
  hero.input.StartDash();
  RunFrames(2);
  // Turning against the dash is enough to end it within a frame.
  hero.input.SetRunDirection(Direction::Left, false);
  RunFrames(1);
  EXPECT_EQ(hero.State(), "Idle") << "who turns away breaks it off";
}

TEST_F(HeroStateMachineTest, AHeldAttackPlaysTheWholeComboAndBeginsAnew) {
  hero.input.StartComboAttack();
  // Looks at the list itself, because States() would empty it at every frame. Six are the five
  // blows and the first one again.
  EXPECT_TRUE(RunUntil([&] { return hero.states->size() == 6; }));
  EXPECT_THAT(hero.States(), ElementsAre("ComboAttack1", "ComboAttack2", "ComboAttack3", "ComboAttack4",
                                         "ComboAttack5", "ComboAttack1"));
  hero.input.StopComboAttack();
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  EXPECT_THAT(hero.States(), ElementsAre("Idle")) << "once let go, the last one ends by itself";
}

TEST_F(HeroStateMachineTest, AJumpOrADashBreaksAComboOff) {
  for (const bool isJump : {true, false}) {
    hero.input.StartComboAttack();
    RunFrames(3);
    // Let go first, so that the attack doesn't start again once the jump or dash is over.
    hero.input.StopComboAttack();
    isJump ? hero.input.StartJump() : hero.input.StartDash();
    RunFrames(1);
    EXPECT_THAT(hero.States(), ElementsAre("ComboAttack1", isJump ? "JumpFall" : "Dash"));
    EXPECT_TRUE(RunUntilIn(hero, "Idle"));
    hero.States();
  }
}

TEST_F(HeroStateMachineTest, AttacksInTheAirFollowEachOther) {
  hero.input.StartJump();
  RunFrames(8);
  hero.input.StartComboAttack();
  // The button stays down, and each attack follows on the one before without a fall in between.
  EXPECT_TRUE(RunUntilIn(hero, "JumpAttack3"));
  hero.input.StopComboAttack();
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  EXPECT_THAT(hero.States(),
              ElementsAre("JumpFall", "JumpAttack1", "JumpAttack2", "JumpAttack3", "JumpFall", "Idle"));
}

TEST_F(HeroStateMachineTest, ASkillTakesOverAndThoseInTheAirFallAfterIt) {
  hero.input.StartComboAttack();
  RunFrames(3);
  hero.input.StopComboAttack();
  hero.input.StartSkill(BLOW);
  RunFrames(1);
  EXPECT_FALSE(hero.input.IsInputSkill()) << "taken up";
  // The skill has taken the place of the combo within one frame.
  EXPECT_EQ(hero.character.ShowChannelingSkillId(), BLOW);
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  EXPECT_THAT(hero.States(), ElementsAre("ComboAttack1", "Skill", "Idle"));

  // Its costs are what they are: it waits for them.
  hero.input.StartSkill(BLOW);
  EXPECT_TRUE(RunUntilIn(hero, "Skill"));
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  hero.States();
  // Waits on the ground until the skill can be cast, so that the press in the air works at the
  // next frame.
  RunUntil([&] { return hero.character.IsSkillCastable(BLOW); });
  hero.input.StartJump();
  RunFrames(15);
  hero.input.StartSkill(BLOW);
  RunFrames(1);
  EXPECT_EQ(hero.State(), "Skill");
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  EXPECT_TRUE(hero.movement.IsGrounded());
}

TEST_F(HeroStateMachineTest, ADashDoesntComeBackAfterTheSkillThatEndedIt) {
  for (const bool isBackward : {false, true}) {
    // Four cases: forward or backward, with or without an attack out of the dash. In each of them
    // the skill has to lead to Idle and not back into the dash.
    for (const bool attacks : {false, true}) {
      RunUntil([&] { return hero.character.IsSkillCastable(BLOW); });
      hero.input.SetBackward(isBackward);
      hero.input.StartDash();
      RunFrames(5);
      if (attacks) hero.input.StartComboAttack();
      RunFrames(5);
      hero.input.StopComboAttack();
      // If the skill isn't ready, the request waits, so the test runs until the state is reached.
      hero.input.StartSkill(BLOW);
      EXPECT_TRUE(RunUntilIn(hero, "Skill"));
      hero.States();
      EXPECT_TRUE(RunUntilIn(hero, "Idle"));
      EXPECT_THAT(hero.States(), ElementsAre("Idle")) << isBackward << attacks;
    }
  }
}

TEST_F(HeroStateMachineTest, AnEffectHoldsItAndDropsWhatItWasDoing) {
  hero.input.StartComboAttack();
  RunFrames(2);
  Stun(hero, 0.5f);
  EXPECT_EQ(hero.State(), "Modifier") << "at once";
  EXPECT_TRUE(hero.machine.IsInputBlocked());
  hero.input.StartJump();
  hero.input.StopComboAttack();
  RunFrames(2);
  EXPECT_FALSE(hero.input.IsInputJump()) << "doesn't wait for its end";
  RunFrames(15);
  Stun(hero, 0.5f);
  // The first stun lasts 30 frames, and 17 had passed when the second one came. After 20 more, 37
  // in all, the first would be over, so what still holds is the second.
  RunFrames(20);
  EXPECT_EQ(hero.State(), "Modifier") << "the second lasts longer";
  EXPECT_TRUE(RunUntilIn(hero, "Idle"));
  // Modifier stands there once: the second stun prolongs the state and doesn't enter it anew.
  EXPECT_THAT(hero.States(), ElementsAre("ComboAttack1", "Modifier", "Idle"));
}

TEST_F(HeroStateMachineTest, TheEndOfAnEffectThatNeverBeganDoesntHoldIt) {
  // Reports the return to normal without any effect having come before it.
  hero.character.ChangeToState(CharacterState::Default);
  RunFrames(1);
  EXPECT_EQ(hero.State(), "Idle");
}

TEST_F(HeroStateMachineTest, DiesAndComesBackByResurrection) {
  hero.input.StartRun();
  RunFrames(5);
  hero.entity.Require<HealthComponent>().SetHealth(0);
  RunFrames(1);
  EXPECT_EQ(hero.State(), "Die");
  hero.input.StopRun();
  // Neither the jump nor the release of the run may lead out of death; that takes the notification
  // below.
  hero.input.StartJump();
  RunFrames(10);
  EXPECT_EQ(hero.State(), "Die");

  hero.hero.NotifyResurrection();
  RunFrames(1);
  EXPECT_THAT(hero.States(), ElementsAre("Run", "Die", "Idle"));
}

TEST_F(HeroStateMachineTest, LivesInItsOwnTimeButItsRequestsDont) {
  auto& time = hero.entity.Require<TimeScaleComponent>();
  time.Pause();
  hero.input.StartJump();
  // A quarter of a second. The hero's own time stands still, yet the request grows too old and is
  // dropped, so he doesn't jump when time goes on.
  RunFrames(15);
  EXPECT_FALSE(hero.input.IsInputJump());
  EXPECT_THAT(hero.States(), IsEmpty());
  time.Unpause();

  int frames[2]{};
  for (int i = 0; i < 2; ++i) {
    time.ChangeTimeScaleTo(i == 0 ? 1 : 0.5f);
    hero.input.StartComboAttack();
    RunFrames(1);
    hero.input.StopComboAttack();
    // Counts one for each frame, because RunUntil asks its condition once before every frame. At
    // half the time scale the same blow needs about twice as many frames; the tolerance covers the
    // frames at its edges.
    RunUntil([&] { return ++frames[i], hero.State() == "Idle"; });
  }
  EXPECT_NEAR(frames[1], 2 * frames[0], 3);
}

TEST_F(HeroStateMachineTest, CanBeCalmedAndFrozen) {
  hero.input.StartJump();
  RunFrames(10);
  hero.input.StartComboAttack();
  RunFrames(1);
  EXPECT_EQ(hero.State(), "JumpAttack1");
  // Takes effect at once, without a frame, even in the middle of an attack in the air.
  hero.machine.ChangeToIdleState();
  EXPECT_EQ(hero.State(), "Idle");

  hero.machine.SetEnable(false);
  hero.States();
  // He is still above the ground, so a working machine would change to the fall here.
  RunFrames(3);
  EXPECT_THAT(hero.States(), IsEmpty());
}

TEST_F(HeroStateMachineTest, BlowsStaggerAndKillWhoTheyHit) {
  const Player monster = Enter(TemplateName::Boss);
  // Within reach of the first blow.
  monster.movement.SetPosition({1.2f, 0});
  hero.input.StartComboAttack();
  EXPECT_TRUE(RunUntilIn(monster, "Modifier"));
  EXPECT_LT(monster.entity.Require<HealthComponent>().Percent(), 1);
  // Leaves so little health that the next blow kills. The monster is put back within reach, since
  // the first one may have pushed it away.
  monster.entity.Require<HealthComponent>().SetHealth(1);
  monster.movement.SetPosition(hero.movement.Position() + glm::vec2(1.2f, 0));
  EXPECT_TRUE(RunUntilIn(monster, "Die"));
}

TEST_F(HeroStateMachineTest, DashesAfterABlowThatHasTurnedIt) {
  const Player monster = Enter(TemplateName::Boss);
  // What the hero does between the blow and the dash, and the way the dash then leads: about 4,
  // negative to the left. The blow from behind turns him left, and only a run or a turn of his own
  // points him right again.
  const struct {
    const char* before;  // the dash
    void (*act)(const Player&);
    float way;
  } cases[] = {{"nothing", [](const Player&) {}, -4},
               {"run",
                [](const Player& fighter) {
                  fighter.input.StartRun();
                  fighter.input.SetRunDirection(Direction::Right, false);
                },
                4},
               {"attack", [](const Player& fighter) { fighter.input.StartComboAttack(); }, -4},
               {"turn", [](const Player& fighter) { fighter.hero.FaceOppositeDirection(); }, 4}};
  for (const auto& [before, act, way] : cases) {
    // Each round begins from the same places and facings, since the one before has changed them.
    // The monster stands behind the hero.
    hero.movement.SetPosition({0, 0});
    hero.movement.SetFacingDirection(Direction::Right);
    hero.input.SetRunDirection(Direction::Right, false);
    monster.movement.SetPosition({-1.2f, 0});
    monster.movement.SetFacingDirection(Direction::Right);
    monster.input.StartSkill(SkillId("1_NormalAttack1_1"));
    EXPECT_TRUE(RunUntilIn(hero, "Modifier")) << before;
    EXPECT_EQ(hero.movement.FacingDirection(), Direction::Left) << before;
    // Taken far away, so that it neither hits again nor stands in the way of the dash to the left.
    monster.movement.SetPosition({-15, 0});
    EXPECT_TRUE(RunUntilIn(hero, "Idle")) << before;

    act(hero);
    RunFrames(2);
    // Measured after the act, as a run has already moved him by then.
    const float start = hero.movement.Position().x;
    hero.input.StartDash();
    EXPECT_TRUE(RunUntilIn(hero, "Dash")) << before;
    // A run or attack still held would move him beyond the dash or keep him from Idle.
    hero.input.ReleaseAllInput();
    EXPECT_TRUE(RunUntilIn(hero, "Idle")) << before;
    EXPECT_NEAR(hero.movement.Position().x - start, way, 0.3f) << before;
    // The monster has to be done with its skill before the next round asks it for another.
    EXPECT_TRUE(RunUntilIn(monster, "Idle"));
  }
}

// The same controls as the hero's, but on a monster, whose template defines fewer states.
class MonsterStateMachineTest : public ControlledFight {
 protected:
  const Player monster = Enter(TemplateName::Boss);
};

TEST_F(MonsterStateMachineTest, ObeysTheSameRequests) {
  monster.input.StartRun();
  RunFrames(10);
  monster.input.StartDash();
  monster.input.StopRun();
  EXPECT_TRUE(RunUntilIn(monster, "Dash"));
  EXPECT_TRUE(RunUntilIn(monster, "Idle"));
  monster.input.StartSkill(BLOW);
  // The monster is still in Idle at the press; without this frame the wait would be over before
  // the skill had begun.
  RunFrames(1);
  EXPECT_TRUE(RunUntilIn(monster, "Idle"));
  // Between the run and the dash it passes through Idle.
  EXPECT_THAT(monster.States(), ElementsAre("Run", "Idle", "Dash", "Idle", "Skill", "Idle"));
}

TEST_F(MonsterStateMachineTest, AnEffectInterruptsItsSkill) {
  monster.input.StartSkill(BLOW);
  RunFrames(5);
  Stun(monster, 0.25f);
  EXPECT_EQ(monster.State(), "Modifier");
  // Leaving the state isn't enough, the skill itself has to be broken off.
  EXPECT_FALSE(monster.character.IsChanneling());
  EXPECT_TRUE(RunUntilIn(monster, "Idle"));
}

TEST_F(MonsterStateMachineTest, WhatItCantDoIsLoggedAndItGoesOn) {
  monster.input.StartComboAttack();
  RunFrames(1);
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("State 'ComboAttack1' is not defined")));
  EXPECT_EQ(monster.State(), "Idle");
  // Let go, so that the run below isn't disturbed by the same request again.
  monster.input.StopComboAttack();

  monster.input.StartRun();
  RunFrames(3);
  EXPECT_EQ(monster.State(), "Run");
}

}  // namespace
