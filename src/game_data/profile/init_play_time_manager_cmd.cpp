/*
 * Creates the play time counter, makes it available through Service and the binder, and lets the
 * game loop drive it. The hero must be bound before this runs, and injected before the
 * registration, because OnSimTime uses it unchecked.
 */
#include "game_data/profile/init_play_time_manager_cmd.h"

#include "engine/context/injection_binder.h"
#include "foundation/service.h"
#include "game_data/profile/play_time_manager.h"
#include "interface/scenes/entry_context_injection_name.h"

void InitPlayTimeManagerCmd::Inject(Engine::Injector& inject) {
  inject(gameLoop, EntryContextInjectionName::GameLoop);
}

void InitPlayTimeManagerCmd::Execute() {
  const auto manager = std::make_shared<PlayTimeManager>();
  Service::Set(manager);
  auto& binder = Engine::InjectionBinder::CrossContext();
  binder.Bind(manager);
  binder.Get<PlayTimeManager>();  // an instance gets its hero when it is first asked for
  gameLoop->RegisterSimTimeObserver(manager);
}
