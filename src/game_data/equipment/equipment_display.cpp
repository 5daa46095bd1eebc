/*
 * Turns an item's data into texts, colours, sprite names and arrows. Names and icons go through
 * the configured look of the item for the character in question, and stat numbers through one
 * rounding function. Rarity colours come from text styles that may not be loaded, so callers of
 * that lookup handle null. Most functions write straight into a label or sprite that may still
 * show an earlier item, which is why they also clear or hide.
 */
#include "game_data/equipment/equipment_display.h"

#include "engine/math/rotation.h"
#include "foundation/loading/atlases.h"
#include "foundation/text/integer_extension.h"
#include "foundation/text/number_format.h"
#include "foundation/text/string_extension.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/equipment/equipment_values.h"
#include "interface/layout/sprite_names.h"
#include "interface/texts/bb_code_color.h"
#include "interface/texts/format_text.h"
#include "interface/texts/hud_config.h"
#include "interface/texts/localization_text.h"
#include "interface/tuning/tuning_asset_data.h"

namespace EquipmentUtils {
namespace {

std::string Localized(const std::string& key) { return LocalizationText::GetString(key, true); }

// The arrow's picture points to the right.
void PointArrow(Engine::Sprite& arrow, bool up, const Engine::Color& color) {
  // An earlier call may have hidden the arrow, so it is switched on each time.
  arrow.Object().SetActive(true);
  arrow.Object().transform.SetLocalRotation(Engine::RotationFromDegrees({0, 0, up ? 90 : -90}));
  arrow.color = color;
}

// Needs both slot and visual id, because visual ids are counted separately for each slot.
const JsonConfig::Model::EquipmentVisualAvailableInfo& LookOf(const EquipmentConfigId& id,
                                                              const ConfigManager& configManager) {
  const auto& config = configManager.GetConfig<JsonConfig::Model::EquipmentVisualConfig>();
  return config.GetEquipmentVisualInfo(id.equipmentType, id.visualId);
}

std::string NameWithRarity(std::string_view name, Rarity rarity) {
  // The sprite names end in the enum's number: a rarity with the value 2 gives "bg_rarity2".
  return fmt::format("{}{}", name, static_cast<int>(rarity));
}

}  // namespace

// ---- stats ----

std::string GetStatTypeLocalize(StatType type) { return Localized("STAT_" + EnumText(type)); }

void ShowLbStatType(Engine::Label& label, StatType type) { label.text = GetStatTypeLocalize(type); }

std::string ShowLbStatValue(float value, StatType type) {
  // Rounds according to the stat's type first; the percent sign is added only for scale stats.
  return NumberFormat::Plain(RoundStatValue(value, type)) + (IsScale(type) ? "%" : "");
}

void ShowLbStatValue(Engine::Label& label, float value, StatType type) {
  label.text = ShowLbStatValue(value, type);
}

void ShowStatDelta(Engine::Label& label, Engine::Sprite& arrow, float delta, StatType type,
                   const Engine::Color& gainColor, const Engine::Color& lossColor) {
  // For a scale stat 0.0001 is a hundredth of a percent; other stats are read as whole numbers, so
  // less than 1 wouldn't show.
  const float least = IsScale(type) ? 0.0001f : 1;  // that can be read
  // Leaves the label as it is and hides an arrow that may remain from another item.
  if (std::abs(delta) < least) return arrow.Object().SetActive(false);
  const bool isGain = delta > 0;
  const Engine::Color& color = isGain ? gainColor : lossColor;
  PointArrow(arrow, isGain, color);
  // Appends, so the label must already hold the stat's own text, and a second call would add a
  // second bracket. A gain of 37 becomes "(+37)"; a loss of 5 becomes "(-5)", its minus coming
  // from the number itself.
  label.text +=
      Engine::InColor(color, fmt::format("({}{})", isGain ? "+" : "", ShowLbStatValue(delta, type)));
}

void ShowSpArrow(Engine::Sprite* arrow, const EquipmentCollectData& item, const MainCharacterData& hero,
                 const ConfigManager& configManager) {
  if (arrow == nullptr) return;
  // Whole numbers only, so this is stricter than IsEquipmentStronger: an item that leads by a
  // fraction or by its bonus stats alone gets no arrow.
  const auto wholeStatOf = [&](const EquipmentCollectData& of) {
    return IntegerExtension::ToInt(GetMainStatFinal(of, configManager));
  };
  const auto worn = GetEquippedEquipment(hero, item.EquipmentConfigId().equipmentType);
  // An empty slot counts as 0, so an item needs a whole stat above 0 to get an arrow there.
  const int wornStat = worn == nullptr ? 0 : wholeStatOf(*worn);
  // Equality hides the arrow too, which covers the worn item itself.
  if (wornStat >= wholeStatOf(item)) return arrow->Object().SetActive(false);
  PointArrow(*arrow, true, BBcodeColor::ARROW_GREEN);
}

// ---- the item itself ----

std::string GetName(const EquipmentConfigId& id, const CharacterId& characterId,
                    const ConfigManager& configManager) {
  // The look supplies a text key that depends on the character; the player's language is applied
  // to it here.
  return Localized(LookOf(id, configManager).GetLocalizeName(characterId));
}

std::string GetIconName(const EquipmentConfigId& id, const CharacterId& characterId,
                        const ConfigManager& configManager) {
  return LookOf(id, configManager).GetIcon(characterId);
}

void ShowLbName(Engine::Label& label, const EquipmentConfigId& id, const CharacterId& characterId,
                const ConfigManager& configManager) {
  label.text = GetName(id, characterId, configManager);
  // Without a style the label keeps the colour it had.
  if (const HUDTextInfo* const style = GetHudConfigForRarity(id.rarity)) label.color = style->color;
}

std::string GetObtainedText(std::string_view name, Rarity rarity) {
  const HUDTextInfo* const style = GetHudConfigForRarity(rarity);
  // The text needs some colour digits in any case, so white stands in for a missing style.
  const Engine::Color color = style == nullptr ? Engine::Color::WHITE : style->color;
  return FormatText(LocalizationText::OBTAINED_EQUIPMENT_NOTIFY(), Engine::ColorDigits(color), name);
}

void ShowIcon(Engine::Sprite& sprite, const EquipmentConfigId& id, const CharacterId& characterId,
              const ConfigManager& configManager) {
  sprite.spriteName = GetIconName(id, characterId, configManager);
  // The atlas is looked up by sprite name, so the name has to be set first.
  sprite.atlas = Utils::GetAtlas(sprite.spriteName, AtlasNames::EQUIPMENT_ICON, sprite.atlas);
}

void ShowLbEnhance(Engine::Label& label, int level) {
  // Level 0 writes an empty text, which also clears the number of an item shown before.
  label.text = level > 0 ? fmt::format("+{}", level) : "";
}

// ---- its kind ----

void ShowLbType(Engine::Label& label, EquipmentType type) {
  // The text key is the enum's name in capitals.
  label.text = Localized(StringExtension::ToUpper(EnumText(type)));
}

void ShowLbCombinedType(Engine::Label& label, EquipmentCombinedType type) {
  label.text = Localized(StringExtension::ToUpper(EnumText(type)));
}

void ShowIconSlot(Engine::Sprite& sprite, EquipmentType type) {
  const std::string_view name = EnumName(type);
  // A value without a name gets no sprite. Otherwise only the first letter is lowered, so a name
  // like AbcDef would give "icon_abcDefSlot".
  sprite.spriteName =
      name.empty() ? "" : fmt::format("icon_{}Slot", StringExtension::FirstCharacterToLower(name));
}

void ShowLbGrade(Engine::Label& label, Grade grade) {
  // Indexed by the grade's number, with a blank for 0.
  constexpr std::array<std::string_view, 4> NUMERALS{"", "I", "II", "III"};
  // The cast turns a negative number into a huge one, so the single comparison below catches
  // values outside the table on both sides.
  const auto number = static_cast<std::size_t>(grade);
  label.text = number < NUMERALS.size() ? NUMERALS[number] : "";
}

std::string ShowLbRarity(Rarity rarity) { return EnumText(rarity); }
void ShowLbRarity(Engine::Label& label, Rarity rarity) { label.text = ShowLbRarity(rarity); }

// This and the next two differ only in the prefix, so each picture set needs one sprite for every
// rarity number.
void ShowSpRarity(Engine::Sprite& sprite, Rarity rarity) {
  sprite.spriteName = NameWithRarity("bg_rarity", rarity);
}
void ShowBgNameRarity(Engine::Sprite& sprite, Rarity rarity) {
  sprite.spriteName = NameWithRarity("name_rarity", rarity);
}
void ShowBorderRarity(Engine::Sprite& sprite, Rarity rarity) {
  sprite.spriteName = NameWithRarity("border_rarity", rarity);
}

const HUDTextInfo* GetHudConfigForRarity(Rarity rarity) {
  // Held in a local pointer so that the styles stay alive during the lookup. The caller doesn't
  // own the result and should use it at once.
  const std::shared_ptr<HUDConfig> styles = TuningAssetData::HudConfig();
  return styles == nullptr ? nullptr : styles->GetHUDTextInfo(MiscExtension::ToHudTextType(rarity));
}

}  // namespace EquipmentUtils

HUDTextType MiscExtension::ToHudTextType(Rarity rarity) {
  switch (rarity) {
    case Rarity::Uncommon:
      return HUDTextType::EquipmentUncommon;
    case Rarity::Magic:
      return HUDTextType::EquipmentMagic;
    case Rarity::Rare:
      return HUDTextType::EquipmentRare;
    case Rarity::Legendary:
      return HUDTextType::EquipmentLegendary;
    // Takes in Common as well as numbers that no rarity has, so there is always a style type to
    // look up.
    default:
      return HUDTextType::EquipmentCommon;
  }
}
