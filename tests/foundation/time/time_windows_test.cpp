/*
 * Checks time windows that include both their ends, can be opened earlier for a while, and can be
 * tied to certain inputs.
 */
#include "foundation/time/time_windows.h"

#include <gtest/gtest.h>

namespace {

TEST(TimeWindows, IncludeBothEndsAndOpenSooner) {
  AttackStateWindow window(0.2f, 0.5f);
  EXPECT_TRUE(window.IsTransitionAvailable(0.2f));
  EXPECT_TRUE(window.IsTransitionAvailable(0.5f));
  EXPECT_FALSE(window.IsTransitionAvailable(0.51f));

  // The two calls add up and move the start from 0.2 to 0. ReturnToOriginalValue undoes both at
  // once.
  window.StartSoonerBy(0.1f);
  window.StartSoonerBy(0.1f);
  EXPECT_TRUE(window.IsTransitionAvailable(0));
  window.ReturnToOriginalValue();
  EXPECT_FALSE(window.IsTransitionAvailable(0));
  EXPECT_EQ(window.Start(), 0.2f);
}

TEST(TimeWindows, AcceptOnlyTheirInputs) {
  using Input = InputAcceptWindow::Input;
  const InputAcceptWindow window({0.2f, 0.5f}, {Input::ComboAttack});
  EXPECT_TRUE(window.IsAccept(0.3f, Input::ComboAttack));
  EXPECT_FALSE(window.IsAccept(0.3f, Input::Jump));
  // The right input does not help outside the window; both conditions have to hold.
  EXPECT_FALSE(window.IsAccept(0.6f, Input::ComboAttack));
}

}  // namespace
