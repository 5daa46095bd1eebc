#pragma once

#include <memory>

#include "engine/scene/ref.h"
#include "entity_world/components/promise_component.h"
#include "entity_world/systems/entity_processing_system_with_local_time_scale.h"

class HealthComponent;
class MovementComponent;

namespace Skills {
class EquippedSkillsComponent;
class SkillComponent;
}  // namespace Skills

namespace HeroStateMachines {

class AnimationComponent;
class DefaultHero;
class DefaultMovement;
class DefaultUserInput;
class HeroStateMachine;
struct Fighter;

// What controls a fighter: its buttons and its state machine, there as soon as its clips, movement, skills
// and loadout are. All fighters' are filed under this type.
class HeroStateMachineComponent : public PromiseComponent {
 public:
  struct Dependencies {
    Engine::Ref<Entity> entity;
    std::shared_ptr<DefaultUserInput> userInput;
    std::shared_ptr<AnimationComponent> animation;
    std::shared_ptr<MovementComponent> movement;
    std::shared_ptr<Skills::SkillComponent> skills;
    std::shared_ptr<Skills::EquippedSkillsComponent> equippedSkills;
    std::shared_ptr<HealthComponent> health;
  };

  explicit HeroStateMachineComponent(Dependencies dependencies);
  ~HeroStateMachineComponent() override;
  void Prepare();

  DefaultUserInput& UserInput() const { return *dependencies.userInput; }

  // Both fail before the creation promise has resolved.
  HeroStateMachines::HeroStateMachine& HeroStateMachine() const;
  DefaultHero& StateMachineHero() const;

 protected:
  virtual std::unique_ptr<HeroStateMachines::HeroStateMachine> CreateHeroStateMachine(
      const Fighter& fighter) const;

  const Dependencies dependencies;

 private:
  void StartHeroStateMachine();

  std::shared_ptr<DefaultHero> stateMachineHero;
  std::shared_ptr<DefaultMovement> movement;
  std::unique_ptr<HeroStateMachines::HeroStateMachine> heroStateMachine;
};

class MonsterStateMachineComponent final : public HeroStateMachineComponent {
 public:
  using HeroStateMachineComponent::HeroStateMachineComponent;

 protected:
  std::unique_ptr<HeroStateMachines::HeroStateMachine> CreateHeroStateMachine(
      const Fighter& fighter) const override;
};

class HeroStateMachineSystem final : public EntityProcessingSystemWithLocalTimeScale {
 public:
  HeroStateMachineSystem();

 protected:
  void OnProcess(Entity* entity, float deltaTime) override;
};

// Lets requests grow old that nobody takes up, also while their fighter is paused.
class InputSystem final : public EntityProcessingSystemWithTime {
 public:
  InputSystem();

 protected:
  void Process(Entity* entity, float deltaTime) override;
};

}  // namespace HeroStateMachines
