/*
 * Reads the first names by walking through the JSON by hand, and logs a failure instead of passing
 * it on.
 */
#include "game_data/config/characters/random_display_name_config.h"

#include "engine/json/json_value.h"
#include "foundation/dlog.h"

namespace JsonConfig::Model {
namespace {

const Engine::JsonValue& Require(const Engine::JsonValue& object, std::string_view memberName) {
  const Engine::JsonValue* const member = object.Find(memberName);
  // Reject must not return, as the next line dereferences the member.
  if (member == nullptr) object.Reject(fmt::format("an object with \"{}\"", memberName));
  return *member;
}

}  // namespace

void RandomDisplayNameConfig::OnMapValue(const std::string& content) {
  // Stands before the parsing, so a file that can't be parsed leaves no names rather than the old
  // ones.
  firstNames.clear();
  try {
    const Engine::JsonValue file = Engine::ParseJson(content);
    for (const Engine::JsonValue& entry : Require(file, "firstNames").Members()) {
      firstNames.push_back(Require(entry, "firstName").Text());
    }
  } catch (const std::exception& failure) {
    DLog::LogError(fmt::format("parse random name config error: {}", failure.what()));
  }
}

}  // namespace JsonConfig::Model
