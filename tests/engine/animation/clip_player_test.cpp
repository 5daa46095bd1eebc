/*
 * Plays clips on a small figure and reads back where its arm stands, frame by frame. Each test
 * gets a fresh figure with the states Run, Idle and Hit; it starts, fades or queues them through
 * the player, runs frames of a chosen length and compares the arm's position or the names of what
 * plays. Expected values rest on one rule: a state just started shows its starting time in its
 * first frame and advances from the second on. The last tests cover templates that build on others
 * and the place of posing within a frame.
 */
#include "engine/animation/clip_player.h"

#include <gmock/gmock.h>

#include "engine/core/clock.h"
#include "engine/scene/template.h"
#include "engine/tasks/timers.h"
#include "support/application_test.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// A figure whose arm, made at x = 1, swings up by 1 within a second, or stands 2 or 4 to the right.
class ClipPlayerTest : public ApplicationTest {
 protected:
  SceneObject& NewFigure() {
    WriteAsset("Idle.clip",
               R"({ "length": 30, "loops": true, "joints": { "Arm": { "place": { "0": { "x": 2 } } } } })");
    WriteAsset("Run.clip",
               R"({ "length": 30, "loops": true, "joints": { "Arm": { "place": { "0": { "x": 4 } } } } })");
    // Places are added to where the joint was made, so Hit moves the arm from (1, 0, 0) to (1, 1,
    // 0). The figure has no Tail: a clip may key joints that a figure lacks.
    WriteAsset("Hit.clip", R"({ "length": 30, "joints": { "Arm": { "place": { "0": {}, "30": { "y": 1 } } },
                                                         "Tail": { "turn": { "0": 90 } } } })");
    WriteAsset("Figure.template", R"({
      "name": "Figure",
      "components": { "Engine.ClipPlayer": { "clips": { "Run": "Run", "Idle": "Idle", "Hit": "Hit" } } },
      "children": [{ "name": "Body", "children": [{ "name": "Arm", "position": { "x": 1 } }] }]
    })");
    return Instantiate(Resources::Current().Require<Template>("Figure")->Root());
  }

  // One single frame of that length, not many short ones, so a test can count exactly how often a
  // state advances.
  void RunSeconds(double seconds) { RunFrames(1, seconds); }

  std::vector<std::string> Playing() {
    std::vector<std::string> names;
    for (const auto& state : player.States()) {
      if (state->IsPlaying()) names.push_back(state->Name());
    }
    return names;
  }

  // The order matters: the player, the arm and its place are all looked up in the figure, which
  // has to be made first.
  SceneObject& figure = NewFigure();
  ClipPlayer& player = figure.Require<ClipPlayer>();
  SceneObject& arm = *figure.FindDescendant("Arm");
  const Transform& place = arm.transform;
};

// Five frames show the times 0, 0.25, 0.5, 0.8 and 1.1. The last one overshoots the end and has to
// pose the clip's last frame before the state stops.
TEST_F(ClipPlayerTest, AOneShotIsSeenFromItsFirstFrameToItsLastAndStops) {
  player.Play("Hit");
  RunSeconds(0.25);
  EXPECT_EQ(place.LocalPosition(), glm::vec3(1, 0, 0));
  RunSeconds(0.25);
  RunSeconds(0.25);
  EXPECT_FLOAT_EQ(place.LocalPosition().y, 0.5f);
  EXPECT_THAT(Playing(), ElementsAre("Hit"));
  RunSeconds(0.3);
  RunSeconds(0.3);
  EXPECT_EQ(place.LocalPosition(), glm::vec3(1, 1, 0));
  EXPECT_THAT(Playing(), IsEmpty());
  RunSeconds(0.25);
  EXPECT_EQ(place.LocalPosition(), glm::vec3(1, 1, 0)) << "stays as the clip left it";

  player.Play("Idle");
  RunSeconds(0.25);
  EXPECT_EQ(place.LocalPosition(), glm::vec3(3, 0, 0)) << "what a clip doesn't key is as the model was made";
}

TEST_F(ClipPlayerTest, SpeedRunsForwardsBackwardsOrNotAtAll) {
  ClipState& run = *player.Find("Run");
  player.Play("Run");
  run.SetNormalizedTime(1);
  run.speed = -1;
  // The first frame shows the time as set, 1, and only the second goes back to 0.75. At speed 2
  // the next adds 0.5, and 1.25 wraps to 0.25.
  RunFrames(2, 0.25);
  EXPECT_FLOAT_EQ(run.time, 0.75f);
  run.speed = 2;
  RunSeconds(0.25);
  EXPECT_FLOAT_EQ(run.NormalizedTime(), 0.25f) << "goes round";
  run.speed = 0;
  RunFrames(8, 0.25);
  EXPECT_FLOAT_EQ(run.time, 0.25f);
  EXPECT_TRUE(run.IsPlaying());

  player.Play("Hit");
  player.Find("Hit")->time = 0.5f;
  player.Find("Hit")->speed = -1;
  // Backwards the times are 0.5, 0.25 and 0, and reaching 0 ends a one-shot just as reaching its
  // length does forwards.
  RunFrames(3, 0.25);
  EXPECT_EQ(place.LocalPosition(), glm::vec3(1, 0, 0));
  EXPECT_THAT(Playing(), IsEmpty());
}

TEST_F(ClipPlayerTest, FadesOverAndThenStopsTheOther) {
  player.Play("Idle");
  RunSeconds(0.1);
  // Idle holds the arm at 3 and Run at 5, so each tenth of a second moves it by a quarter of 2.
  // Calling CrossFade again must not restart the fade, or the arm would stay at 3.
  for (const float x : {3.0f, 3.5f, 4.0f, 4.5f, 5.0f}) {
    player.CrossFade("Run", 0.4f);  // every frame, as for somebody who runs
    EXPECT_THAT(Playing(), ElementsAre("Run", "Idle")) << "in the order of the file";
    RunSeconds(0.1);
    EXPECT_NEAR(place.LocalPosition().x, x, 1e-4);
  }
  RunSeconds(0.1);
  EXPECT_THAT(Playing(), ElementsAre("Run"));

  player.CrossFade("Idle", 0.4f);
  RunFrames(3, 0.1);
  const float held = place.LocalPosition().x;
  EXPECT_NEAR(held, 4, 1e-4);
  // The fade back is half done here: 5 / 2 + 3 / 2 = 4. With both speeds at 0 it must not go on,
  // although the clock does.
  for (const auto& state : player.States()) state->speed = 0;
  RunFrames(3, 0.1);
  EXPECT_EQ(place.LocalPosition().x, held) << "a fade stands still with the figure";
}

TEST_F(ClipPlayerTest, FadesFromThePoseThatAnEndedClipLeft) {
  player.Play("Hit");
  // Five frames bring Hit to its end, with the arm at (1, 1, 0). Half of the fade towards Idle's
  // (3, 0, 0) then gives (2, 0.5, 0).
  RunFrames(5, 0.25);
  player.CrossFade("Idle", 0.5f);
  RunFrames(2, 0.25);
  EXPECT_NEAR(glm::distance(place.LocalPosition(), {2, 0.5f, 0}), 0, 1e-4);
}

TEST_F(ClipPlayerTest, QueuedPlaysWaitForWhatPlaysAndGoWhenTheyEnd) {
  player.Play("Hit");
  player.Find("Hit")->speed = 2;
  const Ref<ClipState> second = player.Queue("Hit");
  player.Queue("Idle");
  EXPECT_EQ(second->Name(), "Hit - Queued");
  EXPECT_EQ(second->ClipName(), "Hit");
  EXPECT_THAT(Playing(), ElementsAre("Hit"));
  // At speed 2 the times are 0, 0.5 and 1, so the third frame ends Hit and lets the queued copy
  // begin. The copy has taken over the speed and needs three frames as well.
  RunFrames(3, 0.25);
  EXPECT_THAT(Playing(), ElementsAre("Hit - Queued"));
  EXPECT_TRUE(player.IsPlaying("Hit"));
  EXPECT_EQ(second->speed, 2);
  RunFrames(3, 0.25);
  // A queued state is removed when it ends, which empties the reference. Stop by the original name
  // removes the queued Idle too, so the three authored states remain.
  EXPECT_FALSE(second);
  EXPECT_THAT(Playing(), ElementsAre("Idle - Queued"));
  player.Stop("Idle");
  EXPECT_EQ(player.States().size(), 3);

  player.Queue("Hit");
  EXPECT_THAT(Playing(), ElementsAre("Hit - Queued")) << "nothing to wait for";
  player.Queue("Run");
  player.Play("Idle");
  EXPECT_THAT(Playing(), ElementsAre("Idle"));
  EXPECT_EQ(player.States().size(), 3) << "a new play takes the place of what waited";
}

TEST_F(ClipPlayerTest, ACopyFadesAClipOverIntoItself) {
  player.Play("Hit");
  RunFrames(3, 0.25);
  ClipState& copy = *player.CrossFadeCopy("Hit", 0.25f);
  // The copy has its own time: the first frame shows 0.2, the second 0.45. Stop removes the copy
  // from the states, so the reference isn't used after it.
  copy.time = 0.2f;
  EXPECT_THAT(Playing(), ElementsAre("Hit", "Hit - Queued"));
  RunFrames(2, 0.25);
  EXPECT_THAT(Playing(), ElementsAre("Hit - Queued"));
  EXPECT_FLOAT_EQ(copy.time, 0.45f);
  player.Stop();
  EXPECT_THAT(Playing(), IsEmpty());
  EXPECT_EQ(player.States().size(), 3);
}

TEST_F(ClipPlayerTest, UnknownNamesAreErrorsInTheLogAndChangeNothing) {
  player.Play("Idle");
  player.Play("Fly");
  EXPECT_EQ(player.Queue("Fly"), nullptr);
  EXPECT_EQ(player.CrossFadeCopy("Fly", 1), nullptr);
  EXPECT_FALSE(player.IsPlaying("Fly"));
  EXPECT_THAT(Playing(), ElementsAre("Idle"));
  EXPECT_THAT(TakeLog(), testing::Each("error: 'Figure' has no clip 'Fly'"));
}

TEST_F(ClipPlayerTest, ACopyOfAFigureKeepsItsClipsAndAddsItsOwn) {
  WriteAsset("Knight.template", R"({
    "template": "Figure",
    "components": { "Engine.ClipPlayer": { "clips": { "Idle": "Run", "Slash": "Hit" } } }
  })");
  ClipPlayer& knight =
      Instantiate(Resources::Current().Require<Template>("Knight")->Root()).Require<ClipPlayer>();
  std::vector<std::string> names;
  for (const auto& state : knight.States()) names.push_back(state->Name());
  // An entry that the base already has keeps its position and only changes its clip; new ones
  // follow at the end. Idle now plays Run, which puts the arm at 1 + 4 = 5.
  EXPECT_THAT(names, ElementsAre("Run", "Idle", "Hit", "Slash"));
  knight.Play("Idle");
  RunSeconds(0.1);
  EXPECT_EQ(knight.Object().FindDescendant("Arm")->transform.Position(), glm::vec3(5, 0, 0));
}

// Notes what other components see of a joint in their LateUpdate.
class Watcher final : public Component {
 public:
  void LateUpdate() override { seen = Object().transform.Position(); }
  glm::vec3 seen{0, 0, 0};
};

TEST_F(ClipPlayerTest, JointsArePosedAfterTimersAndBeforeLateUpdates) {
  const Watcher& watcher = arm.Add<Watcher>();
  RunSeconds(0.1);
  Timers::Current().Start(0, [&] { player.Play("Run"); });
  RunSeconds(0.1);
  EXPECT_EQ(watcher.seen, glm::vec3(5, 0, 0));

  Timers::Current().Start(0, [&] {
    ClipPlayer& fresh = NewFigure().Require<ClipPlayer>();
    fresh.Play("Run");
    // The first figure has an arm too, so the new one needs its own name for FindObject to return
    // the right object.
    fresh.Object().FindDescendant("Arm")->name = "new arm";
  });
  RunSeconds(0.1);
  EXPECT_EQ(SceneManager::Current().FindObject("new arm")->transform.Position(), glm::vec3(5, 0, 0))
      << "also in the frame in which the figure appears";

  Clock::Current().SetTimeScale(0);
  player.Play("Hit");
  RunFrames(5, 0.3);
  EXPECT_EQ(player.Find("Hit")->time, 0);
}

}  // namespace
}  // namespace Engine
