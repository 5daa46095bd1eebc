/*
 * Turns the command line into Options, writes log messages to the standard output and drives the
 * game's frames until something ends them. ReadOptions walks the arguments once and throws an
 * ArgumentException on the first one it can't use. RunFrames then takes turns between the window's
 * events, the wait for the next frame's time, the game's step and the picture. The signal handler
 * shares one flag with that loop, which looks at it before each turn.
 */
#include "host/host.h"

#include <charconv>
#include <chrono>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <thread>

#include "host/window.h"

namespace Host {
namespace {

using Seconds = std::chrono::duration<double>;

std::filesystem::path UserDataFolder() {
  const char* const data = std::getenv("XDG_DATA_HOME");
  // A relative XDG_DATA_HOME is passed over as if it were unset, and HOME takes its place.
  if (data != nullptr && *data == '/') return std::filesystem::path(data) / "game";
  const char* const home = std::getenv("HOME");
  if (home == nullptr) throw Engine::ArgumentException("There is no home folder: name one with --data");
  return std::filesystem::path(home) / ".local/share/game";
}

int ReadCount(std::string_view text) {
  int count = 0;
  const auto [end, error] = std::from_chars(text.begin(), text.end(), count);
  // from_chars stops at the first character that is no digit, so '12a' is caught by comparing the
  // ends. It reads a minus sign too, hence the check below zero. An empty text or a number too
  // large for an int sets the error.
  if (error != std::errc() || end != text.end() || count < 0) {
    throw Engine::ArgumentException(fmt::format("'{}' is no number that fits here", text));
  }
  return count;
}

// Such as 1280x720.
glm::ivec2 ReadSize(std::string_view text) {
  // Without an 'x' the middle is the end of the text: '1280' gives 1280 and an empty height, which
  // ReadCount refuses. The min around middle + 1 keeps substr from starting beyond the end, where
  // it would throw out_of_range.
  const std::size_t middle = std::min(text.find('x'), text.size());
  const glm::ivec2 size{ReadCount(text.substr(0, middle)),
                        ReadCount(text.substr(std::min(middle + 1, text.size())))};
  constexpr int GREATEST = 8192;
  if (size.x < 1 || size.y < 1 || size.x > GREATEST || size.y > GREATEST) {
    throw Engine::ArgumentException(fmt::format("'{}' is no size of a screen", text));
  }
  return size;
}

std::string_view Label(Engine::LogLevel level) {
  switch (level) {
    case Engine::LogLevel::Log:
      return "info";
    case Engine::LogLevel::Warning:
      return "warning";
    case Engine::LogLevel::Exception:
      return "exception";
    default:
      return "error";
  }
}

void Print(const Engine::LogMessage& message) {
  fmt::print("[{}] {}\n", Label(message.level), message.text);
  if (!message.trace.empty()) fmt::print("{}\n", message.trace);
  std::fflush(stdout);
}

volatile std::sig_atomic_t endWasAsked = 0;

// A second signal finds the system's own handler, so that a hanging game can still be ended.
void ListenToSignals() {
  endWasAsked = 0;
  struct sigaction action {};
  // A signal handler may do little more than set such a flag. The ending itself is left to the
  // loop in RunFrames.
  action.sa_handler = [](int) { endWasAsked = 1; };
  action.sa_flags = SA_RESTART | static_cast<int>(SA_RESETHAND);
  for (const int signal : {SIGINT, SIGTERM, SIGHUP}) sigaction(signal, &action, nullptr);
}

}  // namespace

Options ReadOptions(std::span<const char* const> arguments) {
  Options options;
  for (std::size_t i = 0; i < arguments.size(); ++i) {
    const std::string_view name = arguments[i];
    // Moves i on to the value, so that the loop doesn't take it for an option afterwards.
    const auto value = [&]() -> std::string_view {
      if (++i == arguments.size()) throw Engine::ArgumentException(fmt::format("{} needs a value", name));
      return arguments[i];
    };
    if (name == "--help") {
      // Drops what was read before and leaves the rest unread, so a wrong option after this one
      // isn't reported.
      return {.asksForHelp = true};
    } else if (name == "--frames") {
      options.frames = ReadCount(value());
    } else if (name == "--fast") {
      options.fast = true;
    } else if (name == "--headless") {
      options.isHeadless = true;
    } else if (name == "--screenshot") {
      options.screenshot = value();
    } else if (name == "--at") {
      options.frames = ReadCount(value());
      options.fast = options.isHeadless = true;
    } else if (name == "--tester") {
      options.isTester = true;
    } else if (name == "--scene") {
      options.scene = value();
    } else if (name == "--tap") {
      options.taps.emplace_back(value());
    } else if (name == "--size") {
      options.screenSize = ReadSize(value());
    } else if (name == "--data") {
      options.folders.data = value();
    } else if (name == "--assets") {
      options.folders.assets = value();
    } else {
      throw Engine::ArgumentException(fmt::format("Unknown option '{}'", name));
    }
  }
  if (options.folders.data.empty()) options.folders.data = UserDataFolder();
  return options;
}

void PrintConsole() { Engine::Console::Current().messages.Subscribe(Print); }

void RunFrames(Engine::Application& application, const Options& options, Window* window) {
  using Clock = std::chrono::steady_clock;
  // Half a frame at 60 a second: what moves on the screen while something loads stays smooth.
  constexpr double LOADING_TIME = 0.008;
  constexpr std::chrono::milliseconds HIDDEN_PAUSE(50);

  // A fast run is there to be repeated, so its frames don't depend on the machine's speed.
  if (!options.fast) application.SetLoadingTime(LOADING_TIME);
  ListenToSignals();
  auto last = Clock::now();
  const auto goesOn = [&] {
    // A failed game goes on in its window, while a run without one ends there.
    return !application.IsQuitting() && (window != nullptr || !application.HasFailed()) && endWasAsked == 0;
  };
  // An empty options.frames equals no number, so there is no limit then; 0 runs no frame at all.
  for (int frame = 0; frame != options.frames && goesOn();) {
    if (window != nullptr) window->Hear(application);
    if (window != nullptr && window->IsHidden()) {
      std::this_thread::sleep_for(HIDDEN_PAUSE);
      // The time spent hidden doesn't reach the game as one long step, and these turns don't count
      // as frames.
      last = Clock::now();
      continue;
    }
    // Counted from the last frame's due time, so that the small delays of waking up don't add up.
    const Seconds length(1.0 / Engine::Clock::Current().TargetFrameRate());
    auto due = last + std::chrono::duration_cast<Clock::duration>(length);
    if (!options.fast) {
      // After a late frame the due time is now instead of in the past. At 60 a second, when a
      // frame took 30 ms instead of 16.7, the next one is told about 30 ms, and no frames are
      // rushed to catch up.
      due = std::max(due, Clock::now());
      std::this_thread::sleep_until(due);
    }
    application.RunFrame(Seconds(due - last).count());
    if (window != nullptr) window->Show();
    last = due;
    ++frame;
  }
}

}  // namespace Host
