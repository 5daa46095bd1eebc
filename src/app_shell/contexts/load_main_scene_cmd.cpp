/*
 * Asks the scene loader for the main scene, by the name of its enum value.
 */
#include "app_shell/contexts/load_main_scene_cmd.h"

#include "app_shell/contexts/scene_name.h"

void LoadMainSceneCmd::Execute() { sceneLoader->LoadScene({std::string(EnumName(SceneName::Main)), false}); }
