#include <cstdio>

#include "app_shell/start_game.h"
#include "host/host.h"

namespace {

constexpr std::string_view USAGE =
    "  --frames N    end after N frames\n"
    "  --fast        don't wait between frames\n"
    "  --data DIR    where saves and preferences are kept\n"
    "  --assets DIR  what the game reads\n";

int Play(const Host::Options& options) {
  Engine::Application application(options.folders);
  Host::PrintConsole();
  try {
    StartGame();
  } catch (...) {
    Engine::Console::Current().ReportException(std::current_exception());
    return 1;
  }
  Host::RunFrames(application, options);
  return application.HasFailed() ? 1 : 0;
}

}  // namespace

int main(int count, char** arguments) {
  Host::Options options;
  try {
    options = Host::ReadOptions({arguments + 1, arguments + count});
  } catch (const Engine::ArgumentException& failure) {
    fmt::print(stderr, "{}\n{}", failure.Message(), USAGE);
    return 2;
  }
  return Play(options);
}
