#pragma once

#include <functional>
#include <vector>

#include "engine/context/view.h"

namespace MiscExtension {

bool IsNullOrEmpty(const std::vector<double>& numbers);

// Cuts towards zero to so many decimals: 1.239 to 1.23. The value counts as it is written, with seven digits:
// 0.53f, which is a little less, keeps both decimals. Multiply a float as a double before, or the product's
// own rounding may cost the last one.
float Truncate(double value, int digits);

// Calls once the view has what its context gives it: at once, or in a later frame. Never for a view that is
// destroyed first.
void WaitUntilFinshRegister(Engine::View& view, std::function<void()> onFinish);

}  // namespace MiscExtension
