/*
 * Uses the controls as a player would, with taps, typing and the wheel, and compares their values
 * with what they show. Input is followed by a frame before its outcome is checked. The layout test
 * at the end needs no input: it calls Reposition itself and reads the places of the children.
 */
#include <gmock/gmock.h>

#include "engine/rendering/drawing.h"
#include "engine/ui/controls/drop_down.h"
#include "engine/ui/controls/scroll_view.h"
#include "engine/ui/controls/slider.h"
#include "engine/ui/controls/text_input.h"
#include "engine/ui/controls/toggle.h"
#include "engine/ui/interface_test.h"
#include "engine/ui/layout/table.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

using ControlsTest = InterfaceTest;

TEST_F(ControlsTest, ASliderTellsOfItsChanges) {
  Slider& slider = Add<Slider>("slider");
  slider.foreground = Add<Sprite>("foreground", {0, 0}, &slider.Object());
  std::vector<float> values;
  slider.changed.Subscribe([&](float value) { values.push_back(value); });
  // The repeated 0.25 tells nothing, -1 and 7 are held to 0 and 1, and the last, which is not a
  // number, becomes 0.
  for (const float value : {0.25f, 0.25f, -1.0f, 7.0f, 0.0f / 0.0f}) slider.SetValue(value);
  EXPECT_THAT(values, ElementsAre(0.25f, 0, 1, 0));

  slider.SetValue(0.5f);
  // A fill that isn't radial is shown by cutting the drawn region to the value; a radial one gets
  // it as its fill amount.
  EXPECT_EQ(slider.foreground->drawRegion, (Rect{0, 0, 0.5f, 1}));
  slider.foreground->fill = Sprite::Fill::Radial;
  slider.SetValue(0.75f);
  EXPECT_EQ(slider.foreground->fillAmount, 0.75f);
}

TEST_F(ControlsTest, OneToggleOfAGroupIsOn) {
  Toggle& weapon = Add<Toggle>("weapon", {-300, 0});
  Toggle& armor = Add<Toggle>("armor");
  Toggle& sound = Add<Toggle>("sound", {300, 0});
  // `sound` stays out of the group, so it can be switched off again by a second tap.
  weapon.group = armor.group = 3;
  // Switched on while inactive, the toggle must still take part in its group and go off when
  // `armor` is tapped.
  weapon.Object().SetActive(false);
  weapon.SetOn(true);
  weapon.Object().SetActive(true);

  Tap(armor);
  Tap(sound);
  RunFrames(1);
  EXPECT_FALSE(weapon.IsOn());
  EXPECT_TRUE(armor.IsOn());
  EXPECT_TRUE(sound.IsOn());

  Tap(armor);
  Tap(sound);
  RunFrames(1);
  EXPECT_TRUE(armor.IsOn()) << "a group's choice can't be taken back";
  EXPECT_FALSE(sound.IsOn());
}

TEST_F(ControlsTest, ATextInputTakesWhatIsTypedOnceItWasPressed) {
  TextInput& name = Add<TextInput>("name");
  const Button& other = Add<Button>("other", {300, 0});
  name.label = Add<Label>("label", {0, 0}, &name.Object());
  name.characterLimit = 5;
  const auto type = [&](std::string_view text) {
    input.Type(text);
    RunFrames(1);
    return name.Value();
  };

  // Counts what the field itself draws, which is the bar and only while it takes typing.
  const auto pieces = [&] {
    Drawing drawing;
    name.Draw(drawing);
    return drawing.Pieces().size();
  };
  EXPECT_EQ(type("x"), "");
  EXPECT_EQ(pieces(), 0u);
  Tap(name);
  EXPECT_EQ(type("[b]é"), "[b]é");
  EXPECT_EQ(name.label->PlainText(), "[b]é") << "a player's text is no markup";
  // The line break is dropped, and the two backspaces take away whole characters: first the é,
  // though it has two bytes, then the bracket.
  EXPECT_EQ(type("\n\b\b!"), "[b!");
  EXPECT_EQ(type("123456"), "[b!12");
  // Three backspaces leave 2 characters. An emoji counts as two, so the first makes 4 and the
  // second would make 6, over the limit of 5.
  EXPECT_EQ(type("\b\b\b😀😀"), "[b😀") << "the limit counts as names are counted";
  name.SetValue("Maximilian7");
  EXPECT_EQ(type("x"), "Maximilian7") << "the limit is for typing only";
  EXPECT_EQ(type("\b"), "Maximilian");
  EXPECT_EQ(pieces(), 1u) << "the bar after the text";
  Tap(other);
  EXPECT_EQ(type("\b"), "Maximilian");
  EXPECT_EQ(pieces(), 0u);
}

TEST_F(ControlsTest, ATextInputShowsWhatIsComposedAndKeepsItWhenItIsLeft) {
  TextInput& name = Add<TextInput>("name");
  const Button& other = Add<Button>("other", {300, 0});
  name.label = Add<Label>("label", {0, 0}, &name.Object());
  name.SetValue("山");
  // Sets the text being composed, which replaces the one before, and returns what the label shows
  // a frame later.
  const auto shown = [&](std::string_view composed) {
    input.Compose(composed);
    RunFrames(1);
    return name.label->text;
  };
  EXPECT_EQ(shown("た"), "山") << "it isn't for this field";
  Tap(name);
  EXPECT_EQ(shown("たろう"), "山たろう");
  // Composed text is only shown; it isn't part of the value until it is typed or the field is
  // left.
  EXPECT_EQ(name.Value(), "山");
  // The finished text arrives as typing, and the empty composition after it clears the draft, so
  // it isn't shown twice.
  input.Type("太郎");
  EXPECT_EQ(shown(""), "山太郎");
  EXPECT_EQ(shown("さん"), "山太郎さん");
  // Leaving the field by a tap elsewhere takes the draft into the value. Switching the object off,
  // further below, discards it.
  Tap(other);
  EXPECT_EQ(shown(""), "山太郎さん");
  EXPECT_EQ(name.Value(), "山太郎さん");

  Tap(name);
  shown("た");
  name.Object().SetActive(false);
  name.Object().SetActive(true);
  EXPECT_EQ(name.label->text, "山太郎さん") << "what its screen was closed over is gone";
}

TEST_F(ControlsTest, ADropDownOffersItsOptions) {
  DropDown& map = Add<DropDown>("map");
  // Lies beneath the opened list, so a tap that fell through an option would reach it.
  const Button& beneath = Add<Button>("beneath", {0, -64});
  bool wasTapped = false;
  const_cast<Button&>(beneath).click.Subscribe([&] { wasTapped = true; });
  map.options = {"4", "5"};
  std::vector<std::string> chosen;
  // The value must already be the new one when the change is told.
  map.changed.Subscribe([&] { chosen.push_back(map.Value()); });

  Tap(map);
  RunFrames(1);
  ASSERT_TRUE(map.IsOpen());
  Tap(map.Option(0));
  RunFrames(1);
  EXPECT_THAT(chosen, ElementsAre("4"));
  EXPECT_FALSE(map.IsOpen());
  EXPECT_FALSE(wasTapped) << "the list lies over everything";

  Tap(map);
  RunFrames(1);
  input.PressFinger(1, {5, 5});
  input.ReleaseFinger(1, {5, 5});
  RunFrames(1);
  EXPECT_FALSE(map.IsOpen()) << "a tap beside it closes it";
  EXPECT_EQ(map.Value(), "4");
}

TEST_F(ControlsTest, ALongListStaysOnTheScreenAndScrolls) {
  DropDown& node = Add<DropDown>("node");
  for (int i = 1; i <= 20; ++i) node.options.push_back(fmt::format("{}", i));

  // Near the top of the screen the list opens downwards, near the bottom upwards.
  for (const float y : {250.0f, -250.0f}) {
    node.Object().transform.SetLocalPosition({0, y, 0});
    Tap(node);
    RunFrames(1);
    const Widget& window = *node.Object().FindInChildren<ScrollView>();
    const Box list = BoxOf(window, nullptr);
    // Reaches from the control to the far edge of the screen: the control's near side is 250 - 32
    // = 218 from the middle and the edge 360, so 218 + 360 = 578.
    EXPECT_EQ(list.Size(), glm::vec2(200, 360 + 250 - 32));
    EXPECT_EQ(y > 0 ? list.low.y : list.high.y, y > 0 ? -360 : 360);
    EXPECT_FALSE(node.Option(19).IsVisible());

    // Far more than the list is long; it stops at the last option, which can then be tapped.
    input.TurnWheel(window.ScreenPoint(), -100);
    RunFrames(1);
    Tap(node.Option(19));
    RunFrames(1);
    EXPECT_EQ(node.Value(), "20");
    EXPECT_FALSE(node.IsOpen());
    // Otherwise the second round would find "20" already chosen.
    node.SetValue("");
  }
}

TEST_F(ControlsTest, TablesFitTheirChildrenAndGridsGiveThemEqualRoom) {
  Table& table = Add<Table>("table");
  table.columns = 2;
  table.gap = {10, 0};
  table.pivot = {0, 1};
  const std::vector<glm::vec2> sizes{{100, 20}, {50, 40}, {1, 1}, {60, 30}};
  std::vector<Widget*> cells;
  for (const glm::vec2& size : sizes) {
    cells.push_back(&Add<Widget>("cell", {7, 7}, &table.Object()));
    cells.back()->size = size;
  }
  // Inactive children take no room and keep their place, here (7, 7).
  cells[2]->Object().SetActive(false);
  cells[3]->pivot = {0, 0};
  const auto places = [&] {
    std::vector<glm::vec2> found;
    for (const Widget* cell : cells) found.emplace_back(cell->Object().transform.LocalPosition());
    return found;
  };

  // The columns are 100 and 50 wide with 10 between them, so the second cell's middle is at 100 +
  // 10 + 25 = 135. The last cell is placed by its lower left corner: centred in the first column
  // at (100 - 60) / 2 = 20, and at the bottom of the second row, -40 - 30 = -70.
  table.Reposition();
  EXPECT_THAT(places(),
              ElementsAre(glm::vec2(50, -20), glm::vec2(135, -20), glm::vec2(7, 7), glm::vec2(20, -70)));
  table.pivot = {0.5f, 0.5f};
  // With 0 columns everything stands in one row, 100 + 10 + 50 + 10 + 60 = 230 wide. It starts at
  // -115 about the middle, so the first cell's middle is at -65.
  table.columns = 0;
  // Only the children's own switches count: they are laid out though the table itself is inactive.
  table.Object().SetActive(false);
  table.Reposition();
  EXPECT_THAT(places(),
              ElementsAre(glm::vec2(-65, 0), glm::vec2(20, 0), glm::vec2(7, 7), glm::vec2(55, -15)));

  Grid& grid = table.Object().Add<Grid>();
  grid.columns = 2;
  grid.cellSize = {100, 50};
  // A grid goes by its cell size alone: the children's sizes and pivots and the table's pivot play
  // no part.
  grid.Reposition();
  EXPECT_THAT(places(), ElementsAre(glm::vec2(0, 0), glm::vec2(100, 0), glm::vec2(7, 7), glm::vec2(0, -50)));
}

}  // namespace
}  // namespace Engine
