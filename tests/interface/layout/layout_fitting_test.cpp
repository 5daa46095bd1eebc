/*
 * Checks that screen-dependent scales and positions take the value of the nearest configured
 * aspect ratio, and that text components style their label. The first test sets the size of the
 * current screen and calls ExecuteScale by hand, so no frame has to run. The second lets one frame
 * start the components, then calls ExecuteScale with types that must change nothing.
 */
#include <gmock/gmock.h>

#include "app_shell/start_game.h"
#include "engine/scene/scene_manager.h"
#include "engine/ui/pictures/label.h"
#include "interface/layout/screen_fitting.h"
#include "interface/texts/hud_config.h"
#include "interface/texts/text_style.h"
#include "support/application_test.h"

namespace {

class LayoutFittingTest : public ApplicationTest {
 protected:
  LayoutFittingTest() : ApplicationTest(ASSETS_FOLDER) { DefineGame(); }
};

TEST_F(LayoutFittingTest, AScreenTakesTheValuesOfTheNearestShape) {
  CustomScaleWithScreen& scale = Engine::NewObject("scaled").Add<CustomScaleWithScreen>();
  scale.screen4_3 = 4.3f;
  scale.screen5_3 = 5.3f;
  scale.screen16_9 = 16.9f;
  scale.screen20_9 = 20.9f;
  CustomPositionWithScreenSize& place = Engine::NewObject("placed").Add<CustomPositionWithScreenSize>();
  place.screen4_3.x = 43;
  place.screen5_3.x = 53;
  place.screen16_9.x = 169;
  place.screen39_18.x = 3918;

  struct Case {
    float aspect, scale, x;
  };
  // 1.65 is nearest to 5:3 (1.667), 16:9 being 1.778. 2.2 lies between 39:18 (2.167) and 20:9
  // (2.222), and 0.5 is narrower than any shape set above and so ends at 4:3 (1.333).
  for (const Case& each :
       {Case{16 / 9.0f, 16.9f, 169}, Case{1.65f, 5.3f, 53}, Case{2.2f, 20.9f, 3918}, Case{0.5f, 4.3f, 43}}) {
    Engine::Screen::Current().width = 1000 * each.aspect;
    Engine::Screen::Current().height = 1000;
    scale.ExecuteScale();
    place.ExecuteScale();
    EXPECT_EQ(scale.Object().transform.LocalScale(), glm::vec3(each.scale)) << each.aspect;
    EXPECT_EQ(place.Object().transform.LocalPosition(), glm::vec3(each.x, 0, 0)) << each.aspect;
  }
}

TEST_F(LayoutFittingTest, TextsTakeTheirStyleWhenTheyStart) {
  Engine::Label& label = Engine::NewObject("title").Add<Engine::Label>();
  FontColor& color = label.Object().Add<FontColor>();
  color.textType = TextColorType::Title;
  FontSize& size = label.Object().Add<FontSize>();
  size.textType = TextType::Title;
  RunFrames(1);
  const auto styled = Utils::GetHudConfig()->GetHUDTextInfo(HUDTextType::TextTitleColor)->color;
  EXPECT_EQ(label.color, styled);
  EXPECT_EQ(label.Object().transform.LocalScale(), glm::vec3(0.4f));

  // Neither of these types may touch the label: its colour and its scale of 0.4 have to stay as
  // the first frame left them.
  color.textType = static_cast<TextColorType>(9);
  size.textType = TextType::None;
  color.ExecuteScale();
  size.ExecuteScale();
  EXPECT_EQ(label.color, styled);
  EXPECT_EQ(label.Object().transform.LocalScale(), glm::vec3(0.4f));
}

}  // namespace
