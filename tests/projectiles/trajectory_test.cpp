/*
 * Checks the paths projectiles take: straight, curved, bouncing, bound to the caster or to a
 * joint. The tests shoot with a configured trajectory, let time pass and compare position,
 * direction and model with values worked out by hand. Shoot counts as the first step, so 59
 * further frames make one second and 29 make half of one. Configs are shared by pointer, so
 * changing one between two shots affects the next launch.
 */
#include "projectiles/flight/trajectory.h"

#include <gmock/gmock.h>

#include "engine/math/rotation.h"
#include "entity_world/components/entity_game_object_component.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/flight/projectile_trajectory_component.h"
#include "projectiles/volley.h"

namespace {

// Builds one config for several kinds of trajectory. The pull becomes gravity, along with the
// delay, where the config has such a field, and acceleration otherwise; the delay is then ignored.
template <class Config>
std::shared_ptr<Config> Flying(float degrees, float speed, float pull, float delay = 0) {
  const auto config = std::make_shared<Config>();
  const auto direction = std::make_shared<Skills::AngleDirectionRepresentation>();
  direction->angle = degrees;
  config->direction = direction;
  config->initialSpeed = speed;
  if constexpr (requires { config->gravity; }) {
    config->gravity = pull;
    config->delay = delay;
  } else {
    config->acceleration = pull;
  }
  return config;
}

class TrajectoryTest : public BattleTest {
 protected:
  static ProjectileMovementComponent& MovementOf(const ProjectileComponent& projectile) {
    return projectile.Entity()->Require<ProjectileMovementComponent>();
  }
  static glm::vec2 DirectionOf(const ProjectileComponent& projectile) {
    return projectile.Entity()->Require<ProjectileTrajectoryComponent>().ShowTrajectoryDirection();
  }
  static void ExpectNear(const glm::vec2& actual, const glm::vec2& expected, const char* what) {
    EXPECT_NEAR(actual.x, expected.x, 0.02f) << what;
    EXPECT_NEAR(actual.y, expected.y, 0.02f) << what;
  }

  std::shared_ptr<Volley> volley = std::make_shared<Volley>(hero);
};

TEST_F(TrajectoryTest, FliesAsConfiguredForACasterWhoFacesRight) {
  // The flag that is set and the mirroring that results are kept apart, because they differ by
  // kind: the bullet turns with its caster even with the flag off, while the cannon without it
  // keeps flying right.
  struct Case {
    const char* name;
    std::shared_ptr<Skills::TrajectoryConfig> config;
    bool flips = true;
    glm::vec2 afterASecond;
    bool isMirrored = true;
  };
  const std::vector<Case> cases = {
      {"bullet", Flying<Skills::BulletTrajectoryConfig>(0, 2, 2), false, {3, 0}},
      {"cannon", Flying<Skills::CannonTrajectoryConfig>(90, 10, 20), true, {0, 0}},
      {"delayed cannon", Flying<Skills::CannonTrajectoryConfig>(0, 10, 4, 0.5f), true, {5, -0.5f}},
      {"stubborn cannon", Flying<Skills::CannonTrajectoryConfig>(0, 3, 0), false, {3, 0}, false},
      {"arrow", Flying<Skills::ArrowTrajectoryConfig>(45, 4, 2), true, {2.83f, 1.83f}},
  };
  for (const Case& one : cases) {
    one.config->direction->shouldFlipTowardCasterFacingDirection = one.flips;
    for (const float side : {1.0f, -1.0f}) {
      side > 0 ? hero.SetFacingDirectionToRight() : hero.SetFacingDirectionToLeft();
      Launch launch;
      launch.position = {0, 5};
      launch.trajectory = one.config;
      const auto projectile = Shoot(*volley, launch);
      RunFrames(59);
      // After one second the bullet has gone 2 + 2/2 = 3. The delayed cannon waits for half a
      // second, then flies 10 * 0.5 = 5 and falls 4 * 0.25 / 2 = 0.5. Stepping adds an error of up
      // to 20 / 2 / 60 = 0.17 at the strongest pull, hence the tolerance of 0.2.
      const glm::vec2 way = MovementOf(*projectile).Position() - launch.position;
      // Steps of a sixtieth go a little further than the curve.
      EXPECT_NEAR(way.x, one.afterASecond.x * (one.isMirrored ? side : 1), 0.2f) << one.name;
      EXPECT_NEAR(way.y, one.afterASecond.y, 0.2f) << one.name;
      projectile->Destroy();
    }
  }
}

TEST_F(TrajectoryTest, AnArrowPointsWhereItFlies) {
  Launch launch;
  launch.position = {0, 5};
  launch.trajectory = Flying<Skills::ArrowTrajectoryConfig>(0, 5, 10);
  const auto arrow = Shoot(*volley, launch);
  // Half a second in all, in which a gravity of 10 gives a falling speed of 5. That equals the
  // speed forward, so the arrow points down at 45 degrees.
  RunFrames(29);
  ExpectNear(DirectionOf(*arrow), glm::normalize(glm::vec2(1, -1)), "direction");
  const auto& model = *arrow->Entity()->Require<EntityGameObjectComponent>().GameObject();
  ExpectNear(model.transform.Right(), DirectionOf(*arrow), "model");
  ExpectNear(model.transform.Position(), MovementOf(*arrow).Position(), "place");
}

TEST_F(TrajectoryTest, ABallBouncesWeakerEachTime) {
  map->bottom = Engine::NewObject("bottom");
  const auto ball = Flying<Skills::BallTrajectoryConfig>(45, 5, 20);
  Launch launch;
  launch.position = {0, 0.5f};
  launch.trajectory = ball;
  launch.hitBoxes = {CenteredHitBox<Skills::CircleShape>()};
  const auto projectile = Shoot(*volley, launch);
  std::vector<float> peaks{0};
  float last = 0;
  for (int frame = 0; frame < 60; ++frame) {
    const float height = MovementOf(*projectile).Position().y - 0.5f;
    EXPECT_GE(height, 0);
    // Starts a new peak at each landing; asking for a previous height above 0 keeps the start and
    // any rest on the ground from counting. The exact comparison relies on the ball ending the
    // frame of a bounce with its centre at precisely 0.5, otherwise two peaks would merge.
    if (height == 0 && last > 0) peaks.push_back(0);
    peaks.back() = std::max(peaks.back(), height);
    last = height;
    RunFrames(1);
  }
  ASSERT_GE(peaks.size(), 3u);
  // As high as the square of the speed, of which e^-0.4 is left, and e^-0.8 the next time.
  EXPECT_NEAR(peaks[1] / peaks[0], std::exp(-0.8f), 0.05f);
  EXPECT_NEAR(peaks[2] / peaks[0], std::exp(-1.6f), 0.05f);
}

TEST_F(TrajectoryTest, AHitBoxStaysOrFollowsItsCaster) {
  const auto hitBox = CenteredHitBox<Skills::BoxShape>();
  hitBox->pivotRelativePosition = {2, 1};
  const auto following = std::make_shared<Skills::StationaryTrajectoryConfig>();
  following->followCaster = true;
  Launch launch;
  launch.position = {2, 1};
  launch.hitBoxes = {hitBox};
  const auto standing = Shoot(*volley, launch);
  launch.trajectory = following;
  const auto attached = Shoot(*volley, launch);

  // The caster moves and turns at once: the offset of 2 is mirrored, so the follower lands at 10 -
  // 2 = 8 and points left, while the other keeps its place and direction.
  hero.SetPosition({10, 0, 0});
  hero.SetFacingDirectionToLeft();
  RunFrames(1);
  ExpectNear(MovementOf(*standing).Position(), {2, 1}, "standing");
  ExpectNear(DirectionOf(*standing), {1, 0}, "standing");
  ExpectNear(MovementOf(*attached).Position(), {8, 1}, "attached");
  ExpectNear(DirectionOf(*attached), {-1, 0}, "attached");
}

TEST_F(TrajectoryTest, RidesOnAJoint) {
  Engine::SceneObject& arm = Engine::NewObject("arm", &hero.SceneObject());
  Engine::SceneObject& sword = Engine::NewObject("sword", &arm);
  sword.transform.SetLocalPosition({1, 1, 0});
  const auto hitBox = CenteredHitBox<Skills::BoxShape>();
  hitBox->pivotRelativePosition = {0, 2};
  const auto config = std::make_shared<Skills::JointFollowerTrajectoryConfig>();
  config->joint = "sword";
  config->rotation = true;
  Launch launch;
  launch.hitBoxes = {hitBox};
  launch.trajectory = config;
  const auto blade = Shoot(*volley, launch);
  // The joint is at {1, 1} and the offset's y of 2 is laid along the joint's right axis, giving
  // {3, 1}. Turned by 90 degrees, that axis points up and the result is {1, 3}.
  ExpectNear(MovementOf(*blade).Position(), {3, 1}, "along its right axis");
  sword.transform.SetRotation(Engine::RotationFromDegrees({0, 0, 90}));
  RunFrames(1);
  ExpectNear(MovementOf(*blade).Position(), {1, 3}, "turned");

  // The blade shares this config, but no frame runs after the change. The new projectile finds no
  // such joint and stays at the launch position instead of failing.
  config->joint = "shield";
  ExpectNear(MovementOf(*Shoot(*volley, launch)).Position(), launch.position, "a joint that isn't there");
}

}  // namespace
