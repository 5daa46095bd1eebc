/*
 * Swaps the weapon in a character's model for the look of the item worn, or for the default look.
 * ReplaceEquipment works out the hero's id and item, and ReplaceWeapon loads a template and makes
 * a temporary copy of it. ReplaceSurface then moves the mesh from the copy into the model, ties it
 * to the model's joints and destroys the old one.
 */
#include "game_data/equipment/weapon_visual.h"

#include "engine/rendering/skinned_mesh_renderer.h"
#include "foundation/dlog.h"
#include "foundation/loading/asset_cache.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/profile/main_character_data.h"

namespace {

constexpr std::string_view weaponSurface = "weapon";

// A worn look that can't be loaded falls back to the default one. The path is that of the last
// attempt, so that the caller can name it in its error.
std::shared_ptr<Engine::Template> FindWeapon(const CharacterId& characterId, const ReplaceEquipmentInfo& info,
                                             const JsonConfig::Model::EquipmentVisualConfig& visuals,
                                             std::string& path) {
  if (info.enable) {
    path = visuals.GetEquipmentVisualInfo(EquipmentType::Weapon, info.visualId)
               .GetVisualPath(characterId, info.rarity);
    if (auto worn = Utils::LoadAssetWithCache<Engine::Template>(path)) return worn;
  }
  path = visuals.GetEquipmentDefaultVisualInfo(EquipmentType::Weapon).GetVisualPath(characterId);
  return Utils::LoadAssetWithCache<Engine::Template>(path);
}

// The part follows the joints of the same names from now on. The skeleton's root is one of them.
void UpdateBones(Engine::SkinnedMeshRenderer& part, Engine::SceneObject& skeleton) {
  if (!part.rootBone) return;
  const auto follow = [&](Engine::Ref<Engine::SceneObject>& bone) {
    // A bone without a namesake in the skeleton ends up empty.
    if (bone) bone = bone->name == skeleton.name ? &skeleton : skeleton.FindDescendant(bone->name);
  };
  follow(part.rootBone);
  for (auto& bone : part.bones) follow(bone);
}

void ReplaceSurface(Engine::SceneObject& model, const Engine::SceneObject& replacement) {
  // This must come before the new surface moves in, because that takes the same name.
  Engine::SceneObject* const old = model.FindDescendant(weaponSurface);
  auto* const renderer = replacement.FindInChildren<Engine::SkinnedMeshRenderer>(Engine::Search::All);
  if (old == nullptr || renderer == nullptr) {
    const auto isMissing = [](const void* part) { return part == nullptr ? "True" : "False"; };
    // Nothing in the model has changed yet. "True" stands for a missing part.
    return DLog::LogError(fmt::format("Old Surface: {} newSurface: {} {} {} {}", isMissing(old),
                                      isMissing(renderer), weaponSurface, model.name, replacement.name));
  }
  Engine::SceneObject& surface = renderer->Object();
  // The next replacement finds the surface by this name.
  surface.name = old->name;
  surface.SetParent(old->Parent(), Engine::Place::KeepInParent);
  surface.SetLayerOfAll(old->Parent()->Layer());

  // Without either joint, the surface keeps the bones it came with.
  Engine::SceneObject* skeleton = model.FindDescendant("root");
  if (skeleton == nullptr) skeleton = model.FindDescendant("All_jnt");
  if (skeleton != nullptr) {
    for (auto* const part : surface.FindAllInChildren<Engine::SkinnedMeshRenderer>(Engine::Search::All)) {
      UpdateBones(*part, *skeleton);
    }
  }
  // The old surface goes last, since its name and parent are needed above.
  Engine::DestroyImmediate(*old);
}

}  // namespace

ReplaceEquipmentInfo MiscExtension::GetReplaceEquipmentInfo(const MainCharacterData& hero,
                                                            EquipmentType slot) {
  const int id = hero.PresetData(Preset::Pve).GetEquippedEquipmentCollectId(slot);
  const auto item = hero.InventoryData().GetEquipment({id});
  // An id that isn't in the inventory gives a disabled info, and so the default weapon.
  if (item == nullptr) return {};
  return {true, item->EquipmentConfigId().visualId, item->EquipmentConfigId().rarity};
}

void Utils::ReplaceEquipment(Engine::SceneObject& model, const MainCharacterData& hero,
                             const ConfigManager& configs) {
  ReplaceWeapon(model, MiscExtension::CharacterId(hero),
                MiscExtension::GetReplaceEquipmentInfo(hero, EquipmentType::Weapon), configs);
}

void Utils::ReplaceWeapon(Engine::SceneObject& model, const CharacterId& characterId,
                          const ReplaceEquipmentInfo& info, const ConfigManager& configs) {
  std::string path;
  const auto weapon =
      FindWeapon(characterId, info, configs.GetConfig<JsonConfig::Model::EquipmentVisualConfig>(), path);
  if (weapon == nullptr) return DLog::LogError("Not found equipment visual: " + path);
  Engine::SceneObject& copy = Engine::Instantiate(weapon->Root());
  copy.SetActive(false);
  ReplaceSurface(model, copy);
  // The new surface belongs to the model by now, so only the rest goes, or the whole copy if
  // nothing was replaced.
  Engine::DestroyImmediate(copy);
}
