/*
 * Flips an effect in one of four ways and can undo it. The transform's scale and rotation are
 * remembered in OnCreated, the particles' values at the flip that overwrites them; Reset reads
 * both. Face and, for a billboard that goes right, Rotate lead to Flip. It works on what it finds
 * instead of setting a fixed look, so a second flip without a reset can cancel the first.
 */
#include "skills/vfx/particle_rotation.h"

#include <glm/gtc/constants.hpp>

#include "engine/effects/particle_system_renderer.h"
#include "engine/math/rotation.h"
#include "engine/scene/field_list.h"

void ParticleRotation::Fields(Engine::FieldList& fields) { fields("mode", mode); }

void ParticleRotation::OnCreated() {
  localScale = Object().transform.LocalScale();
  localRotation = Object().transform.LocalRotation();
}

void ParticleRotation::Face(const Engine::SceneObject& effect, Direction direction) {
  auto* const rotation = effect.Find<ParticleRotation>();
  if (rotation != nullptr && direction == Direction::Left) rotation->Flip();
}

void ParticleRotation::Flip() {
  Engine::Transform& transform = Object().transform;
  auto* const particles = Object().FindInChildren<Engine::ParticleSystem>();
  switch (mode) {
    case FLIP_MODE::FLIP:
      // Multiplies the present scale: (2, 1, 1) becomes (-2, 1, 1), and flipping again gives (2,
      // 1, 1).
      transform.SetLocalScale(transform.LocalScale() * glm::vec3(-1, 1, 1));
      break;
    case FLIP_MODE::ROTATION_TRANSFORM: {
      const glm::vec3 angles = Engine::DegreesFromRotation(transform.LocalRotation());
      transform.SetLocalRotation(Engine::RotationFromDegrees(angles + glm::vec3(0, 180, 0)));
      break;
    }
    case FLIP_MODE::ROTATION_PARTICLE:
      if (particles == nullptr) break;
      // Saved before the next line overwrites it. Both ends of the range are then pi, so the
      // particles start half turned; this is in radians, where the transform above takes degrees.
      startRotation = StartRotation(*particles);
      StartRotation(*particles) = {glm::pi<float>(), glm::pi<float>()};
      break;
    case FLIP_MODE::ROTATION_WITH_STARTSPEED:
      if (particles == nullptr) break;
      startSpeed = particles->startSpeed;
      particles->startSpeed = {-startSpeed->min, -startSpeed->max};
      break;
  }
}

void ParticleRotation::Reset(FLIP_MODE flipped) {
  auto* const particles = Object().FindInChildren<Engine::ParticleSystem>();
  switch (flipped) {
    case FLIP_MODE::FLIP:
      Object().transform.SetLocalScale(localScale);
      break;
    case FLIP_MODE::ROTATION_TRANSFORM:
      Object().transform.SetLocalRotation(localRotation);
      break;
    case FLIP_MODE::ROTATION_PARTICLE:
      // Empty until a flip in this mode has run, so a reset without one leaves the particles
      // alone.
      if (particles != nullptr && startRotation) StartRotation(*particles) = *startRotation;
      break;
    case FLIP_MODE::ROTATION_WITH_STARTSPEED:
      if (particles != nullptr && startSpeed) particles->startSpeed = *startSpeed;
      break;
  }
}

// ResetFlip undoes the present mode. As mode is public and may have changed since the flip, this
// goes through the four.
void ParticleRotation::ResetAllFlips() {
  using enum FLIP_MODE;
  for (const FLIP_MODE flipped : {FLIP, ROTATION_TRANSFORM, ROTATION_PARTICLE, ROTATION_WITH_STARTSPEED}) {
    Reset(flipped);
  }
}

// About their height where they have one.
Engine::ValueRange& ParticleRotation::StartRotation(Engine::ParticleSystem& particles) {
  return particles.hasRotation3D ? particles.startRotationY : particles.startRotation;
}

void ParticleRotation::Rotate(const glm::vec2& velocity) {
  using RenderMode = Engine::ParticleSystemRenderer::RenderMode;
  const auto* const renderer = Object().FindInChildren<Engine::ParticleSystemRenderer>();
  const RenderMode renderMode = renderer == nullptr ? RenderMode::Billboard : renderer->renderMode;
  const bool goesRight = velocity.x > 0;
  // From the left, counter-clockwise.
  const float angle = glm::degrees(std::atan2(-velocity.y, -velocity.x));

  // For velocity (1, 1) the angle is -135: a mesh gets 180 about y and -45 about z, a billboard
  // 135 about z, and other render modes keep -135.
  glm::vec3 turn{0, 0, angle};
  if (renderMode == RenderMode::Mesh && goesRight) turn = {0, 180, -(angle + 180)};
  if (renderMode == RenderMode::Billboard && goesRight) turn.z = -angle;
  Object().transform.SetRotation(Engine::RotationFromDegrees(turn));
  // Comes after SetRotation, which would otherwise overwrite a flip done by turning the transform.
  if (renderMode == RenderMode::Billboard && goesRight) FlipAroundFirstChild();
}

void ParticleRotation::FlipAroundFirstChild() {
  if (Object().ChildCount() == 0) return Flip();
  Engine::Transform& child = Object().Child(0).transform;
  const glm::vec3 position = child.LocalPosition();
  Flip();
  child.SetLocalPosition(position);
}
