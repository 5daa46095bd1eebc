/*
 * Reads and writes settings through the current Preferences, where a bool is kept as the integer 1
 * or 0.
 */
#include "game_data/settings/settings_store.h"

#include "engine/storage/preferences.h"

namespace SettingsStore {

using Engine::Preferences;

bool HasKey(const std::string& key) { return Preferences::Current().Has(key); }

bool GetBool(const std::string& name, bool defaultValue) {
  // The key is looked for first, so that a missing one gives defaultValue. A stored number other
  // than 1 reads as false.
  return HasKey(name) ? Preferences::Current().Get(name, 0) == 1 : defaultValue;
}
void SetBool(const std::string& name, bool value) { Preferences::Current().Set(name, value ? 1 : 0); }

std::string GetString(const std::string& name, const std::string& defaultValue) {
  return Preferences::Current().Get(name, defaultValue);
}
void SetString(const std::string& name, const std::string& value) { Preferences::Current().Set(name, value); }

}  // namespace SettingsStore
