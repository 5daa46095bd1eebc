/*
 * Plans the launches of several waves as one flat list of events. For each wave Plan draws a
 * pattern at random, takes times and angles from it and gives each pair its own copy of the
 * projectile. The skills that ask for a plan queue the events themselves.
 */
#include "skills/classes/monsters/character5006_volley.h"

#include "engine/json/member_list.h"
#include "entity_world/battle_utils.h"
#include "foundation/text/integer_extension.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/config/skill_frame_config.h"

namespace Skills {

void Character5006Volley::Wave::Members(Engine::MemberList& members) {
  Salvo::Members(members);
  members("launchAngle", launchAngle);
}

void Character5006Volley::Pool::Members(Engine::MemberList& members) { members("patterns", patterns); }

const Character5006Volley::Wave& Character5006Volley::Pool::RandomWave() const {
  if (patterns.empty()) throw Engine::Exception("There is no pattern for a wave");
  // Relies on an exclusive upper bound: 3 patterns have the indices 0 to 2.
  return patterns[BattleUtils::RandomRangeInt(0, static_cast<int>(patterns.size()))];
}

void Character5006Volley::Members(Engine::MemberList& members) {
  members("activeFrame", activeFrame);
  members("waveCount", waveCount);
  members("waveInterval", waveInterval);
  members("pool", pool);
}

std::vector<Skill::Event> Character5006Volley::Plan(const SkillFrameConfig& file) const {
  const auto framesOf = [](float seconds) {
    return FrameAndSecondsConverter::_30Fps.SecondsToFrames(seconds);
  };
  const Skill::Event original = FindProjectileFrame(file);
  std::vector<Skill::Event> launches;
  for (int i = 0; i < waveCount; ++i) {
    // Only the active frame is divided by the time scale, not the interval. An activeFrame of 30,
    // a scale of 2 and an interval of 1 second start the waves at frames 15, 45 and 75. The
    // interval becomes frames before it is multiplied, which keeps the waves evenly spaced.
    const int start = IntegerExtension::ToInt(static_cast<float>(activeFrame) / file.scaleTime +
                                              static_cast<float>(framesOf(waveInterval) * i));
    // Drawn for each wave on its own, so the same pattern can come twice in a row.
    const Wave& wave = pool.RandomWave();
    const auto [times, angles] = wave.Draw(wave.launchAngle);
    for (std::size_t j = 0; j < times.size(); ++j) {
      const int frame = start + framesOf(times[j]);
      launches.push_back(LaunchAtFrame(frame, *original, CopyProjectile(*original, angles[j])));
    }
  }
  return launches;
}

}  // namespace Skills
