/*
 * Describes a timed change of size, either to a given scale or by a given amount.
 */
#pragma once

#include <glm/glm.hpp>

#include "foundation/text/choice.h"
#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Resizes its target.
struct ScaleModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.ScaleModifierConfig";

  // Assignment takes scaleValue as the new scale; Increment adds it to the scale found on
  // attaching, axis by axis.
  enum class Mode { Assignment, Increment };

  float duration = 0;  // seconds
  Choice<Mode> mode = "Assignment";
  // An axis left at 0 is flattened by Assignment but unchanged by Increment.
  glm::vec3 scaleValue{0, 0, 0};  // for a target that faces right

  ScaleModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::Scale) {}
  void Members(Engine::MemberList& members) override;

  Mode ShowMode() const;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers

template <>
inline constexpr std::pair<Modifiers::ScaleModifierConfig::Mode, std::string_view>
    ENUM_NAMES<Modifiers::ScaleModifierConfig::Mode>[] = {
        {Modifiers::ScaleModifierConfig::Mode::Assignment, "Assignment"},
        {Modifiers::ScaleModifierConfig::Mode::Increment, "Increment"},
};
