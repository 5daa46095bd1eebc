/*
 * Works out where a projectile goes: it stays, flies straight, falls, bounces or rides on a joint.
 * Trajectory::Create chooses the class by the type in the configuration, and TrajectoryOf gives
 * each class its configuration in the matching type. Updates act on the projectile through
 * flight.movement, and Direction tells where it is heading. The thrown kinds share one class for
 * gravity and delay, which arrow and ball extend.
 */
#include "projectiles/flight/trajectory.h"

#include <cmath>

#include "engine/math/rotation.h"
#include "engine/scene/scene_object.h"
#include "foundation/math/vector_extension.h"
#include "foundation/scene/util_method.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/hits/projectile_collider_component.h"
#include "skills/framework/character.h"

namespace {

using VectorExtension::Normalized;

template <class Config>
class TrajectoryOf : public Trajectory {
 public:
  // The cast is to a reference, so a configuration whose class doesn't fit its type throws
  // std::bad_cast here and not later in flight.
  TrajectoryOf(const Flight& own, const Skills::TrajectoryConfig& trajectoryConfig)
      : flight(own), config(dynamic_cast<const Config&>(trajectoryConfig)) {}

 protected:
  // Directions and offsets are authored for a caster who faces right.
  static glm::vec2 Mirrored(const glm::vec2& authored, ::Direction facing) {
    return VectorExtension::FlipFollowDirection(authored, facing, ::Direction::Right);
  }
  // Asked for anew each time, as the active hit box needn't stay the same during the flight.
  glm::vec2 HitBoxOffset() const {
    return flight.collider->ActiveHitBox().ShowRelativePositionOfCenterPivot();
  }

  // Both are references: the flight and the configuration must outlive the trajectory.
  const Flight& flight;
  const Config& config;
};

// Stays where it was cast, or with its caster.
class StationaryTrajectory final : public TrajectoryOf<Skills::StationaryTrajectoryConfig> {
 public:
  // Takes the hit box's offset off the start to find the pivot. A start of (5, 1) with an offset
  // of (2, 0), facing right, gives (3, 1). Update adds the current offset again, so if the active
  // hit box then has an offset of (3, 0), the projectile is moved to (6, 1).
  StationaryTrajectory(const Flight& own, const Skills::TrajectoryConfig& trajectoryConfig)
      : TrajectoryOf(own, trajectoryConfig),
        pivotPosition(own.movement->Position() - Mirrored(HitBoxOffset(), own.caster->FacingDirection())),
        casterFacing(own.caster->FacingDirection()) {}

  void Update(float) override {
    if (!config.updatePosition) return;
    // Once the caster is gone, the last pivot and facing are kept.
    if (config.followCaster && flight.caster) {
      pivotPosition = flight.caster->Position();
      casterFacing = flight.caster->FacingDirection();
    }
    flight.movement->SetPosition(pivotPosition + Mirrored(HitBoxOffset(), casterFacing));
  }

  glm::vec2 Direction() const override { return DirectionMethods::ToNormalizedVector2(casterFacing); }

 private:
  glm::vec2 pivotPosition;  // from which its hit boxes are measured
  ::Direction casterFacing;
};

// Flies straight on, faster and faster.
class BulletTrajectory final : public TrajectoryOf<Skills::BulletTrajectoryConfig> {
 public:
  BulletTrajectory(const Flight& own, const Skills::TrajectoryConfig& trajectoryConfig)
      : TrajectoryOf(own, trajectoryConfig) {
    // Mirrored in every case, whereas thrown projectiles have a flag for it.
    const glm::vec2 direction =
        Mirrored(config.direction->ShowDirectionAsNormalizedVector(), own.caster->FacingDirection());
    velocity = direction * config.initialSpeed;
    acceleration = direction * config.acceleration;
  }

  void Update(float dt) override {
    // The speed changes before the move. From a speed of 10 with an acceleration of 20, a step of
    // 0.1 seconds gives a speed of 12 and a move of 1.2.
    velocity += acceleration * dt;
    flight.movement->Translate(velocity * dt);
  }

  glm::vec2 Direction() const override { return Normalized(velocity); }

 private:
  glm::vec2 velocity;
  glm::vec2 acceleration;
};

// Is thrown, after a while, and falls.
template <class Config>
class ThrownTrajectory : public TrajectoryOf<Config> {
 public:
  // Gravity is configured as a positive number and points down. The members of the base need
  // this-> because the base depends on Config.
  ThrownTrajectory(const Trajectory::Flight& own, const Skills::TrajectoryConfig& trajectoryConfig)
      : TrajectoryOf<Config>(own, trajectoryConfig), gravity(0, -this->config.gravity) {
    const Skills::DirectionRepresentation& direction = *this->config.direction;
    velocity = direction.ShowDirectionAsNormalizedVector() * this->config.initialSpeed;
    if (direction.shouldFlipTowardCasterFacingDirection) {
      velocity = this->Mirrored(velocity, own.caster->FacingDirection());
    }
  }

  void Update(float dt) override {
    elapsed += dt;
    // The update in which the delay runs out moves by its whole dt. With a delay of 0.25 and steps
    // of 0.1, the third update is the first to move.
    if (elapsed < this->config.delay) return;
    // Moves with the velocity from before this step, plus half of gravity times dt squared, which
    // is exact for constant gravity. So the velocity must change only afterwards. Rising at 5
    // under a gravity of 10, a step of 0.1 goes up by 0.5 - 0.05 = 0.45 and leaves a speed of 4.
    this->flight.movement->Translate(velocity * dt + gravity * (dt * dt * 0.5f));
    velocity += gravity * dt;
  }

  glm::vec2 Direction() const override { return Normalized(velocity); }

 protected:
  glm::vec2 velocity;

 private:
  glm::vec2 gravity;
  float elapsed = 0;
};

using CannonTrajectory = ThrownTrajectory<Skills::CannonTrajectoryConfig>;

// Points along its flight.
class ArrowTrajectory final : public ThrownTrajectory<Skills::ArrowTrajectoryConfig> {
 public:
  ArrowTrajectory(const Flight& own, const Skills::TrajectoryConfig& trajectoryConfig)
      : ThrownTrajectory(own, trajectoryConfig) {
    // Turns the model at once, so that it already points the right way while the delay runs.
    flight.movement->SetTransformRight(velocity);
  }

  void Update(float dt) override {
    ThrownTrajectory::Update(dt);
    // After the base's update, which has just changed the velocity.
    flight.movement->SetTransformRight(velocity);
  }
};

// Bounces off the ground. Each time it starts again as it was thrown, only weaker.
class BallTrajectory final : public ThrownTrajectory<Skills::BallTrajectoryConfig> {
 public:
  // The base has worked out the velocity by now, flipped if need be, so the copy is the throw as
  // it really was. The height of the ground is read once and taken as fixed.
  BallTrajectory(const Flight& own, const Skills::TrajectoryConfig& trajectoryConfig)
      : ThrownTrajectory(own, trajectoryConfig),
        launchVelocity(velocity),
        groundY(own.map->bottom->transform.Position().y) {}

  void Update(float dt) override {
    // Only round hit boxes can bounce: another shape makes the cast throw.
    const float radius = dynamic_cast<const Skills::CircleShape&>(flight.collider->ActiveHitBox()).radius;
    ThrownTrajectory::Update(dt);
    const glm::vec2 position = flight.movement->Position();
    if (position.y - radius > groundY) return;

    ++bouncingCount;
    // Weakens the first throw by the number of bounces, not the speed at impact, and sideways as
    // much as upwards. With a decay constant of 0.5 the first bounce has about 61 % of the launch
    // velocity and the second about 37 %.
    velocity = glm::exp(-config.velocityDecayConstant * static_cast<float>(bouncingCount)) * launchVelocity;
    // Lifts the ball out of the ground to where it just touches. Left sunk in, it might still be
    // too low after the next step and count another bounce.
    flight.movement->SetPosition({position.x, groundY + radius});
  }

 private:
  glm::vec2 launchVelocity;
  float groundY;
  int bouncingCount = 0;
};

// Rides on a joint of its caster, a weapon for instance.
class JointTrajectory final : public TrajectoryOf<Skills::JointFollowerTrajectoryConfig> {
 public:
  JointTrajectory(const Flight& own, const Skills::TrajectoryConfig& trajectoryConfig)
      : TrajectoryOf(own, trajectoryConfig),
        joint(UtilMethod::FindDeepChild(own.caster->SceneObject(), config.joint)),
        casterFacing(own.caster->FacingDirection()) {
    // Puts the projectile on the joint before the first update. Follow reads the joint and the
    // facing, so both must be set by now.
    if (joint) Follow();
  }

  void Update(float) override {
    // Without its caster it stays where it last was.
    if (!joint || !flight.caster) return;
    casterFacing = flight.caster->FacingDirection();
    Follow();
  }

  glm::vec2 Direction() const override { return DirectionMethods::ToNormalizedVector2(casterFacing); }

 private:
  void Follow() {
    const glm::vec2 place = joint->transform.Position();
    // Without rotation the joint gives only the place; the offset is mirrored by the caster's
    // facing, and the model isn't turned.
    if (!config.rotation) {
      flight.movement->SetPosition(place + Mirrored(HitBoxOffset(), casterFacing));
      return;
    }
    // The joint's rotation turns the axis in space. Dropping z can shorten it, so it is normalized
    // again.
    const glm::vec2 along = Normalized(glm::vec2(joint->transform.Rotation() * Axis()));
    // Only the length of the offset counts here: one of (3, 4) puts the centre 5 units from the
    // joint along its axis.
    flight.movement->SetPosition(place + glm::length(HitBoxOffset()) * along);
    flight.movement->SetTransformRight(along);
  }

  // The joint's own axis that the projectile lies along. Whatever is neither Right nor Forward
  // counts as up.
  glm::vec3 Axis() const {
    switch (config.ShowRotationDirection()) {
      case Skills::RotationDirection::Right:
        return Engine::RIGHT;
      case Skills::RotationDirection::Forward:
        return Engine::FORWARD;
      default:
        return Engine::UP;
    }
  }

  Engine::Ref<Engine::SceneObject> joint;  // none when the model doesn't have it: then it stays at its start
  ::Direction casterFacing;
};

}  // namespace

// The result refers to both arguments, so the caller must keep them as long as the trajectory
// lives.
std::unique_ptr<Trajectory> Trajectory::Create(const Flight& flight, const Skills::TrajectoryConfig& config) {
  using enum Skills::TrajectoryType;
  switch (config.ShowTrajectoryType()) {
    case Stationary:
      return std::make_unique<StationaryTrajectory>(flight, config);
    case Bullet:
      return std::make_unique<BulletTrajectory>(flight, config);
    case Cannon:
      return std::make_unique<CannonTrajectory>(flight, config);
    case Arrow:
      return std::make_unique<ArrowTrajectory>(flight, config);
    case Ball:
      return std::make_unique<BallTrajectory>(flight, config);
    case JointFollower:
      return std::make_unique<JointTrajectory>(flight, config);
    default:
      // An unknown type throws, so what is returned is never null.
      throw Engine::NotSupportedException("Cannot create trajectory logic for type " + config.type);
  }
}
