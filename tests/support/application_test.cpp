/*
 * Runs the application for a test in a temporary folder, with fixed time and randomness, and
 * collects what it logs. Start creates the application and subscribes to its console; RunFrames
 * and WaitUntil move it on, and both give up with the last failure when a test waits too long. On
 * destruction, failures still in the log fail the test, so a test that expects one has to take it
 * out with TakeLog.
 */
#include "support/application_test.h"

#include <unistd.h>

#include "engine/storage/files.h"

namespace {

std::filesystem::path NewFolder() {
  static int count = 0;
  // The process id separates test programs running side by side, the counter separates fixtures
  // within one program.
  return std::filesystem::temp_directory_path() / fmt::format("game-test-{}-{}", getpid(), ++count);
}

std::string_view NameOfLevel(Engine::LogLevel level) {
  switch (level) {
    case Engine::LogLevel::Error:
      return "error";
    case Engine::LogLevel::Assert:
      return "assert";
    case Engine::LogLevel::Warning:
      return "warning";
    case Engine::LogLevel::Log:
      return "info";
    case Engine::LogLevel::Exception:
      return "exception";
  }
  return "unknown";
}

// Depends on the prefix that Start writes from NameOfLevel: everything but "info" counts, warnings
// included.
bool IsFailure(const std::string& line) { return !line.starts_with("info"); }

}  // namespace

ApplicationTest::ApplicationTest(const std::filesystem::path& assetsFolder)
    : folder(NewFolder()), assets(assetsFolder.empty() ? folder / "assets" : assetsFolder) {
  std::filesystem::create_directories(assets);
  std::filesystem::create_directories(data);
  Start();
}

ApplicationTest::~ApplicationTest() {
  // Ended before the log is read, so messages from the shutdown are judged too.
  End();
  for (const std::string& line : logged) {
    if (IsFailure(line)) ADD_FAILURE() << "The game logged: " << line;
  }
  // Assets passed in from outside lie elsewhere and are left alone.
  std::filesystem::remove_all(folder);
}

void ApplicationTest::Start() {
  app.emplace(Engine::Application::Folders{assets, data});
  // A fixed day and seed make a test see the same dates and random numbers on each run.
  clock.emplace(Engine::DateTime(std::chrono::days(19'000)));
  Engine::Random::Current().Seed(1);
  Engine::Console::Current().messages.Subscribe([this](const Engine::LogMessage& message) {
    logged.push_back(fmt::format("{}: {}", NameOfLevel(message.level), message.text));
  });
}

// The new application gets the same two folders as the old one.
void ApplicationTest::Restart() {
  End();
  Start();
}

void ApplicationTest::RunFrames(int count, double seconds) {
  constexpr int tooMany = 50'000;  // a whole dungeon takes a quarter of them
  // Adds up over the whole test, including frames run by WaitUntil, and is checked before the
  // frames are run.
  framesRun += count;
  if (framesRun > tooMany) throw Engine::Exception("waited in vain, last failure: " + LastFailure());
  for (int i = 0; i < count; ++i) app->RunFrame(seconds);
}

void ApplicationTest::WaitUntil(const std::function<bool()>& condition) {
  constexpr int tooMany = 3000;  // the longest wait takes a fraction of them
  for (int frame = 0; frame < tooMany; ++frame) {
    // Asked before a frame is run, so a condition that already holds costs none.
    if (condition()) return;
    RunFrames(1);
  }
  throw Engine::Exception(
      fmt::format("waited in vain, held up by: {}\nlast failure: {}", Obstacle(), LastFailure()));
}

std::vector<std::string> ApplicationTest::TakeLog() { return std::exchange(logged, {}); }

std::string ApplicationTest::LastFailure() const {
  const auto last = std::find_if(logged.rbegin(), logged.rend(), IsFailure);
  // Keeps the first line of the message; without a line break, find returns npos and substr takes
  // it whole.
  return last == logged.rend() ? "none" : last->substr(0, last->find('\n'));
}

void ApplicationTest::WriteAsset(const std::string& path, std::string_view content) const {
  Engine::ReplaceFile(assets / path, content);
}
