#pragma once

#include <string_view>
#include <vector>

#include "engine/math/curve.h"
#include "engine/math/gradient.h"
#include "engine/scene/component.h"

namespace Engine {

// A number that is drawn anew for every particle.
struct ValueRange {
  float min = 0;
  float max = 0;

  bool operator==(const ValueRange&) const = default;

  void Members(MemberList& members);
};

// Lets particles fly off, from the start whenever it begins to run. They are drawn by the
// ParticleSystemRenderer beside it.
class ParticleSystem final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.ParticleSystem";

  // How many: at the start at once, then so many a second until the duration is over. A looping one begins
  // again.
  int burst = 0;
  float rate = 0;
  float duration = 1;
  bool loops = false;

  // How each sets out: along the object's right, up to half the spread (in degrees) beside it. It is turned
  // by radians, in the plane or, with hasRotation3D, also about its height.
  ValueRange lifetime{1, 1};
  ValueRange startSpeed{1, 1};
  ValueRange startSize{1, 1};
  ValueRange startRotation;
  bool hasRotation3D = false;
  ValueRange startRotationY;
  float spread = 360;

  // How it goes on. The curve and the colours run from 0 to 1 over its life; without keys it keeps its size.
  float gravity = 0;  // downwards in the world
  Curve sizeOverLife;
  Gradient colorOverLife;
  bool staysBehind = false;  // when the object moves

  struct Particle {
    glm::vec3 position;  // in the object's space, or in the world if they stay behind
    glm::vec3 velocity;
    float lifetime;
    float age;
    float size;
    float rotation;
    float rotationY;
  };
  const std::vector<Particle>& Particles() const { return particles; }

  void Stop() { rate = 0, burst = 0; }  // no more from now on; those in flight go on

  void Fields(FieldList& fields) override;
  void OnEnabled() override;
  void Update() override;

 private:
  void Emit(float seconds);
  void EmitOne();

  std::vector<Particle> particles;
  float elapsed = 0;
  float due = 0;  // particles, with the fraction of the next one
};

}  // namespace Engine
