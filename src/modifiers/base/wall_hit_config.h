#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/resources/embedded_json.h"
#include "engine/resources/resources.h"
#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// What a body suffers that is thrown against a wall.
struct WallHitConfig {
  float damageScale = 1;  // of the blow that threw it
  std::vector<std::shared_ptr<BaseModifierConfig>> modifiers;

  void Members(Engine::MemberList& members);
};

// Its asset.
class WallHitConfigContainer final : public Engine::DataAsset {
 public:
  static constexpr std::string_view TypeName = "WallHitConfigContainer";
  static constexpr const char* ResourcePath = "Config/Combat/Modifiers/WallHit";

  Engine::EmbeddedJson config;

  void Members(Engine::MemberList& members) override;
  std::shared_ptr<WallHitConfig> Deserialize() const;  // a new one each time
};

}  // namespace Modifiers
