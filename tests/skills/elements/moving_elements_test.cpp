#include <gmock/gmock.h>

#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "skills/config/actions/dash_action.h"
#include "skills/config/actions/facing_direction_action.h"
#include "skills/config/actions/jump_action.h"
#include "skills/config/actions/jump_toward_target_action.h"
#include "skills/config/actions/rotation_action.h"
#include "skills/config/base_event.h"
#include "skills/elements/facing_direction.h"
#include "skills/elements/movement/dash.h"
#include "skills/elements/movement/dash_toward_target.h"
#include "skills/elements/movement/fly_upward.h"
#include "skills/elements/movement/jump.h"
#include "skills/elements/movement/jump_toward_target.h"
#include "skills/elements/rotation.h"
#include "skills/elements/teleport/target_position_tracker.h"
#include "support/bodiless_character.h"
#include "support/skirmish_test.h"

namespace {

using Skills::Character;
using testing::ElementsAre;
using testing::IsEmpty;

class MovingElementsTest : public SkirmishTest {
 protected:
  Character& hero = Add({.group = "A", .role = "Hero"});
};

// ---- dashes ----

TEST_F(MovingElementsTest, DashesBackwardWithoutTurning) {
  const auto back = std::make_shared<Skills::DashAction>();
  // A negative distance goes against the facing, so the hero ends at -3 while still looking right.
  back->distance = -3;
  back->endFrame = 15;
  Skills::BaseEvent event = EventOf(back);
  // The dash takes its speed from the trigger's scale. Frame 15 is 0.5 seconds, halved to 0.25,
  // which is 15 steps: not over after 14, but over after 18.
  dynamic_cast<Skills::TimelineTrigger&>(*event.trigger).scaleTime = 2;
  Skills::Dash dash(event, hero);
  dash.Start();
  Run(dash, 14);
  EXPECT_FALSE(dash.IsFinished());
  Run(dash, 4);
  EXPECT_TRUE(dash.IsFinished()) << "twice as fast as it was authored";
  EXPECT_NEAR(hero.Position().x, -3, near);
  EXPECT_EQ(hero.FacingDirection(), Direction::Right);
}

TEST_F(MovingElementsTest, OnlyADashThatIgnoresObstaclesPassesThem) {
  PutBlock(EntityLayerName::HardBlock, {3, 2}, {1, 6});
  const auto through = std::make_shared<Skills::DashAction>();
  through->distance = 6;
  through->endFrame = 6;
  // The hero is not put back between the rounds. The first dash is held up by the block at about
  // 2, and the second starts there and goes the full 6, to 8.
  for (const bool ignores : {false, true}) {
    through->ignoreObstacles = ignores;
    Skills::Dash dash(EventOf(through), hero);
    dash.Start();
    Run(dash, 20);
    EXPECT_NEAR(hero.Position().x, ignores ? 8 : 2, 0.1f);
  }
}

TEST_F(MovingElementsTest, AnInterruptedDashStops) {
  const auto forward = std::make_shared<Skills::DashAction>();
  forward->distance = 6;
  forward->endFrame = 30;
  // Only at an even speed is half the time also half the way: 30 of 60 steps give 3 of 6.
  forward->uniform = true;
  Skills::Dash dash(EventOf(forward), hero);
  dash.Start();
  Run(dash, 30);
  dash.Interrupt();
  // The fight goes on without the element, to show that no speed is left over from the dash.
  RunFrames(30);
  EXPECT_NEAR(hero.Position().x, 3, 0.2f);
}

TEST_F(MovingElementsTest, DashesAtTheFirstEnemyAndKeepsADistance) {
  struct Case {
    float enemy, maxDistance, expected;
  };
  const auto toward = std::make_shared<Skills::DashTowardTargetAction>();
  toward->durationInFrames = 6;
  toward->distanceToKeep = 2;
  Character& enemy = Add({.position = {-10, 0}});
  // The first dash is cut to 4 by its limit. The second has a limit of -1, which does not hold it
  // back, and stops 2 short of the enemy: 10 - 2 = 8. In the third the enemy is already nearer
  // than the distance to keep, so the hero stays.
  for (const Case& c : {Case{-10, 4, -4}, Case{10, -1, 8}, Case{-1.5f, -1, 0}}) {
    hero.SetPosition({0, 0, 0});
    enemy.SetPosition({c.enemy, 0, 0});
    toward->maxDistance = c.maxDistance;
    Skills::DashTowardTarget dash(EventOf(toward), hero, *environment);
    dash.Start();
    // With no way to go, the dash is over as soon as it has started.
    EXPECT_EQ(dash.IsFinished(), c.expected == 0);
    Run(dash, 15);
    EXPECT_NEAR(hero.Position().x, c.expected, near);
    // Holds for the third case too: the hero turns to the enemy even if he does not move.
    EXPECT_EQ(hero.FacingDirection() == Direction::Left, c.enemy < 0);
  }
}

// ---- jumps ----

// Writes down the jumps that are asked of it.
class Jumper final : public BodilessCharacter {
 public:
  Jumper() : BodilessCharacter(nullptr) {}

  bool IsOnGround() const override { return isOnGround; }
  void ConsumeJumpCharge(int count) override { log.push_back(fmt::format("uses {}", count)); }
  // There is no request to hand back, so the element under test has to manage with null.
  std::shared_ptr<Request> Jump(float, float, float distance, float, float) override {
    log.push_back(fmt::format("jumps {}", distance));
    return nullptr;
  }
  std::shared_ptr<Request> JumpOverDistance(float, float, float distance, float, float, bool) override {
    log.push_back(fmt::format("jumps over {}", distance));
    return nullptr;
  }
  void InterruptJump() override { log.push_back("falls"); }
  // Empties the log as it is read, so each expectation sees only the calls made since the one
  // before.
  std::vector<std::string> TakeLog() { return std::exchange(log, {}); }

  bool isOnGround = true;

 private:
  std::vector<std::string> log;
};

TEST(JumpTest, JumpsOnceAndOnlyWhereItIsMeantFor) {
  Jumper jumper;
  const auto action = std::make_shared<Skills::JumpAction>();
  action->distance = 2;
  // Added to the distance and not multiplied with it: 2 + 1.5 = 3.5.
  action->distanceModifier = 1.5f;
  action->jumpChargeToConsume = 1;
  action->requirement = "Ground";
  Skills::BaseEvent event;
  event.action = action;

  Skills::Jump atCast(event, jumper);
  atCast.Start();
  // A further update must not jump again; the log below holds one jump only.
  atCast.Update(0.1f);
  EXPECT_THAT(jumper.TakeLog(), ElementsAre("uses 1", "jumps over 3.5"));
  EXPECT_FALSE(atCast.IsFinished()) << "it stays with its skill";
  atCast.Interrupt();
  EXPECT_THAT(jumper.TakeLog(), ElementsAre("falls"));
  EXPECT_TRUE(atCast.IsFinished());

  // With a later frame in the trigger, the start does nothing yet and the jump waits for an
  // update.
  dynamic_cast<Skills::TimelineTrigger&>(*event.trigger).frame = 3;
  Skills::Jump later(event, jumper);
  later.Start();
  EXPECT_THAT(jumper.TakeLog(), IsEmpty());
  // Set between start and jump, and still in time to choose the plain jump over the other kind.
  later.SetJumpOverDistance(false);
  later.Update(0.1f);
  EXPECT_THAT(jumper.TakeLog(), ElementsAre("uses 1", "jumps 3.5"));

  jumper.isOnGround = false;
  Skills::Jump inTheAir(event, jumper);
  inTheAir.Start();
  inTheAir.Update(0.1f);
  // The requirement is checked before the charge is used, so a refused jump costs nothing and the
  // element ends.
  EXPECT_THAT(jumper.TakeLog(), IsEmpty());
  EXPECT_TRUE(inTheAir.IsFinished());
}

TEST_F(MovingElementsTest, JumpsAtAnEnemyOrOntoItsHead) {
  const auto action = std::make_shared<Skills::JumpTowardTargetAction>();
  action->height = 4;
  action->timeToPeak = action->timeToGround = 0.3f;
  action->distanceToKeep = 2;
  action->joint = "Head";
  Skills::JumpTowardTarget nobody(EventOf(action), hero, *environment);
  nobody.Start();
  EXPECT_TRUE(nobody.IsFinished());

  Add({.position = {-6, 0}});
  Skills::JumpTowardTarget before(EventOf(action), hero, *environment);
  before.Start();
  // Rise and fall take 0.3 seconds each, 36 steps in all, so 50 are enough to land 2 short of the
  // enemy at -6.
  Run(before, 50);
  EXPECT_TRUE(before.IsFinished());
  EXPECT_NEAR(hero.Position().x, -4, 0.2f);
  EXPECT_NEAR(hero.Position().y, 0, 0.1f);

  // The action is shared, so the new mode holds for the events made from here on.
  action->mode = "Joint";
  action->offset = {0, 2, 0};
  action->timeToPeak = 0.5f;
  Skills::JumpTowardTarget onto(EventOf(action), hero, *environment);
  onto.Start();
  Run(onto, 15);
  EXPECT_GT(hero.Position().y, 1);
  // Interrupted after half of the rise, in mid-air; the hero must then come down to the ground by
  // himself.
  onto.Interrupt();
  Run(onto, 60);
  EXPECT_NEAR(hero.Position().y, 0, 0.1f);
}

// ---- directions ----

TEST_F(MovingElementsTest, FacesTheEnemyAgainAndAgain) {
  Character& enemy = Add({.position = {-5, 0}});
  const auto facing = std::make_shared<Skills::FacingDirectionAction>();
  facing->direction = "Enemy";
  facing->duration = 0.5f;
  facing->interval = 0.2f;
  Skills::FacingDirection element(EventOf(facing), hero, *environment);
  element.Start();
  EXPECT_EQ(hero.FacingDirection(), Direction::Left);
  enemy.SetPosition({5, 0, 0});
  // The interval of 0.2 seconds is 12 steps. After 10 the hero still faces where the enemy was,
  // and after 14 he has looked again.
  Run(element, 10);
  EXPECT_EQ(hero.FacingDirection(), Direction::Left);
  Run(element, 4);
  EXPECT_EQ(hero.FacingDirection(), Direction::Right);
  Run(element, 60);
  EXPECT_FALSE(element.IsFinished()) << "only its skill ends it";

  facing->direction = "Left";
  // Longer than the duration, so there is no second look; the element is over after 0.5 seconds,
  // or 30 steps.
  facing->interval = 3;
  Skills::FacingDirection once(EventOf(facing), hero, *environment);
  once.Start();
  Run(once, 31);
  EXPECT_TRUE(once.IsFinished());
  EXPECT_EQ(hero.FacingDirection(), Direction::Left);
}

TEST_F(MovingElementsTest, TurnsItsModel) {
  auto& movement = hero.Entity().Require<MovementComponent>();
  // Where the model's own x axis points: (1, 0) when upright, (0, 1) after a quarter turn to the
  // left.
  const auto pointsTo = [&] { return movement.Orientation() * glm::vec3(1, 0, 0); };
  const auto turn = std::make_shared<Skills::RotationAction>();
  turn->duration = 6;
  turn->direction = "Left";
  const auto byAngle = std::make_shared<Skills::RotationAction::DeltaRotationMode>();
  byAngle->axis = {0, 0, 1};
  byAngle->angle = 90;
  turn->mode = byAngle;
  Skills::Rotation quarter(EventOf(turn), hero, *environment);
  // A duration of 6 frames is 12 steps, so this is half the turn: 45 degrees, whose cosine is
  // 0.707.
  Run(quarter, 6);
  EXPECT_NEAR(pointsTo().x, 0.707f, near);
  Run(quarter, 7);
  EXPECT_TRUE(quarter.IsFinished());
  EXPECT_NEAR(pointsTo().y, 1, near);
  // The action's direction changes the way of moving only; the facing stays as it was.
  EXPECT_EQ(movement.MovingDirection(), glm::vec2(-1, 0));
  EXPECT_EQ(hero.FacingDirection(), Direction::Right);

  // The identity, with w first, so that the next turn starts upright.
  movement.SetOrientation({1, 0, 0, 0});
  const auto toward = std::make_shared<Skills::RotationAction::DestinationRotationMode>();
  toward->facingDirection = "Left";
  toward->maxAngle = 60;
  turn->mode = toward;
  Skills::Rotation limited(EventOf(turn), hero, *environment);
  Run(limited, 13);
  // Turning to the left would take 180 degrees, but the limit stops it at 60, whose cosine is 0.5.
  EXPECT_NEAR(pointsTo().x, 0.5f, near);

  Skills::Rotation interrupted(EventOf(turn), hero, *environment);
  Run(interrupted, 6);
  // This turn began at the 60 degrees left by the one before. Interrupting it restores the upright
  // pose, not the one it started from.
  interrupted.Interrupt();
  EXPECT_NEAR(pointsTo().x, 1, near) << "upright, and facing right as before";
}

TEST_F(MovingElementsTest, ATurnTowardNobodyKeepsToTheWayThatItsCasterFaces) {
  const auto turn = std::make_shared<Skills::RotationAction>();
  turn->duration = 60;
  const auto toward = std::make_shared<Skills::RotationAction::DestinationRotationMode>();
  toward->facingDirection = "Enemy";
  turn->mode = toward;
  Skills::Rotation rotation(EventOf(turn), hero, *environment);
  // The duration of 60 frames is 120 steps, so the turn has run its full time even without an
  // enemy.
  Run(rotation, 130);
  EXPECT_TRUE(rotation.IsFinished());
  EXPECT_EQ(hero.FacingDirection(), Direction::Right);
}

// ---- outside a skill's timeline ----

TEST(FlyUpwardTest, RisesAfterAWhileAndIsRemembered) {
  BodilessCharacter phoenix(nullptr);
  Skills::FlyUpward flight(phoenix, 1, 3);
  flight.AdjustDelayFly(0.5f);
  Skills::TargetPositionTracker tracker;
  tracker.StartTracking(phoenix);
  while (!flight.IsFinish()) {
    flight.Update(0.1f);
    // Comes after the flight's update, so that each recorded place includes the move just made.
    tracker.Update(0.1f);
  }
  // Frame 3 is 0.1 seconds, well within the delay of 0.5, so the character has not risen yet.
  EXPECT_EQ(tracker.PositionAt(3).y, 0);
  // Frame 30 is one second. The height fits six updates of 0.1 at a speed of 3: 0.6 * 3 = 1.8.
  EXPECT_NEAR(tracker.PositionAt(30).y, 1.8f, 0.01f);
  // The record ends with the last update, and asking beyond it throws instead of guessing a place.
  EXPECT_THROW(tracker.PositionAt(31), Engine::Exception);
  // Ten more seconds push the early places out of the record, so a frame that was found before now
  // throws.
  for (int i = 0; i < 100; ++i) tracker.Update(0.1f);
  EXPECT_THROW(tracker.PositionAt(3), Engine::Exception) << "long ago";
}

}  // namespace
