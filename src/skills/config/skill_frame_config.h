#pragma once

#include <any>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/resources/embedded_json.h"
#include "engine/resources/resources.h"
#include "skills/config/base_event.h"

namespace Skills {

// A skill's file. Frames are 30 a second and count at normal speed: whoever asks for a time says how fast the
// skill runs.
class SkillFrameConfig final : public Engine::DataAsset {
 public:
  static constexpr std::string_view TypeName = "SkillFrameConfig";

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
  Engine::EmbeddedJson events;  // its phases

  // Not in the file: the preloading reads them from the above. All files of one skill share their events.
  std::vector<EventCollection> eventCollection;
  std::any extrasObject;

  void Members(Engine::MemberList& members) override;

  float Lifetime() const { return lifetimeInSeconds; }
  float AcceptWindowStartTimeInSeconds(float scale) const;
  float AcceptWindowEndTimeInSeconds(float scale) const;
  float AttackStateWindowStartTimeInSeconds(float scale) const;
  float AttackStateWindowEndTimeInSeconds(float scale) const;
  float ChannelingDuration(float scale) const;

  std::vector<EventCollection> ParseEventCollection() const;
  void DeserializeEventCollection() { eventCollection = ParseEventCollection(); }
  void SerializeEventCollection();

  // The extras as the skill's class names them; fails when they are another record or haven't been read.
  template <class Info>
  const Info& Extras() const {
    return *std::any_cast<const std::shared_ptr<const Info>&>(extrasObject);
  }

  // Of what is in the file.
  std::shared_ptr<SkillFrameConfig> Clone() const;
};

}  // namespace Skills
