/*
 * Checks interpolation and powers of quaternions by component, including ones that are not of unit
 * length.
 */
#include "foundation/math/quaternion_extension.h"

#include <gtest/gtest.h>

namespace {

using namespace QuaternionExtension;

float Linear(float start, float end, float t) { return start + (end - start) * t; }

// A quaternion and its negative count as different here, which the sign cases below rely on. A NaN
// fails the comparison too.
void ExpectNear(const glm::quat& a, const glm::quat& b) { EXPECT_LT(glm::length(a - b), 1e-5f); }

const glm::quat IDENTITY(1, 0, 0, 0);
const glm::quat QUARTER_TURN = glm::angleAxis(glm::half_pi<float>(), glm::vec3(0, 1, 0));

TEST(QuaternionExtension, InterpolatesTheShortWayWhenAsked) {
  ExpectNear(Interpolate(IDENTITY, QUARTER_TURN, Linear, 0.25f, false),
             IDENTITY * 0.75f + QUARTER_TURN * 0.25f);
  // The ends point opposite ways, so the start's sign is flipped before blending.
  ExpectNear(Interpolate(IDENTITY, -QUARTER_TURN, Linear, 0.25f, true),
             IDENTITY * -0.75f - QUARTER_TURN * 0.25f);
  ExpectNear(Interpolate(IDENTITY, -QUARTER_TURN, Linear, 0.25f, false),
             IDENTITY * 0.75f - QUARTER_TURN * 0.25f);
}

TEST(QuaternionExtension, PowersTurnFurtherAndScale) {
  // Length is raised as well: 3 squared gives 9.
  ExpectNear(Pow(QUARTER_TURN * 3.0f, 2), QUARTER_TURN * QUARTER_TURN * 9.0f);
  ExpectNear(Pow(IDENTITY, 0.5f), IDENTITY);
  ExpectNear(Pow(glm::quat(0, 0, 0, 0), 2), glm::quat(0, 0, 0, 0));
}

}  // namespace
