#pragma once

#include <string>

#include "engine/resources/embedded_json.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// What a designer says of a skill. Frames are 30 a second and count at normal speed: whoever asks for a time
// says how fast the skill runs.
struct SkillSettings {
  std::string skillClassName = "DefaultSkill";
  std::string animationName;    // the clip that it plays
  float scaleTime = 1;          // how fast it runs
  float lifetimeInSeconds = 1;  // whatever its speed

  int channelingExitFrame = 0;  // until then it keeps its caster busy
  int acceptWindowStartFrame = 0;
  int acceptWindowEndFrame = 0;
  int attackStateWindowStartFrame = 0;
  int attackStateWindowEndFrame = 0;

  Engine::EmbeddedJson extras;  // what only its class knows how to read
  Engine::EmbeddedJson events;

  void Members(Engine::MemberList& members);

  float Lifetime() const { return lifetimeInSeconds; }
  float AcceptWindowStartTimeInSeconds(float scale) const;
  float AcceptWindowEndTimeInSeconds(float scale) const;
  float AttackStateWindowStartTimeInSeconds(float scale) const;
  float AttackStateWindowEndTimeInSeconds(float scale) const;
  float ChannelingDuration(float scale) const;
};

}  // namespace Skills
