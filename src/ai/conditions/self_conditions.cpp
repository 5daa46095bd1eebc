/*
 * Answers questions about the monster itself, such as its shield, health, height, tilt and allies
 * nearby. Most answers are read from the agent's components at the moment of evaluation, against
 * limits that are partly random. Being hit is different: a listener set up in OnStart raises a
 * flag between evaluations, and OnReset lowers it.
 */
#include "ai/conditions/self_conditions.h"

#include "ai/agent.h"
#include "ai/battle_queries.h"
#include "engine/math/rotation.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/promise_world.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"

namespace AISystem {
namespace {

// Folds an angle from 0 to 360 to the smaller turn from upright, whichever side it is on: 350
// gives min(350, 10) = 10, and 30 stays 30.
float Tilt(const AIAgent& agent) {
  const float degrees = Engine::DegreesFromRotation(agent.Movement().Transform().LocalRotation()).z;
  return std::min(degrees, 360 - degrees);
}

}  // namespace

void BehitCondition::OnStart(AIAgent& agent) {
  // The callback holds this, so the node must not move or die while the listener can still call
  // it.
  hits.ListenForSelf(agent, [this] { behit = true; });
}

void BehitCondition::OnReset() {
  Condition::OnReset();
  behit = false;
}

bool CanInputCondition::Evaluate(AIAgent& agent, float) {
  return BattleUtils::IsAvailableInputMove(agent.Self());
}

bool HasShieldCondition::Evaluate(AIAgent& agent, float) {
  const auto& stats = std::as_const(agent.Self().Require<StatsComponent>()).CharacterStats();
  const Stats* const shield = stats.FindStats(StatsType::ShieldBlock);
  // A character without this stat counts as having no shield, just like one whose value is 0.
  return shield != nullptr && shield->BakedIntValue() > 0;
}

void HpDropdownCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("dropUnderValue", dropUnderValue);
}

bool HpDropdownCondition::Evaluate(AIAgent& agent, float) {
  return dropUnderValue.GenerateValue() >= agent.Self().Require<HealthComponent>().Percent();
}

void HasAllianceAroundCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("rangeX", rangeX);
}

bool HasAllianceAroundCondition::Evaluate(AIAgent& agent, float) {
  const float x = agent.Movement().Position().x;
  bool isAnyoneNear = false;
  agent.World().VisitEntitiesByGroup(agent.Self().Group(), EntityType::Creature, [&](const Entity* other) {
    // The monster belongs to the visited group and is at distance 0 from itself, so without this
    // test it would be its own ally.
    if (agent.IsSelf(*other) || !BattleUtils::IsAlive(other)) return;
    // Keeps an earlier yes while the visit goes on. Only x counts, so an ally far above is near
    // too.
    isAnyoneNear |= std::abs(other->Require<MovementComponent>().Position().x - x) <= rangeX;
  });
  return isAnyoneNear;
}

void HeightCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("positionY", positionY);
}

bool PositionYHigherThanCondition::Evaluate(AIAgent& agent, float) {
  return agent.Movement().Position().y >= positionY.GenerateValue();
}

bool PositionYLowerThanCondition::Evaluate(AIAgent& agent, float) {
  return agent.Movement().Position().y <= positionY.GenerateValue();
}

void TiltCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("rotateZ", rotateZ);
}

bool RotationHigherThanCondition::Evaluate(AIAgent& agent, float) {
  return Tilt(agent) >= rotateZ.GenerateValue();
}

bool RotationLowerThanCondition::Evaluate(AIAgent& agent, float) {
  return Tilt(agent) <= rotateZ.GenerateValue();
}

}  // namespace AISystem
