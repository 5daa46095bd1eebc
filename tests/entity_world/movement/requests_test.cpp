/*
 * Checks the way single requests want to go, step by step, without running the mover's own
 * movement. Steps adds a request to a mover, updates it by a fixed time and turns its velocity and
 * displacement into one offset per step; Rises and Way take the heights or the summed x from that.
 * Vibrations are tested apart, with an object that records the offsets it is given.
 */
#include <gmock/gmock.h>

#include "entity_world/movement/mover_test.h"
#include "entity_world/movement/requests/blast_request.h"
#include "entity_world/movement/requests/dash_request.h"
#include "entity_world/movement/requests/fall_request.h"
#include "entity_world/movement/requests/jump_request.h"
#include "entity_world/movement/requests/vibration_request.h"

namespace {

using testing::ElementsAre;
using testing::FloatNear;

class RequestTest : public MoverTest {
 protected:
  // What a request wants in steps of an eighth of a second, without anything in its way.
  std::vector<glm::vec2> Steps(Request& request, int count) {
    constexpr float dt = 0.125f;
    request.OnAddToMovementComponent(mover);
    std::vector<glm::vec2> steps;
    for (int i = 0; i < count; ++i) {
      request.Update(dt);
      steps.push_back(request.VelocityModifier(mover, dt) * dt + request.Displacement(mover, dt));
    }
    return steps;
  }
  std::vector<float> Rises(Request& request, int count) {
    std::vector<float> rises;
    for (const glm::vec2& step : Steps(request, count)) rises.push_back(step.y);
    return rises;
  }
  float Way(Request& request, int count) {
    float way = 0;
    for (const glm::vec2& step : Steps(request, count)) way += step.x;
    return way;
  }

  MovementComponent& mover = AddMover({0, 5});
};

MATCHER_P(IsNear, value, "") { return std::abs(arg - value) < 1e-4f; }

TEST_F(RequestTest, JumpsAndFallsFollowTheirParabolas) {
  StationaryJumpRequest jump(2, 0.5f, 0.5f, 0);
  // A height of 2 in 0.5 s means a starting speed of 8 and a gravity of 16, so the first step is 8
  // * 0.125 - 16 * 0.125² / 2 = 0.875. Past its own second the jump falls on, ever faster.
  EXPECT_THAT(Rises(jump, 9),
              ElementsAre(IsNear(0.875f), IsNear(0.625f), IsNear(0.375f), IsNear(0.125f), IsNear(-0.125f),
                          IsNear(-0.375f), IsNear(-0.625f), IsNear(-0.875f), IsNear(-1.125f)));
  StationaryJumpRequest floating(2, 0.5f, 0.5f, 0.25f);
  EXPECT_THAT(Rises(floating, 8), ElementsAre(IsNear(0.875f), IsNear(0.625f), IsNear(0.375f), IsNear(0.125f),
                                              IsNear(0), IsNear(0), IsNear(0), IsNear(-0.125f)));
  FallRequest fall(-16);
  // Here the speed grows before the step is taken: 16 * 0.125 = 2, times 0.125 is 0.25, where the
  // jump above begins its descent with 0.125.
  EXPECT_THAT(Rises(fall, 3), ElementsAre(IsNear(-0.25f), IsNear(-0.5f), IsNear(-0.75f)));
}

TEST_F(RequestTest, DashesAndJumpsCoverTheirDistance) {
  DashRequest dash(3, 0.3f, 0, false);
  EXPECT_THAT(Way(dash, 4), IsNear(3));
  DashWithRespectToMinSpeed braking(4, 1);
  // Speeds of 7, 6 and so on down to 0 over eight steps add up to 28 * 0.125 = 3.5.
  EXPECT_THAT(Way(braking, 8), IsNear(3.5f));  // it slows down by steps
  for (const bool stops : {true, false}) {
    MovingJumpRequest jump(2, 0.5f, 0.5f, 0, 3, stops);
    // 3 units in 1 s are 0.375 a step. Ten steps make 3.75 unless the jump stops after its eighth.
    EXPECT_THAT(Way(jump, 10), IsNear(stops ? 3 : 3.75f));
  }
  mover.SetMovingDirection({-0.6f, 0.8f});
  // Only the side of the moving direction counts, not its slant: the way is -3 and not -0.6 * 3.
  DashRequest leftwards(3, 0.5f, 0, true);
  EXPECT_THAT(Way(leftwards, 4), IsNear(-3));
}

TEST_F(RequestTest, ABlastIsNeverSlowerThanItsMinimum) {
  BlastRequest blast(2, 0.5f, 0.5f, 0, 8, 1, 1);
  EXPECT_THAT(Way(blast, 4), IsNear(4));
  BlastRequest withoutRoll(2, 0.5f, 0.5f, 1, 0, 1, 0);
  Steps(withoutRoll, 1);
  EXPECT_TRUE(withoutRoll.IsCompleted());
}

struct Shaken final : VibrationRequest::LocalPosition {
  std::vector<float> offsets;
  void Set(const glm::vec2& offset) override { offsets.push_back(offset.x); }
};

TEST(VibrationTest, PulsesToBothSidesUntilItsTimeIsOver) {
  Shaken shaken;
  VibrationRequest::Vibration vibration(shaken, {0.2f, 0.35f, 10});
  for (int i = 0; i < 7; ++i) {
    EXPECT_FALSE(vibration.Completed());
    vibration.Update(0.05f);
  }
  EXPECT_TRUE(vibration.Completed());
  // Eight offsets for seven updates, since construction already sets the first.
  EXPECT_THAT(shaken.offsets, ElementsAre(-0.2f, 0, 0.2f, 0, -0.2f, 0, 0.2f, 0));

  Shaken fading;
  VibrationRequest::Vibration decaying(fading, {1, 10, 2, true, 2});
  decaying.Update(0.5f);
  decaying.Stop();
  decaying.Update(0.5f);
  EXPECT_THAT(fading.offsets, ElementsAre(-1, FloatNear(std::exp(-1.0f), 1e-5f), 0));
}

}  // namespace
