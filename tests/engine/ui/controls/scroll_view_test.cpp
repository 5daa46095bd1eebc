/*
 * Checks how a scroll view follows fingers and the wheel, glides on, and springs back within its
 * content, and how a few rows can serve a long list. Scrolling moves the view's own object, so the
 * tests read its y: 0 at the top, growing as the content goes up. Six rows of 100 in the window of
 * 400 leave 200 to scroll. Springing and gliding take time, so the tests run 120 frames before
 * they look at where it rests.
 */
#include "engine/ui/controls/scroll_view.h"

#include <gmock/gmock.h>

#include "engine/ui/interface_test.h"
#include "engine/ui/layout/wrap_content.h"

namespace Engine {
namespace {

using testing::ElementsAre;

// A window of 600 x 400, with its top at 200.
class ScrollViewTest : public InterfaceTest {
 protected:
  // The pivot is at the upper edge, so `top` is where the row begins; 200 is the top of the
  // window.
  Button& AddRow(SceneObject& parent, float top) {
    Button& row = Add<Button>("row", {0, top}, &parent);
    row.pivot = {0.5f, 1};
    row.size = {500, 100};
    return row;
  }

  // Moves by 30 first, so that the press becomes a drag, then by the distance. Both parts count: a
  // distance of 100 scrolls by 130. The finger rests in the second of the two frames, so nothing
  // glides on after the release.
  void Drag(const glm::vec2& from, float distance) {
    input.PressFinger(1, from);
    input.MoveFinger(1, from + glm::vec2(0, 30));
    RunFrames(1);
    input.MoveFinger(1, from + glm::vec2(0, 30 + distance));
    RunFrames(2);
    input.ReleaseFinger(1, from + glm::vec2(0, 30 + distance));
    RunFrames(1);
  }

  float Offset() const { return view.Object().transform.LocalPosition().y; }

  ScrollView& view = Add<ScrollView>("view");
  const glm::vec2 middle{640, 360};
};

TEST_F(ScrollViewTest, IsDraggedAlsoByTheButtonsInIt) {
  for (int i = 0; i < 6; ++i) AddRow(view.Object(), 200 - 100.0f * static_cast<float>(i));
  bool wasClicked = false;
  view.Object().Child(1).Require<Button>().click.Subscribe([&] { wasClicked = true; });

  Drag(view.Object().Child(1).Require<Button>().ScreenPoint(), 100);
  EXPECT_FLOAT_EQ(Offset(), 130);
  EXPECT_EQ(view.ScreenPoint(), middle) << "the window stays";
  EXPECT_FALSE(wasClicked);

  // The rows reach 250 to each side and the window 300, so this presses bare ground. The drag goes
  // far past the end at 200.
  Drag(middle + glm::vec2(290, 0), 500);
  RunFrames(120);
  EXPECT_NEAR(Offset(), 200, 0.001f) << "beside the rows too; it comes back to the last row";

  view.ResetPosition();
  EXPECT_EQ(Offset(), 0);
  // Pulls the content 120 below its top, from where it must return to 0.
  Drag(middle, -150);
  RunFrames(120);
  EXPECT_NEAR(Offset(), 0, 0.001f);
}

TEST_F(ScrollViewTest, TheWheelMovesItAsFarAsTheContentGoes) {
  for (int i = 0; i < 6; ++i) AddRow(view.Object(), 200 - 100.0f * static_cast<float>(i));
  const auto turn = [&](float amount) {
    input.TurnWheel(middle, amount);
    RunFrames(1);
    return Offset();
  };
  EXPECT_EQ(turn(1), 0);
  const float notch = turn(-1);
  EXPECT_GT(notch, 20);
  // Half a notch more: the way is in proportion to the turn.
  EXPECT_FLOAT_EQ(turn(-0.5f), notch * 1.5f);
  // The wheel stops right at the end, with no overshoot to spring back from.
  EXPECT_FLOAT_EQ(turn(-20), 200);
  EXPECT_FLOAT_EQ(turn(1), 200 - notch);
}

TEST_F(ScrollViewTest, ARowThatLeavesTheWindowGoesOnScrolling) {
  for (int i = 0; i < 10; ++i) AddRow(view.Object(), 200 - 100.0f * static_cast<float>(i));
  const Widget& row = view.Object().Child(3).Require<Widget>();
  input.PressFinger(1, row.ScreenPoint());
  for (const float way : {30.0f, 430.0f, 480.0f}) {
    // The row's screen point moves along with the content. Taking off the offset gives the point
    // where the finger was pressed, plus the way.
    input.MoveFinger(1, row.ScreenPoint() + glm::vec2(0, way - Offset()));
    RunFrames(1);
  }
  // The row's lower edge began at -200 and is now at 280, above the window's top at 200. The drag
  // that began on it goes on regardless.
  EXPECT_FALSE(row.IsVisible());
  EXPECT_FLOAT_EQ(Offset(), 480);
}

TEST_F(ScrollViewTest, GlidesOnAfterAFastDrag) {
  for (int i = 0; i < 60; ++i) AddRow(view.Object(), 200 - 100.0f * static_cast<float>(i));
  input.PressFinger(1, middle);
  input.MoveFinger(1, middle + glm::vec2(0, 40));
  RunFrames(1);
  input.MoveFinger(1, middle + glm::vec2(0, 80));
  // Released in the same frame as the last move, while the finger still has its speed.
  input.ReleaseFinger(1, middle + glm::vec2(0, 80));
  RunFrames(1);
  const float released = Offset();
  RunFrames(120);
  EXPECT_GT(Offset(), released + 50);
  const float rest = Offset();
  RunFrames(10);
  // The glide comes to a full stop instead of creeping on.
  EXPECT_EQ(Offset(), rest);
}

TEST_F(ScrollViewTest, FollowsOneOfSeveralFingersUntilAllAreLifted) {
  for (int i = 0; i < 60; ++i) AddRow(view.Object(), 200 - 100.0f * static_cast<float>(i));
  const glm::vec2 left = middle + glm::vec2(-200, 50), right = middle + glm::vec2(200, -150);
  const auto moveBoth = [&](float way) {
    input.MoveFinger(1, left + glm::vec2(0, way));
    input.MoveFinger(2, right + glm::vec2(0, way));
    RunFrames(1);
    return Offset();
  };
  input.PressFinger(1, left);
  input.PressFinger(2, right);
  const float start = moveBoth(40);
  // Both fingers moved by 80, and so does the content: their ways aren't added up.
  EXPECT_FLOAT_EQ(moveBoth(120), start + 80);

  input.ReleaseFinger(2, right + glm::vec2(0, 120));
  RunFrames(10);
  EXPECT_FLOAT_EQ(Offset(), start + 80) << "the other still holds it";
  input.PressFinger(2, right);
  // From 120 to 150 is 30 more, which makes 80 + 30 = 110.
  input.MoveFinger(1, left + glm::vec2(0, 150));
  RunFrames(1);
  EXPECT_FLOAT_EQ(Offset(), start + 110) << "one that rests doesn't hinder it";
}

TEST_F(ScrollViewTest, ContentLowerThanTheWindowHangsFromItsTop) {
  AddRow(view.Object(), 50);
  view.SpringBack();
  RunFrames(120);
  // The row's top goes from 50 to the window's top at 200.
  EXPECT_FLOAT_EQ(Offset(), 150);
}

// Shows the numbers 0 to 19.
class Numbers final : public WrapContent {
 public:
  // The number each row shows, by the row's index, which stays the same wherever the row moves.
  std::vector<int> shown{0, 1, 2, 3, 4, 5};

 protected:
  // The rows form a ring: the next one is below, and after the last index comes 0 again.
  std::size_t Next(std::size_t row) const { return (row + 1) % shown.size(); }
  // The size is added before 1 is taken off, as an unsigned 0 - 1 would wrap round.
  std::size_t Previous(std::size_t row) const { return (row + shown.size() - 1) % shown.size(); }
  bool MayMove(std::size_t row, bool toTop) override {
    // For the lowest row the next one in the ring is the topmost, for the topmost the previous one
    // is the lowest. The row takes the number beyond that neighbour, so it may move only while
    // there is one between 0 and 19.
    return toTop ? shown[Next(row)] > 0 : shown[Previous(row)] < 19;
  }
  void OnMoved(std::size_t row, bool toTop) override {
    shown[row] = toTop ? shown[Next(row)] - 1 : shown[Previous(row)] + 1;
  }
};

TEST_F(ScrollViewTest, AFewRowsServeALongList) {
  Numbers& numbers = Add<Numbers>("numbers", {0, 200}, &view.Object());
  // The rows lie only 1 apart, which gives their order; Restart has to lay them out.
  for (int i = 0; i < 6; ++i) AddRow(numbers.Object(), static_cast<float>(-i));
  numbers.Restart();
  ASSERT_EQ(numbers.Rows().size(), 6);

  view.Drag(250);
  // The two rows that left at the top went below the 5 and became 6 and 7.
  EXPECT_THAT(numbers.shown, ElementsAre(6, 7, 2, 3, 4, 5));
  // Six rows of 100 below its first place at 0.
  EXPECT_EQ(numbers.Rows()[0]->transform.LocalPosition().y, -600);
  // Another 2000, more than twenty rows of 100 allow. The last six numbers remain, with 18 in the
  // first row as 18 is a multiple of 6.
  for (int i = 0; i < 40; ++i) view.Drag(50);
  EXPECT_THAT(numbers.shown, ElementsAre(18, 19, 14, 15, 16, 17)) << "none goes beyond the end";
  for (int i = 0; i < 60; ++i) view.Drag(-50);
  EXPECT_THAT(numbers.shown, ElementsAre(0, 1, 2, 3, 4, 5));
}

}  // namespace
}  // namespace Engine
