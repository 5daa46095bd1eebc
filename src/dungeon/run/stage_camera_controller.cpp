#include "dungeon/run/stage_camera_controller.h"

#include <algorithm>

#include "engine/camera/camera.h"
#include "engine/camera/camera_boundaries.h"
#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "engine/tasks/task_runner.h"
#include "foundation/not_null_reference.h"

namespace {

using Environment = std::shared_ptr<const DungeonLogic::Environment>;

float HeroX(const Environment& environment) {
  const DungeonLogic::Character* const hero = environment->Character();
  NotNullReference::Check(hero, "The hero");
  return hero->Position().x;
}

// What a boundary moves by in this frame.
float Step() {
  constexpr float speed = 15;  // units per second
  return speed * Engine::Clock::Current().DeltaTime();
}

struct Way {
  float wait;  // seconds
  float gate;  // the x of the one that opened
  float end;   // and of what ends the next stage
  float halfWidth;
};

Engine::Task MoveToNextStage(Engine::Ref<Engine::CameraBoundaries> boundaries, Environment environment,
                             Way way) {
  co_await Engine::Seconds(way.wait);

  // Until the hero is in the middle of the picture, it glides; from there on the camera follows him anyway.
  const float centered = HeroX(environment) + way.halfWidth;
  while (boundaries->Right() < centered) {
    boundaries->SetRight(std::min(boundaries->Right() + Step(), centered));
    co_await Engine::NextFrame();
  }
  boundaries->SetRight(way.end);

  while (HeroX(environment) < way.gate) co_await Engine::NextFrame();
  boundaries->SetLeft(std::max(boundaries->Left(), way.gate - way.halfWidth));
  while (boundaries->Left() < way.gate) {
    boundaries->SetLeft(std::min(boundaries->Left() + Step(), way.gate));
    co_await Engine::NextFrame();
  }
}

}  // namespace

void StageCameraConfig::Fields(Engine::FieldList& fields) {
  fields("waitTimeToAdjustCameraRight", waitTimeToAdjustCameraRight);
}

void StageCameraController::OnCreated() {
  auto& boundaries = Object().Require<Engine::CameraBoundaries>();
  mostRightOfMap = boundaries.Right();
  boundaries.SetRight(PlaceOfGate(0));

  const auto& camera = Object().Require<Engine::Camera>();
  halfWidth = (camera.WorldPoint({1, 1, 0}).x - camera.WorldPoint({0, 0, 0}).x) / 2;

  dungeonLogic.gateCycleEvent.Subscribe([self = Engine::Ref(*this)](int gateOrder, auto) {
    if (self) self->WaitThenAdjustBoundaries(gateOrder);
  });
}

void StageCameraController::WaitThenAdjustBoundaries(int gateOrder) {
  const std::shared_ptr<const DungeonLogic::DefaultDungeonEnvironment> environment =
      dungeonLogic.DefaultEnvironment();
  const auto* const config = environment->GetGateById(gateOrder - 1).Find<StageCameraConfig>();
  const Way way{.wait = config == nullptr ? 0 : config->waitTimeToAdjustCameraRight,
                .gate = PlaceOfGate(gateOrder - 1),
                .end = PlaceOfGate(gateOrder),
                .halfWidth = halfWidth};

  auto* runner = Object().Find<Engine::TaskRunner>();
  if (runner == nullptr) runner = &Object().Add<Engine::TaskRunner>();
  runner->Start(MoveToNextStage(Object().Find<Engine::CameraBoundaries>(), environment, way),
                Engine::Segment::LateUpdate);
}

float StageCameraController::PlaceOfGate(int gateId) const {
  const auto environment = dungeonLogic.DefaultEnvironment();
  return environment->IsGateExisted(gateId) ? environment->GetGateById(gateId).transform.Position().x
                                            : mostRightOfMap;
}
