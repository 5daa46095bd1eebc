/*
 * Marks where an enemy stands at one frame and lets damage, lightning and ground impact follow
 * there at frames of their own. AddEventFrame collects the manual events for the three strikes,
 * and OnUpdate locks the position and triggers each strike when its moment comes. They share the
 * one stored position, so a target that moves on after the lock doesn't take them along.
 */
#include "skills/classes/monsters/character5007_skill2.h"

#include "engine/effects/lightning_bolt.h"
#include "engine/json/member_list.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/config/skill_frame_config.h"
#include "skills/elements/vfx.h"
#include "skills/environment.h"
#include "skills/framework/character.h"
#include "skills/vfx/spawn_template.h"

namespace Skills {

void Character5007Skill2::Info::Members(Engine::MemberList& members) {
  members("lockTargetActiveFrame", lockTargetActiveFrame);
  members("offsetCastProjectile", offsetCastProjectile);
  members("lightningActiveFrame", lightningActiveFrame);
  members("groundImpactActiveFrame", groundImpactActiveFrame);
}

// The moments are built from info, which has to stay declared ahead of them because members are
// initialised in the order of declaration.
Character5007Skill2::Character5007Skill2(const SkillDependencies& given)
    : DefaultSkill(given),
      info(given.skillConfig->Extras<Info>()),
      targetLock(info.lockTargetActiveFrame),
      damage{Moment(info.offsetCastProjectile), nullptr},
      lightning{Moment(info.lightningActiveFrame), nullptr},
      groundImpact{Moment(info.groundImpactActiveFrame), nullptr} {}

void Character5007Skill2::AddEventFrame(int phaseIndex, Event eventFrame) {
  DefaultSkill::AddEventFrame(phaseIndex, eventFrame);
  if (IsManual(*eventFrame, ActionType::CastProjectile)) damage.event = eventFrame;
  if (IsManual(*eventFrame, ActionType::Vfx, "lightning")) lightning.event = eventFrame;
  if (IsManual(*eventFrame, ActionType::Vfx, "groundImpact")) groundImpact.event = eventFrame;
}

void Character5007Skill2::OnUpdate(float) {
  // The lock goes before the strikes, so that a strike due in the same update already uses the new
  // position.
  if (targetLock.Comes(Elapsed())) LockTarget();
  for (Strike* const strike : {&damage, &lightning, &groundImpact}) {
    if (strike->moment.Comes(Elapsed())) Trigger(strike->event, ArgsAt(position));
  }
}

void Character5007Skill2::LockTarget() {
  const Character* const target = dependencies.environment.FindEnemy(Caster());
  // Without an enemy the strikes still come, at the position held so far, which is (0, 0) at
  // first.
  if (target == nullptr) return;
  position = dependencies.environment.MapColliders().ClampPositionToGround(target->Position());
}

Skill::Projectiles Character5007Skill2::LaunchProjectiles(const Event& event) {
  // Set for each launch, so the projectiles are given the locked position whether or not the event
  // came through OnUpdate.
  argsByBaseEvent[event] = ArgsAt(position);
  return DefaultSkill::LaunchProjectiles(event);
}

void Character5007Skill2::OnLoopableElementProduction(const Event& event, Loopable& loopable) {
  if (event != lightning.event) return;
  // The cast to Vfx is by reference and throws if the lightning event has produced another kind of
  // element.
  const VfxLogic* const logic = dynamic_cast<const Vfx&>(loopable).ShowLogic().get();
  const auto* const spawned = dynamic_cast<const SpawnTemplate*>(logic);
  // Logic that is null or of another kind ends up as null here, because dynamic_cast passes null
  // through. The spawned object is tested separately before it is searched for a bolt.
  if (spawned == nullptr || !spawned->Vfx()) return;
  auto* const bolt = spawned->Vfx()->FindInChildren<Engine::LightningBolt>();
  if (bolt != nullptr) bolt->Trigger(1);
}

}  // namespace Skills
