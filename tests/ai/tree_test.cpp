/*
 * Runs small trees tick by tick and compares their results and the order of what happens inside
 * them. Probe, Watcher and Guard stand in for an action, a service and a constraint, and write
 * into one shared string, so their notes show who came first. Results builds, starts and ticks a
 * tree, and TakeNotes empties the string for the next step. The last tests turn to the asset and
 * the agent: separate trees from one asset, text that can't be read, and a node that fails with an
 * error.
 */
#include <gmock/gmock.h>

#include "ai/agent.h"
#include "ai/tree/ai_asset.h"
#include "support/behaviour_text.h"
#include "support/skirmish_test.h"

namespace {

using namespace BehaviourText;
using AISystem::NodeStatus;

// Does as it is told: each letter of its script is the result of one run, and the last one stays. It notes
// what happens to it.
class Probe final : public AISystem::Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Probe";
  // Static, because the trees make their own nodes from text and a test has no hold on them. It
  // outlives a test and has to be cleared for the next.
  static inline std::string notes;

  // The base class has to list its members too, or settings such as Enable and Weight wouldn't
  // reach a probe.
  void Members(Engine::MemberList& members) override {
    Action::Members(members);
    members("script", script);
    members("id", id);
  }
  void OnStart(AISystem::AIAgent&) override { Note("start"); }
  void OnEnter(AISystem::AIAgent&) override { Note("enter"); }
  void OnExit(AISystem::AIAgent&) override { Note("exit"); }
  NodeStatus OnExecute(AISystem::AIAgent&, float) override {
    Note("run");
    // runs isn't set back when the node is entered again, so the script goes on across entries:
    // "RS" gives R, S, S. The script needs at least one letter, and a letter other than S or F
    // means running.
    const char result = script[std::min(runs++, script.size() - 1)];
    return result == 'S' ? NodeStatus::Success : result == 'F' ? NodeStatus::Failure : NodeStatus::Running;
  }

 private:
  void Note(std::string_view what) const { notes += fmt::format("{}{} ", id, what); }

  std::string script = "R";
  std::string id;
  std::size_t runs = 0;
};

class Watcher final : public AISystem::Service {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Watcher";

  void OnStart(AISystem::AIAgent&, AISystem::AINode&) override { Probe::notes += "service:start "; }
  void OnEnter(AISystem::AIAgent&, AISystem::AINode&) override { Probe::notes += "service:enter "; }
  void OnExecute(AISystem::AIAgent&, AISystem::AINode&, float) override { Probe::notes += "service:run "; }
  void OnExit(AISystem::AIAgent&, AISystem::AINode&) override { Probe::notes += "service:exit "; }
};

class Guard final : public AISystem::Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Guard";

  void Members(Engine::MemberList& members) override {
    Constraint::Members(members);
    members("passes", passes);
  }
  void OnStart(AISystem::AIAgent&, AISystem::AINode&) override { Probe::notes += "guard:start "; }
  bool Evaluate(AISystem::AIAgent&, AISystem::AINode&, float) override {
    Probe::notes += "guard ";
    // With 2 it passes twice and fails from the third time on. The default 0 fails at once.
    return passes-- > 0;
  }

 private:
  int passes = 0;  // so often
};

class TreeTest : public SkirmishTest {
 protected:
  // The node types have to be known before a text that names them is read.
  TreeTest() {
    Engine::RecordTypes<AISystem::AINode>::Add<Probe>();
    Engine::RecordTypes<AISystem::Service>::Add<Watcher>();
    Engine::RecordTypes<AISystem::Constraint>::Add<Guard>();
    Probe::notes.clear();
  }

  static std::string Does(std::string_view script, std::string_view id = "") {
    return Node("Probe", fmt::format(R"("script": "{}", "id": "{}")", script, id));
  }

  // One letter for each tick, as an agent runs the tree.
  std::string Results(const std::string& child, int ticks) {
    // With 0 ticks the tree is started and not yet run.
    tree = Asset(child).CreateRuntimeTree(1);
    tree->root.Start(agent);
    std::string results;
    for (int i = 0; i < ticks; ++i) results += Tick();
    return results;
  }
  char Tick() {
    // A tree that has ended, or hasn't run yet, is reset before the run. A running one must not
    // be, or it would begin anew instead of being resumed.
    if (tree->root.Status() != NodeStatus::Running) tree->root.OnReset();
    return "FSRN"[static_cast<int>(tree->root.Run(agent, 0.1f))];
  }
  static std::string TakeNotes() { return std::exchange(Probe::notes, ""); }

  std::unique_ptr<AISystem::BehaviourTree> tree;
  Skills::Character& monster = Add({});
  AISystem::AIAgent agent{monster.Entity(), nullptr, *world, 1};
};

TEST_F(TreeTest, ANodeIsEnteredGuardedExecutedAndLeft) {
  // The first guard lets two ticks pass and fails on the third. The disabled one is started and
  // asked as well, but its answer doesn't count: with 0 passes it would otherwise stop the first
  // tick.
  const std::string attachments =
      fmt::format(R"("Services": [{}], "Constraints": [{}, {}])", Node("Watcher"),
                  Node("Guard", R"("passes": 2)"), Node("Guard", R"("Enable": false)"));
  EXPECT_EQ(Results(Node("NodeGroup", attachments + R"(, "child": )" + Does("R")), 1), "R");
  EXPECT_EQ(TakeNotes(),
            "start service:start guard:start guard:start service:enter guard guard enter run service:run ");
  EXPECT_EQ(Tick(), 'R');
  EXPECT_EQ(TakeNotes(), "guard guard run service:run ") << "a running node isn't entered again";
  // The first guard fails, so the second isn't asked, which is why there is a single "guard" in
  // the notes.
  EXPECT_EQ(Tick(), 'F');
  EXPECT_EQ(TakeNotes(), "guard exit service:exit ") << "cut off, it takes along what runs below it";
}

TEST_F(TreeTest, CompositesAndDecoratorsCombineWhatIsBelowThem) {
  // The child follows directly, so members has to be empty or end with a comma.
  const auto with = [](std::string_view type, const std::string& members, const std::string& child) {
    return Node(type, members + R"("child": )" + child);
  };
  // Finished children keep their result here. With the default they are started again, and the
  // same F and S go on running in the table.
  const auto parallel = [&](std::string_view switches, const std::string& a, const std::string& b) {
    return Node("Parallel", fmt::format(R"("resetChildWhenChildFinish": false, {} "children": [{}, {}])",
                                        switches, a, b));
  };
  const std::string twice = R"("repeatCount": {"minValue": 2, "maxValue": 2}, )";
  const std::string disabled = Node("Probe", R"("Enable": false)");
  // There is one letter per tick, and a finished tree begins again: Repeat with a count of 2 runs
  // for two ticks, succeeds on the third and starts over, "RRSRRS". A count of 1.5 acts as 1, and
  // -1 has no end. Limiter counts successes: of "SFSS" it lets S, F and S through and refuses the
  // fourth run, as two have succeeded.
  const struct {
    std::string tree, results;
  } cases[] = {
      {Node("Selector"), "SS"},
      {Parents("Selector", {Does("F"), Does("F")}), "FF"},
      {Parents("Selector", {Does("F"), Does("RS")}), "RS"},
      {Parents("Selector", {disabled, Does("S")}), "SS"},
      {Node("Sequence"), "SS"},
      {Parents("Sequence", {Does("S"), Does("RF")}), "RF"},
      {Parents("Sequence", {Node("FoundTargetCondition", R"("Enable": false)"), Does("R")}), "RR"},
      {Parents("Parallel", {Does("F"), Does("S")}), "RRR"},
      {parallel("", Does("F"), Does("S")), "FF"},
      {parallel(R"("SucceedOnAny": true,)", Does("F"), Does("S")), "SS"},
      {parallel(R"("SucceedOnAny": true, "FailOnTie": true,)", Does("F"), Does("S")), "FF"},
      {parallel("", Does("S"), Does("RS")), "RS"},
      {Parents("Random", {disabled, Does("F")}), "FF"},
      {Parents("Random", {disabled}), "SS"},
      {Parents("WeightedRandom", {Does("F")}), "SS"},
      {with("NodeGroup", "", Does("RF")), "RF"},
      {with("AlwaysFail", "", Does("RS")), "RF"},
      {with("AlwaysSucceed", "", Does("RF")), "RS"},
      {with("Invert", "", Does("RFS")), "RSF"},
      {Node("Invert"), "S"},
      {with("Limiter", R"("maxExecutions": 2, )", Does("SFSS")), "SFSF"},
      {with("Limiter", "", Does("S")), "F"},
      {with("Repeat", twice, Does("S")), "RRSRRS"},
      {with("Repeat", R"("repeatCount": {"minValue": 1.5, "maxValue": 1.5}, )", Does("S")), "RSRS"},
      {with("Repeat", twice, Does("SF")), "RF"},
      {with("RepeatUntilSuccess", twice, Does("SFFS")), "RRRS"},
      {with("RepeatUntilSuccess", R"("getValueFromBlackboard": true, )", Does("S")), "FF"},
      {with("RepeatUntilSuccess", R"("repeatCount": {"minValue": -1, "maxValue": -1}, )", Does("S")), "RRR"},
      {with("RepeatForever", "", Does("SF")), "RRR"},
      {with("UntilFailure", "", Does("RSF")), "RRF"},
      {with("UntilSuccess", "", Does("RFS")), "RRS"},
  };
  for (const auto& [text, results] : cases)
    EXPECT_EQ(Results(text, static_cast<int>(results.size())), results) << text;
}

TEST_F(TreeTest, WhatRunsIsResumedAndNotWhatCameBefore) {
  // The failed first child isn't asked again while the second runs, so "arun" appears once in
  // three ticks.
  Results(Parents("Selector", {Does("F", "a"), Does("RRS", "b")}), 3);
  EXPECT_EQ(TakeNotes(), "astart bstart aenter arun aexit benter brun brun brun bexit ");
}

TEST_F(TreeTest, WhoeverEndsEndsWhatRunsBelowIt) {
  const auto decorated = [](std::string_view decorator) {
    // One text serves both decorators; maxExecutions matters to Limiter alone.
    return Node(decorator, R"("maxExecutions": 1, "child": )" + Does("R", "a"));
  };
  for (const std::string_view decorator : {"NodeGroup", "Limiter"}) {
    // On the second tick the other child fails, which ends the Parallel while "a" is still
    // running. "a" has to get its exit through the decorator above it.
    Results(Node("Parallel", fmt::format(R"("resetChildWhenChildFinish": false, "children": [{}, {}])",
                                         decorated(decorator), Does("RF"))),
            2);
    EXPECT_EQ(TakeNotes(), "astart start aenter arun enter run arun run exit aexit ") << decorator;
  }
}

TEST_F(TreeTest, WeightsShareOutTheChances) {
  Results(
      Parents("WeightedRandom",
              {Node("Probe", R"("Weight": 0.2, "script": "S", "id": "a")"),
               Node("Probe", R"("GetWeightFromnkey": true, "KeyGetWeight": "b", "script": "S", "id": "b")")}),
      0);
  EXPECT_EQ(TakeNotes(), "") << "its children start when it is entered";
  // Set after the tree was started, so the weight has to be read when the node is entered.
  agent.AiBlackboard().SetValue<float>(0.3f, "b");
  std::map<std::string, int> runs;
  // The weights are 0.2 and 0.3, and the missing 0.5 goes to no child at all, which still counts
  // as a success. So 2000 ticks give about 400, 600 and 1000. The spreads are near 18, 20 and 22,
  // far below the margins.
  for (int i = 0; i < 2000; ++i) {
    EXPECT_EQ(Tick(), 'S');
    // The notes are taken after each tick, so a key tells of exactly one choice.
    ++runs[TakeNotes()];
  }
  EXPECT_NEAR(runs["astart bstart aenter arun aexit "], 400, 100);
  EXPECT_NEAR(runs["astart bstart benter brun bexit "], 600, 100);
  EXPECT_NEAR(runs["astart bstart "], 1000, 120);
}

TEST_F(TreeTest, EveryMonsterHasATreeOfItsOwn) {
  const AISystem::AIAsset asset = Asset(Does("RS"), R"("AggressiveValue": 0.3, "Title": "unknown", )");
  const auto one = asset.CreateRuntimeTree(1);
  const auto other = asset.CreateRuntimeTree(0.5f);
  EXPECT_EQ(one->aggressiveValue, 1) << "the monster's counts";
  EXPECT_EQ(one->root.Run(agent, 0), NodeStatus::Running);
  EXPECT_EQ(one->root.Run(agent, 0), NodeStatus::Success);
  EXPECT_EQ(other->root.Status(), NodeStatus::None);
  // Had the two shared a probe, its script would be at its end by now and give S.
  EXPECT_EQ(other->root.Run(agent, 0), NodeStatus::Running);
}

TEST_F(TreeTest, ATreeThatCannotBeReadIsLoggedAndStandsStill) {
  const std::string texts[] = {R"({"Name": "no type"})", R"({"__type__": "Nobody", "__value__": {}})",
                               Node("Sequence", R"("children": [null])")};
  for (const std::string& broken : texts) {
    // A broken text still gives a tree that can be ticked. The single log entry for two ticks
    // shows that the error is told when the text is read and not on each run.
    EXPECT_EQ(Results(broken, 2), "SS");
    EXPECT_EQ(TakeLog().size(), 1u) << broken;
  }
}

TEST_F(TreeTest, AFailureEndsTheTickButNotTheMind) {
  // The monster has no buttons for ComboAttack to press, so that node fails with an error in the
  // middle of the sequence.
  const std::string needsButtons = Parents("Sequence", {Does("S", "a"), Node("ComboAttack"), Does("S", "b")});
  const AISystem::AIAsset asset = Asset(needsButtons);
  AISystem::AIAgent mind(monster.Entity(), &asset, *world, 1);
  mind.Start();
  // Drops the notes of the start, so that what follows belongs to the updates.
  TakeNotes();
  mind.Update(0.5f);
  EXPECT_EQ(TakeNotes(), "aenter arun aexit ");
  mind.Update(0.5f);
  EXPECT_EQ(TakeNotes(), "aenter arun aexit ") << "it starts from the root again";
  // The clock goes on through both failed updates: 0.5 + 0.5.
  EXPECT_EQ(mind.GetLifeTime(), 1);
  EXPECT_EQ(TakeLog().size(), 2u);
}

}  // namespace
