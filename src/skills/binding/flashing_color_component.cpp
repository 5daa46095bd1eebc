/*
 * Tints a model's materials along a curve for a set time and then puts their own look back.
 * Prepare waits for the model and the config, then builds a Flashing, which notes each usable
 * material with its colour and alpha. Starting runs a task that advances in fixed steps; the task
 * and Stop share the isOver flag, which ends the loop at its next check. The task co-owns the
 * Flashing, so that object can outlive the component.
 */
#include "skills/binding/flashing_color_component.h"

#include "engine/rendering/renderer.h"
#include "engine/tasks/task_runner.h"
#include "entity_world/components/entity_game_object_component.h"
#include "skills/config/flashing_color_config.h"
#include "skills/preload/resource_preload.h"

namespace Skills {

// The materials that can flash, and what they look like when they don't.
class FlashingColorComponent::Flashing {
 public:
  Flashing(const Engine::SceneObject& model, const FlashingColorConfig::FlashInfo& flashInfo)
      : info(flashInfo) {
    for (Engine::Renderer* const renderer : model.FindAllInChildren<Engine::Renderer>(Engine::Search::All)) {
      for (const auto& material : renderer->OwnMaterials()) {
        // A material needs both properties to be tinted and restored; where none has them, the
        // flash runs but changes nothing.
        if (material == nullptr || !material->Has(info.alphaKey) || !material->Has(info.colorKey)) continue;
        originals.push_back(
            {material, material->GetNumber(info.alphaKey), material->GetColor(info.colorKey)});
      }
    }
  }

  static void Start(const std::shared_ptr<Flashing>& flashing) {
    flashing->Restore();
    flashing->elapsed = 0;
    flashing->isOver = false;
    Engine::TaskRunner::Shared().Start(Run(flashing), Engine::Segment::Fixed);
  }

  void Stop() {
    isOver = true;
    Restore();
  }

 private:
  static constexpr float STEP = 0.02f;

  struct Original {
    std::shared_ptr<Engine::Material> material;
    float alpha;
    Engine::Color color;
  };

  // Goes to its end even when its fighter has gone: the model is used again. A flash that starts during
  // another takes that one's steps too.
  static Engine::Task Run(std::shared_ptr<Flashing> flashing) {
    while (!flashing->isOver) {
      co_await Engine::Seconds(STEP);
      flashing->Advance();
    }
  }

  void Advance() {
    // Stop may have come during the wait; tinting now would undo the restored look.
    if (isOver) return;
    elapsed += STEP;
    // The last step can pass the end: with a duration of 0.05 the third step has 0.06 elapsed and
    // asks the curve at 1.2.
    const float alpha = info.curve.Evaluate(elapsed / info.duration);
    for (const Original& original : originals) {
      original.material->SetColor(info.colorKey, info.color);
      original.material->SetNumber(info.alphaKey, alpha);
    }
    if (elapsed >= info.duration) Stop();
  }

  void Restore() const {
    for (const auto& [material, alpha, color] : originals) {
      material->SetNumber(info.alphaKey, alpha);
      material->SetColor(info.colorKey, color);
    }
  }

  // A copy, so the values don't depend on the config staying loaded.
  const FlashingColorConfig::FlashInfo info;
  std::vector<Original> originals;
  float elapsed = 0;
  bool isOver = true;
};

FlashingColorComponent::FlashingColorComponent(std::shared_ptr<EntityGameObjectComponent> ownModel)
    : model(std::move(ownModel)) {}

void FlashingColorComponent::Prepare() {
  model->GetCreationPromise()
      .Then([] { return ResourcePreload::LoadFlashingColorConfig(); })
      .Then(Engine::WhileAlive(this,
                               [this](const std::shared_ptr<const FlashingColorConfig>& config) {
                                 const auto* const info =
                                     config->FindConfig(FlashingColorConfig::FlashType::OnHit);
                                 // Without a flash for hits the component still gets ready, and
                                 // starting or stopping does nothing.
                                 if (info == nullptr) return;
                                 flashing = std::make_shared<Flashing>(*model->GameObject(), *info);
                               }))
      .PassTo(creationPromise);
}

void FlashingColorComponent::StartFlashing() {
  if (flashing != nullptr) Flashing::Start(flashing);
}

void FlashingColorComponent::StopFlashing() {
  if (flashing != nullptr) flashing->Stop();
}

}  // namespace Skills
