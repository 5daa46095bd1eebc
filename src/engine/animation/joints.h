#pragma once

#include <optional>

#include "engine/animation/clip.h"
#include "engine/scene/scene_object.h"

namespace Engine {

// A clip on a certain model: its tracks, each with the joint that it moves there.
struct ModelClip {
  struct Part {
    const ClipTrack* track;
    std::size_t joint;
  };

  std::shared_ptr<const Clip> clip;
  std::vector<Part> parts;
};

// The joints of one model that its clips move. Each frame's pose begins with the model as it was made, and
// what is added to it counts by weight.
class Joints {
 public:
  // Looks the clip's joints up by name below the model; it may lack some. A joint counts as made the way it
  // stands when the first clip asks for it.
  ModelClip Bind(const SceneObject& model, std::shared_ptr<const Clip> clip);

  void Begin();
  void Add(const ModelClip& clip, float time, float weight);  // time in seconds, held at the clip's ends
  void Add(const std::vector<JointPose>& earlier, float weight);
  void Show() const;  // moves the joints

  const std::vector<JointPose>& Pose() const { return pose; }

 private:
  struct Joint {
    Ref<SceneObject> object;
    JointPose made;
  };
  std::optional<std::size_t> Find(const SceneObject& model, const std::string& name);

  std::vector<Joint> joints;
  std::vector<JointPose> pose;  // in the same order
};

}  // namespace Engine
