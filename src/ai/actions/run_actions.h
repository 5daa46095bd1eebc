#pragma once

#include <optional>

#include "ai/parameters/random_value.h"
#include "ai/tree/node.h"
#include "engine/scene/ref.h"
#include "entity_world/movement/direction.h"

class Entity;

// On the ground, by the run button.
namespace AISystem {

// Waits for a moment, then runs until it is cut off.
class StartingRun : public Action {
 public:
  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) final;
  void OnExit(AIAgent& agent) override;

 protected:
  virtual float StartupTime() = 0;                                    // seconds
  virtual std::optional<Direction> RunDirection(AIAgent& agent) = 0;  // without one, it fails
  virtual bool IsBackward() const { return false; }

 private:
  float untilStart = 0;
};

// Wherever the monster faces.
class RunAction final : public StartingRun {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.RunAction";
  void Members(Engine::MemberList& members) override;

 private:
  float StartupTime() override { return startUpTime; }
  std::optional<Direction> RunDirection(AIAgent& agent) override;

  float startUpTime = 0;
};

// After the target of the entry, to either side.
class RunToTarget final : public StartingRun {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.RunToTarget";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent) override;

 private:
  float StartupTime() override { return startUpTime; }
  std::optional<Direction> RunDirection(AIAgent& agent) override;

  float startUpTime = 0;
  Engine::Ref<Entity> target;
};

// Away from the target while facing it, or else the other way round.
class MoveBackward final : public StartingRun {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.MoveBackward";
  void Members(Engine::MemberList& members) override;

 private:
  float StartupTime() override { return startUpTimeValue.GetValue(); }  // one for the monster's life
  std::optional<Direction> RunDirection(AIAgent& agent) override;
  bool IsBackward() const override { return true; }

  RandomValue startUpTimeValue;
  bool faceToTarget = true;
};

// To where the monster appeared.
class MoveBackSpawnPosition final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.MoveBackSpawnPosition";

  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;

 private:
  float spawnX = 0;
  Direction direction = Direction::Right;
};

// To and fro around a place, with pauses, until it is cut off.
class Wandering final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.Wandering";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;

 private:
  void PickGoal(float x);
  float DrawGoal(float x);

  bool aroundSpawnPos = true;  // or around where it is at the entry
  RandomValue interval;        // of the pauses, in seconds
  RandomValue amplitude;       // to either side
  RandomValue minMove;

  float center = 0;
  float goal = 0;
  Direction direction = Direction::Right;
  float delay = 0;
};

}  // namespace AISystem
