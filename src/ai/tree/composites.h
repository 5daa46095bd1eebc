#pragma once

#include "ai/tree/node.h"

namespace AISystem {

// Runs its children one after another until one doesn't fail.
class Selector final : public Composite {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Selector";

  void OnEnter(AIAgent&) override { currentChild = 0; }
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;

 private:
  std::size_t currentChild = 0;
};

// Runs its children one after another until one doesn't succeed.
class Sequence final : public Composite {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Sequence";

  void OnEnter(AIAgent&) override { currentChild = 0; }
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;

 private:
  std::size_t currentChild = 0;
};

// Runs all of its children in every tick. Either it ends as its switches say, or those that have finished
// begin anew and it never ends.
class Parallel final : public Composite {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Parallel";

  void Members(Engine::MemberList& members) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;

 private:
  NodeStatus RunUnlessFinished(AINode& child, AIAgent& agent, float deltaTime) const;
  NodeStatus Combine(std::size_t failures, std::size_t successes) const;

  bool resetChildWhenChildFinish = true;
  bool failOnAny = true;
  bool succeedOnAny = false;
  bool failOnTie = false;
};

// Runs one of its enabled children, each as likely as the others.
class Random : public Composite {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Random";

  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;

 protected:
  AINode* chosenChild = nullptr;  // or none
};

// Runs one of its children, each as likely as its weight says; none in what the weights leave of 1. All are
// started anew at each entry.
class WeightedRandom final : public Random {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.WeightedRandom";

  void OnStart(AIAgent&) override { status = NodeStatus::None; }
  void OnEnter(AIAgent& agent) override;
  void OnExit(AIAgent& agent) override;

 private:
  AINode* Pick(const AIAgent& agent) const;
};

}  // namespace AISystem
