/*
 * Gives movers movement requests, runs engine frames, and checks where they end up, how fast they
 * go and what they announce. Listen turns a mover's events into short strings in heard, and
 * TakeHeard empties that list, so each check sees just what happened since the one before. One
 * group of tests repeats its course at four frame rates; the others look at single rules, such as
 * which of two requests gives way.
 */
#include <gmock/gmock.h>

#include "entity_world/movement/mover_test.h"
#include "entity_world/movement/requests/blast_request.h"
#include "entity_world/movement/requests/change_moving_direction.h"
#include "entity_world/movement/requests/dash_request.h"
#include "entity_world/movement/requests/fall_request.h"
#include "entity_world/movement/requests/jump_request.h"
#include "entity_world/movement/requests/move_request.h"
#include "entity_world/movement/requests/run_request.h"
#include "entity_world/movement/requests/teleport_request.h"
#include "entity_world/movement/requests/vibration_request.h"
#include "entity_world/movement/super_collision.h"

namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::Ge;
using testing::IsEmpty;
using testing::Le;

constexpr float near = 1e-3f;

class MovementTest : public MoverTest {
 protected:
  // Notes what a mover says about itself.
  void Listen(MovementComponent& mover) {
    mover.dashEndHandler.Subscribe([this](const DashEndEventArgs& end) {
      heard.push_back(end.reason == Reason::Abort ? "dash aborted" : "dash ended");
    });
    mover.fallEndHandler.Subscribe([this](const FallEndEventArgs& end) {
      // The number is the RequestType of the request that ended in the landing: 3 for a moving
      // jump, 4 for a fall.
      heard.push_back(fmt::format("landed {}", static_cast<int>(end.sourceRequestType)));
    });
    mover.onGroundHandler.Subscribe([this] { heard.push_back("on ground"); });
    mover.wallCollisionHandler.Subscribe([this](const SuperCollision&) { heard.push_back("wall"); });
  }
  std::vector<std::string> TakeHeard() { return std::exchange(heard, {}); }

  // A run as a state machine asks for it, anew in every frame.
  void RunFor(MovementComponent& mover, Direction direction, double seconds, double frameRate = 60) {
    for (int frame = 0; frame < seconds * frameRate; ++frame) {
      // The direction goes in first, since the run follows whatever direction the mover has by
      // then. Neither request sends the other away.
      mover.AddMovementRequest(std::make_shared<ChangeMovingDirection>(direction));
      mover.AddMovementRequest(RunRequest::FollowCurrentDirection());
      RunFrames(1, 1 / frameRate);
    }
  }

  std::vector<std::string> heard;
};

// A character that goes through all that can happen to it, on devices of all speeds.
class MovementAtAnyFrameRate : public MovementTest, public testing::WithParamInterface<int> {
 protected:
  void RunSeconds(double seconds) {
    // A part of a frame counts as a whole one: 0.1 s at 15 frames a second is 1.5, so two frames
    // run.
    for (int frame = 0; frame < seconds * GetParam(); ++frame) {
      RunFrames(1, 1.0 / GetParam());
      const glm::vec2 position = mover.Position();
      // Checked after every frame, since a mover that went through a wall and came back would look
      // right at the end. A failed ASSERT leaves only this method; the calling test goes on.
      ASSERT_THAT(position.x, AllOf(Ge(-19.5f - near), Le(19.5f + near))) << "in the wall";
      ASSERT_THAT(position.y, AllOf(Ge(-near), Le(20.0f))) << "in the ground or the ceiling";
    }
  }

  MovementComponent& mover = AddMover({0, 0});
};
INSTANTIATE_TEST_SUITE_P(, MovementAtAnyFrameRate, testing::Values(15, 30, 60, 120));

TEST_P(MovementAtAnyFrameRate, GoesItsWayAndStaysOnTheMap) {
  Listen(mover);
  RunSeconds(0.1);
  EXPECT_TRUE(mover.IsGrounded());

  mover.AddMovementRequest(std::make_shared<DashRequest>(3.0f, 0.4f, 0.0f, false));
  RunSeconds(0.6);
  EXPECT_NEAR(mover.Position().x, 3, near);
  EXPECT_THAT(TakeHeard(), ElementsAre("dash ended"));

  mover.AddMovementRequest(std::make_shared<MovingJumpRequest>(3.0f, 0.4f, 0.4f, 0.0f, 2.0f, true));
  RunSeconds(0.4);
  EXPECT_GT(mover.Position().y, 2.5);
  RunSeconds(0.7);
  // The jump covers 2 units in 0.8 s, or 2.5 a second, so one step is 2.5 / 15 = 0.17 units at the
  // lowest frame rate.
  EXPECT_NEAR(mover.Position().x, 5, 2.5 / GetParam() + near) << "but for the step in which it lands";
  EXPECT_NEAR(mover.Position().y, 0, near);
  EXPECT_THAT(TakeHeard(), ElementsAre("on ground", "landed 3"));

  mover.AddMovementRequest(std::make_shared<BlastRequest>(4.0f, 0.3f, 0.3f, 10.0f, 15.0f, 12.0f, 0.5f));
  RunSeconds(2);
  EXPECT_NEAR(mover.Position().x, 19.5, near);
  EXPECT_TRUE(mover.IsGrounded());
  EXPECT_THAT(TakeHeard(), testing::Contains("wall"));

  // 60 units in 0.2 s are 300 a second: a step of 20 units at 15 frames a second and still 2.5 at
  // 120, more than the mover is wide. Looking only at where such a step ends could miss a wall.
  // The dash follows the moving direction, so that is set before each one.
  for (int i = 0; i < 3; ++i) {
    mover.SetMovingDirection({-1, 0});
    mover.AddMovementRequest(std::make_shared<DashRequest>(60.0f, 0.2f, 0.0f, true));
    RunSeconds(0.4);
    EXPECT_NEAR(mover.Position().x, -19.5, near);
    mover.AddMovementRequest(std::make_shared<TeleportRequest>(glm::vec2(1, 0), 100.0f));
    RunSeconds(0.2);
    EXPECT_NEAR(mover.Position().x, 19.5, near);
  }
}

TEST_P(MovementAtAnyFrameRate, FallsOntoWhateverIsBelow) {
  // The block is placed by its centre, so its top is at 2 + 2 / 2 = 3, where the feet come to
  // rest.
  PutBlock(EntityLayerName::SoftBlock, {0, 2}, {4, 2});
  mover.ForceSetPosition({0, 12, 0});
  mover.UpdateGround();
  Listen(mover);
  RunSeconds(3);
  EXPECT_NEAR(mover.Position().y, 3, near);
  EXPECT_TRUE(mover.IsGrounded());
  EXPECT_THAT(TakeHeard(), ElementsAre("on ground", "landed 4"));
}

TEST_F(MovementTest, RunsAtItsSpeedUpSlopesAndAgainstGates) {
  // Tilted by 30 degrees about its centre, the block comes out of the ground at about x = 8. The
  // first second, 4 units at a speed of 4, is still level; the next two lead up the slope.
  PutBlock(EntityLayerName::HardBlock, {10, 0}, {8, 2}, 30);
  Engine::SceneObject& gate = PutBlock(EntityLayerName::Gate, {-6, 2}, {1, 4});
  MovementComponent& mover = AddMover({0, 0});
  RunFor(mover, Direction::Right, 1);
  EXPECT_NEAR(mover.Position().x, 4, near);
  EXPECT_NEAR(mover.Velocity().x, 4, near);
  RunFor(mover, Direction::Right, 2);
  EXPECT_GT(mover.Position().y, 1);
  mover.UpdateGround();
  EXPECT_TRUE(mover.IsGrounded());

  mover.ForceSetPosition({0, 0, 0});
  // Two seconds are enough for 8 units, so it is the gate that stops the mover: its right side is
  // at -5.5, and the radius of 0.5 makes that -5.
  RunFor(mover, Direction::Left, 2);
  EXPECT_NEAR(mover.Position().x, -5, near);
  Engine::Destroy(gate);
  RunFor(mover, Direction::Left, 1);
  EXPECT_LT(mover.Position().x, -8);
}

TEST_F(MovementTest, WhoStopsBeyondAnEdgeFalls) {
  PutBlock(EntityLayerName::SoftBlock, {0, 1}, {4, 2});
  MovementComponent& mover = AddMover({0, 2});
  // The block reaches from -2 to 2. 0.25 s takes the mover to x = 1, where it can stand; 0.5 s
  // more takes it to x = 3, a unit past the edge. It keeps its height while it runs, and falls
  // once the run requests stop.
  RunFor(mover, Direction::Right, 0.25);
  RunFrames(30);
  EXPECT_EQ(mover.Position().y, 2);
  RunFor(mover, Direction::Right, 0.5);
  EXPECT_EQ(mover.Position().y, 2);
  RunFrames(60);
  EXPECT_NEAR(mover.Position().y, 0, near);
  EXPECT_TRUE(mover.IsGrounded());
}

// ---- mixing ----

std::shared_ptr<Request> Make(RequestType type) {
  switch (type) {
    case RequestType::Run:
      return RunRequest::FollowNewDirection(Direction::Right);
    case RequestType::Dash:
      return std::make_shared<DashRequest>(1.0f, 1.0f, 0.0f, false);
    case RequestType::StationaryJump:
      return std::make_shared<StationaryJumpRequest>(1.0f, 1.0f, 1.0f, 0.0f);
    case RequestType::MovingJump:
      return std::make_shared<MovingJumpRequest>(1.0f, 1.0f, 1.0f, 0.0f, 1.0f, false);
    case RequestType::Fall:
      return std::make_shared<FallRequest>(1.0f);
    case RequestType::ChangeMovingDirection:
      return std::make_shared<ChangeMovingDirection>(Direction::Right);
    case RequestType::Blast:
      return std::make_shared<BlastRequest>(1.0f, 1.0f, 1.0f, 1.0f, 0.0f, 1.0f, 1.0f);
    case RequestType::Move:
      return std::make_shared<MoveRequest>(glm::vec2(1, 0));
    case RequestType::Teleport:
      return std::make_shared<TeleportRequest>(glm::vec2(1, 0), 1.0f);
    case RequestType::Vibration:
      return std::make_shared<VibrationRequest>(VibrationRequest::Settings{0.1f, 1, 10});
  }
  return nullptr;
}

// A row for the earlier request, a column for the later one, both in the order of RequestType: the earlier
// one goes (<), the later one goes (>), or both stay (.).
TEST_F(MovementTest, MixesEachPairOfRequestsByTheirTypes) {
  // For example, the second sign of the first row is < and the first sign of the second row is >:
  // whether the dash comes after the run or before it, the run is the one to go. A later blast
  // sends away everything but a teleport and a vibration.
  const std::string_view table[] = {
      "<<.<..<<..",  // Run
      "><<<..<>>.",  // Dash
      ".<<<..<.<.",  // StationaryJump
      "><<<..<><.",  // MovingJump
      ".<<<..<.<.",  // Fall
      "......<...",  // ChangeMovingDirection
      "......<...",  // Blast
      "<<.<..<...",  // Move
      ">>>>.>>><.",  // Teleport
      "..........",  // Vibration
  };
  for (int earlier = 0; earlier < 10; ++earlier) {
    std::string row;
    for (int later = 0; later < 10; ++later) {
      MovementComponent& mover = AddMover({0, 5});
      const auto first = Make(static_cast<RequestType>(earlier));
      const auto second = Make(static_cast<RequestType>(later));
      mover.AddMovementRequest(first);
      mover.AddMovementRequest(second);
      RunFrames(1);
      // A request counts as gone only if it has completed by an abort; one that simply ran out in
      // this frame shows as a dot.
      const bool firstGoes = first->CompleteReason() == Reason::Abort && first->IsCompleted();
      const bool secondGoes = second->CompleteReason() == Reason::Abort && second->IsCompleted();
      EXPECT_FALSE(firstGoes && secondGoes);
      row += firstGoes ? '<' : secondGoes ? '>' : '.';
    }
    EXPECT_EQ(row, table[earlier]) << "after a request of type " << earlier;
  }
}

TEST_F(MovementTest, ARunTheOtherWayEndsADash) {
  MovementComponent& mover = AddMover({0, 0});
  Listen(mover);
  mover.AddMovementRequest(std::make_shared<DashRequest>(3.0f, 0.5f, 0.0f, false));
  RunFrames(2);
  RunFor(mover, Direction::Right, 0.1);
  EXPECT_THAT(TakeHeard(), IsEmpty());
  // The table can't show this, as its directed requests point right. Only about a quarter of a
  // second of the dash's 0.5 s has passed by the end, so it can't have run out by itself.
  RunFor(mover, Direction::Left, 0.1);
  EXPECT_THAT(TakeHeard(), ElementsAre("dash aborted"));
}

TEST_F(MovementTest, ADashAndItsFallGoTogether) {
  MovementComponent& mover = AddMover({0, 8});
  const auto dash = std::make_shared<DashRequest>(2.0f, 0.5f, 0.0f, true);
  const auto fall = std::make_shared<FallRequest>(16.0f, 3.0f);
  dash->AddCorunningRequest(fall);
  mover.AddMovementRequest(dash);
  mover.AddMovementRequest(fall);
  // 31 frames are just over 0.5 s, so the dash has covered its 2 units and ended, while the fall
  // has to go on without it.
  RunFrames(31);
  EXPECT_TRUE(dash->IsCompleted());
  EXPECT_FALSE(fall->IsCompleted());
  EXPECT_NEAR(mover.Position().x, 2, near);
  EXPECT_LT(mover.Position().y, 5);
}

// ---- events ----

TEST_F(MovementTest, ListenersMayAskForMoreAndAFailingOneEndsNothingTwice) {
  MovementComponent& mover = AddMover({0, 0});
  int ends = 0;
  mover.dashEndHandler.Subscribe([&](const DashEndEventArgs&) {
    ++ends;
    throw Engine::Exception("a listener failed");
  });
  mover.dashEndHandler.Subscribe([&](const DashEndEventArgs&) {
    // Runs after the listener above, which has already counted and thrown. ends is 1 for the first
    // dash only, so one more dash is asked for and the chain stops at two.
    if (ends == 1) mover.AddMovementRequest(std::make_shared<DashRequest>(1.0f, 0.1f, 0.0f, true));
  });
  mover.AddMovementRequest(std::make_shared<DashRequest>(1.0f, 0.1f, 0.0f, true));
  RunFrames(60);
  EXPECT_EQ(ends, 2);
  EXPECT_NEAR(mover.Position().x, 2, near);
  EXPECT_EQ(TakeLog().size(), 2u);
}

TEST_F(MovementTest, StandsStillWhileItMayNotMove) {
  const auto traits = std::make_shared<MoverTraits>();
  // It hangs in the air against the right wall, so a step that got through would show as a fall or
  // be heard as a wall event.
  MovementComponent& mover = AddMover({19.5, 5}, traits);
  Listen(mover);
  // Pauses are counted: after two of them, one Unpause isn't enough.
  mover.Pause();
  mover.Pause();
  mover.Unpause();
  RunFrames(10);
  EXPECT_EQ(mover.Position().y, 5);
  mover.Unpause();
  mover.Unpause();
  traits->isImmovable = true;
  RunFrames(10);
  mover.Move({5, 0});
  EXPECT_EQ(mover.Position(), glm::vec2(19.5, 5));
  EXPECT_THAT(TakeHeard(), IsEmpty());
  traits->isImmovable = false;
  RunFrames(60);
  EXPECT_NEAR(mover.Position().y, 0, near);
}

TEST_F(MovementTest, KeepsItsVelocityInAStepWithoutTime) {
  MovementComponent& mover = AddMover({0, 0});
  mover.AddMovementRequest(std::make_shared<DashRequest>(6.0f, 1.0f, 0.0f, true));
  RunFrames(3);
  // With a time scale of 0 a step has no length. A velocity worked out as way by time would be 0 /
  // 0, so the mover has to keep the last one, 6 units in 1 s.
  Engine::Clock::Current().SetTimeScale(0);
  RunFrames(3);
  EXPECT_NEAR(mover.Velocity().x, 6, near);
  EXPECT_EQ(mover.Velocity().y, 0);
}

// ---- facing ----

TEST_F(MovementTest, TurnsItsModelByItsWayOfTurning) {
  MovementComponent& scaled = AddMover({0, 0});
  scaled.Transform().SetLocalScale({1, 2, 3});
  scaled.SetFacingDirection(Direction::Right);
  EXPECT_EQ(scaled.Transform().LocalScale(), glm::vec3(1, 2, 3));
  scaled.FaceTowardPoint({-1, 0});
  EXPECT_EQ(scaled.Transform().LocalScale(), glm::vec3(-1, 2, 3));
  scaled.SetFacingDirectionWithoutRotation(Direction::Right);
  EXPECT_EQ(scaled.Transform().LocalScale(), glm::vec3(-1, 2, 3));
  // The direction is already right, as the call before changed it without turning the model.
  // Forcing it turns the model all the same.
  scaled.ForceFacingDirection(Direction::Right);
  EXPECT_EQ(scaled.Transform().LocalScale(), glm::vec3(1, 2, 3));

  MoverTraits flying;
  flying.isFallable = false;
  flying.rotationMode = RotationMode::Rotation;
  MovementComponent& turned = AddMover({0, 5}, flying);
  turned.SetFacingDirection(Direction::Left);
  EXPECT_NEAR(turned.Transform().Right().x, -1, near);
  EXPECT_NEAR(turned.Transform().Up().y, 1, near);
  turned.SetFacingDirection(Direction::Up);
  EXPECT_NEAR(turned.Transform().Right().x, 1, near);
  RunFrames(10);
  EXPECT_EQ(turned.Position().y, 5) << "who flies doesn't fall";
}

}  // namespace
