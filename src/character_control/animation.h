#pragma once

#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/core/exception.h"
#include "foundation/text/enum_names.h"

namespace HeroStateMachines {

// How a clip starts.
enum class PlayMethod {
  Play,            // instead of the others of its layer
  ForcePlay,       // instead of all others
  Crossfade,       // while the others fade out
  Queue,           // when the others have ended
  CrossfadeQueued  // as a copy that fades in now, from a given frame
};

// One play of a clip: each has an id of its own.
class Tracker {
 public:
  explicit Tracker(int playId) : id(playId) {}
  int Id() const { return id; }
  bool operator==(const Tracker&) const = default;

 private:
  int id;
};

enum class AnimationEndReason {
  EndOfLifeCycle,  // played to its end
  ForceStop        // started again before
};

struct AnimationEndEventArgs {
  AnimationEndReason reason;
  Tracker tracker;
};

// Plays a fighter's clips by name. Fades are in seconds, frames are 30 a second. A clip that the model
// doesn't have is an error in the log, and plays nothing.
class Animation {
 public:
  using EndEvent = Engine::Event<const AnimationEndEventArgs&>;

  virtual ~Animation() = default;

  // What the states of a fighter look like.
  virtual void PlaySpawn() = 0;
  virtual void PlayIdle() = 0;   // fades in from running, falling and stuns, else waits for what plays
  virtual void QueueIdle() = 0;  // once
  virtual void PlayRun(bool reverseAnimation) = 0;
  virtual void PlayDash(float speed) = 0;
  virtual void PlayJump(int skippedFrames) = 0;
  virtual void PlayJump2() = 0;
  virtual Tracker PlayJumpFall() = 0;
  virtual void PlayFallLoop() = 0;
  virtual void PlayFallIdle() = 0;
  virtual void PlayDie() = 0;

  // Attacks.
  virtual void PlayComboAttack1(float speed) = 0;
  virtual void PlayComboAttack2(float speed) = 0;
  virtual void PlayComboAttack3(float speed) = 0;
  virtual void PlayDashAttack1() = 0;
  virtual void PlayJumpAttack1() = 0;

  // What hits do.
  virtual void PlayStaggerGround() = 0;
  virtual void PlayStaggerAir() = 0;
  virtual void PlayStun() = 0;
  virtual void PlayShackle() = 0;

  // Ends of the plays above.
  virtual EndEvent& SpawnAnimationEndHandler() = 0;
  virtual EndEvent& JumpAnimationEndHandler() = 0;
  virtual EndEvent& JumpFallAnimationEndHandler() = 0;

  // Any clip.
  virtual void PlayAnimation(const std::string& name, float speed, bool stopIfBeingPlayed,
                             bool stopCurrent) = 0;
  virtual Tracker PlayAnimation(const std::string& name, float speed, PlayMethod playMethod, float fadeLength,
                                int atFrame) = 0;
  virtual void QueueAnimation(const std::string& name) = 0;
  virtual void QueueAnimation(const std::string& name, float fadeLength) = 0;
  virtual void JumpToFrame(int frame) = 0;  // all that play
  virtual void Stop() = 0;                  // all

  // Pauses count: it goes on when every one has been undone.
  virtual void PauseAnimation() = 0;
  virtual void UnpauseAnimation() = 0;

  virtual bool IsPlaying(const std::string& name) const = 0;
  virtual bool IsIdlePlaying() const = 0;
  virtual std::vector<std::string> CurrentAnimationNames() const = 0;
  virtual float Duration(const std::string& name) const = 0;  // at speed 1

  virtual void Update(float deltaTime) = 0;  // in the fighter's own time

  // Data may ask for it by name, but no animation offers it.
  virtual void PlayJumpAttack2() { throw Engine::NotImplementedException("PlayJumpAttack2"); }
};

}  // namespace HeroStateMachines

template <>
inline constexpr std::pair<HeroStateMachines::PlayMethod, std::string_view>
    ENUM_NAMES<HeroStateMachines::PlayMethod>[] = {
        {HeroStateMachines::PlayMethod::Play, "Play"},
        {HeroStateMachines::PlayMethod::ForcePlay, "ForcePlay"},
        {HeroStateMachines::PlayMethod::Crossfade, "Crossfade"},
        {HeroStateMachines::PlayMethod::Queue, "Queue"},
        {HeroStateMachines::PlayMethod::CrossfadeQueued, "CrossfadeQueued"},
};
