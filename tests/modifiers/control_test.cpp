/*
 * Checks the modifiers that take control from a fighter: stagger, stun, throws, grabs and
 * shackles, and what happens when one meets another. Each test fills a config, puts it on the
 * target and lets time run, then compares state, position, clips and modifier names. The caster
 * starts at x = -2 and the target at x = 2, which the expected positions build on. The second
 * fixture first knocks the target down and then adds a stun, so that the rule under test decides
 * between them.
 */
#include <gmock/gmock.h>

#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/damage/health_component.h"
#include "modifiers/families/control/shackle.h"
#include "modifiers/families/control/stagger.h"
#include "modifiers/families/control/stun_break.h"
#include "modifiers/families/knock_up/blast.h"
#include "modifiers/families/knock_up/knockdown.h"
#include "modifiers/families/knock_up/ragdoll.h"
#include "modifiers/modifier_test.h"

namespace Modifiers {
namespace {

using Skills::CharacterState;
using testing::ElementsAre;

class ControlTest : public ModifierTest {
 protected:
  // Seconds until the target is free again.
  float Duration() {
    // Steps of 1/64 second are exact in binary, so the sum gathers no rounding error, and the
    // tolerance of 0.02 covers one step. The limit of 20 seconds ends the loop if a modifier never
    // does.
    float seconds = 0;
    for (; !target.GetListModifiers().empty() && seconds < 20; seconds += 1.0f / 64) RunFrames(1, 1.0 / 64);
    return seconds;
  }

  // The different names that the target's modifier has had until its end.
  std::vector<std::string> Names() {
    // A name is added when it differs from the last one, so a phase of many frames appears once.
    // The loop gives up after 640 frames, which are 10 seconds.
    std::vector<std::string> names;
    for (int frame = 0; frame < 640 && Name() != ""; ++frame) {
      if (names.empty() || names.back() != Name()) names.push_back(Name());
      RunFrames(1, 1.0 / 64);
    }
    return names;
  }

  std::vector<std::string> Playing() const { return target.CurrentAnimationNames(); }

  static std::shared_ptr<StunModifierConfig> Stun(float seconds) {
    const auto stun = std::make_shared<StunModifierConfig>();
    stun->duration = seconds;
    return stun;
  }

  // Half a second up, half a second down and a quarter on the ground.
  template <class Config>
  static std::shared_ptr<Config> Throw() {
    // With another quarter for getting up, the whole throw takes 0.5 + 0.5 + 0.25 + 0.25 = 1.5
    // seconds.
    const auto thrown = std::make_shared<Config>();
    thrown->height = 2;
    thrown->timeToPeak = 0.5f;
    thrown->timeToGround = 0.5f;
    thrown->timeToLie = 0.25f;
    thrown->lieToIdleDuration = 0.25f;
    return thrown;
  }
};

TEST_F(ControlTest, AStaggerPushesItsTargetAwayAndPlaysItsClips) {
  const auto stagger = std::make_shared<StaggerModifierConfig>();
  stagger->distance = 2;
  stagger->movementDuration = 0.25f;
  stagger->modifierDuration = 0.5f;
  stagger->movement = "AwayFromCaster";
  // The target is pushed to the right but looks left at its caster, so facing and movement are
  // independent.
  stagger->facing = "TowardCaster";
  stagger->loopAnimation = "Stun";

  EXPECT_TRUE(Put(stagger));
  EXPECT_EQ(Name(), "Stagger(Main)");
  EXPECT_EQ(target.State(), CharacterState::Stagger);
  EXPECT_EQ(target.FacingDirection(), Direction::Left);
  EXPECT_THAT(Playing(), ElementsAre("Stagger_Soft"));
  // The push ended after 0.25 seconds, so the target has gone the full way from 2 to 4. The first
  // clip is over as well, and the loop has taken its place.
  Run(0.375f);
  EXPECT_NEAR(target.Position().x, 4, 1e-3);
  EXPECT_THAT(Playing(), ElementsAre("Stun"));
  Run(0.25f);
  EXPECT_EQ(target.State(), CharacterState::Default);
}

// The time before it takes effect counts twice.
TEST_F(ControlTest, ADelayedStaggerStartsLateAndLastsLonger) {
  const auto stagger = std::make_shared<StaggerModifierConfig>();
  stagger->modifierDuration = 1;
  // Fifteen frames are 0.5 seconds, so the total is 1 + 2 * 0.5 = 2 seconds.
  stagger->delayToApplyInFrames = 15;
  Put(stagger);
  Run(0.25f);
  EXPECT_THAT(Playing(), testing::Not(testing::Contains("Stagger_Soft")));
  EXPECT_NEAR(0.25f + Duration(), 2, 0.02);
}

TEST_F(ControlTest, AStunFollowsTheStatOfItsTarget) {
  Stats& extra = StatsOf(target, StatsType::ExtraStunDuration);
  Put(Stun(1));
  const auto shorter = extra.AddModifier(StatsModifierOperator::Addition, -0.5f);
  EXPECT_NEAR(Duration(), 0.5, 0.02);

  Put(Stun(1));
  Run(0.25f);
  // The stat changes while the stun is running, and the end moves with it: 1 second and 1 extra
  // make 2, counted from the start.
  extra.RemoveModifier(shorter);
  extra.AddModifier(StatsModifierOperator::Addition, 1);
  EXPECT_NEAR(0.25f + Duration(), 2, 0.02);
}

TEST_F(ControlTest, AThrownOneFliesLiesAndGetsUp) {
  const auto knockdown = Throw<KnockdownModifierConfig>();
  knockdown->distance = 3;
  EXPECT_TRUE(Put(knockdown));
  // Stops at the highest point, so Names() below starts with the way down and has no Peaking.
  Run(0.5f);
  EXPECT_NEAR(target.Position().y, 2, 0.1);
  EXPECT_THAT(Names(),
              ElementsAre("Knockdown(Main/Grounding)", "Knockdown(Main/Lying)", "Knockdown(Main/LieToIdle)"));
  EXPECT_NEAR(target.Position().x, 5, 0.1);

  const auto blast = Throw<BlastModifierConfig>();
  blast->flightDistance = 2;
  blast->rollDistance = 1;
  blast->rollDuration = 0.25f;
  Put(blast);
  EXPECT_THAT(Playing(), ElementsAre("Blast_Upper"));
  EXPECT_THAT(Names(), ElementsAre("Blast(Main/Peaking)", "Blast(Main/Grounding)", "Blast(Main/Rolling)",
                                   "Blast(Main/Lying)", "Blast(Main/LieToIdle)"));
  // The blast starts at 5, where the knockdown ended: 2 in flight and 1 rolling lead to 8.
  EXPECT_NEAR(target.Position().x, 8, 0.1);
}

TEST_F(ControlTest, AWallHurtsWhoIsThrownAgainstItOnce) {
  wallHit->damageScale = 0.5f;
  wallHit->modifiers = {Stun(1), Stun(2)};
  const auto knockdown = Throw<KnockdownModifierConfig>();
  knockdown->distance = 10;
  // A reference to the component's own list, so hits that come later show up in it without asking
  // again.
  const auto& damages = Of<HealthComponent>(target).ReceivedDamages();

  // Close enough to the wall for a throw of 10 to reach it. The first throw has the wall hit
  // switched off and must do no damage.
  target.SetPosition({19, 0, 0});
  Put(knockdown);
  Run(0.5f);
  EXPECT_TRUE(damages.empty());
  // Lets the first throw end completely, so the second one doesn't meet it.
  Duration();

  knockdown->enableWallHit = true;
  Put(knockdown);
  Duration();
  // The target keeps pressing against the wall after it is reached, but the hit counts once and
  // carries both stuns.
  ASSERT_EQ(damages.size(), 1U);
  EXPECT_EQ(damages[0]->Values().scale, 0.5f);
  EXPECT_EQ(damages[0]->Values().caster.Get(), &caster.Entity());
  EXPECT_EQ(damages[0]->ModifierInfos(Skills::OnHitPhase::Damaged).size(), 2U);
}

TEST_F(ControlTest, AGrabbedOneHangsOnItsCasterAndFalls) {
  const auto ragdoll = std::make_shared<RagdollModifierConfig>();
  ragdoll->posingAnimation = "Stun";
  ragdoll->parentJointName = "Head";
  ragdoll->childJointName = "Head";
  ragdoll->grabOffset = {1, 2};
  ragdoll->timeToGrab = 0.5f;
  ragdoll->timeToReachDragTargetIfBehind = 0.25f;
  ragdoll->timeToFall = 0.5f;
  ragdoll->timeToLie = 0.25f;
  ragdoll->lieToIdleDuration = 0.25f;

  Put(ragdoll);
  Run(0.125f);
  // The hand is at (-2 + 1, 2) = (-1, 2), and the target comes from (2, 0). Half of the 0.25
  // seconds has passed, so half of the distance is left.
  EXPECT_NEAR(glm::distance(glm::vec2(target.Position()), glm::vec2(-1, 2)), glm::length(glm::vec2(3, 2)) / 2,
              0.2);
  Run(0.25f);
  // The caster moves while holding on, and the target must follow from x = -1 to 0.
  caster.DisplaceBy({1, 0, 0});
  Run(0.0625f);
  EXPECT_NEAR(target.Position().x, 0, 1e-3);
  EXPECT_NEAR(target.Position().y, 2, 1e-3);
  // 0.125 + 0.25 + 0.0625 = 0.4375 seconds have passed; holding, falling, lying and getting up
  // take 0.5 + 0.5 + 0.25 + 0.25 = 1.5.
  EXPECT_NEAR(0.4375f + Duration(), 1.5, 0.02);
  EXPECT_TRUE(target.IsOnGround());
}

TEST_F(ControlTest, AShackledOneIsHeldBesideItsCaster) {
  const auto shackle = std::make_shared<ShackleModifierConfig>();
  shackle->durationInSeconds = 0.5f;
  shackle->followCasterPosition = true;
  shackle->offsetPosition = {1.5f, 0};
  // The offset follows the caster's facing: turned left at -2, 1.5 ahead of him is -3.5.
  caster.SetFacingDirectionToLeft();
  Put(shackle);
  Run(0.25f);
  EXPECT_NEAR(target.Position().x, -3.5, 1e-3);
  EXPECT_THAT(Playing(), ElementsAre("Shackle"));
  EXPECT_NEAR(0.25f + Duration(), 0.5, 0.02);
}

TEST_F(ControlTest, TurningTheJoystickBreaksAStun) {
  const auto movement = target.Entity().ShareComponent<MovementComponent>();
  // The target has no player behind it, so it gets an input of its own through the state machine
  // component, and the test turns the joystick there.
  const auto input = std::make_shared<HeroStateMachines::DefaultUserInput>(movement, 1.0f, 1.0f);
  target.Entity().AddComponent(std::make_shared<HeroStateMachines::HeroStateMachineComponent>(
      HeroStateMachines::HeroStateMachineComponent::Dependencies{.userInput = input}));
  const auto stunBreak = std::make_shared<StunBreakModifierConfig>();
  stunBreak->duration = 5;
  stunBreak->reduction = 0.25f;
  stunBreak->vibrate->duration = 10;
  stunBreak->vibrate->xAmplitude = 0.1f;
  stunBreak->vibrate->frequency = 60;
  stunBreak->vibrate->delayToApplyInFrames = 30;
  stunBreak->vibrate->vfx.emplace_back();  // without a template: it would fail

  Put(Stun(2));
  Put(stunBreak);
  // Three turns take 3 * 0.25 seconds off the stun of 2, which leaves 1.25 in all.
  for (int turn = 0; turn < 3; ++turn) {
    input->OnJoyStickDirectionJustChanged();
    RunFrames(1, 1.0 / 64);
    input->PostWorldUpdate();
  }
  EXPECT_NE(target.SceneObject().Child(0).transform.LocalPosition().x, 0) << "it shakes at once";
  // The three are the stun, the stun break and one shake, although there were three turns.
  EXPECT_EQ(target.GetListModifiers().size(), 3U) << "each shake takes the place of the one before";
  // Together with the three frames above this is just past 1.25 seconds. Without the turns the
  // stun would still hold.
  Run(1.25f);
  EXPECT_EQ(target.State(), CharacterState::Default);
  // The stun break would last 5 seconds. Ending it early must also remove the shake and give back
  // the change to the stun stat.
  target.InterruptOngoingModifiersOfType(ModifierType::StunBreak);
  EXPECT_TRUE(target.GetListModifiers().empty());
  EXPECT_EQ(StatsOf(target, StatsType::ExtraStunDuration).BakedFloatValue(), 0);
}

// ---- one on top of another ----

class InteractionTest : public ControlTest {
 protected:
  // What a stun does to who is knocked down.
  template <class... Details>
  void Rule(const std::string& state, const Details&... actions) {
    // Several actions can belong to one state, and each is copied into the rule. Rules are kept in
    // the order of the calls, which matters when two of them fit.
    const auto rule = std::make_shared<Interaction>();
    rule->mainModifierType = "Knockdown";
    rule->subModifierType = "Stun";
    rule->statesAndActions.push_back({state, {std::make_shared<Details>(actions)...}});
    interactions->Add(rule);
  }

  void KnockDown() {
    Put(Throw<KnockdownModifierConfig>());
    // The target lands after 1 second and lies until 1.25, so 1.125 is in the middle of lying.
    Run(1.125f);
    ASSERT_EQ(Name(), "Knockdown(Main/Lying)");
  }
};

TEST_F(InteractionTest, WithoutARuleForItTheWeakerOneIsDropped) {
  // The rule is for a target in the air, but this one lies on the ground, so no rule fits and
  // Put() reports that the stun was refused.
  Rule("Air", OverrideMainModifierActionDetails());
  KnockDown();
  EXPECT_FALSE(Put(Stun(1)));
  EXPECT_EQ(target.GetListModifiers().size(), 1U);
}

TEST_F(InteractionTest, TheFirstRuleCounts) {
  // Both rules fit. The first lets the stun replace the knockdown; with the second the knockdown
  // would stay.
  Rule("Ground", OverrideMainModifierActionDetails());
  Rule("Ground", DoNothingActionDetails());
  KnockDown();
  Put(Stun(1));
  EXPECT_EQ(Name(), "Stun(Main)");
  EXPECT_EQ(target.State(), CharacterState::Stun);
}

TEST_F(InteractionTest, AStunLetsALyingOneLieLonger) {
  Rule("Ground", IncreaseLyingDurationDetails());
  KnockDown();
  Put(Stun(1));
  // The stun itself doesn't take over: its 1 second becomes extra lying time, so the target lies
  // for 1.25 seconds instead of 0.25.
  EXPECT_EQ(StatsOf(target, StatsType::ExtraLyingDuration).BakedFloatValue(), 1);
  Run(0.5f);
  EXPECT_EQ(Name(), "Knockdown(Main/Lying)");
  EXPECT_EQ(target.State(), CharacterState::Knockdown);
  Duration();
  // The extra time belongs to this knockdown and is taken back with it, or the next one would last
  // longer too.
  EXPECT_EQ(StatsOf(target, StatsType::ExtraLyingDuration).BakedFloatValue(), 0);
}

TEST_F(InteractionTest, ItStaysUntilItsActionIsOver) {
  DashActionDetails dash;
  dash.distance = 1;
  dash.duration = 0.125f;
  Rule("Ground", DoNothingActionDetails(), dash);
  KnockDown();
  const float x = target.Position().x;
  Put(Stun(1));
  // The dash takes 0.125 seconds, and for that long the stun stays beside the knockdown as a
  // second modifier.
  EXPECT_EQ(target.GetListModifiers().size(), 2U);
  Run(0.1875f);
  EXPECT_EQ(target.GetListModifiers().size(), 1U);
  // The dash has moved the lying target by its full distance of 1, and the knockdown is still
  // there after it.
  EXPECT_NEAR(target.Position().x, x + 1, 1e-3);
}

}  // namespace
}  // namespace Modifiers
