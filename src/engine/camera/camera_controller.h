#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/camera/camera.h"
#include "engine/scene/scene_object.h"

namespace Engine {

// A picture that the camera may take.
struct CameraView {
  glm::vec2 middle{0, 0};      // on the plane z = 0, where the game is played
  float zoom = 1;              // the camera's
  glm::quat turn{1, 0, 0, 0};  // about the middle
};

// What the camera follows. Its fields may change at any time.
struct CameraTarget {
  Ref<SceneObject> object;
  glm::vec2 influence{1, 1};  // its weight among the targets, across and upright
  glm::vec2 offset{0, 0};
};

// Moves the camera on its object so that its targets stay in the picture, in the late update and on scaled
// time. What else the camera can do are parts that may be added beside it at any time: CameraBoundaries,
// CameraShaker and CameraCinematics. None of them, nor a target, ever brings into the picture what lies
// beyond the boundaries.
class CameraController final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.CameraController";

  glm::vec2 offset{0, 0};            // of the picture's middle from the targets'
  glm::vec2 smoothness{0.1f, 0.1f};  // seconds by which it lags behind, across and upright
  float headroom = 0;                // how far the targets can rise before it follows them up

  // Targets, in the order in which they were added. The blend is the time in which one gains or loses its
  // influence. One whose object is gone drops out by itself.
  std::shared_ptr<CameraTarget> AddTarget(SceneObject& targetObject, const glm::vec2& influence = {1, 1},
                                          float blend = 0, const glm::vec2& targetOffset = {0, 0});
  void RemoveTarget(const std::shared_ptr<CameraTarget>& target, float blend = 0);
  void RemoveAllTargets() { targets.clear(); }
  std::shared_ptr<CameraTarget> FirstTarget() const;  // none when there is none
  void CutToTargets() { isCut = true; }               // instead of going there, in its next late update

  // For its parts.
  const CameraView& View() const { return view; }  // the last one, before it was shaken
  CameraView Bounded(CameraView wished) const;     // the nearest one within the boundaries
  void Reframe();                                  // after the boundaries have changed

  void Fields(FieldList& fields) override;
  void OnEnabled() override;
  void LateUpdate() override;

 private:
  struct Followed {
    std::shared_ptr<CameraTarget> target;
    float blend;
    float presence = 0;  // the part of its influence that counts now
    bool isLeaving = false;
  };

  void BlendTargets(float seconds);
  void Follow(float seconds);
  void Show(const CameraView& wished);
  float HalfWidth(const glm::quat& turn) const;
  template <class Part>
  Part* RunningPart() const;

  std::vector<Followed> targets;
  glm::vec2 followed{0, 0};  // where the targets alone would have the middle
  bool isCut = false;
  CameraView view;
  CameraView shown;
  Ref<Camera> camera;
};

}  // namespace Engine
