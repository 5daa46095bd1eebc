/*
 * Checks how rewards are presented, from a list shown one after another to a single popup and a
 * cell in a list. A list goes through one signal, which opens a popup for each reward over a
 * common dark mask and calls back once at the end. A single reward goes through another signal and
 * brings its own shade. The fixture counts the callbacks in a member, so each test can tell
 * whether the sequence has finished too early, twice or not at all.
 */
#include "meta_screens/rewards/reward_popup.h"

#include <gmock/gmock.h>

#include "battle_ui/outcome/dungeon_win_reward_container.h"
#include "foundation/loading/prefab_utils.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_display.h"
#include "game_data/rewards/show_multi_reward_receive_signal.h"
#include "interface/texts/hud_config.h"
#include "support/layout.h"
#include "support/run_test.h"

namespace {

using testing::IsEmpty;

class RewardPopupTest : public RunTest {
 protected:
  void SetUp() override {
    RunTest::SetUp();
    // The expected sentences are English, so the language is fixed once the run has started.
    Engine::Localization::Current().SetLanguage("English");
  }

  void Reward(const std::vector<ItemInfo>& rewards) {
    Bound<ShowMultiRewardReceiveSignal>()->Dispatch(rewards, [this] { ++finished; });
    RunFrames(3);
  }
  // Closes the reward on show; the frame after it gives the next one time to appear.
  void Close() {
    TapOn("RewardPopup", "btn");
    RunFrames(1);
  }

  static Engine::SceneObject& Part(std::string_view name) { return Shown("RewardPopup", name); }
  static std::string Description() { return Part("lb_desc").Require<Engine::Label>().text; }
  // Tells whether the popup's own shade is at work, as opposed to the common BlackMaskPopup.
  static bool HasOwnMask() { return Part("shade").Require<Engine::Widget>().IsRunning(); }

  int finished = 0;
};

TEST_F(RewardPopupTest, OneRewardFollowsAnotherOverADarkScreen) {
  EquipmentConfigId sword;
  // The other fields keep their defaults, which lead to the "Drifter's Blade" expected below.
  sword.rarity = Rarity::Rare;
  Reward({{ItemType::Blood, 500, 1}, MiscExtension::ToItemInfo(sword), {ItemType::Soul, 20, 1}});
  EXPECT_EQ(Description(), "You received 500 Blood");
  EXPECT_EQ(Part("sp_rarity").Require<Engine::Sprite>().spriteName, "bg_rarity1");
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  EXPECT_FALSE(HasOwnMask());

  Close();
  // The colour is read from the configuration, so the expected text follows when it is changed
  // there.
  const HUDTextInfo& style = *EquipmentUtils::GetHudConfigForRarity(Rarity::Rare);
  EXPECT_EQ(Description(), "You found [" + Engine::ColorDigits(style.color) + "]Drifter's Blade[-]");
  EXPECT_EQ(Part("sp_rarity").Require<Engine::Sprite>().spriteName, "bg_rarity4");
  EXPECT_NE(Part("sp_icon").Require<Engine::Sprite>().atlas, nullptr);
  EXPECT_THAT(LayoutFaults(), IsEmpty());

  Close();
  EXPECT_EQ(Description(), "You received 20 Soul");
  EXPECT_TRUE(IsShown("BlackMaskPopup"));
  // The last reward is still open, so nothing has been reported yet and the common mask stays.
  EXPECT_EQ(finished, 0);

  Close();
  EXPECT_FALSE(IsShown("RewardPopup"));
  EXPECT_FALSE(IsShown("BlackMaskPopup"));
  EXPECT_EQ(finished, 1);
}

TEST_F(RewardPopupTest, AnItemWithoutALookHoldsNothingUp) {
  EquipmentConfigId unknown;
  // No look exists for this id. The popup must show the placeholder name, log the error and still
  // close and report its end as usual.
  unknown.visualId = 999;
  Reward({MiscExtension::ToItemInfo(unknown)});
  EXPECT_THAT(Description(), testing::HasSubstr("]Undifined["));
  EXPECT_THAT(TakeLog(), testing::Contains("error: localizeName null"));
  Close();
  EXPECT_EQ(finished, 1);
}

TEST_F(RewardPopupTest, ACellShowsAnItemOrAnAmount) {
  Engine::SceneObject& cell = PrefabUtils::InstantiatePrefab(Shared<GlobalData>()->GetLastestContext().Root(),
                                                             "UIPrefabs/Battle/DungeonRewardView");
  const auto textsOf = [&](const ItemInfo& reward) {
    // The same cell is filled again and again, so labels from the previous reward must be switched
    // off: an amount has no grade, and an item has no quantity.
    cell.Require<DungeonRewardView>().Show(reward, *Hero(), *Bound<ConfigManager>());
    std::string texts;
    for (const char* const name : {"lb_name", "lb_grade", "lb_quantity"}) {
      const Engine::SceneObject& label = *cell.FindDescendant(name);
      // Hidden labels are skipped, so "Blood;1,500;" also proves that the grade is hidden.
      if (label.IsActive()) texts += Text(label) + ";";
    }
    return texts;
  };
  EXPECT_EQ(textsOf({ItemType::Blood, 1500, 1}), "Blood;1,500;");
  EquipmentConfigId item;
  item.grade = Grade::Two;
  EXPECT_EQ(textsOf(MiscExtension::ToItemInfo(item)), "Drifter's Blade;II;");
  item.visualId = 999;
  EXPECT_EQ(textsOf(MiscExtension::ToItemInfo(item)), "Undifined;II;");
  TakeLog();
}

TEST_F(RewardPopupTest, WithoutRewardsItIsFinishedAtOnce) {
  // An empty list opens neither popup nor mask, but the callback still has to come, or whoever
  // waits for it would never go on.
  Reward({});
  EXPECT_FALSE(IsShown("RewardPopup"));
  EXPECT_FALSE(IsShown("BlackMaskPopup"));
  EXPECT_EQ(finished, 1);
}

TEST_F(RewardPopupTest, ASingleOneDarkensTheScreenItself) {
  const ItemInfo soul(ItemType::Soul, 20, 1);
  const CharacterId hero = MiscExtension::CharacterId(*Hero());
  // No list is running here, so no common mask lies behind the popup and it has to darken the
  // screen itself.
  Bound<ShowRewardPopupSignal>()->Dispatch({soul, hero, *Bound<ConfigManager>(), [this] { ++finished; }});
  RunFrames(3);
  EXPECT_TRUE(HasOwnMask());
  Close();
  EXPECT_EQ(finished, 1);
}

}  // namespace
