#include "dungeon/run/stage_camera_controller.h"

#include <algorithm>

#include "engine/camera/camera.h"
#include "engine/camera/camera_boundaries.h"
#include "engine/camera/camera_controller.h"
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

// What the hero has to each side before a closed gate. While the boundaries move, he never has less: he can
// be faster than they are, or turn around.
constexpr float ROOM = 2.5f;

struct Way {
  float wait;                             // seconds
  Engine::Ref<Engine::SceneObject> gate;  // the one that opened
  float end;                              // the x of what ends the next stage
};

// Of the picture; the screen can change its shape at any time.
float HalfWidth(const Engine::CameraBoundaries& boundaries) {
  return boundaries.Object().Require<Engine::Camera>().Extent().x / 2;
}

Engine::Task MoveToNextStage(Engine::Ref<Engine::CameraBoundaries> boundaries, Environment environment,
                             Way way) {
  const float gate = way.gate->transform.Position().x;
  for (float wait = way.wait; wait > 0; wait -= Engine::Clock::Current().DeltaTime()) {
    boundaries->SetRight(std::max(boundaries->Right(), HeroX(environment) + ROOM));
    co_await Engine::NextFrame();
  }

  // Until the hero is in the middle of the picture, it glides; from there on the camera follows him anyway.
  const auto centered = [&] { return std::min(HeroX(environment) + HalfWidth(*boundaries), way.end); };
  while (boundaries->Right() < centered()) {
    const float glided = std::min(boundaries->Right() + Step(), centered());
    boundaries->SetRight(std::max(glided, HeroX(environment) + ROOM));
    co_await Engine::NextFrame();
  }
  boundaries->SetRight(way.end);

  while (HeroX(environment) < gate) co_await Engine::NextFrame();
  // The picture may still lag behind him.
  const float middle = boundaries->Object().Require<Engine::CameraController>().View().middle.x;
  boundaries->SetLeft(std::max(boundaries->Left(), std::min(middle, gate) - HalfWidth(*boundaries)));
  const auto canGoBack = [&] { return way.gate && !way.gate->IsActive(); };
  while (boundaries->Left() < gate || canGoBack()) {
    boundaries->SetLeft(std::min({boundaries->Left() + Step(), gate, HeroX(environment) - ROOM}));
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

  dungeonLogic.gateCycleEvent.Subscribe([self = Engine::Ref(*this)](int gateOrder, auto) {
    if (self) self->WaitThenAdjustBoundaries(gateOrder);
  });
}

void StageCameraController::WaitThenAdjustBoundaries(int gateOrder) {
  const std::shared_ptr<const DungeonLogic::DefaultDungeonEnvironment> environment =
      dungeonLogic.DefaultEnvironment();
  Engine::SceneObject& gate = environment->GetGateById(gateOrder - 1);
  const auto* const config = gate.Find<StageCameraConfig>();
  const Way way{.wait = config == nullptr ? 0 : config->waitTimeToAdjustCameraRight,
                .gate = gate,
                .end = PlaceOfGate(gateOrder)};

  auto* runner = Object().Find<Engine::TaskRunner>();
  if (runner == nullptr) runner = &Object().Add<Engine::TaskRunner>();
  // Before the late updates, in which the scenery and the health bars follow the camera.
  runner->Start(MoveToNextStage(Object().Find<Engine::CameraBoundaries>(), environment, way));
}

float StageCameraController::PlaceOfGate(int gateId) const {
  const auto environment = dungeonLogic.DefaultEnvironment();
  return environment->IsGateExisted(gateId) ? environment->GetGateById(gateId).transform.Position().x
                                            : mostRightOfMap;
}
