/*
 * Keeps a bound clip and its time for each layer. Play replaces a layer's clip at once, without a
 * fade, and Animate adds all playing layers at full weight into one pose.
 */
#include "engine/animation/state_animator.h"

#include <cmath>

#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/scene/field_list.h"

namespace Engine {

void StateAnimator::Fields(FieldList& fields) { fields("layers", states); }

void StateAnimator::Play(std::string_view name, std::size_t layer, float from) {
  const std::shared_ptr<Clip> state = layer < states.size() ? states[layer].Find(name) : nullptr;
  if (state == nullptr) {
    return Console::Current().Error(
        fmt::format("'{}' has no state '{}' on layer {}", Object().name, name, layer), &Object());
  }
  layers.resize(states.size());
  layers[layer] = {joints.Bind(Object(), state), from * state->Length(), true};
}

float StateAnimator::NormalizedTime(std::size_t layer) const {
  const bool plays = layer < layers.size() && layers[layer].state.clip != nullptr;
  return plays ? layers[layer].time / layers[layer].state.clip->Length() : 1;
}

void StateAnimator::Animate() {
  if (layers.empty()) return;
  joints.Begin();
  for (Layer& layer : layers) {
    if (layer.state.clip == nullptr) continue;
    if (!std::exchange(layer.isNew, false)) layer.time += Clock::Current().DeltaTime();
    const Clip& clip = *layer.state.clip;
    // Only the time shown is wrapped, as NormalizedTime counts rounds from the stored one: 5 s
    // into a loop of 2 s shows 1 s and counts as 2.5.
    joints.Add(layer.state, clip.Loops() ? std::fmod(layer.time, clip.Length()) : layer.time, 1);
  }
  joints.Show();
}

}  // namespace Engine
