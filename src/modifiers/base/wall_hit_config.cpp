/*
 * Lists the fields by which the configuration and its asset are read, and makes the configuration
 * from the JSON that the asset carries.
 */
#include "modifiers/base/wall_hit_config.h"

namespace Modifiers {

void WallHitConfig::Members(Engine::MemberList& members) {
  members("damageScale", damageScale);
  members("modifiers", modifiers);
}

void WallHitConfigContainer::Members(Engine::MemberList& members) { members("config", config); }

std::shared_ptr<WallHitConfig> WallHitConfigContainer::Deserialize() const {
  return std::make_shared<WallHitConfig>(config.Read<WallHitConfig>());
}

}  // namespace Modifiers
