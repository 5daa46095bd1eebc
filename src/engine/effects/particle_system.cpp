/*
 * Moves particles through their lives and sets out new ones. Update ages, speeds up and moves
 * those in flight, drops the ones whose life is over and only then emits, so a new particle ends
 * its first frame at its starting place with age 0. OnEnabled and Emit share the count of
 * particles still owed, whose fraction carries over from frame to frame.
 */
#include "engine/effects/particle_system.h"

#include <cmath>

#include "engine/core/clock.h"
#include "engine/effects/chance.h"
#include "engine/math/rotation.h"
#include "engine/scene/field_list.h"

namespace Engine {
namespace {

constexpr std::size_t MOST_PARTICLES = 500;
// Keeps a lifetime above 0, since the renderer divides the age by it.
constexpr float SHORTEST_LIFE = 1e-3f;

float Draw(const ValueRange& range) { return Chance(range.min, range.max); }

}  // namespace

void ValueRange::Members(MemberList& members) {
  members("min", min);
  members("max", max);
}

void ParticleSystem::OnEnabled() {
  particles.clear();
  elapsed = 0;
  due = static_cast<float>(burst);
}

void ParticleSystem::Update() {
  const float seconds = Clock::Current().DeltaTime();
  const Transform& transform = Object().transform;
  const glm::vec3 down = -gravity * UP;
  // Must be in the same space as the velocities. ToLocal maps a point, so the pull goes in as a
  // point beside the object's position.
  const glm::vec3 pull = staysBehind ? down : transform.ToLocal(transform.Position() + down);
  for (Particle& particle : particles) {
    particle.age += seconds;
    particle.velocity += pull * seconds;
    particle.position += particle.velocity * seconds;
  }
  std::erase_if(particles, [](const Particle& particle) { return particle.age >= particle.lifetime; });
  Emit(seconds);
}

void ParticleSystem::Emit(float seconds) {
  // Only the part of the frame within the duration counts: at rate 10, with 0.1 s left, a frame of
  // 0.2 s adds 1 and not 2.
  if (elapsed < duration) due += rate * std::min(seconds, duration - elapsed);
  elapsed += seconds;
  if (loops && elapsed >= duration) {
    elapsed = 0;
    due += static_cast<float>(burst);
  }
  for (; due >= 1 && particles.size() < MOST_PARTICLES; --due) EmitOne();
  // What the limit held back is forgotten but for one particle, or a full system would burst as
  // soon as it had room.
  due = std::min(due, 1.0f);
}

void ParticleSystem::EmitOne() {
  const float angle = glm::radians(Chance(-spread / 2, spread / 2));
  Particle particle{};
  particle.velocity = glm::vec3(std::cos(angle), std::sin(angle), 0) * Draw(startSpeed);
  if (staysBehind) {
    const Transform& transform = Object().transform;
    particle.position = transform.Position();
    particle.velocity = transform.ToWorld(particle.velocity) - particle.position;
  }
  particle.lifetime = std::max(Draw(lifetime), SHORTEST_LIFE);
  particle.size = Draw(startSize);
  particle.rotation = Draw(startRotation);
  if (hasRotation3D) particle.rotationY = Draw(startRotationY);
  particles.push_back(particle);
}

void ParticleSystem::Fields(FieldList& fields) {
  fields("burst", burst);
  fields("rate", rate);
  fields("duration", duration);
  fields("loops", loops);
  fields("lifetime", lifetime);
  fields("startSpeed", startSpeed);
  fields("startSize", startSize);
  fields("startRotation", startRotation);
  fields("hasRotation3D", hasRotation3D);
  fields("startRotationY", startRotationY);
  fields("spread", spread);
  fields("gravity", gravity);
  fields("sizeOverLife", sizeOverLife);
  fields("colorOverLife", colorOverLife);
  fields("staysBehind", staysBehind);
}

}  // namespace Engine
