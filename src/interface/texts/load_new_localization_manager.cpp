/*
 * On creation, asks the scene manager to keep its object and sets the localization's language to
 * Japanese.
 */
#include "interface/texts/load_new_localization_manager.h"

#include "engine/localization/localization.h"
#include "engine/scene/scene_manager.h"

void LoadNewLocalizationManager::Load() { Engine::Localization::Current().SetLanguage("Japanese"); }

void LoadNewLocalizationManager::OnCreated() {
  Engine::SceneManager::Current().KeepAlive(Object());
  Load();
}
