/*
 * Tests whether a target stands in a box whose size is drawn at random. Entering draws the size
 * and may widen it, and later range checks reuse both until the next entry.
 */
#include "ai/parameters/attack_range_info.h"

#include "ai/agent.h"

namespace AISystem {

void HitBoxInfo::Members(Engine::MemberList& members) {
  members("sizeX", sizeX);
  members("sizeY", sizeY);
}

void HitBoxInfo::GenerateValue() {
  sizeX.GenerateValue();
  sizeY.GenerateValue();
}

void AttackRangeInfo::Members(Engine::MemberList& members) {
  members("_offset", offset);
  members("_randomValue", randomValue);
  members("enableOffsetWhenInState", enableOffsetWhenInState);
  members("stateName", stateName);
  members("offsetX", offsetX);
}

void AttackRangeInfo::OnEnter(const AIAgent& agent) {
  randomValue.GenerateValue();
  // The state still counts at the exact moment it ends.
  const bool isWider = enableOffsetWhenInState && agent.GetLifeTime() <= agent.EndOf(stateName);
  // Only the x size grows: a drawn 3 by 2 box with a widening of 1.5 becomes 4.5 by 2.
  if (isWider) widening = {offsetX.GenerateValue(), 0};
}

bool AttackRangeInfo::Contains(const Entity* target, const AIAgent& agent, bool checkInFrontOf,
                               VerticalType verticalType) {
  // If nothing was drawn on entry, the first check draws the size itself.
  return BattleUtils::IsTargetInRange(agent.Self(), target, GetOffset(), GetHitBox(), checkInFrontOf,
                                      verticalType);
}

void TargetRange::Members(Engine::MemberList& members) {
  members("checkInFrontOf", checkInFrontOf);
  members("_verticalType", verticalType);
  members("_attackRangeInfo", attackRangeInfo);
}

bool TargetRange::HasTarget(const AIAgent& agent) {
  return attackRangeInfo.Contains(agent.Target(), agent, checkInFrontOf, verticalType);
}

}  // namespace AISystem
