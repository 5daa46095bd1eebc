/*
 * Gives names to the paths of the interface's layouts and of a few configurations, so that code
 * refers to a constant instead of repeating the text. The paths all start with UIPrefabs, go on
 * with a folder and end in a name without an extension. The constants are grouped mostly by that
 * folder. Nothing here checks that a path leads anywhere: the compiler catches a misspelt
 * constant, but not a misspelt path.
 */
#pragma once

// Where the layouts of the interface lie.
namespace AssetPaths {

// With auto these are plain const char pointers. Comparing two of them with == compares addresses
// and not texts, and joining them with + needs a std::string first. Being inline, each is one and
// the same object wherever the header is included.
inline constexpr auto BATTLE_UI_INTERFACE = "UIPrefabs/Battle/BattleInterface";
inline constexpr auto USER_BUTTON_INPUT_LAYOUT = "UIPrefabs/Battle/UserButtonInputLayout";
inline constexpr auto PAUSE_POPUP = "UIPrefabs/Battle/PausePopup";
// The path can't be worked out from the constant's name: here and in the next line it has a
// 'Spawn' that the name lacks.
inline constexpr auto DAMAGE_TEXT_PREFAB = "UIPrefabs/Battle/SpawnDamageText";
inline constexpr auto EFFECT_TEXT_PREFAB = "UIPrefabs/Battle/SpawnEffectText";
inline constexpr auto HP_BAR_PREFAB = "UIPrefabs/Battle/HpBar";
// Not to be mixed up with HUD_ROOT: this one leads to HUDParent, the other to HUDContainer.
inline constexpr auto HUD_PARENT_PREFAB = "UIPrefabs/Battle/HUDParent";
inline constexpr auto HUD_ROOT = "UIPrefabs/Battle/HUDContainer";
inline constexpr auto DUNGEON_WIN_POUP = "UIPrefabs/Battle/DungeonWinPopup";
inline constexpr auto DUNGEON_LOSE_POPUP = "UIPrefabs/Battle/DungeonLosePopup";
inline constexpr auto BOSS_NAME_POPUP = "UIPrefabs/Battle/BossNamePopup";
inline constexpr auto DUNGEON_START_CONTAINER = "UIPrefabs/Battle/DungeonStartContainer";
inline constexpr auto DUNGEON_MONSTER_NAVIGATOR = "UIPrefabs/Battle/MonsterNavigatorView";
inline constexpr auto DUNGEON_EFFECT_GO_VIEW = "UIPrefabs/Battle/DungeonEffectGoNextStageView";
inline constexpr auto DUNGEON_AETHER_RESOURCE_BAR = "UIPrefabs/Battle/AetherResourceBar";
inline constexpr auto DUNGEON_PICKUP_POPUP = "UIPrefabs/Battle/DungeonPickupPopup";
inline constexpr auto DEBUG_PANEL = "UIPrefabs/Battle/DebugPanel";
// Stands with the battle's layouts, but lies in a folder of its own.
inline constexpr auto COMBO_COUNTER_VIEW = "UIPrefabs/ComboCounter/ComboCounterView";

// Timings of what ends or interrupts a fight.
inline constexpr auto DUNGEON_WIN_EFFECT_EDITOR = "UIPrefabs/Battle/DungeonWinEffectConfig";
// The constant speaks of losing by time, while the path names only the loss.
inline constexpr auto DUNGEON_LOSE_BY_TIME_EFFECT_EDITOR = "UIPrefabs/Battle/DungeonLoseEffectConfig";
inline constexpr auto BOSS_APPEAR_CONFIG = "UIPrefabs/Battle/BossAppearConfig";

inline constexpr auto MAIN_SCENE_POPUP = "UIPrefabs/Main/MainScenePopup";
// The capital G in 'BackGround' belongs to the path. Where upper and lower case count, another
// spelling finds nothing.
inline constexpr auto MAIN_BACKGROUND_VIEW = "UIPrefabs/Main/MainSceneBackGround";

inline constexpr auto NODE_INFO_POPUP = "UIPrefabs/WorldMap/NodeInfoPopup";
inline constexpr auto WORLDMAP_POPUP = "UIPrefabs/WorldMap/WorldMapPopup";
inline constexpr auto WORLDMAP_NODE_VIEW = "UIPrefabs/WorldMap/WorldMapNodeView";

inline constexpr auto BASE_INVENTORY_ITEM = "UIPrefabs/Inventory/BaseInventoryItemView";
inline constexpr auto BASE_TAB_VIEW = "UIPrefabs/Inventory/BaseTabView";

inline constexpr auto CHARACTER_EQUIPMENT_POPUP = "UIPrefabs/Equipment/CharacterEquipmentPopup";
inline constexpr auto EQUIPMENT_VIEW = "UIPrefabs/Equipment/EquipmentView";
inline constexpr auto EQUIPMENT_COMPARE_POPUP = "UIPrefabs/Equipment/EquipmentComparePopup";
// A different layout from EQUIPMENT_INFO_POPUP further down, although the names differ only in
// their last word.
inline constexpr auto EQUIPMENT_INFO_CONTAINER = "UIPrefabs/Equipment/EquipmentInfoContainer";
inline constexpr auto BONUS_STAT_VIEW = "UIPrefabs/Equipment/BonusStatView";
// Equipping and unequipping have a layout each, so a change to the look of one doesn't reach the
// other.
inline constexpr auto EQUIP_EQUIPMENT_BUTTON = "UIPrefabs/Equipment/EquipEquipmentButton";
inline constexpr auto UNEQUIP_EQUIPMENT_BUTTON = "UIPrefabs/Equipment/UnequipEquipmentButton";
inline constexpr auto ENHANCE_EQUIPMENT_BUTTON = "UIPrefabs/Equipment/EnhanceEquipmentButton";
inline constexpr auto SELL_EQUIPMENT_BUTTON = "UIPrefabs/Equipment/SellEquipmentButton";
// The two boxes, by rarity and by category, are layouts apart from the popup that follows them.
inline constexpr auto SELL_ALL_EQUIPMENT_RARITY_BOX = "UIPrefabs/Equipment/SellAllEquipmentRarityBox";
inline constexpr auto SELL_ALL_EQUIPMENT_CATEGORY_BOX = "UIPrefabs/Equipment/SellAllEquipmentCategoryBox";
inline constexpr auto SELL_ALL_EQUIPMENT_POPUP = "UIPrefabs/Equipment/SellAllEquipmentPopup";
inline constexpr auto CHARACTER_STAT_DETAIL_ROW_VIEW = "UIPrefabs/Equipment/CharacterStatDetailRowView";
inline constexpr auto AUTO_EQUIP_EQUIPMENT_POPUP = "UIPrefabs/Equipment/AutoEquipEquipmentPopup";
inline constexpr auto EQUIPMENT_INFO_POPUP = "UIPrefabs/Equipment/EquipmentInfoPopup";

inline constexpr auto BLACK_MASK_POPUP = "UIPrefabs/Misc/BlackMaskPopup";
inline constexpr auto USER_RESOURCES_VIEW = "UIPrefabs/Misc/UserResourcesView";
inline constexpr auto LEVEL_UP_POPUP = "UIPrefabs/Misc/LevelUpPopup";
inline constexpr auto TOOLTIP_POPUP = "UIPrefabs/Misc/TooltipPopup";
inline constexpr auto CONFIRM_POPUP = "UIPrefabs/Misc/ConfirmPopup";
inline constexpr auto SETTING_POPUP = "UIPrefabs/Misc/SettingPopup";
// A layout apart from SETTING_POPUP, whose path is the beginning of this one. A search for the
// shorter text finds both.
inline constexpr auto SETTING_POPUP_ITEM_VIEW = "UIPrefabs/Misc/SettingPopupItemView";
inline constexpr auto GIFT_CODE_POPUP = "UIPrefabs/Misc/GiftCodePopup";
inline constexpr auto REWARD_POPUP = "UIPrefabs/Misc/RewardPopup";
inline constexpr auto CHANGE_DISPLAY_NAME_POPUP = "UIPrefabs/Misc/ChangeDisplayNamePopup";
inline constexpr auto DEV_TOOL_POPUP = "UIPrefabs/Misc/DevToolPopup";
inline constexpr auto ASK_FOR_FEEDBACK_POPUP = "UIPrefabs/Misc/AskForFeedbackPopup";
inline constexpr auto BUTTON_WITH_LABEl = "UIPrefabs/Misc/ButtonWithLabel";

inline constexpr auto TITLE_SCENE_POPUP = "UIPrefabs/Title/TitleScenePopup";

// One unbroken literal that only stands on a line of its own.
inline constexpr auto DUNGEON_SELECTOR_GENERATE_EQUIPMENT_POPUP =
    "UIPrefabs/DungeonSelector/DungeonSelectorGenerateEquipmentPopup";

}  // namespace AssetPaths
