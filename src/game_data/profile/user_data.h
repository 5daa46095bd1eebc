#pragma once

#include <memory>
#include <vector>

#include "game_data/profile/main_character_data.h"

// The player's profile: what the save file holds.
class UserData {
 public:
  static constexpr std::string_view TypeName = "UserData";

  // Numbers the hero and makes it the current one.
  void AddNewChar(std::shared_ptr<MainCharacterData> hero);
  std::shared_ptr<MainCharacterData> GetCurrentCharacter() const;  // none when the file names no hero

  void SetLastTimePlayed(int seconds) { lastTimePlayed = seconds; }

  void Members(Engine::MemberList& members);

 private:
  std::vector<std::shared_ptr<MainCharacterData>> mainCharacterDatas;
  int lastTimePlayed = 0;  // as TimeUtils::CurrentTimeInSecond gives it
  int currentSelectId = 1;
};
