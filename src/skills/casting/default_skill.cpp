/*
 * Carries out a cast from its config: plays the clip, launches a projectile for a launch event and
 * turns its hits into damage on the targets. LaunchProjectiles notes which event a projectile came
 * from; OnProjectileHitTargets looks that up to find the damage values and modifiers, and goes no
 * further for projectiles without a note. When a projectile ends, its end event is raised with its
 * last position, which argsByBaseEvent keeps by event so that the launch can read it.
 */
#include "skills/casting/default_skill.h"

#include "entity_world/entities/entity.h"
#include "entity_world/templates/template_args.h"
#include "foundation/collections/live_list.h"
#include "foundation/dlog.h"
#include "foundation/not_null_reference.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/damage/damage_from_attack.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/projectile_component.h"
#include "skills/casting/projectile_spawner.h"
#include "skills/config/projectiles/cast_projectile_action.h"
#include "skills/config/record_as.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

// What all hits of a cast have in common.
DamageFromAttack::Hit HitBy(Skill& skill) {
  Entity& caster = skill.Caster().Entity();
  const auto stats = caster.ShareComponent<StatsComponent>();
  NotNullReference::Check(stats, "StatsComponent");
  DamageFromAttack::Hit hit;
  hit.caster = caster;
  hit.skillId = skill.ShowSkillId();
  hit.skill = skill;
  // Points at a part of the component while sharing ownership of the whole, so the stats stay
  // valid as long as the hit is held.
  hit.characterStats = {stats, &stats->CharacterStats()};
  hit.buffStats = {stats, &stats->BuffStats()};
  return hit;
}

}  // namespace

DefaultSkill::DefaultSkill(const SkillDependencies& given)
    : Skill(given.caster, given.loopableElementFactory, given.config), dependencies(given) {}

void DefaultSkill::OnCast(Character& character) {
  Skill::OnCast(character);
  const SkillFrameConfig& file = *dependencies.skillConfig;
  // The base class has already handled the cast at this point, so a skill without a clip, or a
  // derived class that refuses it, is still cast.
  if (file.animationName.empty() || !ShouldPlayCastingAnimation()) return;
  DLog::Guarded([&] { character.PlayAnimation(file.animationName, file.scaleTime, true, true); });
}

Skill::Projectiles DefaultSkill::LaunchProjectiles(const Event& event) {
  const auto args = argsByBaseEvent.find(event);
  const Entity& launched =
      dependencies.projectileSpawner->Spawn(*RecordAs<CastProjectileAction>(event->action), Caster(), *this,
                                            args == argsByBaseEvent.end() ? nullptr : args->second);
  const auto projectile = launched.ShareComponent<ProjectileComponent>();
  // The key is a bare address that stays in the map after the projectile has gone. Assigning a new
  // value resets the hit count to 0 should a later projectile get the same address.
  launches[projectile.get()] = {event};
  return {projectile};
}

// The three vectors run in parallel: entry i of the weights and positions belongs to target i, so
// both need at least as many entries as hitTargets.
void DefaultSkill::OnProjectileHitTargets(ProjectileComponent& projectile,
                                          const std::vector<Character*>& hitTargets,
                                          const std::vector<float>& weights,
                                          const std::vector<glm::vec2>& impactPositions) {
  Skill::OnProjectileHitTargets(projectile, hitTargets, weights, impactPositions);
  const auto found = launches.find(&projectile);
  if (found == launches.end()) return;  // another cast's, or one that a derived class launched in its own way
  Launch& launch = found->second;
  const auto action = RecordAs<CastProjectileAction>(launch.event->action);
  const bool isFirstHit = ++launch.hitCount == 1;

  DamageFromAttack::Hit hit = HitBy(*this);
  hit.scale = action->projectile->damageScale;
  hit.isHpPercent = action->projectile->isHpPercent;
  hit.projectilePosition = PositionOf(projectile);
  hit.forceAddModifier = action->ShowActionType() == ActionType::Impact;
  hit.deathBehavior = action->projectile->ShowDeathBehavior();

  for (std::size_t i = 0; i < hitTargets.size(); ++i) {
    hit.weight = weights[i];
    hit.impactPosition = impactPositions[i];
    const auto damage = std::make_shared<DamageFromAttack>(hit);
    for (const auto& [phase, configs] : action->ShowEnabledModifiers()) {
      for (const auto& modifier : configs) {
        // hitCount counts calls, not targets. If the first call brings two targets, such a
        // modifier goes to the first of them; the second target and later calls go without.
        if (modifier->IsForFirstHitOnly() && !(isFirstHit && i == 0)) continue;
        damage->AddModifierInfo(
            phase, std::make_shared<Modifiers::ModifierInfo>(modifier, *this, projectile.AgeInSeconds()));
      }
    }
    hitTargets[i]->ReceiveDamage(damage);
  }
}

void DefaultSkill::OnProjectileDestroy(ProjectileComponent& projectile) {
  Skill::OnProjectileDestroy(projectile);
  TriggerEventWithLaunchArgs(projectile.LifetimeConfigAtEndOfLifetime()->eventIdAtEndOfLifetime,
                             ArgsAt(PositionOf(projectile)));
}

void DefaultSkill::TriggerEventWithLaunchArgs(int id, const std::shared_ptr<TemplateArgs>& args) {
  LiveList::Backwards(pendingEventFrames, [&](const Event& event) {
    if (!IsRaisedBy(id, *event)) return;
    // Stored before the trigger, so that a launch caused by it finds them.
    argsByBaseEvent[event] = args;
    Trigger(event, args);
  });
}

void DefaultSkill::KillCaster() {
  DamageFromAttack::Hit hit = HitBy(*this);
  // Together with isHpPercent, a scale of 1 means the whole HP.
  hit.scale = 1;
  hit.isHpPercent = true;
  Caster().ReceiveDamage(std::make_shared<DamageFromAttack>(hit));
}

Skill::Event DefaultSkill::LaunchOf(const ProjectileComponent& projectile) const {
  const auto found = launches.find(&projectile);
  return found == launches.end() ? nullptr : found->second.event;
}

glm::vec2 DefaultSkill::PositionOf(const ProjectileComponent& projectile) {
  return projectile.Entity()->Require<ProjectileMovementComponent>().Position();
}

std::shared_ptr<TemplateArgs> DefaultSkill::ArgsAt(const glm::vec2& position) {
  auto args = std::make_shared<TemplateArgs>();
  args->SetEntry(TemplateArgsName::Position, glm::vec3(position, 0));
  return args;
}

}  // namespace Skills
