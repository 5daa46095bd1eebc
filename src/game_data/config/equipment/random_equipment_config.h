#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game_data/config/config.h"
#include "game_data/config/weighted_rate.h"

namespace Engine {
class MemberList;
}

namespace JsonConfig::Model {

// How an item is drawn by chance.
struct RandomEquipmentInfo {
  int id = 0;                       // unique among all tables
  std::vector<std::string> grades;  // choices with their rates: "One=30"
  std::vector<std::string> rarities;
  std::vector<std::string> types;
  std::string visualCategory;
  std::string localizeName;  // not used

  void Members(Engine::MemberList& members);

  // Each fails for a text of another form.
  std::vector<EquipmentTypeRate> EquipmentTypeRates() const;
  std::vector<RarityRate> RarityRates() const;
  std::vector<GradeRate> GradeRates() const;
};

class RandomEquipmentConfig final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.RandomEquipmentConfig";

  ConfigTable<RandomEquipmentInfo> test;
  ConfigTable<RandomEquipmentInfo> tutorial;
  ConfigTable<RandomEquipmentInfo> chest;

  void Members(Engine::MemberList& members);
  void OnMapValue(const std::string& content) override;

  const RandomEquipmentInfo* FindRandomEquipmentInfo(int randomId) const;

  // Logs what can't be drawn and what is listed twice.
  void CheckError() const;

 private:
  OrderedMap<int, const RandomEquipmentInfo*> dictionary;
};

}  // namespace JsonConfig::Model
