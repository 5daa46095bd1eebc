#include "game_data/profile/save_and_load_controller.h"

#include "engine/json/json.h"
#include "engine/storage/files.h"
#include "foundation/dlog.h"
#include "foundation/time/time_utils.h"
#include "foundation/utils.h"
#include "game_data/profile/profile_file.h"

namespace {

// The newest first. That is the main file: whatever the player pays, earns or wins is saved there at once.
std::vector<std::filesystem::path> ExistingFiles() {
  std::vector<std::filesystem::path> files{SaveAndLoadController::FilePath(),
                                           SaveAndLoadController::PathFileBackup(0),
                                           SaveAndLoadController::PathFileBackup(1)};
  std::erase_if(files, [](const auto& path) { return !std::filesystem::exists(path); });
  return files;
}

void ReportDamage(const std::filesystem::path& path, std::string_view reason) {
  DLog::LogError(fmt::format("The save '{}' is damaged: {}", path.string(), reason));
}

void RequireCurrentHero(const UserData& userData) {
  if (userData.GetCurrentCharacter() == nullptr) throw Engine::FormatException("Its current hero is missing");
}

struct FoundSave {
  std::shared_ptr<UserData> userData;  // none when no file can be read
  std::filesystem::path file;
  bool isWhole = false;
  std::vector<std::filesystem::path> damaged;  // the others that were tried
  std::exception_ptr failure;                  // of the first one that can't be read
};

// The newest whole save. If there is none, an altered one is better than nothing.
FoundSave FindSave(const SaveAndLoadController& controller) {
  FoundSave found;
  for (const auto& path : ExistingFiles()) {
    found.damaged.push_back(path);
    try {
      auto userData = controller.Load(path);
      RequireCurrentHero(*userData);
      found.isWhole = !ProfileFile::IsAltered(path);
      if (found.isWhole || found.userData == nullptr) {
        found.userData = std::move(userData);
        found.file = path;
      }
      if (found.isWhole) break;
      ReportDamage(path, "It isn't what the game has written");
    } catch (...) {
      ReportDamage(path, Engine::Describe(std::current_exception()).message);
      if (found.failure == nullptr) found.failure = std::current_exception();
    }
  }
  std::erase(found.damaged, found.file);
  return found;
}

}  // namespace

std::filesystem::path SaveAndLoadController::FilePath() {
  return Utils::GetDataPath() / "data/playerInfo.data";
}

std::filesystem::path SaveAndLoadController::PathFileBackup(std::size_t backup) {
  return Utils::GetDataPath() / fmt::format("data/backup/playerInfo{}.data", backup + 3);
}

void SaveAndLoadController::Save() {
  if (isHeldBack) return;
  try {
    SaveFile(target, FilePath(), true);
    isFailing = false;
  } catch (...) {
    DLog::LogException(std::current_exception());
    if (!std::exchange(isFailing, true)) trouble.Raise(SaveTrouble::NotSaved);
  }
}

void SaveAndLoadController::SaveTogether(const std::vector<std::function<void()>>& changes) {
  isHeldBack = true;
  for (const auto& change : changes) DLog::Guarded(change);
  isHeldBack = false;
  Save();
}

void SaveAndLoadController::SaveFile(const std::shared_ptr<UserData>& userData,
                                     const std::filesystem::path& path, bool backUp) {
  if (userData == nullptr) return;
  userData->SetLastTimePlayed(TimeUtils::CurrentTimeInSecond());
  ProfileFile::Write(path, Engine::WriteJson(*userData, Engine::JsonFormat::Save));
  if (!backUp) return;
  for (std::size_t i = 0; i < timeBackup.size(); ++i) {
    if (timeBackup[i] < 0) timeBackup[i] = TIME_BACKUP[i];
  }
}

bool SaveAndLoadController::HasUserData() const { return !ExistingFiles().empty(); }

std::shared_ptr<UserData> SaveAndLoadController::LoadUserData() {
  if (!HasUserData()) throw Engine::Exception("Not found file data");
  const FoundSave found = FindSave(*this);
  // Also what the device can't read at the moment: it may well be whole.
  for (const auto& path : found.damaged) DLog::Guarded([&] { Engine::SetAside(path); });
  if (found.userData == nullptr) {
    trouble.Raise(SaveTrouble::SetAside);
    std::rethrow_exception(found.failure);
  }
  if (found.file != FilePath()) trouble.Raise(SaveTrouble::BackupUsed);
  if (found.isWhole) BackUp(found.userData);
  return found.userData;
}

// Players of short sessions never see a backup's time run out. One that fails doesn't keep them from playing.
void SaveAndLoadController::BackUp(const std::shared_ptr<UserData>& userData) {
  DLog::Guarded([&] { SaveFile(userData, PathFileBackup(0), false); });
}

std::shared_ptr<UserData> SaveAndLoadController::Load(const std::filesystem::path& path) const {
  return std::make_shared<UserData>(Engine::ReadJson<UserData>(ProfileFile::Read(path)));
}

void SaveAndLoadController::OnSimTime(float dt) {
  for (std::size_t i = 0; i < timeBackup.size(); ++i) {
    if (timeBackup[i] < 0) continue;
    timeBackup[i] -= dt;
    if (timeBackup[i] < 0) SaveFile(target, PathFileBackup(i), false);
  }
}
