#pragma once

#include <array>
#include <string_view>

#include "engine/ui/controls/drop_down.h"
#include "engine/ui/controls/text_input.h"
#include "engine/ui/pictures/label.h"
#include "foundation/identifiers/character_id.h"

class ConfigManager;

namespace Gameplay {

// A short form for entering a dungeon with a bare hero of any kind and level. The device remembers what was
// entered last.
class DungeonSelector final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "Gameplay.DungeonSelector";

  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;
  void Update() override;

 private:
  void LoadPrefs();
  void SavePrefs() const;
  void ShowStats();
  void GoToNextScene() const;

  bool IsFilled() const;
  ::CharacterId CharacterId() const;
  int Level() const;
  static std::shared_ptr<ConfigManager> GetConfigManager();

  Engine::Ref<Engine::DropDown> mapIdDropdown;
  Engine::Ref<Engine::DropDown> nodeIdDropdown;
  Engine::Ref<Engine::TextInput> charGroupText;
  Engine::Ref<Engine::TextInput> charSubText;
  Engine::Ref<Engine::TextInput> charLevelText;
  Engine::Ref<Engine::Button> btn_enter;
  Engine::Ref<Engine::Label> lb_stat;
};

}  // namespace Gameplay
