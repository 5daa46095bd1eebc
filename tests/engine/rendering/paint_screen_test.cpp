/*
 * Builds small interfaces out of scene objects, paints them with PaintScreen and checks the
 * colours of single pixels. The fixture sets up a screen and a camera, and each look at a pixel
 * paints the whole screen anew, so a change to a widget, material or transform shows in the next
 * expectation. The tests cover clipping and fading by panels, textures, sprites from an atlas,
 * pictures on meshes, and labels.
 */
#include "engine/rendering/paint_screen.h"

#include <gmock/gmock.h>

#include "engine/camera/camera.h"
#include "engine/rendering/mesh_renderer.h"
#include "engine/ui/panel.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"
#include "engine/ui/pictures/texture.h"
#include "support/application_test.h"

namespace Engine {
namespace {

// One unit of the interface is a pixel; its middle lies at (200, 100).
class PaintScreenTest : public ApplicationTest {
 protected:
  PaintScreenTest() {
    Screen::Current().width = 400;
    Screen::Current().height = 200;
    NewObject("Camera").Add<Camera>().height = 200;
  }

  // Takes a place relative to the middle, with y going up while rows go down: At(0, 0) reads row
  // 100, column 200. Alpha is masked off, so an unpainted place reads as 0.
  std::uint32_t At(int x, int y) {
    PaintScreen(canvas);
    return canvas.Pixels()[static_cast<std::size_t>((100 - y) * 400 + 200 + x)] & 0xFFFFFF;
  }

  Canvas canvas;
};

TEST_F(PaintScreenTest, WidgetsAreFadedAndCutByWhatTheyLieIn) {
  SceneObject& window = NewObject("Window");
  window.Add<Widget>().size = {50, 50};
  auto& panel = window.Add<Panel>();
  panel.clips = true;
  SceneObject& picture = NewObject("Picture", &window);
  auto& texture = picture.Add<Texture>();
  texture.color = Color::RED;
  picture.transform.SetLocalPosition({20, 0, 0});
  EXPECT_EQ(At(0, 0), 0xFF0000u);
  // The window is 50 wide and reaches to 25, which cuts the picture that was moved right by 20.
  EXPECT_EQ(At(24, 0), 0xFF0000u);
  EXPECT_EQ(At(26, 0), 0u);
  EXPECT_EQ(At(-28, 0), 0u);
  panel.alpha = 0.5f;
  EXPECT_NEAR(static_cast<double>(At(0, 0) >> 16), 127, 2);
}

// Four fields: red and blue, below them green and a clear one.
std::shared_ptr<Picture> MakePicture() {
  // Colours are alpha, red, green, blue from the highest byte down, and the rows of a picture
  // start at the top.
  constexpr std::uint32_t red = 0xFFFF0000, blue = 0xFF0000FF, green = 0xFF00FF00, clear = 0;
  return std::make_shared<Picture>(4, 4,
                                   std::vector{red, red, blue, blue, red, red, blue, blue, green, green,
                                               clear, clear, green, green, clear, clear});
}

TEST_F(PaintScreenTest, PicturesFillTheirWidgetTintedByItsColour) {
  auto& texture = NewObject("Texture").Add<Texture>();
  texture.size = {40, 80};
  texture.picture = MakePicture();
  EXPECT_EQ(At(-10, 20), 0xFF0000u);
  EXPECT_EQ(At(10, 20), 0x0000FFu);
  EXPECT_EQ(At(-10, -20), 0x00FF00u);
  EXPECT_EQ(At(10, -20), 0u) << "what lies behind";
  EXPECT_EQ(At(21, 20), 0u);
  texture.color = {0.5f, 1, 1, 0.5f};
  // Tint and alpha both halve the red over black: 255 * 0.5 * 0.5 is about 63.
  EXPECT_NEAR(static_cast<double>(At(-10, 20) >> 16), 63, 2);
}

TEST_F(PaintScreenTest, AMissingSpriteIsNamedOnceAndNotInEveryFrame) {
  const auto atlas = std::make_shared<Atlas>();
  atlas->name = "Icons";
  // Two sprites share the missing name and the third has an empty one, which is not reported.
  for (const char* const name : {"icon_star", "icon_star", ""}) {
    auto& sprite = NewObject("Sprite").Add<Sprite>();
    sprite.atlas = atlas;
    sprite.spriteName = name;
  }
  for (int frame = 0; frame < 3; ++frame) PaintScreen(canvas);
  EXPECT_THAT(TakeLog(), testing::ElementsAre("error: Atlas 'Icons' has no sprite 'icon_star'"));
}

TEST_F(PaintScreenTest, PicturesOnShapesRepeatAndGlide) {
  const auto material = Material::Read("{'textures': {'_MainTex': {}}}");
  Material::Texture& texture = *material->FindTexture("_MainTex");
  texture.picture = MakePicture();
  auto& mesh = NewObject("Water").Add<MeshRenderer>();
  mesh.SetMaterials({material});
  mesh.shapes = {{.points = {{-90, -90}, {90, -90}, {90, 90}, {-90, 90}}, .pictureSize = {40, 40}}};
  // The picture repeats every 40 units, so these places all meet the same red field.
  for (const int shift : {-80, -40, 0, 40}) EXPECT_EQ(At(10 + shift, 30), 0xFF0000u) << shift;
  // Half a picture is 20 units, the width of one field; the same shift in pictureStart below
  // brings red back.
  texture.offset.x = 0.5f;
  EXPECT_EQ(At(10, 30), 0x0000FFu);
  mesh.shapes[0].pictureStart.x = 0.5f;
  EXPECT_EQ(At(10, 30), 0xFF0000u);
  mesh.Object().transform.SetLocalRotation(glm::angleAxis(glm::pi<float>(), glm::vec3(0, 1, 0)));
  EXPECT_EQ(At(-10, 30), 0xFF0000u) << "it turns with its object";
  texture.scale = {0, 0};
  EXPECT_EQ(At(10, 30), 0u);
}

TEST_F(PaintScreenTest, SpritesKeepTheirBorderAndShowAPart) {
  const auto atlas = std::make_shared<Atlas>();
  Shape frame;
  frame.points = {{5, 5}, {15, 5}, {15, 15}, {5, 15}};
  atlas->sprites = {{.name = "frame", .area = {0, 0, 20, 20}, .shapes = {frame}, .border = 5}};
  auto& sprite = NewObject("Sprite").Add<Sprite>();
  sprite.atlas = atlas;
  sprite.spriteName = "frame";
  sprite.size = {100, 40};
  EXPECT_EQ(At(-46, 0), 0u);
  // The border keeps its 5 units, so the frame reaches 45 to each side. Stretched evenly, the
  // border would be 5 * 100 / 20 = 25 wide and this place empty.
  EXPECT_EQ(At(-44, 14), 0xFFFFFFu);
  EXPECT_EQ(At(44, -14), 0xFFFFFFu);

  // Of the width from -50 to 50, this part is 0 to 10.
  sprite.ShowPart(0.5f, 0.6f);
  EXPECT_EQ(At(-5, 0), 0u);
  EXPECT_EQ(At(5, 0), 0xFFFFFFu);
  EXPECT_EQ(At(15, 0), 0u);

  // Clockwise from the top.
  sprite.fill = Sprite::Fill::Radial;
  // The amounts reach 108 and 252 degrees. The places lie at about 72, 216 and 288, so only the
  // second one depends on the amount.
  for (const float amount : {0.3f, 0.7f}) {
    sprite.fillAmount = amount;
    EXPECT_EQ(At(30, 10), 0xFFFFFFu);
    EXPECT_EQ(At(-10, -14) != 0, amount > 0.5f);
    EXPECT_EQ(At(-30, 10), 0u);
  }
}

TEST_F(PaintScreenTest, TextsHaveTheirColoursAndEdges) {
  auto& label = NewObject("Label").Add<Label>();
  label.fontSize = 100;
  label.size = {200, 140};
  label.text = "[FF0000FF]I[-]I";
  // Lists the pure colours met from left to right in one row, each run once. Blended pixels at the
  // edges of letters are skipped, as their values depend on the exact outline.
  const auto colorsOn = [&](int y) {
    std::vector<std::uint32_t> colors;
    for (int x = -100; x < 100; ++x) {
      const std::uint32_t color = At(x, y);
      const bool isPure = color == 0 || color == 0xFF0000 || color == 0xFFFFFF || color == 0xFF;
      if (isPure && (colors.empty() || colors.back() != color)) colors.push_back(color);
    }
    return colors;
  };
  EXPECT_EQ(colorsOn(0), (std::vector<std::uint32_t>{0, 0xFF0000, 0, 0xFFFFFF, 0}));
  EXPECT_EQ(colorsOn(60), std::vector<std::uint32_t>{0});
  label.effect = Label::Effect::Outline;
  label.effectColor = Color::BLUE;
  label.effectDistance = {4, 4};
  // Each letter now has blue on both sides, and the gap between the letters stays open.
  EXPECT_EQ(colorsOn(0), (std::vector<std::uint32_t>{0, 0xFF, 0xFF0000, 0xFF, 0, 0xFF, 0xFFFFFF, 0xFF, 0}));
}

}  // namespace
}  // namespace Engine
