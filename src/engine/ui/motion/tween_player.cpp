/*
 * Starts every tween on and below an object from its beginning, then checks at each update and
 * raises the event once none still runs.
 */
#include "engine/ui/motion/tween_player.h"

#include "engine/scene/scene_object.h"

namespace Engine {

void TweenPlayer::PlayForward() {
  playing.clear();
  for (Tween* const tween : Object().FindAllInChildren<Tween>(Search::All)) {
    tween->ResetToBeginning();
    tween->PlayForward();
    playing.emplace_back(tween);
  }
  isPlaying = true;
}

void TweenPlayer::Update() {
  if (!isPlaying) return;
  // One whose object has been hidden meanwhile isn't waited for.
  const auto goesOn = [](const Ref<Tween>& tween) { return tween && tween->IsRunning(); };
  if (std::any_of(playing.begin(), playing.end(), goesOn)) return;
  // Cleared before the event, so that a handler's PlayForward isn't undone.
  isPlaying = false;
  finished.Raise();
}

}  // namespace Engine
