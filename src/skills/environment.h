#pragma once

#include <glm/glm.hpp>
#include <string>
#include <vector>

#include "engine/math/color.h"
#include "engine/math/curve.h"
#include "engine/scene/scene_object.h"
#include "foundation/identifiers/character_id.h"
#include "foundation/text/enum_names.h"

class MapColliderBoundariesConfig;

namespace Engine {
class Camera;
class Template;
}  // namespace Engine

namespace Skills {

class Character;

enum class FindingFilter { ExcludeMe, ExcludeAllies, ExcludeEnemies, ExcludeDead };

struct CameraShake {
  glm::vec2 strength{0, 0};
  float duration = 0;
  int vibrato = 0;
  float smoothness = 0;
  float randomness = 0;
  bool useRandomInitialAngel = false;
  glm::vec3 rotation{0, 0, 0};
};

// The one window through which skills, their elements, modifiers and damage reach the world outside a single
// character. A run has one; it outlives all fighters. Times are in seconds.
class Environment {
 public:
  virtual ~Environment() = default;

  // Characters, in the world's order: the first one found needn't be the nearest. The dead are found too.
  using Filters = std::vector<FindingFilter>;
  virtual std::vector<Character*> FindNearbyCharacters(const Character& subject,
                                                       const glm::vec3& relativePosition, float distance,
                                                       Filters filter) const = 0;
  virtual std::vector<Character*> FindNearbyCharacters(const Character& subject,
                                                       const glm::vec3& pivotPosition,
                                                       const glm::vec3& relativePosition, float distance,
                                                       Filters filter) const = 0;
  // The enemy that a fighter means, if any: the first one, or whom its finishing move is named after.
  Character* FindEnemy(const Character& of) const;
  Character* FindEnemyDeadOrAlive(const Character& of) const;
  virtual const ::CharacterId& CharacterToControl() const = 0;
  virtual bool IsBoss(int entityId) const = 0;

  // The map.
  virtual float MostLeftOfMap() const = 0;
  virtual float MostRightOfMap() const = 0;
  virtual glm::vec2 MostLeftAndMostRightOfCurrentStage() const = 0;
  virtual glm::vec2 GetPositionOnMap(const std::string& name) const = 0;  // fails for an unknown name
  virtual MapColliderBoundariesConfig& MapColliders() const = 0;

  // Cameras.
  virtual Engine::Camera& GetCamera() const = 0;
  virtual Engine::SceneObject& GetUICamera() const = 0;
  virtual void ShakeCamera(const CameraShake& shake) = 0;
  virtual void FadeCamera(float duration, const Engine::Color& color, const Engine::Curve& alphaCurve) = 0;
  // Gives the object that the camera looks at. It may be moved meanwhile, and goes when the camera leaves it.
  virtual Engine::Ref<Engine::SceneObject> PerformCameraCinematicZoom(const glm::vec2& position,
                                                                      float easeDuration, float holdDuration,
                                                                      float zoomLevel) = 0;
  virtual void PerformCameraSlowMotion(float timeScale, float duration) = 0;  // of real time

  // A copy where the template stands, without a parent.
  virtual Engine::SceneObject& InstantiateSceneObject(const Engine::Template& original) = 0;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::FindingFilter, std::string_view> ENUM_NAMES<Skills::FindingFilter>[] = {
    {Skills::FindingFilter::ExcludeMe, "ExcludeMe"},
    {Skills::FindingFilter::ExcludeAllies, "ExcludeAllies"},
    {Skills::FindingFilter::ExcludeEnemies, "ExcludeEnemies"},
    {Skills::FindingFilter::ExcludeDead, "ExcludeDead"},
};
