#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "foundation/text/choice.h"
#include "skills/config/base_action.h"
#include "skills/config/projectiles/anchor_follower.h"
#include "skills/config/projectiles/damage_ticker_config.h"
#include "skills/config/projectiles/hit_box_shape.h"
#include "skills/config/projectiles/lifetime.h"
#include "skills/config/projectiles/trajectory_config.h"

namespace Modifiers {
struct BaseModifierConfig;
}

namespace Skills {

enum class ProjectileType { Melee, Ranger };
enum class DeathBehavior { Neutral, Explosive };
enum class OnHitPhase {
  Impact,    // before any damage
  Damaged,   // after damage was dealt
  Nullified  // when the target was immune
};

// A melee projectile is a set of timed hit boxes around its caster, a ranged one an object that flies.
struct BaseProjectile {
  Choice<ProjectileType> projectileType;
  std::vector<std::shared_ptr<Lifetime>> lifetimes;
  float damageScale = 1;
  std::shared_ptr<DamageTickerConfig> damageTickerConfig =
      std::make_shared<TargetIntervalDamageTickerConfig>();
  bool isHpPercent = false;  // damageScale is then a fraction of the target's health
  Choice<DeathBehavior> deathBehavior = "Neutral";

  explicit BaseProjectile(ProjectileType type);
  virtual ~BaseProjectile() = default;
  virtual void Members(Engine::MemberList& members) = 0;

  ProjectileType ShowProjectileType() const;
  DeathBehavior ShowDeathBehavior() const;
  virtual void SetScaleTime(float) {}
  std::vector<std::string> ListAllTemplatePaths() const;  // of its lifetimes' ends, empty ones too
};

struct MeleeProjectile final : BaseProjectile {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+MeleeProjectile";

  std::vector<std::shared_ptr<HitBoxShape>> hitBoxes;
  std::shared_ptr<AnchorFollower> anchor = std::make_shared<NoneAnchorFollower>();

  MeleeProjectile() : BaseProjectile(ProjectileType::Melee) {}
  void Members(Engine::MemberList& members) override;
  void SetScaleTime(float value) override;
};

struct RangerProjectile final : BaseProjectile {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+RangerProjectile";

  std::string templatePath;
  std::shared_ptr<TrajectoryConfig> trajectoryConfig = std::make_shared<BulletTrajectoryConfig>();
  std::shared_ptr<HitBoxShape> hitBox = std::make_shared<CircleShape>();

  // Set by scripts, not in the data.
  bool flipRelativePositionTowardCasterFacingDirection = true;
  glm::vec2 pivotPosition{0, 0};
  bool useOwnPivotPosition = false;

  RangerProjectile() : BaseProjectile(ProjectileType::Ranger) {}
  void Members(Engine::MemberList& members) override;
};

// The modifiers that it puts on what it hits.
struct PlainEvent {
  bool enable = true;
  std::string name;
  std::shared_ptr<Modifiers::BaseModifierConfig> modifierConfig;  // a stun unless the data says otherwise

  PlainEvent();
  void Members(Engine::MemberList& members);
};

struct PlainEventsByOnHitPhase {
  Choice<OnHitPhase> onHitPhase = "Impact";
  std::vector<PlainEvent> plainEvents;

  void Members(Engine::MemberList& members);
  OnHitPhase ShowOnHitPhase() const;
};

// Launches one projectile; every hit goes through one.
struct CastProjectileAction : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.CastProjectileAction";

  using ModifierConfigs = std::vector<std::shared_ptr<Modifiers::BaseModifierConfig>>;
  using ModifierConfigsByPhase = std::vector<std::pair<OnHitPhase, ModifierConfigs>>;  // in the data's order

  std::shared_ptr<BaseProjectile> projectile = std::make_shared<MeleeProjectile>();
  std::vector<PlainEventsByOnHitPhase> plainEventsByOnHitPhases;

  CastProjectileAction() : CastProjectileAction(ActionType::CastProjectile) {}
  void Members(Engine::MemberList& members) override;

  // Those that are enabled, gathered at the first question.
  const ModifierConfigsByPhase& ShowEnabledModifiers() const;
  const ModifierConfigs& ShowEnabledModifiersByOnHitPhase(OnHitPhase phase) const;

  void SetScaleTime(float value) override { projectile->SetScaleTime(value); }
  std::vector<std::string> ListAllTemplatePaths() const override;
  std::vector<std::string> ListAllMaterialPaths() const override;
  void TemporarilyStoreTemplate(const std::string& path, const StoredTemplate& stored) override;
  void TemporarilyStoreMaterial(const std::string& path, const StoredMaterial& stored) override;
  std::vector<PathAndTemplate> ShowPathsAndStoredTemplates() const;

 protected:
  explicit CastProjectileAction(ActionType type) : BaseAction(type) {}

 private:
  ModifierConfigsByPhase GatherEnabledModifiers() const;
  template <class Work>
  void ForEachModifier(const Work& work) const;  // the disabled ones too

  mutable std::unique_ptr<ModifierConfigsByPhase> modifiersByOnHitPhase;
};

// The same, but its modifiers take hold even where it did no damage.
struct ImpactAction final : CastProjectileAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.ImpactAction";

  ImpactAction() : CastProjectileAction(ActionType::Impact) {}
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::ProjectileType, std::string_view> ENUM_NAMES<Skills::ProjectileType>[] = {
    {Skills::ProjectileType::Melee, "Melee"},
    {Skills::ProjectileType::Ranger, "Ranger"},
};

template <>
inline constexpr std::pair<Skills::DeathBehavior, std::string_view> ENUM_NAMES<Skills::DeathBehavior>[] = {
    {Skills::DeathBehavior::Neutral, "Neutral"},
    {Skills::DeathBehavior::Explosive, "Explosive"},
};

template <>
inline constexpr std::pair<Skills::OnHitPhase, std::string_view> ENUM_NAMES<Skills::OnHitPhase>[] = {
    {Skills::OnHitPhase::Impact, "Impact"},
    {Skills::OnHitPhase::Damaged, "Damaged"},
    {Skills::OnHitPhase::Nullified, "Nullified"},
};
