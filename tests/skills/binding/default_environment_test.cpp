/*
 * Checks what skills can ask of their surroundings and do to the picture and the clock: finding
 * fighters, naming places on the map, fading, zooming and slowing time. Effects that last are
 * followed by running frames of a tenth of a second and looking at the panel, the camera or the
 * engine's clock. The clock is shared with whoever pauses the game, so the slow motion tests mix
 * both and expect the scale to return to 1 in the end.
 */
#include "skills/binding/default_environment.h"

#include <gmock/gmock.h>

#include "engine/core/clock.h"
#include "engine/ui/widget.h"
#include "entity_world/entities/entity.h"
#include "entity_world/entities/entity_group.h"
#include "modifiers/damage/health_component.h"
#include "support/skirmish_test.h"

namespace {

using Skills::Character;
using testing::ElementsAre;
using testing::IsEmpty;
using enum Skills::FindingFilter;

class DefaultEnvironmentTest : public SkirmishTest {};

// ---- who is near ----

TEST_F(DefaultEnvironmentTest, FindsFightersInTheWorldsOrderThroughAllFilters) {
  Character* const hero = &Add({.position = {0, 0}, .group = "A", .role = "Hero"});
  Character* const friendly = &Add({.position = {9, 0}, .group = "A"});
  Character* const far = &Add({.position = {5, 0}});
  Character* const near = &Add({.position = {-3, 0}, .role = "Boss"});
  Character* const dead = &Add({.position = {1, 0}, .hp = 0});
  Add({.position = {1, 0}, .role = "Environment"});
  Add({.position = {1, 0}, .type = EntityType::Obstacle});

  const auto find = [&](float distance, Skills::Environment::Filters filters) {
    return environment->FindNearbyCharacters(*hero, {0, 0, 0}, distance, filters);
  };
  // Obstacles and the Environment role are left out even without filters, whereas the dead stay
  // in. The order is that of adding, not of distance: the one at 5 comes before the one at -3.
  EXPECT_THAT(find(999, {}), ElementsAre(hero, friendly, far, near, dead));
  EXPECT_THAT(find(999, {ExcludeMe, ExcludeDead, ExcludeAllies}), ElementsAre(far, near));
  EXPECT_THAT(find(999, {ExcludeEnemies, ExcludeMe}), ElementsAre(friendly));
  EXPECT_THAT(find(999, {ExcludeEnemies, ExcludeAllies}), IsEmpty());
  EXPECT_THAT(find(3, {ExcludeMe}), ElementsAre(near, dead)) << "the edge belongs to it";
  // The two vectors add up to 9, exactly where the ally stands, so a distance of 0 still finds him
  // and nobody else.
  EXPECT_THAT(environment->FindNearbyCharacters(*hero, {4, 0, 0}, {5, 0, 0}, 0, {}), ElementsAre(friendly));
}

// ---- the map ----

TEST_F(DefaultEnvironmentTest, NamesPlacesAfterTheEdgesOfTheMap) {
  map->left->name = "arena";
  map->bottom->name = "arena";
  map->right->name = "exit";
  EXPECT_EQ(environment->GetPositionOnMap("arena"), glm::vec2(0, -1)) << "the ground comes first";
  EXPECT_EQ(environment->GetPositionOnMap("exit"), glm::vec2(21, 10));
  EXPECT_THROW(environment->GetPositionOnMap("nowhere"), Engine::Exception);
  EXPECT_EQ(environment->MostLeftAndMostRightOfCurrentStage(), glm::vec2(-18, 18));
}

// ---- cameras ----

TEST_F(DefaultEnvironmentTest, FadesThePictureByACurve) {
  // Starts at 0.5, so the panel is half opaque before a frame has run; half a second later it is
  // at 0.75, and past the end it stays at 1.
  const Engine::Curve toBlack = Engine::Curve::Linear(0, 0.5f, 1, 1);
  environment->FadeCamera(1, Engine::Color::RED, toBlack);
  const Engine::SceneObject* const panel = ui.FindChild("FadePanel");
  ASSERT_NE(panel, nullptr);
  const auto& sprite = panel->Child(0).Require<Engine::Widget>();
  EXPECT_EQ(sprite.color, (Engine::Color{1, 0, 0, 0.5f}));
  RunFrames(5, 0.1);
  EXPECT_NEAR(sprite.color.a, 0.75f, 1e-3f);
  RunFrames(10, 0.1);
  EXPECT_EQ(sprite.color.a, 1);

  // With a duration of 0 a single frame reaches the end of the curve, here an alpha of 0. The same
  // sprite is reused, which keeps the reference above valid.
  environment->FadeCamera(0, Engine::Color::BLACK, Engine::Curve::Linear(0, 1, 1, 0));
  RunFrames(1);
  EXPECT_EQ(sprite.color, (Engine::Color{0, 0, 0, 0}));
  EXPECT_EQ(ui.ChildCount(), 1u) << "one panel serves all";
}

TEST_F(DefaultEnvironmentTest, ZoomsToAPlaceAndBack) {
  const auto first = environment->PerformCameraCinematicZoom({4, 5}, 0.1f, 0.2f, 2);
  RunFrames(2, 0.1);
  EXPECT_EQ(environment->GetCamera().zoom, 2);
  EXPECT_NEAR(camera.transform.Position().x, 4, 1e-3f);

  // Begins while the first zoom is still going on. The first handle turns false with the next
  // frame, so whoever waits for it isn't left hanging.
  const auto second = environment->PerformCameraCinematicZoom({-4, 5}, 0.1f, 0.2f, 1.5f);
  RunFrames(1, 0.1);
  EXPECT_FALSE(first) << "the camera has turned to another";
  RunFrames(4, 0.1);
  EXPECT_FALSE(second);
  RunFrames(12, 0.1);
  EXPECT_EQ(environment->GetCamera().zoom, 1);
}

// ---- slow motion ----

class SlowMotionTest : public DefaultEnvironmentTest {
 protected:
  // Frames of a tenth of a second.
  float ScaleAfter(int tenths) {
    // With a count of 0 no frame runs, and the scale is read as it stands.
    RunFrames(tenths, 0.1);
    return Engine::Clock::Current().TimeScale();
  }
};

TEST_F(SlowMotionTest, LastsInRealTime) {
  const float step = Engine::Clock::Current().FixedStep();
  // The second is counted in real time: measured in slowed time it would last 1 / 0.2 = 5 seconds.
  // The fixed step shrinks by the same factor and has to come back exactly.
  environment->PerformCameraSlowMotion(0.2f, 1);
  EXPECT_FLOAT_EQ(Engine::Clock::Current().FixedStep(), step * 0.2f);
  EXPECT_EQ(ScaleAfter(9), 0.2f);
  EXPECT_EQ(ScaleAfter(2), 1);
  EXPECT_EQ(Engine::Clock::Current().FixedStep(), step);
}

TEST_F(SlowMotionTest, NeitherEndsAPauseNorOutlastsItsOwnEnd) {
  environment->PerformCameraSlowMotion(0.5f, 1);
  ScaleAfter(2);
  Engine::Clock::Hold pause = Engine::Clock::Current().Pause();
  Engine::Clock::Hold another = Engine::Clock::Current().Pause();
  pause.reset();
  // Each hold counts by itself, so time stands still until both are released. The slow motion
  // began before the pause and runs out during these two seconds, so the scale then goes straight
  // to 1.
  EXPECT_EQ(ScaleAfter(20), 0) << "somebody still holds it";
  another.reset();
  EXPECT_EQ(ScaleAfter(0), 1) << "what was slow goes on as usual";

  // Both in one frame.
  pause = Engine::Clock::Current().Pause();
  // Begun while the clock is held, this one waits: after two seconds of pause it still lasts its
  // full second from the release on.
  environment->PerformCameraSlowMotion(0.2f, 1);
  EXPECT_EQ(ScaleAfter(20), 0);
  pause.reset();
  EXPECT_EQ(ScaleAfter(9), 0.2f);
  EXPECT_EQ(ScaleAfter(2), 1);

  environment->PerformCameraSlowMotion(0, 1);
  pause = Engine::Clock::Current().Pause();
  EXPECT_EQ(ScaleAfter(2), 0) << "it has ended meanwhile";
  pause.reset();
  EXPECT_EQ(ScaleAfter(0), 1);
}

TEST_F(SlowMotionTest, NeverLeavesTheGameSlow) {
  environment->PerformCameraSlowMotion(0.5f, 1);
  environment->PerformCameraSlowMotion(0.25f, 0.2f);
  EXPECT_EQ(ScaleAfter(3), 0.5f) << "back in the first one";
  // Starts at a scale of 0.5 and outlasts the slow motion that caused it. It must end at 1, not at
  // the scale it found.
  environment->PerformCameraSlowMotion(0.1f, 3);
  ScaleAfter(50);
  EXPECT_EQ(ScaleAfter(0), 1) << "the last one began in a slow game";

  environment->PerformCameraSlowMotion(0, 1);
  EXPECT_EQ(ScaleAfter(2), 1) << "a standstill doesn't last";

  environment->PerformCameraSlowMotion(0.5f, 9);
  // Nine seconds were asked for, but the scale is restored as soon as the environment goes,
  // without another frame.
  environment.reset();
  EXPECT_EQ(ScaleAfter(0), 1) << "the run has ended";
}

}  // namespace
