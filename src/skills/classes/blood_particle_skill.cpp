/*
 * Launches blood projectiles at an enemy and kills the caster some time after the last of them is
 * finished. AddEventFrame has to have picked up the manual "blood" event before OnCast triggers it
 * once per drop. LaunchProjectiles gives each launch of that event a trajectory, and OnUpdate
 * watches these and runs the final wait.
 */
#include "skills/classes/blood_particle_skill.h"

#include <algorithm>
#include <utility>

#include "engine/json/member_list.h"
#include "skills/classes/blood_trajectory.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/config/skill_frame_config.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

constexpr float TIME_AFTER_LAST_DROP = 5;

}  // namespace

void BloodParticleSkill::Info::Members(Engine::MemberList& members) {
  members("startAngleRandomness", startAngleRandomness);
  members("count", count);
  members("angleRandomness", angleRandomness);
  members("maxSpeed", maxSpeed);
  members("mass", mass);
  members("maxSteeringForce", maxSteeringForce);
  members("initialSpeed", initialSpeed);
  members("initialSpeedRandomness", initialSpeedRandomness);
}

const BloodParticleSkill::Info& BloodParticleSkill::ShowInfo() const {
  return dependencies.skillConfig->Extras<Info>();
}

void BloodParticleSkill::AddEventFrame(int phaseIndex, Event eventFrame) {
  DefaultSkill::AddEventFrame(phaseIndex, eventFrame);
  if (IsManual(*eventFrame, ActionType::CastProjectile, "blood")) projectileEvent = eventFrame;
}

void BloodParticleSkill::OnCast(Character& character) {
  DefaultSkill::OnCast(character);
  // Looked up before the first Trigger because LaunchProjectiles dereferences it for each drop.
  enemy = dependencies.environment.FindEnemy(character);
  if (projectileEvent == nullptr || !enemy) return;
  for (int i = 0; i < ShowInfo().count; ++i) Trigger(projectileEvent);
}

Skill::Projectiles BloodParticleSkill::LaunchProjectiles(const Event& event) {
  Projectiles launched = DefaultSkill::LaunchProjectiles(event);
  if (event == projectileEvent) {
    // The size before the push is the launch order, so three drops get 0, 1 and 2.
    const auto trajectory = std::make_shared<BloodTrajectory>(
        ShowInfo(), static_cast<int>(trajectories.size()), launched.front(), *enemy);
    trajectory->Start();
    AddLoopable(trajectory);
    trajectories.push_back(trajectory);
  }
  return launched;
}

void BloodParticleSkill::OnUpdate(float dt) {
  const auto hasLanded = [](const auto& trajectory) { return trajectory->IsFinished(); };
  // The size has to be tested as well, since all_of is true for an empty list and the wait would
  // begin before the first launch.
  if (std::ssize(trajectories) < ShowInfo().count || !std::ranges::all_of(trajectories, hasLanded)) return;
  // Comparing the old and new sums makes the kill happen once, in the frame that crosses the
  // limit: 4.99 to 5.01 triggers it, 5.01 to 5.03 doesn't.
  const float before = std::exchange(waitToSuicideElapsed, waitToSuicideElapsed + dt);
  if (before < TIME_AFTER_LAST_DROP && waitToSuicideElapsed >= TIME_AFTER_LAST_DROP) KillCaster();
}

}  // namespace Skills
