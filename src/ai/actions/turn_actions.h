#pragma once

#include <optional>

#include "ai/tree/node.h"
#include "entity_world/movement/direction.h"

namespace AISystem {

// Turns the monster, with a pause before and after. Who faces the right way is done at once. Fails without a
// target.
class TurnAction : public Action {
 public:
  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) final;

 protected:
  virtual Direction WantedDirection(const AIAgent& agent) const = 0;
  virtual void Turn(AIAgent& agent, Direction direction) const;

 private:
  float startUpTime = 0;
  float recoveryWhenChangeFace = 0;
  float time = 0;                            // left of the pause
  std::optional<Direction> wantedDirection;  // from the first tick on
  bool hasTurned = false;
};

class ChangeFaceToTarget final : public TurnAction {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.ChangeFaceToTarget";

 private:
  Direction WantedDirection(const AIAgent& agent) const override;
};

class ChangeFaceAwayTarget final : public TurnAction {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.ChangeFaceAwayTarget";

 private:
  Direction WantedDirection(const AIAgent& agent) const override;
};

// To where there is more room. It only turns: the way in which the monster moves stays.
class ChangeFaceToWallFarthest final : public TurnAction {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.ChangeFaceToWallFarthest";

 private:
  Direction WantedDirection(const AIAgent& agent) const override;
  void Turn(AIAgent& agent, Direction direction) const override;
};

}  // namespace AISystem
