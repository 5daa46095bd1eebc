/*
 * Judges whole pictures by the number of colours in them, without comparing them to stored images.
 * A scene is painted to a canvas, and the colours that cover enough pixels are counted.
 */
#include "engine/camera/camera.h"
#include "engine/rendering/paint_screen.h"
#include "engine/scene/template.h"
#include "support/characters_test.h"
#include "support/player_test.h"

namespace {

// Of the colours on the screen, those that cover enough to be a thing.
std::size_t ColorsSeen() {
  Engine::Canvas canvas;
  Engine::PaintScreen(canvas);
  std::unordered_map<std::uint32_t, int> counts;
  for (const std::uint32_t pixel : canvas.Pixels()) ++counts[pixel];
  // In pixels; a colour on 99 of them is passed over as an edge or a speck.
  constexpr int ENOUGH = 100;
  return static_cast<std::size_t>(
      std::count_if(counts.begin(), counts.end(), [](const auto& color) { return color.second >= ENOUGH; }));
}

class TitlePictureTest : public PlayerTest {};

TEST_F(TitlePictureTest, HasMoreThanABackground) {
  // Before the launch there is only the background.
  EXPECT_EQ(ColorsSeen(), 1u);
  Launch();
  EXPECT_GT(ColorsSeen(), 20u);
}

class FightPictureTest : public CharactersTest {};

TEST_F(FightPictureTest, ShowsTheFighterBeforeTheRoad) {
  Engine::Instantiate(
      Engine::Resources::Current().Require<Engine::Template>("Maps/Map4/Terrain/Road")->Root());
  RunFrames(1);
  // Counted before the hero is added, so that the road's own colours don't count for him: with 30
  // here, at least 36 are needed below.
  const std::size_t road = ColorsSeen();
  EXPECT_GT(road, 20u);
  AddHero();
  EXPECT_GT(ColorsSeen(), road + 5);
}

}  // namespace
