/*
 * Lists the running renderers whose layer the camera draws, sorts them from back to front and lets
 * each add its pieces to the drawing. Since later pieces cover earlier ones, the sorted order
 * alone decides what lies on top.
 */
#include "engine/rendering/draw_scene.h"

#include <cmath>
#include <tuple>

#include "engine/camera/camera.h"
#include "engine/core/per_application.h"
#include "engine/rendering/renderer.h"
#include "engine/scene/scene_manager.h"

namespace Engine {
namespace {

// An unknown name asks once more for "Default", so that name has to stay in SORTING_LAYERS or the
// recursion never ends.
std::ptrdiff_t PlaceOfLayer(std::string_view name) {
  const auto found = std::find(SORTING_LAYERS.begin(), SORTING_LAYERS.end(), name);
  return found == SORTING_LAYERS.end() ? PlaceOfLayer("Default") : found - SORTING_LAYERS.begin();
}

// Turned joints leave tiny differences that must not decide.
float RoundedDistance(const Camera& camera, const Renderer& renderer) {
  return std::round(camera.ViewPoint(renderer.Object().transform.Position()).z * 1000);
}

struct Visible {
  std::tuple<std::ptrdiff_t, int, float, std::size_t> order;
  const Renderer* renderer;

  bool operator<(const Visible& other) const { return order < other.order; }
};

const PerApplication<std::vector<Visible>> visible;  // only its memory lasts

}  // namespace

void DrawScene(const Camera& camera, Drawing& drawing) {
  visible->clear();
  SceneManager::Current().VisitComponents<Renderer>([&](const Renderer& renderer) {
    if (!renderer.IsRunning() || !camera.Draws(renderer.Object().Layer())) return;
    // The distance is negated so that the farther comes first. The running count settles ties in
    // visiting order, which std::sort alone would not keep.
    visible->push_back({{PlaceOfLayer(renderer.sortingLayer), renderer.orderInLayer,
                         -RoundedDistance(camera, renderer), visible->size()},
                        &renderer});
  });
  std::sort(visible->begin(), visible->end());
  for (const Visible& entry : *visible) entry.renderer->Draw(drawing);
}

}  // namespace Engine
