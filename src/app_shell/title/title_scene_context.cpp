/*
 * Ties what the title screen can ask for to the commands that carry it out. Launch shows the title
 * popup, and a choice made there comes back as one of two signals. Either signal runs the
 * character data command, the play time command and then one that dispatches the signal for
 * loading the main scene. The context enters itself in GlobalData as its bindings are made and
 * takes itself out on removal.
 */
#include "app_shell/title/title_scene_context.h"

#include "app_shell/entry/cross_context_binding_config.h"
#include "app_shell/loading/load_main_scene_cmd.h"
#include "app_shell/title/title_scene_view.h"
#include "game_data/profile/init_main_character_data_cmd.h"
#include "game_data/profile/init_play_time_manager_cmd.h"
#include "interface/layout/asset_paths.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "interface/scenes/global_data.h"

namespace {

class LoadTitleScenePopupCmd final : public ShowPopupCmd<TitleSceneView> {
 public:
  LoadTitleScenePopupCmd() : ShowPopupCmd(AssetPaths::TITLE_SCENE_POPUP) {}
};

// The last step of both games.
class EnterMainScene : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override { inject(loadMainSceneSignal); }
  void Execute() override { loadMainSceneSignal->Dispatch(); }

 private:
  std::shared_ptr<LoadMainSceneSignal> loadMainSceneSignal;
};
class FinishCreateNewGameCmd final : public EnterMainScene {};
class FinishContinueGameCmd final : public EnterMainScene {};

}  // namespace

void TitleSceneContext::MapBindings() {
  // Paired with OnRemove, which must take out the same context.
  injectionBinder.Get<GlobalData>()->AddLastestContext(*this);
  CrossContextBindingConfig::MapBindings(injectionBinder, commandBinder, mediationBinder);

  commandBinder.Bind<LoadTitleScenePopupSignal>().To<LoadTitleScenePopupCmd>();
  // The order matters: the main scene is asked for last, after both Init commands have had their
  // turn.
  commandBinder.Bind<CreateNewGameSignal>()
      .To<InitMainCharacterDataCmd>()
      .To<InitPlayTimeManagerCmd>()
      .To<FinishCreateNewGameCmd>()
      .InSequence();
  commandBinder.Bind<ContinueGameSignal>()
      .To<InitMainCharacterDataCmd>()
      .To<InitPlayTimeManagerCmd>()
      .To<FinishContinueGameCmd>()
      .InSequence();

  mediationBinder.Bind<TitleSceneView>().To<TitleSceneMediator>();
}

void TitleSceneContext::Launch() { injectionBinder.Get<LoadTitleScenePopupSignal>()->Dispatch(); }

void TitleSceneContext::OnRemove() { injectionBinder.Get<GlobalData>()->RemoveLastestContext(*this); }
