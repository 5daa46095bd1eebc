/*
 * Holds the life cycle that all nodes share. Once the tree has been read, OnAfterDeserialize hands
 * it down to the parts, and Start then goes through the nodes before the first run. Each tick
 * comes in through Run, which enters the node if it isn't running, asks its constraints, executes
 * it and its services, and leaves it when it is done. Composites and decorators pass start, reset
 * and exit on to their children, so each of these reaches the whole branch. The status field
 * carries the state from one tick to the next.
 */
#include "ai/tree/node.h"

#include "ai/agent.h"
#include "ai/tree/behaviour_tree.h"
#include "engine/json/member_list.h"
#include "foundation/not_null_reference.h"

namespace AISystem {
namespace {

// None doesn't count as finished, as such a node has no result to clear.
bool HasFinished(NodeStatus status) { return status == NodeStatus::Success || status == NodeStatus::Failure; }

// A list in a file may have a null in it.
template <class Part>
void Prepare(const std::vector<std::unique_ptr<Part>>& parts, const AIAsset& asset,
             const BehaviourTree& tree) {
  for (const auto& part : parts) {
    NotNullReference::Check(part, "A part of a behaviour tree");
    part->OnAfterDeserialize(asset, tree);
  }
}

}  // namespace

// ---- constraints and services ----

void Constraint::Members(Engine::MemberList& members) {
  members("IsExpanded", isExpanded);
  members("Enable", enable);
}

void Constraint::Enter(AIAgent& agent, AINode& node) {
  // Set before OnEnter, so that GetCurrentResult doesn't give the outcome of an earlier entry
  // until Check has run.
  result = true;
  OnEnter(agent, node);
}

bool Constraint::Check(AIAgent& agent, AINode& node, float deltaTime) {
  const bool passes = Evaluate(agent, node, deltaTime);
  result = passes || !enable;
  return result;
}

void Service::Members(Engine::MemberList& members) { members("isExpanded", isExpanded); }

void Service::OnAfterDeserialize(const AIAsset&, const BehaviourTree& tree) { behaviourTree = &tree; }

// Read through the pointer at each call, so a change to the tree's value shows at once. Before
// OnAfterDeserialize it is 0.
float Service::GetAggressiveValue() const {
  return behaviourTree == nullptr ? 0 : behaviourTree->aggressiveValue;
}

// ---- every node ----

void AINode::Members(Engine::MemberList& members) {
  members("Position", position);
  members("Name", name);
  members("Breakpoint", breakpoint);
  members("Weight", weight);
  members("GetWeightFromnkey", getWeightFromKey);
  members("KeyGetWeight", keyGetWeight);
  members("Constraints", constraints);
  members("Services", services);
  members("Enable", enable);
}

void AINode::OnAfterDeserialize(const AIAsset& asset, const BehaviourTree& tree) {
  behaviourTree = &tree;
  Prepare(constraints, asset, tree);
  Prepare(services, asset, tree);
}

void AINode::Start(AIAgent& agent) {
  OnStart(agent);
  for (const auto& service : services) service->OnStart(agent, *this);
  for (const auto& constraint : constraints) constraint->OnStart(agent, *this);
}

NodeStatus AINode::Run(AIAgent& agent, float deltaTime) {
  // A disabled node is neither entered nor left, and its stored status stays as it was. A parent
  // has to go by the value returned here, not by Status().
  if (!enable) return StatusOnDisable();
  // A finished node is entered again just like one that was reset. Only Running means that the
  // last entry still holds.
  if (status != NodeStatus::Running) Enter(agent);

  if (CheckConstraints(agent, deltaTime)) {
    status = OnExecute(agent, deltaTime);
    // Services also work in the tick in which the node finishes, but not in one in which a
    // constraint fails.
    for (const auto& service : services) service->OnExecute(agent, *this, deltaTime);
    if (status == NodeStatus::Running) return status;
  } else {
    // This also stops a node that was in the middle of its work. The Exit below then leaves its
    // running children.
    status = NodeStatus::Failure;
  }

  // The status must be stored by now, because OnExit may read it, as Limiter does to count
  // successes.
  Exit(agent);
  return status;
}

// Comes before the constraints are checked, so services get OnEnter and OnExit even when a
// constraint refuses the node in the same tick.
void AINode::Enter(AIAgent& agent) {
  OnEnter(agent);
  for (const auto& constraint : constraints) constraint->Enter(agent, *this);
  for (const auto& service : services) service->OnEnter(agent, *this);
}

bool AINode::CheckConstraints(AIAgent& agent, float deltaTime) {
  const auto passes = [&](const auto& constraint) { return constraint->Check(agent, *this, deltaTime); };
  // Stops at the first constraint that fails. Those after it aren't evaluated in this tick and
  // keep their earlier result, so their order matters. A node without constraints passes.
  return std::all_of(constraints.begin(), constraints.end(), passes);
}

void AINode::Exit(AIAgent& agent) {
  OnExit(agent);
  for (const auto& constraint : constraints) constraint->OnExit(agent, *this);
  for (const auto& service : services) service->OnExit(agent, *this);
}

// The status stays, so that who is cut off from above goes on with its next run unless it is reset first.
void AINode::ForceExit(AIAgent& agent) {
  if (status == NodeStatus::Running) Exit(agent);
}

float AINode::Weight(const AIAgent& agent) const {
  // The key is looked up in the agent's blackboard even if the node has values of its own.
  return getWeightFromKey ? agent.AiBlackboard().GetValue<float>(keyGetWeight) : weight;
}

float AINode::GetAggressiveValue() const {
  return behaviourTree == nullptr ? 0 : behaviourTree->aggressiveValue;
}

AIBlackboard& AINode::BlackboardOf(const std::string& key, AIAgent& agent) {
  return key == BlackboardKey::SELF ? blackboard : agent.AiBlackboard();
}

// ---- conditions ----

NodeStatus Condition::OnExecute(AIAgent& agent, float deltaTime) {
  return Evaluate(agent, deltaTime) ? NodeStatus::Success : NodeStatus::Failure;
}

// ---- composites ----

void Composite::Members(Engine::MemberList& members) {
  AINode::Members(members);
  members("children", children);
}

void Composite::OnAfterDeserialize(const AIAsset& asset, const BehaviourTree& tree) {
  AINode::OnAfterDeserialize(asset, tree);
  // Refuses null children here, as the loops over children elsewhere use them unchecked. A
  // decorator's child, on the other hand, may be null.
  Prepare(children, asset, tree);
}

void Composite::OnStart(AIAgent& agent) {
  for (const auto& child : children) child->Start(agent);
}

// Clears statuses only and calls no OnExit. A child that was running is entered afresh at its next
// run.
void Composite::OnReset() {
  AINode::OnReset();
  for (const auto& child : children) child->OnReset();
}

void Composite::OnExit(AIAgent& agent) {
  for (const auto& child : children) child->ForceExit(agent);
}

// ---- decorators ----

void Decorator::Members(Engine::MemberList& members) {
  AINode::Members(members);
  members("child", child);
}

void Decorator::OnAfterDeserialize(const AIAsset& asset, const BehaviourTree& tree) {
  AINode::OnAfterDeserialize(asset, tree);
  if (child != nullptr) child->OnAfterDeserialize(asset, tree);
}

void Decorator::OnStart(AIAgent& agent) {
  if (child != nullptr) child->Start(agent);
}

void Decorator::OnReset() {
  AINode::OnReset();
  if (child != nullptr) child->OnReset();
}

void Decorator::OnExit(AIAgent& agent) {
  if (child != nullptr) child->ForceExit(agent);
}

// The child must not be null, so callers test it first. A running child goes on untouched. The
// reset matters to a Parallel further down, which would otherwise report its children's old
// results instead of running them.
NodeStatus Decorator::RunAgain(AIAgent& agent, float deltaTime) {
  if (HasFinished(child->Status())) child->OnReset();
  return child->Run(agent, deltaTime);
}

}  // namespace AISystem
