/*
 * Checks a growable table that keeps its places and its count apart: a place can be read up to the
 * capacity, while removing and walking stop at the count. BagOf fills a bag through Add and
 * ElementsOf reads it back through the iterators, so contents are compared in order. Capacities
 * are pinned to exact numbers, which makes the growth rule part of what is tested.
 */
#include "entity_world/entities/bag.h"

#include <gmock/gmock.h>

#include <algorithm>
#include <string>

namespace {

using testing::ElementsAre;

Bag<std::string> BagOf(std::initializer_list<std::string> elements) {
  Bag<std::string> bag;
  for (const std::string& element : elements) bag.Add(element);
  return bag;
}

std::vector<std::string> ElementsOf(const Bag<std::string>& bag) { return {bag.begin(), bag.end()}; }

TEST(BagTest, IsATableThatGrowsToItsHighestPlace) {
  Bag<std::string> bag = BagOf({"a", "b", "c"});
  bag.Set(1, "B");
  EXPECT_EQ(bag.Count(), 3);
  // Setting a place beyond the capacity makes room for twice the index, 2 * 40 = 80, and the count
  // becomes 40 + 1.
  bag.Set(40, "x");
  EXPECT_EQ(bag.Capacity(), 80);
  EXPECT_EQ(bag.Count(), 41);
  EXPECT_EQ(bag.Get(39), "");
  EXPECT_EQ(bag.Get(40), "x");
  EXPECT_EQ(bag.Get(79), "");
  EXPECT_THROW(bag.Get(80), Engine::ArgumentException);
  EXPECT_THROW(bag.Get(-1), Engine::ArgumentException);

  // Twice index 0 is still 0, so a bag without any room needs a place of its own here.
  Bag<int> smallest(0);
  smallest.Set(0, 7);
  EXPECT_EQ(smallest.Get(0), 7);
}

TEST(BagTest, GrowsByHalfWhenFull) {
  Bag<int> bag(4);
  std::vector<int> capacities;
  for (int i = 0; i < 12; ++i) {
    bag.Add(i);
    if (capacities.empty() || capacities.back() != bag.Capacity()) capacities.push_back(bag.Capacity());
  }
  // A full bag of n grows to n * 3 / 2 + 1 in whole numbers: 4, 7, 11, 17. The twelfth element is
  // the first to need 17.
  EXPECT_THAT(capacities, ElementsAre(4, 7, 11, 17));
}

TEST(BagTest, FillsAGapWithItsLastElement) {
  Bag<std::string> bag = BagOf({"a", "b", "c", "b", "d"});
  EXPECT_TRUE(bag.Remove("b"));  // the last of them
  EXPECT_THAT(ElementsOf(bag), ElementsAre("a", "b", "c", "d"));
  EXPECT_EQ(bag.RemoveAt(0), "a");
  EXPECT_THAT(ElementsOf(bag), ElementsAre("d", "b", "c"));
  EXPECT_EQ(bag.RemoveLast(), "c");
  // Place 2 is still within the capacity and reads as empty, but it lies outside the count of 2,
  // so removing it throws.
  EXPECT_EQ(bag.Get(2), "");
  EXPECT_THROW(bag.RemoveAt(2), Engine::ArgumentException);

  EXPECT_FALSE(bag.RemoveAll(BagOf({"x", "y"})));
  EXPECT_TRUE(bag.RemoveAll(BagOf({"x", "d"})));
  EXPECT_THAT(ElementsOf(bag), ElementsAre("b"));
  bag.Clear();
  EXPECT_EQ(bag.RemoveLast(), "");
  EXPECT_EQ(bag.Capacity(), 16);
}

TEST(BagTest, IsAStandardRange) {
  static_assert(std::ranges::forward_range<const Bag<int>>);
  const Bag<std::string> bag = BagOf({"a", "bb", "ccc"});
  EXPECT_EQ(std::ranges::find(bag, 2u, &std::string::size)->front(), 'b');
  EXPECT_EQ(std::find(bag.begin(), bag.end(), "d"), bag.end());
  EXPECT_TRUE(std::ranges::empty(Bag<int>()));
}

TEST(BagTest, WalkingSeesWhatIsAddedMeanwhile) {
  Bag<int> bag(1);
  bag.Add(1);
  int sum = 0;
  // The loop asks for end() once, before the bag has grown, so the end has to follow the live
  // count. The sum is 1 + 2 + ... + 20 = 210.
  for (const int element : bag) {
    sum += element;
    if (element < 20) bag.Add(element + 1);
  }
  EXPECT_EQ(sum, 210);
}

}  // namespace
