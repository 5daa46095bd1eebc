/*
 * Creates the shared loop at 60 steps per second, binds it by name and starts it.
 */
#include "app_shell/entry/init_game_loop_cmd.h"

#include "engine/context/injection_binder.h"
#include "engine/scene/scene_object.h"
#include "foundation/scene/persistent_scene_object.h"
#include "foundation/service.h"
#include "foundation/time/game_loop.h"
#include "interface/scenes/entry_context_injection_name.h"

void InitGameLoopCmd::Execute() {
  constexpr int STEPS_PER_SECOND = 60;
  const auto gameLoop = std::make_shared<GameLoop>("GameLoop", STEPS_PER_SECOND);
  Engine::InjectionBinder::CrossContext().Bind(gameLoop, EntryContextInjectionName::GameLoop);
  Service::Set(gameLoop);
  gameLoop->Start();
  // SceneLoader and TellPlayer run tasks on this object across scene changes, which would end with
  // it.
  gameLoop->Timing()->Object().Add<PersistentSceneObject>();
}
