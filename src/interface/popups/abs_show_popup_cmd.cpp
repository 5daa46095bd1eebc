/*
 * Makes the view for a show command when GetInstance finds none bound; GetInstance then binds it,
 * so that later commands with the same binder find it.
 */
#include "interface/popups/abs_show_popup_cmd.h"

#include "engine/context/context.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/not_null_reference.h"
#include "interface/scenes/global_data.h"

void AbsShowPopupCmd::Inject(Engine::Injector& inject) {
  inject(globalData);
  inject(injectionBinder);
}

Engine::SceneObject& AbsShowPopupCmd::Instantiate() const {
  const PrefabUtils::Prefab prefab = PrefabUtils::LoadPrefab(assetPath);
  NotNullReference::Check(prefab, assetPath);
  // With a group, the view goes to that group's camera; None puts it under the latest context's
  // root.
  if (camera != CameraGroup::None) {
    return PrefabUtils::InstantiatePrefab(CameraUtils::GetCamera(camera), prefab);
  }
  // Not a part of the interface: it keeps its own layers.
  return Engine::Instantiate(prefab->Root(), &globalData->GetLastestContext().Root());
}
