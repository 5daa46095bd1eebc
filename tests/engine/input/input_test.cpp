#include "engine/input/input.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

// What happens to the J key before each frame ('+' press, '-' release), and what the frame sees.
struct Frame {
  std::string_view events;
  bool held, pressed, released;
};

TEST(InputTest, AFrameSeesWhatHappenedSinceTheLast) {
  Input input;
  const std::vector<Frame> frames{
      {"", false, false, false},  {"+", true, true, false}, {"", true, false, false},
      {"++", true, false, false}, {"-+", true, true, true}, {"-", false, false, true},
      {"-", false, false, false}, {"+-", true, true, true},  // a tap within one frame still strikes
      {"", false, false, false},
  };
  for (std::size_t i = 0; i < frames.size(); ++i) {
    for (const char event : frames[i].events) event == '+' ? input.Press(Key::J) : input.Release(Key::J);
    input.Sample();
    EXPECT_EQ(input.IsHeld(Key::J), frames[i].held) << "frame " << i;
    EXPECT_EQ(input.WasPressed(Key::J), frames[i].pressed) << "frame " << i;
    EXPECT_EQ(input.WasReleased(Key::J), frames[i].released) << "frame " << i;
    EXPECT_FALSE(input.IsHeld(Key::K));
  }
}

}  // namespace
}  // namespace Engine
