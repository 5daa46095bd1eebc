/*
 * Loads or creates the player's data, makes it the save target, binds it and its current hero for
 * injection, and saves on quit and pause. If loading throws, nothing is bound and no save is
 * subscribed.
 */
#include "game_data/profile/init_main_character_data_cmd.h"

#include "engine/context/injection_binder.h"
#include "foundation/scene/application_handler.h"
#include "game_data/profile/user_data_utils.h"
#include "interface/scenes/entry_context_injection_name.h"

void InitMainCharacterDataCmd::Inject(Engine::Injector& inject) {
  inject(configManager);
  inject(saveAndLoadController);
}

void InitMainCharacterDataCmd::Execute() {
  const auto userData =
      saveAndLoadController->HasUserData() ? saveAndLoadController->LoadUserData() : NewUserData();
  saveAndLoadController->SetTarget(userData);

  auto& binder = Engine::InjectionBinder::CrossContext();
  binder.Bind(userData, EntryContextInjectionName::CurrentUserData);
  binder.Bind(userData->GetCurrentCharacter());

  // The lambda shares the controller, which therefore outlives this command if need be.
  const auto save = [controller = saveAndLoadController] { controller->Save(); };
  ApplicationHandler::Instance().onQuit.Subscribe(save);
  ApplicationHandler::Instance().onPause.Subscribe(save);
}

std::shared_ptr<UserData> InitMainCharacterDataCmd::NewUserData() const {
  auto userData = std::make_shared<UserData>();
  userData->AddNewChar(UserDataUtils::CreateCharacter(1, 1, *configManager));
  return userData;
}
