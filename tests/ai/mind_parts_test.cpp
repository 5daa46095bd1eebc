/*
 * Builds a small tree from JSON text, runs it by hand and compares one letter per tick, or what
 * the nodes left on the agent's blackboard. The agent's clock moves when a test calls agent.Update
 * and stands at 2 once the fixture is built, so expected ends are sums such as 2 + 3 = 5. Tick
 * hands its half second to the nodes and leaves that clock alone. The agent outlives its trees, so
 * one tree can write a value that the next one reads.
 */
#include <gmock/gmock.h>

#include "ai/agent.h"
#include "ai/tree/ai_asset.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/damage/damage_system.h"
#include "modifiers/damage/health_component.h"
#include "support/behaviour_text.h"
#include "support/skirmish_test.h"

// Conditions, constraints and services, each in a small tree.
namespace {

using namespace BehaviourText;
using AISystem::NodeStatus;

class MindPartsTest : public SkirmishTest {
 protected:
  MindPartsTest() {
    world->EntityWorld().SystemManager().SetSystem(damageSystem, GameLoopType::Update, 9);
    // Its event handler works without updates, and Hit raises that directly.
    damageSystem->SetEnabled(false);  // it only tells of hits here
    RunFrames(2);                     // both have joined
    agent.Update(2);
  }

  void Grow(const std::string& node) {
    // The 0.25 is how aggressive the monster is, which matters to nodes with an aggressive config.
    // Start has to come before the first tick, since nodes begin to listen for hits there.
    tree = Asset(node).CreateRuntimeTree(0.25f);
    tree->root.Start(agent);
  }
  // F for failure, S for success, R for running; half a second each.
  char Tick() {
    // A finished tree is reset and begins anew, while a running one is resumed. The letters stand
    // in the order of NodeStatus, and N would be a tree that hasn't run.
    if (tree->root.Status() != NodeStatus::Running) tree->root.OnReset();
    return "FSRN"[static_cast<int>(tree->root.Run(agent, 0.5f))];
  }
  char Run(const std::string& node) {
    Grow(node);
    return Tick();
  }

  // A node that goes on while it may, and one that is done at once.
  static std::string Guarded(const std::string& constraint) {
    return Node("Holder", R"("Constraints": [)" + constraint + "]");
  }
  // AlwaysSucceed has no child here and is done in one tick, so a service goes through entry,
  // execution and exit at once. A failing constraint stops it after the entry.
  static std::string Served(const std::string& service, const std::string& constraints = "") {
    return Node("AlwaysSucceed",
                fmt::format(R"("Services": [{}], "Constraints": [{}])", service, constraints));
  }

  void Hit(Skills::Character& target) {
    damageSystem->entityBeHitEventHandler.Raise({nullptr, &target.Entity(), 1, 1, false});
  }
  static MovementComponent& MovementOf(Skills::Character& fighter) {
    return fighter.Entity().Require<MovementComponent>();
  }

  std::shared_ptr<DamageSystem> damageSystem = std::make_shared<DamageSystem>(
      DamageSystem::Dependencies{*world, *environment, nullptr, nullptr, nullptr});
  Skills::Character& monster = Add({.position = {-2, 0}});
  Skills::Character& hero = Add({.position = {2, 0}, .group = "A"});
  AISystem::AIAgent agent{monster.Entity(), nullptr, *world, 1};
  // As the last member it is destroyed first, so its nodes can stop listening while agent and
  // damageSystem still exist.
  std::unique_ptr<AISystem::BehaviourTree> tree;
};

TEST_F(MindPartsTest, StatesAndCooldownsEndOnTheClock) {
  const std::string key = R"("key": "normal")";
  // The clock stands at 2. A state that ends at 2 still counts as on, while a cooldown that ends
  // at 2 is already over. With cdToPass 1 an end at 3 passes too, because 3 - 2 = 1 is left. Nodes
  // without a name in their text show their default: the state nodes look at "normal", and
  // CooldownConstraint doesn't.
  const struct {
    std::string node;
    std::string results;  // for one that never began, is over, ends now and goes on
  } cases[] = {
      {Node("InStateCondition"), "FFSS"},
      {Node("NotInStateCondition"), "SSSF"},
      {Node("InStateCondition", R"("stateName": "")"), "FFFF"},
      {Node("NotInStateCondition", R"("stateName": "")"), "SSSS"},
      {Node("CooldownCondition", key), "SSSF"},
      {Node("CooldownCondition", key + R"(, "cdToPass": 1)"), "SSSS"},
      {Node("NotFinishCooldownCondition", key), "SFSS"},
      {Guarded(Node("CooldownConstraint", key)), "RRRF"},
      {Guarded(Node("CooldownConstraint")), "RRRR"},
      {Guarded(Node("NotFinishCooldownConstraint", key)), "FFFR"},
      {Guarded(Node("NotInStateConstraint")), "RRRF"},
  };
  for (const auto& [node, results] : cases) {
    std::string found;
    for (const float end : {0.0f, 1.0f, 2.0f, 3.0f}) {
      // States and cooldowns are both kept as the float time of their end, under their name, so
      // one value serves every row of the table.
      agent.AiBlackboard().SetValue<float>(end, "normal");
      found += Run(node);
    }
    EXPECT_EQ(found, results) << node;
  }
}

TEST_F(MindPartsTest, ServicesLeaveNotesOnTheBlackboard) {
  const auto& memory = agent.AiBlackboard();
  const std::string never = Node("TargetBehindConstraint");  // there is no target
  const auto write = [](std::string_view service, int phase, std::string_view more) {
    return Node(service, fmt::format(R"("_phase": {}, {})", phase, more));
  };
  const std::string state = R"("stateName": "angry", "stateDuration": 3)";
  // Clears the state first, so that 0 means the service didn't write and 2 + 3 = 5 means it did.
  // Phase 0 writes at the entry, 1 at the exit and 2 after the execution.
  const auto stateAfter = [&](int phase, const std::string& constraint) {
    agent.AiBlackboard().SetValue<float>(0, "angry");
    Run(Served(write("SetStateService", phase, state), constraint));
    return agent.EndOf("angry");
  };
  // Services are entered before the constraints are asked, so this one writes although the node is
  // turned away.
  EXPECT_EQ(stateAfter(0, never), 5) << "at the entry";
  EXPECT_EQ(stateAfter(1, ""), 5) << "at the exit";
  EXPECT_EQ(stateAfter(1, never), 0) << "it wasn't executed";
  EXPECT_EQ(stateAfter(2, ""), 5) << "after the execution";

  // Run and the Tick after it each enter the node, and each entry adds 2.
  Run(Served(write("IncreaseValueIntService", 0, R"("key": "count", "value": 2)")));
  Tick();
  EXPECT_EQ(memory.GetValue<int>("count"), 4);
  EXPECT_EQ(memory.GetValue<float>("count"), 0) << "another type is another value";
  // The count is 4, and 4 isn't smaller than 4.
  EXPECT_EQ(Run(Node("ValueSmallerThanCondition", R"("key": "count", "value": 4)")), 'F');
  Run(Served(write("DecreaseValueIntService", 1, R"("key": "count", "value": 5)")));
  EXPECT_EQ(memory.GetValue<int>("count"), -1);
  Run(Served(write("SetValueIntService", 2, R"("key": "count", "value": 9)")));
  EXPECT_EQ(memory.GetValue<int>("count"), -1) << "numbers aren't written after an execution";
  Run(Served(write("SetRandomValueFloatService", 1, R"("key": "share", "value": )" + Range(0.5f))));
  EXPECT_EQ(memory.GetValue<float>("share"), 0.5f);

  Run(Served(write("SetPhaseService", 1, R"("phase": 1)")));
  EXPECT_EQ(Run(Node("InPhaseCondition", R"("phase": 1)")), 'S');
  EXPECT_EQ(Run(Node("NotInPhaseCondition")), 'S');
  Run(Served(write("SetPivotService", 1, R"("pivot": 2)")));
  EXPECT_EQ(Run(Node("PivotInViewCondition", R"("pivot": 2)")), 'S');
}

TEST_F(MindPartsTest, CooldownsBelongToTheirNodeOrToTheMonster) {
  const std::string cooldown = R"("cooldown": )" + Range(3);
  // Without a key the end is kept by the node and not on the blackboard. The first tick at 2 sets
  // it to 2 + 3 = 5, so the second is refused, and after Update(3) the clock is at 5 and lets it
  // through.
  Grow(Served(Node("SetCooldownService", cooldown), Node("CooldownConstraint")));
  EXPECT_EQ(Tick(), 'S');
  EXPECT_EQ(Tick(), 'F') << "has to wait";
  EXPECT_EQ(agent.EndOf("self"), 0);
  agent.Update(3);
  EXPECT_EQ(Tick(), 'S');

  // Each call starts with an end at 10 and the clock at 5. A plain cooldown of 3 overwrites that
  // with 8, though it is earlier.
  const auto endAfter = [&](std::string_view more) {
    agent.AiBlackboard().SetValue<float>(10, "cry");
    Run(Served(Node("SetCooldownService", fmt::format(R"("key": "cry", {}{})", cooldown, more))));
    return agent.EndOf("cry");
  };
  EXPECT_EQ(endAfter(""), 8);
  EXPECT_EQ(endAfter(R"(, "setCooldownType": 1)"), 10) << "the later end counts";
  // The aggressive config stretches the cooldown from 3 to 6 for an aggressiveness of 0.25, so the
  // end is 5 + 6 = 11.
  EXPECT_EQ(endAfter(R"(, "AggressiveConfig": {"enable": true, "influencyValue": 4})"), 11) << "a tame one";
  // Nothing is stored under "none", which reads as 0, so the cooldown ends at once, at 5.
  EXPECT_EQ(endAfter(R"(, "getValueFromBlackboard": true, "keyToGetValueFromBlackboard": "none")"), 5);
}

TEST_F(MindPartsTest, ChanceCanBeHeld) {
  EXPECT_EQ(
      Run(Node("RateCondition", R"("rate": 0, "aggressiveConfig": {"enable": true, "influencyValue": 9})")),
      'F');
  EXPECT_EQ(Run(Node("RateCondition")), 'S');
  agent.BeginState("bold", 1);
  // The rate itself would hardly ever succeed. While "bold" lasts, the entry for that state counts
  // in its place.
  Grow(Node("RateCondition", R"("rate": 0.0001, "rateInStates": [{"stateName": "bold"}])"));
  EXPECT_EQ(Tick(), 'S');

  const auto draws = [&](int count) {
    int successes = 0;
    for (int i = 0; i < count; ++i) successes += Tick() == 'S' ? 1 : 0;
    return successes;
  };
  Grow(Node("RateCondition", R"("rate": 0.3)"));
  // The spread of 1000 draws at 0.3 is about 14.5, so 80 leaves more than five times that to
  // chance.
  EXPECT_NEAR(draws(1000), 300, 80);
  // The hold is measured on the agent's clock, which doesn't move here, so the first draw answers
  // for all 50 ticks.
  Grow(Node("RateCondition", R"("rate": 0.5, "enableHoldDuration": true, "holdDuration": 2)"));
  EXPECT_THAT(draws(50), testing::AnyOf(0, 50));
}

TEST_F(MindPartsTest, LimitsCutOffWhatRuns) {
  // The ticks bring 0.5, 1 and 1.5 seconds. The third reaches the limit and cuts the node off, and
  // the fourth enters it with a fresh count.
  Grow(Guarded(Node("DurationConstaint", R"("durationValue": )" + Range(1.5f))));
  EXPECT_EQ((std::string{Tick(), Tick(), Tick(), Tick()}), "RRFR");
  Grow(Guarded(Node("RandomFailureConstraint", R"("delayEnableAfterEnter": )" + Range(1))));
  EXPECT_EQ((std::string{Tick(), Tick(), Tick()}), "RFR");
}

TEST_F(MindPartsTest, HearsOfHitsForAsLongAsItLives) {
  // Fails on its second tick, after 2 x 0.5 seconds. Inverted, it holds the sequence back for one
  // tick and then lets it go on to the condition.
  const std::string moment = Guarded(Node("DurationConstaint", R"("durationValue": )" + Range(1)));
  // The hit falls while the sequence is still held back, so the condition must have been listening
  // since the tree was started and not since its own turn. The second letter is R where the
  // sequence has begun again.
  const auto resultAfterHitOn = [&](Skills::Character& target, std::string_view condition) {
    Grow(Parents("Sequence", {Node("Invert", R"("child": )" + moment), Node(condition)}));
    Tick();
    Hit(target);
    std::string results{Tick()};
    return results + Tick();
  };
  EXPECT_EQ(resultAfterHitOn(monster, "BehitCondition"), "SR");
  EXPECT_EQ(resultAfterHitOn(hero, "BehitCondition"), "FR");
  agent.SetTarget(&hero.Entity());
  EXPECT_EQ(resultAfterHitOn(hero, "TargetBehitCondition"), "RS") << "it waits for a tick";

  Grow(Guarded(Node("NoBehitConstraint")));
  EXPECT_EQ(Tick(), 'R');
  Hit(hero);
  EXPECT_EQ(Tick(), 'R');
  Hit(monster);
  EXPECT_EQ(Tick(), 'F');
  // Entering the node again forgets the hit that ended it.
  EXPECT_EQ(Tick(), 'R') << "an earlier hit doesn't count";

  Grow(
      Node("Holder",
           fmt::format(R"("Services": [{}, {}])",
                       Node("SetStateWhenBehitService", R"("stateName": "hurt", "stateDuration": 3)"),
                       Node("DecreaseCooldownWhenBeHitService", R"("stateName": "cry", "valuePerHit": 1)"))));
  // Less than one hit takes off: 0.5 - 1 stops at 0 and doesn't go below. "hurt" begins at 2 and
  // so ends at 5.
  agent.AiBlackboard().SetValue<float>(0.5f, "cry");
  Tick();
  EXPECT_EQ(agent.EndOf("hurt"), 0);
  Hit(monster);
  Tick();
  EXPECT_EQ(agent.EndOf("hurt"), 5);
  EXPECT_EQ(agent.EndOf("cry"), 0);

  // WeightedRandom starts its children each time it is entered, so the condition is started twice.
  // The event must be empty even then, once the tree is gone.
  Grow(Parents("WeightedRandom", {Node("BehitCondition")}));
  Tick();
  Tick();
  tree.reset();
  EXPECT_TRUE(damageSystem->entityBeHitEventHandler.IsEmpty());
}

TEST_F(MindPartsTest, AnswersAboutTheTargetNeedOne) {
  const std::string nearby =
      R"("_attackRangeInfo": {"_randomValue": {"sizeX": )" + Range(5) + R"(, "sizeY": )" + Range(3) + "}}";
  const std::string abouts[] = {Node("TargetInRangeCondition", nearby),
                                Node("TargetOutOfRangeCondition", nearby), Node("TargetBehindCondition")};
  // The letters answer in range, out of range and behind. Without a target each of them is F, so
  // out of range isn't simply the opposite of in range.
  const auto answers = [&] {
    std::string results;
    for (const std::string& about : abouts) results += Run(about);
    return results;
  };
  EXPECT_EQ(answers(), "FFF");
  EXPECT_EQ(Run(Guarded(Node("NoTargetInRangeConstraint"))), 'F')
      << "it needn't be after the hero to see him";
  // The hero is 4 away and the view ends at 3. A search that fails leaves the target unset.
  EXPECT_EQ(Run(Node("FoundTargetCondition", R"("viewRange": {"_checkViewRange": true, "_viewRange": 3})")),
            'F');
  EXPECT_EQ(agent.Target(), nullptr);
  EXPECT_EQ(Run(Node("FoundTargetCondition")), 'S');
  EXPECT_EQ(agent.Target(), &hero.Entity());
  EXPECT_EQ(answers(), "SFF");
  MovementOf(monster).SetFacingDirection(Direction::Left);
  EXPECT_EQ(answers(), "SFS") << "behind it, but near";
  // The distance grows from 4 to 6, past the reach of 5.
  MovementOf(hero).ForceSetPosition({4, 0, 0});
  EXPECT_EQ(answers(), "FSS");

  hero.Entity().Delete();
  // The deletion takes effect with the next frame.
  RunFrames(1);
  EXPECT_EQ(answers(), "FFF");
  EXPECT_EQ(Run(Node("NotFoundTargetCondition")), 'S');
}

TEST_F(MindPartsTest, KnowsItsBodyAndItsPlace) {
  const struct {
    std::string node;
    std::string results;  // at the left wall, in the middle, and high up at the right wall
  } cases[] = {
      {Node("NearLeftWallCondition"), "SFF"},
      {Node("NearRightWallCondition"), "FFS"},
      {Node("NearWallCondition"), "SFS"},
      {Node("FaceToWallNearCondition"), "FSS"},
      {Node("FarAwayFromSpawnCondition", R"("distance": )" + Range(3)), "SFS"},
      {Node("NearSpawnPosition", R"("distance": )" + Range(3)), "FSF"},
      {Node("PositionYHigherThanCondition"), "FFS"},
      {Node("PositionYLowerThanCondition"), "SSF"},
      {Node("RotationHigherThanCondition", R"("rotateZ": )" + Range(1)), "FFF"},
      {Node("HpDropdownCondition", R"("dropUnderValue": )" + Range(0.5f)), "FFF"},
      {Node("HasAllianceAroundCondition"), "FFF"},
  };
  for (const auto& [node, results] : cases) {
    std::string found;
    // The monster joined at -2, 0 and faces right. The middle is about 2 from there, within the 3
    // of the spawn nodes, and the walls are far outside. At the left wall it has its back to the
    // wall, so FaceToWallNearCondition fails there.
    for (const glm::vec2 place : {glm::vec2(-19.5f, 0.5f), glm::vec2(0, 0.5f), glm::vec2(19.5f, 5)}) {
      MovementOf(monster).ForceSetPosition({place, 0});
      found += Run(node);
    }
    EXPECT_EQ(found, results) << node;
  }
  // The loop left the monster at 19.5, so this ally is beside it. The hero was near in the middle
  // and didn't count, being of another group.
  Add({.position = {19, 0}});
  RunFrames(1);
  monster.Entity().Require<HealthComponent>().SetHealth(50);
  EXPECT_EQ(Run(Node("HasAllianceAroundCondition")), 'S');
  EXPECT_EQ(Run(Node("HpDropdownCondition", R"("dropUnderValue": )" + Range(0.5f))), 'S');
}

}  // namespace
