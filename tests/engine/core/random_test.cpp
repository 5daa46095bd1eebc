/*
 * Checks a seeded random generator. The tests look at the spread of first draws, at the fixed
 * numbers behind a seed and at the ends of a range. Integer ranges leave out their second end,
 * while floats need only stay between both.
 */
#include "engine/core/random.h"

#include <gtest/gtest.h>

#include <limits>
#include <set>

namespace Engine {
namespace {

class RandomTest : public testing::Test {
 protected:
  Random random;
};

// Seeds are often the last one plus one, and then only the first draw is used.
TEST_F(RandomTest, FirstDrawsOfNeighbouringSeedsAreEvenAndUnrelated) {
  constexpr int DRAWS = 100'000;
  constexpr int SIDES = 10;
  std::array<std::array<int, SIDES>, SIDES> pairs{};
  // Each seed's first draw is paired with that of the seed before. 100'000 pairs over 10 * 10
  // cells make about 1000 a cell, give or take 150.
  for (int seed = -DRAWS / 2, before = 0; seed < DRAWS / 2; ++seed) {
    random.Seed(seed);
    const int drawn = random.Range(0, SIDES);
    ++pairs[before][drawn];
    before = drawn;
  }
  for (const auto& row : pairs) {
    for (const int count : row) EXPECT_NEAR(count, DRAWS / SIDES / SIDES, 150);
  }
}

TEST_F(RandomTest, ASeedFixesTheDrawsForEveryMachine) {
  random.Seed(1001);
  const std::vector<int> numbers{random.Range(0, 1000), random.Range(0, 1000), random.Range(0, 1000)};
  EXPECT_EQ(numbers, (std::vector<int>{325, 229, 228}));
}

TEST_F(RandomTest, IntegersReachAllButTheUpperEnd) {
  constexpr int LOWEST = std::numeric_limits<int>::min();
  constexpr int HIGHEST = std::numeric_limits<int>::max();
  struct Case {
    int min, max;
    std::set<int> possible;
  };
  // Reversed ends still leave out the second: from 2 to -1 gives 2, 1 and 0. Equal ends give that
  // number. With at most three possible values, 200 draws practically can't miss one.
  for (const Case& range :
       {Case{-1, 2, {-1, 0, 1}}, Case{0, 1, {0}}, Case{7, 7, {7}}, Case{2, -1, {2, 1, 0}},
        Case{HIGHEST - 1, HIGHEST, {HIGHEST - 1}}, Case{LOWEST, LOWEST + 2, {LOWEST, LOWEST + 1}}}) {
    std::set<int> drawn;
    for (int i = 0; i < 200; ++i) drawn.insert(random.Range(range.min, range.max));
    EXPECT_EQ(drawn, range.possible) << range.min << " to " << range.max;
  }
  // The widest range overflows nothing and reaches both halves.
  int negative = 0;
  for (int i = 0; i < 1000; ++i) negative += random.Range(LOWEST, HIGHEST) < 0;
  EXPECT_NEAR(negative, 500, 100);
}

TEST_F(RandomTest, FloatsStayWithinTheirEnds) {
  // Rounding must not carry a draw past an end; the last pair is reversed, hence std::min and
  // std::max below.
  for (const auto& [min, max] : {std::pair{0.0f, 1.0f}, {2.0f, 2.0f}, {-0.1f, 0.3f}, {1e-10f, -1e10f}}) {
    for (int i = 0; i < 1000; ++i) {
      const float drawn = random.Range(min, max);
      ASSERT_GE(drawn, std::min(min, max));
      ASSERT_LE(drawn, std::max(min, max));
    }
  }
}

}  // namespace
}  // namespace Engine
