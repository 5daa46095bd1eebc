/*
 * Keeps one drawer for the current scene, with a list of shapes that each stay for a set time.
 * Show wraps a shape in a request, Update counts the requests down and drops those that have run
 * out, and Draw hands the rest to the renderer for their type.
 */
#include "foundation/gizmos/gizmos_drawer.h"

#include "engine/core/clock.h"
#include "engine/scene/scene_object.h"

namespace Utils::Gizmos {
namespace {

const Engine::PerApplication<Engine::Ref<GizmosDrawer>> drawer;

}  // namespace

void DrawRequest::SetTimeToLive(float value) {
  timeToLive = value;
  // The shape gets the whole time since its start, not the last step: of 3 seconds with 2.5 left,
  // 0.5.
  shape->Elapse(duration - timeToLive);
}

GizmosDrawer& GizmosDrawer::Instance() {
  // Empty before the first use and again once the drawer has gone with its scene; either way a new
  // one is made.
  if (!*drawer) {
    *drawer = Engine::NewObject("GizmosDrawer").Add<GizmosDrawer>();
    (*drawer)->sortingLayer = "Foreground";
    (*drawer)->orderInLayer = std::numeric_limits<int>::max();
  }
  return **drawer;
}

void GizmosDrawer::AddRequest(std::shared_ptr<DrawRequest> request) {
  if (request != nullptr) requests.push_back(std::move(request));
}

void GizmosDrawer::RemoveRequest(const std::shared_ptr<DrawRequest>& request) {
  const auto found = std::find(requests.begin(), requests.end(), request);
  if (found != requests.end()) requests.erase(found);
}

void GizmosDrawer::Update() { Update_(Engine::Clock::Current().DeltaTime()); }

void GizmosDrawer::Update_(float dt) {
  std::erase_if(requests, [dt](const std::shared_ptr<DrawRequest>& request) {
    request->SetTimeToLive(request->TimeToLive() - dt);
    return request->TimeToLive() <= 0;
  });
}

void GizmosDrawer::Draw(Engine::Drawing& drawing) const {
  // Hiding stops only the drawing. Requests still run out in Update meanwhile.
  if (!*isShown) return;
  for (const std::shared_ptr<DrawRequest>& request : requests) {
    const Shape& shape = *request->shape;
    // Found by the shape's exact type; a type without a renderer is passed over.
    const auto renderer = supportedRenderers.find(typeid(shape));
    if (renderer != supportedRenderers.end()) renderer->second(shape, drawing);
  }
}

void Show(std::shared_ptr<Shape> shape, float seconds) {
  GizmosDrawer::Instance().AddRequest(std::make_shared<DrawRequest>(std::move(shape), seconds));
}

}  // namespace Utils::Gizmos
