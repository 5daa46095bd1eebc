/*
 * Brings the game to a wanted place by running frames of a fixed length until a condition holds.
 * RunUntil does the waiting for both shortcuts, which differ in the condition: a running title, or
 * a tap that went through. These frames follow one another without a wait, and the window neither
 * hears nor shows anything meanwhile.
 */
#include "host/shortcuts.h"

#include "app_shell/loading/scene_name.h"
#include "app_shell/title/title_scene_context.h"
#include "app_shell/title/title_scene_view.h"
#include "engine/ui/layout/widget_list.h"
#include "game_data/profile/main_character_data.h"

namespace Host {
namespace {

constexpr double FRAME = 1.0 / 60;

void RunUntil(Engine::Application& application, const std::function<bool()>& isDone,
              std::string_view failure) {
  constexpr int PATIENCE = 1200;  // frames
  // Asked before the first frame, so what holds already costs none. 1200 frames of 1/60 are 20
  // seconds of the game's time.
  for (int frame = 0; !isDone(); ++frame) {
    if (frame == PATIENCE) throw Engine::Exception(std::string(failure));
    application.RunFrame(FRAME);
  }
}

Engine::Context* TitleContext() {
  Engine::SceneObject* const title = Engine::SceneManager::Current().FindObject("TitleSceneContext");
  return title == nullptr ? nullptr : title->Require<TitleSceneContextView>().RunningContext();
}

// As the title's buttons do.
void EnterMainScene(Engine::InjectionBinder& binder) {
  // Asked before the signal goes out, so that nothing it sets off can change the answer.
  const bool isNew = !binder.Get<SaveAndLoadController>()->HasUserData();
  binder.Get<ContinueGameSignal>()->Dispatch();
  if (isNew) binder.Get<MainCharacterData>()->SetDisplayName("Tester");
}

bool TryToTapOn(const std::string& name) {
  const Engine::SceneObject* const object = Engine::SceneManager::Current().FindObject(name);
  if (object == nullptr) return false;
  const glm::vec2 point = object->Require<Engine::Widget>().ScreenPoint();
  const Engine::Button* const topmost = Engine::WidgetList::Current().ButtonAt(point);
  // Something else on top, or a button that hasn't started, means another try after the next
  // frame.
  if (topmost == nullptr || &topmost->Object() != object || !topmost->HasStarted()) return false;
  Engine::Input::Current().PressFinger(Engine::MOUSE, point);
  Engine::Input::Current().ReleaseFinger(Engine::MOUSE, point);
  return true;
}

}  // namespace

// Only from there on everything is ready that scenes need.
void GoOnFromTitle(Engine::Application& application, const std::string& scene) {
  const auto isOver = [&] { return TitleContext() != nullptr || application.HasFailed(); };
  RunUntil(application, isOver, "The title doesn't appear");
  // A failure ends the wait too, and is left for the caller to find in HasFailed.
  if (application.HasFailed()) return;
  if (scene == EnumName(SceneName::Main)) return EnterMainScene(TitleContext()->injectionBinder);
  Engine::SceneManager::Current().Load(scene);
}

void TapOn(Engine::Application& application, const std::string& button) {
  // The condition does the tapping itself: it is true right after the tap, which ends the wait.
  RunUntil(
      application, [&] { return TryToTapOn(button); }, fmt::format("There is no '{}' to tap on", button));
  // Sooner, the next one could be the second of a double tap.
  constexpr int PAUSE = 25;
  // 25 frames of 1/60 are about 0.42 seconds.
  for (int frame = 0; frame < PAUSE; ++frame) application.RunFrame(FRAME);
}

}  // namespace Host
