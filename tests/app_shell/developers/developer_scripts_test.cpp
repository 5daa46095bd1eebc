/*
 * Puts developer components into running scenes and triggers them by their on-screen buttons. The
 * capture test builds a tiny scene of known colours, has it written to a file and reads the pixels
 * back. The finishing test starts a run, adds the script to it and watches the skills of the hero.
 */
#include <gmock/gmock.h>

#include "app_shell/developers/finish_move_script.h"
#include "app_shell/developers/screen_shot_capture.h"
#include "engine/camera/camera.h"
#include "engine/rendering/picture.h"
#include "engine/scene/template.h"
#include "engine/storage/files.h"
#include "engine/ui/pictures/texture.h"
#include "interface/interface_scene_test.h"
#include "skills/binding/skill_component.h"
#include "support/run_test.h"
#include "support/touch.h"

namespace {

using testing::ElementsAre;

class ScreenShotCaptureTest : public InterfaceSceneTest {};

TEST_F(ScreenShotCaptureTest, KeepsWhatTheCameraShowsAndLeavesTheBackgroundOut) {
  // From the left: nothing, half a red, a whole one.
  const auto addStripe = [](float x, const Engine::Color& color) {
    auto& object = Engine::NewObject("Stripe", &Engine::NewObject("Place"));
    object.transform.SetLocalPosition({x, 0, 0});
    auto& stripe = object.Add<Engine::Texture>();
    stripe.size = {1, 2};
    stripe.color = color;
  };
  // The picture is three units wide and one pixel stands for one unit. Stripes at x 0 and 1 fill
  // the middle and the right pixel, and nothing lies at -1.
  addStripe(0, {1, 0, 0, 0.5f});
  addStripe(1, Engine::Color::RED);
  const auto camera = Engine::Template::Read(R"({
    "name": "Camera",
    "components": {
      "Engine.Camera": {"height": 1},
      "ScreenShotCapture": {"resWidth": 3, "resHeight": 1, "name": "stripes"}
    }})");
  Engine::Instantiate(camera->Root());
  RunFrames(2);
  Tap(Shown("Capture").Require<Engine::Widget>());
  RunFrames(1);

  const std::filesystem::directory_iterator shots(data / "screenshots");
  // Stops here if no file was written, because an end iterator must not be dereferenced below.
  ASSERT_NE(shots, std::filesystem::directory_iterator());
  const auto shot = Engine::Picture::Read(Engine::ReadFile(shots->path()));
  EXPECT_EQ(shot->Width(), 3);
  // Alpha is the highest byte, then red, green and blue. Half of 255 is cut to 0x7F, and red has
  // the same value because it is multiplied by alpha. The empty pixel is 0, so no background
  // colour got in.
  EXPECT_THAT(shot->Pixels(), ElementsAre(0u, 0x7F7F0000u, 0xFFFF0000u));
}

class FinishMoveScriptTest : public RunTest {};

TEST_F(FinishMoveScriptTest, EndsTheBoss) {
  Enter(10);
  Engine::NewObject("Script").Add<FinishMoveScript>();
  RunFrames(2);
  TapOn("Finish");
  // The move may begin some frames after the tap, so the ongoing skills are polled until one of
  // the right category is among them.
  WaitUntil([] {
    const auto& ongoing = Ilven().Require<Skills::SkillComponent>().Character().OngoingSkills();
    return std::ranges::any_of(
        ongoing, [](const SkillId& skill) { return skill.Category() == SkillCategory::FinishMove; });
  });
  EXPECT_EQ(Engine::Clock::Current().TimeScale(), 1);
}

}  // namespace
