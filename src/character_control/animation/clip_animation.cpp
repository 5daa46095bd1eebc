/*
 * Turns requests for a fighter's moves into calls on its clip player, and times the end of each
 * tracked play. Tracked requests go through PlayTracked, which finds the clip, closes the previous
 * play of the same clip, starts a timer and leaves the way of starting to Begin. Running, dashing,
 * the fall clips and QueueAnimation go straight to the clip player, so they have no tracker and
 * raise no end. A pause sets the clips' speeds to zero and holds the timers with them; the last
 * unpause, or destruction, gives the saved speeds back.
 */
#include "character_control/animation/clip_animation.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/core/while_alive.h"
#include "foundation/dlog.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/config/animation_name.h"

namespace HeroStateMachines {

namespace AnimationName = Skills::AnimationName;

namespace {

constexpr float CROSSFADE_LENGTH = 0.1f;
constexpr float IDLE_CROSSFADE_LENGTH = 0.2f;

// A failing listener keeps neither the others nor the fighter from going on.
void Tell(const Animation::EndEvent& listeners, AnimationEndReason reason, Tracker tracker) {
  const std::exception_ptr failure = listeners.RaiseToAll(AnimationEndEventArgs{reason, tracker});
  if (failure != nullptr) DLog::LogException(failure);
}

}  // namespace

ClipAnimation::ClipAnimation(Engine::Ref<Engine::ClipPlayer> player)
    : clipPlayer(std::move(player)), idleAnimation(AnimationName::IDLE) {}

// Destroyed in a pause, it would otherwise leave the clips standing at speed 0.
ClipAnimation::~ClipAnimation() { GiveSpeedsBack(); }

// ---- moving ----

void ClipAnimation::PlaySpawn() { PlayTracked(AnimationName::SPAWN, 1, {}, spawnAnimationEndHandler); }

// Changes only the name that the next idle request uses; a clip that is already playing goes on.
void ClipAnimation::RemoveOverriddenIdleAnimation() { idleAnimation = AnimationName::IDLE; }

void ClipAnimation::PlayIdle() {
  // These clips are faded out of at once. Behind anything else that plays, idle waits its turn,
  // and is queued only if it is not waiting already, or repeated calls would pile up copies.
  if (IsPlaying(AnimationName::MOVE) || IsPlaying(AnimationName::FALL_LOOP) ||
      IsPlaying(AnimationName::STUN) || IsPlaying(AnimationName::SHACKLE)) {
    // A negative length means that none is set, so 0 is a valid override. Taking it also clears
    // it: with 0.5 set, this fade lasts 0.5 seconds and the next one 0.2 again.
    const float once = std::exchange(overriddenIdleCrossfadeLength, -1.0f);
    PlayTracked(idleAnimation, 1, {PlayMethod::Crossfade, once >= 0 ? once : IDLE_CROSSFADE_LENGTH});
  } else if (!IsAnythingPlaying()) {
    PlayTracked(idleAnimation, 1, {});
  } else if (!IsAnimationQueued(idleAnimation)) {
    PlayTracked(idleAnimation, 1, {PlayMethod::Queue});
  }
}

void ClipAnimation::QueueIdle() {
  if (!IsAnimationQueued(idleAnimation)) QueueAnimation(idleAnimation);
}

void ClipAnimation::PlayRun(bool reverseAnimation) {
  if (Engine::ClipState* const move = clipPlayer->Find(AnimationName::MOVE)) {
    // A run that starts anew begins at the end of the clip, from where speed -1 can play
    // backwards. One that is already going keeps its place, since this may be asked for again and
    // again.
    if (!move->IsPlaying()) move->SetNormalizedTime(1);
    move->speed = reverseAnimation ? -1 : 1;
  }
  clipPlayer->CrossFade(AnimationName::MOVE, CROSSFADE_LENGTH);
}

void ClipAnimation::PlayDash(float speed) {
  // Stopped first, so that a dash during a dash starts anew instead of fading into itself.
  if (IsPlaying(AnimationName::DASH)) clipPlayer->Stop(AnimationName::DASH);
  if (Engine::ClipState* const dash = clipPlayer->Find(AnimationName::DASH)) dash->speed = speed;
  clipPlayer->CrossFade(AnimationName::DASH, CROSSFADE_LENGTH);
}

// The argument has no effect on how the clip starts.
void ClipAnimation::PlayJump(int) {
  StopIfBeingPlay(AnimationName::JUMP);
  PlayTracked(AnimationName::JUMP, 1, {PlayMethod::Crossfade, CROSSFADE_LENGTH}, jumpAnimationEndHandler);
}

// Shares its end event with the first jump. Plays are kept per clip, so this does not cut the
// first jump's timer short, and its end may still be raised while the second jump plays.
void ClipAnimation::PlayJump2() {
  PlayTracked(AnimationName::JUMP_2, 1, {PlayMethod::Crossfade, CROSSFADE_LENGTH}, jumpAnimationEndHandler);
}

Tracker ClipAnimation::PlayJumpFall() {
  return PlayTracked(AnimationName::JUMP_FALL, 1, {PlayMethod::Crossfade, CROSSFADE_LENGTH},
                     jumpFallAnimationEndHandler);
}

void ClipAnimation::PlayFallLoop() { clipPlayer->CrossFade(AnimationName::FALL_LOOP, CROSSFADE_LENGTH); }
void ClipAnimation::PlayFallIdle() { clipPlayer->Play(AnimationName::FALL_IDLE); }

// ---- attacks and hits ----

void ClipAnimation::PlayAttack(const std::string& name, float speed) {
  StopIfBeingPlay(name);
  PlayTracked(name, speed, {PlayMethod::Crossfade, CROSSFADE_LENGTH});
}

void ClipAnimation::PlayComboAttack1(float speed) { PlayAttack(AnimationName::ATTACK1, speed); }
void ClipAnimation::PlayComboAttack2(float speed) { PlayAttack(AnimationName::ATTACK2, speed); }
void ClipAnimation::PlayComboAttack3(float speed) { PlayAttack(AnimationName::ATTACK3, speed); }
void ClipAnimation::PlayDashAttack1() { PlayAnimation(AnimationName::DASH_ATTACK1, 1, true, false); }
void ClipAnimation::PlayJumpAttack1() { PlayAnimation(AnimationName::JUMP_ATTACK1, 1, true, false); }

void ClipAnimation::PlayStaggerGround() { PlayAnimation(AnimationName::Stagger::SOFT, 1, true, false); }
void ClipAnimation::PlayStaggerAir() { PlayAnimation(AnimationName::Stagger::HARD, 1, true, false); }
// Unlike the attacks and staggers above, a repeated shackle does not stop the clip first.
void ClipAnimation::PlayShackle() { PlayAnimation(AnimationName::SHACKLE, 1, false, false); }

void ClipAnimation::PlayStun() {
  // Only a stagger is faded out of; from anything else the stun starts without a fade.
  const bool isStaggered = IsPlaying(AnimationName::Stagger::SOFT) || IsPlaying(AnimationName::Stagger::HARD);
  PlayTracked(AnimationName::STUN, 1, isStaggered ? Start{PlayMethod::Crossfade, CROSSFADE_LENGTH} : Start{});
}

// ---- any clip ----

void ClipAnimation::PlayAnimation(const std::string& name, float speed, bool stopIfBeingPlayed,
                                  bool stopCurrent) {
  // Checked before anything is stopped, so that an unknown name leaves the current clips playing.
  if (clipPlayer->Find(name) == nullptr) {
    return DLog::LogError(fmt::format("Animation with name '{}' does not exist", name));
  }
  if (stopIfBeingPlayed) StopIfBeingPlay(name);
  if (stopCurrent) Stop();
  PlayTracked(name, speed, {});
}

Tracker ClipAnimation::PlayAnimation(const std::string& name, float speed, PlayMethod playMethod,
                                     float fadeLength, int atFrame) {
  // The fade length counts only for the two crossfading methods, and the frame only for
  // CrossfadeQueued.
  return PlayTracked(name, speed, {playMethod, fadeLength, atFrame});
}

Tracker ClipAnimation::PlayTracked(const std::string& name, float speed, const Start& start) {
  // Static, because the other overload takes its listeners by reference. The play still gets a
  // timer, but its end is told to nobody.
  static const EndEvent nobody;
  return PlayTracked(name, speed, start, nobody);
}

Tracker ClipAnimation::PlayTracked(const std::string& name, float speed, const Start& start,
                                   const EndEvent& listeners) {
  // Counted up even when the clip is missing: the caller then holds a tracker of its own for which
  // no end is ever raised.
  const Tracker tracker(++count);
  Engine::ClipState* const state = clipPlayer->Find(name);
  if (state == nullptr) {
    DLog::LogError(fmt::format("Animation state not found for animation name: '{}'", name));
    return tracker;
  }

  const auto [known, isFirst] = plays.try_emplace(name, Play{tracker, {}});
  Play& play = known->second;
  // Has to come before the new tracker is stored, since it reports the old one. A listener may
  // start other clips meanwhile: inserting into a std::map leaves the reference to this play
  // valid.
  if (!isFirst) ForceStop(play, *state, listeners);
  play.tracker = tracker;
  // Those who listen now hear of the end, and nobody who joins later.
  const auto end = [tracker, heard = listeners] { Tell(heard, AnimationEndReason::EndOfLifeCycle, tracker); };
  // A clip of 1.2 seconds at speed 1.5 ends after 0.8 seconds.
  play.end = Engine::Timers::Current().Start(state->Length() / speed, Engine::WhileAlive(this, end));

  // Set only now, because ForceStop may have put the speed back to 1.
  state->speed = speed;
  Begin(*state, speed, start);
  return tracker;
}

void ClipAnimation::ForceStop(Play& play, Engine::ClipState& state, const EndEvent& listeners) {
  // A timer that has run out has already told of its end, and one play must not end twice.
  if (play.end.IsOver()) return;
  if (!listeners.IsEmpty()) {
    state.speed = 1;
    Tell(listeners, AnimationEndReason::ForceStop, play.tracker);
  }
  // Keeps the old play from also reporting the end of its life cycle later.
  play.end.Kill();
}

void ClipAnimation::Begin(Engine::ClipState& state, float speed, const Start& start) {
  switch (start.method) {
    case PlayMethod::Play:
      return clipPlayer->Play(state.Name());
    case PlayMethod::ForcePlay:
      // Stops whatever is playing, not just this clip.
      clipPlayer->Stop();
      return clipPlayer->Play(state.Name());
    case PlayMethod::Crossfade:
      return clipPlayer->CrossFade(state.Name(), start.fadeLength);
    case PlayMethod::Queue:
      clipPlayer->Queue(state.Name());
      return;
    case PlayMethod::CrossfadeQueued:
      Engine::ClipState& copy = *clipPlayer->CrossFadeCopy(state.Name(), start.fadeLength);
      // The copy is a state of its own, so time and speed are set on it and not on the original.
      // Frames count at 30 a second: frame 15 starts it at 0.5 seconds.
      copy.time = FrameAndSecondsConverter::_30Fps.FramesToSeconds(start.atFrame);
      copy.speed = speed;
  }
}

void ClipAnimation::QueueAnimation(const std::string& name) { QueueAnimation(name, 0); }

void ClipAnimation::QueueAnimation(const std::string& name, float fadeLength) {
  Engine::ClipState* const copy = clipPlayer->Queue(name, fadeLength);
  if (copy == nullptr) return;
  // In a pause the copy is held as the clip is, and has to go on with it.
  const Engine::ClipState* const original = clipPlayer->Find(name);
  const auto held = std::ranges::find_if(speedsBeforePause,
                                         [&](const auto& saved) { return saved.first.Get() == original; });
  // Outside a pause the list is empty and nothing is added. If the clip was saved at speed 1.5,
  // its copy also goes on at 1.5 after the pause.
  if (held != speedsBeforePause.end()) speedsBeforePause.emplace_back(*copy, held->second);
}

void ClipAnimation::JumpToFrame(int frame) {
  for (const auto& state : clipPlayer->States()) {
    // Moves every clip that is playing, so during a crossfade both sides land on the same frame.
    if (state->IsPlaying()) state->time = FrameAndSecondsConverter::_30Fps.FramesToSeconds(frame);
  }
}

void ClipAnimation::Stop() { clipPlayer->Stop(); }

void ClipAnimation::StopIfBeingPlay(const std::string& name) {
  if (IsPlaying(name)) clipPlayer->Stop(name);
}

// ---- pauses ----

void ClipAnimation::PauseAnimation() {
  // Pauses nest, and only the first one saves speeds: a second pass would save the zeros as if
  // they were the real ones.
  if (++pauseCount > 1) return;
  for (const auto& state : clipPlayer->States())
    speedsBeforePause.emplace_back(*state, std::exchange(state->speed, 0.0f));
  // Otherwise ends would be raised while the clips stand still.
  for (const auto& [name, play] : plays) play.end.Pause();
}

void ClipAnimation::UnpauseAnimation() {
  // An unpause without a pause is ignored, so the count never falls below zero. After two pauses
  // only the second unpause sets things going.
  if (pauseCount == 0 || --pauseCount > 0) return;
  GiveSpeedsBack();
  for (const auto& [name, play] : plays) play.end.Resume();
}

void ClipAnimation::GiveSpeedsBack() {
  for (const auto& [state, speed] : speedsBeforePause) {
    // A state may have gone since the pause, queued copies among them.
    if (state) state->speed = speed;
  }
  // Emptied so that a later call, such as the destructor's, does not write old speeds over newer
  // ones.
  speedsBeforePause.clear();
}

// ---- questions ----

bool ClipAnimation::IsPlaying(const std::string& name) const { return clipPlayer->IsPlaying(name); }
bool ClipAnimation::IsIdlePlaying() const {
  return IsPlaying(AnimationName::IDLE) || IsPlaying(idleAnimation);
}

bool ClipAnimation::IsAnythingPlaying() const {
  const auto& states = clipPlayer->States();
  return std::any_of(states.begin(), states.end(), [](const auto& state) { return state->IsPlaying(); });
}

bool ClipAnimation::IsAnimationQueued(std::string_view name) const {
  const auto& states = clipPlayer->States();
  // Compares the name of the clip and not that of the state, as a waiting copy is a separate
  // state.
  return std::any_of(states.begin(), states.end(),
                     [name](const auto& state) { return state->IsWaiting() && state->ClipName() == name; });
}

std::vector<std::string> ClipAnimation::CurrentAnimationNames() const {
  std::vector<std::string> names;
  for (const auto& state : clipPlayer->States()) {
    if (state->IsPlaying()) names.push_back(state->Name());
  }
  return names;
}

float ClipAnimation::Duration(const std::string& name) const {
  // The length at normal speed, whatever speed the clip is playing at. An unknown name throws
  // here, while the play methods only log it.
  if (const Engine::ClipState* const state = clipPlayer->Find(name)) return state->Length();
  throw Engine::KeyNotFoundException(fmt::format("Animation with name '{}' does not exist", name));
}

}  // namespace HeroStateMachines
