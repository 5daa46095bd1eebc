/*
 * Checks the object that tells the rest of the game about pause, resume, back, quit and uncaught
 * failures. The fixture loads a scene holding the handler and runs a frame so that it comes to
 * life; it must then survive a change of scene. Events are noted by name and taken as a list,
 * which shows both order and repeats.
 */
#include "foundation/scene/application_handler.h"

#include <gmock/gmock.h>

#include "engine/core/guarded.h"
#include "engine/input/input.h"
#include "engine/scene/component_names.h"
#include "engine/scene/scene_manager.h"
#include "support/application_test.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;

class ApplicationHandlerTest : public ApplicationTest {
 protected:
  ApplicationHandlerTest() {
    // The scene file refers to the component by this name, so it has to be registered before the
    // load.
    Engine::NameComponent<ApplicationHandler>();
    WriteAsset("Scenes/Entry.scene",
               R"([{"name": "Handler", "components": {"ApplicationHandler": {}}}, {"name": "Other"}])");
    WriteAsset("Scenes/Title.scene", "[]");
    Engine::SceneManager::Current().Load("Entry");
    RunFrames(1);
  }

  void Note(Engine::Event<>& event, std::string name) {
    event.Subscribe([this, name = std::move(name)] { heard.push_back(name); });
  }
  std::vector<std::string> TakeHeard() { return std::exchange(heard, {}); }

  std::vector<std::string> heard;
};

TEST_F(ApplicationHandlerTest, TellsOfTheApplicationsLifeInAnyScene) {
  EXPECT_NE(Engine::SceneManager::Current().FindObject("Other"), nullptr);
  // Replaces the scene the handler came from; the events below show that it lives on.
  Engine::SceneManager::Current().Load("Title");
  RunFrames(1);
  ApplicationHandler& handler = ApplicationHandler::Instance();
  Note(handler.onPause, "pause");
  Note(handler.onResume, "resume");
  Note(handler.onBack, "back");
  Note(handler.onQuit, "quit");

  app->Pause();
  app->Resume();
  EXPECT_THAT(TakeHeard(), ElementsAre("pause", "resume"));

  Engine::Input::Current().Press(Engine::Key::Escape);
  // Several frames pass, yet one press is reported once.
  RunFrames(3);
  EXPECT_THAT(TakeHeard(), ElementsAre("back"));
  End();
  EXPECT_THAT(TakeHeard(), ElementsAre("quit"));
}

TEST_F(ApplicationHandlerTest, PassesFailuresOnWhileEnabled) {
  // Guarded catches the exception and reports it, so the test itself carries on after each call.
  const auto fail = [] { Engine::Guarded(nullptr, [] { throw Engine::Exception("broken"); }); };
  ApplicationHandler& handler = ApplicationHandler::Instance();
  handler.exception.Subscribe([this](const ExceptionInfo& info) {
    EXPECT_THAT(info.stackTrace, StartsWith("  at "));
    heard.push_back(info.condition);
  });
  fail();
  // Passing failures on is off until it is enabled.
  EXPECT_THAT(TakeHeard(), IsEmpty());

  handler.EnableCatchException(true);
  // A plain error in the log is not an exception and must not reach the listeners.
  Engine::Console::Current().Error("an error");
  fail();
  EXPECT_THAT(TakeHeard(), ElementsAre("Engine::Exception: broken"));

  // A listener that fails itself must neither end the frame nor be called for its own failure.
  handler.exception.Subscribe([](const ExceptionInfo&) { throw Engine::Exception("worse"); });
  fail();
  // One entry for "broken" and none for "worse": the second listener's own failure is not sent
  // round again.
  EXPECT_EQ(TakeHeard().size(), 1u);
  TakeLog();
}

}  // namespace
