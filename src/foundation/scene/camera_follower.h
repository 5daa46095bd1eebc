#pragma once

#include <array>
#include <string_view>

#include "engine/camera/camera.h"
#include "engine/scene/template.h"

// A background that follows the main camera, a little slower than it moves and never up or down. With tiles
// it has no end.
class CameraFollower final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "CameraFollower";

  glm::vec3 offset{0, 0, 0};  // from the camera; may change at any time
  // 1 keeps up with the camera. Tiles move by it on top of what their object does, and so keep up at 0.5.
  float rate = 0.9f;

  bool infiniteScrolling = false;
  std::shared_ptr<Engine::Template> tilePrefab;
  float tileWidth = AS_WIDE_AS_THE_VIEW;
  static constexpr float AS_WIDE_AS_THE_VIEW = -1;

  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;
  void LateUpdate() override;

 private:
  glm::vec3 ViewCorner(const glm::vec2& corner) const;
  void MakeTiles();
  void MoveTiles(const glm::vec3& shift);

  Engine::Ref<Engine::Camera> camera;
  std::array<Engine::Ref<Engine::SceneObject>, 3> tiles;
  glm::vec3 lastPositionOfCamera{0, 0, 0};
  glm::vec3 cachedOffset{0, 0, 0};
};
