/*
 * Sends values, colours and exceptions through DLog and reads them back with TakeLog as lines of
 * level and text. TakeLog also empties the log, so a second call in a test sees just what was
 * written since the first. The final test covers NotNullReference, which throws instead of
 * logging.
 */
#include "foundation/dlog.h"

#include <gmock/gmock.h>

#include "engine/scene/scene_object.h"
#include "foundation/not_null_reference.h"
#include "support/application_test.h"

namespace {

using testing::ElementsAre;
using testing::StartsWith;
using testing::ThrowsMessage;

using DLogTest = ApplicationTest;

TEST_F(DLogTest, WritesTextsNumbersAndWhatIsMissing) {
  DLog::Log("text");
  DLog::Log(std::string("text"));
  DLog::Log(std::string_view("text"));
  DLog::LogWarning(12);
  // A smart pointer is written as the value it points to, and an empty one as Null.
  DLog::LogError(std::make_shared<int>(3));
  DLog::Log(nullptr);
  DLog::Log(static_cast<const char*>(nullptr));
  DLog::Log(std::shared_ptr<int>());
  EXPECT_THAT(TakeLog(), ElementsAre("info: text", "info: text", "info: text", "warning: 12", "error: 3",
                                     "info: Null", "info: Null", "info: Null"));
}

TEST_F(DLogTest, TagsAnyColorButTheDefault) {
  DLog::Log("x", Engine::Color::RED);
  // 0.5 * 255 = 127.5 is cut to 127, which is 7f in hex. The alpha doesn't show in the tag.
  DLog::Log("x", {0.5f, 0.5f, 0.5f, 0});
  DLog::Log("x", DLog::DEFAULT_COLOR);
  EXPECT_THAT(TakeLog(),
              ElementsAre("info: <color=#ff0000>x</color>", "info: <color=#7f7f7f>x</color>", "info: x"));
}

TEST_F(DLogTest, WritesExceptionsAsErrorsWithTypeAndTrace) {
  const Engine::FormatException failure("wrong");
  // Logged without having been thrown, and the trace is there all the same. The std::runtime_error
  // below has none and is written with its type and message alone.
  DLog::LogException(failure);
  DLog::LogException(std::make_exception_ptr(failure));
  DLog::Guarded([] { throw std::runtime_error("foreign"); });
  EXPECT_THAT(TakeLog(), ElementsAre(StartsWith("error: Engine::FormatException: wrong\n  at "),
                                     StartsWith("error: Engine::FormatException: wrong\n  at "),
                                     "error: std::runtime_error: foreign"));
}

TEST_F(DLogTest, SilencesEachLevelAlone) {
  const auto logAll = [] {
    DLog::Log("i");
    DLog::LogWarning("w");
    DLog::LogError("e");
    DLog::LogException(std::runtime_error("x"));
  };
  DLog::switches->enableLogInfo = false;
  logAll();
  EXPECT_THAT(TakeLog(), ElementsAre("warning: w", "error: e", "error: std::runtime_error: x"));

  *DLog::switches = {.enableLogError = false, .enableLogWarning = false};
  // The assignment above replaces the whole set of switches, which turns info back on. Exceptions
  // fall silent together with errors.
  logAll();
  DLog::LogImpl(Engine::LogLevel::Assert, "a");
  EXPECT_THAT(TakeLog(), ElementsAre("info: i", "assert: a")) << "a failed assertion is never silenced";
}

TEST_F(DLogTest, PointsTheConsoleAtTheContext) {
  const Engine::SceneObject& object = Engine::NewObject("Culprit");
  const Engine::SceneObject* context = nullptr;
  Engine::Console::Current().messages.Subscribe(
      [&](const Engine::LogMessage& message) { context = message.context; });
  DLog::LogError("e", &object);
  EXPECT_EQ(context, &object);
  // Takes out the expected error so that it isn't left in the log when the test ends.
  TakeLog();
}

TEST(NotNullReference, NamesWhatIsMissing) {
  const auto check = [](const auto& reference) { NotNullReference::Check(reference, "state"); };
  // A pointer to 0 passes: what counts is whether the reference is empty, not the value behind it.
  check(std::make_shared<int>(0));
  const auto isReported = ThrowsMessage<Engine::NullReferenceException>("state is null");
  EXPECT_THAT([&] { check(std::shared_ptr<int>()); }, isReported);
  EXPECT_THAT([&] { check(std::function<void()>()); }, isReported);
  EXPECT_THAT([&] { check(Engine::Ref<Engine::SceneObject>()); }, isReported);
}

}  // namespace
