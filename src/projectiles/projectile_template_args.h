/*
 * Declares the typed keys by which whoever spawns a projectile hands over its parts and
 * ProjectileTemplate reads them back. Each key ties a name to the type of its value.
 */
#pragma once

#include "entity_world/templates/template_args.h"
#include "projectiles/projectile_component.h"
#include "skills/config/projectiles/cast_projectile_action.h"

class TimeScaleComponent;

// What a projectile is built from, besides the entries of all entities.
namespace TemplateArgsName {

inline constexpr TemplateArgs::Name<std::string> Projectile_PrefabPath{"Projectile_PrefabPath"};
inline constexpr TemplateArgs::Name<Engine::Ref<Skills::Character>> Projectile_ParentCharacter{
    "Projectile_ParentCharacter"};
inline constexpr TemplateArgs::Name<Engine::Ref<Skills::Skill>> Projectile_ParentSkill{
    "Projectile_ParentSkill"};
inline constexpr TemplateArgs::Name<std::vector<std::shared_ptr<Skills::HitBoxShape>>> Projectile_HitBoxes{
    "Projectile_HitBoxes"};
// Shared, so that the projectile can still read pause and time scale after its caster has gone.
inline constexpr TemplateArgs::Name<std::shared_ptr<TimeScaleComponent>>
    Projectile_ParentEntity_TimeScaleComponent{"Projectile_ParentEntity_TimeScaleComponent"};
// The order counts: if two are over in the same frame, the earlier one is the cause of the end.
inline constexpr TemplateArgs::Name<std::vector<std::shared_ptr<Skills::Lifetime>>> Projectile_Lifetime{
    "Projectile_Lifetime"};
inline constexpr TemplateArgs::Name<std::shared_ptr<Skills::TrajectoryConfig>> Projectile_Trajectory{
    "Projectile_Trajectory"};
inline constexpr TemplateArgs::Name<std::shared_ptr<Skills::DamageTickerConfig>> Projectile_DamageTicker{
    "Projectile_DamageTicker"};
// Matters only while the caster's block count is above 0.
inline constexpr TemplateArgs::Name<ProjectileComponent::BlockDirection> Projectile_BlockDirection{
    "Projectile_BlockDirection"};

}  // namespace TemplateArgsName
