/*
 * Wraps one child and changes its result, or how often it runs. Running is passed up as it is, so
 * that a child which needs several ticks isn't cut off. The repeating kinds go through
 * Decorator::RunAgain, which resets a finished child first, and they run it at most once per tick,
 * returning Running between rounds. Counters are set in OnEnter if they belong to one entry, and
 * in OnStart if they must outlast it.
 */
#include "ai/tree/decorators.h"

#include "ai/agent.h"
#include "ai/battle_queries.h"
#include "engine/json/member_list.h"
#include "foundation/text/integer_extension.h"

namespace AISystem {

NodeStatus NodeGroup::OnExecute(AIAgent& agent, float deltaTime) {
  return child == nullptr ? NodeStatus::Success : child->Run(agent, deltaTime);
}

// ---- another result ----

NodeStatus AlwaysFail::OnExecute(AIAgent& agent, float deltaTime) {
  const bool isRunning = child != nullptr && child->Run(agent, deltaTime) == NodeStatus::Running;
  return isRunning ? NodeStatus::Running : NodeStatus::Failure;
}

NodeStatus AlwaysSucceed::OnExecute(AIAgent& agent, float deltaTime) {
  const bool isRunning = child != nullptr && child->Run(agent, deltaTime) == NodeStatus::Running;
  return isRunning ? NodeStatus::Running : NodeStatus::Success;
}

// Without a child there is nothing to turn round, and the result is a plain Success.
NodeStatus Invert::OnExecute(AIAgent& agent, float deltaTime) {
  if (child == nullptr) return NodeStatus::Success;
  const NodeStatus result = child->Run(agent, deltaTime);
  if (result == NodeStatus::Success) return NodeStatus::Failure;
  return result == NodeStatus::Failure ? NodeStatus::Success : result;
}

// ---- so many times ----

void Limiter::Members(Engine::MemberList& members) {
  Decorator::Members(members);
  members("maxExecutions", maxExecutions);
}

// The count is cleared here and not in OnEnter, because it has to add up over many entries.
void Limiter::OnStart(AIAgent& agent) {
  Decorator::OnStart(agent);
  numberOfExecutions = 0;
}

NodeStatus Limiter::OnExecute(AIAgent& agent, float deltaTime) {
  // The limit is checked before the child runs, so a maxExecutions of 2 lets two successes through
  // and fails from then on. At the default of 0 the child never runs.
  if (child == nullptr || numberOfExecutions >= maxExecutions) return NodeStatus::Failure;
  return child->Run(agent, deltaTime);
}

void Limiter::OnExit(AIAgent& agent) {
  Decorator::OnExit(agent);
  // Run stores the result in status before it calls OnExit, so this sees how the run ended. A node
  // cut off from above still has Running there and isn't counted.
  if (status == NodeStatus::Success) ++numberOfExecutions;
}

void Repeat::Members(Engine::MemberList& members) {
  Decorator::Members(members);
  members("repeatCount", repeatCount);
}

void Repeat::OnEnter(AIAgent&) {
  currentIteration = 0;
  // Drawn once per entry. OnExecute reads the same value back in every tick, so the goal doesn't
  // shift between rounds.
  repeatCount.GenerateValue();
}

// It takes a run of its own to see that a whole count has been reached.
NodeStatus Repeat::OnExecute(AIAgent& agent, float deltaTime) {
  const float count = repeatCount.GetValue();
  if (child == nullptr || count <= static_cast<float>(currentIteration)) return NodeStatus::Success;
  const NodeStatus result = RunAgain(agent, deltaTime);
  if (result != NodeStatus::Success) return result;
  ++currentIteration;
  // With a count of 2, the second success still gives Running and the check at the top ends it a
  // tick later. With 1.5, the second success makes currentIteration 2, which is past the count,
  // and ends it at once.
  return count >= static_cast<float>(currentIteration) ? NodeStatus::Running : NodeStatus::Success;
}

void RepeatUntilSuccess::Members(Engine::MemberList& members) {
  Decorator::Members(members);
  members("repeatCount", repeatCount);
  members("getValueFromBlackboard", getValueFromBlackboard);
  members("keyToGetValueFromBlackboard", keyToGetValueFromBlackboard);
}

void RepeatUntilSuccess::OnEnter(AIAgent& agent) {
  currentIteration = 0;
  rpCount = IntegerExtension::ToInt(repeatCount.GenerateValue());
  // The blackboard's value takes the place of the drawn one, and it is read only on entry, so
  // later changes to the key don't count until the next.
  if (getValueFromBlackboard) rpCount = agent.AiBlackboard().GetValue<int>(keyToGetValueFromBlackboard);
}

NodeStatus RepeatUntilSuccess::OnExecute(AIAgent& agent, float deltaTime) {
  if (rpCount == 0) return NodeStatus::Failure;
  // A negative rpCount ends up here at once, as 0 is already above it, and so does a missing
  // child. Such a node runs until a constraint fails or it is left from above.
  if (child == nullptr || currentIteration >= rpCount) return NodeStatus::Running;
  if (RunAgain(agent, deltaTime) == NodeStatus::Success) ++currentIteration;
  return currentIteration < rpCount ? NodeStatus::Running : NodeStatus::Success;
}

// ---- until something happens ----

NodeStatus RepeatForever::OnExecute(AIAgent& agent, float deltaTime) {
  // The child's result is dropped, so only a failing constraint or a parent can end this node.
  if (child != nullptr) RunAgain(agent, deltaTime);
  return NodeStatus::Running;
}

NodeStatus UntilFailure::OnExecute(AIAgent& agent, float deltaTime) {
  if (child == nullptr) return NodeStatus::Success;
  // A success only means another round. RunAgain resets the child at the start of the next tick.
  return RunAgain(agent, deltaTime) == NodeStatus::Failure ? NodeStatus::Failure : NodeStatus::Running;
}

NodeStatus UntilSuccess::OnExecute(AIAgent& agent, float deltaTime) {
  if (child == nullptr) return NodeStatus::Success;
  return RunAgain(agent, deltaTime) == NodeStatus::Success ? NodeStatus::Success : NodeStatus::Running;
}

NodeStatus UntilCanInput::OnExecute(AIAgent& agent, float) {
  return BattleUtils::IsAvailableInputMove(agent.Self()) ? NodeStatus::Success : NodeStatus::Running;
}

}  // namespace AISystem
