#pragma once

#include <string>

// What the player and the developers have set. The device keeps it, apart from the save file.
namespace SettingsStore {

// On unless it was switched off.
inline constexpr const char* ENABLE_AI_CONFIG = "disableAIConfig";  // true lets the monsters' minds run
inline constexpr const char* ENABLE_TERRAIN_CONFIG = "enableTerrainConfig";
inline constexpr const char* ENABLE_EFFECT_CONFIG = "enableEffectConfig";
inline constexpr const char* AUTO_NOTIFY_FEEDBACK_POPUP = "notifyFeedbackPopup";
inline constexpr const char* FPS_CONFIG = "fpsConfig";

inline constexpr bool ENABLE_AI_CONFIG_DEFAULT_VALUE = true;
inline constexpr bool ENABLE_TERRAIN_CONFIG_DEFAULT_VALUE = true;
inline constexpr bool ENABLE_EFFECT_CONFIG_DEFAULT_VALUE = true;

bool HasKey(const std::string& key);

bool GetBool(const std::string& name, bool defaultValue);
void SetBool(const std::string& name, bool value);

std::string GetString(const std::string& name, const std::string& defaultValue);
void SetString(const std::string& name, const std::string& value);

}  // namespace SettingsStore
