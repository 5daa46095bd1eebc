#include "engine/core/console.h"

#include <gmock/gmock.h>

#include "engine/tasks/promise.h"
#include "support/application_test.h"

namespace Engine {

// Seen from outside of this file, like most functions of the game.
[[noreturn]] void FailWithoutReturn() { throw Exception("lost"); }

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

TEST(ExceptionTest, TheTraceNamesTheFunctions) {
  try {
    FailWithoutReturn();
  } catch (const Exception& failure) {
    EXPECT_THAT(failure.Trace(), HasSubstr("  at Engine::FailWithoutReturn()\n"));
  }
}

class ConsoleTest : public ApplicationTest {};

TEST_F(ConsoleTest, AFailingListenerHarmsNeitherTheOthersNorWhoeverWrites) {
  Console& console = Console::Current();
  console.messages.Subscribe([](const LogMessage& message) {
    if (message.level != LogLevel::Exception) throw Exception("can't listen");
  });
  std::vector<std::string> heard;
  console.messages.Subscribe([&](const LogMessage& message) { heard.push_back(message.text); });
  console.Info("news");
  EXPECT_THAT(heard, ElementsAre("news", HasSubstr("can't listen")));

  // One that can't even take that, while the failure is reported out of a destructor.
  heard.clear();
  console.messages.Subscribe([](const LogMessage&) { throw 5; });
  Promise<>::Rejected(std::make_exception_ptr(Exception("unheard")));
  EXPECT_THAT(heard, ElementsAre(HasSubstr("unheard"), HasSubstr("no exception")));
  TakeLog();
}

}  // namespace
}  // namespace Engine
