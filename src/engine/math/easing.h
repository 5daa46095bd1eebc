#pragma once

#include <string_view>

namespace Engine {

// The value on the way from start to end, at a part t of the time. Exactly the start at 0 and before, exactly
// the end at 1 and after; some kinds lead outside in between.
using Easing = float (*)(float start, float end, float t);

// "Linear", "Spring", or "EaseIn", "EaseOut" or "EaseInOut" with one of "Quad", "Cubic", "Quart", "Quint",
// "Sine", "Expo", "Circ", "Bounce", "Back" and "Elastic". "EaseInBack2" draws back further than "EaseInBack".
// Fails for an unknown name.
Easing EasingNamed(std::string_view name);

}  // namespace Engine
