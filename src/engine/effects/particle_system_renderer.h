#pragma once

#include <string_view>
#include <vector>

#include "engine/effects/particle_system.h"
#include "engine/rendering/renderer.h"
#include "engine/rendering/shape.h"

namespace Engine {

// Draws the particles of the ParticleSystem on its object.
class ParticleSystemRenderer final : public Renderer {
 public:
  static constexpr std::string_view TypeName = "Engine.ParticleSystemRenderer";

  enum class RenderMode {
    Billboard,  // upright on the screen, however the object is turned
    Stretch,    // its right runs the way that the particle flies
    Mesh        // turned with the object
  };
  RenderMode renderMode = RenderMode::Billboard;

  // One particle of size 1; a round one unless others are given.
  std::vector<Shape> shapes{{.points = {{0, 0}}, .widths = {1}}};

  void Draw(Drawing& drawing) const override;

  void Fields(FieldList& fields) override;

 private:
  Plane PlaneOf(const ParticleSystem::Particle& particle, const Plane& space) const;
};

}  // namespace Engine
