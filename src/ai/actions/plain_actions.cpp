/*
 * Implements the nodes that press no button themselves: waiting, logging and running a nested
 * tree. The nested tree is looked up on loading, created in OnStart, and from then on gets this
 * node's resets, runs and exits passed on.
 */
#include "ai/actions/plain_actions.h"

#include "ai/tree/ai_asset.h"
#include "foundation/dlog.h"

namespace AISystem {

void Wait::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("duration", duration);
}

void Wait::OnEnter(AIAgent&) {
  // Drawn anew at each entry and then fixed until the next.
  duration.GenerateValue();
  time = 0;
}

NodeStatus Wait::OnExecute(AIAgent&, float deltaTime) {
  // A wait of 0 succeeds whatever the time step, even if that is 0.
  if (duration.GetValue() == 0) return NodeStatus::Success;
  time += deltaTime;
  return time >= duration.GetValue() ? NodeStatus::Success : NodeStatus::Running;
}

void DebugLog::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("m_level", level);
  members("m_message", message);
}

NodeStatus DebugLog::OnExecute(AIAgent&, float) {
  if (level == LogLevel::Info) DLog::Log(message);
  if (level == LogLevel::Warning) DLog::LogWarning(message);
  if (level == LogLevel::Error) DLog::LogError(message);
  // Succeeds at once, whatever the level.
  return NodeStatus::Success;
}

// ---- another tree ----

RunBehaviour::~RunBehaviour() = default;

void RunBehaviour::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("behaviourTreeID", behaviourTreeID);
}

void RunBehaviour::OnAfterDeserialize(const AIAsset& asset, const BehaviourTree& tree) {
  Action::OnAfterDeserialize(asset, tree);
  behaviourTreeAsset = asset.GetSubtreeAsset(behaviourTreeID);
}

void RunBehaviour::OnStart(AIAgent& agent) {
  // Without an asset no tree is created, and OnExecute fails.
  if (behaviourTreeAsset == nullptr) return;
  behaviourTree = behaviourTreeAsset->CreateRuntimeTree(1);
  behaviourTree->root.Start(agent);
}

void RunBehaviour::OnReset() {
  Action::OnReset();
  if (behaviourTree != nullptr) behaviourTree->root.OnReset();
}

NodeStatus RunBehaviour::OnExecute(AIAgent& agent, float deltaTime) {
  return behaviourTree == nullptr ? NodeStatus::Failure : behaviourTree->root.Run(agent, deltaTime);
}

void RunBehaviour::OnExit(AIAgent& agent) {
  // Passes the exit on, so that nodes still running inside the nested tree can clean up.
  if (behaviourTree != nullptr) behaviourTree->root.ForceExit(agent);
}

}  // namespace AISystem
