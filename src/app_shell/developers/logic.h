#pragma once

#include <string_view>

#include "app_shell/developers/loading_logic.h"
#include "app_shell/dungeon/dungeon_context.h"
#include "dungeon/run/dungeon_logic_driver.h"

class MainCharacterData;

namespace Gameplay {

// Runs the first dungeon whenever its scene is opened, with a hero as he is configured: for trying things out
// without a way through the menus. A LoadingLogic that is there says who comes.
class Logic final : public DungeonLogicDriver {
 public:
  static constexpr std::string_view TypeName = "Gameplay.Logic";

  // A new one for each run. The player's own hero isn't touched.
  std::shared_ptr<MainCharacterData> CreateHero(const ConfigManager& configManager) const;

  void ControlEntity(Entity& entity) override;
  void Fields(Engine::FieldList& fields) override;

 private:
  LoadingLogic::CharacterConfig ShowConfig() const;

  float heroStartPosition = 5;
  int heroGroupId = 1;
};

// A run like the player's, for a hero of the scene's Logic.
class DeveloperDungeonContext final : public DungeonContext {
 private:
  void MapBindings() override;
};

class DeveloperDungeonContextView final : public Engine::ContextView {
 public:
  static constexpr std::string_view TypeName = "Gameplay.DeveloperDungeonContextView";

  void OnStarted() override { Begin(std::make_shared<DeveloperDungeonContext>()); }
};

}  // namespace Gameplay
