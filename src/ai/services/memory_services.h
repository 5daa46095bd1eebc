#pragma once

#include "ai/parameters/aggressive_config.h"
#include "ai/parameters/random_value.h"
#include "ai/tree/node.h"

// What a node leaves on the blackboard.
namespace AISystem {

enum class ProcessPhase { OnEnter, OnExit, AfterExcute };

// Writes once in each run of its node: at its entry, after its first execution, or at its exit if it has been
// executed at all.
class WritingService : public Service {
 public:
  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent, AINode& node) override;
  void OnExecute(AIAgent& agent, AINode& node, float deltaTime) final;
  void OnExit(AIAgent& agent, AINode& node) final;

 protected:
  virtual void Write(AIAgent& agent) = 0;
  virtual bool WritesAfterExecution() const { return true; }

 private:
  ProcessPhase phase = ProcessPhase::OnExit;
  bool hasExcute = false;
};

class SetStateService final : public WritingService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetStateService";
  void Members(Engine::MemberList& members) override;

 private:
  void Write(AIAgent& agent) override;

  std::string stateName = "normal";
  float stateDuration = 0;
};

class SetPhaseService final : public WritingService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetPhaseService";
  void Members(Engine::MemberList& members) override;

 private:
  void Write(AIAgent& agent) override;

  AIPhase fightPhase = AIPhase::Phase1;
};

class SetPivotService final : public WritingService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetPivotService";
  void Members(Engine::MemberList& members) override;

 private:
  void Write(AIAgent& agent) override;

  Pivot pivot = Pivot::Left;
};

// ---- numbers; they are never written after an execution ----

class ValueService : public WritingService {
 public:
  void Members(Engine::MemberList& members) override;

 protected:
  std::string key = "normal";

 private:
  bool WritesAfterExecution() const final { return false; }
};

class IntService : public ValueService {
 public:
  void Members(Engine::MemberList& members) override;

 protected:
  int value = 1;
};

class SetValueIntService final : public IntService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetValueIntService";

 private:
  void Write(AIAgent& agent) override;
};

class IncreaseValueIntService final : public IntService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.IncreaseValueIntService";

 private:
  void Write(AIAgent& agent) override;
};

class DecreaseValueIntService final : public IntService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.DecreaseValueIntService";

 private:
  void Write(AIAgent& agent) override;
};

// Draws at each entry, whenever it writes.
template <class T>
class RandomValueService : public ValueService {
 public:
  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent, AINode& node) override;

 private:
  void Write(AIAgent& agent) override;

  RandomIn<T> value{1, 1};
};

class SetRandomValueFloatService final : public RandomValueService<float> {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetRandomValueFloatService";
};

class SetRandomValueIntService final : public RandomValueService<int> {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetRandomValueIntService";
};

// ---- cooldowns ----

// Of the node or, under any other key than "self", of the monster. It begins when the node has been executed
// and is left, or else once when the monster starts.
class SetCooldownService final : public Service {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetCooldownService";

  void Members(Engine::MemberList& members) override;
  void OnStart(AIAgent& agent, AINode& node) override;
  void OnEnter(AIAgent& agent, AINode& node) override;
  void OnExecute(AIAgent&, AINode&, float) override { hasExcute = true; }
  void OnExit(AIAgent& agent, AINode& node) override;

 private:
  enum class SetCooldownType { Reset, IncreaseIfSmallerThan };
  enum class ValueType { Int, Float };

  void PrepareLength(const AIAgent& agent);
  float LengthFromBlackboard(const AIBlackboard& blackboard) const;
  void BeginCooldown(AIAgent& agent, AINode& node) const;

  bool setCdOnStart = false;
  SetCooldownType setCooldownType = SetCooldownType::Reset;
  std::string key = "self";
  RandomValue cooldown;
  AggressiveConfig aggressiveConfig;
  bool getValueFromBlackboard = false;
  ValueType valueType = ValueType::Int;
  std::string keyToGetValueFromBlackboard = "normal";

  float length = 0;  // for the current run
  bool hasExcute = false;
};

}  // namespace AISystem
