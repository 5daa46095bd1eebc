#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

#include "engine/resources/resource_field.h"

namespace Engine {

// How a joint differs from the way its model was made.
struct JointPose {
  glm::vec3 place{0, 0, 0};
  glm::quat turn{1, 0, 0, 0};
  glm::vec3 scale{1, 1, 1};
};

// What a clip does with one joint: a value for each frame and one for the end, or none for what it leaves
// alone.
struct ClipTrack {
  std::string joint;
  std::vector<glm::vec3> places;
  std::vector<glm::quat> turns;
  std::vector<glm::vec3> scales;
};

// A movement of a figure's joints, out of a ".clip" file:
//
//   {
//     "length": 24,
//     "loops": true,
//     "joints": {
//       "Hips": { "place": { "0": { "y": 0 }, "12": { "y": -0.04 } } },
//       "ArmLeft": { "turn": { "0": 15, "12": -15 } }
//     }
//   }
//
// Frames are counted at 30 a second. Each key says how the joint differs at that frame from the way the model
// was made, so that one clip fits figures of many builds, and what it doesn't mention stays as made:
//   place  moved by x, y and z, along the parent's axes
//   turn   turned by degrees; a plain number is one about z, in the plane of the picture
//   scale  times its size; a plain number counts for all axes
// Between keys the joint moves smoothly and never beyond them. A clip that loops finds its way back to its
// first keys by itself.
class Clip final : public Resource {
 public:
  static constexpr int FRAMES_PER_SECOND = 30;

  static std::shared_ptr<Clip> Read(const std::string& content);

  int FrameCount() const { return frameCount; }
  float Length() const { return static_cast<float>(frameCount) / FRAMES_PER_SECOND; }  // in seconds
  bool Loops() const { return loops; }
  const std::vector<ClipTrack>& Tracks() const { return tracks; }

 private:
  Clip() = default;

  int frameCount = 0;
  bool loops = false;
  std::vector<ClipTrack> tracks;
};

template <>
struct Mapping<std::shared_ptr<Clip>> : ResourceField<Clip> {};

}  // namespace Engine
