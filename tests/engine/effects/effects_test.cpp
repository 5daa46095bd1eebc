/*
 * Checks effects by moving scene objects, running frames of known length and looking at bounds,
 * drawn pieces or joint positions. Particles, weapon trails and lightning bolts are followed from
 * their start until nothing is left to draw. The limb solver is given targets within and out of
 * reach, on plain and mirrored models. The spring bone is dragged along and must find its way back
 * to its pose.
 */
#include "engine/effects/lightning_bolt.h"
#include "engine/effects/limb_solver.h"
#include "engine/effects/particle_system_renderer.h"
#include "engine/effects/spring_bone.h"
#include "engine/effects/weapon_trail.h"
#include "engine/scene/template.h"
#include "support/application_test.h"

namespace Engine {
namespace {

class EffectsTest : public ApplicationTest {
 protected:
  static Drawing Drawn(const Renderer& renderer) {
    Drawing drawing;
    renderer.Draw(drawing);
    return drawing;
  }
  static glm::quat Turn(float degrees, const glm::vec3& axis = {0, 0, 1}) {
    return glm::angleAxis(glm::radians(degrees), axis);
  }

  SceneObject& object = NewObject("Effect");
};

TEST_F(EffectsTest, ParticlesFlyAlongTheObjectAndDie) {
  ParticleSystem& dust = object.Add<ParticleSystem>();
  ParticleSystemRenderer& picture = object.Add<ParticleSystemRenderer>();
  dust.burst = 3;
  dust.rate = 11;
  dust.duration = 0.5f;
  dust.spread = 0;
  dust.startSpeed = {2, 2};
  dust.lifetime = {1, 1};
  // Switching the object off and on starts the system over with the values set above; the same
  // step later puts staysBehind into effect.
  object.SetActive(false);
  object.SetActive(true);
  RunFrames(1, 0.01);
  EXPECT_EQ(dust.Particles().size(), 3u);
  RunFrames(5, 0.1);
  // The burst's 3 and 5 whole ones from the rate: 11 a second for 0.5 seconds makes 5.5.
  EXPECT_EQ(dust.Particles().size(), 8u);
  EXPECT_NEAR(picture.WorldBounds().center.x + picture.WorldBounds().size.x / 2, 1.5f, 0.01f);

  object.transform.SetLocalRotation(Turn(180, {0, 1, 0}));
  // Without another frame, the half turn about y carries the existing particles along and mirrors
  // the far edge.
  EXPECT_NEAR(picture.WorldBounds().center.x - picture.WorldBounds().size.x / 2, -1.5f, 0.01f);

  dust.staysBehind = true;
  object.SetActive(false);
  object.SetActive(true);
  RunFrames(1, 0.01);
  object.transform.SetLocalPosition({100, 0, 0});
  RunFrames(1, 0.25);
  // The turned object sends them towards -x, 2 * 0.25 = 0.5 from their start. The object's move to
  // 100 doesn't take them along.
  EXPECT_NEAR(dust.Particles().front().position.x, -0.5f, 0.01f);
  RunFrames(10, 0.2);
  EXPECT_TRUE(dust.Particles().empty());
}

TEST_F(EffectsTest, ATrailFollowsTheBladeAndFadesOnceStopped) {
  WeaponTrail& trail = object.Add<WeaponTrail>();
  // Turns the blade from 0 to -81 degrees, one frame for each step of 9, so the trail sweeps from
  // the x axis almost down to -y.
  for (int i = 0; i < 10; ++i) {
    object.transform.SetLocalRotation(Turn(static_cast<float>(-9 * i)));
    RunFrames(1);
  }
  const Bounds arc = trail.WorldBounds();
  EXPECT_NEAR(arc.center.x + arc.size.x / 2, 1, 0.1f);
  EXPECT_GT(arc.size.y, 0.8f);

  trail.StopSmoothly();
  object.transform.SetLocalPosition({50, 0, 0});
  RunFrames(1, 0.15);
  // A stopped trail stays where it was drawn, although its object has moved by 50.
  EXPECT_EQ(trail.WorldBounds(), arc);
  // Half faded after 0.15 seconds, so the fade takes about 0.3; the next frame brings the sum to
  // 0.31 and ends it.
  EXPECT_NEAR(Drawn(trail).Pieces().at(0).paint.top.a, 0.5f, 0.01f);
  RunFrames(1, 0.16);
  EXPECT_TRUE(Drawn(trail).Pieces().empty());
}

TEST_F(EffectsTest, BoltsJoinTwoMovingObjectsUntilTheirTimeIsOver) {
  WriteAsset("Bolt.template",
             "{'components': {'Engine.LightningBolt': {'duration': 0.3, 'count': 2, 'width': 0.2}}}");
  const auto original = Resources::Current().Require<Template>("Bolt");
  SceneObject& effect = Instantiate(original->Root());
  LightningBolt& bolt = effect.Require<LightningBolt>();
  // The template lists no children, yet the copy has both ends as objects that can be moved.
  effect.FindChild("LightningStart")->transform.SetPosition({1, 0, 0});
  effect.FindChild("LightningEnd")->transform.SetPosition({11, 0, 0});
  RunFrames(1, 0.1);
  EXPECT_EQ(Drawn(bolt).Pieces().size(), 2u);
  EXPECT_NEAR(bolt.WorldBounds().center.x, 6, 0.01f);
  // The ends lie 10 apart, and the bolt's width of 0.2 adds to that.
  EXPECT_NEAR(bolt.WorldBounds().size.x, 10.2f, 0.05f);
  RunFrames(1, 0.21);
  EXPECT_TRUE(Drawn(bolt).Pieces().empty());

  // Takes effect as the object is switched on again: no bolt shows until Trigger, which then makes
  // 1 rather than the 2 of count.
  bolt.waitsForTrigger = true;
  effect.SetActive(false);
  effect.SetActive(true);
  EXPECT_EQ(bolt.BoltsShown(), 0);
  bolt.Trigger(1);
  EXPECT_EQ(Drawn(bolt).Pieces().size(), 1u);

  bolt.count = std::numeric_limits<int>::max();
  bolt.Trigger(bolt.count);
  EXPECT_LE(bolt.BoltsShown(), 100) << "a file can name any number";
}

class LimbTest : public EffectsTest {
 protected:
  // An arm of three pieces, each 2 long, that lies along x.
  LimbTest() {
    SceneObject* joint = &object;
    // The first joint sits at the object's origin and each further one 2 along its parent's x, so
    // the four lie at 0, 2, 4 and 6.
    for (int i = 0; i < 4; ++i) {
      joint = &NewObject("joint", joint);
      if (i > 0) joint->transform.SetLocalPosition({2, 0, 0});
      joints.push_back(*joint);
    }
    solver.bones = joints;
  }

  glm::vec3 Hand() const { return joints.back()->transform.Position(); }

  std::vector<Ref<SceneObject>> joints;
  LimbSolver& solver = NewObject("Solver").Add<LimbSolver>();
};

TEST_F(LimbTest, ReachesForItsTargetOnAnyModel) {
  // Each target is paired with where the hand should end. The arm is 6 long, so a target at 60
  // leaves it stretched out to 6 in that direction.
  const std::pair<glm::vec3, glm::vec3> cases[] = {
      {{3, 3, 0}, {3, 3, 0}},  {{2, 0, 0}, {2, 0, 0}}, {{-4, -1, 0}, {-4, -1, 0}},
      {{0, 60, 0}, {0, 6, 0}}, {{1, 2, 2}, {1, 2, 2}}, {{6, 0, 0}, {6, 0, 0}},
  };
  for (const float side : {1.0f, -1.0f}) {
    object.transform.SetLocalScale({side, 1, 1});
    for (const auto& [target, reached] : cases) {
      solver.target = target;
      RunFrames(2);
      EXPECT_LT(glm::distance(Hand(), reached), 0.01f) << target.x << " " << target.y << " on side " << side;
      // The solver may turn the pieces but not stretch them, so neighbours stay 2 apart.
      for (std::size_t i = 1; i < joints.size(); ++i) {
        EXPECT_NEAR(glm::distance(joints[i - 1]->transform.Position(), joints[i]->transform.Position()), 2,
                    1e-3f);
      }
    }
  }
  solver.SwitchOn(false);
  solver.target = {1, 1, 0};
  RunFrames(1);
  // Switched off, the arm ignores the new target and keeps the pose of the last case.
  EXPECT_LT(glm::distance(Hand(), {6, 0, 0}), 0.01f);
}

TEST_F(LimbTest, JointsBendNoFurtherThanTheirLimit) {
  joints[0]->Add<RotationLimit>().degrees = 30;
  solver.target = {0, 60, 0};
  RunFrames(1);
  const glm::vec3 elbow = joints[1]->transform.Position();
  // The target is straight up, but the first joint stops at 30 degrees from x, which puts the
  // elbow at 2 * (cos 30°, sin 30°), about (1.73, 1).
  EXPECT_LT(glm::distance(elbow, 2.0f * glm::vec3(std::cos(glm::radians(30.0f)), 0.5f, 0)), 1e-3f);
}

TEST_F(EffectsTest, ASpringBoneLagsBehindAndComesBackToItsPose) {
  SceneObject& scarf = NewObject("Scarf", &object);
  // Points the scarf's own x axis, which Right returns, down along -y.
  const glm::quat pose = Turn(-90);
  scarf.transform.SetLocalRotation(pose);
  SpringBone& spring = scarf.Add<SpringBone>();
  RunFrames(1);
  for (int i = 1; i <= 5; ++i) {
    object.transform.SetLocalPosition({0.2f * static_cast<float>(i), 0, 0});
    RunFrames(1);
  }
  EXPECT_LT(scarf.transform.Right().x, -0.2f) << "it trails behind";
  RunFrames(300);
  EXPECT_LT(glm::distance(scarf.transform.Right(), {0, -1, 0}), 0.01f);

  object.transform.SetLocalPosition({5, 0, 0});
  RunFrames(2);
  EXPECT_GT(glm::distance(scarf.transform.Right(), {0, -1, 0}), 0.1f);
  spring.SwitchOn(false);
  // No frame runs in between: switching off restores the pose at once, where the spring needs time
  // to settle.
  EXPECT_LT(glm::distance(scarf.transform.Right(), {0, -1, 0}), 1e-4f);
}

}  // namespace
}  // namespace Engine
