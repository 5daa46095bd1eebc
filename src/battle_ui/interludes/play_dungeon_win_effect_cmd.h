#pragma once

#include <string_view>

#include "battle_ui/outcome/adventure_result_commands.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "engine/scene/component.h"

class DungeonRun;

// How long a victory is looked at, in seconds of the game. Its layout can say otherwise.
class DungeonWinEffectEditor final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DungeonWinEffectEditor";

  float SCALE_TIME = 0.4f;
  float SCALE_TIME_DURATION = 1;
  float DELAY_AFTER_RESUME_SCALE = 0.75f;
  float ZOOM_DURATION = 0.5f;
  float ZOOM_AMOUNT = 3;
  glm::vec3 ZOOM_TARGET_OFFSET{1.5f, 1.5f, 0};  // from the hero

  void Fields(Engine::FieldList& fields) override;
};

// The run is won: everything slows down and stops, the camera comes close, and the hero rejoices behind the
// result.
class PlayDungeonWinEffectCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<DungeonRun> run;
  std::shared_ptr<DisableInputAndAISignal> disableInputAndAiSignal;
  std::shared_ptr<OnAdventureWinSignal> onAdventureWinSignal;
};
