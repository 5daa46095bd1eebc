/*
 * Checks how the command line becomes options and how RunFrames drives the application. The tests
 * of the options need no application and change just the environment. The tests of the frames
 * attach a Worker to an object so that their own code runs inside a frame, let RunFrames go on
 * until its limit or a request to end, and then read the frame count and the game time from the
 * clock. The last one compares the printed log line by line.
 */
#include "host/host.h"

#include <gmock/gmock.h>

#include <chrono>
#include <csignal>
#include <cstdlib>
#include <thread>

#include "support/application_test.h"

namespace Host {
namespace {

using Arguments = std::vector<const char*>;

TEST(OptionsTest, AreReadInAnyOrder) {
  const Arguments arguments{"--fast", "--data", "saves", "--frames", "0", "--assets", "files"};
  const Options options = ReadOptions(arguments);
  EXPECT_TRUE(options.fast);
  EXPECT_EQ(options.frames, 0);
  EXPECT_EQ(options.folders.data, "saves");
  EXPECT_EQ(options.folders.assets, "files");
}

TEST(OptionsTest, SavesGoWhereTheSystemKeepsUserData) {
  setenv("HOME", "/home/player", 1);
  setenv("XDG_DATA_HOME", "/elsewhere", 1);
  EXPECT_EQ(ReadOptions({}).folders.data, "/elsewhere/game");
  // An empty or relative XDG_DATA_HOME counts as not set, so the folder below HOME is used.
  for (const char* const unusable : {"", "relative"}) {
    setenv("XDG_DATA_HOME", unusable, 1);
    EXPECT_EQ(ReadOptions({}).folders.data, "/home/player/.local/share/game");
  }
  // Without --frames there is no limit, which differs from a limit of 0.
  EXPECT_EQ(ReadOptions({}).frames, std::nullopt);
}

TEST(OptionsTest, AskingForHelpIsNoMistake) {
  EXPECT_TRUE(ReadOptions(Arguments{"--fast", "--help"}).asksForHelp);
  // Here --help is the value of --data, so it names a folder and does not ask for anything.
  EXPECT_FALSE(ReadOptions(Arguments{"--data", "--help"}).asksForHelp);
}

TEST(OptionsTest, MistakesAreNamed) {
  // Each command line comes with a piece that the message must contain: the refused argument in
  // quotes, or the option whose value is missing. 99999999999 consists of digits alone but is too
  // large for a 32-bit int.
  const std::vector<std::pair<Arguments, std::string>> mistakes{
      {{"--frame", "3"}, "'--frame'"},     {{"--frames"}, "--frames"},       {{"--frames", "-1"}, "'-1'"},
      {{"--frames", "3x"}, "'3x'"},        {{"--frames", ""}, "''"},         {{"--fast", "--data"}, "--data"},
      {{"--frames", "99999999999"}, "99"}, {{"--fast", "extra"}, "'extra'"},
  };
  for (const auto& [arguments, named] : mistakes) {
    try {
      ReadOptions(arguments);
      // This does not end the test, so the remaining mistakes are still tried.
      ADD_FAILURE() << named << " was accepted";
    } catch (const Engine::ArgumentException& mistake) {
      EXPECT_THAT(mistake.Message(), testing::HasSubstr(named));
    }
  }
}

class Worker : public Engine::Component {
 public:
  explicit Worker(std::function<void()> frameWork) : work(std::move(frameWork)) {}
  void Update() override { work(); }

 private:
  std::function<void()> work;
};

class RunFramesTest : public ApplicationTest {
 protected:
  int Frames() const { return Engine::Clock::Current().FrameCount(); }
};

TEST_F(RunFramesTest, GameTimeKeepsUpWithRealTimeThroughSlowFrames) {
  using Clock = std::chrono::steady_clock;
  // Not the last one, whose length no later frame makes up for.
  Engine::NewObject("slow").Add<Worker>([this] {
    // Frames 1, 6, 11 and 16 take at least 50 ms, three times a sixtieth of a second. The later
    // frames have to make up for that.
    if (Frames() % 5 == 1) std::this_thread::sleep_for(std::chrono::milliseconds(50));
  });
  const auto start = Clock::now();
  Host::RunFrames(*app, {.frames = 20});
  const std::chrono::duration<double> passed = Clock::now() - start;
  EXPECT_EQ(Frames(), 20);
  // Twenty frames must not be over before a third of a second has passed, so RunFrames has to wait
  // between quick frames.
  EXPECT_GE(passed.count(), 20 / 60.0);
  EXPECT_NEAR(Engine::Clock::Current().PreciseTime(), passed.count(), 0.1);
}

TEST_F(RunFramesTest, FastFramesCountAsSixtiethsOfASecond) {
  Host::RunFrames(*app, {.frames = 6000, .fast = true});
  // 6000 frames of a sixtieth of a second are 100 seconds of game time, however long they really
  // take.
  EXPECT_NEAR(Engine::Clock::Current().PreciseTime(), 100, 1e-3);
}

TEST_F(RunFramesTest, TheGameSaysHowLongAFrameIs) {
  Engine::Clock& clock = Engine::Clock::Current();
  clock.SetTargetFrameRate(30);
  Host::RunFrames(*app, {.frames = 30, .fast = true});
  // 30 frames at 30 per second make one second. Had the frames stayed at a sixtieth, it would be
  // half a second.
  EXPECT_NEAR(clock.PreciseTime(), 1, 1e-6);
  EXPECT_THROW(clock.SetTargetFrameRate(0), Engine::ArgumentException);
}

TEST_F(RunFramesTest, EndsAfterTheFrameInWhichTheGameOrASignalAsksForIt) {
  Engine::NewObject("ending").Add<Worker>([this] {
    if (Frames() == 3) app->Quit();
  });
  // No limit is given, so the request alone can end the run. Each of the three ways to end has its
  // own frame number, which shows that the run stopped at the right request.
  Host::RunFrames(*app, {.fast = true});
  EXPECT_EQ(Frames(), 3);

  Restart();
  Engine::NewObject("failing").Add<Worker>([this] {
    if (Frames() == 5) app->Fail();
  });
  Host::RunFrames(*app, {.fast = true});
  EXPECT_EQ(Frames(), 5);

  Restart();
  Engine::NewObject("ending").Add<Worker>([this] {
    // By default SIGTERM ends the whole process, so the check below is reached only if the signal
    // is caught during the run.
    if (Frames() == 7) std::raise(SIGTERM);
  });
  Host::RunFrames(*app, {.fast = true});
  EXPECT_EQ(Frames(), 7);
}

TEST_F(RunFramesTest, TheLogIsReadableByLines) {
  PrintConsole();
  testing::internal::CaptureStdout();
  Engine::Console& console = Engine::Console::Current();
  console.Info("text");
  console.Warning("text");
  // The level Assert is printed with the same label as an error.
  console.Error("text", nullptr, Engine::LogLevel::Assert);
  console.ReportException(std::make_exception_ptr(Engine::ArgumentException("a reason")));
  EXPECT_THAT(testing::internal::GetCapturedStdout(),
              testing::MatchesRegex("\\[info\\] text\n\\[warning\\] text\n\\[error\\] text\n"
                                    "\\[exception\\] Engine::ArgumentException: a reason\n(  at [^\n]+\n)+"));
  // The errors above were logged on purpose, so they are taken out of the log before it can fail
  // the test.
  TakeLog();
}

}  // namespace
}  // namespace Host
