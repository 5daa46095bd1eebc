#pragma once

#include "game_data/equipment/equipment_types.h"
#include "game_data/equipment/replace_equipment_info.h"

class CharacterId;
class ConfigManager;
class MainCharacterData;

namespace Engine {
class SceneObject;
}

namespace MiscExtension {

// By what the hero wears there.
ReplaceEquipmentInfo GetReplaceEquipmentInfo(const MainCharacterData& hero, EquipmentType slot);

}  // namespace MiscExtension

namespace Utils {

// Puts the weapon that the hero wears, or its kind's own, into the hands of a model. The other slots don't
// change how it looks. What is missing is logged, and the model keeps what it has.
void ReplaceEquipment(Engine::SceneObject& model, const MainCharacterData& hero,
                      const ConfigManager& configs);
void ReplaceWeapon(Engine::SceneObject& model, const CharacterId& characterId,
                   const ReplaceEquipmentInfo& info, const ConfigManager& configs);

}  // namespace Utils
