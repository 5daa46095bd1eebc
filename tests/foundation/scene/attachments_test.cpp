/*
 * Checks small components that tie an object to something else: the main camera, a fixed rotation,
 * a target's position, a mesh's sorting or the screen's shape. Most tests set up the partner, run
 * a frame and look at the transform. The sorting test needs no frame, and the background test
 * calls the scaling itself.
 */
#include "foundation/scene/attachments.h"

#include "engine/scene/component_names.h"
#include "engine/scene/template.h"
#include "support/application_test.h"

namespace {

struct SceneComponentsTest : ApplicationTest {
  static void ExpectForward(const Engine::SceneObject& object, const glm::vec3& direction) {
    // Allows for rounding, as the directions come from rotations.
    EXPECT_LT(glm::distance(object.transform.Forward(), direction), 1e-5f);
  }

  Engine::SceneObject& object = Engine::NewObject("Object");
};

TEST_F(SceneComponentsTest, FacesTheCameraAndItsSuccessor) {
  const auto addCamera = [](const glm::vec3& position) -> Engine::SceneObject& {
    Engine::SceneObject& eye = Engine::NewObject("Camera");
    eye.tag = "MainCamera";
    eye.transform.SetLocalPosition(position);
    eye.Add<Engine::Camera>();
    return eye;
  };
  Engine::SceneObject& first = addCamera({5, 7, 0});
  RotateToFaceCamera& gate = object.Add<RotateToFaceCamera>();
  RunFrames(1);
  // The camera is at height 7, but the object turns level: the y difference is ignored.
  ExpectForward(object, {1, 0, 0});
  gate.face = RotateToFaceCamera::Dir::Back;
  RunFrames(1);
  ExpectForward(object, {-1, 0, 0});

  // The first camera must be gone before the next is added, so that the component has to look for
  // its successor.
  Engine::DestroyImmediate(first);
  addCamera({0, 0, -10});
  RunFrames(1);
  // The face is still Back, so forward points away from the camera at z -10.
  ExpectForward(object, {0, 0, 1});
}

TEST_F(SceneComponentsTest, KeepsItsRotationInRadians) {
  Engine::SceneObject& child = Engine::NewObject("Child", &object);
  // About pi: a half turn in radians, which takes forward from +z to -z. Read as degrees it would
  // hardly turn at all.
  child.Add<RotationKeeper>().rotation = {0, 3.14159f, 0};
  object.transform.SetLocalRotation(glm::angleAxis(1.0f, glm::vec3(0, 1, 0)));
  RunFrames(1);
  // The parent's turn of one radian does not show, so the rotation is kept in world space.
  ExpectForward(child, {0, 0, -1});
}

TEST_F(SceneComponentsTest, StaysWhereItsTargetIs) {
  Engine::SceneObject& target = Engine::NewObject("Target");
  target.transform.SetLocalPosition({1, 2, 3});
  object.Add<WorldPositionDisplay>().target = target;
  RunFrames(1);
  EXPECT_EQ(object.transform.Position(), glm::vec3(1, 2, 3));
  Engine::DestroyImmediate(target);
  RunFrames(1);
  // Once its target is destroyed, the object stays at the last position.
  EXPECT_EQ(object.transform.Position(), glm::vec3(1, 2, 3));
}

TEST_F(SceneComponentsTest, SortsTheMeshAsItsTemplateSays) {
  Engine::NameComponent<SortingLayerHelper>();
  WriteAsset("Smoke.template", R"({"components": {"Engine.MeshRenderer": {},
      "SortingLayerHelper": {"sortingLayer": "Effects", "orderInLayer": 4}}})");
  const auto smoke = Engine::Resources::Current().Require<Engine::Template>("Smoke");
  const auto& renderer = Engine::Instantiate(smoke->Root()).Require<Engine::MeshRenderer>();
  // The helper has acted by the time Instantiate returns.
  EXPECT_EQ(renderer.sortingLayer, "Effects");
  EXPECT_EQ(renderer.orderInLayer, 4);
}

TEST_F(SceneComponentsTest, ABackgroundFollowsTheLongSideOfAWideScreen) {
  using enum Engine::Widget::AspectSource;
  Engine::Widget& widget = object.Add<Engine::Widget>();
  Engine::SceneObject& fitted = Engine::NewObject("Fitted");
  fitted.SetActive(false);
  BackGroundAutoResize& background = fitted.Add<BackGroundAutoResize>();
  background.widget = widget;
  Engine::Screen::Current().height = 100;
  // 200 by 100 is a ratio of exactly 2 and still follows the height; 201 by 100 is just beyond and
  // follows the width.
  for (const auto& [width, source] : {std::pair(200.0f, Height), std::pair(201.0f, Width)}) {
    Engine::Screen::Current().width = width;
    background.ExecuteScale();
    EXPECT_EQ(widget.aspectSource, source) << width;
  }
}

}  // namespace
