#include "skills/classes/blood_trajectory.h"

#include "entity_world/battle_utils.h"
#include "entity_world/entities/entity.h"
#include "foundation/math/vector_extension.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/projectile_component.h"
#include "skills/classes/parts/character_queries.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

glm::vec2 Limited(const glm::vec2& vector, float length) {
  return glm::length(vector) > length ? VectorExtension::Normalized(vector) * length : vector;
}

glm::vec2 MiddleOf(const Character& character) {
  return glm::vec2(character.Position()) + BodyMiddle(character);
}

}  // namespace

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
  const float angle = glm::radians(static_cast<float>(start + shift + (order - 1) * (360 / info.count)));
  const float speed =
      info.initialSpeed + BattleUtils::RandomRange(-info.initialSpeedRandomness, info.initialSpeedRandomness);
  velocity = glm::vec2(std::cos(angle), std::sin(angle)) * speed;
  movement->SetPosition(MiddleOf(*projectile->ParentCharacter()));
}

void BloodTrajectory::Update(float dt) {
  if (target) Steer(dt);
  movement->Translate(velocity * dt);
}

void BloodTrajectory::Steer(float dt) {
  const glm::vec2 way = MiddleOf(*target) - movement->Position();
  const glm::vec2 desired = VectorExtension::Normalized(way) * info.maxSpeed;
  velocity += Limited(desired - velocity, info.maxSteeringForce) / info.mass * (dt * 60);
  velocity = Limited(velocity, info.maxSpeed);
}

bool BloodTrajectory::IsFinished() const { return projectile->IsDestroyed(); }

}  // namespace Skills
