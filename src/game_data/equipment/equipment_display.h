#pragma once

#include <string>

#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"
#include "game_data/equipment/equipment_collect_data.h"

class CharacterId;
class ConfigManager;
class MainCharacterData;
enum class HUDTextType;
struct HUDTextInfo;

// How every screen shows an item. The texts are in the player's language unless said otherwise.
namespace EquipmentUtils {

// ---- stats ----

std::string GetStatTypeLocalize(StatType type);
void ShowLbStatType(Engine::Label& label, StatType type);

// With its unit: 157, 12.34%.
std::string ShowLbStatValue(float value, StatType type);
void ShowLbStatValue(Engine::Label& label, float value, StatType type);

// Appends the difference to the label, in the colour of a gain or a loss, and points the arrow up or down.
// For a difference too small to be read there is no arrow.
void ShowStatDelta(Engine::Label& label, Engine::Sprite& arrow, float delta, StatType type,
                   const Engine::Color& gainColor, const Engine::Color& lossColor);
// Shows an arrow on what is better than the worn item. Nothing for no arrow.
void ShowSpArrow(Engine::Sprite* arrow, const EquipmentCollectData& item, const MainCharacterData& hero,
                 const ConfigManager& configManager);

// ---- the item itself ----

// Its name and icon depend on who wears it. Both are empty for a look that isn't configured; where the player
// has to read something, that is called UNKNOWN_NAME.
inline constexpr std::string_view UNKNOWN_NAME = "Undifined";
std::string GetName(const EquipmentConfigId& id, const CharacterId& characterId,
                    const ConfigManager& configManager);
std::string GetIconName(const EquipmentConfigId& id, const CharacterId& characterId,
                        const ConfigManager& configManager);
void ShowLbName(Engine::Label& label, const EquipmentConfigId& id, const CharacterId& characterId,
                const ConfigManager& configManager);                // in the colour of its rarity
std::string GetObtainedText(std::string_view name, Rarity rarity);  // "You found ...", coloured likewise
void ShowIcon(Engine::Sprite& sprite, const EquipmentConfigId& id, const CharacterId& characterId,
              const ConfigManager& configManager);

void ShowLbEnhance(Engine::Label& label, int level);  // +7, or nothing

// ---- its kind ----

void ShowLbType(Engine::Label& label, EquipmentType type);
void ShowLbCombinedType(Engine::Label& label, EquipmentCombinedType type);
void ShowIconSlot(Engine::Sprite& sprite, EquipmentType type);  // of the empty slot

void ShowLbGrade(Engine::Label& label, Grade grade);  // I, II, III

std::string ShowLbRarity(Rarity rarity);  // in English
void ShowLbRarity(Engine::Label& label, Rarity rarity);
void ShowSpRarity(Engine::Sprite& sprite, Rarity rarity);
void ShowBgNameRarity(Engine::Sprite& sprite, Rarity rarity);
void ShowBorderRarity(Engine::Sprite& sprite, Rarity rarity);

// The style of the rarity's texts; none while the styles aren't loaded.
const HUDTextInfo* GetHudConfigForRarity(Rarity rarity);

}  // namespace EquipmentUtils

namespace MiscExtension {

HUDTextType ToHudTextType(Rarity rarity);

}  // namespace MiscExtension
