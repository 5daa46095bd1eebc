#pragma once

#include "modifiers/base/base_modifier_config.h"

namespace Modifiers {

// Shows an effect where the hit has landed, at once whatever the delay, and is gone again.
struct ImpactVfxModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.ImpactVfxModifierConfig";

  std::string vfxTemplatePath;
  float timeToLiveInSeconds = 0;

  ImpactVfxModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::PlayImpactVfx) {}
  void Members(Engine::MemberList& members) override;

  const Skills::StoredTemplate& ShowStoredTemplate() const { return stored; }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;

  std::vector<std::string> ListAllTemplatePaths() const override;
  void TemporarilyStoreTemplate(const std::string& path, const Skills::StoredTemplate& loaded) override;
  std::vector<Skills::PathAndTemplate> ShowPathsAndStoredTemplates() const override;

 private:
  Skills::StoredTemplate stored;
};

}  // namespace Modifiers
