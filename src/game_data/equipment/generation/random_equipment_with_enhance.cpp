/*
 * Splits a text into a random equipment's id and its enhance level. Without a '_' there is one
 * piece, as in "12", and it throws.
 */
#include "game_data/equipment/generation/random_equipment_with_enhance.h"

#include "engine/core/exception.h"
#include "foundation/text/string_extension.h"

RandomEquipmentWithEnhance::RandomEquipmentWithEnhance(std::string_view text) {
  const std::vector<std::string_view> pieces = StringExtension::SplitAt(text, '_');
  if (pieces.size() < 2) throw Engine::FormatException(fmt::format("'{}' has no enhance level", text));
  randomEquipmentId = StringExtension::ToInt(pieces[0]);
  enhanceLevel = StringExtension::ToInt(pieces[1]);
}
