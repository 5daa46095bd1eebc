/*
 * Checks the world's casts and overlaps against a slow reference that needs nothing but nearest
 * points. A round places a random collider and builds the matching Solid from the same numbers,
 * then puts one question to the CollisionWorld. The object is destroyed before the answer is
 * judged, so the next round starts without it. Casts are compared with a walk in free steps,
 * overlaps with the gap between two Solids. Results too close to touching to be decided are let
 * through, and counts at the end make sure enough rounds were decided.
 */
#include <random>

#include "engine/collision/collision_world.h"
#include "support/application_test.h"

namespace Engine {
namespace {

// A solid as nothing but the question for its point that is nearest to another. All distances can be found
// with that, by going there and back again, if slowly.
using Solid = std::function<glm::dvec3(const glm::dvec3& from)>;

// Turns the point into the box's own frame, clamps it there and turns it back. A point inside is
// left by the clamp and so comes back as itself, at distance zero.
Solid BoxSolid(const glm::dvec3& center, const glm::quat& turn, const glm::dvec3& half) {
  const glm::dquat rotation = glm::normalize(glm::dquat(turn));
  return [=](const glm::dvec3& from) {
    const glm::dvec3 local = glm::inverse(rotation) * (from - center);
    return center + rotation * glm::clamp(local, -half, half);
  };
}

// Equal ends make a sphere, which is why a zero length must not reach the division. A point within
// the radius is returned unchanged, which also keeps a zero distance out of the last quotient.
Solid CapsuleSolid(const glm::dvec3& a, const glm::dvec3& b, double radius) {
  return [=](const glm::dvec3& from) {
    const glm::dvec3 line = b - a;
    const double length2 = glm::dot(line, line);
    const double part = length2 == 0 ? 0 : glm::clamp(glm::dot(from - a, line) / length2, 0.0, 1.0);
    const glm::dvec3 inner = a + line * part;
    const double distance = glm::distance(from, inner);
    return distance <= radius ? from : inner + (from - inner) * (radius / distance);
  };
}

// Goes back and forth between the nearest points of two convex solids. The distance shrinks
// towards the true gap, or towards zero if they overlap, but slowly near a touch, hence the many
// turns.
double Gap(const Solid& one, const Solid& other) {
  glm::dvec3 here = one({0, 0, 0}), there = other(here);
  for (int i = 0; i < 3000; ++i) {
    here = one(there);
    there = other(here);
  }
  return glm::distance(here, there);
}

constexpr double margin = 1e-3;

class CollisionExactnessTest : public ApplicationTest {
 protected:
  double Between(double low, double high) {
    return std::uniform_real_distribution<double>(low, high)(random);
  }
  glm::vec3 Vector(double low, double high) {
    return {Between(low, high), Between(low, high), Between(low, high)};
  }
  glm::quat Rotation() {
    // The fixed 0.1 keeps the length above zero, so normalizing can't divide by zero.
    return glm::normalize(
        glm::quat(float(Between(-1, 1)), float(Between(-1, 1)), float(Between(-1, 1)), 0.1f));
  }

  // Some collider around the origin, and the same as a solid.
  Solid PutAny(SceneObject& object) {
    const glm::vec3 position = Vector(-1, 1), scale = Vector(0.5, 2);
    const glm::quat rotation = Rotation();
    object.transform.SetLocalPosition(position);
    object.transform.SetLocalRotation(rotation);
    object.transform.SetLocalScale(scale);
    // The cast cuts off the fraction: 0.4 gives a box, 1.9 a sphere and 2.7 a capsule.
    switch (int(Between(0, 3))) {
      case 0: {
        auto& box = object.Add<BoxCollider>();
        box.size = Vector(0.2, 3);
        return BoxSolid(position, rotation, glm::dvec3(box.size) * glm::dvec3(scale) / 2.0);
      }
      case 1: {
        auto& sphere = object.Add<SphereCollider>();
        sphere.radius = float(Between(0.1, 1.5));
        // The largest scale counts for a sphere: radius 1 under a scale of (0.5, 2, 1) becomes 2.
        return CapsuleSolid(position, position, sphere.radius * std::max({scale.x, scale.y, scale.z}));
      }
      default: {
        auto& capsule = object.Add<CapsuleCollider>();
        capsule.radius = float(Between(0.1, 1));
        capsule.height = float(Between(0.2, 5));
        const double radius = capsule.radius * std::max(scale.x, scale.z);
        // The height includes both round ends. Radius 1 and height 4 leave 1 on either side of the
        // center; if the height is less than the width, zero leaves a sphere.
        const double half = std::max(0.0, capsule.height * scale.y / 2 - radius);
        const glm::dvec3 halfLine = glm::dquat(rotation) * glm::dvec3(0, half, 0);
        return CapsuleSolid(glm::dvec3(position) - halfLine, glm::dvec3(position) + halfLine, radius);
      }
    }
  }

  std::mt19937 random{20};
};

// The slow way: step on by the distance that is certainly free.
TEST_F(CollisionExactnessTest, CastsGoAsFarAsSmallStepsDo) {
  int hits = 0, misses = 0;
  for (int round = 0; round < 3000; ++round) {
    SceneObject& object = NewObject("Any");
    const Solid solid = PutAny(object);
    const glm::vec3 origin = Vector(-6, 6), direction = Vector(-2, 2) - origin;
    const float radius = round % 2 == 0 ? 0 : float(Between(0.01, 1));
    const auto hit = CollisionWorld::Current().SphereCast(origin, radius, direction, 20);
    // The solid holds copies of its numbers, so it outlives the object.
    DestroyImmediate(object);

    const glm::dvec3 way = glm::normalize(glm::dvec3(direction));
    const auto free = [&](double walked) {
      const glm::dvec3 place = glm::dvec3(origin) + way * walked;
      return glm::distance(place, solid(place)) - radius;
    };
    // Starting in touch must give no hit. Between zero and the margin either answer is accepted.
    if (free(0) < margin) {
      EXPECT_TRUE(free(0) > 0 || !hit) << round;
      continue;
    }
    double walked = 0, narrowest = free(0);
    // No step can enter the solid, as it is never longer than the free distance. The walk ends at
    // a touch or beyond the reach of 20.
    while (walked < 20 && narrowest > 1e-7) {
      walked += free(walked);
      narrowest = std::min(narrowest, free(walked));
    }
    if (narrowest <= 1e-7) {
      ++hits;
      ASSERT_TRUE(hit) << round;
      ASSERT_NEAR(hit->distance, walked, margin) << round;
      const glm::dvec3 point = hit->point;
      ASSERT_LT(glm::distance(point, solid(point)), margin) << round;
    } else {
      ++misses;
      ASSERT_FALSE(hit) << round << " gap " << narrowest;
    }
  }
  EXPECT_GT(hits, 1000);
  EXPECT_GT(misses, 300);
}

TEST_F(CollisionExactnessTest, OverlapsAreThereWhereNoGapIs) {
  int together = 0, apart = 0;
  std::vector<Collider*> found;
  for (int round = 0; round < 3000; ++round) {
    SceneObject& object = NewObject("Any");
    const Solid solid = PutAny(object);
    const glm::vec3 place = Vector(-2, 2);
    const float radius = float(Between(0.05, 1));
    Solid area;
    if (round % 3 == 0) {
      CollisionWorld::Current().OverlapSphere(place, radius, found);
      area = CapsuleSolid(place, place, radius);
    } else if (round % 3 == 1) {
      const glm::vec3 end = place + Vector(-2, 2);
      CollisionWorld::Current().OverlapCapsule(place, end, radius, found);
      area = CapsuleSolid(place, end, radius);
    } else {
      const glm::vec3 half = Vector(0, 1.5);
      const glm::quat rotation = Rotation();
      CollisionWorld::Current().OverlapBox(place, half, rotation, found);
      area = BoxSolid(place, rotation, half);
    }
    DestroyImmediate(object);

    const double gap = Gap(area, solid);
    // Gaps between 1e-7 and the margin count for neither side, since Gap may not have settled
    // there.
    if (gap < 1e-7) {
      ++together;
      ASSERT_EQ(found.size(), 1u) << round;
    } else if (gap > margin) {
      ++apart;
      ASSERT_TRUE(found.empty()) << round << " gap " << gap;
    }
  }
  EXPECT_GT(together, 900);
  EXPECT_GT(apart, 900);
}

}  // namespace
}  // namespace Engine
