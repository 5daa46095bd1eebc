/*
 * Declares the environment that skills act through when they look for others, read the map or move
 * the camera. It keeps the injected dependencies for its whole life and answers most calls from
 * them directly. Slow motion is the exception: it is passed on to a member that works on the game
 * loop. The getters for cameras and map colliders dereference their references, so these must stay
 * alive while the environment is in use.
 */
#pragma once

#include <optional>

#include "engine/camera/camera.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "skills/binding/slow_motion.h"
#include "skills/environment.h"

class GameLoop;
class PromiseWorld;

namespace Skills {

// The environment of a run: its world, its map and its cameras.
class DefaultEnvironment final : public Environment {
 public:
  struct Dependencies {
    Engine::Ref<Engine::Camera> camera;       // with a CameraController
    Engine::Ref<Engine::SceneObject> uiRoot;  // the camera of the interface
    PromiseWorld& promiseWorld;               // outlives the environment
    ::CharacterId characterToControl;
    // Empty in a run without a boss; IsBoss then answers false for every id.
    std::optional<::CharacterId> bossCharId;
    std::weak_ptr<GameLoop> gameLoop;  // slows down with the game
    Engine::Ref<MapColliderBoundariesConfig> mapColliders;
  };
  explicit DefaultEnvironment(Dependencies dependencies);  // fails without its cameras

  std::vector<Character*> FindNearbyCharacters(const Character& subject, const glm::vec3& relativePosition,
                                               float distance, Filters filter) const override;
  // Measures from pivotPosition plus relativePosition, in x and y. The subject's own position
  // plays no part here; the subject serves the filters.
  std::vector<Character*> FindNearbyCharacters(const Character& subject, const glm::vec3& pivotPosition,
                                               const glm::vec3& relativePosition, float distance,
                                               Filters filter) const override;
  const ::CharacterId& CharacterToControl() const override { return with.characterToControl; }
  bool IsBoss(int entityId) const override;

  float MostLeftOfMap() const override;
  float MostRightOfMap() const override;
  glm::vec2 MostLeftAndMostRightOfCurrentStage() const override;
  // Throws if none of the four map boundaries bears the name.
  glm::vec2 GetPositionOnMap(const std::string& name) const override;
  MapColliderBoundariesConfig& MapColliders() const override { return *with.mapColliders; }

  Engine::Camera& GetCamera() const override { return *with.camera; }
  Engine::SceneObject& GetUICamera() const override { return *with.uiRoot; }
  void ShakeCamera(const CameraShake& shake) override;
  void FadeCamera(float duration, const Engine::Color& color, const Engine::Curve& alphaCurve) override;
  // The returned object marks the point zoomed at and is destroyed when the camera leaves it, so
  // test the reference before later use.
  Engine::Ref<Engine::SceneObject> PerformCameraCinematicZoom(const glm::vec2& position, float easeDuration,
                                                              float holdDuration, float zoomLevel) override;
  void PerformCameraSlowMotion(float timeScale, float duration) override {
    slowMotion.Perform(timeScale, duration);
  }

  Engine::SceneObject& InstantiateSceneObject(const Engine::Template& original) override;

 private:
  template <class Part>
  Part& CameraPart() const;
  Engine::SceneObject& FadePanel() const;

  Dependencies with;
  // Built from the game loop in the member above, so it has to stay declared after it: members are
  // initialised in the order of declaration.
  SlowMotion slowMotion;
};

}  // namespace Skills
