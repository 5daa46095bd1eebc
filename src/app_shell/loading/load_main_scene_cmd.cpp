/*
 * Hands the main scene's name to the loader, without tips.
 */
#include "app_shell/loading/load_main_scene_cmd.h"

#include "app_shell/loading/scene_name.h"

void LoadMainSceneCmd::Execute() { sceneLoader->LoadScene({std::string(EnumName(SceneName::Main)), false}); }
