#pragma once

#include "engine/animation/joints.h"

namespace Engine {

// One entry in a clip player's list: a clip and how far it has come. Hold a Ref: the copies that are made for
// queued plays end.
class ClipState final : public Tracked {
 public:
  ClipState(std::string stateName, std::string playedClip, std::shared_ptr<const ModelClip> modelClip)
      : name(std::move(stateName)), clipName(std::move(playedClip)), clip(std::move(modelClip)) {}

  const std::string& Name() const { return name; }
  const std::string& ClipName() const { return clipName; }  // the same, but for a queued copy
  float Length() const { return clip->clip->Length(); }     // in seconds, at speed 1
  bool Loops() const { return clip->clip->Loops(); }

  // Also while it fades out, and at speed 0. Not while it waits in the queue.
  bool IsPlaying() const { return isPlaying; }
  bool IsWaiting() const { return isQueued && !isPlaying; }

  float speed = 1;  // negative runs backwards, 0 holds
  float time = 0;   // in seconds; of a clip that loops, since the round began
  float NormalizedTime() const { return time / Length(); }
  void SetNormalizedTime(float part) { time = part * Length(); }

 private:
  friend class ClipPlayer;

  bool Answers(std::string_view wanted) const { return name == wanted || clipName == wanted; }
  bool HasEnded() const;
  void Advance(float seconds);

  std::string name;
  std::string clipName;
  std::shared_ptr<const ModelClip> clip;
  float weight = 0;  // its share of the pose
  float fade = 0;    // of a queued copy: how long it will fade in
  bool isPlaying = false;
  bool isNew = false;  // has yet to be seen where it starts
  bool isQueued = false;
};

}  // namespace Engine
