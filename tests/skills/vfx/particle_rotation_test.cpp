/*
 * Checks how an effect is turned to face left or to point along a velocity, and that a reset
 * restores it. The fixture builds an effect with a particle system on its child; the flip modes
 * change either the effect's transform or the particles' own values. Flips add up until
 * ResetAllFlips, so the order of the calls in a test matters.
 */
#include "skills/vfx/particle_rotation.h"

#include "engine/effects/particle_system_renderer.h"
#include "support/application_test.h"

namespace {

using Engine::ValueRange;
using enum ParticleRotation::FLIP_MODE;

class ParticleRotationTest : public ApplicationTest {
 protected:
  void Flip(ParticleRotation::FLIP_MODE mode) {
    rotation.mode = mode;
    ParticleRotation::Face(effect, Direction::Left);
  }
  // Shows where the effect's own right points, rounded to two decimals so that the error of a
  // rotation doesn't spoil an exact comparison.
  glm::vec3 Right() const { return glm::round(effect.transform.ToWorld({1, 0, 0}) * 100.0f) / 100.0f; }

  Engine::SceneObject& effect = Engine::NewObject("Effect");
  ParticleRotation& rotation = effect.Add<ParticleRotation>();
  Engine::ParticleSystem& particles = Engine::NewObject("Dust", &effect).Add<Engine::ParticleSystem>();
};

TEST_F(ParticleRotationTest, TurnsWhatIsToFaceLeftInItsOwnWay) {
  ParticleRotation::Face(effect, Direction::Right);
  EXPECT_EQ(Right(), glm::vec3(1, 0, 0));
  Flip(FLIP);
  EXPECT_EQ(effect.transform.LocalScale(), glm::vec3(-1, 1, 1));
  // Comes on top of the mirrored scale from before: the half turn and the mirroring cancel out,
  // and right is right again.
  Flip(ROTATION_TRANSFORM);
  EXPECT_EQ(Right(), glm::vec3(1, 0, 0)) << "both together";

  particles.startRotation = {0, 1};
  Flip(ROTATION_PARTICLE);
  EXPECT_NEAR(particles.startRotation.min, 3.14159f, 1e-4f);
  particles.startSpeed = {2, 5};
  Flip(ROTATION_WITH_STARTSPEED);
  // Both ends change their sign but keep their places, so min is now the larger one.
  EXPECT_EQ(particles.startSpeed, (ValueRange{-2, -5}));

  rotation.ResetAllFlips();
  EXPECT_EQ(effect.transform.LocalScale(), glm::vec3(1, 1, 1));
  EXPECT_EQ(Right(), glm::vec3(1, 0, 0));
  EXPECT_EQ(particles.startRotation, (ValueRange{0, 1}));
  EXPECT_EQ(particles.startSpeed, (ValueRange{2, 5}));
}

// Effects are drawn pointing left.
TEST_F(ParticleRotationTest, PointsAlongAVelocity) {
  auto& renderer = effect.Child(0).Add<Engine::ParticleSystemRenderer>();
  const auto pointsAlong = [&](const glm::vec2& velocity) {
    rotation.Rotate(velocity);
    const glm::vec2 pointed = effect.transform.ToWorld({-1, 0, 0});
    // Undone before returning, so the next velocity starts from an unturned effect.
    rotation.ResetAllFlips();
    // For (-3, 4) the effect's left has to end up at (-0.6, 0.8). The velocity must not be zero,
    // as it couldn't be normalized.
    return glm::distance(pointed, glm::normalize(velocity)) < 1e-3f;
  };
  using enum Engine::ParticleSystemRenderer::RenderMode;
  for (const auto mode : {Stretch, Billboard}) {
    renderer.renderMode = mode;
    for (const glm::vec2 velocity : {glm::vec2(-1, 0), {-3, 4}, {-1, -1}, {0, 2}}) {
      EXPECT_TRUE(pointsAlong(velocity)) << velocity.x << " " << velocity.y;
    }
  }
  // The loop left the renderer on Billboard, so the mode has to be set again.
  renderer.renderMode = Stretch;
  EXPECT_TRUE(pointsAlong({3, -4}));
}

}  // namespace
