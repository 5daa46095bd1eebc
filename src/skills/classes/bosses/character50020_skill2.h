#pragma once

#include "foundation/text/choice.h"
#include "skills/casting/default_skill.h"
#include "skills/classes/parts/moment.h"

namespace Engine {
class MemberList;
}

namespace Skills {

class LightningBeam;

// Sweeps the place with a beam of lightning out of a joint, which follows the clip. Where it meets the ground
// or a wall it strikes again and again.
class Character50020Skill2 final : public DefaultSkill {
 public:
  enum class Axis { Up, Right, Forward, Custom };

  struct Info {
    int activeFrame = 0;
    float expandSpeed = 10;
    float colapseSpeed = 10;
    float duration = 0;                        // seconds from its start to its shrinking
    std::string joint = "Weapon";              // out of which it comes
    std::string jointRotation = "JointBonus";  // whose axis it runs along
    Choice<Axis> jointRotationAxis = "Up";
    glm::vec3 axis{0, 1, 0};           // the custom one
    std::string wall = "left, right";  // the side walls that stop it
    int eventId = 0;                   // of what happens at each strike
    int count = 0;                     // of strikes
    float interval = 0;                // seconds

    void Members(Engine::MemberList& members);
    Axis ShowAxisOfRotationJoint() const { return ParseEnum<Axis>(jointRotationAxis); }
  };

  explicit Character50020Skill2(const SkillDependencies& dependencies);

  void AddEventFrame(int phaseIndex, Event eventFrame) override;
  void OnCast(Character& character) override;

 protected:
  void OnUpdate(float dt) override;

 private:
  void StartBeam();
  void DealDamage(float dt);
  void Strike();

  const Info& info;
  Event scanningDamageFrameEvent;
  Event lightningVfxEvent;
  Event lightningGroundContactVfxEvent;
  Event lightningWallContactVfxEvent;

  Moment beamStart;
  std::shared_ptr<LightningBeam> lightning;
  int strikeCount = 0;
  float sinceStrike = 0;  // only while it touches something
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::Character50020Skill2::Axis, std::string_view>
    ENUM_NAMES<Skills::Character50020Skill2::Axis>[] = {
        {Skills::Character50020Skill2::Axis::Up, "Up"},
        {Skills::Character50020Skill2::Axis::Right, "Right"},
        {Skills::Character50020Skill2::Axis::Forward, "Forward"},
        {Skills::Character50020Skill2::Axis::Custom, "Custom"},
};
