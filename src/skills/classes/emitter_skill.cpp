/*
 * Turns the one projectile event of a skill file into a volley while the skill is constructed. The
 * emitter draws launch times and angles, and each pair becomes a pending event with its own copy
 * of the projectile.
 */
#include "skills/classes/emitter_skill.h"

#include <algorithm>

#include "engine/json/member_list.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/config/skill_frame_config.h"

namespace Skills {

void EmitterSkill::Emitter::Members(Engine::MemberList& members) {
  Salvo::Members(members);
  members("waitTime", waitTime);
  members("launchAngle", launchAngle);
  members("sequentially", sequentially);
}

void EmitterSkill::Info::Members(Engine::MemberList& members) { members("emitter", emitter); }

EmitterSkill::EmitterSkill(const SkillDependencies& given)
    : EmitterSkill(given, given.skillConfig->Extras<Info>().emitter) {}

EmitterSkill::EmitterSkill(const SkillDependencies& given, const Emitter& emitter) : DefaultSkill(given) {
  AddProjectiles(emitter);
}

void EmitterSkill::AddProjectiles(const Emitter& emitter) {
  const Event original = FindProjectileFrame(*dependencies.skillConfig);
  auto [times, angles] = emitter.Draw(emitter.launchAngle);
  if (emitter.sequentially) {
    // Both lists are sorted and then paired by index, so times 0.4 and 0.1 with angles 90 and 60
    // give 60 at 0.1 and 90 at 0.4.
    std::ranges::sort(times);
    std::ranges::sort(angles);
  }
  for (std::size_t i = 0; i < times.size(); ++i) {
    // A wait of 1 second and a drawn time of 0.5 make frame 45.
    const int frame = FrameAndSecondsConverter::_30Fps.SecondsToFrames(emitter.waitTime + times[i]);
    AddPendingEventFrame(LaunchAtFrame(frame, *original, CopyProjectile(*original, angles[i])));
  }
}

}  // namespace Skills
