/*
 * Keeps named modifier presets and turns them into embedded JSON. Add changes only the collection
 * in memory, so SerializePresetCollection must run before the asset is written, or the new preset
 * is lost.
 */
#include "skills/authoring/modifier_preset_collection_config.h"

#include "modifiers/families/control/stagger.h"

namespace Skills {

void ModifierPresetCollectionConfig::PresetName::Members(Engine::MemberList& members) {
  members("id", id);
  members("name", name);
}

ModifierPresetCollectionConfig::Preset::Preset()
    : modifierConfig(std::make_shared<Modifiers::StaggerModifierConfig>()) {}

void ModifierPresetCollectionConfig::Preset::Members(Engine::MemberList& members) {
  members("name", name);
  members("modifierConfig", modifierConfig);
}

std::string ModifierPresetCollectionConfig::Preset::ToString() const {
  return fmt::format("Id: '{0}' Name: '{1}'", name.id, name.name);
}

void ModifierPresetCollectionConfig::PresetCollection::Members(Engine::MemberList& members) {
  members("counter", counter);
  members("presets", presets);
}

void ModifierPresetCollectionConfig::PresetCollection::Add(std::shared_ptr<Preset> preset) {
  if (preset == nullptr) return;
  // Counts up first, so the first id is 1. The counter is written along with the presets, and
  // numbering goes on from there after loading.
  preset->name.id = ++counter;
  presets.push_back(std::move(preset));
}

void ModifierPresetCollectionConfig::SerializePresetCollection() {
  presets = Engine::EmbeddedJson({Engine::WriteJson(presetCollection, {.typeHints = true, .indent = 2})});
}

}  // namespace Skills
