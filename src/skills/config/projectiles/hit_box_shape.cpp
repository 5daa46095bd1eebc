/*
 * Names the fields of each hit box shape to a MemberList, frame and shape first, and works out
 * when a box becomes active and where a rectangle's middle lies. The other shapes store their
 * position ready for use.
 */
#include "skills/config/projectiles/hit_box_shape.h"

#include "engine/json/member_list.h"
#include "foundation/time/frame_and_seconds_converter.h"

namespace Skills {

HitBoxShape::HitBoxShape(ShapeType type) : shape(type) {}

void HitBoxShape::Members(Engine::MemberList& members) {
  members("frame", frame);
  members("shape", shape);
}

ShapeType HitBoxShape::ShowShapeType() const { return ParseEnum<ShapeType>(shape); }

// A higher scaleTime brings the box forward: at 30 frames a second, frame 15 comes at 0.5 s with
// scaleTime 1 and at 0.25 s with 2.
float HitBoxShape::ShowAppearTimeInSeconds() const {
  return FrameAndSecondsConverter::_30Fps.FloatFramesToSeconds(frame) / scaleTime;
}

void BoxShape::Members(Engine::MemberList& members) {
  HitBoxShape::Members(members);
  members("pivotRelativePosition", pivotRelativePosition);
  members("size", size);
  members("pivot", pivot);
}

RectPivotPosition::PivotType BoxShape::ShowPivotType() const {
  return ParseEnum<RectPivotPosition::PivotType>(pivot);
}

// With the defaults, the bottom left corner at (0, 2) and size (2, 2), the middle is at (1, 3).
glm::vec2 BoxShape::ShowRelativePositionOfCenterPivot() const {
  return RectPivotPosition(ShowPivotType(), pivotRelativePosition, size)
      .RelativePositionOfPivotAt(RectPivotPosition::PivotType::Center);
}

void CircleShape::Members(Engine::MemberList& members) {
  HitBoxShape::Members(members);
  members("relativePositionOfCenter", relativePositionOfCenter);
  members("radius", radius);
}

void CapsuleShape::Members(Engine::MemberList& members) {
  HitBoxShape::Members(members);
  members("relativePositionOfCenter", relativePositionOfCenter);
  members("radius", radius);
  members("height", height);
}

void ConeShape::Members(Engine::MemberList& members) {
  HitBoxShape::Members(members);
  members("relativePos", relativePos);
  members("widthTop", widthTop);
  members("widthBottom", widthBottom);
  members("height", height);
  members("n", n);
}

}  // namespace Skills
