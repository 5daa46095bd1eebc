/*
 * Shows loading progress as a bar, a percentage and an optional tip. The tween reports values to
 * the callback it was given, while the percentage follows the bar's own changes.
 */
#include "app_shell/loading/loading_scene_view.h"

#include "engine/scene/field_list.h"
#include "engine/scene/scene_manager.h"

void LoadingSceneView::Fields(Engine::FieldList& fields) {
  fields.Part("container", container);
  fields.Part("ProgressBar", ProgressBar);
  fields.Part("text", text);
  fields.Part("lb_tip", lb_tip);
  fields.Part("TweenSlider", TweenSlider);
}

void LoadingSceneView::OnCreated() {
  Engine::SceneManager::Current().KeepAlive(Object());
  lb_tip->Object().SetActive(false);
  ProgressBar->changed.Subscribe([this](float value) { UpdateTextProgress(value); });
  ProgressBar->SetValue(0);
}

void LoadingSceneView::Active() { container->SetActive(true); }

void LoadingSceneView::EnableTip() {
  lb_tip->Object().SetActive(true);
  // Removes whatever text the label was laid out with.
  lb_tip->text.clear();
}

void LoadingSceneView::ForceDestroy() {
  // At once, so that a change that begins now doesn't find it in place of its own.
  Object().SetActive(false);
  Engine::Destroy(Object());
}

void LoadingSceneView::UpdateProgressBar(float amount, std::function<void(float)> progressCallBack,
                                         std::function<void()> finish) {
  TweenSlider->Stop();
  // Without clearing, the callbacks of earlier moves would hear this one too.
  TweenSlider->onChange.Clear();
  TweenSlider->onChange.Subscribe(std::move(progressCallBack));
  TweenSlider->finished.Clear();
  if (finish != nullptr) TweenSlider->finished.Subscribe(std::move(finish));

  TweenSlider->from = ProgressBar->Value();
  // With the bar at 0.4 and an amount of 0.3, it slides from 0.4 to 0.7 in 0.3 seconds. An
  // overtaken move loses the part it hadn't yet shown.
  TweenSlider->to = TweenSlider->from + amount;
  TweenSlider->duration = amount;
  TweenSlider->ResetToBeginning();
  TweenSlider->PlayForward();
}

void LoadingSceneView::UpdateTextProgress(float value) {
  // The cast cuts off decimals, so 0.756 shows 75%, and 100% appears only when the bar is full.
  text->text = fmt::format("{}%", static_cast<int>(std::clamp(value, 0.0f, 1.0f) * 100));
}
