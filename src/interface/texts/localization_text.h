/*
 * Gives texts of the interface a function named after their key, so that callers use a name the
 * compiler checks instead of a string. Each function asks GetString for the key back on a miss, so
 * a lost entry appears on screen as, say, YOU_DIED rather than as a blank. The lookup runs at
 * every call and nothing is stored here, so text already put in a label is not changed by a later
 * switch of language. The constants at the end bypass the lookup.
 */
#pragma once

#include <string>
#include <string_view>

// The texts of the interface, in the player's language.
namespace LocalizationText {

// A key without a text is given back itself where that is asked for, which shows what is missing, and the log
// names it. A text may also be there and be empty.
std::string GetString(const std::string& localizeKey, bool returnKeyIfEmpty);

// Runs.
inline std::string STAR_RULE_COMPLETE_ALL_OBJECTIVE() {
  // The key repeats the function's name letter for letter; a typo in it would still compile and
  // show only as the raw key on screen.
  return GetString("STAR_RULE_COMPLETE_ALL_OBJECTIVE", true);
}
inline std::string STAR_RULE_CLEAR_WITHIN_TIME() { return GetString("STAR_RULE_CLEAR_WITHIN_TIME", true); }
inline std::string STAR_RULE_DAMAGE_TAKEN() { return GetString("STAR_RULE_DAMAGE_TAKEN", true); }
inline std::string YOU_DIED() { return GetString("YOU_DIED", true); }
inline std::string IMMUNE() { return GetString("IMMUNE", true); }
inline std::string BATTLE_TIME() { return GetString("BATTLE_TIME", true); }
inline std::string DAMAGE_TAKEN() { return GetString("DAMAGE_TAKEN", true); }
inline std::string COMBO_COUNT() { return GetString("COMBO_COUNT", true); }
inline std::string DEATH_COUNT() { return GetString("DEATH_COUNT", true); }
inline std::string TRY_COUNT() { return GetString("TRY_COUNT", true); }
inline std::string TOTAL_TIME() { return GetString("TOTAL_TIME", true); }

// Rewards and prices.
inline std::string BLOOD() { return GetString("BLOOD", true); }
inline std::string SOUL() { return GetString("SOUL", true); }
inline std::string OBTAINED_EQUIPMENT_NOTIFY() { return GetString("OBTAINED_EQUIPMENT_NOTIFY", true); }
inline std::string OBTAINED_SOUL_NOTIFY() { return GetString("OBTAINED_SOUL_NOTIFY", true); }
inline std::string OBTAINED_BLOOD_NOTIFY() { return GetString("OBTAINED_BLOOD_NOTIFY", true); }
inline std::string NOT_ENOUGH_BLOOD() { return GetString("NOT_ENOUGH_BLOOD", true); }
inline std::string NOT_ENOUGH_AETHER() { return GetString("NOT_ENOUGH_AETHER", true); }
inline std::string NOT_ENOUGH_RESOURCES() { return GetString("NOT_ENOUGH_RESOURCES", true); }

// The hero.
inline std::string LEVEL() { return GetString("LEVEL", true); }
inline std::string SKILL_ON_COOLDOWN() { return GetString("SKILL_ON_COOLDOWN", true); }
// The lookup uses this exact spelling, so change it only together with the key in the localization
// data; otherwise the entry is missed and the raw key is shown.
inline std::string CHANGE_DISPLAYNAME_LENGHT_FORMAT() {
  return GetString("CHANGE_DISPLAYNAME_LENGHT_FORMAT", true);
}
inline std::string NAME_LENGHT_INVALID_FORMAT() { return GetString("NAME_LENGHT_INVALID_FORMAT", true); }

// Selling.
inline std::string SELL_ALL_TOTAL_OF_UNITS() { return GetString("SELL_ALL_TOTAL_OF_UNITS", true); }
inline std::string DO_YOU_WANT_SELL_LIST_EQUIPMENT() {
  return GetString("DO_YOU_WANT_SELL_LIST_EQUIPMENT", true);
}
inline std::string SELL() { return GetString("SELL", true); }
inline std::string CANCEL() { return GetString("CANCEL", true); }

// The world map.
inline std::string MAP() { return GetString("MAP", true); }
inline std::string MAP_4_NAME() { return GetString("MAP_4_NAME", true); }
inline std::string MAP_5_NAME() { return GetString("MAP_5_NAME", true); }
inline std::string CLICK_NODE_LOCK() { return GetString("CLICK_NODE_LOCK", true); }

// Settings.
inline std::string ON() { return GetString("ON", true); }
inline std::string OFF() { return GetString("OFF", true); }
inline std::string GIFT_CODE() { return GetString("GIFT_CODE", true); }
inline std::string COPY_UID() { return GetString("COPY_UID", true); }
inline std::string USER_ID() { return GetString("USER_ID", true); }
inline std::string FEEDBACK() { return GetString("FEEDBACK", true); }
// The link comes from the localization too, so it can differ by language; without an entry the
// caller gets the word FEEDBACK_LINK, not an address.
inline std::string FEEDBACK_LINK() { return GetString("FEEDBACK_LINK", true); }
inline std::string VERSION() { return GetString("VERSION", true); }
inline std::string CONFIG_VERSION() { return GetString("CONFIG_VERSION", true); }

// The save file.
inline std::string SAVE_FAILED() { return GetString("SAVE_FAILED", true); }
inline std::string SAVE_BACKUP_USED() { return GetString("SAVE_BACKUP_USED", true); }
inline std::string SAVE_SET_ASIDE() { return GetString("SAVE_SET_ASIDE", true); }

// Buttons.
inline std::string BACK() { return GetString("BACK", true); }
// Also the caption beside the back button of the equipment popup.
inline std::string BTN_INVENTORY() { return GetString("BTN_INVENTORY", true); }
inline std::string BTN_ADVENTURE() { return GetString("BTN_ADVENTURE", true); }
// The equipment popup shows this as a tooltip when the Costume tab is chosen, in place of a list.
inline std::string COMING_SOON() { return GetString("COMING_SOON", true); }

// The same in every language. The first two are formats: how many are killed, of how many, and of whom.
inline constexpr std::string_view KILL_ALL_ENEMY = "Kill all enemies: [57B02CFF]{0}[-]/[57B02CFF]{1}[-]";
// The name comes first here, so the counts move up by one against KILL_ALL_ENEMY: for Bat, 3 and
// 10, {0} is Bat, {1} is 3 and {2} is 10.
inline constexpr std::string_view KILL_SPECIFIC_ENEMY = "Kill {0} :[57B02CFF]{1}[-]/[57B02CFF]{2}[-]";
inline constexpr std::string_view COMPLETE = "COMPLETE";
inline constexpr std::string_view UPDATE = "UPDATE";
inline constexpr std::string_view NEW = "NEW";
// The hero's view puts this straight before the number, without a space: level 12 becomes lv12.
inline constexpr std::string_view LV = "lv";
inline constexpr std::string_view LEVEL_MAX = "MAX";

}  // namespace LocalizationText
