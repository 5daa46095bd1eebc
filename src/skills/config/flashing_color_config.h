#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/math/color.h"
#include "engine/math/curve.h"
#include "engine/resources/resources.h"
#include "foundation/text/choice.h"

namespace Skills {

// How fighters flash when something happens to them.
class FlashingColorConfig final : public Engine::DataAsset {
 public:
  static constexpr std::string_view TypeName = "FlashingColorConfig";
  static constexpr const char* ResourcePath = "Config/Combat/Vfx/OnHitFlashingColor";

  enum class FlashType { OnHit };

  struct FlashInfo {
    bool enable = true;
    Choice<FlashType> flashType = "OnHit";
    Engine::Curve curve;    // the flash's strength, from 0 to 1 in both directions
    float duration = 0.2f;  // seconds
    Engine::Color color = Engine::Color::WHITE;
    std::string colorKey = "_flashColor";  // the material's properties
    std::string alphaKey = "_flashValue";

    void Members(Engine::MemberList& members);
    FlashType ShowFlashType() const;
  };

  std::vector<FlashInfo> configs;

  void Members(Engine::MemberList& members) override;

  // The last enabled one, or none.
  const FlashInfo* FindConfig(FlashType flashType) const;

  // For editing tools: an entry for every type, and none for others.
  void AddMissingColorConfigs();
  void RemoveUnusedColorConfigs();
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::FlashingColorConfig::FlashType, std::string_view>
    ENUM_NAMES<Skills::FlashingColorConfig::FlashType>[] = {
        {Skills::FlashingColorConfig::FlashType::OnHit, "OnHit"},
};
