#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <string>
#include <vector>

#include "ai/blackboard.h"

namespace Engine {
class MemberList;
}

namespace AISystem {

class AIAgent;
class AIAsset;
class AINode;
struct BehaviourTree;

// None: it hasn't run since its last reset.
enum class NodeStatus { Failure, Success, Running, None };

// What nodes, constraints and services are: authored data in a tree that one monster has for itself.
class TreePart {
 public:
  virtual ~TreePart() = default;
  virtual void Members(Engine::MemberList& members) = 0;
  // When the monster's tree has been read: the part gets to know the tree, and then what is below it.
  virtual void OnAfterDeserialize(const AIAsset&, const BehaviourTree&) {}
};

// A guard of a node, asked before each run of it. While it fails, the node fails.
class Constraint : public TreePart {
 public:
  void Members(Engine::MemberList& members) override;

  virtual bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) = 0;
  virtual void OnStart(AIAgent&, AINode&) {}
  virtual void OnEnter(AIAgent&, AINode&) {}
  virtual void OnExit(AIAgent&, AINode&) {}

  void Enter(AIAgent& agent, AINode& node);
  bool Check(AIAgent& agent, AINode& node, float deltaTime);  // a disabled one is asked, but never fails
  bool GetCurrentResult() const { return result; }

 private:
  bool enable = true;
  bool result = true;
  bool isExpanded = true;  // for the tools in which trees are made
};

// Works beside a node while that is active.
class Service : public TreePart {
 public:
  void Members(Engine::MemberList& members) override;
  void OnAfterDeserialize(const AIAsset& asset, const BehaviourTree& tree) override;

  virtual void OnStart(AIAgent&, AINode&) {}
  virtual void OnEnter(AIAgent&, AINode&) {}
  virtual void OnExecute(AIAgent& agent, AINode& node, float deltaTime) = 0;  // after the node has
  virtual void OnExit(AIAgent&, AINode&) {}

  float GetAggressiveValue() const;

 private:
  const BehaviourTree* behaviourTree = nullptr;
  bool isExpanded = true;  // for the tools in which trees are made
};

// A step of a behaviour tree. What a kind of node does stands in its On… functions.
class AINode : public TreePart {
 public:
  void Members(Engine::MemberList& members) override;
  void OnAfterDeserialize(const AIAsset& asset, const BehaviourTree& tree) override;

  // The tick: enters the node, asks its constraints, executes it and leaves it when it is done. A failure in
  // it passes to the agent.
  NodeStatus Run(AIAgent& agent, float deltaTime);
  void Start(AIAgent& agent);  // before its first run, all that is below it first
  void ForceExit(AIAgent& agent);

  virtual void OnStart(AIAgent&) {}
  virtual void OnReset() { status = NodeStatus::None; }
  virtual void OnEnter(AIAgent&) {}
  virtual NodeStatus OnExecute(AIAgent& agent, float deltaTime) = 0;
  virtual void OnExit(AIAgent&) {}
  virtual NodeStatus StatusOnDisable() const { return NodeStatus::Failure; }

  NodeStatus Status() const { return status; }
  bool Enable() const { return enable; }
  float Weight(const AIAgent& agent) const;  // among the children of a weighted choice
  float GetAggressiveValue() const;
  // The node's own under BlackboardKey::SELF, else the agent's.
  AIBlackboard& BlackboardOf(const std::string& key, AIAgent& agent);

 protected:
  NodeStatus status = NodeStatus::None;

 private:
  // Authoring data, for the tools in which trees are made.
  enum class Breakpoint { None = 2, OnEnter = 4, OnExit = 8, OnSuccess = 16, OnFailure = 32 };

  void Enter(AIAgent& agent);
  bool CheckConstraints(AIAgent& agent, float deltaTime);
  void Exit(AIAgent& agent);

  bool enable = true;
  float weight = 0;
  bool getWeightFromKey = false;
  std::string keyGetWeight = "normal";
  std::vector<std::unique_ptr<Constraint>> constraints;
  std::vector<std::unique_ptr<Service>> services;
  AIBlackboard blackboard;
  const BehaviourTree* behaviourTree = nullptr;

  glm::vec2 position{0};
  std::string name;
  Breakpoint breakpoint = Breakpoint::None;
};

// Acts on the monster, mostly by pressing its buttons.
class Action : public AINode {};

// Tests the world. It is entered, asked and left within one tick.
class Condition : public AINode {
 public:
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  NodeStatus StatusOnDisable() const override { return NodeStatus::Success; }

  virtual bool Evaluate(AIAgent& agent, float deltaTime) = 0;
};

// Decides which of its children run. Those that still run when it ends are left.
class Composite : public AINode {
 public:
  void Members(Engine::MemberList& members) override;
  void OnAfterDeserialize(const AIAsset& asset, const BehaviourTree& tree) override;
  void OnStart(AIAgent& agent) override;
  void OnReset() override;
  void OnExit(AIAgent& agent) override;

 protected:
  std::vector<std::unique_ptr<AINode>> children;
};

// Changes what its one child, if it has one, comes to. A child that still runs when it ends is left.
class Decorator : public AINode {
 public:
  void Members(Engine::MemberList& members) override;
  void OnAfterDeserialize(const AIAsset& asset, const BehaviourTree& tree) override;
  void OnStart(AIAgent& agent) override;
  void OnReset() override;
  void OnExit(AIAgent& agent) override;

 protected:
  NodeStatus RunAgain(AIAgent& agent, float deltaTime);  // the child, which begins anew if it had finished

  std::unique_ptr<AINode> child;
};

}  // namespace AISystem
