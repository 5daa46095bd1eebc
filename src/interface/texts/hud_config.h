#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/color.h"
#include "engine/resources/resources.h"
#include "foundation/text/enum_names.h"

// What a text style is for. The assets hold the numbers.
enum class HUDTextType {
  NORMAL_DAMAGE,
  EquipmentCommon,
  EquipmentUncommon,
  EquipmentMagic,
  EquipmentRare,
  EquipmentLegendary,
  HealDamage,
  CriticalDamage,
  Immune,
  DmgOnChar,
  TextDefaultColor,
  TextCategoryColor,
  TextTitleColor,
  TextButtonHighlightColor,
  TextStatStronger,
  TextStatWeaker
};

// Groups of styles, for a tool that edits them.
enum class HUDTextGroupType { DMG, Text, TextColor };

// As people would read them there.
template <>
inline constexpr std::pair<HUDTextType, std::string_view> ENUM_NAMES<HUDTextType>[] = {
    {HUDTextType::NORMAL_DAMAGE, "Damage"},
    {HUDTextType::EquipmentCommon, "Equipment Common"},
    {HUDTextType::EquipmentUncommon, "Equipment Uncommon"},
    {HUDTextType::EquipmentMagic, "Equipment Magic"},
    {HUDTextType::EquipmentRare, "Equipment Rare"},
    {HUDTextType::EquipmentLegendary, "Equipment Legendary"},
    {HUDTextType::HealDamage, "Heal Damage"},
    {HUDTextType::CriticalDamage, "Critical Damage"},
    {HUDTextType::Immune, "Immune"},
    {HUDTextType::DmgOnChar, "Damage On Char"},
    {HUDTextType::TextDefaultColor, "Text Default Color"},
    {HUDTextType::TextCategoryColor, "Text Category Color"},
    {HUDTextType::TextTitleColor, "Text Title Color"},
    {HUDTextType::TextButtonHighlightColor, "Text Button Highlight Color"},
    {HUDTextType::TextStatStronger, "Text Stat Stronger"},
    {HUDTextType::TextStatWeaker, "Text Stat Weaker"},
};

template <>
inline constexpr std::pair<HUDTextGroupType, std::string_view> ENUM_NAMES<HUDTextGroupType>[] = {
    {HUDTextGroupType::DMG, "Others"},
    {HUDTextGroupType::Text, "Text"},
    {HUDTextGroupType::TextColor, "Text Color"},
};

struct HUDTextInfo {
  HUDTextInfo() = default;
  explicit HUDTextInfo(HUDTextType textType, HUDTextGroupType group = HUDTextGroupType::DMG)
      : type(textType), groupType(group) {}

  HUDTextType type = HUDTextType::NORMAL_DAMAGE;
  HUDTextGroupType groupType = HUDTextGroupType::DMG;
  Engine::Color color = Engine::Color::WHITE;
  Engine::Color outlineColor = Engine::Color::BLACK;
  Engine::Color gradientTop = Engine::Color::WHITE;
  Engine::Color gradientBot = Engine::Color::BLACK;
  int size = 14;
  int outlineSize = 1;

  void Members(Engine::MemberList& members);
};

// The styles of the texts over a fight, and with their colours the palette of the whole interface.
class HUDConfig final : public Engine::DataAsset {
 public:
  static constexpr std::string_view TypeName = "HUDConfig";

  std::vector<HUDTextInfo> sets;

  const HUDTextInfo* GetHUDTextInfo(HUDTextType type) const;  // none when there is no such style
  bool HasType(HUDTextType type) const;
  void AddNewHUDTextInfo(HUDTextType type, HUDTextGroupType group);  // nothing when there is one

  void Members(Engine::MemberList& members) override;
};

namespace HUDTextEditorNameMapping {

inline std::string GetNameFromType(HUDTextType type) { return EnumText(type); }
inline std::string GetGroupNameFromType(HUDTextGroupType type) { return EnumText(type); }

}  // namespace HUDTextEditorNameMapping

namespace Utils {

// Loaded at the first request; none when the asset is missing.
std::shared_ptr<HUDConfig> GetHudConfig();
// A plain one where the table has none.
HUDTextInfo GetHudTextInfo(HUDTextType type);

}  // namespace Utils
