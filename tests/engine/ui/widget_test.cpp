/*
 * Checks where widgets land on the screen, how anchors move them, and how a template becomes a
 * tree of widgets. Objects are placed in units from the screen's middle, while AreaOf gives pixels
 * from its lower left corner, so expected areas add half the screen and take off what lies before
 * the pivot. Anchors take effect through UpdateAnchors or when a frame runs.
 */
#include "engine/ui/widget.h"

#include <gmock/gmock.h>

#include "engine/rendering/picture_file.h"
#include "engine/scene/component_names.h"
#include "engine/scene/field_list.h"
#include "engine/scene/template.h"
#include "engine/ui/controls/slider.h"
#include "engine/ui/interface_test.h"
#include "engine/ui/layout/widget_list.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/texture.h"
#include "engine/ui/screen.h"

namespace Engine {
namespace {

using WidgetTest = InterfaceTest;

// left, bottom, width, height in pixels
std::string AreaOf(const Widget& widget) {
  // The arguments are fractions of the widget: (0, 0) is its lower left corner, (1, 1) its upper
  // right. Rounding in the text keeps float errors out of the comparison.
  const glm::vec2 low = widget.ScreenPoint({0, 0});
  const glm::vec2 size = widget.ScreenPoint({1, 1}) - low;
  return fmt::format("{:.0f} {:.0f} {:.0f} {:.0f}", low.x, low.y, size.x, size.y);
}

TEST_F(WidgetTest, LiesWhereItsObjectIs) {
  Widget& widget = Add<Widget>("widget", {100, 50});
  EXPECT_EQ(AreaOf(widget), "690 360 100 100");
  // The object's place, pixel (740, 410), is now the upper left corner instead of the middle, so
  // the bottom is 410 - 100 = 310. Half the scale keeps that corner: 410 - 50 = 360.
  widget.pivot = {0, 1};
  EXPECT_EQ(AreaOf(widget), "740 310 100 100");
  widget.Object().transform.SetLocalScale(glm::vec3(0.5f));
  EXPECT_EQ(AreaOf(widget), "740 360 50 50");

  Screen::Current().width = 3000;
  // Units follow the height, 1440 / 720 = 2 pixels each: left is 1500 + 100 * 2 = 1700, and bottom
  // 720 + 50 * 2 - 100 = 720.
  Screen::Current().height = 1440;
  EXPECT_EQ(AreaOf(widget), "1700 720 100 100") << "twice as fine, and measured from the middle";
}

TEST_F(WidgetTest, CamerasTurnScreenPointsIntoWorldPointsAndBack) {
  root.transform.SetLocalPosition({10, 20, 5});
  EXPECT_EQ(camera.WorldPointAt({640, 360}), glm::vec3(10, 20, 5));
  // The view counts in fractions: x is (1 - 0.5) * 1280 + 10, y is (0 - 0.5) * 720 + 20, and the
  // depth of 3 adds to the camera's 5.
  EXPECT_EQ(camera.WorldPoint({1, 0, 3}), glm::vec3(650, -340, 8));
  EXPECT_EQ(camera.ViewPoint({650, -340, 8}), glm::vec3(1, 0, 3));
  EXPECT_EQ(Camera::ForLayer(0), &camera);
  EXPECT_EQ(Camera::ForLayer(5), nullptr);
  EXPECT_EQ(Camera::Main(), nullptr);
  root.tag = "MainCamera";
  EXPECT_EQ(Camera::Main(), &camera);
}

TEST_F(WidgetTest, AnchorsHoldItsEdges) {
  Widget& bar = Add<Widget>("bar");
  bar.size = {200, 40};
  // The edges 20 and 1280 - 20 = 1260 give the width. Only the top is held vertically, so the
  // height of 40 stays.
  bar.anchors = {.left = Anchor{0, 20}, .right = Anchor{1, -20}, .top = Anchor{1}};
  bar.UpdateAnchors();
  EXPECT_EQ(AreaOf(bar), "20 680 1240 40");

  Widget& mark = Add<Widget>("mark", {0, 7}, &bar.Object());
  mark.anchorTarget = bar.Object();
  // On the wider screen the bar's middle is 20 + 1560 / 2 = 800, so the right edge is 810 and the
  // left, at a width of 100, 710.
  mark.anchors = {.right = Anchor{0.5f, 10}};
  Screen::Current().width = 1600;
  bar.UpdateAnchors();
  EXPECT_EQ(AreaOf(bar), "20 680 1560 40");
  EXPECT_EQ(AreaOf(mark), "710 657 100 100") << "what lies below follows too, and only along the held edge";

  Widget& background = Add<Widget>("background");
  background.anchors = Anchors::Covering();
  background.aspectSource = Widget::AspectSource::Width;
  // The height is 1600 / 1.6 = 1000, and the bottom 360 - 500 = -140.
  background.aspectRatio = 1.6f;
  background.UpdateAnchors();
  EXPECT_EQ(AreaOf(background), "0 -140 1600 1000") << "one that keeps its shape stands in the middle";
}

TEST_F(WidgetTest, AnchorsHoldWhenTheScreenChangesItsSize) {
  Widget& label = Add<Widget>("label");
  Widget& bar = Add<Widget>("bar");
  Widget& icon = Add<Widget>("icon", {0, 0}, &bar.Object());
  bar.anchors = Anchors::Covering();
  // The label comes before its target in the tree, so it must not keep to the bar's old width of
  // 1280.
  label.anchorTarget = icon.anchorTarget = bar.Object();
  label.anchors = {.right = Anchor{1}};
  icon.anchors = {.left = Anchor{0}};
  RunFrames(1);
  Screen::Current().width = 1600;
  RunFrames(1);
  EXPECT_EQ(AreaOf(bar), "0 0 1600 720");
  EXPECT_EQ(AreaOf(icon), "0 310 100 100");
  EXPECT_EQ(AreaOf(label), "1500 310 100 100") << "also when it is measured on a later one";
}

// As a screen of the game would be: it names its parts, and the file says what it likes of them.
class Menu final : public Component {
 public:
  static constexpr std::string_view TypeName = "Test.Menu";

  void Fields(FieldList& fields) override {
    fields.Part("lb_title", title);
    fields.Part("btn_play", play);
    fields.Part("progress", progress);
  }

  Ref<Label> title;
  Ref<Button> play;
  Ref<Slider> progress;
};

TEST_F(WidgetTest, TemplatesPlaceWidgetsAndTheListShowsThem) {
  NameComponent<Menu>();
  WriteAsset("Textures/sky.png", PictureFile(std::vector<std::uint32_t>(16), 4));
  WriteAsset("Atlases/Icons1.asset", R"({"__type__": "UI.Atlas", "__value__": {"name": "Icons1",
      "sprites": [{"name": "star", "area": {"width": 48, "height": 32}}]}})");
  WriteAsset("Menu.template", R"({
    "name": "Menu", "components": {"Test.Menu": {}, "UI.Panel": {"depth": 3}},
    "children": [
      {"name": "hidden", "active": false, "components": {"UI.Sprite": {"sprite": "star"}}},
      {"name": "sky", "components": {"UI.Texture": {"picture": "Textures/sky", "depth": -1,
          "anchors": {"left": {}, "right": {"relative": 1}, "bottom": {}, "top": {"relative": 1}}}}},
      {"name": "star", "position": {"x": -600},
       "components": {"UI.Sprite": {"sprite": "star", "atlas": "Atlases/Icons1"}}},
      {"name": "lb_title", "position": {"y": 300}, "components": {"UI.Label": {"text": "[FF0000FF]Hello[-]"}}}
    ]})");
  // The file names just one of the menu's parts, `lb_title`; `btn_play` and `progress` are there
  // all the same. The inactive child isn't listed.
  SceneObject& menu = AddChild(root, Resources::Current().Require<Template>("Menu")->Root());
  // The file gives the star no size; with the sprite's 48 x 32 its left edge is 640 - 600 - 24 =
  // 16.
  menu.FindChild("star")->Require<Sprite>().TakeSpriteSize();

  EXPECT_EQ(WidgetList::Current().Describe(),
            "UI/Menu/sky (0, 0, 1280 x 720) picture\n"
            "UI/Menu/star (16, 344, 48 x 32) star\n"
            "UI/Menu/lb_title (540, 640, 200 x 40) \"Hello\"\n"
            "UI/Menu/btn_play (540, 383, 200 x 64) touch area\n");
  EXPECT_EQ(menu.Require<Menu>().progress->foreground->DrawnSize(), glm::vec2(200, 20));
}

}  // namespace
}  // namespace Engine
