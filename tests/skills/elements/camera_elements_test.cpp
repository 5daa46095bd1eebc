/*
 * Runs camera effects against a real camera controller and checks the camera's position, the clock
 * and the interface. EventOfFx packs an effect into the event that each element is built from.
 * Some effects are merely started and go on without their element, while the zoom and the added
 * target must be run step by step and undo or finish their work themselves.
 */
#include <gmock/gmock.h>

#include "engine/camera/camera_controller.h"
#include "engine/core/clock.h"
#include "skills/config/actions/camera_action.h"
#include "skills/config/base_event.h"
#include "skills/elements/camera/camera_add_target.h"
#include "skills/elements/camera/camera_cinematic_zoom_to_self.h"
#include "skills/elements/camera/camera_fx.h"
#include "support/skirmish_test.h"

namespace {

class CameraElementsTest : public SkirmishTest {
 protected:
  template <class Fx>
  static Skills::BaseEvent EventOfFx(const std::shared_ptr<Fx>& fx) {
    const auto action = std::make_shared<Skills::CameraAction>();
    action->fx = fx;
    return EventOf(action);
  }

  Skills::Character& hero = Add({.group = "A", .role = "Hero"});
  Engine::CameraController& controller = camera.Require<Engine::CameraController>();
};

TEST_F(CameraElementsTest, StartsWhatGoesOnByItself) {
  const auto shake = std::make_shared<Skills::ShakeFx>();
  shake->strength = {2, 2};
  shake->duration = 0.5f;
  shake->vibrato = 5;
  // The element is a temporary and gone after this statement, so the shake seen below no longer
  // depends on it.
  Skills::CameraFx(EventOfFx(shake), *environment).Start();
  const glm::vec3 still = camera.transform.Position();
  RunFrames(3);
  EXPECT_NE(camera.transform.Position(), still);
  RunFrames(60);
  // Sixty frames outlast the shake of 0.5 seconds, after which the camera must be back exactly,
  // without any drift.
  EXPECT_EQ(camera.transform.Position(), still);

  const auto slowMotion = std::make_shared<Skills::SlowMotionFx>();
  slowMotion->timeScale = 0.5f;
  Skills::CameraFx(EventOfFx(slowMotion), *environment).Start();
  EXPECT_EQ(Engine::Clock::Current().TimeScale(), 0.5f);
  Skills::CameraFx(EventOfFx(std::make_shared<Skills::FadeFx>()), *environment).Start();
  EXPECT_NE(ui.FindChild("FadePanel"), nullptr);
}

TEST_F(CameraElementsTest, AZoomFollowsItsCaster) {
  const auto zoom = std::make_shared<Skills::CinematicZoomToSelfFx>();
  zoom->offset = {2, 0};
  zoom->holdDuration = 0.5f;
  zoom->zoomLevel = 2;
  // Has to come before the element starts, because the facing at that time decides whether the
  // offset is mirrored.
  hero.SetFacingDirectionToLeft();
  Skills::CameraCinematicZoomToSelf element(EventOfFx(zoom), *environment, hero);
  element.Start();
  Run(element, 2);
  EXPECT_NEAR(camera.transform.Position().x, -2, 0.01f);
  hero.SetFacingDirectionToRight();
  hero.SetPosition({3, 0, 0});
  Run(element, 2);
  // The camera still follows the caster, but with the old mirrored offset: 3 - 2 = 1. Mirroring
  // anew for the right would give 5.
  EXPECT_NEAR(camera.transform.Position().x, 1, 0.01f) << "mirrored once and for all";
  EXPECT_FALSE(element.IsFinished());
  Run(element, 40);
  EXPECT_TRUE(element.IsFinished());
}

TEST_F(CameraElementsTest, AnAddedTargetLeavesTheCameraAsItWas) {
  const auto add = std::make_shared<Skills::AddTargetFx>();
  add->joint = "Head";
  add->influenceX = 0;
  add->influenceY = 1;
  add->curInfX = 0;
  add->duration = 0.2f;
  add->translationDuration = 0;
  const auto first = controller.AddTarget(hero.SceneObject());
  first->influence = {0.75f, 0.5f};
  {
    Skills::CameraAddTarget alone(EventOfFx(add), *environment, hero);
    // There is no enemy yet, so the start fails, and it must do so before it touches the influence
    // of the target already there.
    EXPECT_THROW(alone.Start(), Engine::Exception);
    EXPECT_EQ(first->influence, glm::vec2(0.75f, 0.5f));
  }

  Add({.position = {6, 0}});
  using End = void (*)(Skills::CameraAddTarget & element);
  // Three ways to end: by its own duration, by an interruption and with the skill. The conversion
  // to End gives the three lambdas one common type, which the list needs.
  for (const End end : {End([](auto&) {}), End([](auto& element) { element.Interrupt(); }),
                        End([](auto& element) { element.OnSkillEnd(); })}) {
    Skills::CameraAddTarget element(EventOfFx(add), *environment, hero);
    element.Start();
    Run(element, 3);
    EXPECT_NEAR(camera.transform.Position().x, 6, 0.01f);
    end(element);
    // With the three steps before, this outlasts the duration of 0.2 seconds, so the element that
    // nobody ends has finished too.
    Run(element, 12);
    EXPECT_EQ(first->influence, glm::vec2(0.75f, 0.5f));
    EXPECT_NEAR(camera.transform.Position().x, 0, 0.01f);
  }
}

}  // namespace
