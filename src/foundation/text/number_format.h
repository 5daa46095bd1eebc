#pragma once

#include <cstdint>
#include <string>

// Numbers as the player reads them, the same on every device. A float counts as the seven digits that it
// can tell apart, so 0.285f is 0.285 and not a little less; halves round away from zero.
namespace NumberFormat {

std::string Grouped(std::int64_t number);              // 1,234,567
std::string Rounded(float number, int decimals);       // always so many decimals: 2.50
std::string RoundedShort(float number, int decimals);  // at most so many, no zeros at the end: 2.5
std::string Percent(float fraction);                   // 0.25 is 25%
std::string Plain(float number);                       // all its digits and no more: 12.34

// What Plain writes, as a number.
double SevenDigits(double number);

}  // namespace NumberFormat

namespace MiscExtension {

// Cuts towards zero to so many decimals: 1.239 to 1.23. The value counts as it is written, with seven digits:
// 0.53f, which is a little less, keeps both decimals. Multiply a float as a double before, or the product's
// own rounding may cost the last one.
float Truncate(double value, int digits);

}  // namespace MiscExtension
