#include "foundation/scene/misc_extension.h"

#include <cmath>

#include "engine/tasks/task_runner.h"
#include "foundation/text/number_format.h"

namespace MiscExtension {
namespace {

Engine::Task CallOnceRegistered(Engine::Ref<Engine::View> view, std::function<void()> onFinish) {
  while (view && !view->IsRegistered()) co_await Engine::NextFrame();
  if (view) onFinish();
}

}  // namespace

bool IsNullOrEmpty(const std::vector<double>& numbers) { return numbers.empty(); }

float Truncate(double value, int digits) {
  const double scale = std::pow(10.0, digits);
  return static_cast<float>(std::trunc(NumberFormat::SevenDigits(scale * value)) / scale);
}

void WaitUntilFinshRegister(Engine::View& view, std::function<void()> onFinish) {
  Engine::TaskRunner::Shared().Start(CallOnceRegistered(view, std::move(onFinish)));
}

}  // namespace MiscExtension
