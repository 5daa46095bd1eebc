#pragma once

#include <functional>
#include <vector>

#include "engine/context/view.h"

namespace MiscExtension {

bool IsNullOrEmpty(const std::vector<double>& numbers);

// Calls once the view has what its context gives it: at once, or in a later frame. Never for a view that is
// destroyed first.
void WaitUntilFinshRegister(Engine::View& view, std::function<void()> onFinish);

}  // namespace MiscExtension
