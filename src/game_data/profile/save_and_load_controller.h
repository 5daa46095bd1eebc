#pragma once

#include <array>
#include <filesystem>
#include <functional>
#include <memory>
#include <vector>

#include "engine/core/event.h"
#include "foundation/time/time_observers.h"
#include "game_data/profile/user_data.h"

// What the player should know of.
enum class SaveTrouble {
  NotSaved,    // raised once, until a save succeeds again
  BackupUsed,  // in place of the main file
  SetAside,    // no file was of use: only a new game is left
};

// Owns the save file and its two backups. Each backup is written once a while after the first save that
// follows its last writing, in game time, and the first one also whenever a game is continued.
class SaveAndLoadController final : public SimTimeObserver {
 public:
  static constexpr std::string_view TypeName = "SaveAndLoadController";
  static constexpr std::array<float, 2> TIME_BACKUP{300, 1800};  // seconds

  static std::filesystem::path FilePath();
  static std::filesystem::path PathFileBackup(std::size_t backup);

  // The profile to save. None until the player has begun or continued a game.
  void SetTarget(std::shared_ptr<UserData> profile) { target = std::move(profile); }

  // A failure is logged; the profile stays in memory for the next time.
  void Save();
  // Saves at the end of the changes, and not in between, whoever asks for it: a game that is killed meanwhile
  // has none of them. One that fails is logged and keeps what it had done; the others are made all the same.
  void SaveTogether(const std::vector<std::function<void()>>& changes);
  // Nothing without a profile. The main file's saves, which say so, start the backups' time anew.
  void SaveFile(const std::shared_ptr<UserData>& userData, const std::filesystem::path& path, bool backUp);

  // Whether a game can be continued. A backup is enough: a new game would soon write over it.
  bool HasUserData() const;
  // From the main file or, where that is missing or damaged, from a backup. Damaged files are set aside under
  // another name. Fails when none is of use; then a new game can begin.
  std::shared_ptr<UserData> LoadUserData();
  std::shared_ptr<UserData> Load(const std::filesystem::path& path) const;

  void OnSimTime(float dt) override;

  Engine::Event<SaveTrouble> trouble;

 private:
  void BackUp(const std::shared_ptr<UserData>& userData);

  std::shared_ptr<UserData> target;
  std::array<float, 2> timeBackup = TIME_BACKUP;
  bool isFailing = false;   // the last save did
  bool isHeldBack = false;  // until the end of the changes that belong together
};
