#include "projectiles/hits/cone_prototype.h"

#include "engine/core/clock.h"
#include "engine/math/rotation.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_object.h"
#include "foundation/dlog.h"
#include "foundation/scene/gizmos.h"

namespace {

constexpr float DURATION = 0.1f;

void Draw(std::shared_ptr<Utils::Gizmos::Shape> shape) {
  using namespace Utils::Gizmos;
  GizmosDrawer::Instance().AddRequest(std::make_shared<DrawRequest>(DrawRequest{std::move(shape), DURATION}));
}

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
  const Engine::Transform& transform = Object().transform;
  if (switchColor) {
    Draw(std::make_shared<Utils::Gizmos::ConeShape>(lengthTop, lengthBottom, length, n, transform.Position(),
                                                    transform.Rotation(), Engine::Color::RED));
    return;
  }
  for (const ConeShapeSimulator::Rect& rect : CreateRects()) {
    const auto cube = std::make_shared<Utils::Gizmos::CubeShape>(
        glm::vec3(rect.worldPosOfCenter, 0), glm::vec3(rect.size, 0),
        Utils::Gizmos::ColorsOverTime{{Engine::Color::GREEN, DURATION}});
    cube->rotate = Engine::RotationBetween(Engine::RIGHT, transform.Right());
    Draw(cube);
  }
}

std::vector<ConeShapeSimulator::Rect> ConePrototype::CreateRects() const {
  const Engine::Transform& transform = Object().transform;
  return ConeShapeSimulator(lengthTop, lengthBottom, length, n, transform.Right(), transform.Position())
      .CreateRects();
}
