/*
 * Rolls a new item in a fixed chain of draws: slot, rarity and grade by their weights, then the
 * main stat, the number of bonus stats, each bonus stat's type and roll, and the look last. The
 * overload with an id only looks up the rates and hands them to the other one. Rates that allow no
 * pick, or a slot that runs out of bonus types, end in an exception and no item, whereas a missing
 * look falls back to 1.
 */
#include "game_data/equipment/generation/generate_equipment_logic.h"

#include "engine/json/json.h"
#include "foundation/collections/collection_extension.h"
#include "foundation/text/integer_extension.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/equipment/equipment_generation_config.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/config/equipment/random_equipment_config.h"
#include "game_data/equipment/generation/weighted_pick.h"

// Every draw is a statement of its own: their order decides which item a seed gives.

namespace {

using JsonConfig::Model::EquipmentGenerationConfig;
using Utils::RandomRange;

// Pick has logged the reason by then. The exception is needed because the later draws can't go on
// without a slot, rarity and grade.
template <class T>
T PickOrFail(const std::vector<WeightedRate<T>>& rates) {
  const std::optional<T> picked = EquipmentUtils::Pick(rates);
  if (!picked) {
    throw Engine::Exception(fmt::format("No {} could be picked", Engine::NameOf<WeightedRate<T>>()));
  }
  return *picked;
}

// For whole numbers RandomRange leaves out its upper end, so three candidates give index 0, 1 or
// 2. The list must not be empty; both callers check that first.
template <class T>
const T& AnyOf(const std::vector<T>& candidates) {
  return candidates[static_cast<std::size_t>(RandomRange(0, static_cast<int>(candidates.size())))];
}

// The item keeps the roll, a fraction, and not the stat's value, which is worked out from the
// configuration when asked for.
Stat RollStat(StatType type) { return {type, RandomRange(0.0f, 1.0f)}; }

Stat GenerateMainStat(EquipmentType type, const EquipmentGenerationConfig& config) {
  return RollStat(config.FindMainStatType(type));
}

int GenerateBonusStatQuantity(Rarity rarity, Grade grade, const EquipmentGenerationConfig& config) {
  const auto& quantity = config.FindBonusStatQuantity(rarity, grade);
  // One is added so that quantityMax itself can come up: 2 to 4 asks for 2 up to, but not
  // including, 5.
  return RandomRange(quantity.quantityMin, IntegerExtension::Add(quantity.quantityMax, 1));
}

StatType GenerateBonusStatType(EquipmentType type, const std::vector<StatType>& statTypesIgnore,
                               const EquipmentGenerationConfig& config) {
  const std::vector<StatType> candidates = ArrayExtension::Filter(
      config.FindStatTypeAvailables(type),
      [&](StatType candidate) { return !ArrayExtension::Contains(statTypesIgnore, candidate); });
  // Happens when more bonus stats are asked for than the slot has types: with three types, the
  // fourth draw fails.
  if (candidates.empty()) {
    throw Engine::Exception(fmt::format("Not found stat type available for {} ignoreList {}", EnumText(type),
                                        Engine::WriteJson(statTypesIgnore, Engine::JsonFormat::Save)));
  }
  return AnyOf(candidates);
}

std::vector<Stat> GenerateBonusStat(EquipmentType type, Rarity rarity, Grade grade,
                                    const EquipmentGenerationConfig& config) {
  const int count = GenerateBonusStatQuantity(rarity, grade, config);
  std::vector<Stat> stats;
  std::vector<StatType> chosen;
  for (int i = 0; i < count; ++i) {
    // The type joins the list at once, so that the next draw leaves it out and no bonus type comes
    // twice. It is drawn before its roll.
    chosen.push_back(GenerateBonusStatType(type, chosen, config));
    stats.push_back(RollStat(chosen.back()));
  }
  return stats;
}

}  // namespace

EquipmentConfigId DefaultGenerateEquipmentLogic::GenerateEquipment(int randomEquipmentId,
                                                                   const ConfigManager& configManager) const {
  const auto* const info =
      configManager.GetConfig<JsonConfig::Model::RandomEquipmentConfig>().FindRandomEquipmentInfo(
          randomEquipmentId);
  if (info == nullptr) {
    throw Engine::KeyNotFoundException(fmt::format("There is no random equipment {}", randomEquipmentId));
  }
  return GenerateEquipment(info->EquipmentTypeRates(), info->RarityRates(), info->GradeRates(),
                           configManager);
}

EquipmentConfigId DefaultGenerateEquipmentLogic::GenerateEquipment(
    const std::vector<EquipmentTypeRate>& equipmentTypeRates, const std::vector<RarityRate>& rarityRates,
    const std::vector<GradeRate>& gradeRates, const ConfigManager& configManager) const {
  const auto& config = configManager.GetConfig<EquipmentGenerationConfig>();
  EquipmentConfigId item;
  // These three come first because the stats and the look depend on them.
  item.equipmentType = PickOrFail(equipmentTypeRates);
  item.rarity = PickOrFail(rarityRates);
  item.grade = PickOrFail(gradeRates);
  item.mainStat = GenerateMainStat(item.equipmentType, config);
  item.bonusStats = GenerateBonusStat(item.equipmentType, item.rarity, item.grade, config);
  item.visualId = EquipmentUtils::GenerateVisualId(item.equipmentType, item.rarity, configManager);
  return item;
}

int EquipmentUtils::GenerateVisualId(EquipmentType type, Rarity rarity, const ConfigManager& configManager,
                                     std::vector<VisualIdPrefer>* prefers) {
  const std::vector<int> available =
      configManager.GetConfig<JsonConfig::Model::EquipmentVisualConfig>().GetListEquipmentVisualVailables(
          type, rarity);
  if (prefers != nullptr) {
    for (VisualIdPrefer& prefer : *prefers) {
      if (prefer.equipmentType != type) continue;
      // Goes by the order of the wanted looks, not of the available ones: with 7, 4, 9 wanted and
      // 9, 4 available, it takes 4 and leaves 7, 9.
      const auto found = std::find_first_of(prefer.visualIds.begin(), prefer.visualIds.end(),
                                            available.begin(), available.end());
      // A later entry for the same slot may still have a look that fits.
      if (found == prefer.visualIds.end()) continue;
      // Copied first, since erase makes the iterator invalid.
      const int visualId = *found;
      // The caller's list shrinks, so the next item moves on to the next wish. This path makes no
      // draw.
      prefer.visualIds.erase(found);
      return visualId;
    }
  }
  return available.empty() ? 1 : AnyOf(available);
}

int EquipmentUtils::GenerateVisualId(const EquipmentConfigId& item, const ConfigManager& configManager,
                                     std::vector<VisualIdPrefer>* prefers) {
  return GenerateVisualId(item.equipmentType, item.rarity, configManager, prefers);
}
