#pragma once

#include "ai/parameters/random_value.h"
#include "ai/tree/node.h"

namespace AISystem {

// Adds nothing but its constraints and services.
class NodeGroup : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NodeGroup";
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
};

// The top of every tree.
class Root final : public NodeGroup {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Root";
};

// ---- another result ----

class AlwaysFail final : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.AlwaysFail";
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
};

class AlwaysSucceed final : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.AlwaysSucceed";
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
};

class Invert final : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Invert";
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
};

// ---- so many times ----

// Fails once its child has succeeded so often in the monster's life.
class Limiter final : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Limiter";

  void Members(Engine::MemberList& members) override;
  void OnStart(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;

 private:
  int maxExecutions = 0;
  int numberOfExecutions = 0;
};

// Until its child has succeeded so often, or doesn't succeed.
class Repeat final : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Repeat";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;

 private:
  RandomValue repeatCount;
  int currentIteration = 0;
};

// Until its child has succeeded so often, however often it fails. Below 0 it only waits.
class RepeatUntilSuccess final : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.RepeatUntilSuccess";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;

 private:
  RandomValue repeatCount{1, 1};
  bool getValueFromBlackboard = false;
  std::string keyToGetValueFromBlackboard = "normal";
  int currentIteration = 0;
  int rpCount = 0;
};

// ---- until something happens ----

class RepeatForever final : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.RepeatForever";
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
};

class UntilFailure final : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.UntilFailure";
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
};

class UntilSuccess final : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.UntilSuccess";
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
};

// Waits until the monster would take up a run. Its child never runs.
class UntilCanInput final : public Decorator {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.UntilCanInput";
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
};

}  // namespace AISystem
