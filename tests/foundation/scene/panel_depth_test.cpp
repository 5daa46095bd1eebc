/*
 * Checks how a popup's depth is chosen so that it covers the other panels. The highest depth among
 * those that count decides the popup's own, and the panels inside it are numbered on from there.
 * The fixture's root and camera share a layer setup that the search depends on.
 */
#include "foundation/scene/panel_depth.h"

#include "engine/scene/layers.h"
#include "engine/ui/add_child.h"
#include "support/application_test.h"

namespace {

struct PanelDepthTest : ApplicationTest {
  PanelDepthTest() {
    Engine::Layers::Current().Define({"UI_1"});
    root.SetLayer(1);
  }

  static Engine::Panel& Add(Engine::SceneObject& parent, int depth) {
    Engine::Panel& panel = Engine::AddChild(parent, "panel").Add<Engine::Panel>();
    panel.depth = depth;
    return panel;
  }
  Engine::Camera& AddCamera() {
    Engine::Camera& camera = Engine::AddChild(root, "camera").Add<Engine::Camera>();
    camera.layers = {"UI_1"};
    return camera;
  }

  Engine::SceneObject& root = Engine::NewObject("UI");
};

TEST_F(PanelDepthTest, APopupComesOverAllOthersWithItsInnerPanels) {
  Engine::Camera& camera = AddCamera();
  Engine::Panel& popup = Add(camera.Object(), 500);
  Engine::Panel& inner = Add(popup.Object(), 600);
  Engine::Panel& hiddenInner = Add(popup.Object(), 0);
  hiddenInner.Object().SetActive(false);
  const auto depths = [&] { return std::vector{popup.depth, inner.depth, hiddenInner.depth}; };

  Utils::ShowPanelWithNextDepth(&popup);
  // The old depths 500, 600 and 0 are all replaced, and the inactive inner panel is numbered too.
  EXPECT_EQ(depths(), (std::vector{29, 30, 31})) << "its own depths don't count";

  Add(root, 0);
  Add(camera.Object(), 5);
  Add(root, 12).Object().tag = "GodLayer";
  Add(root, 40).Object().SetActive(false);
  Utils::ShowPanelWithNextDepth(&popup);
  // 35 is 30 above the panel at 5. The one tagged GodLayer at 12 and the inactive one at 40 are
  // passed over.
  EXPECT_EQ(depths(), (std::vector{35, 36, 37}));

  // As while a boss is introduced.
  camera.SwitchOn(false);
  Utils::ShowPanelWithNextDepth(&popup);
  // Unchanged by a second call, so the popup is not stacked over its own earlier 35.
  EXPECT_EQ(popup.depth, 35);
}

TEST_F(PanelDepthTest, WithoutACameraThereIsNothingToBeOver) {
  Engine::Panel& popup = Add(root, 0);
  Utils::ShowPanelWithNextDepth(&popup);
  EXPECT_EQ(popup.depth, 10);
  // A null panel is accepted and nothing happens.
  Utils::ShowPanelWithNextDepth(nullptr);

  AddCamera();
  Utils::ShowPanelWithNextDepth(&popup);
  EXPECT_EQ(popup.depth, 29) << "a camera that comes later is found";
}

}  // namespace
