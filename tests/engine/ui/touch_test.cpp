/*
 * Feeds fingers, mouse and keys into the input and checks which buttons hear of it, and in which
 * order. Buttons made by the fixture write what they hear into one shared list; a test acts, then
 * calls Heard(), which runs a frame and hands the list over. Touches are in screen pixels but
 * buttons are placed from the screen's middle, so `middle` is added to get from one to the other.
 * At() asks the widget list directly, without a frame.
 */
#include <gmock/gmock.h>

#include "engine/ui/interface_test.h"
#include "engine/ui/layout/widget_list.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class TouchTest : public InterfaceTest {
 protected:
  // A button of 200 x 64 that writes down what it hears.
  Button& AddButton(const std::string& name, const glm::vec2& place = {0, 0}, SceneObject* parent = nullptr) {
    Button& button = Add<Button>(name, place, parent);
    // The handlers outlive this call, so they keep copies of the name and of `note`; the fixture
    // is held by pointer.
    const auto note = [this, name](const std::string& what) { heard.push_back(name + " " + what); };
    button.press.Subscribe([note](bool pressed) { note(pressed ? "pressed" : "released"); });
    button.click.Subscribe([note] { note("clicked"); });
    button.dragOver.Subscribe([note] { note("over"); });
    button.dragOut.Subscribe([note] { note("out"); });
    button.hover.Subscribe([note](bool over) { note(over ? "hovered" : "left"); });
    button.scroll.Subscribe([note](float amount) { note(fmt::format("scrolled {}", amount)); });
    return button;
  }

  std::vector<std::string> Heard() {
    // The frame comes first, so touches given since the last call are in the answer. The exchange
    // empties the list, so the next call tells only what is new.
    RunFrames(1);
    return std::exchange(heard, {});
  }

  std::string At(const glm::vec2& point) const {
    const Button* const button = WidgetList::Current().ButtonAt(point);
    return button == nullptr ? "" : button->Object().name;
  }

  std::vector<std::string> heard;
  const glm::vec2 middle{640, 360};
};

TEST_F(TouchTest, TheTopmostVisibleButtonHearsIt) {
  SceneObject& panel = Add<Panel>("panel").Object();
  AddButton("low", {0, 0}, &panel);
  Button& high = AddButton("high", {0, 0}, &panel);
  EXPECT_EQ(At(middle), "high") << "of equals the later lies on top";
  AddButton("child", {0, 0}, &high.Object());
  EXPECT_EQ(At(middle), "child") << "and a child on its parent";

  // Depth outranks the tree: `high` at 1 now covers even its own child.
  high.depth = 1;
  EXPECT_EQ(At(middle), "high");
  // The popup's own depth is left alone; it is its parent's panel that is raised.
  AddButton("popup", {0, 0}, &Add<Panel>("over").Object()).Object().Parent()->Find<Panel>()->depth = 1;
  EXPECT_EQ(At(middle), "popup") << "a panel's depth comes before a widget's";

  root.FindDescendant("popup")->Find<Button>()->color.a = 0;
  EXPECT_EQ(At(middle), "high") << "what can't be seen can't be touched";
  root.FindDescendant("popup")->Find<Button>()->color.a = 1;
  root.FindDescendant("over")->Find<Panel>()->alpha = 0;
  EXPECT_EQ(At(middle), "high");
  // Hiding `high` takes its child along, which is why the answer is `low`.
  high.Object().SetActive(false);
  EXPECT_EQ(At(middle), "low");
  camera.SwitchOn(false);
  EXPECT_EQ(At(middle), "");
}

TEST_F(TouchTest, AButtonHidesWhatLiesBelowItButHearsNothingBeforeItHasStarted) {
  AddButton("below");
  // Made without the fixture's Add, so no start pass has run for it before the first tap. It
  // covers `below`, which stays silent both times.
  Button& fresh = AddChild(root, "fresh").Add<Button>();
  Tap(fresh);
  EXPECT_THAT(Heard(), IsEmpty());
  int clicks = 0;
  fresh.click.Subscribe([&] { ++clicks; });
  Tap(fresh);
  EXPECT_THAT(Heard(), IsEmpty());
  EXPECT_EQ(clicks, 1);
}

TEST_F(TouchTest, AClippingPanelCutsWhatLiesOutside) {
  Widget& window = Add<Widget>("window");
  window.size = {100, 100};
  // The window reaches 50 to either side. The first button spans -60 to 140 and hangs under a
  // further panel, yet it is cut at 50. The second spans 200 to 400, so nothing of it is left.
  window.Object().Add<Panel>().clips = true;
  Add<Panel>("inner", {0, 0}, &window.Object());
  const Button& inside = AddButton("inside", {40, 0}, root.FindDescendant("inner"));
  const Button& outside = AddButton("outside", {300, 0}, &window.Object());

  EXPECT_EQ(At(middle + glm::vec2(49, 0)), "inside");
  EXPECT_EQ(At(middle + glm::vec2(51, 0)), "");
  EXPECT_TRUE(inside.IsVisible());
  EXPECT_FALSE(outside.IsVisible());
}

TEST_F(TouchTest, ATapIsPressReleaseAndClick) {
  const Button& button = AddButton("play", {300, -200});
  Tap(button);
  EXPECT_THAT(Heard(), ElementsAre("play pressed", "play released", "play clicked"));
  EXPECT_FALSE(button.IsPressed());

  Screen::Current().width = 2400;
  Screen::Current().height = 1080;
  Tap(button);
  EXPECT_EQ(Heard().size(), 3) << "also on another screen";
}

TEST_F(TouchTest, AThumbThatSlipsOnTheButtonStillClicks) {
  AddButton("play");
  const auto slide = [&](const glm::vec2& by) {
    input.PressFinger(1, middle);
    input.MoveFinger(1, middle + by);
    input.ReleaseFinger(1, middle + by);
    return Heard();
  };
  // Half the width is 100: at 90 the finger is still on the button, at 110 it is off and the click
  // is lost.
  EXPECT_THAT(slide({90, 0}), ElementsAre("play pressed", "play released", "play clicked"));
  EXPECT_THAT(slide({110, 0}), ElementsAre("play pressed", "play out", "play released"));
}

TEST_F(TouchTest, AFingerThatMovesDragsAndDoesNotClickWhatIsForDragging) {
  Button& stick = AddButton("stick");
  stick.isForDragging = true;
  std::vector<glm::ivec2> ways;
  stick.drag.Subscribe([&](const glm::vec2& way) { ways.emplace_back(glm::round(way)); });

  input.PressFinger(1, middle);
  input.MoveFinger(1, middle + glm::vec2(5, 0));
  input.MoveFinger(1, middle + glm::vec2(80, 10));
  EXPECT_THAT(Heard(), ElementsAre("stick pressed"));
  // The way counts from where the finger went down; the step of 5 isn't told on its own.
  EXPECT_THAT(ways, ElementsAre(glm::ivec2(80, 10)));
  EXPECT_EQ(glm::round(stick.TouchPoint()), glm::vec3(80, 10, 0));

  input.MoveFinger(1, {0, 0});
  EXPECT_THAT(Heard(), ElementsAre("stick out"));
  EXPECT_TRUE(stick.IsPressed()) << "it follows the finger anywhere";
  // Lifted over the button again, and still there is no click, as it is for dragging.
  input.ReleaseFinger(1, middle);
  EXPECT_THAT(Heard(), ElementsAre("stick over", "stick released"));
}

TEST_F(TouchTest, AHeldFingerSlidesFromButtonToButton) {
  AddButton("left", {-200, 0});
  AddButton("right", {200, 0});
  // Goes down where no button lies, so none is pressed. The finger then causes over and out alone,
  // even when lifted on `right`.
  input.PressFinger(1, {0, 0});
  input.MoveFinger(1, middle - glm::vec2(200, 0));
  EXPECT_THAT(Heard(), ElementsAre("left over"));
  input.MoveFinger(1, middle + glm::vec2(200, 0));
  EXPECT_THAT(Heard(), ElementsAre("left out", "right over"));
  input.ReleaseFinger(1, middle + glm::vec2(200, 0));
  EXPECT_THAT(Heard(), ElementsAre("right out"));
}

TEST_F(TouchTest, FingersDoNotDisturbOneAnother) {
  const Button& attack = AddButton("attack", {300, 0});
  const Button& jump = AddButton("jump", {-300, 0});
  input.PressFinger(1, attack.ScreenPoint());
  // The first finger holds the button: the second neither presses it again nor releases it by
  // lifting.
  input.PressFinger(2, attack.ScreenPoint());
  input.PressFinger(3, jump.ScreenPoint());
  EXPECT_THAT(Heard(), ElementsAre("attack pressed", "jump pressed"));
  input.ReleaseFinger(2, attack.ScreenPoint());
  input.ReleaseFinger(3, jump.ScreenPoint());
  EXPECT_THAT(Heard(), ElementsAre("jump released", "jump clicked"));
  input.ReleaseFinger(1, attack.ScreenPoint());
  EXPECT_THAT(Heard(), ElementsAre("attack released", "attack clicked"));
}

TEST_F(TouchTest, APressWithoutTheLastReleaseIsANewOne) {
  AddButton("attack");
  input.PressFinger(1, middle);
  // The same finger can't be down twice, so the first press ends, without a click, before the
  // second begins.
  input.PressFinger(1, middle);
  EXPECT_THAT(Heard(), ElementsAre("attack pressed", "attack released", "attack pressed"));
}

TEST_F(TouchTest, WhatIsHeldInAPauseIsLiftedButNotClicked) {
  const Button& attack = AddButton("attack", {300, 0});
  const Button& jump = AddButton("jump", {-300, 0});
  input.PressFinger(1, attack.ScreenPoint());
  input.Press(Key::D);
  RunFrames(1);
  input.PressFinger(2, jump.ScreenPoint());
  // No frame has run since the jump was touched, so its press must still be told ahead of its
  // release.
  app->Pause();
  app->Resume();
  EXPECT_THAT(Heard(), ElementsAre("attack pressed", "jump pressed", "attack released", "jump released"));
  EXPECT_FALSE(input.IsHeld(Key::D));
  EXPECT_TRUE(input.WasReleased(Key::D));

  input.ReleaseFinger(1, attack.ScreenPoint());
  EXPECT_THAT(Heard(), IsEmpty()) << "the device told of it after all";
  input.PressFinger(3, attack.ScreenPoint());
  input.ReleaseFinger(3, attack.ScreenPoint());
  EXPECT_THAT(Heard(), ElementsAre("attack pressed", "attack released", "attack clicked"));
}

TEST_F(TouchTest, AButtonHiddenUnderTheFingerIsReleasedButNotClicked) {
  const Button& button = AddButton("attack");
  input.PressFinger(1, middle);
  RunFrames(1);
  button.Object().SetActive(false);
  input.ReleaseFinger(1, middle);
  EXPECT_THAT(Heard(), ElementsAre("attack pressed", "attack released"));

  button.Object().SetActive(true);
  input.PressFinger(1, middle);
  RunFrames(1);
  // It comes to lie on top, so the finger is lifted over another button than it pressed, and
  // neither is clicked.
  AddButton("popup");
  input.ReleaseFinger(1, middle);
  EXPECT_THAT(Heard(), ElementsAre("attack pressed", "attack released")) << "something came in between";
}

TEST_F(TouchTest, ADoubleTapDoesNotClickWhatItsFirstTapHasOpened) {
  Button& node = AddButton("node");
  // `start` spans -70 to 130 and so covers the middle, where `node` is tapped. It takes the next
  // tap's press and release, but a click only after some frames have passed.
  node.click.Subscribe([this] { AddButton("start", {30, 0}); });
  Tap(node);
  EXPECT_THAT(Heard(), ElementsAre("node pressed", "node released", "node clicked"));
  Tap(node);
  EXPECT_THAT(Heard(), ElementsAre("start pressed", "start released"));
  RunFrames(24);
  Tap(node);
  EXPECT_THAT(Heard(), ElementsAre("start pressed", "start released", "start clicked"));
}

TEST_F(TouchTest, HandlersMayDestroyTheButtonAndMayFail) {
  Button& doomed = AddButton("doomed");
  // Subscribed after the note, so the press is written down before the button goes, and no release
  // follows.
  doomed.press.Subscribe([&](bool) { DestroyImmediate(doomed.Object()); });
  Tap(doomed);
  EXPECT_THAT(Heard(), ElementsAre("doomed pressed"));

  Button& broken = AddButton("broken");
  broken.press.Subscribe([](bool) { throw ArgumentException("Oh"); });
  Tap(broken);
  EXPECT_THAT(Heard(), ElementsAre("broken pressed", "broken released", "broken clicked"));
  // The press event fires twice, down and up, and the handler throws both times.
  EXPECT_EQ(TakeLog().size(), 2);
}

TEST_F(TouchTest, OnlyTheMouseHoversAndScrolls) {
  Button& button = AddButton("button");
  // An ordinary finger that moves without being pressed hovers over nothing; the mouse has an
  // identifier of its own.
  input.MoveFinger(1, middle);
  EXPECT_THAT(Heard(), IsEmpty());
  input.MoveFinger(MOUSE, middle);
  input.TurnWheel(middle, -0.5f);
  EXPECT_THAT(Heard(), ElementsAre("button hovered", "button scrolled -0.5"));
  EXPECT_TRUE(button.IsHovered());
  input.MoveFinger(MOUSE, {0, 0});
  EXPECT_THAT(Heard(), ElementsAre("button left"));
}

}  // namespace
}  // namespace Engine
