/*
 * Checks that an OrderedMap iterates by place, not by key, and fills freed places again.
 */
#include "foundation/collections/ordered_map.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::Pair;

TEST(OrderedMapTest, EntriesKeepTheirPlaceAndFreedPlacesAreTakenLastFreedFirst) {
  OrderedMap<std::string, int> map;
  // The right side of the assignment is evaluated first, so the size is taken before the key goes
  // in: c gets 0 and b gets 3.
  for (const char* key : {"c", "a", "d", "b"}) map[key] = static_cast<int>(map.size());
  const int* const last = map.Find("b");
  map["a"] = 10;
  EXPECT_FALSE(map.Add("a", 11));
  EXPECT_THAT(map, ElementsAre(Pair("c", 0), Pair("a", 10), Pair("d", 2), Pair("b", 3)));

  EXPECT_TRUE(map.Remove("c"));
  EXPECT_TRUE(map.Remove(std::next(map.begin())->first));  // d, by the key that goes with it
  EXPECT_FALSE(map.Remove("d"));
  EXPECT_EQ(map.Find("d"), nullptr);
  EXPECT_THAT(map, ElementsAre(Pair("a", 10), Pair("b", 3)));

  OrderedMap<std::string, int> copy = map;
  // Removing c freed place 0 and removing d then freed place 2, so x takes 2, y takes 0 and z goes
  // to the end.
  for (const char* key : {"x", "y", "z"}) EXPECT_TRUE(map.Add(key, 0));
  EXPECT_THAT(map, ElementsAre(Pair("y", 0), Pair("a", 10), Pair("x", 0), Pair("b", 3), Pair("z", 0)));
  // An entry keeps its address while others come and go.
  EXPECT_EQ(map.Find("b"), last);

  // The copy took the free places along, so its x also lands between a and b.
  copy["x"] = 1;
  EXPECT_THAT(copy, ElementsAre(Pair("a", 10), Pair("x", 1), Pair("b", 3)));
}
