/*
 * Adds up weighted poses for one model's joints and writes the sum to their transforms. Bind turns
 * the joint names of a clip into indices that count in joints and pose alike, shared by all clips
 * bound here. A frame then takes Begin, the Adds and Show, in that order.
 */
#include "engine/animation/joints.h"

namespace Engine {
namespace {

const JointPose unmoved;

// Turn and scale are added as differences from unmoved, so weight that is missing counts as the
// model as made: a scale of 2 at weight 0.5 gives 1.5.
void AddPose(JointPose& sum, const JointPose& pose, float weight) {
  // Of the two quaternions of a turn the one nearer to none at all, so that two clips never cancel out.
  const glm::quat turn = pose.turn.w < 0 ? -pose.turn : pose.turn;
  sum.place += weight * pose.place;
  sum.turn = sum.turn + weight * (turn - unmoved.turn);
  sum.scale += weight * (pose.scale - unmoved.scale);
}

template <class T>
void Sample(const std::vector<T>& frames, std::size_t frame, float part, T& value) {
  // Reads the frame after as well, so a track that isn't empty needs one value more than the clip
  // has frames.
  if (!frames.empty()) value = frames[frame] * (1 - part) + frames[frame + 1] * part;
}

}  // namespace

ModelClip Joints::Bind(const SceneObject& model, std::shared_ptr<const Clip> clip) {
  ModelClip bound{std::move(clip), {}};
  for (const ClipTrack& track : bound.clip->Tracks()) {
    if (const auto joint = Find(model, track.joint)) bound.parts.push_back({&track, *joint});
  }
  return bound;
}

std::optional<std::size_t> Joints::Find(const SceneObject& model, const std::string& name) {
  // Clips that move the same joint have to share one entry, or Show would set its transform twice
  // and only the later would count.
  const auto known = std::find_if(joints.begin(), joints.end(), [&](const Joint& joint) {
    return joint.object && joint.object->name == name;
  });
  if (known != joints.end()) return known - joints.begin();
  SceneObject* const object = model.FindDescendant(name);
  if (object == nullptr) return std::nullopt;
  const Transform& made = object->transform;
  joints.push_back({*object, {made.LocalPosition(), made.LocalRotation(), made.LocalScale()}});
  pose.emplace_back();
  return joints.size() - 1;
}

void Joints::Begin() { std::fill(pose.begin(), pose.end(), unmoved); }

void Joints::Add(const ModelClip& clip, float time, float weight) {
  const int last = clip.clip->FrameCount();
  const float exact = time > 0 ? std::min(time * Clip::FRAMES_PER_SECOND, static_cast<float>(last)) : 0;
  // Stops one short of the end, so that frame + 1 exists: at 0.8 s of 24 frames, exact is 24,
  // frame 23 and part 1, which gives the end value.
  const int frame = std::min(static_cast<int>(exact), last - 1);
  const float part = exact - static_cast<float>(frame);
  for (const auto& [track, joint] : clip.parts) {
    JointPose moved;
    Sample(track->places, frame, part, moved.place);
    Sample(track->turns, frame, part, moved.turn);
    Sample(track->scales, frame, part, moved.scale);
    AddPose(pose[joint], moved, weight);
  }
}

void Joints::Add(const std::vector<JointPose>& earlier, float weight) {
  for (std::size_t i = 0; i < earlier.size(); ++i) AddPose(pose[i], earlier[i], weight);
}

void Joints::Show() const {
  for (std::size_t i = 0; i < joints.size(); ++i) {
    SceneObject* const object = joints[i].object.Get();
    if (object == nullptr) continue;
    const JointPose& made = joints[i].made;
    object->transform.SetLocalPosition(made.place + pose[i].place);
    object->transform.SetLocalRotation(made.turn * pose[i].turn);
    object->transform.SetLocalScale(made.scale * pose[i].scale);
  }
}

}  // namespace Engine
