#pragma once

#include <string_view>

#include "engine/scene/component.h"
#include "foundation/identifiers/character_id.h"

namespace Gameplay {

// Chooses who is sent into the dungeons that developers start by themselves. It stays when the scene changes.
class LoadingLogic final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "Gameplay.LoadingLogic";

  struct CharacterConfig {
    CharacterId characterToControl{1, 1};
    int level = 1;
    float startPosition = 5;
  };
  static CharacterConfig CreateConfig(float heroStartPosition, int heroLevel, int heroGroupId);

  const CharacterConfig& Config() const { return config; }

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void Init();

  float heroStartPosition = 5;
  int heroGroupId = 1;
  CharacterConfig config;
};

}  // namespace Gameplay
