#pragma once

#include "foundation/identifiers/character_id.h"
#include "skills/binding/skill_component.h"

class ConfigManager;
class PromiseWorld;
class Spawner;

namespace HeroStateMachines {
class AnimationComponent;
class UserInput;
}  // namespace HeroStateMachines

namespace Skills {

class Environment;
class EquippedSkillsComponent;
class SkillCastingRequirement;

// Makes a fighter of an entity, as soon as its clips and its loadout are there. Filed under SkillComponent.
class DefaultSkillComponent final : public SkillComponent {
 public:
  struct Dependencies {
    Entity& entity;
    ::CharacterId characterId;
    PromiseWorld& promiseWorld;
    Environment& environment;
    Spawner& entitySpawner;
    std::shared_ptr<const ConfigManager> configManager;
    std::shared_ptr<HeroStateMachines::AnimationComponent> animation;
    std::shared_ptr<EquippedSkillsComponent> equippedSkills;
    std::shared_ptr<HeroStateMachines::UserInput> userInput;
  };

  explicit DefaultSkillComponent(const Dependencies& dependencies);
  void Prepare();  // fails for an entity without attack

 private:
  void CreateCharacter();
  std::shared_ptr<SkillCastingRequirement> RequirementFor(const SkillId& skillId) const;

  const Dependencies dependencies;
  Engine::Ref<Entity> entity;
};

}  // namespace Skills
