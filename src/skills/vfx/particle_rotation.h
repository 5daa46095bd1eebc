#pragma once

#include <optional>
#include <string_view>

#include "engine/effects/particle_system.h"
#include "engine/scene/scene_object.h"
#include "entity_world/movement/direction.h"

// Turns an effect, which is made to face right, the other way. What looks best depends on the effect.
class ParticleRotation final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ParticleRotation";

  enum class FLIP_MODE {
    FLIP,                     // mirrors it
    ROTATION_TRANSFORM,       // turns it half way about its height
    ROTATION_PARTICLE,        // turns only its particles
    ROTATION_WITH_STARTSPEED  // lets its particles fly backwards
  };
  FLIP_MODE mode = FLIP_MODE::FLIP;

  // Flips an effect that is to face left, if it has this component.
  static void Face(const Engine::SceneObject& effect, Direction direction);

  void Flip();
  void ResetFlip() { Reset(mode); }
  void ResetAllFlips();
  void Rotate(const glm::vec2& velocity);  // lets it point that way

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void Reset(FLIP_MODE flipped);
  void FlipAroundFirstChild();
  static Engine::ValueRange& StartRotation(Engine::ParticleSystem& particles);

  // What a reset brings back. That of the particles is what the latest flip found.
  glm::vec3 localScale{1, 1, 1};
  glm::quat localRotation{1, 0, 0, 0};
  std::optional<Engine::ValueRange> startRotation;
  std::optional<Engine::ValueRange> startSpeed;
};
