/*
 * Spreads the rewards of a won run over a fixed set of cells. The container joins two reward lists
 * into one, gives each cell its item, hides the cells that are left over and then has the table
 * place them. A cell draws nothing itself: it passes its labels and sprites on to RewardUtils.
 */
#include "battle_ui/outcome/dungeon_win_reward_container.h"

#include "battle_ui/statistics/dungeon_data_manager.h"
#include "engine/scene/field_list.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/rewards/reward_utils.h"

void DungeonRewardView::Fields(Engine::FieldList& fields) {
  fields.Part("lb_name", lb_name);
  fields.Part("lb_enhance", lb_enhance);
  fields.Part("lb_grade", lb_grade);
  fields.Part("lb_quantity", lb_quantity);
  fields.Part("sp_bg", sp_bg);
  fields.Part("sp_bgName", sp_bgName);
  fields.Part("sp_boder", sp_boder);
  fields.Part("sp_icon", sp_icon);
}

void DungeonRewardView::Show(const ItemInfo& itemInfo, const MainCharacterData& hero,
                             const ConfigManager& configManager) {
  RewardUtils::ShowReward(
      itemInfo, MiscExtension::CharacterId(hero), configManager,
      {*lb_name, *lb_enhance, *lb_grade, *lb_quantity, *sp_bg, *sp_bgName, *sp_boder, *sp_icon});
}

void DungeonWinRewardContainer::Fields(Engine::FieldList& fields) {
  fields.Part("table", table);
  fields.Parts("rewardItemViews", rewardItemViews, 5);
}

void DungeonWinRewardContainer::Show(const DungeonWinParameter& parameter, const MainCharacterData& hero,
                                     const ConfigManager& configManager) {
  Object().SetActive(true);
  // A joined copy with the first-time rewards in front, so that these are the last to be cut: of 2
  // first-time and 4 other rewards, five cells show the 2 and the first 3.
  std::vector<ItemInfo> rewards = parameter.firstTimeRewards;
  rewards.insert(rewards.end(), parameter.rewards.begin(), parameter.rewards.end());
  for (std::size_t i = 0; i < rewardItemViews.size(); ++i) {
    DungeonRewardView& cell = *rewardItemViews[i];
    // Set both ways, because a cell that an earlier Show has hidden must be able to come back.
    cell.Object().SetActive(i < rewards.size());
    if (i < rewards.size()) cell.Show(rewards[i], hero, configManager);
  }
  // Comes last, when it is settled which cells are on.
  table->Reposition();
}
