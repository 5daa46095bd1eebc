/*
 * Turns a hit into a grab. While events are added, the skill remembers one projectile that a frame
 * launches and one that waits for a manual trigger. When the first of them hits, a free slot is
 * looked for on the target, and only if there is one do the hold and the second projectile follow.
 */
#include "skills/classes/parasites/character5004_skill1.h"

#include "engine/json/member_list.h"
#include "skills/classes/parasites/grab_logic.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/character.h"

namespace Skills {

void Character5004Skill1::Info::Members(Engine::MemberList& members) {
  members("grabDuration", grabDuration);
  members("posTransitionDuration", posTransitionDuration);
  members("orientationTransitionDuration", orientationTransitionDuration);
}

void Character5004Skill1::AddEventFrame(int phaseIndex, Event eventFrame) {
  DefaultSkill::AddEventFrame(phaseIndex, eventFrame);
  if (eventFrame->action->ShowActionType() != ActionType::CastProjectile) return;
  const TriggerType trigger = eventFrame->trigger->ShowTriggerType();
  // Only the first event of each kind is kept; later ones still run through the base class.
  if (trigger == TriggerType::Frame && !scanningDamageFrame) scanningDamageFrame = eventFrame;
  if (trigger == TriggerType::Manual && !manualDamageFrame) manualDamageFrame = eventFrame;
}

void Character5004Skill1::OnProjectileHitTargets(ProjectileComponent& projectile,
                                                 const std::vector<Character*>& hitTargets,
                                                 const std::vector<float>& weights,
                                                 const std::vector<glm::vec2>& impactPositions) {
  DefaultSkill::OnProjectileHitTargets(projectile, hitTargets, weights, impactPositions);
  // Hits of the second projectile come through here too, and the comparison keeps them from
  // grabbing again. Of several targets only the first in the list is taken.
  if (LaunchOf(projectile) == scanningDamageFrame) Grab(*hitTargets.front());
}

void Character5004Skill1::Grab(const Character& target) {
  auto* const slots = target.SceneObject().Find<ParasiteSlots>();
  ParasiteSlots::Slot* const slot = slots == nullptr ? nullptr : slots->FindAvailableSlot();
  // Without slots, or with all of them in use, the hit stays a plain hit.
  if (slot == nullptr) return;
  // Creating the hold marks the slot as used, so the next search passes over it.
  AddLoopable(std::make_shared<GrabLogic>(dependencies.skillConfig->Extras<Info>(), Caster(), *slots, *slot));
  Trigger(manualDamageFrame);
}

}  // namespace Skills
