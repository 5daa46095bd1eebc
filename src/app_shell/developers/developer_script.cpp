/*
 * Puts a labelled button onto a UI camera's object when the component starts, and hands its clicks
 * to the derived class through OnButton.
 */
#include "app_shell/developers/developer_script.h"

#include "engine/ui/pictures/label.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/scene/camera_utils.h"
#include "interface/layout/asset_paths.h"

void DeveloperScript::OnStarted() {
  Engine::SceneObject& screen = CameraUtils::GetCamera(CameraGroup::UI_2);
  button = PrefabUtils::InstantiatePrefab(screen, AssetPaths::BUTTON_WITH_LABEl).Require<Engine::Button>();
  button->Object().name = text;
  button->size = {100, 100};
  // The top holds for both corners; the corner adds its side before UpdateAnchors is called.
  button->anchors.top = Engine::Anchor{1};
  if (corner == Corner::Left) button->anchors.left = Engine::Anchor{0};
  if (corner == Corner::Right) button->anchors.right = Engine::Anchor{1};
  button->UpdateAnchors();
  button->Object().FindInChildren<Engine::Label>()->text = text;
  button->click.Subscribe([this] { OnButton(); });
}

void DeveloperScript::OnDestroyed() {
  // The button hangs under the camera's object, so it wouldn't go with this one. There is none if
  // OnStarted never ran.
  if (button) Engine::Destroy(button->Object());
}
