/*
 * Computes an extra amount that shrinks linearly as aggressiveness rises.
 */
#include "ai/parameters/aggressive_config.h"

#include "engine/json/member_list.h"

namespace AISystem {

void AggressiveConfig::Members(Engine::MemberList& members) {
  members("enable", enable);
  members("Enable", enable);  // files have either
  members("influencyValue", influencyValue);
}

float AggressiveConfig::GetInfluencyValue(float aggressiveValue) const {
  // With influencyValue 4, an aggressiveness of 0.75 adds 1, and anything from 1 up adds 0.
  return enable ? influencyValue * (1 - std::clamp(aggressiveValue, 0.0f, 1.0f)) : 0;
}

}  // namespace AISystem
