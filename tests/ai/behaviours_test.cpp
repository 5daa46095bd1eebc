#include "modifiers/damage/health_component.h"
#include "support/characters_test.h"

namespace {

class BehavioursTest : public CharactersTest, public testing::WithParamInterface<int> {};

TEST_P(BehavioursTest, HurtsAHeroWhoStandsStillAndLeavesAnOpening) {
  const Entity& hero = AddHero({12, 0});  // in the middle of an arena, where roots rise
  const Entity& monster = Add(CharacterId(GetParam(), 1), {7, 0});
  const auto& health = hero.Require<HealthComponent>();
  int frames = 0;
  while (frames < 1200 && health.IsFullHealth()) {
    RunFrames(1);
    ++frames;
  }
  EXPECT_LT(frames, 1200);

  // Its next blow can be seen coming: between two of them it stands or walks for a while.
  int pause = 0;
  int longestPause = 0;
  for (int frame = 0; frame < 300; ++frame) {
    RunFrames(1);
    const std::string_view state = StateOf(monster);
    pause = state == "Idle" || state == "Run" ? pause + 1 : 0;
    longestPause = std::max(longestPause, pause);
  }
  EXPECT_GT(longestPause, 60);
}
INSTANTIATE_TEST_SUITE_P(Monsters, BehavioursTest,
                         testing::Values(1102, 4007, 5003, 5004, 5005, 5006, 5007, 40012, 50000),
                         testing::PrintToStringParamName());

}  // namespace
