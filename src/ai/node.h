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
class AINode;
class AIAsset;
class BehaviourTree;

// None: it hasn't run since its last reset.
enum class NodeStatus { Failure, Success, Running, None };

// Something that every node, constraint and service is: authored data in a tree that one monster has for
// itself.
class TreePart {
 public:
  virtual ~TreePart() = default;
  virtual void Members(Engine::MemberList& members) = 0;
  // When the monster's tree has been made: the part gets to know the tree, and then what is below it.
  virtual void OnAfterDeserialize(const AIAsset&, BehaviourTree&) {}
};

// A guard of a node, asked before each run of it. While it fails, the node fails.
class Constraint : public TreePart {
 public:
  void Members(Engine::MemberList& members) override;

  virtual bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) = 0;
  virtual void OnStart(AIAgent&, AINode&) {}
  virtual void OnEnter(AIAgent&, AINode&) { result = true; }
  virtual void OnExit(AIAgent&, AINode&) {}

  bool Check(AIAgent& agent, AINode& node, float deltaTime);  // a disabled one is asked, but never fails
  bool GetCurrentResult() const { return result; }

 private:
  bool enable = true;
  bool result = true;
};

// Works beside a node while that is active.
class Service : public TreePart {
 public:
  void Members(Engine::MemberList&) override {}
  void OnAfterDeserialize(const AIAsset& asset, BehaviourTree& tree) override;

  virtual void OnStart(AIAgent&, AINode&) {}
  virtual void OnEnter(AIAgent&, AINode&) {}
  virtual void OnExecute(AIAgent& agent, AINode& node, float deltaTime) = 0;
  virtual void OnExit(AIAgent&, AINode&) {}

  float GetAggressiveValue() const;

 private:
  const BehaviourTree* behaviourTree = nullptr;
};

// A step of a behaviour tree. What a kind of node does stands in its On… functions.
class AINode : public TreePart {
 public:
  AINode();

  void Members(Engine::MemberList& members) override;
  void OnAfterDeserialize(const AIAsset& asset, BehaviourTree& tree) override;

  // The tick: enters the node, asks its constraints, executes it and leaves it when it is done. A failure in
  // it passes to the agent.
  NodeStatus Run(AIAgent& agent, float deltaTime);
  void Start(AIAgent& agent);  // once, all that is below it first
  void ForceExit(AIAgent& agent);
  void ExitByConstraint(AIAgent& agent) { OnExitByConstraint(agent); }

  virtual void OnStart(AIAgent&) {}
  virtual void OnReset() { status = NodeStatus::None; }
  virtual void OnEnter(AIAgent&) {}
  virtual NodeStatus OnExecute(AIAgent& agent, float deltaTime) = 0;
  virtual void OnExit(AIAgent&) {}
  virtual void OnExitByConstraint(AIAgent&) {}
  virtual NodeStatus StatusOnDisable() const { return NodeStatus::Failure; }

  NodeStatus Status() const { return status; }
  bool Enable() const { return enable; }
  float Weight(const AIAgent& agent) const;  // among the children of a weighted choice
  float GetAggressiveValue() const;
  ::AISystem::AIBlackboard& AIBlackboard() { return blackboard; }  // its own

 protected:
  NodeStatus status = NodeStatus::None;

 private:
  bool CheckConstraints(AIAgent& agent, float deltaTime);
  void Exit(AIAgent& agent);

  std::string name;
  bool enable = true;
  float weight = 0;
  bool getWeightFromKey = false;
  std::string keyGetWeight = "normal";
  std::vector<std::shared_ptr<Constraint>> constraints;
  std::vector<std::shared_ptr<Service>> services;
  ::AISystem::AIBlackboard blackboard;
  const BehaviourTree* behaviourTree = nullptr;
};

// Acts on the monster, mostly by pressing its buttons.
class Action : public AINode {};

// Tests the world.
class Condition : public AINode {
 public:
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) final;
  NodeStatus StatusOnDisable() const override { return NodeStatus::Success; }

  virtual bool Evaluate(AIAgent& agent, float deltaTime) = 0;
};

// Decides which of its children run.
class Composite : public AINode {
 public:
  void Members(Engine::MemberList& members) override;
  void OnAfterDeserialize(const AIAsset& asset, BehaviourTree& tree) override;
  void OnStart(AIAgent& agent) override;
  void OnReset() override;
  void OnExitByConstraint(AIAgent& agent) override;

  const std::vector<std::shared_ptr<AINode>>& Children() const { return children; }

 protected:
  std::vector<std::shared_ptr<AINode>> children;
};

// Changes what its one child, if it has one, comes to.
class Decorator : public AINode {
 public:
  void Members(Engine::MemberList& members) override;
  void OnAfterDeserialize(const AIAsset& asset, BehaviourTree& tree) override;
  void OnStart(AIAgent& agent) override;
  void OnReset() override;
  void OnExitByConstraint(AIAgent& agent) override;

 protected:
  std::shared_ptr<AINode> child;
};

}  // namespace AISystem
