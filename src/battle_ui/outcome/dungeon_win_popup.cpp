/*
 * Shows a victory in stages, where the end of one starts the next: first the stars, then the
 * rewards along with the user info, and at last the buttons. Show hides the later stages before
 * the stars begin. Going on, trying again and leaving are handed to leaveDungeonLogic.
 */
#include "battle_ui/outcome/dungeon_win_popup.h"

#include "battle_ui/outcome/leave_dungeon_logic.h"
#include "battle_ui/statistics/dungeon_data_manager.h"
#include "engine/scene/field_list.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/game_config_constant.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "meta_screens/notices/popup_notify_manager.h"

void DungeonWinPopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(dungeonId);
  inject(leaveDungeonLogic);
  inject(mainCharacterData);
  inject(configManager);
  inject(popupNotifyManager);
}

void DungeonWinPopup::Fields(Engine::FieldList& fields) {
  fields.Part("shade", shade);
  fields.Part("StarContainer", StarContainer);
  fields.Part("UserInfoContainer", UserInfoContainer);
  fields.Part("DungeonWinRewardContainer", DungeonWinRewardContainer);
  fields.Part("Table", Table);
  fields.Part("btn_exit", btn_exit);
  fields.Part("btn_retry", btn_retry);
  fields.Part("btn_next", btn_next);
}

void DungeonWinPopup::OnCreated() {
  AbsPopup::OnCreated();
  btn_exit->click.Subscribe([this] { Exit(); });
  btn_retry->Object().Require<Engine::Button>().click.Subscribe([this] { Retry(); });
  btn_next->Object().Require<Engine::Button>().click.Subscribe([this] { leaveDungeonLogic->Next(); });
}

void DungeonWinPopup::Show(const DungeonWinParameter& parameter) {
  HandOver();
  Object().SetActive(true);
  UserInfoContainer->Object().SetActive(false);
  DungeonWinRewardContainer->Object().SetActive(false);
  Table->Object().SetActive(false);
  shade->PlayForward();
  // The callback keeps a copy of the parameter, since the reference may no longer be valid when
  // the stars are done.
  StarContainer->Show(parameter, [this, parameter] { ShowSummary(parameter); });
}

void DungeonWinPopup::ShowSummary(const DungeonWinParameter& parameter) {
  DungeonWinRewardContainer->Show(parameter, *mainCharacterData, *configManager);
  // Only the user info reports its end, so the buttons wait for it and not for the rewards.
  UserInfoContainer->Show(parameter, *mainCharacterData, *configManager, [this] { ShowButtons(); });
}

void DungeonWinPopup::ShowButtons() {
  const auto& constant = configManager->GetConfig<JsonConfig::Model::GameConfigConstant>().constant;
  // After the highest map that can be played there is no next one: btn_next disappears, and the
  // highlight goes to btn_retry. On other maps btn_next is shown and btn_retry has no highlight.
  const bool isLastNode = MiscExtension::IsEqual(dungeonId, constant.HighestMapPlayable());
  Table->Object().SetActive(true);
  btn_next->Object().SetActive(!isLastNode);
  btn_retry->SetHighLight(isLastNode);
  // The table is arranged only now that it is known whether btn_next takes up room.
  Table->Reposition();
  popupNotifyManager->Check(UIContext::DungeonWin);
}

void DungeonWinPopup::Retry() {
  // Only the new try is counted here. Unlike a defeat, a win has its play time added before this
  // popup opens, and adding it again would count it twice.
  leaveDungeonLogic->Retry([this] { mainCharacterData->WorldMapData().AddTryCount(dungeonId); });
}

// What was played has been written down already.
void DungeonWinPopup::Exit() {
  leaveDungeonLogic->Exit([] {});
}
