#pragma once

namespace MathUtils {

inline constexpr float TWO_PI = 6.2831855f;
inline constexpr float HALF_PI = 1.5707964f;
inline constexpr float QUARTER_PI = 0.7853982f;
inline constexpr float SQRT2 = 1.4142135f;
inline constexpr float SQRT3 = 1.7320508f;

// Never negative for a positive end.
float FloatMod(float value, float end);

// Wraps the value into the range from start up to, but without, end.
float Normalize(float value, float start, float end);
float WrapAngle(float angle);
// The angle equal to target that lies nearest to current.
float MinAngle(float current, float target);

// Where the value lies between min and max: 0 to 1, or newMin to newMax.
float NormalizeRange(float value, float min, float max);
float NormalizeRange(float value, float min, float max, float newMin, float newMax);

int IntMultSqrt2(int val);

}  // namespace MathUtils
