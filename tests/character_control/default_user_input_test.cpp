/*
 * Checks how DefaultUserInput keeps requests between the press and the moment they are taken up,
 * without any world around it. Jumps and dashes grow old, skills carry an id and a rank, and fresh
 * presses last for one frame. Time passes only through EndFrame.
 */
#include "character_control/input/default_user_input.h"

#include <gtest/gtest.h>

namespace HeroStateMachines {
namespace {

const SkillId SKILL("1_Skill1_1");

struct DefaultUserInputTest : testing::Test {
  // First the world's part of the frame ends, which drops what was new in it, then the waiting
  // requests age by dt.
  void EndFrame(float dt) {
    input.PostWorldUpdate();
    input.Update(dt);
  }

  // A jump lives for 0.25 seconds and a dash for none. These numbers and the steps of 0.125 are
  // exact in binary, so the ages add up without rounding.
  DefaultUserInput input{nullptr, 0.25f, 0};
};

TEST_F(DefaultUserInputTest, JumpsAndDashesWaitUntilTheyAreTakenUpOrTooOld) {
  input.StartJump();
  input.StartDash();
  EXPECT_TRUE(input.IsInputDash()) << "is seen once, however short its life";
  EndFrame(0.125f);
  EXPECT_FALSE(input.IsInputDash());
  EXPECT_TRUE(input.IsInputJump());

  // Without starting afresh the jump would be 0.25 old after the next step, and gone.
  input.StartJump();
  EndFrame(0.125f);
  EXPECT_TRUE(input.IsInputJump()) << "asked for again, it is young again";
  input.SetEnableInput(false);
  EndFrame(0.125f);
  EXPECT_FALSE(input.IsInputJump()) << "it grows old while input is disabled";

  input.SetEnableInput(true);
  input.StartJump();
  input.OnJumpInputConsumed();
  EXPECT_FALSE(input.IsInputJump());
}

TEST_F(DefaultUserInputTest, DisabledInputIgnoresPressesButNotReleases) {
  input.StartRun();
  input.SetRunDirection(Direction::Left, true);
  input.SetEnableInput(false);

  input.StartJump();
  input.StartDash();
  input.StartComboAttack();
  input.StartSkill(SKILL);
  // Ignored like the presses, both the direction and the flag for backward.
  input.SetRunDirection(Direction::Right, false);
  EXPECT_FALSE(input.IsInputJump() || input.IsInputDash() || input.IsInputAttack() || input.IsInputSkill());
  EXPECT_EQ(input.RunDirection(), Direction::Left);
  EXPECT_TRUE(input.IsInputRun() && input.IsBackward()) << "what was held before is still held";

  input.SetBackward(false);
  // Releases still get through, or he would go on running after the input is enabled again.
  input.StopRun();
  EXPECT_FALSE(input.IsInputRun() || input.IsBackward());
}

TEST_F(DefaultUserInputTest, ReleasingAllKeepsTheSkillThatWasAskedFor) {
  EXPECT_EQ(input.SkillId(), nullptr);
  input.StartSkill(SKILL);
  input.StartComboAttack();
  input.ReleaseAllInput();
  EXPECT_FALSE(input.IsInputSkill() || input.IsInputAttack());
  // Releasing clears the request but leaves its id readable; StopSkill clears the id as well.
  ASSERT_NE(input.SkillId(), nullptr);
  EXPECT_EQ(*input.SkillId(), SKILL);
  input.StopSkill();
  EXPECT_EQ(input.SkillId(), nullptr);
}

TEST_F(DefaultUserInputTest, WhatTheGameAsksForOutranksPresses) {
  const SkillId order("1_Resurrect1_1");
  input.StartSkill(SKILL);
  input.OrderSkill(order);
  // Neither a press nor a release of the button touches the order.
  input.StartSkill(SKILL);
  input.StopSkill();
  ASSERT_TRUE(input.IsInputSkill());
  EXPECT_EQ(*input.SkillId(), order);

  // An order ends when it is taken up or, as below, when all input is released. After either,
  // presses count again.
  input.OnSkillCastingRequestConsumed();
  input.StartSkill(SKILL);
  EXPECT_EQ(*input.SkillId(), SKILL);
  input.OrderSkill(order);
  input.ReleaseAllInput();
  input.StartSkill(SKILL);
  EXPECT_EQ(*input.SkillId(), SKILL);
}

TEST_F(DefaultUserInputTest, APressIsNewForOneFrame) {
  input.OnAttackButtonPressed();
  input.OnJoyStickDirectionJustChanged();
  EXPECT_TRUE(input.IsAttackJustPressed() && input.IsJoyStickDirectionJustChanged());
  EndFrame(0.1f);
  EXPECT_FALSE(input.IsAttackJustPressed() || input.IsJoyStickDirectionJustChanged());

  input.OnAttackButtonReleased();
  // If presses were simply added and releases subtracted, the count would be at -1 here and the
  // next press would only bring it to 0.
  input.OnAttackButtonReleased();
  EXPECT_FALSE(input.IsAttackJustPressed());
  input.OnAttackButtonPressed();
  EXPECT_TRUE(input.IsAttackJustPressed()) << "a release too many doesn't count";
}

}  // namespace
}  // namespace HeroStateMachines
