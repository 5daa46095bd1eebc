/*
 * Describes an action that puts a modifier on the caster or, in the derived struct, on its
 * targets. Both share the configuration, its listing and the preloading, and differ only in type
 * name and action type.
 */
#pragma once

#include "modifiers/base/base_modifier_config.h"
#include "skills/config/base_action.h"

namespace Skills {

// Puts a modifier on the caster.
struct ModifierAction : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.ModifierAction";

  std::shared_ptr<Modifiers::BaseModifierConfig> modifierConfig;  // a stun unless the data says otherwise

  ModifierAction() : ModifierAction(ActionType::Modifier) {}
  void Members(Engine::MemberList& members) override;

  std::vector<std::string> ListAllTemplatePaths() const override;
  std::vector<std::string> ListAllMaterialPaths() const override;
  void TemporarilyStoreTemplate(const std::string& path, const StoredTemplate& stored) override;
  void TemporarilyStoreMaterial(const std::string& path, const StoredMaterial& stored) override;

 protected:
  // Lets a derived action set its own type while the stun default is still created in one place.
  explicit ModifierAction(ActionType type);
};

// Puts it on the caster's targets.
struct AddModifierToTargetAction final : ModifierAction {
  // Hides the inherited TypeName, which would otherwise give this struct the name of
  // ModifierAction.
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.AddModifierToTargetAction";

  AddModifierToTargetAction() : ModifierAction(ActionType::AddModifierToTarget) {}
};

}  // namespace Skills
