/*
 * Holds the heroes of a profile and finds the current one by its number.
 */
#include "game_data/profile/user_data.h"

#include "engine/json/member_list.h"

void UserData::AddNewChar(std::shared_ptr<MainCharacterData> hero) {
  // The number is the size of the list after the hero is added: 1 for the first, 3 for the third.
  // Numbers stay unique because heroes are only ever appended here.
  currentSelectId = static_cast<int>(mainCharacterDatas.size()) + 1;
  hero->SetCreateId(currentSelectId);
  mainCharacterDatas.push_back(std::move(hero));
}

std::shared_ptr<MainCharacterData> UserData::GetCurrentCharacter() const {
  for (const auto& hero : mainCharacterDatas) {
    if (hero != nullptr && hero->CreateId() == currentSelectId) return hero;  // a save file can hold null
  }
  return nullptr;
}

void UserData::Members(Engine::MemberList& members) {
  members("mainCharacterDatas", mainCharacterDatas);
  members("lastTimePlayed", lastTimePlayed);
  members("currentSelectId", currentSelectId);
}
