/*
 * Converts between world, view and screen points, and keeps a list of running cameras for the
 * static lookups. OnEnabled and OnDisabled maintain that list. ViewPoint and WorldPoint undo each
 * other, both measured by Extent, and the screen versions add only the step to or from pixels.
 */
#include "engine/camera/camera.h"

#include "engine/core/per_application.h"
#include "engine/scene/field_list.h"
#include "engine/scene/layers.h"
#include "engine/ui/screen.h"

namespace Engine {
namespace {

constexpr float LEAST_ASPECT = 4.0f / 3;  // that interfaces are laid out for

const PerApplication<std::vector<Camera*>> runningCameras;
const PerApplication<std::vector<Camera*>> camerasInDrawingOrder;  // only its memory lasts

}  // namespace

bool Camera::Draws(int layer) const {
  const std::string_view name = Layers::Current().Name(layer);
  return std::find(layers.begin(), layers.end(), name) != layers.end();
}

glm::vec2 Camera::Extent() const {
  const float aspect = Screen::Current().Aspect();
  // At a height of 720, an aspect of 2 gives 1440 by 720; an aspect of 1 is enlarged by 4/3 to 960
  // by 960.
  return glm::vec2(aspect, 1) * std::max(1.0f, LEAST_ASPECT / aspect) * height;
}

glm::vec3 Camera::ViewPoint(const glm::vec3& worldPoint) const {
  const glm::vec3 local = Object().transform.ToLocal(worldPoint);
  // With an extent of 1280 by 720 and zoom 2, a point 320 units right of the middle gets 320 /
  // 1280 * 2 + 0.5 = 1, the right edge.
  return {glm::vec2(local) / Extent() * zoom + 0.5f, local.z};
}

glm::vec3 Camera::WorldPoint(const glm::vec3& viewPoint) const {
  return Object().transform.ToWorld({(glm::vec2(viewPoint) - 0.5f) * Extent() / zoom, viewPoint.z});
}

glm::vec2 Camera::ScreenPoint(const glm::vec3& worldPoint) const {
  const Screen& screen = Screen::Current();
  return glm::vec2(ViewPoint(worldPoint)) * glm::vec2(screen.width, screen.height);
}

glm::vec3 Camera::WorldPointAt(const glm::vec2& screenPoint) const {
  const Screen& screen = Screen::Current();
  return WorldPoint({screenPoint / glm::vec2(screen.width, screen.height), 0});
}

Camera* Camera::ForLayer(int layer) {
  Camera* topmost = nullptr;
  for (Camera* const camera : *runningCameras) {
    if (camera->Draws(layer) && (topmost == nullptr || camera->depth > topmost->depth)) topmost = camera;
  }
  return topmost;
}

const std::vector<Camera*>& Camera::InDrawingOrder() {
  std::vector<Camera*>& cameras = *camerasInDrawingOrder;
  cameras.clear();
  const auto isBelow = [](const Camera* a, const Camera* b) { return a->depth < b->depth; };
  for (Camera* const camera : *runningCameras) {
    // upper_bound puts a camera behind those of equal depth, so these keep the order in which they
    // were enabled.
    cameras.insert(std::upper_bound(cameras.begin(), cameras.end(), camera, isBelow), camera);
  }
  return cameras;
}

Camera* Camera::Main() {
  const auto isMain = [](const Camera* camera) { return camera->Object().tag == "MainCamera"; };
  const auto found = std::find_if(runningCameras->begin(), runningCameras->end(), isMain);
  return found == runningCameras->end() ? nullptr : *found;
}

void Camera::Fields(FieldList& fields) {
  fields("height", height);
  fields("depth", depth);
  fields("layers", layers);
}

void Camera::OnEnabled() { runningCameras->push_back(this); }
// The list holds bare pointers, so a camera has to leave it before it is destroyed.
void Camera::OnDisabled() { std::erase(*runningCameras, this); }

}  // namespace Engine
