/*
 * Names the type and interval of a damage ticker to a MemberList and parses the type back into its
 * enum. The three subtypes add no members, but must override the base's pure Members to be
 * creatable, so each just passes the call on.
 */
#include "skills/config/projectiles/damage_ticker_config.h"

#include "engine/json/member_list.h"

namespace Skills {

DamageTickerConfig::DamageTickerConfig(DamageTickerType type) : damageTickerType(type) {}

void DamageTickerConfig::Members(Engine::MemberList& members) {
  members("damageTickerType", damageTickerType);
  members("intervalInSeconds", intervalInSeconds);
}

DamageTickerType DamageTickerConfig::ShowDamageTickerType() const {
  return ParseEnum<DamageTickerType>(damageTickerType);
}

void NoneDamageTickerConfig::Members(Engine::MemberList& members) { DamageTickerConfig::Members(members); }

void MasterIntervalDamageTickerConfig::Members(Engine::MemberList& members) {
  DamageTickerConfig::Members(members);
}

void TargetIntervalDamageTickerConfig::Members(Engine::MemberList& members) {
  DamageTickerConfig::Members(members);
}

}  // namespace Skills
