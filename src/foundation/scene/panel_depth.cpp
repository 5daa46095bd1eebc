/*
 * Finds a depth above the other panels of an interface and gives it to a panel, with the panels
 * inside numbered upwards from there. The interface is found through the camera that draws the
 * object's layer.
 */
#include "foundation/scene/panel_depth.h"

#include "engine/core/per_application.h"
#include "engine/scene/layers.h"
#include "engine/scene/scene_object.h"

namespace Utils {

void ShowPanelWithNextDepth(Engine::Panel* panel) {
  if (panel == nullptr) return;
  int depth = CalculateNextPanelDepth(panel->Object());
  panel->depth = depth;
  for (Engine::Panel* const inner : GetChildrenPanels(panel->Object())) {
    // The list includes the panel itself, which must keep its own depth. If it got 39, the inner
    // ones get 40, 41 and so on in hierarchy order.
    if (inner != panel) inner->depth = ++depth;
  }
}

int CalculateNextPanelDepth(const Engine::SceneObject& go) {
  constexpr int DEPTH_WITHOUT_CAMERA = 10;
  constexpr int ROOM_FOR_INNER_PANELS = 30;

  const std::string layerName(Engine::Layers::Current().Name(go.Layer()));
  const Engine::Camera* const camera = FindCameraForLayer(layerName);
  if (camera == nullptr) return DEPTH_WITHOUT_CAMERA;

  const Engine::SceneObject* const above = camera->Object().Parent();
  // A camera without a parent serves as the root itself.
  const Engine::SceneObject* const interfaceRoot = above == nullptr ? &camera->Object() : above;
  int highest = -1;
  for (const Engine::Panel* const panel : interfaceRoot->FindAllInChildren<Engine::Panel>()) {
    // Its own panels don't count, or showing the same panel repeatedly would raise it each time.
    if (panel->Object().IsWithin(go) || panel->Object().tag == "GodLayer") continue;
    highest = std::max(highest, panel->depth);
  }
  // With 9 as the highest the result is 39; with no other panel it is 29.
  return highest + ROOM_FOR_INNER_PANELS;
}

std::vector<Engine::Panel*> GetChildrenPanels(const Engine::SceneObject& go) {
  return go.FindAllInChildren<Engine::Panel>(Engine::Search::All);
}

Engine::Camera* FindCameraForLayer(const std::string& layerName) {
  static const Engine::PerApplication<std::unordered_map<std::string, Engine::Ref<Engine::Camera>>>
      cacheCamera;
  Engine::Ref<Engine::Camera>& camera = (*cacheCamera)[layerName];
  // A search that found nothing leaves the entry empty, so the next call searches again.
  if (!camera) camera = Engine::Camera::ForLayer(Engine::Layers::Current().Index(layerName));
  return camera.Get();
}

}  // namespace Utils
