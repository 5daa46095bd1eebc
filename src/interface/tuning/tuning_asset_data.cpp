/*
 * Loads the tuning assets and keeps two of them, the HUD styles and the developer switches, in one
 * holder each. The Init functions load and fill a holder; the plain getters only read it, so they
 * give null until then. LoadAI hands its result to the caller and keeps nothing.
 */
#include "interface/tuning/tuning_asset_data.h"

#include "engine/core/per_application.h"
#include "foundation/loading/resource_loader_promise.h"
#include "interface/texts/hud_config.h"
#include "interface/tuning/hack_tool.h"

namespace TuningAssetData {
namespace {

const Engine::PerApplication<std::shared_ptr<::HUDConfig>> hudConfig;
const Engine::PerApplication<std::shared_ptr<::HackTool>> hackTool;

// The continuation refers to the holder instead of copying it, so pass only holders that outlive
// the promise, as the two above do.
template <class T>
Engine::Promise<std::shared_ptr<T>> LoadInto(const Engine::PerApplication<std::shared_ptr<T>>& holder,
                                             const std::string& path) {
  return ResourceLoaderPromise::Load<T>(path, Utils::Context::OutOfDungeon, ResourceLoadMode::Instantly)
      .Then([&holder](const std::shared_ptr<T>& loaded) { return *holder = loaded; });
}

}  // namespace

Engine::Promise<std::shared_ptr<::HUDConfig>> InitHUD() { return LoadInto(hudConfig, HUD_CONFIG_PATH); }
Engine::Promise<std::shared_ptr<::HackTool>> InitHackTool() { return LoadInto(hackTool, HACK_TOOL_PATH); }

std::shared_ptr<::HUDConfig> HudConfig() { return *hudConfig; }
// The leading :: is needed because this function hides the class of the same name inside the
// namespace.
std::shared_ptr<::HackTool> HackTool() { return *hackTool; }

Engine::Promise<std::shared_ptr<Engine::TextAsset>> LoadAI(const std::string& path) {
  return ResourceLoaderPromise::Load<Engine::TextAsset>(path, Utils::Context::Dungeon,
                                                        ResourceLoadMode::Instantly);
}

}  // namespace TuningAssetData
