#pragma once

#include <memory>

#include "entity_world/components/promise_component.h"

class ConfigManager;
class EntityGameObjectComponent;
class MainCharacterData;

// Puts the weapon that the player's hero wears into its hands. When that fails, the hero fights with the one
// that its model has.
class CustomizeVisualComponent final : public PromiseComponent {
 public:
  CustomizeVisualComponent(std::shared_ptr<const MainCharacterData> player,
                           std::shared_ptr<const ConfigManager> rules,
                           std::shared_ptr<EntityGameObjectComponent> characterModel)
      : hero(std::move(player)), configs(std::move(rules)), model(std::move(characterModel)) {}
  void Prepare();

 private:
  std::shared_ptr<const MainCharacterData> hero;
  std::shared_ptr<const ConfigManager> configs;
  std::shared_ptr<EntityGameObjectComponent> model;
};
