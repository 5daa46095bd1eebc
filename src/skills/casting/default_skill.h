#pragma once

#include <unordered_map>

#include "skills/framework/skill.h"

class PromiseWorld;

namespace HeroStateMachines {
class UserInput;
}

namespace Skills {

struct CastProjectileAction;
class Environment;
class ProjectileSpawner;
class SkillFrameConfig;

// All that a cast gets from its caster and from the run.
struct SkillDependencies {
  Character& caster;
  Environment& environment;
  PromiseWorld& promiseWorld;
  Skill::Config config;
  std::shared_ptr<const SkillFrameConfig> skillConfig;
  std::shared_ptr<LoopableElementFactory> loopableElementFactory;
  std::shared_ptr<const ProjectileSpawner> projectileSpawner;
  std::shared_ptr<HeroStateMachines::UserInput> userInput;
};

// A skill that does what its file says: it plays its clip, launches its projectiles and turns what they hit
// into damage. All other skill classes derive from it.
class DefaultSkill : public Skill {
 public:
  explicit DefaultSkill(const SkillDependencies& dependencies);

  void OnCast(Character& character) override;
  void OnFinish(Character&) override {}
  bool IsInterruptibleWhileChanneling() const override { return true; }

  void OnProjectileHitTargets(ProjectileComponent& projectile, const std::vector<Character*>& hitTargets,
                              const std::vector<float>& weights,
                              const std::vector<glm::vec2>& impactPositions) override;
  void OnProjectileHitObstacles(ProjectileComponent&,
                                const std::vector<Engine::Ref<Engine::SceneObject>>&) override {}
  // The end of its lifetime may raise events, which then happen where it was.
  void OnProjectileDestroy(ProjectileComponent& projectile) override;

 protected:
  virtual bool ShouldPlayCastingAnimation() const { return true; }
  Projectiles LaunchProjectiles(const Event& event) override;
  // Raises an id and lets what that launches appear as the arguments say, not at the caster.
  void TriggerEventWithLaunchArgs(int id, const std::shared_ptr<TemplateArgs>& args);

  void KillCaster();  // by a hit of its own, which is resolved later in the frame

  // The event that launched it; none when that was no event of this cast.
  Event LaunchOf(const ProjectileComponent& projectile) const;
  static glm::vec2 PositionOf(const ProjectileComponent& projectile);
  static std::shared_ptr<TemplateArgs> ArgsAt(const glm::vec2& position);  // for events that happen there

  const SkillDependencies dependencies;
  std::unordered_map<Event, std::shared_ptr<TemplateArgs>> argsByBaseEvent;  // for launches

 private:
  // A projectile of this cast.
  struct Launch {
    Event event;
    int hitCount = 0;
  };

  std::unordered_map<const ProjectileComponent*, Launch> launches;
};

}  // namespace Skills
