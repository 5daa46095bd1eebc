/*
 * Binds a character's basic stats to their keys in the JSON tables and works out three weight
 * levels from the values read. The weights are converted anew at each call of a Show method and
 * the result is not kept, so a later change of the field takes effect at once.
 */
#include "game_data/config/characters/basic_stats.h"

#include "engine/json/member_list.h"
#include "game_data/stats/weight_level.h"

namespace JsonConfig::Model {

// The texts are the keys of the file: a field may be renamed in C++ as long as its text here
// stays.
void BasicStats::Members(Engine::MemberList& members) {
  members("groupId", groupId);
  members("subId", subId);
  members("name", name);
  members("knockbackWeight", knockbackWeight);
  members("knockdownWeight", knockdownWeight);
  members("moveSpeed", moveSpeed);
  members("minMoveSpeedScale", minMoveSpeedScale);
  members("aether", aether);
  members("flying", flying);
  members("ragdollWeight", ragdollWeight);
  members("entityGroup", entityGroup);
  members("templateName", templateName);
  members("HUD", HUD);
  members("role", role);
  members("rotationMode", rotationMode);
  members("immovable", immovable);
  members("critDmgScale", critDmgScale);
  members("critChanceScale", critChanceScale);
  members("healthBarCount", healthBarCount);
  members("team", team);
  members("inputJumpLifetime", inputJumpLifetime);
  members("inputDashLifetime", inputDashLifetime);
}

WeightLevel BasicStats::ShowKnockbackWeight() const { return WeightLevelMethods::From(knockbackWeight); }
WeightLevel BasicStats::ShowKnockdownWeight() const { return WeightLevelMethods::From(knockdownWeight); }
WeightLevel BasicStats::ShowRagdollWeight() const { return WeightLevelMethods::From(ragdollWeight); }

}  // namespace JsonConfig::Model
