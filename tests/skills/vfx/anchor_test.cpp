/*
 * Checks that an anchor brings its attachment into the scene, keeps it at an offset from its
 * object with its up direction along the given axis, and removes it together with the object.
 */
#include "skills/vfx/anchor.h"

#include "app_shell/start_game.h"
#include "engine/scene/scene_manager.h"
#include "engine/scene/template.h"
#include "support/application_test.h"

namespace {

class AnchorTest : public ApplicationTest {};

TEST_F(AnchorTest, TheCopyStaysWithItsObjectAndGoesWithIt) {
  DefineGame();
  const auto figure = Engine::Template::Read(R"({
    "name": "Figure",
    "components": {
      "Anchor": { "attachment": "Banner", "enable": true, "offset": [0, 2, 0], "axis": [1, 0, 0] }
    },
    "children": [{ "name": "Banner", "active": false }]
  })");
  Engine::SceneObject& object = Engine::Instantiate(figure->Root());
  RunFrames(1);
  // A reference that turns false once its object is gone, which the last check relies on.
  const Engine::Ref<Engine::SceneObject> banner = Engine::SceneManager::Current().FindObject("Banner");
  ASSERT_TRUE(banner);

  object.transform.SetPosition({5, 0, 0});
  RunFrames(1);
  // The object at (5, 0, 0) plus the offset (0, 2, 0).
  EXPECT_LT(glm::distance(banner->transform.Position(), glm::vec3(5, 2, 0)), 1e-4f);
  EXPECT_LT(glm::distance(banner->transform.Up(), glm::vec3(1, 0, 0)), 1e-4f);

  Engine::Destroy(object);
  RunFrames(2);
  EXPECT_FALSE(banner);
}

}  // namespace
