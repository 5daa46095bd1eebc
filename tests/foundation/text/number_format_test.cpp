/*
 * Pins down how numbers become text for display and how they are cut to fewer decimals or to whole
 * numbers, mostly with values whose float lies just beside the decimal that was written.
 */
#include "foundation/text/number_format.h"

#include <gtest/gtest.h>

#include <cmath>

#include "foundation/math/vector_extension.h"
#include "foundation/text/integer_extension.h"

namespace {

using namespace IntegerExtension;
using namespace NumberFormat;

TEST(NumberFormat, GroupsThousands) {
  EXPECT_EQ(Grouped(1234567), "1,234,567");
  EXPECT_EQ(Grouped(-123456), "-123,456");
  EXPECT_EQ(ToNumberQuantityFormat(999), "999");
  EXPECT_EQ(ToNumberQuantityFormat(1000), "1,000");
  // The quantity format groups from 1000 upwards only, so a negative number stays plain, unlike
  // with Grouped.
  EXPECT_EQ(ToNumberQuantityFormat(-5000), "-5000");
}

// Authored decimals: no binary fraction may tip a half downwards.
TEST(NumberFormat, RoundsHalvesAwayFromZero) {
  EXPECT_EQ(ToPercent(0.25f), "25%");
  EXPECT_EQ(ToPercent(0.125f), "13%");
  // The float nearest to 0.285 lies slightly below it, so rounding its binary value would give
  // 28%. The same holds for 0.145 and 0.1255 below.
  EXPECT_EQ(ToPercent(0.285f), "29%");
  EXPECT_EQ(ToPercent(-0.001f), "0%");
  EXPECT_EQ(Rounded(0.25f, 1), "0.3");
  EXPECT_EQ(Rounded(2.5f, 0), "3");
  EXPECT_EQ(Rounded(2, 1), "2.0");
  EXPECT_EQ(RoundedShort(0.145f, 2), "0.15");
  EXPECT_EQ(RoundedShort(25, 2), "25");
  EXPECT_EQ(VectorExtension::ToPreciseString(glm::vec3(1.5f, 0, -0.1255f)), "x: 1.5 y: 0 z: -0.126");
}

TEST(NumberFormat, CutsDecimals) {
  EXPECT_EQ(MiscExtension::Truncate(1.239f, 2), 1.23f);
  EXPECT_EQ(MiscExtension::Truncate(-1.239f, 2), -1.23f);
  EXPECT_EQ(Plain(MiscExtension::Truncate(12.345f, 2)), "12.34");
  EXPECT_EQ(Plain(12345678), "12345680");

  EXPECT_EQ(DecimalPart(3.25f), 0.25f);
  // Plain subtraction of 7 would leave a little less than 0.1f.
  EXPECT_EQ(DecimalPart(7.1f), 0.1f);
  EXPECT_EQ(DecimalPart(2), 0);
  EXPECT_EQ(DecimalPart(12345678), 0);

  EXPECT_EQ(ToInt(-2.9f), -2);
  // A bare cast of such a value, or of NaN, is undefined in C++.
  EXPECT_EQ(ToInt(1e20f), INT_MAX);
  EXPECT_EQ(ToInt(std::nanf("")), 0);
}

}  // namespace
