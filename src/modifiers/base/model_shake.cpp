/*
 * Moves the child that shows a model to the offsets of a vibration, which arrive through Set. A
 * task drives the vibration and holds a shared pointer, so the shake goes on even when the caller
 * drops what Start returned. Stop ends the vibration at once and the task at its next check.
 */
#include "modifiers/base/model_shake.h"

#include "engine/tasks/task_runner.h"
#include "foundation/not_null_reference.h"

namespace Modifiers {
namespace {

// However long a step really took: that is what shakes are tuned to.
constexpr float STEP = 0.02f;

Engine::SceneObject* FindRenderer(const Engine::SceneObject& model) {
  Engine::SceneObject* const renderer = model.FindChild("Renderer");
  NotNullReference::Check(renderer, "renderer");
  return renderer;
}

}  // namespace

std::shared_ptr<ModelShake> ModelShake::Start(const Engine::SceneObject& model,
                                              const VibrationRequest::Settings& settings) {
  auto shake = std::make_shared<ModelShake>(model, settings);
  Engine::TaskRunner::Shared().Start(Run(shake));
  return shake;
}

// The renderer is declared first, so it is already set should the vibration call Set while it is
// built.
ModelShake::ModelShake(const Engine::SceneObject& model, const VibrationRequest::Settings& settings)
    : renderer(FindRenderer(model)), vibration(*this, settings) {}

void ModelShake::Stop() {
  if (IsOver()) return;
  isStopped = true;
  vibration.Stop();
}

void ModelShake::Set(const glm::vec2& offset) {
  if (renderer) renderer->transform.SetLocalPosition({offset, renderer->transform.LocalPosition().z});
}

Engine::Task ModelShake::Run(std::shared_ptr<ModelShake> shake) {
  while (!shake->IsOver()) {
    co_await Engine::Seconds(STEP);
    // Asked again, as Stop may have come during the wait.
    if (!shake->IsOver()) shake->vibration.Update(STEP);
  }
}

}  // namespace Modifiers
