/*
 * Lets a tween move a slider and checks that listeners hear every value written, whether or not it
 * differs.
 */
#include "battle_ui/screen/tween_slider.h"

#include "support/application_test.h"

namespace {

TEST_F(ApplicationTest, ATweenedSliderReportsEveryValueThatItTakes) {
  TweenSlider& tween = Engine::NewObject("Bar").Add<TweenSlider>();
  const Engine::Slider& slider = tween.Object().Add<Engine::Slider>();
  std::vector<float> reported;
  tween.onChange.Subscribe([&](float value) { reported.push_back(value); });
  tween.from = 0.75f;
  tween.to = 0.25f;
  tween.duration = 0.5f;

  tween.ResetToBeginning();
  tween.PlayForward();
  RunFrames(2, 0.25);
  // Two steps of 0.25 out of 0.5 seconds: the start 0.75, halfway 0.5, the end 0.25.
  EXPECT_EQ(reported, (std::vector{0.75f, 0.5f, 0.25f}));
  EXPECT_EQ(slider.Value(), 0.25f);

  tween.SetValue(0.25f);
  EXPECT_EQ(reported.size(), 4) << "unchanged, but written";
  EXPECT_EQ(tween.Value(), 0.25f);
}

}  // namespace
