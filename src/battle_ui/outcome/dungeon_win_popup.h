#pragma once

#include "battle_ui/outcome/dungeon_win_reward_container.h"
#include "battle_ui/outcome/dungeon_win_star_container.h"
#include "battle_ui/outcome/dungeon_win_user_info_container.h"
#include "battle_ui/screen/button_high_light.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/motion/tween.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "interface/popups/abs_popup.h"

class LeaveDungeonLogic;
class PopupNotifyManager;

// The result of a run that was won: first the stars, then how the hero has done and what he gets, and at last
// the ways on.
class DungeonWinPopup final : public AbsPopup {
 public:
  static constexpr std::string_view TypeName = "DungeonWinPopup";

  void Show(const DungeonWinParameter& parameter);

  bool EnableBack() const override { return true; }
  void ExecuteBack() override { Exit(); }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void ShowSummary(const DungeonWinParameter& parameter);
  void ShowButtons();
  void Retry();
  void Exit();

  Engine::Ref<Engine::AlphaTween> shade;  // over the fight
  Engine::Ref<DungeonWinStarContainer> StarContainer;
  Engine::Ref<DungeonWinUserInfoContainer> UserInfoContainer;
  Engine::Ref<::DungeonWinRewardContainer> DungeonWinRewardContainer;
  Engine::Ref<Engine::Table> Table;  // of the buttons
  Engine::Ref<Engine::Button> btn_exit;
  Engine::Ref<ButtonHighLight> btn_retry;
  Engine::Ref<ButtonHighLight> btn_next;

  DungeonId dungeonId;
  std::shared_ptr<LeaveDungeonLogic> leaveDungeonLogic;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<PopupNotifyManager> popupNotifyManager;
};
