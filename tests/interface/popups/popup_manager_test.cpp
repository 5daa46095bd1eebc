/*
 * Drives a popup manager with five bare popups and checks which are shown, which are hidden and
 * where the way back leads. The fixture registers three of them as full-screen and ties two
 * signals to them: going back dispatches such a signal, and its listener brings the earlier screen
 * back. Tests show popups through Show, then compare the names that Shown and Hidden give.
 */
#include "interface/popups/popup_manager.h"

#include <gmock/gmock.h>

#include "engine/ui/add_child.h"
#include "engine/ui/panel.h"
#include "interface/interface_scene_test.h"
#include "interface/popups/confirm_popup.h"
#include "interface/popups/tooltip_popup.h"

namespace {

using testing::ElementsAre;

struct TestPopup : PopupWith<EmptyShowPopupParameter> {
  bool EnableBack() const override { return answersBack; }
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) override {}

  bool answersBack = true;
};

struct Menu final : TestPopup {};
struct Map final : TestPopup {};
struct Gear final : TestPopup {};
struct Notice final : TestPopup {};
struct OtherNotice final : TestPopup {};

struct ShowMenuSignal : Engine::Signal<> {};
struct ReShowMapSignal : Engine::Signal<> {};

// A menu that leads to a map and to the gear, which the map leads to as well.
class PopupManagerTest : public InterfaceSceneTest {
 protected:
  PopupManagerTest() {
    popupManager->AddFullScreen<Menu>();
    popupManager->AddFullScreen<Map>();
    popupManager->AddFullScreen<Gear>();
    // From the map, back leads to the menu. The gear has two ways: to the menu by default, and to
    // the map if it was opened from there.
    popupManager->AddAutoBack<Map, ShowMenuSignal>();
    popupManager->AddAutoBack<Gear, ShowMenuSignal>();
    popupManager->AddBack<Gear, Map, ReShowMapSignal>();
    // Make has hidden the popups before this body runs, since members are initialised first, so
    // those hides aren't recorded.
    popupManager->onHidePopup.Subscribe(
        [this](const AbsPopup& popup, bool) { hidden.push_back(popup.Object().name); });

    auto& binder = context->injectionBinder;
    binder.BindSingleton<ShowMenuSignal>();
    binder.BindSingleton<ReShowMapSignal>();
    binder.Get<ShowMenuSignal>()->AddListener([this] { Show(menu); });
    // The map is merely switched on again, not shown through ShowPopup, and the manager must still
    // count it as shown.
    binder.Get<ReShowMapSignal>()->AddListener([this] { map.Object().SetActive(true); });
  }

  // Runs while `hidden` still exists, as members are destroyed after this body; the subscribed
  // callback writes to it when a popup hides.
  ~PopupManagerTest() override { End(); }  // which hides the popups

  template <class T>
  T& Make(std::string name) {
    Engine::SceneObject& object =
        Engine::AddChild(CameraUtils::GetCamera(CameraGroup::UI_1), std::move(name));
    object.Add<Engine::Panel>();
    T& popup = object.Add<T>();
    popup.Hide();
    return popup;
  }
  static void Show(TestPopup& popup) { popup.ShowPopup(std::make_shared<EmptyShowPopupParameter>()); }

  std::vector<std::string> Shown() {
    std::vector<std::string> names;
    // The search passes over what is inactive and yields tree order, which is the order in which
    // the members below are made, not the order of showing.
    for (const TestPopup* const popup : context->Root().FindAllInChildren<TestPopup>()) {
      names.push_back(popup->Object().name);
    }
    return names;
  }
  std::vector<std::string> Hidden() { return std::exchange(hidden, {}); }

  Menu& menu = Make<Menu>("menu");
  Map& map = Make<Map>("map");
  Gear& gear = Make<Gear>("gear");
  Notice& notice = Make<Notice>("notice");
  OtherNotice& otherNotice = Make<OtherNotice>("other notice");

 private:
  std::vector<std::string> hidden;
};

TEST_F(PopupManagerTest, BackLeadsToTheScreenFromWhichOneCame) {
  Show(menu);
  Show(gear);
  gear.BackPopup();
  EXPECT_THAT(Shown(), ElementsAre("menu"));

  Show(map);
  // On the second trip the map has come back by its signal, not by Show, and the way to it must
  // still be known. That it hides before the gear opens mustn't lose the way either.
  for (int trip = 1; trip <= 2; ++trip) {
    map.Hide();
    Show(gear);
    gear.BackPopup();
    EXPECT_THAT(Shown(), ElementsAre("map")) << "on trip " << trip;
  }
  map.BackPopup();
  EXPECT_THAT(Shown(), ElementsAre("menu"));
  menu.BackPopup();
  EXPECT_THAT(Shown(), ElementsAre());
}

TEST_F(PopupManagerTest, TheWayBackIsForgottenWhenAScreenIsDestroyedOrOpenedAnew) {
  Show(map);
  Show(gear);
  Show(menu);
  // Opened from the menu this time, so the older way from the map no longer counts.
  Show(gear);
  gear.BackPopup();
  EXPECT_THAT(Shown(), ElementsAre("menu"));

  Show(map);
  // Destroying a popup that isn't even shown is enough: the gear, opened from the map afterwards,
  // goes back to its default, the menu.
  Engine::DestroyImmediate(notice.Object());
  Show(gear);
  gear.BackPopup();
  EXPECT_THAT(Shown(), ElementsAre("menu"));
}

TEST_F(PopupManagerTest, AFullScreenPopupHidesAllOthersNewestFirst) {
  Show(menu);
  Show(notice);
  Show(otherNotice);
  // Showing it again makes it the newest, so it is the first to be hidden by the map.
  Show(notice);
  EXPECT_THAT(Shown(), ElementsAre("menu", "notice", "other notice"));
  Show(map);
  EXPECT_THAT(Shown(), ElementsAre("map"));
  EXPECT_THAT(Hidden(), ElementsAre("notice", "other notice", "menu"));

  Show(map);
  EXPECT_THAT(Shown(), ElementsAre("map")) << "its own hand-over doesn't hide it";
  EXPECT_TRUE(popupManager->IsShowPopup<Map>());
  EXPECT_FALSE(popupManager->IsShowPopup<Notice>());
  map.Hide();
  EXPECT_FALSE(popupManager->HasPopupShow());
}

TEST_F(PopupManagerTest, TheListBearsDestroyedPopupsAndPopupsThatTakeOthersAlong) {
  // Shown where nobody can see it, it never hears that it is hidden.
  Engine::SceneObject& closed = Engine::NewObject("closed", &CameraUtils::GetCamera(CameraGroup::UI_1));
  Show(notice);
  closed.SetActive(false);
  notice.Object().SetParent(&closed);
  // Puts it on the list although its parent is inactive; destroying the parent then takes it away
  // without a hide.
  Show(notice);
  Engine::DestroyImmediate(closed);

  Show(menu);
  popupManager->onHidePopup.Subscribe([&](const AbsPopup& popup, bool) {
    // Destroys an entry that is still to be hidden: the map hides the newest first, so the menu's
    // turn comes after this callback.
    if (&popup == &otherNotice) Engine::DestroyImmediate(menu.Object());
  });
  Show(otherNotice);
  Show(map);
  EXPECT_THAT(Shown(), ElementsAre("map"));
}

TEST_F(PopupManagerTest, TheBackKeyIsForThePopupShownLast) {
  popupManager->ExecuteBack();
  Show(menu);
  Show(map);
  Show(notice);
  EXPECT_TRUE(popupManager->IsLastestPopup(notice));
  EXPECT_FALSE(popupManager->IsLastestPopup(map));
  popupManager->ExecuteBack();
  EXPECT_THAT(Shown(), ElementsAre("map"));
  popupManager->ExecuteBack();
  EXPECT_THAT(Shown(), ElementsAre("menu"));
  menu.answersBack = false;
  popupManager->ExecuteBack();
  EXPECT_THAT(Shown(), ElementsAre("menu"));
}

TEST_F(PopupManagerTest, TheBackKeyAlsoLeavesAScreenToWhichBackHasLed) {
  Show(map);
  Show(gear);
  popupManager->ExecuteBack();
  EXPECT_THAT(Shown(), ElementsAre("map"));
  Show(notice);
  popupManager->ExecuteBack();
  EXPECT_THAT(Shown(), ElementsAre("map"));
  popupManager->ExecuteBack();
  EXPECT_THAT(Shown(), ElementsAre("menu"));

  menu.Hide();
  popupManager->ExecuteBack();
  EXPECT_THAT(Shown(), ElementsAre()) << "what is hidden hears nothing";
}

TEST_F(PopupManagerTest, WhatIsShownLastLiesOnTop) {
  const auto depth = [](const TestPopup& popup) { return popup.Object().Require<Engine::Panel>().depth; };
  Engine::Panel& inner = Engine::AddChild(notice.Object(), "inner").Add<Engine::Panel>();
  Show(menu);
  RunFrames(2);
  Show(notice);
  RunFrames(2);
  Show(otherNotice);
  RunFrames(2);
  EXPECT_LT(depth(menu), depth(notice));
  // Panels inside a popup move with it, one above its own, and a later popup has to clear these
  // too.
  EXPECT_EQ(inner.depth, depth(notice) + 1);
  EXPECT_LT(inner.depth, depth(otherNotice));

  notice.Hide();
  Show(notice);
  RunFrames(2);
  EXPECT_LT(depth(otherNotice), depth(notice));
  Show(otherNotice);
  RunFrames(2);
  EXPECT_LT(depth(notice), depth(otherNotice)) << "also when it was shown already";
}

}  // namespace
