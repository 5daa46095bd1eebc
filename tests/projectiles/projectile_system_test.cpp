/*
 * Checks how a projectile hits, gets blocked, collides, keeps time and ends. The tests place
 * fighters or obstacles, shoot from a Volley and compare the lines that skill logged with the
 * expected ones. Shoot already plays the first step, so first touches are in the log before
 * RunFrames is called. Taking the log empties it, so a later check sees just what came after the
 * earlier one, and a Take whose result is dropped clears the way for the next stage.
 */
#include "projectiles/projectile_system.h"

#include <gmock/gmock.h>

#include "entity_world/components/time_scale_component.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/volley.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

// Deduces the class to create from the member pointer alone. The member therefore has to be
// declared in the lifetime class itself: a pointer to an inherited member has the base's type, and
// the base would be created instead.
template <class Lifetime>
std::shared_ptr<Lifetime> LifetimeOf(auto Lifetime::*member, auto value) {
  const auto lifetime = std::make_shared<Lifetime>();
  (*lifetime).*member = value;
  return lifetime;
}

class ProjectileSystemTest : public BattleTest {
 protected:
  // Needs the projectile's entity, which is gone within two frames of the end; a test that reads
  // the place later has to share the movement component beforehand.
  static glm::vec2 PlaceOf(const ProjectileComponent& projectile) {
    return projectile.Entity()->Require<ProjectileMovementComponent>().Position();
  }
  // So many whole tenths of a second.
  void RunTenths(int count) { RunFrames(count * 6); }

  std::shared_ptr<Volley> volley = std::make_shared<Volley>(hero);
};

// ---- hits ----

TEST_F(ProjectileSystemTest, HitsEnemiesAtTheFirstTouchAndThenAtIntervals) {
  // The ally, the vanished monster and the dead one are all within reach too, so the single
  // expected line shows that each of them is passed over.
  Add({.position = {0.5f, 0}, .group = EntityGroup::GROUP_A});
  Skills::Character& monster = AddMonster(0.8f);
  Skills::Character& hidden = AddMonster(0);
  StatsOf(hidden, StatsType::Vanish).SetBoolValue(true);
  HealthOf(AddMonster(0)).SetHealth(0);

  Shoot(*volley, {});
  EXPECT_THAT(volley->Take(), ElementsAre(fmt::format("hit {} at 0.60 weighs 1", monster.Id())));
  EXPECT_THAT(projectileSystem->CollidedEnemyEntities(), ElementsAre(&monster.Entity()));
  // Nine tenths bring no second hit and eleven do, which puts the interval at about one second
  // without depending on the exact frame.
  RunTenths(9);
  EXPECT_THAT(volley->Take(), IsEmpty());
  RunTenths(2);
  EXPECT_EQ(volley->TakeHits(), 1);

  // Its clock goes on while it is away.
  monster.SetPosition({5, 0, 0});
  RunTenths(12);
  monster.SetPosition({0, 0, 0});
  RunFrames(1);
  EXPECT_EQ(volley->TakeHits(), 1);
}

TEST_F(ProjectileSystemTest, ACastersIntervalHitsAllTogether) {
  AddMonster(0);
  Launch launch;
  launch.ticker = std::make_shared<Skills::MasterIntervalDamageTickerConfig>();
  Shoot(*volley, launch);
  EXPECT_EQ(volley->TakeHits(), 1);
  // Arrives just after the first hit and waits with the other: nothing happens for nine tenths,
  // then both are hit in the same round. An interval kept for each target would have hit the
  // newcomer at its first touch.
  AddMonster(0.5f);
  RunTenths(9);
  EXPECT_EQ(volley->TakeHits(), 0);
  RunTenths(2);
  EXPECT_EQ(volley->TakeHits(), 2);

  launch.ticker = std::make_shared<Skills::NoneDamageTickerConfig>();
  volley->whenHit = [] { FAIL() << "this one never hits"; };
  const auto harmless = Shoot(*std::make_shared<Volley>(hero), launch);
  EXPECT_FALSE(harmless->IsDestroyed());
}

TEST_F(ProjectileSystemTest, EndsWithItsLastHit) {
  // Five monsters are in reach but three hits are allowed, so the limit has to cut off a round
  // that is under way: three hit lines and the ending make four.
  for (const float x : {-0.4f, -0.2f, 0.0f, 0.2f, 0.4f}) AddMonster(x);
  Launch launch;
  launch.lifetimes = {LifetimeOf(&Skills::HitCountLifetime::hitCount, 3)};
  const auto projectile = Shoot(*volley, launch);
  const auto log = volley->Take();
  EXPECT_THAT(log, SizeIs(4));
  EXPECT_EQ(log.back(), "ends by HitCount");
  EXPECT_TRUE(projectile->IsDestroyed());
  RunFrames(2);
  EXPECT_FALSE(projectile->Entity());
}

TEST_F(ProjectileSystemTest, TheFirstOfTheListedPartsCounts) {
  Skills::Character& monster = AddMonster(0);
  auto& parts = monster.SceneObject().Add<WeightColliders>();
  for (const float weight : {2.0f, 0.5f}) {
    auto& part = Engine::NewObject("Part", &monster.SceneObject()).Add<Engine::SphereCollider>();
    // Both spheres have the same centre, so the projectile touches both parts, yet the monster is
    // reported once, with the weight of the entry listed first.
    part.center = {0, 1, 0};
    parts.colliders.push_back({.weight = weight, .collider = part});
  }
  Shoot(*volley, {});
  EXPECT_THAT(volley->Take(), ElementsAre(HasSubstr("weighs 2")));
}

TEST_F(ProjectileSystemTest, HitBoxesOfAllShapesReachAsFarAsTheySay) {
  const auto circle = CenteredHitBox<Skills::CircleShape>();
  circle->radius = 1;
  const auto capsule = CenteredHitBox<Skills::CapsuleShape>();
  capsule->radius = 1;
  const auto box = CenteredHitBox<Skills::BoxShape>();
  box->size = {2, 1};
  const auto cone = std::make_shared<Skills::ConeShape>();
  cone->height = 1;
  cone->widthTop = cone->widthBottom = 0.5f;
  cone->n = 3;
  const std::vector<std::shared_ptr<Skills::HitBoxShape>> shapes{circle, capsule, box, cone};
  for (const auto& shape : shapes) {
    // Each shape reaches 1 to the right. A monster at 1.4 is hit and one at 1.6 is not, so its own
    // body adds between 0.4 and 0.6 to the reach.
    for (const auto& [x, hits] : {std::pair(1.4f, 1), std::pair(1.6f, 0)}) {
      Skills::Character& monster = AddMonster(x);
      Launch launch;
      launch.hitBoxes = {shape};
      Shoot(*volley, launch)->Destroy();
      EXPECT_EQ(volley->TakeHits(), hits) << shape->shape << " at " << x;
      monster.Entity().Delete();
      RunFrames(1);
    }
  }
}

TEST_F(ProjectileSystemTest, LaterHitBoxesTakeOverAtTheirFrames) {
  Skills::Character& monster = AddMonster(5);
  const auto first = CenteredHitBox<Skills::BoxShape>();
  const auto second = CenteredHitBox<Skills::BoxShape>();
  second->frame = 10;
  second->pivotRelativePosition = {5, 0};
  first->scaleTime = second->scaleTime = 2;
  Launch launch;
  // The later box is listed first, so the order of the list can't decide which one applies. The
  // change falls after the eighth and no later than the twelfth frame, and moves the projectile
  // itself to x 5, where the monster stands.
  launch.hitBoxes = {second, first};
  const auto projectile = Shoot(*volley, launch);
  RunFrames(8);
  EXPECT_THAT(volley->Take(), IsEmpty());
  RunFrames(4);
  EXPECT_EQ(volley->TakeHits(), 1);
  EXPECT_EQ(PlaceOf(*projectile).x, monster.Position().x);
}

// ---- shields ----

TEST_F(ProjectileSystemTest, AShieldSparesItsOwnerFromTheFront) {
  using enum ProjectileComponent::BlockDirection;
  // Shield and blow start at the same place, so the front is told by the way the blow flies: speed
  // 1 is stopped, speed -1 comes from behind. Any stops both ways, but a ShieldBlock of 0 stops
  // nothing.
  struct Case {
    ProjectileComponent::BlockDirection direction;
    float speed;
    int blockCount;
    bool isBlocked;
  };
  for (const Case& one :
       {Case{Front, 1, 1, true}, Case{Front, -1, 1, false}, Case{Any, -1, 1, true}, Case{Any, 1, 0, false}}) {
    Skills::Character& monster = AddMonster(10);
    StatsOf(monster, StatsType::ShieldBlock).SetBaseIntValue(one.blockCount);
    const auto guard = std::make_shared<Volley>(monster);
    Launch shield;
    shield.position = {9.5f, 1};
    shield.blockDirection = one.direction;
    const auto held = Shoot(*guard, shield);

    Launch blow;
    const auto trajectory = std::make_shared<Skills::BulletTrajectoryConfig>();
    trajectory->initialSpeed = one.speed;
    trajectory->direction = std::make_shared<Skills::AngleDirectionRepresentation>();
    blow.trajectory = trajectory;
    blow.position = {9.5f, 1};
    const auto struck = Shoot(*volley, blow);
    EXPECT_EQ(volley->TakeHits(), one.isBlocked ? 0 : 1);
    EXPECT_EQ(guard->Take().size(), one.isBlocked ? 1u : 0u);
    held->Destroy();
    struck->Destroy();
    monster.Entity().Delete();
    RunFrames(1);
  }
}

// ---- ends ----

TEST_F(ProjectileSystemTest, TheFirstLifetimeThatIsOverEndsIt) {
  AddMonster(0);
  Launch launch;
  launch.lifetimes = {LifetimeOf(&Skills::DurationLifetime::lifetimeInSeconds, 0.5f),
                      LifetimeOf(&Skills::ContactLifetime::delay, 0.3f)};
  const auto projectile = Shoot(*volley, launch);
  volley->Take();
  EXPECT_EQ(projectile->LifetimeInSeconds(), 0.5f);
  // The delay of 0.3 seconds is 18 frames: after 16 the projectile still lives, after 19 it is
  // over, well before the 30 frames of its duration. The touch is reported only at that point, as
  // the log was emptied after the launch.
  RunFrames(16);
  EXPECT_FALSE(projectile->IsLifetimeEnd());
  RunFrames(3);
  EXPECT_THAT(volley->Take(), ElementsAre("touches 1", "ends by Contact"));
}

TEST_F(ProjectileSystemTest, EndsOnNamedObstaclesAndSettlesOnThem) {
  // The arrow has to pass a soft block and a hard one before it reaches the gate. Neither may show
  // up in the log, although the first bears the name of an edge of the map.
  PutBlock(EntityLayerName::SoftBlock, {2, 1}, {0.2f, 2}).name = "left";
  PutBlock(EntityLayerName::HardBlock, {3, 1}, {0.2f, 2}).name = "rock";
  PutBlock(EntityLayerName::Gate, {5, 1}, {1, 2}).name = "gate";
  const auto trajectory = std::make_shared<Skills::ArrowTrajectoryConfig>();
  trajectory->initialSpeed = 10;
  trajectory->direction = std::make_shared<Skills::AngleDirectionRepresentation>();
  Launch launch;
  launch.trajectory = trajectory;
  launch.hitBoxes = {CenteredHitBox<Skills::CircleShape>()};
  launch.lifetimes = {std::make_shared<Skills::ObstacleContactLifetime>()};
  const auto projectile = Shoot(*volley, launch);
  RunFrames(40);
  EXPECT_THAT(volley->Take(), ElementsAre("meets gate", "ends by ObstacleContact"));
}

TEST_F(ProjectileSystemTest, SettlesWhereItCameFrom) {
  Launch launch;
  launch.hitBoxes = {CenteredHitBox<Skills::CircleShape>()};
  launch.lifetimes = {std::make_shared<Skills::ObstacleContactLifetime>()};
  const struct {
    const char* edge;
    float angle;
    glm::vec2 start, end;
  } cases[] = {
      {"right", 0, {15, 5}, {19.5f, 5}},
      {"left", 180, {-15, 5}, {-19.5f, 5}},
      {"bottom", -90, {0, 5}, {0, 0.5f}},
  };
  for (const auto& [edge, angle, start, end] : cases) {
    const auto direction = std::make_shared<Skills::AngleDirectionRepresentation>();
    direction->angle = angle;
    const auto trajectory = std::make_shared<Skills::BulletTrajectoryConfig>();
    trajectory->direction = direction;
    trajectory->initialSpeed = 10;
    launch.trajectory = trajectory;
    launch.position = start;
    const auto projectile = Shoot(*volley, launch);
    // Shared so that the place can still be read after the projectile has ended and its entity is
    // gone.
    const auto movement = projectile->Entity()->ShareComponent<ProjectileMovementComponent>();
    // Every case has 4.5 units to go, which takes 27 frames at a speed of 10. A frame covers 0.17
    // units, far more than the tolerance below, so a projectile left one step beyond the edge
    // would fail.
    RunFrames(60);
    EXPECT_THAT(volley->Take(), ElementsAre(std::string("meets ") + edge, "ends by ObstacleContact"));
    EXPECT_LT(glm::distance(movement->Position(), end), 1e-3f) << edge;
  }
}

TEST_F(ProjectileSystemTest, EnemyProjectilesWearEachOtherOut) {
  Skills::Character& monster = AddMonster(10);
  const auto enemies = std::make_shared<Volley>(monster);
  Launch strong;
  strong.position = {5, 1};
  // Enough for two weak opponents: the first one ends and leaves this projectile alive, the second
  // finishes it. No frame runs in between, so the meeting is settled within Shoot.
  strong.lifetimes = {LifetimeOf(&Skills::AtkAndHpLifetime::hp, 2)};
  // Counts no touch of its own.
  strong.ticker = std::make_shared<Skills::NoneDamageTickerConfig>();
  const auto survivor = Shoot(*volley, strong);
  Launch weak;
  weak.position = strong.position;
  weak.lifetimes = {std::make_shared<Skills::AtkAndHpLifetime>()};
  Shoot(*enemies, weak);
  EXPECT_THAT(enemies->Take(), ElementsAre("ends by AtkAndHp"));
  EXPECT_FALSE(survivor->IsLifetimeEnd());
  Shoot(*enemies, weak);
  EXPECT_TRUE(survivor->IsLifetimeEnd());
}

// ---- time ----

TEST_F(ProjectileSystemTest, LivesInItsCastersTime) {
  Launch launch;
  const auto trajectory = std::make_shared<Skills::BulletTrajectoryConfig>();
  trajectory->initialSpeed = 6;
  trajectory->direction = std::make_shared<Skills::AngleDirectionRepresentation>();
  launch.trajectory = trajectory;
  launch.lifetimes = {std::make_shared<Skills::DurationLifetime>()};
  auto& time = hero.Entity().Require<TimeScaleComponent>();
  time.ChangeTimeScaleTo(0.5f);
  const auto projectile = Shoot(*volley, launch);
  // With the step in Shoot these make 60 frames, one second of the game. At half speed the
  // projectile ages 0.5 seconds and flies 6 * 0.5 = 3 units.
  RunFrames(59);
  EXPECT_NEAR(projectile->AgeInSeconds(), 0.5f, 1e-4f);
  EXPECT_NEAR(PlaceOf(*projectile).x, 3, 1e-4f);

  time.Pause();
  // Put right where the projectile hangs: while its caster's time stands still it neither moves,
  // ages nor hits.
  AddMonster(3);
  RunFrames(120);
  EXPECT_NEAR(PlaceOf(*projectile).x, 3, 1e-4f);
  EXPECT_THAT(volley->Take(), IsEmpty());
  time.Unpause();
  RunFrames(62);
  EXPECT_EQ(volley->Take().back(), "ends by Duration");
}

// ---- failures ----

TEST_F(ProjectileSystemTest, AFailingOneEndsAllTheSameAndStopsNobody) {
  AddMonster(0);
  Launch ball;
  ball.trajectory = std::make_shared<Skills::BallTrajectoryConfig>();  // which needs a round hit box
  // Runs out between the second and the third frame, so three frames suffice to show that both the
  // ball without its round hit box and the one whose skill throws still end on time.
  ball.lifetimes = {LifetimeOf(&Skills::DurationLifetime::lifetimeInSeconds, 0.04f)};
  const auto broken = Shoot(*volley, ball);
  volley->whenHit = [] { throw Engine::Exception("the skill is broken"); };
  Launch good;
  good.lifetimes = ball.lifetimes;
  const auto sound = Shoot(*volley, good);
  RunFrames(3);
  EXPECT_TRUE(broken->IsDestroyed());
  EXPECT_TRUE(sound->IsDestroyed());
  EXPECT_THAT(TakeLog(), testing::Contains(HasSubstr("the skill is broken")));
}

TEST_F(ProjectileSystemTest, ASkillMayEndAndTakeItsProjectilesWhenOneHits) {
  AddMonster(0);
  Launch launch;
  launch.lifetimes = {LifetimeOf(&Skills::HitCountLifetime::hitCount, 1)};
  std::shared_ptr<ProjectileComponent> flying;
  // Drops the test's hold on the skill in the middle of its own callback. The projectile still has
  // to finish the hit and end, and must not keep the skill alive itself, as the empty ParentSkill
  // shows.
  volley->whenHit = [&] { volley.reset(); };
  const auto projectile = Shoot(*volley, launch);
  EXPECT_TRUE(projectile->IsDestroyed());
  EXPECT_FALSE(projectile->ParentSkill());
}

}  // namespace
