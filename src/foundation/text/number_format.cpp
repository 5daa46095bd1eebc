/*
 * Writes numbers by first reducing them to seven significant digits and then rounding or cutting,
 * so that the error of a float's binary form doesn't show. The other functions that handle
 * fractions build on SevenDigits.
 */
#include "foundation/text/number_format.h"

#include <charconv>
#include <cmath>

namespace NumberFormat {
namespace {

// Decimals as they are authored have their exact halves only once they are whole numbers and a half.
double Round(double number, int decimals) {
  const double scale = std::pow(10, decimals);
  // 0.285f times 100 is 28.4999996; seven digits make it 28.5, which rounds to 29 and gives 0.29.
  // Rounding the product directly would give 0.28.
  return std::round(SevenDigits(number * scale)) / scale + 0.0;  // + 0.0 turns -0 into 0
}

}  // namespace

double SevenDigits(double number) {
  const std::string text = fmt::format("{:.7g}", number);
  // Formatting and reading back does the rounding in decimal, and neither step depends on the
  // device's locale.
  std::from_chars(text.data(), text.data() + text.size(), number);
  return number;
}

std::string Grouped(std::int64_t number) {
  std::string text = fmt::format("{}", number);
  // Keeps a comma from following the minus: -123456 becomes -123,456, not -,123,456.
  const int firstDigit = number < 0 ? 1 : 0;
  for (int i = static_cast<int>(text.size()) - 3; i > firstDigit; i -= 3) text.insert(i, 1, ',');
  return text;
}

std::string Rounded(float number, int decimals) {
  return fmt::format("{:.{}f}", Round(number, decimals), decimals);
}

std::string RoundedShort(float number, int decimals) { return fmt::format("{}", Round(number, decimals)); }

std::string Percent(float fraction) { return fmt::format("{:.0f}%", Round(fraction * 100.0, 0)); }

std::string Plain(float number) { return fmt::format("{}", SevenDigits(number) + 0.0); }

}  // namespace NumberFormat

float MiscExtension::Truncate(double value, int digits) {
  const double scale = std::pow(10.0, digits);
  // For 0.53f and two digits the product is 52.999997, which seven digits make 53; cutting it
  // directly would leave 0.52.
  return static_cast<float>(std::trunc(NumberFormat::SevenDigits(scale * value)) / scale);
}
