#pragma once

#include "foundation/text/enum_names.h"

// How hard a character is to stop or throw, and how hard a hit tries.
enum class WeightLevel {
  Light = 100,
  Light_2 = 120,
  Light_3 = 130,
  Light_5 = 150,
  Medium = 200,
  Heavy = 300,
  Super = 400,
  Ultimate = 500,
};

// From the lightest to the heaviest.
template <>
inline constexpr std::pair<WeightLevel, std::string_view> ENUM_NAMES<WeightLevel>[] = {
    {WeightLevel::Light, "Light"},     {WeightLevel::Light_2, "Light_2"},   {WeightLevel::Light_3, "Light_3"},
    {WeightLevel::Light_5, "Light_5"}, {WeightLevel::Medium, "Medium"},     {WeightLevel::Heavy, "Heavy"},
    {WeightLevel::Super, "Super"},     {WeightLevel::Ultimate, "Ultimate"},
};

namespace WeightLevelMethods {

inline constexpr WeightLevel MAX = WeightLevel::Ultimate;
inline constexpr WeightLevel MIN = WeightLevel::Light;
inline constexpr int STEP = 100;

constexpr int ToInt(WeightLevel level) { return static_cast<int>(level); }
constexpr float ToFloat(WeightLevel level) { return static_cast<float>(level); }

// By its name, letter for letter.
WeightLevel From(std::string_view name);
// The heaviest level that the weight reaches; MIN when it reaches none.
WeightLevel From(float weight);

// A hit moves only what is lighter than itself.
constexpr bool IsEffectiveAgainst(WeightLevel hit, WeightLevel target) { return target < hit; }

// How much weight so many steps are. Steps down count as none.
int ConvertDeltaLevelToDeltaValue(int level);

}  // namespace WeightLevelMethods
