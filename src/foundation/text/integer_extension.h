#pragma once

#include <cstdint>
#include <string>

namespace IntegerExtension {

// Cuts the fraction off. What doesn't fit becomes the nearest number that does; NaN becomes 0.
int ToInt(float number);

// These two stop at the largest and the smallest number.
int Clamp(std::int64_t number);
int Add(int a, int b);

// 999, 1,000, but -5000: only what is counted up gets its thousands grouped.
std::string ToNumberQuantityFormat(int number);

// 0.25 is 25%.
std::string ToPercent(float number);

// What follows the point when the number is written out: 0.25 for 3.25 and for -3.25.
float DecimalPart(float number);

}  // namespace IntegerExtension
