/*
 * Works out what renderers have in common: their box in the world, whether a camera sees it, and
 * which materials they use. The box comes from drawing into a spare Drawing and measuring its
 * outline points, so line widths and round ends count, and what Finish leaves out doesn't.
 */
#include "engine/rendering/renderer.h"

#include "engine/camera/camera.h"
#include "engine/core/per_application.h"
#include "engine/scene/field_list.h"

namespace Engine {
namespace {

const PerApplication<Drawing> measured;  // only its memory lasts

}  // namespace

Bounds Renderer::WorldBounds() const {
  measured->Clear();
  Draw(*measured);
  const std::vector<glm::vec3>& points = measured->Points();
  if (points.empty()) return {.center = Object().transform.Position()};
  glm::vec3 low = points.front(), high = low;
  for (const glm::vec3& point : points) {
    low = glm::min(low, point);
    high = glm::max(high, point);
  }
  return {.center = (low + high) / 2.0f, .size = high - low};
}

bool Renderer::IsSeen() const {
  const Camera* const camera = IsRunning() ? Camera::ForLayer(Object().Layer()) : nullptr;
  if (camera == nullptr) return false;
  const Bounds bounds = WorldBounds();
  // Starts inside out, so that the first corner replaces both.
  glm::vec2 low{std::numeric_limits<float>::max()}, high = -low;
  for (int corner = 0; corner < 8; ++corner) {
    // The three bits of corner choose a side for each axis: 5 is 101 in binary and gives x = 1, y
    // = 0, z = 1.
    const glm::vec3 side{corner & 1, corner >> 1 & 1, corner >> 2 & 1};
    const glm::vec2 point(camera->ViewPoint(bounds.center + bounds.size * (side - 0.5f)));
    low = glm::min(low, point);
    high = glm::max(high, point);
  }
  return low.x <= 1 && low.y <= 1 && high.x >= 0 && high.y >= 0;
}

const Renderer::Materials& Renderer::OwnMaterials() {
  for (std::shared_ptr<Material>& material : materials) {
    // Copies already owned are kept, so asking again changes nothing. A shared material that fills
    // two slots gets two copies.
    if (material == nullptr || material->owner == this) continue;
    material = std::make_shared<Material>(*material);
    material->owner = this;
  }
  return materials;
}

Look Renderer::LookOf(int slot) const {
  const auto index = static_cast<std::size_t>(slot);
  return slot < 0 || index >= materials.size() || materials[index] == nullptr ? Engine::Look()
                                                                              : materials[index]->Look();
}

void Renderer::Fields(FieldList& fields) {
  fields("sortingLayer", sortingLayer);
  fields("orderInLayer", orderInLayer);
  fields("materials", materials);
}

}  // namespace Engine
