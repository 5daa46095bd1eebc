/*
 * Finds text styles by type in a config that is loaded through a cache. A request goes through the
 * config to its list, and falls back to a style made from the type alone when either has nothing.
 */
#include "interface/texts/hud_config.h"

#include "engine/json/member_list.h"
#include "foundation/loading/asset_cache.h"
#include "interface/tuning/tuning_asset_data.h"

void HUDTextInfo::Members(Engine::MemberList& members) {
  members("type", type);
  members("groupType", groupType);
  members("color", color);
  members("outlineColor", outlineColor);
  members("gradientTop", gradientTop);
  members("gradientBot", gradientBot);
  members("size", size);
  members("outlineSize", outlineSize);
}

// The first match counts. The pointer leads into sets, so adding a style afterwards may leave it
// dangling.
const HUDTextInfo* HUDConfig::GetHUDTextInfo(HUDTextType type) const {
  const auto isIt = [&](const HUDTextInfo& info) { return info.type == type; };
  const auto found = std::find_if(sets.begin(), sets.end(), isIt);
  return found == sets.end() ? nullptr : &*found;
}

bool HUDConfig::HasType(HUDTextType type) const { return GetHUDTextInfo(type) != nullptr; }

void HUDConfig::AddNewHUDTextInfo(HUDTextType type, HUDTextGroupType group) {
  // A type that is there already keeps its style and its group.
  if (!HasType(type)) sets.emplace_back(type, group);
}

void HUDConfig::Members(Engine::MemberList& members) { members("sets", sets); }

std::shared_ptr<HUDConfig> Utils::GetHudConfig() {
  return LoadAssetWithCache<HUDConfig>(TuningAssetData::HUD_CONFIG_PATH);
}

// Returns a copy, which the caller can change without touching the cached config.
HUDTextInfo Utils::GetHudTextInfo(HUDTextType type) {
  const std::shared_ptr<HUDConfig> config = GetHudConfig();
  const HUDTextInfo* const style = config == nullptr ? nullptr : config->GetHUDTextInfo(type);
  return style == nullptr ? HUDTextInfo(type) : *style;
}
