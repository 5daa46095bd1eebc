/*
 * Plays clips on a small figure and checks which ones run, when their ends are reported and what a
 * pause holds back. Each request through ClipAnimation returns or uses up a tracker, numbered from
 * 1, and the end handlers name that number again. The fixture writes such ends into one list,
 * which a test empties by reading it. Frames last a quarter of a second, so a clip of one second
 * ends with the fourth step and the tests look just before and after it.
 */
#include "character_control/animation/clip_animation.h"

#include <gmock/gmock.h>

#include "engine/scene/template.h"
#include "support/application_test.h"

namespace HeroStateMachines {
namespace {

using Engine::ClipState;
using testing::ElementsAre;
using testing::IsEmpty;

// A figure whose clips are one second long.
class ClipAnimationTest : public ApplicationTest {
 protected:
  // Both handlers write to the same list, so the order between a jump's end and a fall's end can
  // be checked. The body runs after the members are initialised, so the animation already exists.
  ClipAnimationTest() {
    for (auto* const event :
         {&animation->JumpAnimationEndHandler(), &animation->JumpFallAnimationEndHandler()}) {
      event->Subscribe([this](const AnimationEndEventArgs& end) {
        const char* const reason = end.reason == AnimationEndReason::ForceStop ? "stopped" : "ended";
        heard.push_back(std::to_string(end.tracker.Id()) + " " + reason);
      });
    }
  }

  // Runs while the members below are being initialised, so it may use the base class but none of
  // them. The clips are 30 frames long at 30 frames a second.
  Engine::ClipPlayer& NewPlayer() {
    WriteAsset("Once.clip", R"({ "length": 30 })");
    WriteAsset("Loop.clip", R"({ "length": 30, "loops": true })");
    WriteAsset("Figure.template", R"({ "name": "Figure", "components": { "Engine.ClipPlayer": { "clips": {
      "Idle": "Loop", "Battle": "Loop", "Move": "Loop", "JumpFallLoop": "Loop", "Stun": "Loop",
      "Attack1": "Once", "JumpUpper": "Once", "Jump2": "Once", "JumpUpper2Fall": "Once" } } } })");
    const auto figure = Engine::Resources::Current().Require<Engine::Template>("Figure");
    return Engine::Instantiate(figure->Root()).Require<Engine::ClipPlayer>();
  }

  // Empties the list, so each check sees only what came since the last one.
  std::vector<std::string> Heard() { return std::exchange(heard, {}); }
  std::vector<std::string> Playing() const { return animation->CurrentAnimationNames(); }

  // Has to stay above the animation, which is constructed from it.
  Engine::ClipPlayer& player = NewPlayer();
  const std::shared_ptr<ClipAnimation> animation = std::make_shared<ClipAnimation>(player);
  std::vector<std::string> heard;
};

TEST_F(ClipAnimationTest, EndsAreCountedFromTheRequestWhateverBecomesOfTheClip) {
  animation->PlayJump(0);
  EXPECT_EQ(animation->PlayJumpFall(), Tracker(2));
  // Stops the clips but not the waiting: nothing is heard after 0.75 seconds, and both ends come
  // by 1.25.
  animation->Stop();
  RunFrames(3, 0.25);
  EXPECT_THAT(Heard(), IsEmpty());
  RunFrames(2, 0.25);
  EXPECT_THAT(Heard(), ElementsAre("1 ended", "2 ended"));
}

TEST_F(ClipAnimationTest, PlayedAgainTheEarlierPlayIsForceStopped) {
  animation->PlayJump(0);
  RunFrames(3, 0.25);
  animation->PlayJump(0);
  EXPECT_THAT(Heard(), ElementsAre("1 stopped"));
  // By now 1.5 seconds have passed since the first play, which must not be reported again, and
  // 0.75 since the second, which isn't over yet.
  RunFrames(3, 0.25);
  EXPECT_THAT(Heard(), IsEmpty());

  // Who doesn't listen ends the wait of who did.
  EXPECT_EQ(animation->PlayAnimation("JumpUpper", 2, PlayMethod::Play, 0, 0).Id(), 3);
  RunFrames(5, 0.25);
  EXPECT_THAT(Heard(), IsEmpty());
}

TEST_F(ClipAnimationTest, AFailingListenerKeepsNobodyFromHearing) {
  auto& ends = animation->JumpAnimationEndHandler();
  // Stands between the fixture's listener and the one below. What it throws goes to the log, and
  // the next one is called nonetheless.
  ends.Subscribe([](const AnimationEndEventArgs&) { throw Engine::NotSupportedException("no"); });
  ends.Subscribe([this](const AnimationEndEventArgs&) { heard.push_back("after"); });
  animation->PlayJump2();
  RunFrames(5, 0.25);
  EXPECT_THAT(Heard(), ElementsAre("1 ended", "after"));
  EXPECT_THAT(TakeLog(), ElementsAre(testing::HasSubstr("no")));
}

TEST_F(ClipAnimationTest, PausesCountAndHoldClipsAndEnds) {
  ClipState& jump = *player.Find("JumpUpper");
  animation->PlayJump(0);
  RunFrames(2, 0.25);
  animation->PauseAnimation();
  animation->PauseAnimation();
  // Two pauses and one release leave one pause, so two seconds pass without effect.
  animation->UnpauseAnimation();
  const float held = jump.time;
  RunFrames(8, 0.25);
  EXPECT_EQ(jump.time, held);
  EXPECT_THAT(Heard(), IsEmpty());

  animation->UnpauseAnimation();
  // One release more than there were pauses; it must not change the speed or count against a later
  // pause.
  animation->UnpauseAnimation();
  EXPECT_EQ(jump.speed, 1);
  // The jump had run for 0.5 seconds: this frame makes it 0.75, and the next two pass its end.
  RunFrames(1, 0.25);
  EXPECT_THAT(Heard(), IsEmpty());
  RunFrames(2, 0.25);
  EXPECT_THAT(Heard(), ElementsAre("1 ended"));
}

TEST_F(ClipAnimationTest, WhatIsQueuedInAPauseGoesOnAfterIt) {
  animation->PlayComboAttack1(1);
  RunFrames(2, 0.25);
  animation->PauseAnimation();
  animation->QueueIdle();
  RunFrames(8, 0.25);
  EXPECT_THAT(Playing(), ElementsAre("Attack1"));

  animation->UnpauseAnimation();
  RunFrames(5, 0.25);
  ASSERT_THAT(Playing(), ElementsAre("Idle - Queued"));
  const float before = player.Find("Idle - Queued")->time;
  RunFrames(1, 0.25);
  // Merely a difference is asked for, as a looping clip may begin again in between.
  EXPECT_NE(player.Find("Idle - Queued")->time, before);
}

TEST_F(ClipAnimationTest, IdleFadesInFromMovingAndWaitsForTheRest) {
  animation->PlayIdle();
  EXPECT_THAT(Playing(), ElementsAre("Idle"));

  animation->PlayRun(true);
  EXPECT_EQ(player.Find("Move")->time, 1) << "backwards, from the end";
  RunFrames(2, 0.25);
  EXPECT_THAT(Playing(), ElementsAre("Move"));
  animation->OverrideIdleAnimation("Battle");
  // Good for one fade. In the first round Move is still heard after two frames, in the second,
  // which has the usual length again, after one.
  animation->OverrideIdleCrossfadeLengthOnce(0.6f);
  for (const auto& [fade, framesLeft] : {std::pair(0.6f, 2), std::pair(0.2f, 1)}) {
    animation->PlayIdle();
    RunFrames(framesLeft, 0.25);
    EXPECT_THAT(Playing(), ElementsAre("Battle", "Move")) << fade;
    RunFrames(2, 0.25);
    EXPECT_THAT(Playing(), ElementsAre("Battle")) << fade;
    animation->PlayRun(false);
    RunFrames(2, 0.25);
  }
  animation->RemoveOverriddenIdleAnimation();

  animation->PlayComboAttack1(1);
  RunFrames(2, 0.25);
  animation->PlayIdle();
  animation->PlayIdle();
  animation->QueueIdle();
  EXPECT_THAT(Playing(), ElementsAre("Attack1"));
  // Nine clips of the figure and a single queued copy, although idle was asked for three times.
  EXPECT_EQ(player.States().size(), 10u) << "waits once";
  RunFrames(5, 0.25);
  EXPECT_TRUE(animation->IsIdlePlaying());
}

TEST_F(ClipAnimationTest, ACopyStartsAtItsFrameAndAllCanBeMovedToAnother) {
  animation->PlayAnimation("Attack1", 1, PlayMethod::Play, 0, 0);
  animation->PlayAnimation("Attack1", 2, PlayMethod::CrossfadeQueued, 0.1f, 6);
  const ClipState& copy = *player.States().back();
  EXPECT_EQ(copy.ClipName(), "Attack1");
  // Frame 6 at 30 frames a second is 0.2 seconds; frame 15 below is 0.5.
  EXPECT_FLOAT_EQ(copy.time, 0.2f);
  EXPECT_EQ(copy.speed, 2);
  animation->JumpToFrame(15);
  EXPECT_FLOAT_EQ(copy.time, 0.5f);
}

TEST_F(ClipAnimationTest, AClipThatTheModelLacksIsLoggedAndPlaysNothing) {
  EXPECT_EQ(animation->PlayAnimation("Skill9", 1, PlayMethod::Play, 0, 0).Id(), 1);
  animation->PlayAnimation("Skill9", 1, true, true);
  EXPECT_THAT(TakeLog(), ElementsAre("error: Animation state not found for animation name: 'Skill9'",
                                     "error: Animation with name 'Skill9' does not exist"));
  // Follows 1 directly: the play with two flags took no number.
  EXPECT_EQ(animation->PlayJumpFall().Id(), 2) << "the request counts all the same";
  EXPECT_THROW(animation->Duration("Skill9"), Engine::KeyNotFoundException);
  EXPECT_EQ(animation->Duration("Attack1"), 1);
}

}  // namespace
}  // namespace HeroStateMachines
