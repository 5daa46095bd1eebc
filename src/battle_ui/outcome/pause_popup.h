/*
 * Declares the popup that interrupts a run. It takes no parameter, so all it needs comes through
 * Inject and Fields, and OnEnabled and OnDisabled bracket the time for which it holds the clock.
 */
#pragma once

#include "engine/core/clock.h"
#include "engine/ui/controls/button.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "interface/popups/abs_popup.h"

class LeaveDungeonLogic;
class MainCharacterData;

// Holds the game's time for as long as it is shown.
class PausePopup final : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "PausePopup";

  bool EnableBack() const override { return true; }
  // The back key does the same as the mask and the continue button: the run goes on.
  void BackPopup() override { Hide(); }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) override {}
  void Retry();
  void Exit();
  bool IsOfProfile() const;
  void AddPlayTime() const;

  // Empty while the popup is disabled. The clock is held through this value, not through a flag
  // that would have to be set back.
  Engine::Clock::Hold pause;

  Engine::Ref<Engine::Button> mask;
  Engine::Ref<Engine::Button> btn_continue;
  Engine::Ref<Engine::Button> btn_retry;
  Engine::Ref<Engine::Button> btn_exit;

  DungeonId dungeonId;
  std::shared_ptr<LeaveDungeonLogic> leaveDungeonLogic;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<MainCharacterData> mainCharacterDataDungeon;  // who has entered
};
