/*
 * Converts and adds whole numbers without overflow by working in a wider type and clamping the
 * result, and leaves the writing of numbers to NumberFormat.
 */
#include "foundation/text/integer_extension.h"

#include <cmath>
#include <limits>

#include "foundation/text/number_format.h"

namespace IntegerExtension {

int ToInt(float number) {
  using Limits = std::numeric_limits<int>;
  if (std::isnan(number)) return 0;
  // Clamped as a double, which holds both limits exactly. As a float the largest int would round
  // up to 2147483648, and the cast back would be undefined.
  return static_cast<int>(std::clamp<double>(number, Limits::min(), Limits::max()));
}

int Clamp(std::int64_t number) {
  using Limits = std::numeric_limits<int>;
  return static_cast<int>(std::clamp<std::int64_t>(number, Limits::min(), Limits::max()));
}

// The sum is made in 64 bits, where two ints can't overflow.
int Add(int a, int b) { return Clamp(std::int64_t{a} + b); }

std::string ToNumberQuantityFormat(int number) {
  return number < 1000 ? fmt::format("{}", number) : NumberFormat::Grouped(number);
}

std::string ToPercent(float number) { return NumberFormat::Percent(number); }

float DecimalPart(float number) {
  // For 3.1f this gives 3.1 and not 3.0999999, so the result is 0.1.
  const double written = std::abs(NumberFormat::SevenDigits(number));
  return static_cast<float>(written - std::floor(written));
}

}  // namespace IntegerExtension
