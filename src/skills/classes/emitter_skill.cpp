#include "skills/classes/emitter_skill.h"

#include <algorithm>

#include "engine/json/member_list.h"
#include "entity_world/battle_utils.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/config/skill_frame_config.h"

namespace Skills {

void EmitterSkill::Emitter::Members(Engine::MemberList& members) {
  members("waitTime", waitTime);
  members("count", count);
  members("interval", interval);
  members("intervalRandomness", intervalRandomness);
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
  AnglePool pool(emitter.launchAngle);
  std::vector<int> frames;
  std::vector<float> angles;
  float time = emitter.waitTime;
  for (int i = 0; i < emitter.count; ++i) {
    if (i > 0) {
      time += emitter.interval;
      time += BattleUtils::RandomRange(-emitter.intervalRandomness, emitter.intervalRandomness);
    }
    frames.push_back(FrameAndSecondsConverter::_30Fps.SecondsToFrames(time));
    angles.push_back(pool.ObtainAngle());
  }
  if (emitter.sequentially) {
    std::ranges::sort(frames);
    std::ranges::sort(angles);
  }
  for (std::size_t i = 0; i < frames.size(); ++i) {
    AddPendingEventFrame(LaunchAtFrame(frames[i], *original, CopyProjectile(*original, angles[i])));
  }
}

}  // namespace Skills
