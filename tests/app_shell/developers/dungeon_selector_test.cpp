/*
 * Opens the dungeon selector by its key shortcut during a run and checks what it shows, what it
 * stores and what it hands to the next run. The choices go through the settings store as JSON
 * under CACHE_KEY, which Stored() reads back, so the tests can tell a value that is merely shown
 * from one that is kept. The run entered from here uses a hero of its own, and the one from the
 * profile stays as it was.
 */
#include <gmock/gmock.h>

#include "app_shell/developers/entity_dashboard.h"
#include "app_shell/developers/selector/dungeon_selector_view.h"
#include "foundation/utils.h"
#include "game_data/settings/settings_store.h"
#include "support/run_test.h"

namespace {

using testing::Contains, testing::HasSubstr, testing::StartsWith;

class DungeonSelectorTest : public RunTest {
 protected:
  // From a run, as developers do.
  void Open() {
    *Utils::isTester = true;
    // Both keys stay down until the selector is there, so they are seen together in whichever
    // frame they are read. They are released before the test goes on.
    Engine::Input::Current().Press(Engine::Key::LeftShift);
    Engine::Input::Current().Press(Engine::Key::Q);
    WaitUntil([] { return IsShown("DungeonSelector"); });
    Engine::Input::Current().Release(Engine::Key::LeftShift);
    Engine::Input::Current().Release(Engine::Key::Q);
    RunFrames(5);
  }
  void Type(std::string_view input, std::string_view text) {
    Shown(input).Require<Engine::TextInput>().SetValue(text);
    RunFrames(1);
  }
  // Looks the table up at each call, so no reference to a slot is kept while popups open and
  // close.
  static Engine::SceneObject& Slot(std::size_t index) { return Shown("table_equipment").Child(index); }
  static std::string Stored() { return SettingsStore::GetString(DungeonSelectorView::CACHE_KEY, ""); }
};

// Positions of the slots among the children of table_equipment.
constexpr std::size_t HELMET = 0, WEAPON = 1;

TEST_F(DungeonSelectorTest, EntersARunWithTheChosenHeroAndIsThereAgainAfterIt) {
  Enter();
  const auto profile = Hero();
  Open();
  EXPECT_EQ(Text("lb_level"), "lv1");
  EXPECT_EQ(Stored(), "");
  Type("input_level", "7");
  EXPECT_EQ(Text("lb_level"), "lv7");
  EXPECT_EQ(Stored(), "") << "kept with the next choice that is";
  // Choosing a node writes all choices at once, so the level typed earlier is stored along with
  // it: level 7, node 2.
  Shown("input_node").Require<Engine::DropDown>().SetValue("2");
  EXPECT_EQ(Stored(), R"({"groupId":1,"subId":1,"level":7,"map":4,"node":2,"EquipmentCollectDatas":{}})");

  TapOn("btn_enter");
  WaitForRun();
  EXPECT_EQ(Shared<DungeonId>()->NodeId(), 2);
  EXPECT_EQ(Hero()->GetLevel(), 7);
  // The chosen level belongs to another hero object. The one fetched before the selector opened is
  // still at level 1.
  EXPECT_NE(Hero(), profile);
  EXPECT_EQ(profile->GetLevel(), 1);
  auto& dashboard = Shown("Logic").Add<Utils::EntityDashboard>();
  RunFrames(1);
  EXPECT_TRUE(dashboard.li);

  TapOn("btn_pause");
  WaitUntil([] { return IsShown("PausePopup"); });
  RunFrames(2);
  TapOn("btn_exit");
  WaitUntil([] { return IsShown("DungeonSelector"); });
  RunFrames(2);
  EXPECT_EQ(Text("lb_level"), "lv7");
}

TEST_F(DungeonSelectorTest, RollsEnhancesAndRemovesItems) {
  Enter();
  Open();
  const auto roll = [&](std::size_t slot) {
    TapOn(*Slot(slot).FindChild("btn_plus"));
    TapOn("btn_ok");
  };
  const auto enhanceLevel = [&](std::size_t slot) { return Text(*Slot(slot).FindChild("lb_enhanceLevel")); };
  roll(HELMET);
  roll(WEAPON);
  TapOn(Slot(HELMET));
  TapOn("btn_close");
  TapOn(Slot(WEAPON));
  TapOn("ButtonWithLabel");
  EXPECT_EQ(enhanceLevel(WEAPON), "+1");
  EXPECT_EQ(enhanceLevel(HELMET), "");
  // The limit of 100 taps ends the loop even if the button never goes away, and the check after it
  // then fails.
  for (int step = 0; step < 100 && IsShown("ButtonWithLabel"); ++step) TapOn("ButtonWithLabel");
  EXPECT_FALSE(IsShown("ButtonWithLabel")) << "there is a highest level";
  TapOn("btn_close");

  // A slot that was emptied keeps its key with null as the value, and the weapon beside it is
  // untouched.
  TapOn(*Slot(HELMET).FindChild("btn_minus"));
  EXPECT_THAT(Stored(), HasSubstr(R"("Helmet":null)"));
  EXPECT_THAT(Stored(), HasSubstr(R"("Weapon":{)"));
  TapOn(Slot(HELMET));
  EXPECT_FALSE(IsShown("EquipmentInfoPopup"));
}

TEST_F(DungeonSelectorTest, WhatCantBeReadChangesNothing) {
  // The JSON breaks off in the middle of a value. It has to be stored before the selector opens
  // and reads it.
  SettingsStore::SetString(DungeonSelectorView::CACHE_KEY, R"({"level": )");
  Enter();
  Open();
  EXPECT_EQ(Text("lb_level"), "lv1");
  EXPECT_THAT(TakeLog(), Contains(StartsWith("error")));

  // Group 99 with an empty sub id names no character, so the level typed after it has no hero to
  // apply to and the old text stays.
  Type("input_groupId", "99");
  Type("input_subId", "");
  Type("input_level", "7");
  EXPECT_EQ(Text("lb_level"), "lv1") << "there is no such character";
}

}  // namespace
