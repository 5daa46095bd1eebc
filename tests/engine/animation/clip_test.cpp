/*
 * Reads clips from JSON text and checks the samples they are turned into: one for each frame, with
 * both ends included. The tests look at smoothness between keys, at the seam of a loop, and at
 * texts that reading must refuse.
 */
#include "engine/animation/clip.h"

#include <gtest/gtest.h>

#include "engine/math/rotation.h"
#include "support/application_test.h"

namespace Engine {
namespace {

TEST(Clip, MovesSmoothlyThroughItsKeysAndNeverBeyondThem) {
  const auto clip = Clip::Read(R"({ "length": 20, "joints": { "Arm": {
      "place": { "0": {}, "5": { "y": 1 }, "10": { "y": 3 }, "15": { "y": 3 } } } } })");
  EXPECT_FLOAT_EQ(clip->Length(), 20 / 30.0f);
  const std::vector<glm::vec3>& places = clip->Tracks().at(0).places;
  ASSERT_EQ(places.size(), 21);
  EXPECT_FLOAT_EQ(places[5].y, 1);
  // The steepest stretch, from 1 to 3 within five frames, averages 0.4 a frame. The limit of 0.7
  // leaves room for easing but not for a jump, and the lower bound catches a curve that swings
  // back.
  for (std::size_t i = 1; i < places.size(); ++i) {
    EXPECT_GE(places[i].y, places[i - 1].y - 1e-5f);
    EXPECT_LE(places[i].y - places[i - 1].y, 0.7f) << "at " << i;
  }
  EXPECT_EQ(places[20].y, 3);
}

TEST(Clip, LoopsFindBackToTheirFirstKeysAndSpinsGoOn) {
  const auto clip = Clip::Read(R"({ "length": 24, "loops": true, "joints": {
      "Arm": { "scale": { "6": 2, "18": { "x": 4 } } },
      "Wheel": { "turn": { "0": 0, "24": -360 } } } })");
  const std::vector<glm::vec3>& scales = clip->Tracks().at(0).scales;
  EXPECT_EQ(scales[6], glm::vec3(2));
  EXPECT_EQ(scales[18], glm::vec3(4, 1, 1));
  // Across the seam, frame 24 lies midway between the key at 18 and the one at 6 of the next
  // round, so x is (4 + 2) / 2 = 3 at both ends.
  EXPECT_FLOAT_EQ(scales[0].x, 3);
  EXPECT_FLOAT_EQ(scales[24].x, 3);

  const std::vector<glm::quat>& turns = clip->Tracks().at(1).turns;
  for (std::size_t i = 0; i < turns.size(); ++i) {
    const glm::quat expected = RotationFromDegrees({0, 0, -15.0f * static_cast<float>(i)});
    // A quaternion and its negative are the same rotation, hence abs. The next check then demands
    // the same sign from neighbours, so that blending between them takes the short way.
    EXPECT_NEAR(std::abs(glm::dot(turns[i], expected)), 1, 1e-5);
    EXPECT_GT(glm::dot(turns[i == 0 ? 0 : i - 1], turns[i]), 0);
  }
}

// Misspelt names such as "trun", "X" and "loop" must be refused like bad lengths and keys, not
// silently skipped.
TEST(Clip, RejectsWhatCantBePlayed) {
  const char* const broken[] = {
      R"({ "joints": {} })",
      R"({ "length": 2000000000 })",
      R"({ "length": 10, "joints": { "Arm": { "place": { "11": {} } } } })",
      R"({ "length": 10, "joints": { "Arm": { "place": { "5": {}, "4": {} } } } })",
      R"({ "length": 10, "joints": { "Arm": { "place": { "5th": {} } } } })",
      R"({ "length": 10, "joints": { "Arm": { "trun": { "0": 5 } } } })",
      R"({ "length": 10, "joints": { "Arm": { "place": { "0": { "X": 5 } } } } })",
      R"({ "length": 10, "loop": true })",
  };
  for (const char* const text : broken) EXPECT_THROW(Clip::Read(text), JsonException) << text;
}

}  // namespace
}  // namespace Engine
