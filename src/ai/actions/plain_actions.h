/*
 * Declares simple tree nodes that wait, hold, log or hand over to another tree. Their settings go
 * through Members, while the running state stays in private fields that are not listed there.
 */
#pragma once

#include "ai/parameters/random_value.h"
#include "ai/tree/node.h"

namespace AISystem {

// Succeeds once the time steps since the entry add up to the drawn duration.
class Wait final : public Action {
 public:
  static constexpr std::string_view TypeName = "Wait";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;

 private:
  RandomValue duration;  // seconds
  // Seconds since the entry; OnEnter sets it back to 0.
  float time = 0;
};

// Until it is cut off.
class Holder final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Holder";
  NodeStatus OnExecute(AIAgent&, float) override { return NodeStatus::Running; }
};

// Writes its message each time it is executed.
class DebugLog final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.DebugLog";

  void Members(Engine::MemberList& members) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;

 private:
  enum class LogLevel { Info, Warning, Error };

  LogLevel level = LogLevel::Info;
  std::string message;
};

// Runs another tree for the same monster: it shares the memory, but not the temper.
class RunBehaviour final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.RunBehaviour";

  // Defined in the source file, because destroying the unique_ptr needs BehaviourTree as a
  // complete type.
  ~RunBehaviour() override;

  void Members(Engine::MemberList& members) override;
  void OnAfterDeserialize(const AIAsset& asset, const BehaviourTree& tree) override;
  void OnStart(AIAgent& agent) override;
  void OnReset() override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;

 private:
  std::string behaviourTreeID;  // in the list of its asset
  // Null until OnAfterDeserialize has looked up the ID.
  std::shared_ptr<const AIAsset> behaviourTreeAsset;
  // This node's own instance, created in OnStart; null before that or without an asset.
  std::unique_ptr<BehaviourTree> behaviourTree;
};

}  // namespace AISystem
