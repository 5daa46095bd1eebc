#pragma once

#include <string_view>
#include <vector>

#include "engine/rendering/renderer.h"

namespace Engine {

// The arc that a blade leaves in the air: as broad as the blade where it is now, a point at its end.
class WeaponTrail final : public Renderer {
 public:
  static constexpr std::string_view TypeName = "Engine.WeaponTrail";

  // The blade, in the object's space.
  glm::vec3 hilt{0};
  glm::vec3 tip{0, 1, 0};
  float length = 0.15f;  // how many seconds the arc reaches back
  Color color = Color::WHITE;

  // From the stop on the arc stays where it is and fades away.
  float fadeOutDuration = 0.3f;
  void StopSmoothly() { isStopped = true; }

  void Draw(Drawing& drawing) const override;

  void Fields(FieldList& fields) override;
  void OnEnabled() override;
  void LateUpdate() override;

 private:
  struct Place {
    glm::vec3 hilt;
    glm::vec3 tip;
    float age;
  };
  std::vector<Place> places;  // the oldest first
  bool isStopped = false;
  float sinceStop = 0;
};

}  // namespace Engine
