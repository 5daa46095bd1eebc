#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/camera/camera.h"
#include "engine/math/color.h"
#include "engine/rendering/mesh_renderer.h"
#include "engine/ui/widget.h"

// Small things that scenes and templates attach to their objects.

// Turns about the upright axis to the main camera.
class RotateToFaceCamera final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "RotateToFaceCamera";

  enum class Dir { Front, Back };
  Dir face = Dir::Front;  // the side that the camera sees

  void Fields(Engine::FieldList& fields) override;
  void Update() override;

 private:
  Engine::Ref<Engine::Camera> camera;
};

// Holds one rotation in the world, whatever its parents do.
class RotationKeeper final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "RotationKeeper";

  glm::vec3 rotation{0, 0, 0};  // radians

  void Fields(Engine::FieldList& fields) override;
  void LateUpdate() override;
};

// Stays where another object is.
class WorldPositionDisplay final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "WorldPositionDisplay";

  Engine::Ref<Engine::SceneObject> target;

  // For a tool that shows the place. The game shows nothing.
  Engine::Ref<Engine::Camera> camera;  // the main one
  glm::vec3 worldPosition{0, 0, 0};
  bool enableHandle = false;
  Engine::Color color = Engine::Color::WHITE;

  void Fields(Engine::FieldList& fields) override;
  void Update() override;
  void LateUpdate() override;
};

// Axes for a tool that shows them on the object. The game does nothing with them.
class RotationDisplay final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "RotationDisplay";

  struct Axis {
    std::string name;
    glm::vec3 value{1, 1, 1};
    Engine::Color color = Engine::Color::WHITE;
    bool dragMode = false;

    void Members(Engine::MemberList& members);
  };
  bool showBaseAxes = false;
  std::vector<Axis> axes;

  void Fields(Engine::FieldList& fields) override;
};

// Says what the mesh on its object is drawn over.
class SortingLayerHelper final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "SortingLayerHelper";

  std::string sortingLayer = "Default";
  int orderInLayer = 0;

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
};

// Lets a background cover the whole screen: on a wide one its height follows its width, else the other way.
class BackGroundAutoResize final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "BackGroundAutoResize";

  Engine::Ref<Engine::Widget> widget;

  void ExecuteScale();

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override { ExecuteScale(); }
};
