#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "character_control/animation.h"
#include "engine/animation/clip_player.h"
#include "engine/tasks/timers.h"

namespace HeroStateMachines {

// Plays clips on a model's clip player. When a play ends is counted from the moment at which it was asked
// for, whatever becomes of the clip: once its length has passed at the speed of then, or when the same clip
// is played again. Made with make_shared.
class ClipAnimation final : public Animation, public std::enable_shared_from_this<ClipAnimation> {
 public:
  explicit ClipAnimation(Engine::Ref<Engine::ClipPlayer> clipPlayer);
  ~ClipAnimation() override;  // the model may serve somebody else next

  // Another clip to stand idle with, and how long the next fade into it takes.
  void OverrideIdleAnimation(std::string name) { idleAnimation = std::move(name); }
  void RemoveOverriddenIdleAnimation();
  void OverrideIdleCrossfadeLengthOnce(float seconds) { overriddenIdleCrossfadeLength = seconds; }
  const std::string& FindIdleAnimationName() const { return idleAnimation; }
  bool IsAnimationQueued(std::string_view name) const;

  void PlaySpawn() override;
  void PlayIdle() override;
  void QueueIdle() override;
  void PlayRun(bool reverseAnimation) override;
  void PlayDash(float speed) override;
  void PlayJump(int skippedFrames) override;
  void PlayJump2() override;
  Tracker PlayJumpFall() override;
  void PlayFallLoop() override;
  void PlayFallIdle() override;
  void PlayDie() override {}  // the skill that a death casts has its own clip

  void PlayComboAttack1(float speed) override;
  void PlayComboAttack2(float speed) override;
  void PlayComboAttack3(float speed) override;
  void PlayDashAttack1() override;
  void PlayJumpAttack1() override;

  void PlayStaggerGround() override;
  void PlayStaggerAir() override;
  void PlayStun() override;
  void PlayShackle() override;

  EndEvent& SpawnAnimationEndHandler() override { return spawnAnimationEndHandler; }
  EndEvent& JumpAnimationEndHandler() override { return jumpAnimationEndHandler; }
  EndEvent& JumpFallAnimationEndHandler() override { return jumpFallAnimationEndHandler; }

  void PlayAnimation(const std::string& name, float speed, bool stopIfBeingPlayed, bool stopCurrent) override;
  Tracker PlayAnimation(const std::string& name, float speed, PlayMethod playMethod, float fadeLength,
                        int atFrame) override;
  void QueueAnimation(const std::string& name) override;
  void QueueAnimation(const std::string& name, float fadeLength) override;
  void JumpToFrame(int frame) override;
  void Stop() override;

  void PauseAnimation() override;
  void UnpauseAnimation() override;

  bool IsPlaying(const std::string& name) const override;
  bool IsIdlePlaying() const override;
  std::vector<std::string> CurrentAnimationNames() const override;
  float Duration(const std::string& name) const override;

  void Update(float) override {}  // the clip player has its own place in the frame

 private:
  // How a clip starts.
  struct Start {
    PlayMethod method = PlayMethod::Play;
    float fadeLength = 0;
    int atFrame = 0;
  };
  // The latest play of one clip.
  struct Play {
    Tracker tracker;
    Engine::TimerHandle end;
  };

  Tracker PlayTracked(const std::string& name, float speed, const Start& start, const EndEvent& listeners);
  Tracker PlayTracked(const std::string& name, float speed, const Start& start);  // nobody listens
  void ForceStop(Play& play, Engine::ClipState& state, const EndEvent& listeners);
  void Begin(Engine::ClipState& state, float speed, const Start& start);
  void PlayAttack(const std::string& name, float speed);
  void StopIfBeingPlay(const std::string& name);
  void GiveSpeedsBack();
  bool IsAnythingPlaying() const;

  Engine::Ref<Engine::ClipPlayer> clipPlayer;
  std::string idleAnimation;
  float overriddenIdleCrossfadeLength = -1;
  int count = 0;  // of trackers handed out
  std::map<std::string, Play, std::less<>> plays;

  int pauseCount = 0;
  std::vector<std::pair<Engine::Ref<Engine::ClipState>, float>> speedsBeforePause;

  EndEvent spawnAnimationEndHandler;
  EndEvent jumpAnimationEndHandler;
  EndEvent jumpFallAnimationEndHandler;
};

}  // namespace HeroStateMachines
