/*
 * Checks the panel with the hero's detailed stats, which opens from the equipment screen. Values
 * reads the rows of one group as printed texts, and the tests look at these after the hero's gear,
 * the configuration or the panel's visibility has changed. SetUp has to open the equipment screen
 * first, because the button that Show taps is there.
 */
#include "meta_screens/hero_display/character_stat_detail.h"

#include <gmock/gmock.h>

#include "game_data/config/config_manager.h"
#include "game_data/config/equipment/equipment_generation_config.h"
#include "game_data/config/read_config.h"
#include "interface/popups/popup_manager.h"
#include "support/layout.h"
#include "support/run_test.h"

namespace {

using testing::IsEmpty;

class CharacterStatDetailTest : public RunTest {
 protected:
  void SetUp() override {
    RunTest::SetUp();
    TapOn("btn_equipment");
  }

  // The button is a switch: a tap while the panel is shown puts it away.
  void Show() { TapOn("btn_detail"); }
  // The values of its rows; none for a group that can't be seen.
  static std::vector<std::string> Values(std::string_view group) {
    std::vector<std::string> values;
    if (!IsShown(group)) return values;
    for (const auto* const row : Shown(group).FindAllInChildren<CharacterStatDetailRowView>()) {
      values.push_back(Text(*row->Object().FindDescendant("lb_value")));
    }
    return values;
  }
};

TEST_F(CharacterStatDetailTest, FollowsWhatTheHeroWearsWhileItIsShown) {
  Show();
  EXPECT_THAT(LayoutFaults(), IsEmpty());
  const std::vector<std::string> before = Values("table_offense");
  EXPECT_THAT(Values("table_survivability"), IsEmpty());

  const auto blade = Hero()->InventoryData().AddEquipment(
      {EquipmentType::Weapon,
       Rarity::Legendary,
       Grade::Three,
       {StatType::Atk, 1},
       {{StatType::CriticalChanceScale, 1}, {StatType::CriticalDmgScale, 0.376f}}});
  Bound<EquipEquipmentSignal>()->Dispatch(blade);
  // Read without a frame in between: the panel has to update within the dispatch.
  const std::vector<std::string> after = Values("table_offense");
  EXPECT_GT(std::stoi(after.front()), std::stoi(before.front()));
  EXPECT_NE(after[2], before[2]);
  EXPECT_EQ(after[2].back(), '%');
  for (const auto* const label : Shown("CharacterStatDetail").FindAllInChildren<Engine::Label>()) {
    // Equal sizes mean that no label had to be printed smaller to fit, even with the new values.
    EXPECT_EQ(label->PrintedFontSize(), label->fontSize) << label->text << " looks unlike the others";
  }

  RunFrames(25);  // else it would be a double tap
  TapOn("btn_detail");
  EXPECT_FALSE(IsShown("CharacterStatDetail"));
  // Changed while the panel is hidden, so opening it must bring the values up to date.
  Bound<UnequipEquipmentSignal>()->Dispatch(blade);
  Show();
  EXPECT_EQ(Values("table_offense")[2], before[2]);
}

TEST_F(CharacterStatDetailTest, TheBackKeyFirstPutsItAway) {
  Show();
  Shared<PopupManager>()->ExecuteBack();
  EXPECT_FALSE(IsShown("CharacterStatDetail"));
  EXPECT_TRUE(IsShown("CharacterEquipmentPopup"));
  Shared<PopupManager>()->ExecuteBack();
  EXPECT_TRUE(IsShown("MainScenePopup"));
}

TEST_F(CharacterStatDetailTest, ListsOnlyWhatItemsCanRaise) {
  // Two of these stats go on a weapon and one on a helmet, which gives two rows of offence and one
  // of defence. "Aether" names no item, so it gets no row.
  Shared<ConfigManager>()->Register(ReadConfig<JsonConfig::Model::EquipmentGenerationConfig>(R"({
    "bonusStatTypeAvailables": {
      "1": {"statType": "CriticalChanceScale", "weapon": 1},
      "2": {"statType": "Hp", "helmet": 1},
      "3": {"statType": "Atk", "weapon": 1},
      "4": {"statType": "Aether"}
    }
  })"));
  // Emptied too, so that the rows don't depend on what this preset held.
  Hero()->PresetData(Preset::Pve) = {};
  Show();
  EXPECT_EQ(Values("table_offense").size(), 2);
  EXPECT_EQ(Values("table_defense").size(), 1);
  EXPECT_THAT(Values("table_tactic"), IsEmpty());
}

}  // namespace
