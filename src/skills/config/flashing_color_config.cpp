/*
 * Holds a list of flash settings, finds the one for a given type and helps editing tools keep the
 * list in step with the enum. The type is stored as text, so a list can hold entries whose text
 * names no type; these concern the methods differently, as some parse the text and one merely
 * compares it.
 */
#include "skills/config/flashing_color_config.h"

#include "engine/json/member_list.h"

namespace Skills {

void FlashingColorConfig::FlashInfo::Members(Engine::MemberList& members) {
  members("enable", enable);
  members("flashType", flashType);
  members("curve", curve);
  members("duration", duration);
  members("color", color);
  members("colorKey", colorKey);
  members("alphaKey", alphaKey);
}

FlashingColorConfig::FlashType FlashingColorConfig::FlashInfo::ShowFlashType() const {
  return ParseEnum<FlashType>(flashType);
}

void FlashingColorConfig::Members(Engine::MemberList& members) { members("configs", configs); }

// The result points into configs, so it is valid only until that list changes. Disabled entries
// are skipped before their type is parsed.
const FlashingColorConfig::FlashInfo* FlashingColorConfig::FindConfig(FlashType flashType) const {
  const FlashInfo* found = nullptr;
  for (const FlashInfo& info : configs) {
    if (info.enable && info.ShowFlashType() == flashType) found = &info;
  }
  return found;
}

// Walks the enum's names, not configs, so appending inside the loop is fine. A disabled entry
// counts as present.
void FlashingColorConfig::AddMissingColorConfigs() {
  for (const auto& [type, name] : ENUM_NAMES<FlashType>) {
    const auto isOfType = [wanted = type](const FlashInfo& info) { return info.ShowFlashType() == wanted; };
    if (std::any_of(configs.begin(), configs.end(), isOfType)) continue;
    // The other fields of the new entry keep their defaults.
    configs.emplace_back().flashType = type;
  }
}

void FlashingColorConfig::RemoveUnusedColorConfigs() {
  std::erase_if(configs, [](const FlashInfo& info) {
    // Compares texts instead of parsing, since an entry to be removed is one whose text can't be
    // parsed.
    const auto isItsName = [&](const auto& entry) { return entry.second == info.flashType; };
    return std::none_of(std::begin(ENUM_NAMES<FlashType>), std::end(ENUM_NAMES<FlashType>), isItsName);
  });
}

}  // namespace Skills
