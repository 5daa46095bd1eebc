#pragma once

#include <memory>
#include <string>

#include "ai/agent.h"
#include "entity_world/components/promise_component.h"
#include "entity_world/systems/entity_processing_system.h"

class EntityGameObjectComponent;

namespace Skills {
class EquippedSkillsComponent;
}

namespace AISystem {

// Gives a character its mind. It counts as ready once its tree is loaded; the mind comes when the character
// has its model and its skills. A tree that can't be loaded is logged, and the character stands still.
class AIComponent final : public PromiseComponent {
 public:
  struct Dependencies {
    Entity& self;
    std::string aiTag;  // "NULL" for a mind without a tree
    float aggressiveValue = 1;
    PromiseWorld& world;
    std::shared_ptr<Skills::EquippedSkillsComponent> equippedSkills;
    std::shared_ptr<EntityGameObjectComponent> model;
  };

  explicit AIComponent(const Dependencies& dependencies);
  void Prepare();

  bool manualEnable = true;  // off for the player's hero, and by the developers' setting
  void SetEnable(bool on) { enable = on; }
  bool Enable() const { return manualEnable && enable; }

  AIAgent* Agent() const { return agent.get(); }  // none until it is there
  void Update(float deltaTime);                   // nothing while it is switched off

 private:
  void CreateAgent(const AIAsset* asset);

  Engine::Ref<Entity> self;
  std::string aiTag;
  float aggressiveValue;
  PromiseWorld& world;
  std::shared_ptr<Skills::EquippedSkillsComponent> equippedSkills;
  std::shared_ptr<EntityGameObjectComponent> model;
  std::unique_ptr<AIAgent> agent;
  bool enable = true;
};

// Lets every mind think, in the world's time: a slowed or paused monster thinks on.
class AISystem final : public EntityProcessingSystemWithTime {
 public:
  explicit AISystem(bool subscribesSimTime);

 protected:
  void Process(Entity* entity, float deltaTime) override;
};

}  // namespace AISystem
