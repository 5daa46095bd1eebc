/*
 * Registers the component classes of the hero, equipment, notice, reward and world map screens by
 * calling Engine::NameComponent once for each type. The function keeps no state of its own and
 * takes nothing, so its whole effect lies in those calls. The list is sorted by class name, which
 * makes a missing or doubled entry easy to spot.
 */
#include "meta_screens/scene_components.h"

#include "engine/scene/component_names.h"
#include "meta_screens/equipment/character_equipment_popup.h"
#include "meta_screens/hero_display/character_stat_detail.h"
#include "meta_screens/hero_display/model_stage.h"
#include "meta_screens/hero_display/user_resources_view.h"
#include "meta_screens/item_cards/bonus_stat_view.h"
#include "meta_screens/item_cards/equipment_buttons.h"
#include "meta_screens/item_cards/equipment_compare_popup.h"
#include "meta_screens/item_cards/equipment_info_popup.h"
#include "meta_screens/many_items/auto_equip_equipment_popup.h"
#include "meta_screens/many_items/sell_all_equipment_popup.h"
#include "meta_screens/notices/ask_for_feedback_popup.h"
#include "meta_screens/notices/change_display_name_popup.h"
#include "meta_screens/notices/level_up_popup.h"
#include "meta_screens/rewards/reward_popup.h"
#include "meta_screens/world_map/worldmap_popup.h"

// Parts of a screen are listed as well as whole popups: WorldmapPopup stands here together with
// its region view and the node view.
void NameMetaSceneComponents() {
  Engine::NameComponent<AskForFeedBackPopup>();
  Engine::NameComponent<AutoEquipEquipmentPopup>();
  Engine::NameComponent<BonusStatView>();
  Engine::NameComponent<ChangeDisplayNamePopup>();
  Engine::NameComponent<CharacterEquipmentPopup>();
  Engine::NameComponent<CharacterEquipmentView>();
  Engine::NameComponent<CharacterStatDetail>();
  Engine::NameComponent<CharacterStatDetailRowView>();
  Engine::NameComponent<EnhanceEquipmentButton>();
  Engine::NameComponent<EquipEquipmentButton>();
  Engine::NameComponent<EquipmentComparePopup>();
  Engine::NameComponent<EquipmentInfoContainer>();
  Engine::NameComponent<EquipmentInfoPopup>();
  Engine::NameComponent<EquipmentInventoryView>();
  Engine::NameComponent<EquipmentView>();
  Engine::NameComponent<ItemCacheObj>();
  Engine::NameComponent<LevelUpPopup>();
  Engine::NameComponent<ModelStage>();
  // This type has no include of its own above, and neither has WorldmapNodeView; both are known
  // here only through the headers that are included, so trimming those can break this list.
  Engine::NameComponent<NodeInfoPopup>();
  Engine::NameComponent<RewardPopup>();
  Engine::NameComponent<SellAllEquipmentCategoryBox>();
  Engine::NameComponent<SellAllEquipmentPopup>();
  Engine::NameComponent<SellAllEquipmentRarityBox>();
  Engine::NameComponent<SellEquipmentButton>();
  Engine::NameComponent<TabViewCache>();
  Engine::NameComponent<UnequipEquipmentButton>();
  Engine::NameComponent<UserResourcesView>();
  Engine::NameComponent<WorldmapNodeView>();
  Engine::NameComponent<WorldmapPopup>();
  Engine::NameComponent<WorldmapRegionView>();
}
