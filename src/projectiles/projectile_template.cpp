/*
 * Assembles a projectile entity in three steps: it creates the components, adds them to the
 * entity, then prepares them. The creation order follows from what each one needs: the model and
 * the collider take the projectile, the movement takes both of these, and the trajectory and the
 * destroy effect build on the movement. Preparing starts only when all have been added, and the
 * model comes last.
 */
#include "projectiles/projectile_template.h"

#include "entity_world/entities/entity.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/flight/projectile_trajectory_component.h"
#include "projectiles/hits/projectile_collider_component.h"
#include "projectiles/hits/projectile_collision_component.h"
#include "projectiles/model/projectile_destroy_vfx_component.h"
#include "projectiles/model/projectile_game_object_component.h"
#include "projectiles/projectile_template_args.h"
#include "skills/framework/character.h"
#include "skills/framework/skill.h"

void ProjectileTemplate::AddComponents(Entity& entity, const std::shared_ptr<TemplateArgs>& args) {
  using namespace TemplateArgsName;
  // Caster and skill are dereferenced below, so both must still exist when the entity is built.
  const auto caster = args->GetEntry(Projectile_ParentCharacter);
  const auto skill = args->GetEntry(Projectile_ParentSkill);
  const auto lifetimes = args->GetEntry(Projectile_Lifetime);

  const auto projectile = std::make_shared<ProjectileComponent>(
      entity, *caster, *skill, args->GetEntry(Projectile_ParentEntity_TimeScaleComponent), lifetimes,
      args->GetEntry(Projectile_BlockDirection));
  const auto model = std::make_shared<ProjectileGameObjectComponent>(projectile);
  const auto collider =
      std::make_shared<ProjectileColliderComponent>(projectile, args->GetEntry(Projectile_HitBoxes));
  const auto movement =
      std::make_shared<ProjectileMovementComponent>(model, collider, args->GetEntry(Position));
  const auto trajectory = std::make_shared<ProjectileTrajectoryComponent>(
      projectile, Trajectory::Flight{movement, collider, caster, args->GetEntry(MapColliderBoundaries)},
      args->GetEntry(Projectile_Trajectory));
  // The damage ticker gets the same lifetimes as the projectile, because a HitCount lifetime asks
  // the collision component whether the count is reached.
  const auto collision = std::make_shared<ProjectileCollisionComponent>(
      DamageTicker::Create(*args->GetEntry(Projectile_DamageTicker), lifetimes));
  const auto destroyVfx = std::make_shared<ProjectileDestroyVfxComponent>(movement, trajectory);

  entity.AddComponent(projectile);
  // Added under its base type, since ProjectileSystem asks for EntityGameObjectComponent when it
  // ends a projectile.
  entity.AddComponent<EntityGameObjectComponent>(model);
  entity.AddComponent(collider);
  entity.AddComponent(movement);
  entity.AddComponent(trajectory);
  entity.AddComponent(collision);
  entity.AddComponent(destroyVfx);

  // Who waits for the model first: it may be there within the call.
  collider->Prepare(*model);
  movement->Prepare();
  trajectory->Prepare();
  destroyVfx->Prepare(lifetimes, skill->ShowSkillId().StringValue());
  model->Prepare(args->GetEntry(Projectile_PrefabPath));
}
