/*
 * Checks that interface cameras are made from the shipped templates and belong to the latest
 * context. Starting a scene records its context in the shared global data, and ending it removes
 * the record, so a lookup by group finds the camera of the scene now running. The order of drawing
 * depends on the group, not on the order of creation.
 */
#include "foundation/scene/camera_utils.h"

#include "engine/context/context_fixture.h"
#include "engine/scene/layers.h"
#include "engine/ui/add_child.h"
#include "engine/ui/layout/widget_list.h"
#include "interface/scenes/global_data.h"

namespace {

// With the cameras that the game is shipped with.
struct CameraUtilsTest : ContextTest {
  CameraUtilsTest() {
    std::filesystem::create_directories(assets / "UIPrefabs");
    // Copies the real templates into the test's own asset folder, so a change to the shipped
    // cameras shows up here.
    std::filesystem::copy(std::filesystem::path(ASSETS_FOLDER) / "UIPrefabs/Camera",
                          assets / "UIPrefabs/Camera", std::filesystem::copy_options::recursive);
    Engine::Layers::Current().Define({"UI_1", "UI_2"});
    // Bound across contexts, so the same record serves every scene that a test starts.
    Engine::InjectionBinder::CrossContext().Bind(globalData);
  }

  Engine::Context& StartScene() {
    // A context may outlive the test's own members.
    return StartContext(
        {[data = globalData](Engine::Context& context) { data->AddLastestContext(context); }, nullptr,
         [data = globalData](Engine::Context& context) { data->RemoveLastestContext(context); }});
  }

  const std::shared_ptr<GlobalData> globalData = std::make_shared<GlobalData>();
};

TEST_F(CameraUtilsTest, BelongToTheLatestContext) {
  const Engine::Context& title = StartScene();
  const Engine::SceneObject& ofTitle = CameraUtils::GetCamera(CameraGroup::UI_1);
  EXPECT_EQ(ofTitle.Parent(), &title.Root());
  // The second request returns the same camera instead of making another.
  EXPECT_EQ(&CameraUtils::GetCamera(CameraGroup::UI_1), &ofTitle);

  // Ending the title removes its context from the global data before the next scene adds its own.
  End(title);
  const Engine::Context& main = StartScene();
  EXPECT_EQ(CameraUtils::GetCamera(CameraGroup::UI_1).Parent(), &main.Root());
}

TEST_F(CameraUtilsTest, TheSecondDrawsOverTheFirst) {
  StartScene();
  const auto addTo = [](CameraGroup group) {
    return &Engine::AddChild(CameraUtils::GetCamera(group), "view").Add<Engine::Widget>();
  };
  // Elements in braces are evaluated from left to right, so the UI_2 camera is created first and
  // must still draw last.
  const std::vector<const Engine::Widget*> views{addTo(CameraGroup::UI_2), addTo(CameraGroup::UI_1)};
  EXPECT_EQ(Engine::WidgetList::Current().InDrawingOrder(), std::vector({views[1], views[0]}));
}

TEST_F(CameraUtilsTest, NoOtherGroupHasATemplate) {
  EXPECT_EQ(CameraUtils::GetCameraPath(CameraGroup::None), "Undifined None");
  // A value without a name is shown by its number.
  EXPECT_EQ(CameraUtils::GetCameraPath(static_cast<CameraGroup>(7)), "Undifined 7");
  // With a scene running, the throw below cannot come from a missing context.
  StartScene();
  EXPECT_THROW(CameraUtils::GetCamera(CameraGroup::None), Engine::Exception);
}

}  // namespace
