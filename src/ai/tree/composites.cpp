/*
 * Chooses which children a tick reaches and makes one result of theirs. AINode::Run calls OnEnter
 * when a node isn't already running, then OnExecute, and OnExit once the result is no longer
 * Running. What must last from tick to tick, an index or the chosen child, is therefore set in
 * OnEnter. Parallel keeps nothing of the kind and goes by its children's own statuses.
 */
#include "ai/tree/composites.h"

#include "engine/core/random.h"
#include "engine/json/member_list.h"

namespace AISystem {

// A running child returns before currentChild moves, so the next tick goes on with it and doesn't
// ask the earlier ones again. Without children the result is Success.
NodeStatus Selector::OnExecute(AIAgent& agent, float deltaTime) {
  NodeStatus result = NodeStatus::Success;
  for (; currentChild < children.size(); ++currentChild) {
    result = children[currentChild]->Run(agent, deltaTime);
    if (result != NodeStatus::Failure) return result;
  }
  return result;
}

NodeStatus Sequence::OnExecute(AIAgent& agent, float deltaTime) {
  for (; currentChild < children.size(); ++currentChild) {
    const NodeStatus result = children[currentChild]->Run(agent, deltaTime);
    if (result != NodeStatus::Success) return result;
  }
  return NodeStatus::Success;
}

// ---- parallel ----

void Parallel::Members(Engine::MemberList& members) {
  Composite::Members(members);
  members("resetChildWhenChildFinish", resetChildWhenChildFinish);
  members("FailOnAny", failOnAny);
  members("SucceedOnAny", succeedOnAny);
  members("FailOnTie", failOnTie);
}

NodeStatus Parallel::OnExecute(AIAgent& agent, float deltaTime) {
  std::size_t failures = 0;
  std::size_t successes = 0;
  for (const auto& child : children) {
    const NodeStatus result = RunUnlessFinished(*child, agent, deltaTime);
    if (result == NodeStatus::Failure) ++failures;
    if (result == NodeStatus::Success) ++successes;
  }
  return resetChildWhenChildFinish ? NodeStatus::Running : Combine(failures, successes);
}

// A finished child reports its old status instead of running. With the reset switch on it sits out
// this one tick and runs again in the next.
NodeStatus Parallel::RunUnlessFinished(AINode& child, AIAgent& agent, float deltaTime) const {
  const NodeStatus before = child.Status();
  if (before == NodeStatus::Running || before == NodeStatus::None) return child.Run(agent, deltaTime);
  if (resetChildWhenChildFinish) child.OnReset();
  return before;
}

// With three children and the default switches, one failure gives Failure at once, while two
// successes beside a running child give Running. No children count as all having succeeded.
NodeStatus Parallel::Combine(std::size_t failures, std::size_t successes) const {
  const bool fails = failOnAny && failures > 0;
  const bool succeeds = succeedOnAny && successes > 0;
  if (fails && succeeds) return failOnTie ? NodeStatus::Failure : NodeStatus::Success;
  if (succeeds || successes == children.size()) return NodeStatus::Success;
  if (fails || failures == children.size()) return NodeStatus::Failure;
  return NodeStatus::Running;
}

// ---- chance ----

void Random::OnEnter(AIAgent&) {
  const auto isEnabled = [](const auto& child) { return child->Enable(); };
  const auto candidates = static_cast<int>(std::count_if(children.begin(), children.end(), isEnabled));
  chosenChild = nullptr;
  if (candidates == 0) return;
  int toPass = Engine::Random::Current().Range(0, candidates);
  for (const auto& child : children) {
    // Only enabled children lower toPass. With the second of three disabled and toPass at 1, the
    // first lowers it to 0, the second is skipped and the third is chosen.
    if (isEnabled(child) && toPass-- == 0) chosenChild = child.get();
  }
}

NodeStatus Random::OnExecute(AIAgent& agent, float deltaTime) {
  return chosenChild == nullptr ? NodeStatus::Success : chosenChild->Run(agent, deltaTime);
}

void Random::OnExit(AIAgent& agent) {
  if (chosenChild != nullptr) chosenChild->ForceExit(agent);
}

void WeightedRandom::OnEnter(AIAgent& agent) {
  // OnStart doesn't pass the start on in this class, so it happens here. It also sets the count of
  // a Limiter below back to 0 at each entry.
  for (const auto& child : children) child->Start(agent);
  chosenChild = Pick(agent);
}

// With weights 0.2 and 0.5, a draw of 0.6 leaves 0.4 after the first child and takes the second. A
// draw of 0.8 takes neither, and OnExecute makes Success of the null. A disabled child keeps its
// share.
AINode* WeightedRandom::Pick(const AIAgent& agent) const {
  float left = Engine::Random::Current().Value();
  for (const auto& child : children) {
    const float share = child->Weight(agent);
    if (left < share) return child.get();
    left -= share;
  }
  return nullptr;
}

void WeightedRandom::OnExit(AIAgent& agent) {
  Random::OnExit(agent);
  Composite::OnExit(agent);
}

}  // namespace AISystem
