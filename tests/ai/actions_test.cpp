/*
 * Runs small behaviour trees on a monster and checks which buttons they hold and where its body
 * goes. Think builds the tree and a new agent. Live then ticks that agent and the world in turn,
 * while Buttons ticks the agent alone. The last test instead gives the hero an AIComponent, which
 * the world's own frames drive. Within a test, later steps often start where earlier ones ended.
 */
#include <gmock/gmock.h>

#include "ai/ai_component.h"
#include "ai/tree/ai_asset.h"
#include "character_control/controlled_fight.h"
#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/components/time_scale_component.h"
#include "modifiers/damage/health_component.h"
#include "skills/binding/equipped_skills_component.h"
#include "support/behaviour_text.h"

namespace {

using namespace BehaviourText;
using AISystem::AIAgent;
using AISystem::AIAsset;

// A monster and the hero, 6 to its right.
class ActionsTest : public ControlledFight {
 protected:
  ActionsTest() {
    monster.movement.ForceSetPosition({-3, 0, 0});
    hero.movement.ForceSetPosition({3, 0, 0});
    RunFrames(1);
  }

  AIAgent& Think(const std::string& node) {
    // The agent points into asset, so it goes before asset is replaced. For the same reason mind
    // is declared after asset: it is destroyed first.
    mind.reset();
    asset = Asset(node);
    mind.emplace(monster.entity, &*asset, *world, 1);
    mind->SetTarget(&hero.entity);
    mind->Start();
    return *mind;
  }
  void Live(float seconds) {
    // Rounds up to whole frames: 0.17 s is 10.2 frames, so 11 are run. The mind goes first, so
    // that its buttons are set before the frame runs.
    for (int frame = 0; frame < seconds * 60; ++frame) {
      mind->Update(1.0f / 60);
      RunFrames(1);
    }
  }
  // The buttons that are held after each tick, while the body stands still.
  std::string Buttons(const std::string& node, int ticks, float seconds = 0.2f) {
    Think(node);
    monster.input.ReleaseAllInput();
    std::string held;
    for (int tick = 0; tick < ticks; ++tick) {
      mind->Update(seconds);
      const auto& input = monster.input;
      // One letter for a tick: run goes before attack, attack before dash, and a skill replaces
      // whichever was written.
      held += input.IsInputRun() ? 'r' : input.IsInputAttack() ? 'a' : input.IsInputDash() ? 'd' : '.';
      if (input.IsInputSkill()) held.back() = 's';
    }
    return held;
  }
  float X() const { return monster.movement.Position().x; }

  Player monster = Enter(TemplateName::Boss);
  Player hero = Enter(TemplateName::Hero);
  std::optional<AIAsset> asset;
  std::optional<AIAgent> mind;
};

TEST_F(ActionsTest, ButtonsAreHeldForAFewTicks) {
  const struct {
    std::string node, held;
  } cases[] = {
      {Node("RunAction"), "rrr"},    {Node("RunAction", R"("startUpTime": 0.5)"), "..r"},
      {Node("RunToTarget"), "rrr"},  {Node("ComboAttack"), "aaa"},
      {Node("DashAction"), "dd..."}, {Node("DashAttack"), "dd...."},
      {Node("CastSkill"), "sss.s"},  {Node("GuardBreak", R"("skillIdText": "1_Skill2_1")"), "sss"},
  };
  for (const auto& [node, held] : cases) {
    monster.input.ReleaseAllInput();
    EXPECT_EQ(Buttons(node, static_cast<int>(held.size())), held) << node;
  }
  EXPECT_EQ(Buttons(Node("CastSkill", R"("skillSlot": 9)"), 2), "..");
  EXPECT_EQ(TakeLog().size(), 1u) << "there is no such skill";

  // This time a dash has begun and the hero, about 6 away, is within the reach of 9, so the attack
  // follows two ticks of dashing.
  monster.input.StartDash();
  RunFrames(1);
  EXPECT_EQ(Buttons(Node("DashAttack", Reach(9, 3)), 7), "ddaa.dd");
}

TEST_F(ActionsTest, CastsItsSkillWhenABlowFreezesItInThatMoment) {
  auto& time = monster.entity.Require<TimeScaleComponent>();
  Think(Parents("Sequence", {Node("CastSkill"), Node("Holder")}));
  // Live goes on giving the mind full steps while the monster's time stands still, so the button
  // is pressed during the pause and must still work after it.
  time.Pause();
  Live(0.17f);
  time.Unpause();
  Live(0.1f);
  EXPECT_EQ(monster.State(), "Skill");
}

// A sequence gets to ComboAttack only if the condition before it holds, so an attack in the last
// tick means yes. The hero moves away in both cases: the dash is then no approach, but the
// backward dash attack counts as one.
TEST_F(ActionsTest, AnswersABackwardDashAttackWhicheverWayItGoes) {
  const auto answers = [this](const std::string& check, std::string_view state) {
    EXPECT_EQ(hero.State(), state);
    hero.movement.SetMovingDirection({1, 0});  // away from the monster
    const std::string sees =
        Node("TargetInStateCondition", fmt::format(R"("requireIsApproach": true, "{}": true)", check));
    return Buttons(Parents("Sequence", {sees, Node("ComboAttack")}), 2).ends_with('a');
  };
  hero.input.SetBackward(true);
  hero.input.StartDash();
  RunFrames(2);
  EXPECT_FALSE(answers("checkInDash", "Dash"));
  hero.input.StartComboAttack();
  RunUntilIn(hero, "BackwardDashAttack1");
  EXPECT_TRUE(answers("checkInBackwardDashAttack", "BackwardDashAttack1"));
}

// After the dash a monster has no move for the button.
TEST_F(ActionsTest, ADashAttackStrikesWhoeverComesNearDuringTheDash) {
  std::string struck;
  // One letter for each number of frames from 3 to 29. The two start 25 apart, far outside the
  // reach of 2; then the hero is put 1 beside the monster.
  for (int frames = 3; frames < 30; ++frames) {
    monster.movement.ForceSetPosition({-10, 0, 0});
    hero.movement.ForceSetPosition({15, 0, 0});
    Think(Node("DashAttack", Reach(2, 3)));
    Live(static_cast<float>(frames) / 60);
    hero.movement.ForceSetPosition({X() + 1, 0, 0});
    Live(0.05f);
    struck += monster.State() == "DashAttack1" ? 'x' : '.';
    monster.input.ReleaseAllInput();
    RunUntilIn(monster, "Idle");
  }
  // Early arrivals are struck and late ones aren't, with a single change between them and at least
  // one of each.
  EXPECT_THAT(struck, testing::MatchesRegex("x+[.]+"));
}

TEST_F(ActionsTest, MovesOverTheGround) {
  Think(Node("RunToTarget",
             fmt::format(R"("Constraints": [{}])", Node("TargetOutOfRangeConstraint", Reach(2, 3)))));
  Live(2);
  EXPECT_NEAR(X(), 1, 0.3f) << "it stops in reach of the hero";

  Think(Node("MoveBackward", R"("startUpTimeValue": )" + Range(0)));
  Live(0.5f);
  EXPECT_LT(X(), 0.5f);
  EXPECT_EQ(monster.movement.FacingDirection(), Direction::Right) << "it keeps its eyes on the hero";

  monster.movement.ForceSetPosition({-6, 0, 0});
  // The agent is made at -6 and takes that for its spawn position; the move to -9 must come after.
  Think(Node("MoveBackSpawnPosition"));
  monster.movement.ForceSetPosition({-9, 0, 0});
  Live(2);
  EXPECT_NEAR(X(), -6, 0.3f);

  Think(Node("Wandering", R"("amplitude": )" + Range(2) + R"(, "minMove": )" + Range(1)));
  float leftmost = X();
  float rightmost = X();
  for (int i = 0; i < 60; ++i) {
    Live(0.2f);
    leftmost = std::min(leftmost, X());
    rightmost = std::max(rightmost, X());
  }
  EXPECT_GT(rightmost - leftmost, 1);
  // Around -6 with an amplitude of 2 gives -8 to -4, with 0.4 to spare on either side.
  EXPECT_GT(leftmost, -8.4f);
  EXPECT_LT(rightmost, -3.6f);
}

TEST_F(ActionsTest, TurnsWithAPauseBeforeAndAfter) {
  const std::string pauses = R"("startUpTime": 0.3, "recoveryWhenChangeFace": 0.2)";
  monster.movement.SetFacingDirection(Direction::Left);
  Think(Parents("Sequence", {Node("ChangeFaceToTarget", pauses), Node("RunAction")}));
  Live(0.25f);
  EXPECT_EQ(monster.movement.FacingDirection(), Direction::Left);
  Live(0.1f);
  EXPECT_EQ(monster.movement.FacingDirection(), Direction::Right);
  EXPECT_FALSE(monster.input.IsInputRun());
  Live(0.25f);
  EXPECT_TRUE(monster.input.IsInputRun());

  Think(Node("ChangeFaceAwayTarget"));
  Live(0.02f);
  EXPECT_EQ(monster.movement.FacingDirection(), Direction::Left);
  Think(Node("ChangeFaceToWallFarthest"));
  Live(0.02f);
  EXPECT_EQ(monster.movement.FacingDirection(), Direction::Right);
}

TEST_F(ActionsTest, FliesAlongACurve) {
  monster.movement.SetFacingDirection(Direction::Left);
  Think(Parents("Sequence", {Node("FlyBackward", R"("moveBackwardTarget": false, "distanceX": )" + Range(4) +
                                                     R"(, "distanceY": )" + Range(4)),
                             Node("Holder")}));
  // No frames are run: the node itself moves the body in these 2.5 s, from (-3, 0) by 4 to the
  // left and 4 up.
  for (int tick = 0; tick < 150; ++tick) mind->Update(1.0f / 60);
  EXPECT_NEAR(X(), -7, 0.05f);
  EXPECT_NEAR(monster.movement.Position().y, 4, 0.05f);
}

TEST_F(ActionsTest, NoButtonStaysPressedWhenAnotherTreeIsCutOff) {
  asset = Engine::ReadJson<AIAsset>(fmt::format(
      R"({{"subtrees": [{{"assetID": "Kind", "asset": "AI/Behaviour/MONSTER_5004"}}],
           "serializedData": {{"root": {{"child": {}}}}}}})",
      Node("RunBehaviour", fmt::format(R"("behaviourTreeID": "Kind", "Constraints": [{}])",
                                       Node("DurationConstaint", R"("durationValue": )" + Range(1))))));
  mind.emplace(monster.entity, &*asset, *world, 1);
  mind->Start();
  const auto runsAfter = [&](float seconds) {
    mind->Update(seconds);
    return monster.input.IsInputRun();
  };
  while (!runsAfter(0.01f)) ASSERT_LT(mind->GetLifeTime(), 0.9f);
  // A step of 1 s passes the limit of 1 s whatever time had gone before, so the tree is cut off
  // while its button is held.
  EXPECT_FALSE(runsAfter(1));
}

TEST_F(ActionsTest, ABehaviourOutOfItsFileWinsAFight) {
  const auto component = std::make_shared<AISystem::AIComponent>(AISystem::AIComponent::Dependencies{
      hero.entity, "CHARACTER_1", 1, *world, hero.entity.ShareComponent<Skills::EquippedSkillsComponent>(),
      hero.entity.ShareComponent<EntityGameObjectComponent>()});
  // Before Prepare, so that the agent exists after the frames but its life time is still 0.
  component->SetEnable(false);
  component->Prepare();
  hero.entity.AddComponent(component);
  RunFrames(30);
  ASSERT_NE(component->Agent(), nullptr);
  EXPECT_EQ(component->Agent()->GetLifeTime(), 0) << "it is switched off";

  component->SetEnable(true);
  auto& health = monster.entity.Require<HealthComponent>();
  EXPECT_TRUE(RunUntil([&] { return !health.IsFullHealth(); }));
  EXPECT_EQ(component->Agent()->Target(), &monster.entity);
  // One more blow is enough now, which keeps the fight short.
  health.SetHealth(1);
  EXPECT_TRUE(RunUntil([&] { return health.IsDead(); }));
}

}  // namespace
