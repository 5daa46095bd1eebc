/*
 * Bends a chain of bones so that its end reaches a target. LateUpdate copies the bones' positions
 * and measures the lengths between them, Reach solves on those bare points, and Turn then rotates
 * the real bones to match. The bones must be listed from the root outwards. A RotationLimit on a
 * bone has the last word, so the end may stop short of the target.
 */
#include "engine/effects/limb_solver.h"

#include <cmath>
#include <numeric>

#include "engine/math/rotation.h"
#include "engine/scene/field_list.h"

namespace Engine {
namespace {

constexpr int ROUNDS = 20;
constexpr float CLOSE_ENOUGH = 1e-3f;
constexpr float SLIGHTLY = 0.02f;

glm::vec3 DirectionTo(const glm::vec3& from, const glm::vec3& to) {
  const glm::vec3 way = to - from;
  const float length = glm::length(way);
  // Two points in one place have no direction; any unit vector will do, while dividing by 0 would
  // spread NaN through the limb.
  return length > 0 ? way / length : RIGHT;
}

}  // namespace

void RotationLimit::OnCreated() { rest = Object().transform.LocalRotation(); }

// Measures how far the axis has swung from its direction at rest and turns it back to the edge if
// that is too far. A twist about the axis itself isn't limited, as it leaves the direction alone.
void RotationLimit::Apply() {
  Transform& transform = Object().transform;
  const glm::vec3 atRest = rest * glm::normalize(axis);
  const glm::vec3 bent = transform.LocalRotation() * glm::normalize(axis);
  const float angle = std::acos(std::clamp(glm::dot(atRest, bent), -1.0f, 1.0f));
  const float most = glm::radians(degrees);
  if (angle <= most) return;
  const glm::quat whole = RotationBetween(atRest, bent);
  // With a limit of 30 degrees and a swing of 40, this goes 0.75 of the way from rest.
  const glm::vec3 allowed = glm::slerp(glm::quat(1, 0, 0, 0), whole, most / angle) * atRest;
  transform.SetLocalRotation(RotationBetween(bent, allowed) * transform.LocalRotation());
}

void RotationLimit::Fields(FieldList& fields) {
  fields("axis", axis);
  fields("degrees", degrees);
}

void LimbSolver::LateUpdate() {
  places.clear();
  for (const Ref<SceneObject>& bone : bones) places.push_back(bone->transform.Position());
  if (places.size() < 2) return;
  lengths.clear();
  for (std::size_t i = 1; i < places.size(); ++i) {
    lengths.push_back(glm::distance(places[i - 1], places[i]));
  }
  Reach();
  Turn();
}

void LimbSolver::Reach() {
  const float length = std::accumulate(lengths.begin(), lengths.end(), 0.0f);
  // Out of reach, the limb is stretched straight at the target. Two bones of length 1 and a target
  // 3 away put the joints at 1 and 2.
  if (glm::distance(places.front(), target) >= length) {
    const glm::vec3 direction = DirectionTo(places.front(), target);
    for (std::size_t i = 1; i < places.size(); ++i) places[i] = places[i - 1] + direction * lengths[i - 1];
  } else if (glm::distance(places.back(), target) > CLOSE_ENOUGH) {
    BendTowardsTarget();
  }
}

// Drags the limb by its end to the target, then by its root back to where that is fixed, until both fit.
void LimbSolver::BendTowardsTarget() {
  const std::size_t last = places.size() - 1;
  const glm::vec3 root = places.front();
  // A straight limb wouldn't know to which side to bend.
  const glm::vec3 way = places.back() - root;
  for (std::size_t i = 1; i < last; ++i) places[i] += glm::vec3(-way.y, way.x, 0) * SLIGHTLY;

  for (int round = 0; round < ROUNDS && glm::distance(places.back(), target) > CLOSE_ENOUGH; ++round) {
    places.back() = target;
    // Tests before it counts down, because an unsigned index can't go below 0.
    for (std::size_t i = last; i-- > 0;) {
      places[i] = places[i + 1] + DirectionTo(places[i + 1], places[i]) * lengths[i];
    }
    // The pass from the root comes last, so the root and the lengths hold even when the rounds run
    // out; what error is left is at the end.
    places.front() = root;
    for (std::size_t i = 1; i <= last; ++i) {
      places[i] = places[i - 1] + DirectionTo(places[i - 1], places[i]) * lengths[i - 1];
    }
  }
}

// In each joint's own space, so that it works on a mirrored model too.
void LimbSolver::Turn() {
  // From the root outwards, since turning a joint carries all bones below it along. The next
  // bone's position is therefore read afresh for each joint, after the limits above it have been
  // applied.
  for (std::size_t i = 0; i + 1 < places.size(); ++i) {
    Transform& joint = bones[i]->transform;
    const glm::vec3 now = joint.ToLocal(bones[i + 1]->transform.Position());
    joint.SetLocalRotation(joint.LocalRotation() * RotationBetween(now, joint.ToLocal(places[i + 1])));
    if (RotationLimit* const limit = bones[i]->Find<RotationLimit>()) limit->Apply();
  }
}

void LimbSolver::Fields(FieldList& fields) {
  fields("bones", bones);
  fields("target", target);
}

}  // namespace Engine
