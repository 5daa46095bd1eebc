/*
 * Checks the axes of a transform, the way between degrees and rotations, and how children follow
 * their parents. Vectors that come out of a calculation are compared through ExpectNear, which
 * leaves room for rounding. A lone Transform is enough for the first tests; those about parents
 * need objects in an application.
 */
#include <gtest/gtest.h>

#include "engine/math/rotation.h"
#include "support/application_test.h"

namespace Engine {
namespace {

void ExpectNear(const glm::vec3& actual, const glm::vec3& expected) {
  EXPECT_LT(glm::distance(actual, expected), 1e-5f)
      << fmt::format("({}, {}, {}) instead of ({}, {}, {})", actual.x, actual.y, actual.z, expected.x,
                     expected.y, expected.z);
}

TEST(Transform, SettingAnAxisTurnsTheShortestWayAndKeepsTheHeadUp) {
  Transform transform;
  // The opposite direction can be reached by half turns about many axes. The one about UP is
  // expected, which leaves Up alone and reverses Forward.
  transform.SetRight({-1, 0, 0});
  ExpectNear(transform.Right(), {-1, 0, 0});
  ExpectNear(transform.Up(), UP);
  ExpectNear(transform.Forward(), {0, 0, -1});

  // Straight up, straight down and backwards are among them, where a shortest turn or an upright
  // head isn't determined by the direction alone.
  const glm::vec3 directions[] = {{1, 0, 0},  {0, 1, 0},       {0, -1, 0},
                                  {0, 0, -1}, {0.6f, 0.8f, 0}, {-0.6f, 0, 0.8f}};
  for (const glm::vec3& direction : directions) {
    // The length of the given vector must not matter; the axis comes out with length 1.
    transform.SetRight(2.0f * direction);
    ExpectNear(transform.Right(), direction);
    transform.SetUp(direction);
    ExpectNear(transform.Up(), direction);
    transform.SetForward(direction);
    ExpectNear(transform.Forward(), direction);
  }
  transform.SetForward({0.6f, 0, 0.8f});
  ExpectNear(transform.Up(), UP);
}

TEST(Rotation, DegreesTurnAboutZThenXThenY) {
  ExpectNear(RotationFromDegrees({0, 90, 0}) * FORWARD, RIGHT);
  // X turns UP to FORWARD, then Y turns that to RIGHT. With Y first, UP would stay where it is and
  // end at FORWARD.
  ExpectNear(RotationFromDegrees({90, 90, 0}) * UP, RIGHT);
  ExpectNear(RotationFromDegrees({0, 90, 90}) * RIGHT, UP);
}

TEST(Rotation, ReadsBackInDegrees) {
  Transform transform;
  EXPECT_EQ(DegreesFromRotation(transform.Rotation()), glm::vec3(0, 0, 0));
  transform.SetRight({-1, 0, 0});
  EXPECT_EQ(DegreesFromRotation(transform.Rotation()), glm::vec3(0, 180, 0));
  transform.SetRight({1, 0, 0});
  EXPECT_EQ(DegreesFromRotation(transform.Rotation()), glm::vec3(0, 0, 0));
  // With X at 90 or 270, Y and Z turn about the same line and can't be told apart, so those cases
  // have Z at 0.
  for (const glm::vec3 angles : {glm::vec3(0, 270, 0), glm::vec3(30, 200, 300), glm::vec3(330, 90, 45.5f),
                                 glm::vec3(90, 20, 0), glm::vec3(270, 350, 0)}) {
    EXPECT_LT(glm::distance(DegreesFromRotation(RotationFromDegrees(angles)), angles), 1e-3f) << angles.y;
  }
}

using TransformTreeTest = ApplicationTest;

TEST_F(TransformTreeTest, ChildrenFollowAndKeepTheirPlaceWhenTheyChangeParents) {
  SceneObject& parent = NewObject("parent");
  parent.transform.SetLocalPosition({5, 0, 0});
  parent.transform.SetLocalRotation(RotationFromDegrees({0, 0, 90}));
  parent.transform.SetLocalScale({2, 2, 2});
  SceneObject& child = NewObject("child", &parent);
  child.transform.SetLocalPosition({1, 0, 0});
  // Scaled by 2, (1, 0, 0) becomes (2, 0, 0), the quarter turn makes it (0, 2, 0), and the
  // parent's place adds 5 to x.
  ExpectNear(child.transform.Position(), {5, 2, 0});
  ExpectNear(child.transform.Right(), UP);
  ExpectNear(child.transform.ToLocal(child.transform.ToWorld({1, 2, 3})), {1, 2, 3});

  child.SetParent(nullptr);
  ExpectNear(child.transform.Position(), {5, 2, 0});
  // Leaving the parent keeps the place in the world, so the child takes over the scale of 2 and
  // gives it back on its return.
  ExpectNear(child.transform.Scale(), {2, 2, 2});
  child.SetParent(&parent);
  ExpectNear(child.transform.LocalPosition(), {1, 0, 0});
  ExpectNear(child.transform.LocalScale(), {1, 1, 1});
  // The child is below parent again, so this would close a circle.
  EXPECT_THROW(parent.SetParent(&child), ArgumentException);
}

TEST_F(TransformTreeTest, NothingShrinksHalfWayThroughAStraightInterpolation) {
  SceneObject& model = NewObject("model");
  SceneObject& joint = NewObject("joint", &model);
  joint.transform.SetLocalPosition({0, 2, 0});
  // Half the sum of the two has a length of about 0.71. Unless it is brought back to length 1, the
  // joint would come too close; as a proper quarter turn it takes (0, 2, 0) to (-2, 0, 0).
  model.transform.SetRotation((RotationFromDegrees({0, 0, 0}) + RotationFromDegrees({0, 0, 180})) * 0.5f);
  ExpectNear(joint.transform.Position(), {-2, 0, 0});
}

}  // namespace
}  // namespace Engine
