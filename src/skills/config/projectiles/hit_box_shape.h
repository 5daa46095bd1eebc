/*
 * Describes the areas in which a projectile hits, as a base with the timing and one subtype for
 * each geometry. Each subtype's constructor sets the matching shape tag, and its fields then give
 * position and extent. A caller asks the base when the box appears and where its reference point
 * lies, without knowing the shape. The time depends on scaleTime, which has to be set first.
 */
#pragma once

#include <glm/glm.hpp>
#include <string>
#include <string_view>

#include "foundation/text/choice.h"
#include "skills/config/projectiles/rect_pivot_position.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// Where a projectile hits, from a frame of its age on. x runs the way its caster faces.

enum class ShapeType { Box, Circle, Capsule, Cone };

struct HitBoxShape {
  float frame = 0;  // of the projectile's age from which this box is the active one
  Choice<ShapeType> shape;
  // Not named by Members. MeleeProjectile::SetScaleTime writes it to all its boxes, and
  // ShowAppearTimeInSeconds divides by it.
  float scaleTime = 0;  // of the latest cast; a ranged projectile's is never set

  explicit HitBoxShape(ShapeType type);
  virtual ~HitBoxShape() = default;
  virtual void Members(Engine::MemberList& members) = 0;

  ShapeType ShowShapeType() const;
  float ShowAppearTimeInSeconds() const;
  // Relative to the owner, not a place in the world.
  virtual glm::vec2 ShowRelativePositionOfCenterPivot() const = 0;
};

struct BoxShape final : HitBoxShape {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+BoxShape";

  glm::vec2 pivotRelativePosition{0, 2};
  glm::vec2 size{2, 2};
  // Decides how pivotRelativePosition is read: with "Center" it is the middle itself, with
  // "BottomLeft" half the size is added to get there.
  Choice<RectPivotPosition::PivotType> pivot = "BottomLeft";  // what lies at that position

  BoxShape() : HitBoxShape(ShapeType::Box) {}
  void Members(Engine::MemberList& members) override;

  RectPivotPosition::PivotType ShowPivotType() const;
  glm::vec2 ShowRelativePositionOfCenterPivot() const override;
};

struct CircleShape final : HitBoxShape {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+CircleShape";

  // With the default radius the circle reaches from 1.5 to 2.5 in y.
  glm::vec2 relativePositionOfCenter{0, 2};
  float radius = 0.5f;

  CircleShape() : HitBoxShape(ShapeType::Circle) {}
  void Members(Engine::MemberList& members) override;
  glm::vec2 ShowRelativePositionOfCenterPivot() const override { return relativePositionOfCenter; }
};

struct CapsuleShape final : HitBoxShape {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+CapsuleShape";

  glm::vec2 relativePositionOfCenter{0, 2};
  float radius = 0.5f;
  float height = 2;

  CapsuleShape() : HitBoxShape(ShapeType::Capsule) {}
  void Members(Engine::MemberList& members) override;
  glm::vec2 ShowRelativePositionOfCenterPivot() const override { return relativePositionOfCenter; }
};

struct ConeShape final : HitBoxShape {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+ConeShape";

  glm::vec2 relativePos{0, 0};
  // The widths and the height start at 0, so a cone has no extent until they are filled in.
  float widthTop = 0;
  float widthBottom = 0;
  float height = 0;
  int n = 0;  // rectangles that it is cut into

  ConeShape() : HitBoxShape(ShapeType::Cone) {}
  void Members(Engine::MemberList& members) override;
  // Returns relativePos as it stands; neither the height nor the widths shift it.
  glm::vec2 ShowRelativePositionOfCenterPivot() const override { return relativePos; }
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::ShapeType, std::string_view> ENUM_NAMES<Skills::ShapeType>[] = {
    {Skills::ShapeType::Box, "Box"},
    {Skills::ShapeType::Circle, "Circle"},
    {Skills::ShapeType::Capsule, "Capsule"},
    {Skills::ShapeType::Cone, "Cone"},
};
