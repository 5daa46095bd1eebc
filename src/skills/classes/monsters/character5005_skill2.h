#pragma once

#include "foundation/text/choice.h"
#include "skills/casting/default_skill.h"
#include "skills/classes/parts/moment.h"
#include "skills/environment.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// Heals those around its caster, again and again. How much is up to the healing in its file.
class Character5005Skill2 final : public DefaultSkill {
 public:
  struct Info {
    int activeFrame = 0;  // of the first heal
    int count = 0;
    float interval = 0;  // seconds
    float radius = 999;
    std::vector<Choice<FindingFilter>> filters;  // who is left out

    void Members(Engine::MemberList& members);
    Environment::Filters ShowFilter() const;
  };

  explicit Character5005Skill2(const SkillDependencies& dependencies);

  void AddEventFrame(int phaseIndex, Event eventFrame) override;
  void OnCast(Character& character) override;

 protected:
  void OnUpdate(float dt) override;

 private:
  void PerformHealing();

  const Info& info;
  Moment firstHeal;
  Event healEvent;
  int count = 0;  // of heals so far
  float intervalElapsed = 0;
};

}  // namespace Skills
