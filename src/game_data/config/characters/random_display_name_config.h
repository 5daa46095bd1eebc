#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game_data/config/config.h"

namespace JsonConfig::Model {

// The names from which one is proposed to the player:
//   {"firstNames": {"any key": {"firstName": "Ada"}}}
class RandomDisplayNameConfig final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.RandomDisplayNameConfig";

  // Reads the names one by one, so that a broken one costs only those after it.
  void OnMapValue(const std::string& content) override;

  const std::vector<std::string>& GetFirstNames() const { return firstNames; }
  // No file has any: a proposal is a first name with a number.
  const std::vector<std::string>& GetLastName() const { return lastNames; }

 private:
  std::vector<std::string> firstNames;
  std::vector<std::string> lastNames;
};

}  // namespace JsonConfig::Model
