/*
 * Blends the playing clips into one pose a frame. Begin makes a clip the lead, Fade shifts weight
 * to it from the others, and EndFade ends those. Animate moves the times on, shows the pose, ends
 * what has run out and then starts the next waiting copy. The states list owns the states, while
 * playing and lead only point into it, so a state has to leave both before it is erased.
 */
#include "engine/animation/clip_player.h"

#include <cmath>

#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/scene/field_list.h"

namespace Engine {

// ---- one state ----

void ClipState::Advance(float seconds) {
  // The first call after a start adds no time, so that the starting pose is shown before the clip
  // moves on.
  if (std::exchange(isNew, false)) return;
  time += seconds * speed;
  if (!Loops() || (time >= 0 && time < Length())) return;
  // fmod keeps the sign: with a length of 2, a time of 2.5 becomes 0.5, but -0.5 stays and is
  // lifted to 1.5 below.
  time = std::fmod(time, Length());
  if (time < 0) time += Length();
}

// At speed 0 a clip doesn't end. One that runs backwards from time 0 ends in its first frame, so
// its time has to be set beforehand.
bool ClipState::HasEnded() const {
  return !Loops() && ((speed > 0 && time >= Length()) || (speed < 0 && time <= 0));
}

// ---- the list ----

void ClipPlayer::Fields(FieldList& fields) { fields("clips", clips); }

// Made when first asked for: a model's clips are looked at before the model is ever active.
const std::vector<std::unique_ptr<ClipState>>& ClipPlayer::States() {
  if (!std::exchange(isReady, true)) {
    for (const auto& [name, clip] : clips) {
      if (clip == nullptr) continue;
      auto bound = std::make_shared<const ModelClip>(joints.Bind(Object(), clip));
      states.push_back(std::make_unique<ClipState>(name, name, std::move(bound)));
    }
  }
  return states;
}

ClipState* ClipPlayer::Find(std::string_view name) {
  for (const auto& state : States()) {
    if (state->Name() == name) return state.get();
  }
  return nullptr;
}

ClipState* ClipPlayer::Known(std::string_view name) {
  ClipState* const state = Find(name);
  if (state == nullptr)
    Console::Current().Error(fmt::format("'{}' has no clip '{}'", Object().name, name), &Object());
  return state;
}

ClipState& ClipPlayer::AddCopy(const ClipState& original) {
  auto copy = std::make_unique<ClipState>(original.clipName + " - Queued", original.clipName, original.clip);
  copy->speed = original.speed;
  copy->isQueued = true;
  return *states.emplace_back(std::move(copy));
}

bool ClipPlayer::IsPlaying(std::string_view name) const {
  return std::any_of(playing.begin(), playing.end(),
                     [&](const ClipState* state) { return state->Answers(name); });
}

// ---- starting and stopping ----

void ClipPlayer::CrossFade(std::string_view name, float seconds) {
  ClipState* const state = Known(name);
  if (state == nullptr) return;
  // Begin comes before DropQueue because the name may be that of a waiting copy, which would
  // otherwise be erased before it starts.
  Begin(*state, seconds);
  DropQueue();
}

ClipState* ClipPlayer::CrossFadeCopy(std::string_view name, float seconds) {
  const ClipState* const original = Known(name);
  if (original == nullptr) return nullptr;
  ClipState& copy = AddCopy(*original);
  Begin(copy, seconds);
  DropQueue();
  return &copy;
}

ClipState* ClipPlayer::Queue(std::string_view name, float fadeSeconds) {
  const ClipState* const original = Known(name);
  if (original == nullptr) return nullptr;
  ClipState& copy = AddCopy(*original);
  copy.fade = fadeSeconds;
  StartNext();
  return &copy;
}

void ClipPlayer::DropQueue() {
  std::erase_if(states, [](const auto& state) { return state->IsWaiting(); });
}

void ClipPlayer::StartNext() {
  if (!playing.empty()) return;
  const auto next =
      std::find_if(states.begin(), states.end(), [](const auto& state) { return state->IsWaiting(); });
  if (next != states.end()) Begin(**next, (*next)->fade);
}

void ClipPlayer::Begin(ClipState& state, float fadeSeconds) {
  // Who runs asks for it every frame: the fade that has begun goes on.
  if (lead == &state && fadeSeconds > 0) return;
  if (!state.isPlaying) {
    state.isPlaying = true;
    state.isNew = true;
    playing.push_back(&state);
  }
  lead = &state;
  fadeLeft = fadeSeconds;
  if (!(fadeSeconds > 0)) EndFade();
}

void ClipPlayer::End(ClipState& state) {
  // Keeps the last shown pose, so that the joints hold still when nothing plays and ShowPose has
  // something to fade from.
  left = joints.Pose();
  std::erase(playing, &state);
  if (lead == &state) lead = nullptr;
  state.isPlaying = false;
  state.weight = 0;
  state.time = 0;
  // This destroys a queued copy, so the state must not be touched afterwards.
  if (state.isQueued) std::erase_if(states, [&](const auto& other) { return other.get() == &state; });
}

void ClipPlayer::Stop() {
  while (!playing.empty()) End(*playing.back());
  DropQueue();
}

void ClipPlayer::Stop(std::string_view name) {
  if (Known(name) == nullptr) return;
  // End takes entries out of playing; going from the back keeps the indices still to come valid.
  for (std::size_t i = playing.size(); i-- > 0;) {
    if (playing[i]->Answers(name)) End(*playing[i]);
  }
  std::erase_if(states, [&](const auto& state) { return state->IsWaiting() && state->Answers(name); });
}

// ---- each frame ----

void ClipPlayer::Animate() {
  if (!playing.empty()) {
    Advance(Clock::Current().DeltaTime());
    ShowPose();
    for (std::size_t i = playing.size(); i-- > 0;) {
      if (playing[i]->HasEnded()) End(*playing[i]);
    }
  }
  StartNext();
}

void ClipPlayer::Advance(float seconds) {
  // A figure that is held in the midst of a fade stands as still as any other.
  const bool moves =
      std::any_of(playing.begin(), playing.end(), [](const ClipState* state) { return state->speed != 0; });
  const bool begins = lead != nullptr && lead->isNew;
  // Fade may end states and so shorten playing, which must not happen inside the loop below.
  if (fadeLeft > 0 && moves && !begins) Fade(seconds);
  for (ClipState* const state : playing) state->Advance(seconds);
}

void ClipPlayer::Fade(float seconds) {
  if (seconds >= fadeLeft) return EndFade();
  for (ClipState* const state : playing) {
    const float goal = state == lead ? 1 : 0;
    // Dividing by the time that is left makes the fade even: with 0.3 s left and steps of 0.1 s,
    // the lead goes from 0 to 1/3, then 2/3, then EndFade sets 1.
    state->weight += (goal - state->weight) * seconds / fadeLeft;
  }
  fadeLeft -= seconds;
}

void ClipPlayer::EndFade() {
  fadeLeft = 0;
  for (std::size_t i = playing.size(); i-- > 0;) {
    if (playing[i] != lead) End(*playing[i]);
  }
  // The lead may have run out during its own fade; then all the others have been ended and none is
  // left to weigh.
  if (lead != nullptr) lead->weight = 1;
}

void ClipPlayer::ShowPose() {
  joints.Begin();
  float rest = 1;
  for (const ClipState* const state : playing) {
    joints.Add(*state->clip, state->time, state->weight);
    rest -= state->weight;
  }
  // A clip that fades in alone at weight 0.25 leaves 0.75 for the earlier pose. If nothing has
  // ended yet, left is empty and that share falls to the model as made.
  if (rest > 0) joints.Add(left, rest);
  joints.Show();
}

}  // namespace Engine
