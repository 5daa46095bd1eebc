/*
 * Times a dive at an enemy against the skill's own timeline. Loading the events tells when the
 * dive starts, a separate moment fixes the aim, and the update hands both over to a loopable that
 * does the flying. Without an enemy at the moment of the lock there is no aim, and the dive
 * doesn't happen.
 */
#include "skills/classes/monsters/suicide_skill.h"

#include "engine/json/member_list.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "skills/classes/monsters/rush_toward_direction.h"
#include "skills/classes/parts/character_queries.h"
#include "skills/config/base_event.h"
#include "skills/config/skill_frame_config.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

void SuicideSkill::Info::Members(Engine::MemberList& members) {
  members("moveSpeed", moveSpeed);
  members("extraDistance", extraDistance);
  members("upwardFlightDistance", upwardFlightDistance);
  members("upwardFlightDuration", upwardFlightDuration);
  members("lockTargetAt", lockTargetAt);
}

// The lock is built from info, so info has to stay declared before targetLock.
SuicideSkill::SuicideSkill(const SkillDependencies& given)
    : DefaultSkill(given), info(given.skillConfig->Extras<Info>()), targetLock(info.lockTargetAt) {}

void SuicideSkill::AddEventFrame(int phaseIndex, Event eventFrame) {
  DefaultSkill::AddEventFrame(phaseIndex, eventFrame);
  const auto* const timeline = dynamic_cast<const TimelineTrigger*>(eventFrame->trigger.get());
  if (timeline != nullptr && eventFrame->action->ShowActionType() == ActionType::CastProjectile) {
    // Each projectile on the timeline overwrites this, so the last one added counts.
    rushAt = timeline->ShowScaledFrameInSeconds();
  }
}

void SuicideSkill::OnUpdate(float) {
  // Locking comes before the check below, so both can happen in one update.
  if (targetLock.Comes(Elapsed())) LockTarget();
  // The exchange stands last: the flag is set only once the time has come and there is an aim, and
  // it keeps the rush from starting twice.
  if (Elapsed() >= rushAt && aim.has_value() && !std::exchange(isRushing, true)) RushTowardTarget();
}

void SuicideSkill::LockTarget() {
  const Character* const target = dependencies.environment.FindEnemyDeadOrAlive(Caster());
  // A copy of the place, so the enemy can still move out of the way afterwards.
  if (target != nullptr) aim = glm::vec2(target->Position()) + BodyMiddle(*target);
}

void SuicideSkill::RushTowardTarget() {
  AddLoopable(std::make_shared<RushTowardDirection>(Caster().Entity().ShareComponent<MovementComponent>(),
                                                    *aim, info));
}

}  // namespace Skills
