#pragma once

#include "skills/casting/default_skill.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// Beaten: from now on its caster stands idle with a clip that shows it, which depends on how it is turned.
class Character50000SkillGuardBreak1_0 final : public DefaultSkill {
 public:
  // By where it looks to, as on the face of a clock. Fades are in seconds.
  struct Info {
    std::string idleAnim9;
    float crossfade9 = 0;
    std::string idleAnim12;
    float crossfade12 = 0;
    std::string idleAnim3;
    float crossfade3 = 0;

    void Members(Engine::MemberList& members);
  };

  using DefaultSkill::DefaultSkill;

  void OnCast(Character& character) override;

 private:
  std::pair<std::string, float> FindAnimation(const Character& character) const;
};

}  // namespace Skills
