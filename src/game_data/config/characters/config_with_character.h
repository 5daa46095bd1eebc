#pragma once

#include <array>
#include <string>

#include "foundation/identifiers/character_id.h"

namespace Engine {
class MemberList;
}

namespace JsonConfig::Model {

// A text for each kind of character that can wear equipment. The digits are its group and sub id.
struct ConfigWithCharacter {
  std::string character11;
  std::string character21;
  std::string character31;  // for all of group 3
  std::string character41;
  std::string character51;

  void Members(Engine::MemberList& members);

  // Logs and gives "null" for other characters.
  std::string GetInfo(const CharacterId& characterId) const;
  std::array<std::string, 5> GetAllConfig() const;
};

}  // namespace JsonConfig::Model
