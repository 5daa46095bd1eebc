#pragma once

#include "skills/framework/skill.h"

class PromiseWorld;
class Spawner;

namespace HeroStateMachines {
class UserInput;
}

namespace Skills {

class Environment;
class EquippedSkills;
class ProjectileSpawner;
class SkillFrameConfig;

// Makes the casts of one fighter as the skills' files say.
class DefaultSkillFactory final : public SkillFactory {
 public:
  struct Dependencies {
    PromiseWorld& promiseWorld;
    Environment& environment;
    Spawner& entitySpawner;
    std::shared_ptr<const EquippedSkills> equippedSkills;
    std::shared_ptr<HeroStateMachines::UserInput> userInput;
  };
  explicit DefaultSkillFactory(Dependencies dependencies);

  // Fails for a skill that the fighter hasn't equipped and for one whose class nobody knows.
  std::shared_ptr<Skill> Create(Character& caster, const SkillId& skillId,
                                const SkillCastingSource& skillCastingSource) override;

 private:
  std::shared_ptr<const SkillFrameConfig> FindSkillConfig(const SkillId& skillId) const;
  std::shared_ptr<Skill> Make(Character& caster, const SkillId& skillId,
                              const SkillCastingSource& skillCastingSource) const;

  const Dependencies dependencies;
  std::shared_ptr<LoopableElementFactory> loopableElementFactory;
  std::shared_ptr<const ProjectileSpawner> projectileSpawner;
};

}  // namespace Skills
