#include "game_data/profile/save_and_load_controller.h"

#include "engine/json/json.h"
#include "engine/storage/files.h"
#include "foundation/dlog.h"
#include "foundation/time_utils.h"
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

std::filesystem::path BrokenFile(std::filesystem::path path) { return path += ".broken"; }

// The next save will replace the damaged file, in which somebody may still find what is missing elsewhere.
void ReportDamage(const std::filesystem::path& path, std::string_view reason) {
  DLog::LogError(fmt::format("The save '{}' is damaged: {}", path.string(), reason));
  std::error_code ignored;
  std::filesystem::copy_file(path, BrokenFile(path), std::filesystem::copy_options::overwrite_existing,
                             ignored);
}

// So that the player can at least begin anew. Fails for a file that the device can't read at the moment: it
// may well be whole.
void SetAside(const std::filesystem::path& path) {
  Engine::ReadFile(path);
  std::filesystem::rename(path, BrokenFile(path));
}

void RequireCurrentHero(const UserData& userData) {
  if (userData.GetCurrentCharacter() == nullptr) throw Engine::FormatException("Its current hero is missing");
}

}  // namespace

std::filesystem::path SaveAndLoadController::FilePath() {
  return Utils::Utils::GetDataPath() / "data/playerInfo.data";
}

std::filesystem::path SaveAndLoadController::PathFileBackup(std::size_t backup) {
  return Utils::Utils::GetDataPath() / fmt::format("data/backup/playerInfo{}.data", backup + 3);
}

void SaveAndLoadController::Save() {
  try {
    SaveFile(target, FilePath(), true);
  } catch (...) {
    DLog::LogException(std::current_exception());
  }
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

std::shared_ptr<UserData> SaveAndLoadController::LoadUserData() const {
  std::shared_ptr<UserData> altered;
  std::exception_ptr failure;
  const auto files = ExistingFiles();
  for (const auto& path : files) {
    try {
      const std::shared_ptr<UserData> userData = Load(path);
      RequireCurrentHero(*userData);
      if (!ProfileFile::IsAltered(path)) return userData;
      ReportDamage(path, "It isn't what the game has written");
      if (altered == nullptr) altered = userData;
    } catch (...) {
      ReportDamage(path, Engine::Describe(std::current_exception()).message);
      if (failure == nullptr) failure = std::current_exception();
    }
  }
  if (altered != nullptr) return altered;
  if (failure == nullptr) throw Engine::Exception("Not found file data");
  std::for_each(files.begin(), files.end(), SetAside);
  std::rethrow_exception(failure);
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
