#include "engine/effects/spring_bone.h"

#include "engine/core/clock.h"
#include "engine/math/rotation.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_object.h"

namespace Engine {
namespace {

constexpr float LONGEST_STEP = 1.0f / 30;  // a longer one would swing it up instead of bringing it to rest

}  // namespace

void SpringBone::OnEnabled() {
  pose = bent = Object().transform.LocalRotation();
  place = Object().transform.ToWorld(end);
  velocity = glm::vec3(0);
}

void SpringBone::OnDisabled() {
  Transform& joint = Object().transform;
  if (joint.LocalRotation() == bent) joint.SetLocalRotation(pose);
}

void SpringBone::LateUpdate() {
  Transform& joint = Object().transform;
  if (joint.LocalRotation() != bent) pose = joint.LocalRotation();  // a clip has posed it since
  joint.SetLocalRotation(pose);

  const float seconds = std::min(Clock::Current().DeltaTime(), LONGEST_STEP);
  const glm::vec3 pull = (joint.ToWorld(end) - place) * stiffness - gravity * UP;
  velocity += (pull - velocity * damping) * seconds;
  place += velocity * seconds;

  joint.SetLocalRotation(pose * RotationBetween(end, joint.ToLocal(place)));
  bent = joint.LocalRotation();
  place = joint.ToWorld(end);  // it turns, but doesn't grow
}

void SpringBone::Fields(FieldList& fields) {
  fields("end", end);
  fields("stiffness", stiffness);
  fields("damping", damping);
  fields("gravity", gravity);
}

}  // namespace Engine
