#pragma once

#include <string_view>
#include <vector>

#include "engine/ui/controls/button.h"

namespace Gameplay {

// The developers' ways into the game.
class HubSceneLogic final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "Gameplay.HubSceneLogic";

  static void GoToDungeonSelector();

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void Update() override;

 private:
  Engine::Ref<Engine::Button> splash;               // as the player begins
  Engine::Ref<Engine::Button> dungeon;              // into any dungeon
  std::vector<Engine::Ref<Engine::Button>> others;  // each has the name of its scene
};

}  // namespace Gameplay
