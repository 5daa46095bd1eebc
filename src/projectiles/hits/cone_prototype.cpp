/*
 * Draws the configured cone again on each update, in red as one shape or in green as the
 * rectangles that ConeShapeSimulator cuts it into. The rectangles also go to the log once at the
 * start.
 */
#include "projectiles/hits/cone_prototype.h"

#include "engine/core/clock.h"
#include "engine/math/rotation.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_object.h"
#include "foundation/dlog.h"
#include "foundation/gizmos/gizmos_drawer.h"

namespace {

// At the 30 frames a second set in OnStarted a frame lasts about 0.033 s, so each drawing spans
// about three frames and overlaps the next ones.
constexpr float DURATION = 0.1f;

}  // namespace

void ConePrototype::Fields(Engine::FieldList& fields) {
  fields("lengthTop", lengthTop);
  fields("lengthBottom", lengthBottom);
  fields("length", length);
  fields("n", n);
  fields("switchColor", switchColor);
}

void ConePrototype::OnStarted() {
  for (const ConeShapeSimulator::Rect& rect : CreateRects()) DLog::Log(rect.ToString());
  Engine::Clock::Current().SetTargetFrameRate(30);
}

void ConePrototype::Update() {
  namespace Gizmos = Utils::Gizmos;
  const Engine::Transform& transform = Object().transform;
  if (switchColor) {
    return Gizmos::Show(
        std::make_shared<Gizmos::ConeShape>(lengthTop, lengthBottom, length, n, transform.Position(),
                                            transform.Rotation(), Engine::Color::RED),
        DURATION);
  }
  for (const ConeShapeSimulator::Rect& rect : CreateRects()) {
    const auto cube =
        std::make_shared<Gizmos::CubeShape>(glm::vec3(rect.worldPosOfCenter, 0), glm::vec3(rect.size, 0),
                                            Gizmos::ColorsOverTime{{Engine::Color::GREEN, DURATION}});
    // The simulator gives a centre and a size, so the turn comes from the angle between the
    // world's right and the cone's axis.
    cube->SetRoration(Engine::RotationBetween(Engine::RIGHT, transform.Right()));
    Gizmos::Show(cube, DURATION);
  }
}

std::vector<ConeShapeSimulator::Rect> ConePrototype::CreateRects() const {
  const Engine::Transform& transform = Object().transform;
  return ConeShapeSimulator(lengthTop, lengthBottom, length, n, transform.Right(), transform.Position())
      .CreateRects();
}
