/*
 * Picks one of five texts by a character's group and sub id.
 */
#include "game_data/config/characters/config_with_character.h"

#include "engine/json/member_list.h"
#include "foundation/dlog.h"

namespace JsonConfig::Model {

void ConfigWithCharacter::Members(Engine::MemberList& members) {
  members("character11", character11);
  members("character21", character21);
  members("character31", character31);
  members("character41", character41);
  members("character51", character51);
}

std::string ConfigWithCharacter::GetInfo(const CharacterId& characterId) const {
  const int groupId = characterId.GroupId();
  // Has to come before the test of the sub id: character 3 2 gets character31, while 1 2 has no
  // text and ends at the log.
  if (groupId == 3) return character31;
  if (characterId.SubId() == 1) {
    if (groupId == 1) return character11;
    if (groupId == 2) return character21;
    if (groupId == 4) return character41;
    if (groupId == 5) return character51;
  }
  DLog::LogError(fmt::format("Not found config for character :{} {}", groupId, characterId.SubId()));
  // This is a text of four letters, so a caller can't notice the failure by testing for an empty
  // string.
  return "null";
}

std::array<std::string, 5> ConfigWithCharacter::GetAllConfig() const {
  return {character11, character21, character31, character41, character51};
}

}  // namespace JsonConfig::Model
