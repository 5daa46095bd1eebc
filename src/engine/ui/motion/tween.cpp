/*
 * Runs progress between 0 and 1 over time and hands its value on the curve to Apply, where each
 * kind blends between from and to. Play continues from the present progress; only ResetToBeginning
 * goes back to 0 and makes the delay count again.
 */
#include "engine/ui/motion/tween.h"

#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "engine/ui/panel.h"
#include "engine/ui/widget.h"

namespace Engine {

void Tween::Play(bool isForward) {
  forward = isForward;
  isPlaying = true;
  SwitchOn(true);
}

void Tween::Stop() {
  isPlaying = false;
  SwitchOn(false);
}

void Tween::ResetToBeginning() {
  progress = 0;
  waited = 0;
  Apply(curve.Evaluate(0));
}

void Tween::Update() {
  const Clock& clock = Clock::Current();
  float seconds = ignoresTimeScale ? clock.UnscaledDeltaTime() : clock.DeltaTime();
  if (waited < delay) {
    waited += seconds;
    if (waited < delay) return;
    // What the frame has left after the delay counts already: 0.45 waited, a delay of 0.5 and a
    // frame of 0.1 leave 0.05.
    seconds = waited - delay;
  }
  const float way = duration > 0 ? seconds / duration : 1;
  Advance(forward ? way : -way);
}

void Tween::Advance(float way) {
  progress += way;
  const bool hasArrived = forward ? progress >= 1 : progress <= 0;
  // Forward 1.2 becomes 0.2, backward -0.2 becomes 0.8, so no time is lost at the seam.
  if (hasArrived && style == Style::Loop) progress -= std::floor(progress);
  if (hasArrived && style == Style::PingPong) {
    // The overshoot is turned around: 1.2 becomes 0.8 on the way back.
    progress = forward ? 2 - progress : -progress;
    forward = !forward;
  }
  progress = std::clamp(progress, 0.0f, 1.0f);
  Apply(curve.Evaluate(progress));
  if (hasArrived && style == Style::Once) {
    // Stopped before the event, so that a listener can call Play again without it being undone.
    Stop();
    finished.Raise();
  }
}

void Tween::Fields(FieldList& fields) {
  fields("duration", duration);
  fields("delay", delay);
  fields("curve", curve);
  fields("style", style);
  fields("ignoresTimeScale", ignoresTimeScale);
}

// It costs nothing while it doesn't play.
void Tween::OnCreated() { SwitchOn(isPlaying); }

// ---- kinds ----

void AlphaTween::Apply(float factor) {
  Widget* const widget = Object().Find<Widget>();
  // Without a widget beside it the panel is faded, which must then exist.
  float& alpha = widget == nullptr ? Object().Require<Panel>().alpha : widget->color.a;
  alpha = glm::mix(from, to, factor);
}

void AlphaTween::Fields(FieldList& fields) {
  Tween::Fields(fields);
  fields("from", from);
  fields("to", to);
}

void ScaleTween::Apply(float factor) { Object().transform.SetLocalScale(glm::mix(from, to, factor)); }

void ScaleTween::Fields(FieldList& fields) {
  Tween::Fields(fields);
  fields("from", from);
  fields("to", to);
}

void PositionTween::Apply(float factor) { Object().transform.SetLocalPosition(glm::mix(from, to, factor)); }

void PositionTween::Fields(FieldList& fields) {
  Tween::Fields(fields);
  fields("from", from);
  fields("to", to);
}

}  // namespace Engine
