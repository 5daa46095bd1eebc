/*
 * Draws the shapes once for each particle, on a plane that PlaneOf places and turns. Draw picks
 * the space that the positions are in, scales the plane by size and growth, and tints the look by
 * how much of its life the particle has behind it.
 */
#include "engine/effects/particle_system_renderer.h"

#include <cmath>

#include "engine/math/rotation.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_object.h"

namespace Engine {

void ParticleSystemRenderer::Draw(Drawing& drawing) const {
  const ParticleSystem* const system = Object().Find<ParticleSystem>();
  if (system == nullptr) return;
  const Plane space = system->staysBehind ? Plane({0, 0, 0}, RIGHT, UP) : Plane(Object().transform);
  for (const ParticleSystem::Particle& particle : system->Particles()) {
    const float lived = particle.age / particle.lifetime;
    const float growth = system->sizeOverLife.keys.empty() ? 1 : system->sizeOverLife.Evaluate(lived);
    Plane plane = PlaneOf(particle, space);
    plane.right *= particle.size * growth;
    plane.up *= particle.size * growth;
    const Color color = system->colorOverLife.Evaluate(lived);
    for (const Shape& shape : shapes) {
      Look look = LookOf(shape.material);
      look.tint = look.tint * color;
      DrawShape(shape, {&plane, 1}, look, drawing);
    }
  }
}

Plane ParticleSystemRenderer::PlaneOf(const ParticleSystem::Particle& particle, const Plane& space) const {
  Plane plane(space.ToWorld(particle.position), space.right, space.up);
  // Only the lengths of the space's axes are kept, so the object's scale still counts but its turn
  // doesn't.
  if (renderMode != RenderMode::Mesh) {
    plane.right = RIGHT * glm::length(space.right);
    plane.up = UP * glm::length(space.up);
  }
  float angle = particle.rotation;
  if (renderMode == RenderMode::Stretch) {
    const glm::vec3 way = space.ToWorld(particle.velocity) - space.origin;
    angle += std::atan2(way.y, way.x);
  }
  // A turn about the height narrows the right: at a quarter turn it has no width, beyond that it
  // is mirrored. The copy is needed because the up below still uses it after plane.right has
  // changed.
  const glm::vec3 right = plane.right * std::cos(particle.rotationY);
  plane.right = right * std::cos(angle) + plane.up * std::sin(angle);
  plane.up = plane.up * std::cos(angle) - right * std::sin(angle);
  return plane;
}

void ParticleSystemRenderer::Fields(FieldList& fields) {
  Renderer::Fields(fields);
  fields("renderMode", renderMode);
  fields("shapes", shapes);
}

}  // namespace Engine
