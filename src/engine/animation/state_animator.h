#pragma once

#include "engine/animation/joints.h"
#include "engine/animation/named_clips.h"

namespace Engine {

// Plays one named state at a time on each of its layers and moves the joints below its object: what the
// layers do adds up.
//
//   "Engine.StateAnimator": { "layers": [{ "Spawn": "Clips/Orb/Spawn", "Fadeout": "Clips/Shrink" }] }
//
// For effects; figures that fade from clip to clip have a ClipPlayer. It runs in the same place of the frame.
class StateAnimator final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.StateAnimator";

  // From the beginning, or from a part of the state's length. A name that the layer doesn't know is an error
  // in the log, and what plays goes on.
  void Play(std::string_view name, std::size_t layer = 0, float from = 0);

  // How often the layer's state has run through: at least 1 once all of it was seen. Also for a layer on
  // which nothing plays, as there is nothing left to wait for.
  float NormalizedTime(std::size_t layer = 0) const;

  void Fields(FieldList& fields) override;
  void Animate() override;

 private:
  struct Layer {
    ModelClip state;  // without a clip before the first play
    float time = 0;
    bool isNew = false;
  };

  std::vector<NamedClips> states;  // by layer
  std::vector<Layer> layers;
  Joints joints;
};

}  // namespace Engine
