#pragma once

#include "entity_world/entities/entity_group.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
#include "projectiles/projectile_component.h"
#include "projectiles/projectile_system.h"
#include "skills/config/projectiles/cast_projectile_action.h"
#include "support/skirmish_test.h"

// A hit box right where the projectile is.
template <std::derived_from<Skills::HitBoxShape> Shape>
std::shared_ptr<Shape> CenteredHitBox() {
  const auto shape = std::make_shared<Shape>();
  if constexpr (requires { shape->relativePositionOfCenter; }) {
    shape->relativePositionOfCenter = {0, 0};
  } else if constexpr (requires { shape->pivot; }) {
    shape->pivot = "Center";
    shape->pivotRelativePosition = {0, 0};
    shape->size = {1, 1};
  }
  return shape;
}

// What a projectile is launched with. Unless it says otherwise, it is a box of 1 x 1 that stays where it is.
struct Launch {
  glm::vec2 position{0, 1};
  std::vector<std::shared_ptr<Skills::HitBoxShape>> hitBoxes{CenteredHitBox<Skills::BoxShape>()};
  std::vector<std::shared_ptr<Skills::Lifetime>> lifetimes;
  std::shared_ptr<Skills::TrajectoryConfig> trajectory =
      std::make_shared<Skills::StationaryTrajectoryConfig>();
  std::shared_ptr<Skills::DamageTickerConfig> ticker =
      std::make_shared<Skills::TargetIntervalDamageTickerConfig>();
  ProjectileComponent::BlockDirection blockDirection = ProjectileComponent::BlockDirection::Front;
  std::string model = "Effect/Effect Common/MeleeProjectile";
};

// A fight with projectiles.
class BattleTest : public SkirmishTest {
 protected:
  BattleTest();

  Skills::Character& AddMonster(float x) { return Add({.position = {x, 0}}); }
  // Its model comes in one of the next frames.
  std::shared_ptr<ProjectileComponent> Load(Skills::Skill& skill, const Launch& launch);
  // Comes back when it has flown for one frame.
  std::shared_ptr<ProjectileComponent> Shoot(Skills::Skill& skill, const Launch& launch);

  static HealthComponent& HealthOf(const Skills::Character& fighter) {
    return fighter.Entity().Require<HealthComponent>();
  }
  static Stats& StatsOf(const Skills::Character& fighter, StatsType type) {
    return *fighter.Entity().Require<StatsComponent>().CharacterStats().FindStats(type);
  }

  std::shared_ptr<ProjectileSystem> projectileSystem = std::make_shared<ProjectileSystem>();
  Skills::Character& hero = Add({.group = EntityGroup::GROUP_A});
};
