/*
 * Describes how a projectile flies and which way it sets out, as plain records that list their
 * fields to a MemberList. A TrajectoryConfig holds a DirectionRepresentation, and both are
 * abstract bases whose tag is set by the constructor of the concrete record. Code that holds only
 * the base reads the tag to learn the kind and can then cast to the class that goes with it, so
 * tag and class must agree. The name tables at the end pair the enum values with text.
 */
#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <string>
#include <string_view>

#include "foundation/text/choice.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// How a projectile flies.

enum class TrajectoryType { Stationary, Bullet, Cannon, Arrow, Boomerang, Ball, JointFollower };
enum class DirectionRepresentationType { Vector, Angle };
enum class RotationDirection { Up, Right, Forward };

// Base of the two ways to state a direction. The concrete record passes its own tag up, so a
// record built in code cannot carry the tag of the other form.
struct DirectionRepresentation {
  Choice<DirectionRepresentationType> directionRepresentation;
  bool shouldFlipTowardCasterFacingDirection = true;  // not in the data

  explicit DirectionRepresentation(DirectionRepresentationType type);
  virtual ~DirectionRepresentation() = default;
  virtual void Members(Engine::MemberList& members) = 0;

  // Gives either form as a vector, so a caller needs neither the tag nor a cast to use the
  // direction.
  virtual glm::vec2 ShowDirectionAsNormalizedVector() const = 0;
};

struct VectorDirectionRepresentation final : DirectionRepresentation {
  // The plus sign marks a class nested in another, as .NET writes type names.
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+VectorDirectionRepresentation";

  glm::vec2 direction{0, 0};

  VectorDirectionRepresentation() : DirectionRepresentation(DirectionRepresentationType::Vector) {}
  void Members(Engine::MemberList& members) override;
  glm::vec2 ShowDirectionAsNormalizedVector() const override;
};

struct AngleDirectionRepresentation final : DirectionRepresentation {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+AngleDirectionRepresentation";

  float angle = 0;  // degrees

  AngleDirectionRepresentation() : DirectionRepresentation(DirectionRepresentationType::Angle) {}
  void Members(Engine::MemberList& members) override;
  glm::vec2 ShowDirectionAsNormalizedVector() const override;
};

// Base of the trajectories: the tag and the direction are common to all of them, while speeds,
// gravity and the like belong to the concrete records.
struct TrajectoryConfig {
  Choice<TrajectoryType> type;
  // Starts as a vector record, so a new config has a direction object from the beginning. Copying
  // a config copies only the pointer: both copies then share one direction, and a change through
  // one shows in the other.
  std::shared_ptr<DirectionRepresentation> direction = std::make_shared<VectorDirectionRepresentation>();

  explicit TrajectoryConfig(TrajectoryType trajectoryType);
  virtual ~TrajectoryConfig() = default;
  virtual void Members(Engine::MemberList& members) = 0;

  TrajectoryType ShowTrajectoryType() const;
};

struct StationaryTrajectoryConfig final : TrajectoryConfig {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+StationaryTrajectoryConfig";

  bool followCaster = false;
  bool updatePosition = true;

  StationaryTrajectoryConfig() : TrajectoryConfig(TrajectoryType::Stationary) {}
  void Members(Engine::MemberList& members) override;
};

struct BulletTrajectoryConfig final : TrajectoryConfig {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+BulletTrajectoryConfig";

  float initialSpeed = 0;
  float acceleration = 0;

  BulletTrajectoryConfig() : TrajectoryConfig(TrajectoryType::Bullet) {}
  void Members(Engine::MemberList& members) override;
};

// Not final, because Arrow and Ball take over its speed, gravity and delay. A dynamic cast to this
// class therefore succeeds for those two as well; where the difference matters, look at the tag.
struct CannonTrajectoryConfig : TrajectoryConfig {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+CannonTrajectoryConfig";

  float initialSpeed = 0;
  float gravity = 0;
  float delay = 0;

  // Delegates to the protected constructor below, so the tag takes the same path for a plain
  // cannon as for the records derived from it.
  CannonTrajectoryConfig() : CannonTrajectoryConfig(TrajectoryType::Cannon) {}
  void Members(Engine::MemberList& members) override;

 protected:
  // Protected, so that only derived records can choose another tag; outside code always gets a
  // plain Cannon.
  explicit CannonTrajectoryConfig(TrajectoryType trajectoryType) : TrajectoryConfig(trajectoryType) {}
};

// Differs from a cannon only in its tag and type name. It has no Members of its own, so a field
// added to the cannon's list is listed for arrows too.
struct ArrowTrajectoryConfig final : CannonTrajectoryConfig {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+ArrowTrajectoryConfig";

  ArrowTrajectoryConfig() : CannonTrajectoryConfig(TrajectoryType::Arrow) {}
};

// Adds a field to those of the cannon and for that reason overrides Members, unlike the arrow.
struct BallTrajectoryConfig final : CannonTrajectoryConfig {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+BallTrajectoryConfig";

  // One value for each axis; both stay at 0.4 unless something sets them.
  glm::vec2 velocityDecayConstant{0.4f, 0.4f};

  BallTrajectoryConfig() : CannonTrajectoryConfig(TrajectoryType::Ball) {}
  void Members(Engine::MemberList& members) override;
};

// Takes no speed of its own: its fields name a joint and say how the joint's turning and axes are
// used.
struct JointFollowerTrajectoryConfig final : TrajectoryConfig {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+JointFollowerTrajectoryConfig";

  std::string joint;                                      // of the caster's model
  bool rotation = false;                                  // turns with it
  Choice<RotationDirection> rotationDirection = "Right";  // the joint's axis that gives the direction

  JointFollowerTrajectoryConfig() : TrajectoryConfig(TrajectoryType::JointFollower) {}
  void Members(Engine::MemberList& members) override;

  RotationDirection ShowRotationDirection() const;
};

}  // namespace Skills

// Stands outside Skills because ENUM_NAMES belongs to the global namespace, and a template can be
// specialised only from a namespace that encloses it. A new trajectory type needs a row here as
// well as its enum value, or it has no text.
template <>
inline constexpr std::pair<Skills::TrajectoryType, std::string_view> ENUM_NAMES<Skills::TrajectoryType>[] = {
    {Skills::TrajectoryType::Stationary, "Stationary"},
    {Skills::TrajectoryType::Bullet, "Bullet"},
    {Skills::TrajectoryType::Cannon, "Cannon"},
    {Skills::TrajectoryType::Arrow, "Arrow"},
    {Skills::TrajectoryType::Boomerang, "Boomerang"},
    {Skills::TrajectoryType::Ball, "Ball"},
    {Skills::TrajectoryType::JointFollower, "JointFollower"},
};

template <>
inline constexpr std::pair<Skills::DirectionRepresentationType, std::string_view>
    ENUM_NAMES<Skills::DirectionRepresentationType>[] = {
        {Skills::DirectionRepresentationType::Vector, "Vector"},
        {Skills::DirectionRepresentationType::Angle, "Angle"},
};

// The default "Right" of JointFollowerTrajectoryConfig is one of these texts, so renaming that row
// means changing the default too.
template <>
inline constexpr std::pair<Skills::RotationDirection, std::string_view>
    ENUM_NAMES<Skills::RotationDirection>[] = {
        {Skills::RotationDirection::Up, "Up"},
        {Skills::RotationDirection::Right, "Right"},
        {Skills::RotationDirection::Forward, "Forward"},
};
