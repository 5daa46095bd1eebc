/*
 * Checks the main scene of a new hero: where its buttons lead, whether its texts fit, what its
 * resource bar says and when the hero's model is built anew. The tests change the hero or dispatch
 * a signal, let a frame run and then read the widgets, since the view follows only with the next
 * frames. Signals also serve to catch what a button asks for.
 */
#include <gmock/gmock.h>

#include "engine/animation/clip_player.h"
#include "engine/localization/localization.h"
#include "engine/ui/controls/slider.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_collect_data.h"
#include "game_data/equipment/equipment_signals.h"
#include "game_data/progress/exp_utilities.h"
#include "interface/scenes/ui_context.h"
#include "meta_screens/hero_display/user_resources_view.h"
#include "meta_screens/world_map/show_world_map_popup_signal.h"
#include "support/layout.h"
#include "support/player_test.h"

namespace {

using testing::IsEmpty;

class MainMenuTest : public PlayerTest {
 protected:
  void SetUp() override {
    Launch();
    EnterMainScene("btn_newGame");
    RunFrames(2);
  }
};

TEST_F(MainMenuTest, LeadsToTheHighestNodeOfTheMap) {
  std::string target;
  // Listening to the signal catches the node the button asks for, whatever the popup then makes of
  // it.
  Bound<ShowWorldMapPopupSignal>()->AddListener([&](const ShowWorldmapShowPopupParameter& parameter) {
    target = parameter.GetNodeTarget().ToString();
  });
  TapOn("btn_adventure");
  EXPECT_EQ(target, "4_1_Normal");
}

TEST_F(MainMenuTest, CanBeReadAndTappedOnEveryScreen) {
  for (const char* const language : {"Japanese", "English"}) {
    Engine::Localization::Current().SetLanguage(language);
    SCOPED_TRACE(language);
    ExpectSoundLayout();
  }
  TapOn("btn_challenge");
  EXPECT_TRUE(IsShown("TooltipPopup"));
}

TEST_F(MainMenuTest, ItsBarShowsTheHeroAsHeIsNow) {
  Hero()->SetDisplayName("Ada");
  // The whole part is the level and the fraction the progress: 3.25 shows as "lv3" and "25%".
  Hero()->SetLevel(3.25f);
  // AddBlood and AddSoul take a difference, so subtracting what the hero owns gives exact totals
  // whatever he starts with. 999 and 1000 lie on either side of the first thousands separator.
  Hero()->AddBlood(999 - Hero()->GetBlood(), {});
  Hero()->AddSoul(1000 - Hero()->GetSoul(), {});
  RunFrames(1);
  EXPECT_EQ(Text("lb_name"), "Ada");
  EXPECT_EQ(Text("lb_level"), "lv3");
  EXPECT_EQ(Text("lb_progress"), "25%");
  EXPECT_FLOAT_EQ(Shown("progress").Require<Engine::Slider>().Value(), 0.25f);
  EXPECT_EQ(Text("lb_blood"), "999");
  EXPECT_EQ(Text("lb_soul"), "1,000");

  const int highest = ExpUtilities::GetMaxLevel(*Bound<ConfigManager>(), MiscExtension::CharacterId(*Hero()));
  // At the highest level the fraction no longer counts: half a level more shows as "MAX" with a
  // full bar, not as 50%.
  Hero()->SetLevel(static_cast<float>(highest) + 0.5f);
  RunFrames(1);
  EXPECT_EQ(Text("lb_progress"), "MAX");
  EXPECT_FLOAT_EQ(Shown("progress").Require<Engine::Slider>().Value(), 1);

  auto& bar = Shown("UserResourcesView").Require<UserResourcesView>();
  bool isLeft = false;
  bar.onBack.Subscribe([&] { isLeft = true; });
  bar.EnableBackContainer();
  RunFrames(1);
  EXPECT_FALSE(IsShown("lb_name"));
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  TapOn("btn_back");
  EXPECT_TRUE(isLeft);
}

TEST_F(MainMenuTest, TheHeroBehindItIsPlacedAnewWithAnotherWeaponOnly) {
  // Equips the first item of that slot in the inventory. FAIL() leaves only this lambda, so the
  // test goes on after it.
  const auto change = [](EquipmentType slot) {
    for (const auto& item : Hero()->InventoryData().GetAllEquipmentCollectDatas()) {
      if (item->EquipmentConfigId().equipmentType != slot) continue;
      Bound<OnEquipEquipmentSignal>()->Dispatch(item);
      return;
    }
    FAIL() << "the new hero has none";
  };
  // A Ref turns false once its object is destroyed, so each EXPECT_FALSE(model) below says that
  // the old model is gone. It has to be fetched anew after every such step, or the next check
  // would pass on the model that went before.
  Engine::Ref<Engine::SceneObject> model = Shown("1_1");
  change(EquipmentType::Weapon);
  RunFrames(1);
  EXPECT_FALSE(model);
  model = Shown("1_1");
  TapOn("btn_model");
  EXPECT_TRUE(model->FindInChildren<Engine::ClipPlayer>()->IsPlaying("Attack1"));

  Bound<OnAutoEquipEquipmentSignal>()->Dispatch();
  RunFrames(1);
  EXPECT_FALSE(model);
  model = Shown("1_1");

  Bound<ShowMainBackgroundViewSignal>()->Dispatch(UIContext::Main);
  RunFrames(1);
  EXPECT_FALSE(model);
  // The old model must not stay beside the new one.
  EXPECT_EQ(Shown("modelContainer").ChildCount(), 1u);
}

}  // namespace
