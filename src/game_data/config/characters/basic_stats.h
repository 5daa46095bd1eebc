#pragma once

#include <string>

#include "entity_world/movement/rotation_mode.h"
#include "entity_world/templates/template_name.h"
#include "foundation/text/choice.h"

namespace Engine {
class MemberList;
}
enum class WeightLevel;

// What is shown above a character.
enum class HUDType {
  None,
  TextDamage,  // the texts that float up
  All          // the health bar too
};

template <>
inline constexpr std::pair<HUDType, std::string_view> ENUM_NAMES<HUDType>[] = {
    {HUDType::None, "None"},
    {HUDType::TextDamage, "TextDamage"},
    {HUDType::All, "All"},
};

enum class EntityRole { Undefined, Environment, Hero, Mob, Boss, MiniBoss };

template <>
inline constexpr std::pair<EntityRole, std::string_view> ENUM_NAMES<EntityRole>[] = {
    {EntityRole::Undefined, "Undefined"}, {EntityRole::Environment, "Environment"},
    {EntityRole::Hero, "Hero"},           {EntityRole::Mob, "Mob"},
    {EntityRole::Boss, "Boss"},           {EntityRole::MiniBoss, "MiniBoss"},
};

namespace JsonConfig::Model {

// What a kind of character is at every level.
struct BasicStats {
  int groupId = 0;
  int subId = 0;
  std::string name;

  Choice<TemplateName> templateName;
  Choice<EntityRole> role;
  std::string team = "B";   // the entity group that monsters join
  std::string entityGroup;  // not used
  Choice<HUDType> HUD;
  int healthBarCount = 1;

  double moveSpeed = 0;          // units per second, until its Move skill replaces it by its own `speed`
  double minMoveSpeedScale = 0;  // slowed down, it keeps this fraction of its speed
  bool flying = false;
  bool immovable = false;
  Choice<RotationMode> rotationMode = "Rotation";
  Choice<WeightLevel> knockbackWeight;
  Choice<WeightLevel> knockdownWeight;
  Choice<WeightLevel> ragdollWeight;

  int aether = 0;  // how much it can hold
  double critDmgScale = 0;
  double critChanceScale = 0;
  double inputJumpLifetime = 0;  // seconds for which a request waits until it can be met
  double inputDashLifetime = 0;

  void Members(Engine::MemberList& members);

  // Each fails for a text that names no member.
  WeightLevel ShowKnockbackWeight() const;
  WeightLevel ShowKnockdownWeight() const;
  WeightLevel ShowRagdollWeight() const;
  TemplateName ShowTemplateName() const { return ParseEnum<TemplateName>(templateName); }
  HUDType ShowHUDType() const { return ParseEnum<HUDType>(HUD); }
  EntityRole ShowRole() const { return ParseEnum<EntityRole>(role); }
  RotationMode ShowRotationMode() const { return ParseEnum<RotationMode>(rotationMode); }

  bool IsFallable() const { return !flying; }
  float ShowFallableAsFloat() const { return flying ? 0.0f : 1.0f; }
};

}  // namespace JsonConfig::Model
