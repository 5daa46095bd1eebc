#pragma once

#include <string_view>

// An item to be drawn for a new hero, and the level to which it is enhanced then.
class RandomEquipmentWithEnhance {
 public:
  // "12_3" is random equipment 12 at level 3. What follows a second '_' doesn't count.
  explicit RandomEquipmentWithEnhance(std::string_view text);

  int randomEquipmentId;
  int enhanceLevel;
};
