/*
 * Checks the collision world's answers against figures worked out by hand. The Put functions make
 * a collider on a new object. Box, Sphere and Capsule wrap them for the tables, so that a case's
 * collider comes into being when its turn comes and is destroyed before the next. The cast and
 * overlap tables try positions just short of a touch and just past it. Later tests cover ties,
 * changes to objects between queries, templates and numbers that aren't finite.
 */
#include "engine/collision/collision_world.h"

#include <limits>

#include "engine/math/rotation.h"
#include "engine/scene/component_names.h"
#include "engine/scene/template.h"
#include "support/application_test.h"

namespace Engine {
namespace {

constexpr float infinity = std::numeric_limits<float>::infinity();
constexpr float nan = std::numeric_limits<float>::quiet_NaN();
constexpr float exactness = 1e-4f;

// A NaN in the actual vector makes the comparison false, so it fails the test instead of slipping
// through.
void ExpectNear(const glm::vec3& actual, const glm::vec3& expected, const char* what) {
  EXPECT_LT(glm::distance(actual, expected), exactness)
      << what << " (" << actual.x << ", " << actual.y << ", " << actual.z << ")";
}

// How a collider's object stands: turned by degrees about z, and scaled.
struct Pose {
  glm::vec3 position{0};
  float turn = 0;
  glm::vec3 scale{1};
};

class CollisionWorldTest : public ApplicationTest {
 protected:
  // The collider is added after its object is placed, and the functions below set its measures
  // later still. The world therefore has to notice changes to a collider it already holds.
  template <class T>
  static T& Put(const Pose& pose = {}) {
    SceneObject& object = NewObject("Collider");
    object.transform.SetLocalPosition(pose.position);
    object.transform.SetLocalRotation(RotationFromDegrees({0, 0, pose.turn}));
    object.transform.SetLocalScale(pose.scale);
    return object.Add<T>();
  }
  static BoxCollider& PutBox(const glm::vec3& size, const Pose& pose = {}) {
    BoxCollider& box = Put<BoxCollider>(pose);
    box.size = size;
    return box;
  }
  static SphereCollider& PutSphere(float radius, const Pose& pose = {}) {
    SphereCollider& sphere = Put<SphereCollider>(pose);
    sphere.radius = radius;
    return sphere;
  }
  static CapsuleCollider& PutCapsule(float radius, float height, const Pose& pose = {}) {
    CapsuleCollider& capsule = Put<CapsuleCollider>(pose);
    capsule.radius = radius;
    capsule.height = height;
    return capsule;
  }

  // The same for tables, put when their case's turn comes.
  static std::function<void()> Box(const glm::vec3& size, const Pose& pose = {}) {
    // Captures copies, because the size and pose written in a table row are temporaries that are
    // gone when the function runs.
    return [=] { PutBox(size, pose); };
  }
  static std::function<void()> Sphere(float radius, const Pose& pose = {}) {
    return [=] { PutSphere(radius, pose); };
  }
  static std::function<void()> Capsule(float radius, float height, const Pose& pose = {}) {
    return [=] { PutCapsule(radius, height, pose); };
  }

  // Asks with a sphere around the origin and keeps the order in which the world reports, which
  // callers compare as well.
  static std::vector<Collider*> AllWithin(float radius, LayerMask layers = ALL_LAYERS) {
    std::vector<Collider*> found;
    CollisionWorld::Current().OverlapSphere({0, 0, 0}, radius, found, layers);
    return found;
  }
};

using Colliders = std::vector<Collider*>;

TEST_F(CollisionWorldTest, CastsMeetTheSurfaceExactly) {
  // How the figures come about: a ray at height 0.6 meets the unit sphere at x = -0.8, which is
  // 4.2 from -5. A sphere of radius 1 that falls 0.6 beside a box's edge stops with its center 0.8
  // above it, at 1.8, so it has gone 3.2 from 5. The scaled capsule has height 4 * 2 = 8, so its
  // top is at 4, which is 5 below 9.
  const float s = std::sqrt(0.5f), root2 = std::sqrt(2.0f), root3 = std::sqrt(3.0f);
  const glm::vec3 left = -RIGHT, down = -UP, corner{1 / root3};
  const struct {
    const char* what;
    std::function<void()> put;
    glm::vec3 origin;
    glm::vec3 direction;
    // Zero makes the cast a ray.
    float radius;
    // The way of the sphere's center, not of the point that touches.
    float distance;
    glm::vec3 normal;
  } cases[] = {
      {"ray, box", Box({2, 4, 1}), {-5, 1, 0}, RIGHT, 0, 4, left},
      {"ray, turned box", Box({2, 2, 2}, {.turn = 45}), {-5, 0.5f, 0}, RIGHT, 0, 5.5f - root2, {-s, s, 0}},
      {"ray, scaled box", Box({2, 4, 1}, {.scale = {-2, 0.5f, 1}}), {1.9f, 5, 0}, down, 0, 4, UP},
      {"ray, distant box", Box({2, 2, 2}, {.position = {-999, 0, 0}}), {0, 0, 0}, left, 0, 998, RIGHT},
      {"ray in a flat box's plane", Box({2, 2, 0}), {-5, 0, 0}, RIGHT, 0, 4, left},
      {"ray, sphere", Sphere(1), {-5, 0.6f, 0}, RIGHT, 0, 4.2f, {-0.8f, 0.6f, 0}},
      {"ray, scaled sphere", Sphere(1, {.scale = {1, 3, 2}}), {-5, 0, 0}, RIGHT, 0, 2, left},
      {"ray, capsule's side", Capsule(1, 4), {-5, 0.9f, 0}, RIGHT, 0, 4, left},
      {"ray, capsule's end", Capsule(1, 4), {-5, 1.6f, 0}, RIGHT, 0, 4.2f, {-0.8f, 0.6f, 0}},
      {"ray, lying capsule", Capsule(1, 4, {.turn = 90}), {-5, 0, 0}, RIGHT, 0, 3, left},
      {"ray, scaled capsule", Capsule(0.5f, 4, {.scale = {1, 2, 3}}), {0, 9, 0}, down, 0, 5, UP},
      {"ray, capsule lower than wide", Capsule(1, 0.5f), {0, 9, 0}, down, 0, 8, UP},
      {"sphere, box's face", Box({2, 2, 2}), {0.7f, 5, 0}, down, 0.5f, 3.5f, UP},
      {"sphere, box's edge", Box({2, 2, 2}), {1.6f, 5, 0}, down, 1, 3.2f, {0.6f, 0.8f, 0}},
      {"sphere, box's corner", Box({2, 2, 2}), {3, 3, 3}, -corner, 1, 2 * root3 - 1, corner},
      {"sphere, sphere", Sphere(1), {-5, 1.2f, 0}, RIGHT, 1, 3.4f, {-0.8f, 0.6f, 0}},
      {"sphere, capsule", Capsule(1, 4), {-5, 0, 0}, RIGHT, 0.5f, 3.5f, left},
      {"a long direction", Box({2, 2, 2}), {-5, 0, 0}, 1e30f * RIGHT, 0, 4, left},
      {"a short direction", Box({2, 2, 2}), {-5, 0, 0}, 1e-30f * RIGHT, 0, 4, left},
  };
  for (const auto& test : cases) {
    SCOPED_TRACE(test.what);
    test.put();
    const auto cast = [&](float reach) {
      return CollisionWorld::Current().SphereCast(test.origin, test.radius, test.direction, reach);
    };
    const std::optional<CastHit> hit = cast(infinity);
    ASSERT_TRUE(hit);
    EXPECT_NEAR(hit->distance, test.distance, exactness);
    ExpectNear(hit->normal, test.normal, "normal");
    // Done in doubles, because the square of 1e30 overflows a float and that of 1e-30 vanishes.
    const glm::vec3 way = glm::normalize(glm::dvec3(test.direction));
    // From the center at the moment of touching, one radius against the normal leads to the
    // surface. For the box's edge that is (1.6, 1.8, 0) - (0.6, 0.8, 0) = (1, 1, 0).
    ExpectNear(hit->point, test.origin + way * hit->distance - hit->normal * test.radius, "point");

    // Brackets the distance through the reach: a thousandth more must hit, a thousandth less must
    // not.
    EXPECT_TRUE(cast(test.distance + 0.001f));
    EXPECT_FALSE(cast(test.distance - 0.001f));
    // The next case expects to find its own collider alone.
    DestroyImmediate(hit->collider->Object());
  }
}

// A figure's feet, a sphere of 0.5, are probed with a slightly smaller one from a little above.
TEST_F(CollisionWorldTest, ProbeBelowRestingFeetIsExact) {
  // The top of the ground lies at y = 0, since half the height of 1 is added to -0.5.
  PutBox({40, 1, 10}, {.position = {0, -0.5f, 0}});
  const auto probe = [](float height) {
    return CollisionWorld::Current().SphereCast({3, height + 0.5f + 0.05f, 0}, 0.4975f, {0, -1, 0}, infinity);
  };
  // The center starts at 0.55 and the radius is 0.4975, which leaves 0.0525. The bound is much
  // tighter here than in the other tests.
  EXPECT_NEAR(probe(0)->distance, 0.0525f, 1e-6f);
  EXPECT_NEAR(probe(0.01f)->distance, 0.0625f, 1e-6f);
  ExpectNear(probe(0)->point, {3, 0, 0}, "point");
}

// A collider that the ray or sphere already touches at the start is passed over, whichever way the
// cast goes. Touching counts as well as being inside: a sphere of 0.5 at height 0.5 finds nothing,
// and one at 0.501 does.
TEST_F(CollisionWorldTest, CastsPassOverWhatTheyTouchAtTheirStart) {
  BoxCollider& ground = PutBox({10, 2, 2}, {.position = {0, -1, 0}});
  const struct {
    const char* what;
    glm::vec3 origin;
    float radius;
    glm::vec3 direction;
    bool hits;
  } cases[] = {
      {"ray from within, out", {0, -0.5f, 0}, 0, {0, 1, 0}, false},
      {"ray from within, on", {0, -0.5f, 0}, 0, {0, -1, 0}, false},
      {"ray from the surface", {0, 0, 0}, 0, {0, -1, 0}, false},
      {"ray from just above", {0, 0.001f, 0}, 0, {0, -1, 0}, true},
      {"sphere resting on it", {0, 0.5f, 0}, 0.5f, {0, -1, 0}, false},
      {"sphere just above", {0, 0.501f, 0}, 0.5f, {0, -1, 0}, true},
      {"sphere just above, leaving", {0, 0.501f, 0}, 0.5f, {0, 1, 0}, false},
      {"no direction", {0, 1, 0}, 0, {0, 0, 0}, false},
  };
  for (const auto& test : cases) {
    EXPECT_EQ(CollisionWorld::Current().SphereCast(test.origin, test.radius, test.direction, 5).has_value(),
              test.hits)
        << test.what;
  }
  // What lies behind is still found.
  BoxCollider& deeper = PutBox({10, 1, 2}, {.position = {0, -4, 0}});
  // Starts inside the ground and must go on to the deeper box, whose top is at -3.5. Passing over
  // one collider must not end the whole cast.
  const std::optional<CastHit> hit = CollisionWorld::Current().Raycast({0, -1, 0}, {0, -1, 0}, 5);
  ASSERT_TRUE(hit);
  EXPECT_EQ(hit->collider, &deeper);
  EXPECT_NE(hit->collider, &ground);
}

// Figures look for walls from the very height of the floor, which is laid in pieces.
TEST_F(CollisionWorldTest, RunningAlongAFloorIsNoHit) {
  // The tops of all three pieces are at 3.3: 2.8 + 0.5 and twice 1.8 + 1.5. They join at x = 5 and
  // x = 15, and the wall begins at 18. The last piece is turned half round, so its top is reached
  // by way of a rotation.
  PutBox({10, 1, 2}, {.position = {0, 2.8f, 0}});
  PutBox({10, 3, 2}, {.position = {10, 1.8f, 0}});
  PutBox({3, 3, 2}, {.position = {16.5f, 1.8f, 0}, .turn = 180});
  BoxCollider& wall = PutBox({1, 10, 2}, {.position = {18.5f, 3, 0}});
  // The small offsets are a few float steps at this height. They put the start a hair below or
  // above the floor, where the side of the next piece could be taken for a wall.
  for (const float height : {3.3f, 3.3f - 2e-6f, 3.3f + 2e-6f}) {
    for (const float radius : {0.0f, 0.5f}) {
      const auto hit = CollisionWorld::Current().SphereCast({2, height + radius, 0}, radius, {1, 0, 0}, 99);
      ASSERT_TRUE(hit) << height;
      EXPECT_EQ(hit->collider, &wall) << height << " " << radius;
    }
  }
}

TEST_F(CollisionWorldTest, CastsReportTheNearestAndOfEqualsTheFirstCreated) {
  // The near faces of first and second both lie at x = 5, that of far at 7.5. The heights differ,
  // so a ray at 0 meets all three, at 1 the later two made, and at 2 just far.
  BoxCollider& far = PutBox({1, 9, 1}, {.position = {8, 0, 0}});
  BoxCollider& first = PutBox({0.2f, 1, 1}, {.position = {5.1f, 0, 0}});
  BoxCollider& second = PutBox({0.6f, 3, 1}, {.position = {5.3f, 0, 0}});
  const auto nearest = [](float height) {
    return CollisionWorld::Current().Raycast({0, height, 0}, {1, 0, 0}, infinity)->collider;
  };
  EXPECT_EQ(nearest(0), &first);
  EXPECT_EQ(nearest(1), &second);
  EXPECT_EQ(nearest(2), &far);

  // Coming back doesn't make it younger.
  first.SwitchOn(false);
  // With first switched off the tie is gone. Once it is on again it must win as before, so its
  // place in the order can't come from when it was switched on.
  EXPECT_EQ(nearest(0), &second);
  first.SwitchOn(true);
  EXPECT_EQ(nearest(0), &first);
}

// Each shape is brought up to a collider until it just touches it, and taken a little away again.
TEST_F(CollisionWorldTest, OverlapsBeginAtTheSurface) {
  using Query = std::function<void(const glm::vec3& at, Colliders& found)>;
  const auto sphere = [](float radius) -> Query {
    return [=](const glm::vec3& at, Colliders& found) {
      CollisionWorld::Current().OverlapSphere(at, radius, found);
    };
  };
  // The given place is the middle of the capsule, with half its line to either side.
  const auto capsule = [](const glm::vec3& halfLine, float radius) -> Query {
    return [=](const glm::vec3& at, Colliders& found) {
      CollisionWorld::Current().OverlapCapsule(at - halfLine, at + halfLine, radius, found);
    };
  };
  const auto box = [](const glm::vec3& half, float turn) -> Query {
    return [=](const glm::vec3& at, Colliders& found) {
      CollisionWorld::Current().OverlapBox(at, half, RotationFromDegrees({0, 0, turn}), found);
    };
  };
  // Figures for the touching places: the slanted capsule has radius 1 and passes the edge at (1,
  // 1), so its middle lies 1 further along the diagonal, at 1 + s on both axes. The crossed
  // capsules touch when their lines are 1 + 0.5 = 1.5 apart in z.
  const float s = std::sqrt(0.5f), root2 = std::sqrt(2.0f);
  const struct {
    const char* what;
    std::function<void()> put;
    Query query;
    // Where the query's center stands when the shapes just meet. The colliders themselves are at
    // the origin.
    glm::vec3 touching;
  } cases[] = {
      {"sphere, box's face", Box({2, 2, 2}), sphere(0.5f), {1.5f, 0.9f, 0}},
      {"sphere, box's edge", Box({2, 2, 2}), sphere(1), {1.6f, 1.8f, 0}},
      {"sphere, turned box", Box({2, 2, 2}, {.turn = 45}), sphere(1), {1 + root2, 0, 0}},
      {"sphere, flat box", Box({2, 2, 0}), sphere(1), {0.5f, 0, 1}},
      {"sphere, sphere", Sphere(2), sphere(3), {3, 4, 0}},
      {"sphere, capsule", Capsule(1, 4), sphere(0.5f), {1.5f, 1, 0}},
      {"capsule, box", Box({2, 2, 2}), capsule({0, 2, 0}, 0.5f), {1.5f, 2.5f, 0}},
      {"capsule, box's edge", Box({2, 2, 2}), capsule({3, -3, 0}, 1), {1 + s, 1 + s, 0}},
      {"capsule, sphere", Sphere(1), capsule({0, 2, 0}, 0.5f), {1.5f, 1, 0}},
      {"crossed capsules", Capsule(1, 8), capsule({3, 0, 0}, 0.5f), {1, 1, 1.5f}},
      {"capsule without length", Sphere(1), capsule({0, 0, 0}, 0.5f), {1.5f, 0, 0}},
      {"box, box", Box({2, 2, 2}), box({1, 2, 1}, 0), {2, 2.5f, 0}},
      {"box, turned box", Box({2, 2, 2}, {.turn = 45}), box({1, 1, 1}, 0), {1 + root2, 0, 0}},
      {"turned box, box's edge", Box({2, 2, 2}), box({1, 1, 1}, 45), {1 + s, 1 + s, 0}},
      {"flat box, box", Box({2, 2, 1}), box({1, 1, 0}, 0), {2, 0, 0.2f}},
      {"flat boxes in one plane", Box({2, 2, 0}), box({1, 1, 0}, 90), {2, 0, 0}},
      {"box, sphere", Sphere(1), box({1, 1, 0}, 0), {1.6f, 1.8f, 0}},
      {"box, capsule", Capsule(1, 4), box({1, 1, 0}, 0), {2, 1, 0}},
  };
  Colliders found;
  for (const auto& test : cases) {
    SCOPED_TRACE(test.what);
    test.put();
    const glm::vec3 step = glm::normalize(test.touching) * 0.001f;
    // From the second case on, found still holds the collider of the case before, which is
    // destroyed by now. It comes out empty because a query replaces what the list held.
    test.query(test.touching + step, found);
    EXPECT_TRUE(found.empty());
    // Bare contact without any depth counts as an overlap.
    test.query(test.touching, found);
    EXPECT_EQ(found.size(), 1u);
    test.query(test.touching - step, found);
    // Must stop the test on failure, as the next line takes the first element.
    ASSERT_EQ(found.size(), 1u);
    DestroyImmediate(found.front()->Object());
  }
}

TEST_F(CollisionWorldTest, ClosestPointLiesOnTheSurface) {
  const auto expect = [](const Collider& collider, const glm::vec3& point, const glm::vec3& closest) {
    ExpectNear(collider.ClosestPointOnSurface(point), closest, "closest point");
  };
  const float s = std::sqrt(0.5f);
  // Reaches from 8 to 12 in x, -1 to 1 in y and -3 to 3 in z.
  const BoxCollider& box = PutBox({4, 2, 6}, {.position = {10, 0, 0}});
  expect(box, {0, 0.5f, 0}, {8, 0.5f, 0});
  expect(box, {20, 20, 20}, {12, 1, 3});
  // From inside, the nearest face wins: the top is 0.3 away and the side 1.5. In the next line the
  // left side is 0.2 away and the bottom 0.5.
  expect(box, {10.5f, 0.7f, 0}, {10.5f, 1, 0});
  expect(box, {8.2f, -0.5f, 0}, {8, -0.5f, 0});

  // The turned box has a face across the diagonal at distance 1, hence (s, s, 0).
  expect(PutBox({2, 2, 2}, {.turn = 45}), {3, 3, 0}, {s, s, 0});
  expect(PutBox({2, 2, 0}), {0.5f, 0, 0}, {0.5f, 0, 0});
  // A point inside a sphere is pushed out along the line from the center, not left where it is.
  expect(PutSphere(2), {0, 0.5f, 0}, {0, 2, 0});
  expect(PutSphere(2), {3, 4, 0}, {1.2f, 1.6f, 0});
  // Height 6 and radius 1 leave a straight part from -2 to 2. A point at height 1 therefore goes
  // out sideways, while one above the end goes to the tip at 3.
  expect(PutCapsule(1, 6), {0.1f, 1, 0}, {1, 1, 0});
  expect(PutCapsule(1, 6), {0, 9, 0}, {0, 3, 0});
  // The center has no direction of its own, so the test asks just for a point at the right
  // distance.
  EXPECT_NEAR(glm::length(PutSphere(2).ClosestPointOnSurface({0, 0, 0})), 2, exactness);
}

TEST_F(CollisionWorldTest, BoundsHoldTheColliderInTheWorld) {
  CapsuleCollider& capsule = PutCapsule(1, 6, {.position = {5, 0, 0}, .turn = 90, .scale = {2, 2, 2}});
  // The offset is scaled, then turned: (0, 1, 0) becomes (0, 2, 0) and then (-2, 0, 0), which
  // takes the center from 5 to 3. The lying capsule is 6 * 2 = 12 long and 4 thick.
  capsule.center = {0, 1, 0};
  ExpectNear(capsule.WorldBounds().center, {3, 0, 0}, "center");
  ExpectNear(capsule.WorldBounds().size, {12, 4, 4}, "size");
  ExpectNear(PutBox({2, 2, 1}, {.turn = 45}).WorldBounds().size, {std::sqrt(8.0f), std::sqrt(8.0f), 1},
             "size");
}

// Each step changes one thing and asks again at once, with no frame run in between except after
// Destroy. The expected lists also fix the order, which is that of creation.
TEST_F(CollisionWorldTest, EveryChangeCountsForTheNextQuery) {
  SceneObject& parent = NewObject("Parent");
  BoxCollider& box = PutBox({1, 1, 1});
  SphereCollider& sphere = PutSphere(0.5f);
  CapsuleCollider& capsule = PutCapsule(0.5f, 2);
  box.Object().SetParent(&parent);
  // Triggers are found by overlap queries like other colliders.
  box.isTrigger = true;
  EXPECT_EQ(AllWithin(1), (Colliders{&box, &sphere, &capsule}));

  // The box hangs on the parent and goes along to x = 10, out of reach.
  parent.transform.SetLocalPosition({10, 0, 0});
  EXPECT_EQ(AllWithin(1), (Colliders{&sphere, &capsule}));
  // Scaled to a width of 30 around x = 10, the box spans -5 to 25 and covers the origin again.
  parent.transform.SetLocalScale({30, 1, 1});
  EXPECT_EQ(AllWithin(1), (Colliders{&box, &sphere, &capsule}));
  // The long side now points along y, and in x the box is just 1 wide around 10.
  parent.transform.SetLocalRotation(RotationFromDegrees({0, 0, 90}));
  EXPECT_EQ(AllWithin(1), (Colliders{&sphere, &capsule}));
  // The box's own y axis lies along the world's x after the turn, so this length reaches back over
  // the origin.
  box.size.y = 30;
  EXPECT_EQ(AllWithin(1), (Colliders{&box, &sphere, &capsule}));
  // The offset is scaled by 30 as well and carries the box far off along the world's y.
  box.center.x = 40;
  EXPECT_EQ(AllWithin(1), (Colliders{&sphere, &capsule}));
  box.center.x = 0;
  SceneObject& far = NewObject("Far");
  far.transform.SetLocalPosition({0, 0, 50});
  // The parent keeps its local position and so takes on Far's place, 50 away in z. Letting go the
  // same way brings it back.
  parent.SetParent(&far, Place::KeepInParent);
  EXPECT_EQ(AllWithin(1), (Colliders{&sphere, &capsule}));
  parent.SetParent(nullptr, Place::KeepInParent);
  EXPECT_EQ(AllWithin(1), (Colliders{&box, &sphere, &capsule}));

  sphere.Object().SetLayer(7);
  EXPECT_EQ(AllWithin(1, MaskOfLayer(7)), (Colliders{&sphere}));
  EXPECT_EQ(AllWithin(1, ~MaskOfLayer(7)), (Colliders{&box, &capsule}));
  EXPECT_EQ(AllWithin(1), (Colliders{&box, &sphere, &capsule})) << "in order of creation over all layers";
  // Not even ALL_LAYERS matches a layer of 99, so the sphere silently drops out of the results.
  sphere.Object().SetLayer(99);
  EXPECT_EQ(AllWithin(1), (Colliders{&box, &capsule}));
  sphere.Object().SetLayer(0);

  // Switching off the parent also takes its child's collider out of the world.
  parent.SetActive(false);
  EXPECT_EQ(AllWithin(1), (Colliders{&sphere, &capsule}));
  parent.SetActive(true);
  EXPECT_EQ(AllWithin(1), (Colliders{&box, &sphere, &capsule}));
  Destroy(sphere);
  RunFrames(1);
  EXPECT_EQ(AllWithin(1), (Colliders{&box, &capsule}));
}

TEST_F(CollisionWorldTest, TemplatesDescribeColliders) {
  NameComponent<BoxCollider>();
  NameComponent<CapsuleCollider>();
  WriteAsset("Wall.template", R"({"name": "Wall", "components": {
      "Collision.BoxCollider": {"size": {"x": 2, "y": 8, "z": 1}, "center": {"x": 0, "y": 4, "z": 0}, "isTrigger": true},
      "Collision.CapsuleCollider": {"radius": 3, "height": 9}}})");
  const auto wall = Resources::Current().Require<Template>("Wall");
  // A loaded template is only a description: its colliders join the world when a copy is made.
  EXPECT_TRUE(AllWithin(100).empty());

  const SceneObject& copy = Instantiate(wall->Root());
  EXPECT_EQ(AllWithin(100).size(), 2u);
  EXPECT_TRUE(copy.Require<BoxCollider>().isTrigger);
  ExpectNear(copy.Require<BoxCollider>().WorldBounds().center, {0, 4, 0}, "center");
  ExpectNear(copy.Require<BoxCollider>().WorldBounds().size, {2, 8, 1}, "size");
  // The capsule is twice its radius wide, 2 * 3 = 6, and the height of 9 is taken whole.
  ExpectNear(copy.Require<CapsuleCollider>().WorldBounds().size, {6, 9, 6}, "size");
}

// A broken position must neither crash a query nor hide what is sound.
TEST_F(CollisionWorldTest, SoundCollidersAreFoundAmongBrokenOnes) {
  const float huge = std::numeric_limits<float>::max();
  // Spoils a position, a turn and a size in the same way each time, and adds a sphere scaled to
  // nothing. The sound one is created after all of them.
  for (const float broken : {nan, infinity, huge}) {
    PutBox({1, 1, 1}, {.position = {broken, 0, 0}});
    PutCapsule(1, 2, {.position = {3, 0, 0}, .turn = broken});
    PutBox({broken, 1, 1}, {.position = {0, 50, 0}});
    PutSphere(1, {.position = {0, 99, 0}, .scale = {0, 0, 0}});
  }
  SphereCollider& sound = PutSphere(1);
  Colliders found;
  const CollisionWorld& world = CollisionWorld::Current();
  // The way to the sound sphere must stay open even with an endless reach and broken neighbours.
  EXPECT_EQ(world.Raycast({-5, 0, 0}, {1, 0, 0}, infinity)->collider, &sound);
  world.OverlapBox({0, 0, 0}, {1, 1, 0}, {1, 0, 0, 0}, found);
  EXPECT_EQ(found, Colliders{&sound});

  // What these calls return is not checked: they just have to come back. The broken number goes in
  // turn into places, directions, reaches, radii, box halves and a rotation.
  for (const float broken : {nan, infinity, -infinity, huge, -huge}) {
    for (const glm::vec3& place : {glm::vec3(broken), glm::vec3(broken, 0, 0), glm::vec3(0, 0, broken)}) {
      world.Raycast(place, {1, 0, 0}, infinity);
      world.Raycast({-5, 0, 0}, place, infinity);
      world.Raycast({-5, 0, 0}, {1, 0, 0}, broken);
      world.SphereCast({-5, 0, 0}, broken, {1, 0, 0}, 9);
      world.OverlapSphere(place, broken, found);
      world.OverlapCapsule(place, {0, 0, 0}, 1, found);
      world.OverlapBox(place, place, {broken, 0, 0, 1}, found);
      sound.ClosestPointOnSurface(place);
    }
  }
}

}  // namespace
}  // namespace Engine
