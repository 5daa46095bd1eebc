/*
 * Sets up a scene with the shipped assets and the bindings of the game for tests of the interface.
 * The constructor first binds the shared GlobalData and PopupManager across contexts, because a
 * starting SceneContext asks for GlobalData at once. StartScene then creates the scene, and can be
 * called again to replace it.
 */
#include "interface/interface_scene_test.h"

#include "app_shell/entry/cross_context_binding_config.h"
#include "app_shell/start_game.h"

namespace {

class SceneContext final : public Engine::Context {
  void MapBindings() override {
    injectionBinder.Get<GlobalData>()->AddLastestContext(*this);
    CrossContextBindingConfig::MapBindings(injectionBinder, commandBinder, mediationBinder);
  }
  // This undoes the registration from MapBindings, so GlobalData does not keep a context that has
  // ended.
  void OnRemove() override { injectionBinder.Get<GlobalData>()->RemoveLastestContext(*this); }
};

class SceneContextView final : public Engine::ContextView {
  void OnStarted() override { Begin(std::make_shared<SceneContext>()); }
};

}  // namespace

InterfaceSceneTest::InterfaceSceneTest() : ApplicationTest(ASSETS_FOLDER) {
  DefineGame();
  Engine::Localization::Current().SetLanguage("English");
  Engine::InjectionBinder::CrossContext().Bind(globalData);
  Engine::InjectionBinder::CrossContext().Bind(popupManager);
  StartScene();
}

void InterfaceSceneTest::StartScene() {
  // The old scene is destroyed at once and not at the end of a frame, so it is gone before the new
  // one registers itself.
  if (context != nullptr) Engine::DestroyImmediate(context->Root());
  auto& view = Engine::NewObject("Scene").Add<SceneContextView>();
  // The context is created in OnStarted, so a frame has to run before the view can be asked for
  // it.
  RunFrames(1);
  context = view.RunningContext();
}
