/*
 * Queues the planned main volleys at construction and lets each of their projectiles burst into
 * sub projectiles where it ends. The main launch events are kept so that OnProjectileDestroy can
 * tell which projectiles came from them. Sub launches are queued but not kept there, so they don't
 * burst in turn.
 */
#include "skills/classes/monsters/character5006_skill2.h"

#include <algorithm>

#include "engine/json/member_list.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/config/skill_frame_config.h"

namespace Skills {

void Character5006Skill2::SubEmitter::Members(Engine::MemberList& members) {
  members("count", count);
  members("launchAngle", launchAngle);
}

void Character5006Skill2::Info::Members(Engine::MemberList& members) {
  members("main", main);
  members("sub", sub);
}

Character5006Skill2::Character5006Skill2(const SkillDependencies& given)
    : DefaultSkill(given), mainLaunches(given.skillConfig->Extras<Info>().main.Plan(*given.skillConfig)) {
  for (const Event& launch : mainLaunches) AddPendingEventFrame(launch);
}

void Character5006Skill2::OnProjectileDestroy(ProjectileComponent& projectile) {
  DefaultSkill::OnProjectileDestroy(projectile);
  const bool isMain = std::ranges::find(mainLaunches, LaunchOf(projectile)) != mainLaunches.end();
  if (isMain) LaunchSubProjectiles(PositionOf(projectile));
}

void Character5006Skill2::LaunchSubProjectiles(const glm::vec2& position) {
  // Looked up at each burst, so a file without this event fails when a main projectile ends, not
  // at construction.
  const Event original = FindManual(*dependencies.skillConfig, ActionType::CastProjectile, "sub");
  if (original == nullptr) throw Engine::Exception("Cannot find sub projectile frame");
  const SubEmitter& sub = dependencies.skillConfig->Extras<Info>().sub;
  // Each burst has a pool of its own, so the angles drawn for one don't affect the next.
  AnglePool angles(sub.launchAngle);
  for (int i = 0; i < sub.count; ++i) {
    const auto projectile = CopyProjectile(*original, angles.ObtainAngle());
    // Right there, whichever way the caster looks and wherever it has gone.
    projectile->useOwnPivotPosition = true;
    // The hit box's own offset is taken off so that its centre comes to lie on the position: (10,
    // 4) with an offset of (2, 1) gives a pivot of (8, 3).
    projectile->pivotPosition = position - projectile->hitBox->ShowRelativePositionOfCenterPivot();
    projectile->flipRelativePositionTowardCasterFacingDirection = false;
    // Frame 0 is already behind a running skill, so the launch doesn't wait for a later frame.
    AddPendingEventFrame(LaunchAtFrame(0, *original, projectile));
  }
}

}  // namespace Skills
