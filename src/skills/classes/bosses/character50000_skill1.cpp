/*
 * Bends a limb by moving the target of its solver through an aim, a thrust, a hold and a way back,
 * all timed from the cast. OnUpdate follows the enemy and thrusts, while OnLateUpdate begins the
 * aim, swings it and draws back. The stages share solver->target and run only while the solver is
 * on. BeginToAim switches it on; the end of DrawBack or OnPreFinish switches it off.
 */
#include "skills/classes/bosses/character50000_skill1.h"

#include "engine/effects/limb_solver.h"
#include "engine/json/member_list.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "foundation/math/vector_extension.h"
#include "modifiers/base/progress.h"
#include "skills/config/skill_frame_config.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

float Seconds(int frames) { return FrameAndSecondsConverter::_30Fps.FramesToSeconds(frames); }

// Where a line meets the plane in which all fight. One that runs along the plane is there from its start.
glm::vec3 CalculateIntersectionPosition(const glm::vec3& startPos, const glm::vec3& direction) {
  // Goes along the line until z is 0: from (1, 2, 4) along (0, -1, -2) the factor is -2, which
  // gives (1, 0, 0).
  return direction.z == 0 ? startPos : startPos - direction * (startPos.z / direction.z);
}

}  // namespace

void Character50000Skill1::Info::Members(Engine::MemberList& members) {
  members("activeFrame", activeFrame);
  members("aimDuration", aimDuration);
  members("aimLogicDuration", aimLogicDuration);
  members("aimInterpolationDuration", aimInterpolationDuration);
  members("startupDuration", startupDuration);
  members("startupMaxDistance", startupMaxDistance);
  members("activeDuration", activeDuration);
  members("recoveryDuration", recoveryDuration);
  members("offset", offset);
}

// The moments add up the stages before them, so info has to be declared ahead of them. With the
// default frames the aim begins at 15, the thrust at 30 and the way back at 60.
Character50000Skill1::Character50000Skill1(const SkillDependencies& given)
    : DefaultSkill(given),
      info(given.skillConfig->Extras<Info>()),
      target(given.environment.FindEnemy(given.caster)),
      solver(given.caster.SceneObject().Require<Engine::LimbSolver>()),
      aim(info.activeFrame),
      startup(info.activeFrame + info.aimDuration),
      recovery(info.activeFrame + info.aimDuration + info.startupDuration + info.activeDuration) {}

void Character50000Skill1::OnPreFinish(Character& character) {
  // The skill may end before the limb is drawn back, and the solver belongs to the model, so it
  // would stay on.
  if (solver) solver->SwitchOn(false);
  DefaultSkill::OnPreFinish(character);
}

void Character50000Skill1::OnUpdate(float dt) {
  if (target && Elapsed() < Seconds(info.aimLogicDuration)) FollowTarget();
  if (solver->IsSwitchedOn()) Thrust(dt);
}

void Character50000Skill1::OnLateUpdate(float dt) {
  // Without an enemy the solver is never switched on here, and the later stages do nothing.
  if (target && aim.Comes(Elapsed())) BeginToAim();
  // The aim goes on from where the limb is, which would creep on through a pause.
  if (!solver->IsSwitchedOn() || dt == 0) return;
  Aim(dt);
  DrawBack(dt);
}

void Character50000Skill1::FollowTarget() {
  aimPosition = OnGround(target->Position()) + info.offset;
  if (!aimPivot) return;
  // With a pivot of 2 and a distance of 5, x stays between -3 and 7. Until the aim begins there is
  // no pivot and no limit.
  aimPosition.x =
      std::clamp(aimPosition.x, *aimPivot - info.startupMaxDistance, *aimPivot + info.startupMaxDistance);
}

void Character50000Skill1::BeginToAim() {
  solver->SwitchOn(true);
  const Engine::SceneObject& tip = *solver->bones.back();
  const glm::vec3 along =
      tip.transform.Rotation() * glm::normalize(tip.Require<Engine::RotationLimit>().axis);
  const glm::vec3 intersection = CalculateIntersectionPosition(Tip(), along);
  aimPivot = OnGround(intersection).x;
  // The limb already points at this place, so the solver starts without pulling it aside.
  solver->target = intersection;
}

// From where the limb points to over the enemy.
void Character50000Skill1::Aim(float dt) {
  if (!target || aimElapsed >= Seconds(info.aimDuration)) return;
  aimElapsed += dt;
  const glm::vec3 from = JointBeforeTip();
  const float length = glm::distance(from, Tip());
  const glm::vec3 along = VectorExtension::Normalized(Tip() - from);
  glm::vec3 over = CalculateIntersectionPosition(from, along);
  const float swung = Modifiers::Progress(aimElapsed, Seconds(info.aimInterpolationDuration));
  // Only x is blended: half way from 2 to 6 it is 4, while y and z stay on the limb's own line.
  over.x = glm::mix(over.x, target->Position().x + info.offset.x, swung);
  // Only the direction counts. A last segment 3 long gets a target 4 away, which it cannot reach
  // and so points at.
  solver->target = from + VectorExtension::Normalized(over - from) * (length + 1);
}

void Character50000Skill1::Thrust(float dt) {
  // Has to come before the blend below, which uses thrustFrom in the same update. The start lies
  // half a unit from the tip towards the goal.
  if (startup.Comes(Elapsed())) {
    thrustFrom = Tip() + VectorExtension::Normalized(aimPosition - Tip()) * 0.5f;
  }
  const float duration = Seconds(info.startupDuration);
  // Once the duration is over the target is left at the end of the thrust, which holds the limb
  // there.
  if (!startup.IsReached(Elapsed()) || startupElapsed >= duration) return;
  startupElapsed += dt;
  solver->target = glm::mix(thrustFrom, aimPosition, Modifiers::Progress(startupElapsed, duration));
}

void Character50000Skill1::DrawBack(float dt) {
  if (!recovery.IsReached(Elapsed())) return;
  recoveryElapsed += dt;
  const float drawnBack = Modifiers::Progress(recoveryElapsed, Seconds(info.recoveryDuration));
  // The tip is read anew each time. At the end target and tip coincide, so the solver can let go
  // without a jump.
  solver->target = glm::mix(aimPosition, Tip(), drawnBack);
  if (drawnBack >= 1) solver->SwitchOn(false);
}

glm::vec3 Character50000Skill1::OnGround(const glm::vec3& place) const {
  return dependencies.environment.MapColliders().ClampPositionToGround(place);
}
glm::vec3 Character50000Skill1::Tip() const { return solver->bones.back()->transform.Position(); }
glm::vec3 Character50000Skill1::JointBeforeTip() const {
  // Needs two bones or more; with fewer the unsigned index wraps round and at() throws.
  return solver->bones.at(solver->bones.size() - 2)->transform.Position();
}

}  // namespace Skills
