/*
 * Ties a projectile to the modifiers it puts on its targets, sorted by the phase of the hit. The
 * Members methods name the fields to a MemberList, base fields first. After that, the enabled
 * modifiers are gathered once, merged by phase and kept, so the events should be complete before
 * the first question. Work on templates and materials takes another path, ForEachModifier, which
 * goes through the events themselves and so reaches disabled modifiers as well.
 */
#include "skills/config/projectiles/cast_projectile_action.h"

#include "engine/json/member_list.h"
#include "modifiers/families/control/stagger.h"

namespace Skills {

BaseProjectile::BaseProjectile(ProjectileType type) : projectileType(type) {}

void BaseProjectile::Members(Engine::MemberList& members) {
  members("projectileType", projectileType);
  members("lifetimes", lifetimes);
  members("damageScale", damageScale);
  members("damageTickerConfig", damageTickerConfig);
  members("isHpPercent", isHpPercent);
  members("deathBehavior", deathBehavior);
}

ProjectileType BaseProjectile::ShowProjectileType() const {
  return ParseEnum<ProjectileType>(projectileType);
}

DeathBehavior BaseProjectile::ShowDeathBehavior() const { return ParseEnum<DeathBehavior>(deathBehavior); }

// Gives one path for each lifetime, in their order and with duplicates kept. It isn't virtual, so
// a ranged projectile's own templatePath isn't among them.
std::vector<std::string> BaseProjectile::ListAllTemplatePaths() const {
  std::vector<std::string> paths;
  for (const auto& lifetime : lifetimes) paths.push_back(lifetime->destroyVfx.templatePath);
  return paths;
}

void MeleeProjectile::Members(Engine::MemberList& members) {
  BaseProjectile::Members(members);
  members("hitBoxes", hitBoxes);
  members("anchor", anchor);
}

// Replaces the base's empty version. Each hit box divides its frame time by this value, so it must
// not be 0.
void MeleeProjectile::SetScaleTime(float value) {
  for (const auto& hitBox : hitBoxes) hitBox->scaleTime = value;
}

void RangerProjectile::Members(Engine::MemberList& members) {
  BaseProjectile::Members(members);
  members("templatePath", templatePath);
  members("trajectoryConfig", trajectoryConfig);
  members("hitBox", hitBox);
}

// Defined here because turning a stun config into a pointer to its base needs the complete type,
// which the header only declares.
PlainEvent::PlainEvent() : modifierConfig(std::make_shared<Modifiers::StunModifierConfig>()) {}

void PlainEvent::Members(Engine::MemberList& members) {
  members("enable", enable);
  members("name", name);
  members("modifierConfig", modifierConfig);
}

void PlainEventsByOnHitPhase::Members(Engine::MemberList& members) {
  members("onHitPhase", onHitPhase);
  members("plainEvents", plainEvents);
}

OnHitPhase PlainEventsByOnHitPhase::ShowOnHitPhase() const { return ParseEnum<OnHitPhase>(onHitPhase); }

void CastProjectileAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("projectile", projectile);
  members("plainEventsByOnHitPhases", plainEventsByOnHitPhases);
}

// The list is built at the first call and kept, so later changes to the events or their enable
// flags don't reach it. Changes inside a config do, because the list shares the config objects.
const CastProjectileAction::ModifierConfigsByPhase& CastProjectileAction::ShowEnabledModifiers() const {
  if (modifiersByOnHitPhase == nullptr) {
    modifiersByOnHitPhase = std::make_unique<ModifierConfigsByPhase>(GatherEnabledModifiers());
  }
  return *modifiersByOnHitPhase;
}

const CastProjectileAction::ModifierConfigs& CastProjectileAction::ShowEnabledModifiersByOnHitPhase(
    OnHitPhase phase) const {
  // Static, because the method returns a reference that must outlive the call; a phase without
  // events gets this empty list.
  static const ModifierConfigs none;
  for (const auto& [ofPhase, configs] : ShowEnabledModifiers()) {
    if (ofPhase == phase) return configs;
  }
  return none;
}

// Groups that name the same phase are merged at the place of the first: Impact, Damaged, Impact
// gives two entries, Impact with the modifiers of both its groups, then Damaged.
CastProjectileAction::ModifierConfigsByPhase CastProjectileAction::GatherEnabledModifiers() const {
  ModifierConfigsByPhase gathered;
  for (const PlainEventsByOnHitPhase& events : plainEventsByOnHitPhases) {
    const OnHitPhase phase = events.ShowOnHitPhase();
    auto entry = std::find_if(gathered.begin(), gathered.end(),
                              [phase](const auto& existing) { return existing.first == phase; });
    // Inserting can move the vector's storage, so entry is taken anew from the result. A phase
    // whose events are all disabled still gets an entry, with an empty list.
    if (entry == gathered.end()) entry = gathered.insert(entry, {phase, {}});
    for (const PlainEvent& event : events.plainEvents) {
      if (event.enable) entry->second.push_back(event.modifierConfig);
    }
  }
  return gathered;
}

std::vector<std::string> CastProjectileAction::ListAllTemplatePaths() const {
  std::vector<std::string> paths = projectile->ListAllTemplatePaths();
  ForEachModifier([&](const Modifiers::BaseModifierConfig& config) {
    const std::vector<std::string> own = config.ListAllTemplatePaths();
    paths.insert(paths.end(), own.begin(), own.end());
  });
  return paths;
}

std::vector<std::string> CastProjectileAction::ListAllMaterialPaths() const {
  std::vector<std::string> paths;
  ForEachModifier([&](const Modifiers::BaseModifierConfig& config) {
    const std::vector<std::string> own = config.ListAllMaterialPaths();
    paths.insert(paths.end(), own.begin(), own.end());
  });
  return paths;
}

// Every modifier is handed the pair, whether or not it listed that path.
void CastProjectileAction::TemporarilyStoreTemplate(const std::string& path, const StoredTemplate& stored) {
  ForEachModifier(
      [&](Modifiers::BaseModifierConfig& config) { config.TemporarilyStoreTemplate(path, stored); });
}

void CastProjectileAction::TemporarilyStoreMaterial(const std::string& path, const StoredMaterial& stored) {
  ForEachModifier(
      [&](Modifiers::BaseModifierConfig& config) { config.TemporarilyStoreMaterial(path, stored); });
}

std::vector<PathAndTemplate> CastProjectileAction::ShowPathsAndStoredTemplates() const {
  std::vector<PathAndTemplate> stored;
  ForEachModifier([&](const Modifiers::BaseModifierConfig& config) {
    const std::vector<PathAndTemplate> own = config.ShowPathsAndStoredTemplates();
    stored.insert(stored.end(), own.begin(), own.end());
  });
  return stored;
}

// Const, yet work may change the configs, since a const shared_ptr still points to a mutable
// object. Each modifierConfig must be non-null, as it is dereferenced unchecked.
template <class Work>
void CastProjectileAction::ForEachModifier(const Work& work) const {
  for (const PlainEventsByOnHitPhase& events : plainEventsByOnHitPhases) {
    for (const PlainEvent& event : events.plainEvents) work(*event.modifierConfig);
  }
}

}  // namespace Skills
