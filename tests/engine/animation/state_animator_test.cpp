/*
 * Plays one state on each of two layers of the same object and checks the progress reported, the
 * pose that results and the errors for unknown states. Both layers move the same joint, one its
 * scale and the other its place, so neither may undo the other's part.
 */
#include "engine/animation/state_animator.h"

#include <gmock/gmock.h>

#include "engine/scene/template.h"
#include "support/application_test.h"

namespace Engine {
namespace {

using StateAnimatorTest = ApplicationTest;

TEST_F(StateAnimatorTest, PlaysAStateOnEachLayerAndTellsHowFarItIs) {
  WriteAsset("Fadeout.clip", R"({ "length": 30, "joints": { "Orb": { "scale": { "0": 1, "30": 0 } } } })");
  WriteAsset("Shake.clip",
             R"({ "length": 15, "loops": true, "joints": { "Orb": { "place": { "0": { "x": 1 } } } } })");
  WriteAsset("Effect.template", R"({
    "name": "Effect",
    "components": { "Engine.StateAnimator": { "layers": [{ "Fadeout": "Fadeout" }, { "shake": "Shake" }] } },
    "children": [{ "name": "Orb", "scale": { "x": 2, "y": 2, "z": 2 } }]
  })");
  SceneObject& effect = Instantiate(Resources::Current().Require<Template>("Effect")->Root());
  StateAnimator& animator = effect.Require<StateAnimator>();
  const Transform& orb = effect.Child(0).transform;
  EXPECT_EQ(animator.NormalizedTime(), 1) << "nothing to wait for";

  // Starts a quarter in. The first frame shows 0.25 and the second 0.5, where the clip's scale of
  // 0.5 halves the orb's own 2 to 1.
  animator.Play("Fadeout", 0, 0.25f);
  animator.Play("shake", 1);
  EXPECT_EQ(animator.NormalizedTime(), 0.25f);
  EXPECT_EQ(animator.NormalizedTime(1), 0);
  RunFrames(2, 0.25);
  EXPECT_FLOAT_EQ(animator.NormalizedTime(), 0.5f);
  EXPECT_FLOAT_EQ(orb.LocalScale().x, 1);
  EXPECT_FLOAT_EQ(orb.LocalPosition().x, 1);
  RunFrames(3, 0.25);
  // A state that has ended reports at least 1, so code that waits for this value gets through, and
  // the orb keeps the last pose.
  EXPECT_GE(animator.NormalizedTime(), 1);
  EXPECT_EQ(orb.LocalScale().x, 0);
  EXPECT_EQ(orb.LocalPosition().x, 1);

  animator.Play("Fadeout");
  EXPECT_EQ(animator.NormalizedTime(), 0);
  // This state exists only on layer 1, and there is no layer 2. Both calls are logged in the same
  // way and leave Fadeout at the start of layer 0.
  animator.Play("shake");
  animator.Play("shake", 2);
  EXPECT_EQ(animator.NormalizedTime(), 0);
  EXPECT_THAT(TakeLog(), testing::ElementsAre("error: 'Effect' has no state 'shake' on layer 0",
                                              "error: 'Effect' has no state 'shake' on layer 2"));
}

}  // namespace
}  // namespace Engine
