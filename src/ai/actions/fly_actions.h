#pragma once

#include <optional>
#include <vector>

#include "ai/parameters/random_value.h"
#include "ai/tree/node.h"
#include "engine/math/smooth_path.h"
#include "entity_world/movement/direction.h"

class Entity;

// Through the air along a curve, without any button.
namespace AISystem {

// The shape of a flight, from its start at (0, 0). 1 is as far as it goes to where the monster faces, and up;
// -1 is as far back, and down.
struct PathData {
  std::vector<glm::vec2> points{{0, 0}, {0.3f, 0.7f}, {1, 1}};

  void Members(Engine::MemberList& members);
  std::vector<glm::vec2> Scaled(const glm::vec2& extent) const;
};

// One flight, from wherever the monster is when it starts. Walls stop the monster, but not the flight.
class MoveFollowPathLogic {
 public:
  MoveFollowPathLogic(const std::vector<glm::vec2>& points, float unitsPerSecond)
      : path(points), speed(unitsPerSecond) {}

  NodeStatus OnExecute(AIAgent& agent, float deltaTime);  // success at the end

 private:
  Engine::SmoothPath path;
  float speed;
  float distance = 0;
  glm::vec2 lastPoint{0};
};

class FlyAction : public Action {
 public:
  void Members(Engine::MemberList& members) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;  // fails without a flight
  void OnExit(AIAgent& agent) override;

 protected:
  PathData path;
  std::optional<MoveFollowPathLogic> flight;
};

// Facing the target, or wherever it faced before. A path to -1 leads away.
class FlyBackward final : public FlyAction {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.FlyBackward";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent) override;

 private:
  RandomValue distanceX{3, 6};
  RandomValue distanceY{3, 6};
  bool moveBackwardTarget = true;
};

// Towards the target, to a height that is measured from its head.
class FlyToTarget final : public FlyAction {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.FlyToTarget";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;

 private:
  float GoalHeight(const AIAgent& agent, const Entity& target);

  bool playAnimationMove = true;
  bool useCurrentPosition = false;  // the height is measured from the monster instead
  RandomValue offsetYWithTargetHead{-0.5f, 0.5f};
  RandomValue offsetXWithTargetHead{3, 4};
  RandomValue offsetY{-1, 1};
};

// The same way each time.
class FlyWandering final : public FlyAction {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.FlyWandering";

  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent&) override {}  // goes on flapping
};

}  // namespace AISystem
