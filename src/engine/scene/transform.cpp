/*
 * Keeps position, rotation and scale relative to the parent and works out world values by walking
 * up the parents. The world setters turn the wanted value into a relative one and pass it to the
 * local setters, which also note the change, so that LastChange can tell whether something in the
 * chain was set.
 */
#include "engine/scene/transform.h"

#include "engine/math/rotation.h"

namespace Engine {
namespace {

// An axis that is scaled to nothing has no way back; its own zero is as good as any.
glm::vec3 Unscaled(const glm::vec3& value, const glm::vec3& scale) {
  const auto divide = [](float a, float b) { return b == 0 ? 0 : a / b; };
  return {divide(value.x, scale.x), divide(value.y, scale.y), divide(value.z, scale.z)};
}

}  // namespace

void Transform::SetLocalPosition(const glm::vec3& position) {
  localPosition = position;
  NoteChange();
}

void Transform::SetLocalRotation(const glm::quat& rotation) {
  // Turning a vector by localRotation, as ToWorld does, is right for unit length only.
  localRotation = glm::normalize(rotation);
  NoteChange();
}

void Transform::SetLocalScale(const glm::vec3& scale) {
  localScale = scale;
  NoteChange();
}

glm::vec3 Transform::Position() const {
  return parent == nullptr ? localPosition : parent->ToWorld(localPosition);
}

void Transform::SetPosition(const glm::vec3& position) {
  SetLocalPosition(parent == nullptr ? position : parent->ToLocal(position));
}

glm::quat Transform::Rotation() const {
  return parent == nullptr ? localRotation : glm::normalize(parent->Rotation() * localRotation);
}

void Transform::SetRotation(const glm::quat& rotation) {
  // World is parent times local, so the parent's inverse has to stand on the left.
  SetLocalRotation(parent == nullptr ? rotation : glm::inverse(parent->Rotation()) * rotation);
}

glm::vec3 Transform::Scale() const { return parent == nullptr ? localScale : parent->Scale() * localScale; }

void Transform::SetScale(const glm::vec3& scale) {
  SetLocalScale(parent == nullptr ? scale : Unscaled(scale, parent->Scale()));
}

glm::vec3 Transform::Right() const { return Rotation() * RIGHT; }
// Replaces the whole rotation; the former one has no influence on the result.
void Transform::SetRight(const glm::vec3& direction) { SetRotation(RotationBetween(RIGHT, direction)); }
glm::vec3 Transform::Up() const { return Rotation() * UP; }
void Transform::SetUp(const glm::vec3& direction) { SetRotation(RotationBetween(UP, direction)); }
glm::vec3 Transform::Forward() const { return Rotation() * FORWARD; }
void Transform::SetForward(const glm::vec3& direction) { SetRotation(LookRotation(direction)); }

// Scales, turns, then moves: unturned, at x 10 with scale 2, a point at x 1 comes to 12. ToLocal
// undoes these steps in reverse, beginning with the outermost parent.
glm::vec3 Transform::ToWorld(const glm::vec3& point) const {
  const glm::vec3 outside = localPosition + localRotation * (localScale * point);
  return parent == nullptr ? outside : parent->ToWorld(outside);
}

glm::vec3 Transform::ToLocal(const glm::vec3& point) const {
  const glm::vec3 outside = parent == nullptr ? point : parent->ToLocal(point);
  return Unscaled(glm::inverse(localRotation) * (outside - localPosition), localScale);
}

void Transform::SetParent(const Transform* newParent) {
  parent = newParent;
  NoteChange();
}

// One count for all, so that the latest of a chain tells whether anything in it has changed.
void Transform::NoteChange() {
  static std::uint64_t count = 0;
  lastChange = ++count;
}

// With separate counts, a parent going from 2 to 3 would hide behind a child at 5; the shared
// count gives the parent at least 6.
std::uint64_t Transform::LastChange() const {
  return parent == nullptr ? lastChange : std::max(lastChange, parent->LastChange());
}

}  // namespace Engine
