#pragma once

#include <array>

#include "engine/json/enum_range.h"
#include "foundation/text/enum_names.h"

// What items are described with. The save file holds the numbers, the configuration the names.

// The slots of a hero, each with the one kind of item that it takes.
enum class EquipmentType { Weapon, Helmet, ChestArmor, Pant, Ring, Amulet };

template <>
inline constexpr std::pair<EquipmentType, std::string_view> ENUM_NAMES<EquipmentType>[] = {
    {EquipmentType::Weapon, "Weapon"},
    {EquipmentType::Helmet, "Helmet"},
    {EquipmentType::ChestArmor, "ChestArmor"},
    {EquipmentType::Pant, "Pant"},
    {EquipmentType::Ring, "Ring"},
    {EquipmentType::Amulet, "Amulet"},
};

enum class Rarity { Common = 1, Uncommon, Magic, Rare, Legendary, Ultimate };

template <>
inline constexpr std::pair<Rarity, std::string_view> ENUM_NAMES<Rarity>[] = {
    {Rarity::Common, "Common"}, {Rarity::Uncommon, "Uncommon"},   {Rarity::Magic, "Magic"},
    {Rarity::Rare, "Rare"},     {Rarity::Legendary, "Legendary"}, {Rarity::Ultimate, "Ultimate"},
};

enum class Grade { One = 1, Two, Three };

template <>
inline constexpr std::pair<Grade, std::string_view> ENUM_NAMES<Grade>[] = {
    {Grade::One, "One"},
    {Grade::Two, "Two"},
    {Grade::Three, "Three"},
};

// A damaged save file is found out when it is read, not when the item is used.
template <>
struct Engine::EnumRange<EquipmentType> : NamedRange<EquipmentType> {};
template <>
struct Engine::EnumRange<Rarity> : NamedRange<Rarity> {};
template <>
struct Engine::EnumRange<Grade> : NamedRange<Grade> {};

// The groups in which items are sold at once.
enum class EquipmentCombinedType { Undefined, Weapon, Armor, Accessory };

template <>
inline constexpr std::pair<EquipmentCombinedType, std::string_view> ENUM_NAMES<EquipmentCombinedType>[] = {
    {EquipmentCombinedType::Undefined, "Undefined"},
    {EquipmentCombinedType::Weapon, "Weapon"},
    {EquipmentCombinedType::Armor, "Armor"},
    {EquipmentCombinedType::Accessory, "Accessory"},
};

// The tabs of the equipment screen.
enum class EquipmentCategory { Weapon, Armor, Accessory, Costume };

template <>
inline constexpr std::pair<EquipmentCategory, std::string_view> ENUM_NAMES<EquipmentCategory>[] = {
    {EquipmentCategory::Weapon, "Weapon"},
    {EquipmentCategory::Armor, "Armor"},
    {EquipmentCategory::Accessory, "Accessory"},
    {EquipmentCategory::Costume, "Costume"},
};

namespace EnumExtension {

EquipmentCategory ToEquipmentCategory(EquipmentType type);

}  // namespace EnumExtension

namespace EquipmentUtils {

EquipmentCombinedType GetEquipmentCombinedType(EquipmentType type);

// In the order in which the screens show the slots.
constexpr std::array<EquipmentType, 6> EquipmentTypes() {
  using enum EquipmentType;
  return {Helmet, Weapon, ChestArmor, Amulet, Pant, Ring};
}

}  // namespace EquipmentUtils

namespace IntegerExtension {

// Whether or not there is such a grade.
constexpr Grade ToGrade(int grade) { return static_cast<Grade>(grade); }

}  // namespace IntegerExtension
