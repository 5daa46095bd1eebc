/*
 * Flies one projectile from its caster's middle towards a target with a limited turning force.
 * Start sets the velocity and the place, and has to run before Update, which splits a frame into
 * short steps. Each step either lands on the target or bends the velocity and moves along it.
 */
#include "skills/classes/blood_trajectory.h"

#include <cmath>

#include "entity_world/battle_utils.h"
#include "entity_world/entities/entity.h"
#include "foundation/math/vector_extension.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/projectile_component.h"
#include "skills/classes/parts/character_queries.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

// Seconds in which the steering force acts once. A longer frame is flown in several steps: in a single one a
// drop would shoot past its target and circle round it.
constexpr float STEERING_TIME = 1 / 60.0f;

// A vector within the limit is returned as it is, so a zero vector isn't normalized.
glm::vec2 Limited(const glm::vec2& vector, float length) {
  return glm::length(vector) > length ? VectorExtension::Normalized(vector) * length : vector;
}

glm::vec2 MiddleOf(const Character& character) {
  return glm::vec2(character.Position()) + BodyMiddle(character);
}

}  // namespace

// The movement is read through the member, as the parameter has been moved from by then. That
// relies on projectile being declared before movement.
BloodTrajectory::BloodTrajectory(const BloodParticleSkill::Info& skillInfo, int launchOrder,
                                 std::shared_ptr<const ProjectileComponent> launched, Character& enemy)
    : info(skillInfo),
      order(launchOrder),
      projectile(std::move(launched)),
      movement(projectile->Entity()->ShareComponent<ProjectileMovementComponent>()),
      target(enemy) {}

void BloodTrajectory::Start() {
  const int start = BattleUtils::RandomRangeInt(-info.startAngleRandomness, info.startAngleRandomness);
  const int shift = BattleUtils::RandomRangeInt(-info.angleRandomness, info.angleRandomness);
  // The division is between integers, so count must not be 0. With three drops the step is 120
  // degrees and the orders 0, 1 and 2 give -120, 0 and 120, each off by at most 20 with the
  // default randomness.
  const float angle = glm::radians(static_cast<float>(start + shift + (order - 1) * (360 / info.count)));
  const float speed =
      info.initialSpeed + BattleUtils::RandomRange(-info.initialSpeedRandomness, info.initialSpeedRandomness);
  velocity = glm::vec2(std::cos(angle), std::sin(angle)) * speed;
  movement->SetPosition(MiddleOf(*projectile->ParentCharacter()));
}

void BloodTrajectory::Update(float dt) {
  // A dt of 0.04 is 2.4 steering times and becomes three equal steps. A dt of 0 gives no steps, so
  // the division by steps isn't reached.
  const float steps = std::ceil(dt / STEERING_TIME);
  for (float step = 0; step < steps; ++step) Fly(dt / steps);
}

void BloodTrajectory::Fly(float dt) {
  if (target) {
    const glm::vec2 way = MiddleOf(*target) - movement->Position();
    // A target within one step's reach is met exactly instead of overshot. At speed 10 and a 60th
    // of a second that is about 0.17 units.
    if (glm::length(way) < info.maxSpeed * dt) return movement->Translate(way);
    Steer(way, dt);
  }
  // Without a target the drop keeps its last velocity and flies straight on.
  movement->Translate(velocity * dt);
}

void BloodTrajectory::Steer(const glm::vec2& way, float dt) {
  const glm::vec2 desired = VectorExtension::Normalized(way) * info.maxSpeed;
  const glm::vec2 force = Limited(desired - velocity, info.maxSteeringForce);
  // With the default force of 1 and mass of 2 the velocity changes by at most 0.5 in a full
  // steering time, and by less in a shorter step.
  velocity = Limited(velocity + force / info.mass * (dt / STEERING_TIME), info.maxSpeed);
}

bool BloodTrajectory::IsFinished() const { return projectile->IsDestroyed(); }

}  // namespace Skills
