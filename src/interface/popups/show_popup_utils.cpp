/*
 * Keeps popups by layout path, whatever context asks. RequestPopup answers from the cache at once,
 * or loads the layout, makes the popup at the group's camera and stores it before calling back.
 */
#include "interface/popups/show_popup_utils.h"

#include "engine/context/context.h"
#include "engine/core/per_application.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/loading/resource_loader_promise.h"
#include "interface/scenes/global_data.h"

namespace ShowPopupUtils {
namespace {

const Engine::PerApplication<std::unordered_map<std::string, Engine::Ref<AbsPopup>>> cache;

}  // namespace

void RequestPopup(const std::string& assetPath, CameraGroup cameraGroup,
                  std::function<void(AbsPopup&)> callBack) {
  // A new path leaves an empty entry here, which is filled when the load is done.
  if (const Engine::Ref<AbsPopup> popup = (*cache)[assetPath]) return callBack(*popup);

  // The root that is latest at the time of asking, held as a Ref so that the callback can tell
  // whether it is still there.
  const Engine::Ref<Engine::SceneObject> asking =
      Engine::InjectionBinder::CrossContext().Get<GlobalData>()->GetLastestContext().Root();
  ResourceLoaderPromise::Load<Engine::Template>(assetPath, Utils::Context::Dungeon, ResourceLoadMode::Async)
      .Then([=](const PrefabUtils::Prefab& prefab) {
        if (!asking) return;
        // Another request may have been served by the same load.
        Engine::Ref<AbsPopup>& popup = (*cache)[assetPath];
        // The reference stays good even if other paths are added meanwhile: an unordered_map
        // doesn't move its elements when it grows.
        if (!popup) {
          Engine::SceneObject& camera = CameraUtils::GetCamera(cameraGroup);
          popup = PrefabUtils::InstantiatePrefab(camera, prefab).Require<AbsPopup>();
        }
        callBack(*popup);
      });
}

}  // namespace ShowPopupUtils
