/*
 * Keeps weighted draws of equipment in three tables and finds one by its id. OnMapValue joins the
 * tables into dictionary, which holds pointers to their rows, so it must run after loading and
 * before FindRandomEquipmentInfo or CheckError. The rates stay texts in the rows and are parsed
 * anew at each call.
 */
#include "game_data/config/equipment/random_equipment_config.h"

#include "engine/json/member_list.h"
#include "foundation/dlog.h"

namespace JsonConfig::Model {
namespace {

template <class T>
void CheckRates(int id, const std::vector<WeightedRate<T>>& rates, std::string_view rateName,
                std::string_view choiceName) {
  // An empty list totals 0 as well, so it is logged here too.
  if (MiscExtension::TotalRate(rates) == 0) {
    DLog::LogError(fmt::format("Equipment id {} has {} rate = 0", id, rateName));
  }
  if (MiscExtension::HasDuplicate(rates)) {
    DLog::LogError(fmt::format("Equipment id {} duplicate {} ", id, choiceName));
  }
}

}  // namespace

void RandomEquipmentInfo::Members(Engine::MemberList& members) {
  members("id", id);
  members("grades", grades);
  members("rarities", rarities);
  members("types", types);
  members("visualCategory", visualCategory);
  members("localizeName", localizeName);
}

std::vector<EquipmentTypeRate> RandomEquipmentInfo::EquipmentTypeRates() const {
  return StringExtension::ToRates<EquipmentType>(types);
}
std::vector<RarityRate> RandomEquipmentInfo::RarityRates() const {
  return StringExtension::ToRates<Rarity>(rarities);
}
std::vector<GradeRate> RandomEquipmentInfo::GradeRates() const {
  return StringExtension::ToRates<Grade>(grades);
}

void RandomEquipmentConfig::Members(Engine::MemberList& members) {
  members("test", test);
  members("tutorial", tutorial);
  members("chest", chest);
}

void RandomEquipmentConfig::OnMapValue(const std::string&) {
  for (const auto* const table : {&test, &tutorial, &chest}) {
    for (const auto& [key, info] : *table) {
      if (!dictionary.Add(info.id, &info)) DLog::LogError(fmt::format("Duplicate id {}", info.id));
    }
  }
}

const RandomEquipmentInfo* RandomEquipmentConfig::FindRandomEquipmentInfo(int randomId) const {
  // Find gives the address of the stored pointer, hence the second step; an unknown id gives null.
  const auto* const found = dictionary.Find(randomId);
  return found == nullptr ? nullptr : *found;
}

void RandomEquipmentConfig::CheckError() const {
  // Zero totals and repeats are logged and the check goes on, but a text that can't be parsed
  // throws and ends it.
  for (const auto& [id, info] : dictionary) {
    CheckRates(id, info->EquipmentTypeRates(), "type", "equipmentype");
    CheckRates(id, info->RarityRates(), "rarity", "rarity");
    CheckRates(id, info->GradeRates(), "grade", "grade");
  }
}

}  // namespace JsonConfig::Model
