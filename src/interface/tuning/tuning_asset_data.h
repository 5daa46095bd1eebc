#pragma once

#include <memory>
#include <string>

#include "engine/resources/resources.h"
#include "engine/tasks/promise.h"

class HackTool;
class HUDConfig;

// What designers and developers tune, loaded at the start and kept until the end.
namespace TuningAssetData {

inline const std::string FOLDER = "TuningAssets";
inline const std::string HUD_CONFIG_PATH = FOLDER + "/HUDConfig";
inline const std::string HACK_TOOL_PATH = FOLDER + "/HackTool";

// Settle inside the call, each time with the same instance.
Engine::Promise<std::shared_ptr<::HUDConfig>> InitHUD();
Engine::Promise<std::shared_ptr<::HackTool>> InitHackTool();

// None until they have been loaded.
std::shared_ptr<::HUDConfig> HudConfig();
std::shared_ptr<::HackTool> HackTool();

// For developers: a monster's behaviour, by its path.
Engine::Promise<std::shared_ptr<Engine::TextAsset>> LoadAI(const std::string& path);

}  // namespace TuningAssetData
