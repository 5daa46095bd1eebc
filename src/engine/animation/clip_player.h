#pragma once

#include "engine/animation/clip_state.h"
#include "engine/animation/named_clips.h"

namespace Engine {

// Moves the joints below its object, each frame between the updates and the late updates, on scaled time.
//
//   "Engine.ClipPlayer": { "clips": { "Idle": "Clips/Human/Idle", "Attack1": "Clips/Knight/Slash" } }
//
// A clip starts at its state's time, which is 0 unless somebody has set it, and is seen there first. One that
// doesn't loop stops by itself; the joints then stay as it left them. A name that it doesn't know is an error
// in the log. Copy figures from their template: a copy of one in the midst of a clip takes that pose for its
// own.
class ClipPlayer final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.ClipPlayer";

  // In the order of the file; the copies for queued plays last.
  const std::vector<std::unique_ptr<ClipState>>& States();
  ClipState* Find(std::string_view name);

  // What the queued copies play counts too.
  bool IsPlaying(std::string_view name) const;

  // In place of whatever plays or waits. A clip that plays already goes on.
  void Play(std::string_view name) { CrossFade(name, 0); }
  void CrossFade(std::string_view name, float seconds);
  // From the beginning in a state of its own, so that a clip can fade over into itself.
  ClipState* CrossFadeCopy(std::string_view name, float seconds);

  // In a state of its own named "<clip> - Queued", once everything that plays or was queued before has ended.
  // It takes the speed that the clip has now.
  ClipState* Queue(std::string_view name, float fadeSeconds = 0);

  // Playing and queued ones.
  void Stop();
  void Stop(std::string_view name);

  void Fields(FieldList& fields) override;
  void Animate() override;

 private:
  ClipState* Known(std::string_view name);
  ClipState& AddCopy(const ClipState& original);
  void Begin(ClipState& state, float fadeSeconds);
  void End(ClipState& state);
  void StartNext();
  void DropQueue();
  void Advance(float seconds);
  void Fade(float seconds);
  void EndFade();
  void ShowPose();

  NamedClips clips;
  bool isReady = false;
  std::vector<std::unique_ptr<ClipState>> states;
  std::vector<ClipState*> playing;

  ClipState* lead = nullptr;  // the one that stays when the others have faded out
  float fadeLeft = 0;

  Joints joints;
  std::vector<JointPose> left;  // what the last to end left behind, for the next to fade from
};

}  // namespace Engine
