/*
 * Lists the modifier's configuration and passes the preloading calls on to it, as the action
 * itself keeps no templates or materials.
 */
#include "skills/config/actions/modifier_action.h"

#include "engine/json/member_list.h"
#include "modifiers/families/control/stagger.h"

namespace Skills {

// Creates a stun configuration at once, so that the methods below, which use the pointer without a
// check, have an object even if nothing else is assigned.
ModifierAction::ModifierAction(ActionType type)
    : BaseAction(type), modifierConfig(std::make_shared<Modifiers::StunModifierConfig>()) {}

void ModifierAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("modifierConfig", modifierConfig);
}

std::vector<std::string> ModifierAction::ListAllTemplatePaths() const {
  return modifierConfig->ListAllTemplatePaths();
}

std::vector<std::string> ModifierAction::ListAllMaterialPaths() const {
  return modifierConfig->ListAllMaterialPaths();
}

void ModifierAction::TemporarilyStoreTemplate(const std::string& path, const StoredTemplate& stored) {
  modifierConfig->TemporarilyStoreTemplate(path, stored);
}

void ModifierAction::TemporarilyStoreMaterial(const std::string& path, const StoredMaterial& stored) {
  modifierConfig->TemporarilyStoreMaterial(path, stored);
}

}  // namespace Skills
