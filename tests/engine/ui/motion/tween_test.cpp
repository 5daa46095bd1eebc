/*
 * Steps tweens in frames of a quarter second and reads what they write to a widget's alpha or an
 * object's transform. The fixture hangs a one-second fade on a widget, and tests add other tweens
 * beside it. Expected values are linear between `from` and `to`, so the frames played give the
 * number.
 */
#include "engine/ui/motion/tween.h"

#include <gmock/gmock.h>

#include "engine/core/clock.h"
#include "engine/ui/interface_test.h"
#include "engine/ui/motion/tween_player.h"

namespace Engine {
namespace {

class TweenTest : public InterfaceTest {
 protected:
  template <class T>
  static T& AddTween(SceneObject& owner, float duration) {
    T& tween = owner.Add<T>();
    tween.duration = duration;
    return tween;
  }

  // Keep this order: members are initialized as declared, `object` needs `widget`, and `fade`
  // needs `object`.
  Widget& widget = Add<Widget>("widget");
  SceneObject& object = widget.Object();
  AlphaTween& fade = AddTween<AlphaTween>(object, 1);
};

TEST_F(TweenTest, RunsAfterItsDelayAndBack) {
  fade.from = 0.2f;
  fade.delay = 0.5f;
  RunFrames(5, 0.25);
  EXPECT_EQ(widget.color.a, 1) << "not by itself";

  fade.ResetToBeginning();
  EXPECT_FLOAT_EQ(widget.color.a, 0.2f);
  // The delay takes the first two frames. Two more give 0.2 + 0.8 * 0.5 = 0.6, and one frame back
  // 0.4. Going forward again needs 0.75 s, with no second delay.
  fade.PlayForward();
  RunFrames(2, 0.25);
  EXPECT_FLOAT_EQ(widget.color.a, 0.2f);
  RunFrames(2, 0.25);
  EXPECT_FLOAT_EQ(widget.color.a, 0.6f);
  fade.PlayReverse();
  RunFrames(1, 0.25);
  EXPECT_FLOAT_EQ(widget.color.a, 0.4f);
  fade.PlayForward();
  RunFrames(3, 0.25);
  EXPECT_FLOAT_EQ(widget.color.a, 1);
  EXPECT_FALSE(fade.IsPlaying());
}

TEST_F(TweenTest, StandsStillWithTheTimeUnlessToldOtherwise) {
  PositionTween& slide = AddTween<PositionTween>(object, 1);
  slide.to = {100, 0, 0};
  slide.ignoresTimeScale = true;
  fade.ResetToBeginning();
  fade.PlayForward();
  slide.PlayForward();
  // The fade now gets no time, while the slide gets the unscaled 0.5 s: half of 100.
  Clock::Current().SetTimeScale(0);
  RunFrames(2, 0.25);
  EXPECT_EQ(widget.color.a, 0);
  EXPECT_EQ(object.transform.LocalPosition().x, 50);
}

TEST_F(TweenTest, PlaysOnceItsObjectIsShown) {
  SceneObject& hidden = AddChild(root, "hidden");
  hidden.SetActive(false);
  ScaleTween& grow = AddTween<ScaleTween>(hidden, 1);
  grow.to = glm::vec3(3);
  grow.PlayForward();
  RunFrames(2, 0.25);
  // The frames while hidden count for nothing; these two bring the scale halfway from 1 to 3.
  hidden.SetActive(true);
  RunFrames(2, 0.25);
  EXPECT_EQ(hidden.transform.LocalScale(), glm::vec3(2));
}

TEST_F(TweenTest, FinishHandlersMayClearTheirListAndPlayAgain) {
  int count = 0;
  fade.finished.Subscribe([&] {
    ++count;
    // Empties the list from inside one of its own handlers, so nobody counts the second run's end.
    fade.finished.Clear();
    fade.ResetToBeginning();
    fade.PlayForward();
  });
  fade.PlayForward();
  RunFrames(4, 0.25);
  EXPECT_EQ(count, 1);
  EXPECT_TRUE(fade.IsPlaying());
  RunFrames(4, 0.25);
  EXPECT_EQ(count, 1);
  EXPECT_FALSE(fade.IsPlaying());
}

TEST_F(TweenTest, CanGoRoundAndBackAndForth) {
  const std::pair<Tween::Style, float> cases[] = {{Tween::Style::Loop, 0.25f},
                                                  {Tween::Style::PingPong, 0.75f}};
  for (const auto& [style, alpha] : cases) {
    fade.style = style;
    fade.ResetToBeginning();
    fade.PlayForward();
    RunFrames(5, 0.25);
    EXPECT_FLOAT_EQ(widget.color.a, alpha);
    // Eight frames are 2 s: two loops, or once there and back, so the alpha is the same again.
    RunFrames(8, 0.25);
    EXPECT_FLOAT_EQ(widget.color.a, alpha);
  }
}

TEST_F(TweenTest, APlayerWaitsForTheLastOfItsTweens) {
  TweenPlayer& player = object.Add<TweenPlayer>();
  ScaleTween& grow = AddTween<ScaleTween>(AddChild(object, "child"), 0.5f);
  int count = 0;
  player.finished.Subscribe([&] { ++count; });
  for (int round = 1; round <= 2; ++round) {
    player.PlayForward();
    EXPECT_EQ(widget.color.a, 0) << "from the beginning each time";
    // At 0.75 s the child's half second is over but the fade's second isn't, so the player has to
    // wait.
    RunFrames(3, 0.25);
    EXPECT_FALSE(grow.IsPlaying());
    EXPECT_EQ(count, round - 1);
    RunFrames(2, 0.25);
    EXPECT_EQ(count, round);
  }
}

}  // namespace
}  // namespace Engine
