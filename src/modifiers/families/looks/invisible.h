#pragma once

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Takes parts of its target out of sight.
struct InvisibleModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.InvisibleModifierConfig";
  static constexpr std::string_view ALL = "all_";
  static constexpr std::string_view NONE = "none_";

  float durationInSeconds = 0;
  // The names of what disappears, with blanks between them: what is only drawn, and what is switched off.
  std::string renderersName{ALL};
  std::string sceneObjectsName{NONE};
  bool invisibleStats = true;  // others can't see it either

  InvisibleModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::Invisible) {}
  void Members(Engine::MemberList& members) override;

  std::vector<std::string_view> ListAffectedRenderersName() const;  // unless it is all of them
  std::vector<std::string_view> ListAffectedSceneObjectsName() const;
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
