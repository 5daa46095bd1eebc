/*
 * Checks a callback that waits until a view has been registered with its context, and that is
 * dropped if the view goes first.
 */
#include "foundation/scene/misc_extension.h"

#include "engine/context/context_fixture.h"

namespace {

struct PanelView : Engine::View {};

struct WaitForRegistrationTest : ContextTest {
  void WaitFor(Engine::View& view) {
    MiscExtension::WaitUntilFinshRegister(view, [this] { ++calls; });
  }

  int calls = 0;
};

TEST_F(WaitForRegistrationTest, CallsOnceWhenTheViewHasItsContext) {
  Engine::SceneObject& root = NewRoot({});
  PanelView& view = Engine::NewObject("Panel", &root).Add<PanelView>();
  WaitFor(view);
  EXPECT_EQ(calls, 0);
  RunFrames(3);
  EXPECT_EQ(calls, 1);
  // The view is registered by now, so the callback runs inside the call.
  WaitFor(view);
  EXPECT_EQ(calls, 2);
}

TEST_F(WaitForRegistrationTest, GivesUpWithTheView) {
  Engine::SceneObject& panel = Engine::NewObject("Panel", &NewRoot({}));
  WaitFor(panel.Add<PanelView>());
  // The view goes before any frame could register it.
  Engine::DestroyImmediate(panel);
  RunFrames(2);
  EXPECT_EQ(calls, 0);
}

}  // namespace
