/*
 * Puts projectiles into the world of a skirmish. The constructor registers their template and
 * their system, which Load relies on when it turns a Launch into the template's arguments and
 * creates the entity. Shoot calls Load and then runs frames until the projectile is under way.
 */
#include "support/battle_test.h"

#include "entity_world/components/time_scale_component.h"
#include "projectiles/projectile_template.h"
#include "projectiles/projectile_template_args.h"

BattleTest::BattleTest() {
  world->SetTemplate(TemplateName::Projectile, std::make_unique<ProjectileTemplate>());
  world->EntityWorld().SystemManager().SetSystem(projectileSystem, GameLoopType::Update, 7);
}

// Group, parent and time scale come from the skill's caster, so a projectile is on its caster's
// side whatever the launch says.
std::shared_ptr<ProjectileComponent> BattleTest::Load(Skills::Skill& skill, const Launch& launch) {
  using namespace TemplateArgsName;
  Skills::Character& caster = skill.Caster();
  const auto args = std::make_shared<TemplateArgs>();
  args->SetEntry(TemplateArgsName::EntityType, EntityType::Projectile);
  args->SetEntry(Group, caster.Group());
  args->SetEntry(Position, {launch.position, 0});
  args->SetEntry(MapColliderBoundaries, map);
  args->SetEntry(Projectile_PrefabPath, launch.model);
  args->SetEntry(Projectile_ParentCharacter, caster);
  args->SetEntry(Projectile_ParentSkill, skill);
  args->SetEntry(Projectile_ParentEntity_TimeScaleComponent,
                 caster.Entity().ShareComponent<TimeScaleComponent>());
  args->SetEntry(Projectile_BlockDirection, launch.blockDirection);
  args->SetEntry(Projectile_Lifetime, launch.lifetimes);
  args->SetEntry(Projectile_HitBoxes, launch.hitBoxes);
  args->SetEntry(Projectile_Trajectory, launch.trajectory);
  args->SetEntry(Projectile_DamageTicker, launch.ticker);
  return world->CreateEntity(TemplateName::Projectile, args)->ShareComponent<ProjectileComponent>();
}

std::shared_ptr<ProjectileComponent> BattleTest::Shoot(Skills::Skill& skill, const Launch& launch) {
  const auto projectile = Load(skill, launch);
  // The age stays at 0 until the projectile is first moved on in time. One that never gets there
  // ends the test through WaitUntil.
  WaitUntil([&] { return projectile->AgeInSeconds() > 0; });  // its model may have to be loaded
  return projectile;
}
