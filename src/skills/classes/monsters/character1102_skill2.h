#pragma once

#include "foundation/text/choice.h"
#include "projectiles/projectile_component.h"
#include "skills/casting/default_skill.h"

class Stats;

namespace Engine {
class MemberList;
}

namespace Skills {

// A shield that breaks after so many hits. Its projectiles are what blocks.
class Character1102Skill2 final : public DefaultSkill {
 public:
  struct Info {
    int blockCount = 0;
    Choice<ProjectileComponent::BlockDirection> blockDirection = "Front";
    // Ids of the events that follow.
    int eventId = -1;            // each block
    int eventIdGuardBreak = -1;  // the last one
    std::string shieldName;      // what shows it on the model

    void Members(Engine::MemberList& members);
    ProjectileComponent::BlockDirection ShowBlockDirection() const;
  };

  explicit Character1102Skill2(const SkillDependencies& dependencies);

  void OnCast(Character& character) override;
  void OnSuccessulShieldBlock(ProjectileComponent& shield) override;

 protected:
  Projectiles LaunchProjectiles(const Event& event) override;

 private:
  void BreakShield();

  const Info& info;
  Stats& shieldBlock;  // the caster's; its events take charges off
};

}  // namespace Skills
