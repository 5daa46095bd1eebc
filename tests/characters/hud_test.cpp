/*
 * Checks the numbers, bars and arrows shown for characters, by looking for labels, sliders and
 * sprites under the root of the HUD pool. The fixture builds a bare model with a caching
 * component, which each display gets. Updates are given to a display directly, and frames are then
 * run because its numbers come out over time. Several tests count on the pool keeping its objects,
 * so nothing of an earlier use may show in a later one.
 */
#include <gmock/gmock.h>

#include "characters/hud/hud_mediator_component.h"
#include "characters/hud/hud_pool.h"
#include "characters/hud/hud_text.h"
#include "characters/monster_navigator_component.h"
#include "engine/localization/localization.h"
#include "entity_world/model/caching_component.h"
#include "entity_world/model/game_object_component.h"
#include "support/fight_test.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

class HudTest : public FightTest {
 protected:
  HudTest() : FightTest(ASSETS_FOLDER) {
    Engine::Localization::Current().SetLanguage("English");
    // The name matches CharacterId(2, 1) of the model below. The definition has to be added before
    // the model prepares, and the model is prepared before the caching component that is built on
    // it.
    models.AddDefinition({"2_1", Engine::Template::Read(R"({
      "components": { "ColliderConfigData": {} }, "children": [{ "name": "Renderer" }]
    })")});
    model->Prepare();
    model->OnCreationComplete();
    caching->Prepare();
  }

  std::shared_ptr<HUDMediatorComponent> MakeDisplay(HUDType type) {
    // The caller owns the display, and its bar doesn't outlive it.
    const auto display = std::make_shared<HUDMediatorComponent>(100.0f, 100.0f, caching, type);
    display->Prepare();
    EXPECT_TRUE(display->GetCreationPromise().IsResolved());
    return display;
  }

  static std::vector<std::string> Texts() {
    std::vector<std::string> texts;
    // The texts come in the order of the search, which the tests with ElementsAre rely on.
    for (const auto* const label : HUDPool::GetRoot().FindAllInChildren<Engine::Label>())
      texts.push_back(label->text);
    return texts;
  }
  // Null while no bar is shown, even if the pool still keeps one for the next display.
  static Engine::Slider* Bar() { return HUDPool::GetRoot().FindInChildren<Engine::Slider>(); }

  Entity& entity = *world->EntityWorld().CreateEntity();
  // Declared ahead of the caching component, whose initializer uses it.
  std::shared_ptr<GameObjectComponent> model =
      std::make_shared<GameObjectComponent>(CharacterId(2, 1), entity, glm::vec3(3, 0, 0), models);
  std::shared_ptr<CachingComponent> caching = std::make_shared<CachingComponent>(model);
};

TEST_F(HudTest, ShowsOneNumberAFrameAndHidesAfterAWhile) {
  const auto display = MakeDisplay(HUDType::All);
  RunFrames(2);
  EXPECT_EQ(Bar(), nullptr);
  // Both updates come in the same frame, yet their numbers appear in two. The bar goes by the last
  // one: 100 of 100 gives 1.
  display->UpdateHpBar({87.3f, 100, 12.7f});
  display->UpdateHpBar({100, 100, 30, true});
  RunFrames(1);
  EXPECT_THAT(Texts(), ElementsAre("12"));
  RunFrames(1);
  EXPECT_THAT(Texts(), ElementsAre("12", "30"));
  ASSERT_NE(Bar(), nullptr);
  EXPECT_EQ(Bar()->Value(), 1);

  RunFrames(60);
  EXPECT_THAT(Texts(), IsEmpty());
  display->UpdateHpBar({40, 100, 60});
  // The bar follows at once, without a frame in between: 40 of 100.
  EXPECT_FLOAT_EQ(Bar()->Value(), 0.4f);
  // The second update comes 220 frames after the one to 40 and doesn't put off the hiding: at 240
  // the bar is gone.
  RunFrames(220);
  display->UpdateHpBar({30, 100, 10});
  RunFrames(20);
  EXPECT_EQ(Bar(), nullptr) << "what came later shouldn't have kept it";
  RunFrames(60);
  // No frame runs after this update, so its own number can't be up yet; a label here would be left
  // over from before.
  display->UpdateHpBar({20, 100, 11});
  EXPECT_THAT(Texts(), IsEmpty()) << "a number of the last time";
}

TEST_F(HudTest, NumbersAreRoundedAndGainsHaveASign) {
  auto& emitter = Engine::NewObject("Emitter", &HUDPool::GetRoot()).Add<HUDText>();
  // Halves go to the even neighbour: 12.5 becomes 12 and 13.5 becomes 14. Gains get a plus, while
  // losses and zero have no sign. The five are added at once, and five frames bring them all out.
  for (const float value : {12.0f, -12.0f, 12.5f, -13.5f, 0.0f}) emitter.Add(value, {});
  RunFrames(5);
  EXPECT_THAT(Texts(), ElementsAre("+12", "12", "+12", "14", "0"));
}

TEST_F(HudTest, ShowsWhatACharacterIsToShow) {
  // This type keeps the damage numbers away, but not the notice of immunity.
  const auto quiet = MakeDisplay(HUDType::None);
  quiet->UpdateHpBar({50, 100, 50});
  RunFrames(2);
  EXPECT_THAT(Texts(), IsEmpty());
  for (int hit = 0; hit < 3; ++hit) {
    quiet->NotifyImmune();
    RunFrames(1);
  }
  const std::string immune = Engine::Localization::Current().Find("IMMUNE").value();
  EXPECT_THAT(Texts(), ElementsAre(immune, immune));

  const auto withoutBar = MakeDisplay(HUDType::TextDamage);
  withoutBar->UpdateHpBar({50, 100, 50});
  RunFrames(1);
  // The labels of the first display are still up, and the order between two displays doesn't
  // matter here.
  EXPECT_THAT(Texts(), UnorderedElementsAre(immune, immune, "50"));
  EXPECT_EQ(Bar(), nullptr);
}

TEST_F(HudTest, StaysOverTheHeadAndGoesWithItsCharacter) {
  auto display = MakeDisplay(HUDType::All);
  display->UpdateHpBar({50, 100, 50});
  for (const float x : {3.0f, -4.0f}) {
    model->GameObject()->transform.SetPosition({x, 1, 0});
    RunFrames(1);
    const glm::vec2 bar = Bar()->ScreenPoint();
    // The model stands at height 1 and the point is taken at height 3, two units above it; the bar
    // has to be ten higher on the screen.
    const glm::vec2 head = Engine::Camera::Main()->ScreenPoint({x, 3, 0});
    EXPECT_NEAR(bar.x, head.x, 1.5);
    EXPECT_NEAR(bar.y, head.y + 10, 1.5);
  }

  // Kept to show that the pool hands out the same bar again.
  const Engine::Slider* const bar = Bar();
  const std::size_t count = HUDPool::GetRoot().ChildCount();
  display.reset();
  EXPECT_EQ(Bar(), nullptr);
  display = MakeDisplay(HUDType::All);
  display->UpdateHpBar({10, 100, 50});
  EXPECT_EQ(Bar(), bar);
  // The inner slider must start full for the new character, instead of where the last one's health
  // had left it.
  EXPECT_EQ(bar->Object().FindDescendant("lost")->Require<Engine::Slider>().Value(), 1)
      << "nothing of the last";
  EXPECT_LE(HUDPool::GetRoot().ChildCount(), count + 3);
  display->RemoveHealthBar();
  // Once the bar has been removed, a further update must not bring it back.
  display->UpdateHpBar({0, 100, 10});
  EXPECT_EQ(Bar(), nullptr);
}

TEST_F(HudTest, AnArrowPointsToWhoIsOutOfSight) {
  MonsterNavigatorComponent arrow(true);
  const auto sprite = [] { return HUDPool::GetRoot().FindInChildren<Engine::Sprite>(); };
  const auto show = [&](float outOfViewX) {
    arrow.Show(outOfViewX, MonsterNavigatorComponent::HeightFor(outOfViewX));
  };
  EXPECT_EQ(sprite(), nullptr);
  show(0.5f);
  // A positive distance puts the arrow at the right: the middle of its right edge touches x 1280.
  // Its height is 0.655 of 720, about 472.
  EXPECT_NEAR(sprite()->ScreenPoint({1, 0.5f}).x, 1280, 1);
  EXPECT_NEAR(sprite()->ScreenPoint({1, 0.5f}).y, 0.655 * 720, 1);
  show(-2);
  // A negative distance mirrors it, and now its left edge touches x 0. Being further out, it also
  // sits higher: 0.78 of 720, about 562.
  EXPECT_TRUE(sprite()->isFlipped);
  EXPECT_NEAR(sprite()->ScreenPoint({0, 0.5f}).x, 0, 1);
  EXPECT_NEAR(sprite()->ScreenPoint({0, 0.5f}).y, 0.78 * 720, 1);
  arrow.Hide();
  EXPECT_EQ(sprite(), nullptr);
}

}  // namespace
