/*
 * Turns the description of a melee or ranged projectile into template arguments and creates an
 * entity from them in the promise world. Spawn chooses a pivot and lets the Describe overload for
 * the projectile's kind write the prefab path, hit boxes and trajectory and return an offset.
 * Pivot and offset are added only after the preferred arguments have had their chance to replace
 * the pivot, so the offset also applies to a replaced position. Then come the entries that both
 * kinds share, and after creation a check is hung on the entity's creation promise.
 */
#include "skills/casting/projectile_spawner.h"

#include <fmt/format.h>

#include "entity_world/components/entity_creation_promise_component.h"
#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "entity_world/promise_world.h"
#include "foundation/dlog.h"
#include "projectiles/projectile_template_args.h"
#include "skills/config/projectiles/cast_projectile_action.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

// Builds a new config on each call, so setting its fields leaves the anchor untouched. None and
// Caster share one class and differ only in followCaster.
std::shared_ptr<TrajectoryConfig> TrajectoryOf(const AnchorFollower& anchor) {
  switch (anchor.ShowFollowerMode()) {
    case FollowerMode::None:
      return std::make_shared<StationaryTrajectoryConfig>();
    case FollowerMode::Caster: {
      const auto trajectory = std::make_shared<StationaryTrajectoryConfig>();
      trajectory->followCaster = true;
      return trajectory;
    }
    case FollowerMode::Joint: {
      // The reported mode, not the type, led here, so an anchor that says Joint must be a
      // JointAnchorFollower. The cast to a reference throws std::bad_cast for another type.
      const auto& follower = dynamic_cast<const JointAnchorFollower&>(anchor);
      const auto trajectory = std::make_shared<JointFollowerTrajectoryConfig>();
      trajectory->joint = follower.joint;
      trajectory->rotation = follower.rotation;
      trajectory->rotationDirection = follower.rotationDirection;
      return trajectory;
    }
  }
  throw Engine::NotSupportedException(
      fmt::format("Missing logic to create config of FollowerMode '{}'", anchor.mode));
}

// Writes what its kind decides, and gives the place of its middle from where it is launched.
glm::vec2 Describe(const MeleeProjectile& projectile, const Character& caster, TemplateArgs& args) {
  if (projectile.hitBoxes.empty()) throw Engine::ArgumentException("A melee projectile needs a hit box");
  args.SetEntry(TemplateArgsName::Projectile_PrefabPath, ProjectileSpawner::MeleeProjectileTemplatePath);
  args.SetEntry(TemplateArgsName::Projectile_HitBoxes, projectile.hitBoxes);
  args.SetEntry(TemplateArgsName::Projectile_Trajectory, TrajectoryOf(*projectile.anchor));
  // The first hit box alone decides the offset, however many there are, which is why an empty list
  // has to be refused before front() is called.
  const glm::vec2 offset = projectile.hitBoxes.front()->ShowRelativePositionOfCenterPivot();
  return VectorExtension::FlipFollowDirection(offset, caster.FacingDirection(), Direction::Right);
}

glm::vec2 Describe(const RangerProjectile& projectile, const Character& caster, TemplateArgs& args) {
  args.SetEntry(TemplateArgsName::Projectile_PrefabPath, projectile.templatePath);
  args.SetEntry(TemplateArgsName::Projectile_HitBoxes, {projectile.hitBox});
  args.SetEntry(TemplateArgsName::Projectile_Trajectory, projectile.trajectoryConfig);
  const glm::vec2 offset = projectile.hitBox->ShowRelativePositionOfCenterPivot();
  // Without the flag the offset holds as written, whichever way the caster faces.
  // Character40011Skill2 clears it because its offsets already carry their side.
  if (!projectile.flipRelativePositionTowardCasterFacingDirection) return offset;
  return VectorExtension::FlipFollowDirection(offset, caster.FacingDirection(), Direction::Right);
}

}  // namespace

ProjectileSpawner::ProjectileSpawner(PromiseWorld& world, Engine::Ref<MapColliderBoundariesConfig> map)
    : promiseWorld(world), mapColliders(std::move(map)) {}

Entity& ProjectileSpawner::Spawn(const CastProjectileAction& action, Character& caster, Skill& parentSkill,
                                 const std::shared_ptr<TemplateArgs>& preferredArgs) const {
  const BaseProjectile& projectile = *action.projectile;
  const auto args = std::make_shared<TemplateArgs>();
  glm::vec2 pivot = caster.Position();
  glm::vec2 offset;
  if (projectile.ShowProjectileType() == ProjectileType::Melee) {
    offset = Describe(dynamic_cast<const MeleeProjectile&>(projectile), caster, *args);
  } else {
    // Whatever isn't melee is taken for ranged. A third kind would need a branch of its own, or
    // this cast throws.
    const auto& ranger = dynamic_cast<const RangerProjectile&>(projectile);
    if (ranger.useOwnPivotPosition) pivot = ranger.pivotPosition;
    offset = Describe(ranger, caster, *args);
  }

  auto blockDirection = ProjectileComponent::BlockDirection::Front;
  if (preferredArgs != nullptr) {
    // The last pivot set wins: the caster's position, then a ranged projectile's own pivot, then
    // this entry. With a caster at (3, 0), an own pivot of (5, 1), a preferred position of (8, 2)
    // and an offset of (1, 1), the entity appears at (9, 3, 0).
    if (preferredArgs->Contains(TemplateArgsName::Position)) {
      pivot = preferredArgs->GetEntry(TemplateArgsName::Position);
    }
    // Front when it isn't said.
    blockDirection = preferredArgs->GetEntry(TemplateArgsName::Projectile_BlockDirection);
  }

  args->SetEntry(TemplateArgsName::EntityType, EntityType::Projectile);
  args->SetEntry(TemplateArgsName::Group, caster.Group());
  args->SetEntry(TemplateArgsName::Position, glm::vec3(pivot + offset, 0));
  args->SetEntry(TemplateArgsName::MapColliderBoundaries, mapColliders);
  args->SetEntry(TemplateArgsName::Projectile_ParentCharacter, caster);
  args->SetEntry(TemplateArgsName::Projectile_ParentSkill, parentSkill);
  args->SetEntry(TemplateArgsName::Projectile_ParentEntity_TimeScaleComponent,
                 caster.Entity().ShareComponent<TimeScaleComponent>());
  args->SetEntry(TemplateArgsName::Projectile_Lifetime, projectile.lifetimes);
  args->SetEntry(TemplateArgsName::Projectile_DamageTicker, projectile.damageTickerConfig);
  args->SetEntry(TemplateArgsName::Projectile_BlockDirection, blockDirection);

  Entity& entity = *promiseWorld.CreateEntity(TemplateName::Projectile, args);
  // The callback may run after this method has returned, so it holds a copy of the skill id and no
  // reference to the skill. A missing object is only logged, and the caller has the entity either
  // way.
  entity.Require<EntityCreationPromiseComponent>().Promise().Then(
      [skillId = parentSkill.ShowSkillId()](const Entity* created) {
        if (created->Require<EntityGameObjectComponent>().GameObject()) return;
        DLog::LogError(
            fmt::format("The projectile of skill id {} has no object. Most likely its template path "
                        "is not configured.",
                        skillId.StringValue()));
      });
  return entity;
}

}  // namespace Skills
