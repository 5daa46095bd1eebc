#pragma once

#include <string>

#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/command.h"
#include "engine/scene/component.h"

class DungeonRun;

// How a boss is introduced, in seconds of the game. Its layout can say otherwise.
class BossAppearConfig final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "BossAppearConfig";

  float MOVE_CAMERA_TO_BOSS_DURATION = 0.7f;
  std::string BOSS_ANIMATION_NAME = "Skill1";  // the camera stays for as long as this clip is
  float MOVE_CAMERA_BACK_TO_MAIN_CHARACTER_DURATION = 0;
  float DELAY_SHOW_BOSS_NAME_WHEN_CAEMRA_REACHED_TARGET = 1.5f;
  float SHOW_BLACK_MASK_DURATION = 1;
  float HIDE_BLACK_MASK_DURATION = 0.3f;
  float BOSS_OFFSET_Y = 2;  // where the camera looks, above the place at which the boss appears

  void Fields(Engine::FieldList& fields) override;
};

// A boss has come: the fight stands still while the camera shows it and its name.
class PlayBossAppearEffectCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  Entity* entity = nullptr;
  std::shared_ptr<DungeonRun> run;
  std::shared_ptr<DisableInputAndAISignal> disableInputAndAiSignal;
};
