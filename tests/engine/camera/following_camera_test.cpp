/*
 * Moves a camera through whole frames and checks where it ends up, how far it is zoomed and what
 * it shows. A controller follows weighted targets, while boundaries, a shaker and cinematics on
 * the same object change the result; they are tested one by one and, for the boundaries, all
 * together. The fixture switches smoothing off, so positions can be worked out by hand. Cinematic
 * tests also keep a journal of events, whose order is part of what they check.
 */
#include "engine/camera/camera_boundaries.h"
#include "engine/camera/camera_cinematics.h"
#include "engine/camera/camera_shaker.h"
#include "engine/scene/template.h"
#include "support/application_test.h"

namespace Engine {
namespace {

// A view of 20 units by 10 that sticks to what it follows, and a hero at the origin.
struct FollowingCameraTest : ApplicationTest {
  // The screen is twice as wide as high, so a camera height of 10 shows 20 units across, or 20 /
  // zoom when zoomed. Many expected positions below rest on this half width of 10.
  FollowingCameraTest() {
    Screen::Current().width = 1000;
    Screen::Current().height = 500;
    eye.transform.SetLocalPosition({0, 0, -10});
    camera.height = 10;
    controller.smoothness = {0, 0};
  }

  static SceneObject& Place(const glm::vec2& place) {
    SceneObject& object = NewObject("Place");
    object.transform.SetLocalPosition({place, 0});
    return object;
  }

  // Where the lines of sight of the picture's corners meet the plane of the game.
  glm::vec2 Seen() const {
    const glm::vec3 forward = eye.transform.Forward();
    glm::vec2 range{INFINITY, -INFINITY};
    // A turned camera may have any of its corners outermost, so all four are tried.
    for (const glm::vec3 corner : {glm::vec3{0, 0, 0}, {0, 1, 0}, {1, 0, 0}, {1, 1, 0}}) {
      const glm::vec3 point = camera.WorldPoint(corner);
      // Follows the view direction from the corner to z = 0. A corner at (3, 0, -8) looking along
      // (0.6, 0, 0.8) meets it at x = 3 + 6 = 9. The camera must not look along the plane, as
      // forward.z would be 0.
      const float x = point.x - forward.x * point.z / forward.z;
      range = {std::min(range.x, x), std::max(range.y, x)};
    }
    return range;
  }

  // Runs frames of a tenth of a second and gives where the camera is.
  glm::vec2 After(int tenths) {
    RunFrames(tenths, 0.1);
    // Rounded to hundredths, so that tests can compare with exact values.
    return glm::round(glm::vec2(eye.transform.Position()) * 100.0f) / 100.0f;
  }
  float Zoom() const { return std::round(camera.zoom * 100) / 100; }

  SceneObject& hero = Place({0, 0});
  SceneObject& eye = NewObject("Eye");
  Camera& camera = eye.Add<Camera>();
  CameraController& controller = eye.Add<CameraController>();
};

// ---- targets ----

TEST_F(FollowingCameraTest, TargetsShareThePictureByTheirInfluence) {
  const auto first = controller.AddTarget(hero);
  controller.offset = {0, 2};
  EXPECT_EQ(After(1), glm::vec2(0, 2));

  // This target pulls only across, to 8 + 2 = 10, so the camera goes to (0 + 10) / 2 = 5 and its
  // height stays the hero's. With the hero's influence at 0.25 it becomes 10 / 1.25 = 8.
  const auto joint = controller.AddTarget(Place({8, 4}), {1, 0}, 0, {2, 0});
  EXPECT_EQ(controller.FirstTarget(), first);
  EXPECT_EQ(After(1), glm::vec2(5, 2));
  first->influence = {0.25f, 1};
  EXPECT_EQ(After(1), glm::vec2(8, 2));

  controller.RemoveTarget(joint);
  EXPECT_EQ(After(1), glm::vec2(0, 2));
  // No influence is left across, so the camera must keep its x rather than divide by zero.
  first->influence = {0, 1};
  hero.transform.SetLocalPosition({5, 5, 0});
  EXPECT_EQ(After(1), glm::vec2(0, 7)) << "nothing pulls it across";
}

TEST_F(FollowingCameraTest, TargetsBlendInAndOutAndDropOutWithTheirObjects) {
  controller.AddTarget(hero);
  SceneObject& enemy = Place({9, 0});
  const auto added = controller.AddTarget(enemy, {1, 1}, 0.4f);
  // After half of the blend the enemy weighs 0.5, which gives 9 * 0.5 / 1.5 = 3. Blending out
  // passes the same value on the way back.
  EXPECT_EQ(After(2), glm::vec2(3, 0));
  EXPECT_EQ(After(4), glm::vec2(4.5f, 0));
  controller.RemoveTarget(added, 0.4f);
  EXPECT_EQ(After(2), glm::vec2(3, 0));
  EXPECT_EQ(After(3), glm::vec2(0, 0));

  controller.AddTarget(enemy);
  EXPECT_EQ(After(1), glm::vec2(4.5f, 0));
  Destroy(hero);
  EXPECT_EQ(After(2), glm::vec2(9, 0));
  EXPECT_EQ(controller.FirstTarget()->object.Get(), &enemy);
  // Without a target the camera stays where it was instead of returning to the origin.
  Destroy(enemy);
  EXPECT_EQ(After(2), glm::vec2(9, 0));
  EXPECT_EQ(controller.FirstTarget(), nullptr);
}

TEST_F(FollowingCameraTest, SmoothnessDoesNotDependOnTheFrameRate) {
  controller.AddTarget(Place({10, 10}));
  controller.smoothness = {0, 0.5f};
  RunFrames(5, 0.1);
  const glm::vec3 slow = eye.transform.Position();
  EXPECT_NEAR(slow.x, 10, 1e-3);
  // After one smoothness time about 63 percent of the way is done, 1 - 1/e. Twenty-five short
  // frames cover the same half second as five long ones and must arrive at the same height.
  EXPECT_NEAR(slow.y, 6.3f, 0.1f);

  controller.SwitchOn(false);
  eye.transform.SetLocalPosition({0, 0, -10});
  controller.SwitchOn(true);
  RunFrames(25, 0.02);
  EXPECT_NEAR(eye.transform.Position().y, slow.y, 1e-3);
}

TEST_F(FollowingCameraTest, AJumpBelowTheHeadroomMovesNothing) {
  controller.AddTarget(hero);
  controller.headroom = 2;
  // The camera's height is kept between the hero's height less 2 and the hero's own. A jump to 5
  // lifts it to 3, where it stays at 4 as that allows 2 to 4, and at 0 it must come down to 0.
  const auto heightWithHeroAt = [&](float height) {
    hero.transform.SetLocalPosition({0, height, 0});
    return After(1).y;
  };
  EXPECT_EQ(heightWithHeroAt(1.5f), 0);
  EXPECT_EQ(heightWithHeroAt(5), 3);
  EXPECT_EQ(heightWithHeroAt(4), 3);
  EXPECT_EQ(heightWithHeroAt(0), 0);
  EXPECT_EQ(heightWithHeroAt(-1), -1);
}

TEST_F(FollowingCameraTest, CanCutToItsTargetsAtAnyTime) {
  controller.smoothness = {1, 1};
  Clock::Current().SetTimeScale(0);
  controller.AddTarget(Place({8, 4}));
  controller.CutToTargets();
  EXPECT_EQ(After(1), glm::vec2(8, 4));
}

// ---- boundaries ----

// Pushes the boundaries about after the camera has moved.
struct Pusher final : Component {
  // The left edge wanders between -20 and -8 and the right one between 11 and 21. They can come as
  // near as 19 units, less than the view's 20, so shifting alone can't keep the view inside.
  void LateUpdate() override {
    const float time = Clock::Current().Time();
    auto& boundaries = eye->Require<CameraBoundaries>();
    boundaries.SetLeft(-14 + 6 * std::sin(3 * time));
    boundaries.SetRight(16 + 5 * std::cos(2 * time));
  }
  Ref<SceneObject> eye;
};

TEST_F(FollowingCameraTest, NothingBeyondTheBoundariesIsEverSeen) {
  const auto& boundaries = eye.Add<CameraBoundaries>();
  NewObject("Pusher").Add<Pusher>().eye = eye;
  controller.AddTarget(hero);

  auto& shaker = eye.Add<CameraShaker>();
  shaker.strength = {6, 3};
  shaker.rotation = {20, 30, 80};
  shaker.randomness = 1;
  shaker.duration = 20;
  shaker.vibrato = 200;

  auto& cinematics = eye.Add<CameraCinematics>();
  // Both places lie outside the boundaries, and a zoom of 0.3 asks for a view of about 67 units.
  // The boundaries have to overrule either wish.
  cinematics.Append({.object = Place({40, 0}), .easeInDuration = 0.5f, .holdDuration = 0.5f, .zoom = 0.3f});
  cinematics.Append({.object = Place({-40, 0}), .easeInDuration = 0.5f, .holdDuration = 0.5f, .zoom = 3});

  for (int frame = 0; frame < 900; ++frame) {
    if (frame == 120) shaker.Shake();
    if (frame % 300 == 200) cinematics.Play();
    // The hero runs 30 units to either side, beyond both edges, so following him alone would
    // already show too much.
    hero.transform.SetLocalPosition({30 * std::sin(frame * 0.02f), 0, 0});
    RunFrames(1);
    ASSERT_GE(Seen().x, boundaries.Left() - 1e-3) << frame;
    ASSERT_LE(Seen().y, boundaries.Right() + 1e-3) << frame;
  }
}

TEST_F(FollowingCameraTest, ANarrowStageIsShownFromCloser) {
  controller.AddTarget(hero);
  auto& boundaries = eye.Add<CameraBoundaries>();
  boundaries.SetLeft(-2);
  // With the left edge at -2 the centre can't be further left than -2 + 10 = 8. Once the right
  // edge is at 8, only 10 units are left, which takes a zoom of 2 around their middle, 3.
  EXPECT_EQ(After(1), glm::vec2(8, 0));
  boundaries.SetRight(8);
  EXPECT_EQ(After(1), glm::vec2(3, 0));
  EXPECT_EQ(Zoom(), 2);
  boundaries.SetRight(100);
  EXPECT_EQ(After(1), glm::vec2(8, 0));
  EXPECT_EQ(Zoom(), 1);
  boundaries.SwitchOn(false);
  EXPECT_EQ(After(1), glm::vec2(0, 0));
}

// ---- shaking ----

TEST_F(FollowingCameraTest, AShakeSwingsWithinItsStrengthAndComesToRest) {
  controller.AddTarget(hero);
  auto& shaker = eye.Add<CameraShaker>();
  shaker.strength = {0, 2};
  shaker.rotation = {0, 0, 10};
  shaker.duration = 0.5f;
  shaker.vibrato = 5;
  shaker.Shake();

  glm::vec2 range{0, 0};
  // 28 frames must fall short of the half second and the five after the pause must complete it.
  // The ten frames at time scale 0 don't count.
  for (int frame = 0; frame < 28; ++frame) {
    RunFrames(1);
    const glm::vec3 place = eye.transform.Position();
    EXPECT_EQ(place.x, 0);
    range = {std::min(range.x, place.y), std::max(range.y, place.y)};
  }
  EXPECT_TRUE(shaker.IsShaking());
  EXPECT_NE(eye.transform.Up(), glm::vec3(0, 1, 0));
  EXPECT_LT(range.x, -0.5f);
  EXPECT_GT(range.y, 0.5f);
  EXPECT_GE(range.x, -2);
  EXPECT_LE(range.y, 2);

  Clock::Current().SetTimeScale(0);
  RunFrames(10);
  EXPECT_TRUE(shaker.IsShaking());
  Clock::Current().SetTimeScale(1);
  RunFrames(5);
  EXPECT_FALSE(shaker.IsShaking());
  // Exact comparison: the shake must leave no remainder in place or rotation.
  EXPECT_EQ(eye.transform.Position(), glm::vec3(0, 0, -10));
  EXPECT_EQ(eye.transform.Up(), glm::vec3(0, 1, 0));
}

// ---- cinematics ----

struct CinematicTest : FollowingCameraTest {
  CinematicTest() {
    controller.AddTarget(hero);
    cinematics.endDuration = 0.2f;
    cinematics.started.Subscribe([this] { journal += "started "; });
    cinematics.finished.Subscribe([this] { journal += "finished "; });
  }

  // Eases in for 0.4 seconds and holds for 0.2, the times behind the frame counts below. The
  // handlers copy the name, as they outlive the argument.
  std::shared_ptr<CinematicTarget> Append(const std::string& name, SceneObject& object, float zoom = 1) {
    const auto target = cinematics.Append({object, 0.4f, 0.2f, zoom});
    target->reached.Subscribe([this, name] { journal += "at " + name + " "; });
    target->left.Subscribe([this, name] { journal += "off " + name + " "; });
    return target;
  }
  std::string TakeJournal() { return std::exchange(journal, {}); }

  CameraCinematics& cinematics = eye.Add<CameraCinematics>();
  std::string journal;
};

TEST_F(CinematicTest, VisitsItsTargetsAndComesBack) {
  SceneObject& boss = Place({10, 2});
  boss.SetActive(false);
  Append("boss", boss, 3);
  cinematics.Play();
  // Halfway through easing in, place and zoom are halfway too. The boss is followed even while
  // inactive, and when it moves during the approach, the camera arrives at its new place.
  EXPECT_EQ(After(2), glm::vec2(5, 1));
  EXPECT_EQ(Zoom(), 2);
  EXPECT_EQ(TakeJournal(), "started ");

  boss.transform.SetLocalPosition({20, 0, 0});
  EXPECT_EQ(After(3), glm::vec2(20, 0));
  EXPECT_EQ(Zoom(), 3);
  EXPECT_EQ(TakeJournal(), "at boss ");

  Append("gate", Place({30, 0}));
  EXPECT_EQ(After(3), glm::vec2(25, 0)) << "straight on from the last target";
  EXPECT_EQ(Zoom(), 2);
  RunFrames(3, 0.1);
  EXPECT_EQ(TakeJournal(), "off boss at gate ");
  RunFrames(2, 0.1);
  EXPECT_EQ(TakeJournal(), "off gate ");
  // The gate was left at 1.2 seconds and it is now 1.3, so the camera is already on its way back.
  // A target appended then is still visited before the cinematic finishes.
  Append("late", Place({0, 9}));
  RunFrames(15, 0.1);
  EXPECT_EQ(TakeJournal(), "at late off late finished ");
  EXPECT_EQ(After(1), glm::vec2(0, 0));
  EXPECT_EQ(Zoom(), 1);
  EXPECT_FALSE(cinematics.IsPlaying());

  cinematics.Play();
  RunFrames(5, 0.1);
  EXPECT_EQ(TakeJournal(), "started at boss ") << "the list stays";
}

TEST_F(CinematicTest, WhoWaitsForATargetToBeLeftAlwaysHears) {
  Append("first", Place({10, 0}));
  cinematics.Play();
  RunFrames(1, 0.1);
  // The first target is removed before it was reached, yet its left event must come, and before
  // the second start. The same holds for a target whose object is destroyed.
  cinematics.RemoveAll();
  SceneObject& gone = Place({20, 0});
  Append("gone", gone);
  cinematics.Play();
  EXPECT_EQ(TakeJournal(), "started off first started ");

  Destroy(gone);
  RunFrames(2, 0.1);
  EXPECT_EQ(TakeJournal(), "off gone ");
  RunFrames(3, 0.1);
  EXPECT_EQ(TakeJournal(), "finished ");
}

TEST_F(CinematicTest, StoppingRaisesNothing) {
  Append("boss", Place({10, 0}), 2);
  cinematics.Play();
  RunFrames(5, 0.1);
  // Drops what was noted up to here, so the empty journal at the end speaks only for Stop and what
  // follows it.
  TakeJournal();
  cinematics.Stop();
  EXPECT_FALSE(cinematics.IsPlaying());
  EXPECT_EQ(After(10), glm::vec2(0, 0));
  EXPECT_EQ(Zoom(), 1);
  EXPECT_EQ(TakeJournal(), "");
}

TEST_F(CinematicTest, HandlersMayFailAndChangeTheCinematic) {
  const auto boss = Append("boss", Place({10, 0}));
  boss->reached.Subscribe([] { throw ArgumentException("no popup"); });
  boss->reached.Subscribe([this] { journal += "heard "; });
  cinematics.finished.Subscribe([this] {
    // Replaces the event from within its own handler, which still has to go on to Play. This drops
    // the fixture's subscriber as well, so "finished" appears in the journal just once.
    cinematics.finished = {};
    cinematics.Play();
  });
  cinematics.Play();
  RunFrames(5, 0.1);
  EXPECT_EQ(TakeJournal(), "started at boss heard ");
  EXPECT_EQ(TakeLog().size(), 1u);

  boss->reached.Clear();
  RunFrames(4, 0.1);
  EXPECT_EQ(TakeJournal(), "off boss finished started ");
  // Stopping while the target is being left must end the second run there. There is no "at boss"
  // in it because reached was cleared.
  boss->left.Subscribe([this] { cinematics.Stop(); });
  RunFrames(10, 0.1);
  EXPECT_EQ(TakeJournal(), "off boss ");
  EXPECT_FALSE(cinematics.IsPlaying());
}

// ---- files ----

TEST_F(FollowingCameraTest, ASceneMayAuthorItsPartsInAnyOrder) {
  // The camera comes last, after the parts that work with it. The left edge at 5 puts the centre
  // at 5 + 10 = 15, and the offset lifts it to 3.
  WriteAsset("Eye.template", R"({"name": "Eye", "components": {
    "Engine.CameraShaker": {}, "Engine.CameraCinematics": {},
    "Engine.CameraBoundaries": {"left": 5, "right": 45},
    "Engine.CameraController": {"offset": {"x": 0, "y": 3}, "smoothness": {"x": 0, "y": 0}},
    "Engine.Camera": {"height": 10}}})");
  const SceneObject& made = Instantiate(Resources::Current().Require<Template>("Eye")->Root());
  made.Require<CameraController>().AddTarget(hero);
  RunFrames(1);
  EXPECT_NEAR(made.transform.Position().x, 15, 1e-3);
  EXPECT_NEAR(made.transform.Position().y, 3, 1e-3);
}

}  // namespace
}  // namespace Engine
