/*
 * Checks that names and indices of layers lead to each other, that a later Define replaces the
 * names of an earlier one, and that unknown names throw while unknown numbers give an empty name
 * or mask.
 */
#include "engine/scene/layers.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

TEST(LayersTest, NamesAndIndicesBelongTogether) {
  Layers layers;
  EXPECT_EQ(layers.Index("Default"), 0);
  layers.Define({"Old"});
  layers.Define({"Floor", "Door"});

  // Default keeps index 0 and the defined names count from 1.
  EXPECT_EQ(layers.Index("Door"), 2);
  EXPECT_EQ(layers.Name(2), "Door");
}

TEST(LayersTest, WhatIsNoLayerIsRefused) {
  Layers layers;
  layers.Define({"Old"});
  layers.Define({"Floor"});
  EXPECT_THROW(layers.Index("Old"), ArgumentException);
  EXPECT_THROW(layers.Index(""), ArgumentException);
  EXPECT_THROW(layers.Define(std::vector<std::string>(32, "Layer")), ArgumentException);
  // The refused Define above has left the earlier names in place.
  EXPECT_EQ(layers.Index("Floor"), 1);

  for (const int number : {-1, 2, 32, 1000}) EXPECT_EQ(layers.Name(number), "") << number;
  EXPECT_EQ(MaskOfLayer(31), 0x80000000u);
  for (const int number : {-1, 32, 1000}) EXPECT_EQ(MaskOfLayer(number), 0u) << number;
}

}  // namespace
}  // namespace Engine
