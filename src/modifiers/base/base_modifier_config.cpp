/*
 * Holds what the descriptions of all kinds have in common and passes preloading on to their
 * effects. Paths are first collected from the effects, and what was loaded for a path is then
 * handed back to them. The type is kept as a choice and parsed anew whenever it is asked for, so a
 * wrong text fails there.
 */
#include "modifiers/base/base_modifier_config.h"

#include "engine/json/member_list.h"
#include "skills/config/actions/base_vfx.h"

namespace Modifiers {
namespace {

void Append(std::vector<std::string>& list, const std::vector<std::string>& more) {
  list.insert(list.end(), more.begin(), more.end());
}

}  // namespace

// The loops below call through vfx without a check, so an entry needs an effect even when its data
// names none.
VfxConfig::VfxConfig() : vfx(std::make_shared<Skills::SpawnTemplateVfx>()) {}

void VfxConfig::Members(Engine::MemberList& members) {
  members("enable", enable);
  members("frame", frame);
  members("ttl", ttl);
  members("vfx", vfx);
}

BaseModifierConfig::BaseModifierConfig(ModifierConfigs::ModifierType type) : modifierType(type) {}

void BaseModifierConfig::Members(Engine::MemberList& members) {
  members("modifierType", modifierType);
  members("successRate", successRate);
  members("delayToApplyInFrames", delayToApplyInFrames);
  members("isDependentOnParentSkill", isDependentOnParentSkill);
  members("vfx", vfx);
}

ModifierConfigs::ModifierType BaseModifierConfig::ShowModifierType() const {
  return ParseEnum<ModifierConfigs::ModifierType>(modifierType);
}

// The copies share their vfx with the configuration, so a template stored later through the
// configuration reaches them too.
std::vector<VfxConfig> BaseModifierConfig::ListEnabledVfx() const {
  std::vector<VfxConfig> enabled;
  std::copy_if(vfx.begin(), vfx.end(), std::back_inserter(enabled),
               [](const VfxConfig& entry) { return entry.enable; });
  return enabled;
}

// Disabled entries are listed as well, and a path that two effects use appears twice.
std::vector<std::string> BaseModifierConfig::ListAllTemplatePaths() const {
  std::vector<std::string> paths;
  for (const VfxConfig& entry : vfx) Append(paths, entry.vfx->ListAllTemplatePaths());
  return paths;
}

std::vector<std::string> BaseModifierConfig::ListAllMaterialPaths() const {
  std::vector<std::string> paths;
  for (const VfxConfig& entry : vfx) Append(paths, entry.vfx->ListAllMaterialPaths());
  return paths;
}

void BaseModifierConfig::TemporarilyStoreTemplate(const std::string& path,
                                                  const Skills::StoredTemplate& stored) {
  // Nothing here tells which effect asked for the path, so each entry is handed it.
  for (const VfxConfig& entry : vfx) entry.vfx->TemporarilyStoreTemplate(path, stored);
}

void BaseModifierConfig::TemporarilyStoreMaterial(const std::string& path,
                                                  const Skills::StoredMaterial& stored) {
  for (const VfxConfig& entry : vfx) entry.vfx->TemporarilyStoreMaterial(path, stored);
}

}  // namespace Modifiers
