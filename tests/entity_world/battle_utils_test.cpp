/*
 * Checks the seeding of battle draws by repeating each one from a random source seeded by hand.
 */
#include "entity_world/battle_utils.h"

#include "engine/core/random.h"
#include "support/application_test.h"
#include "support/set_clock.h"

namespace {

class BattleUtilsTest : public ApplicationTest {};

TEST_F(BattleUtilsTest, DrawsFollowFromTheSecondOfTheWeekAndTheirCount) {
  using namespace std::chrono;
  const SetClock clock(local_days(2024y / May / 7) + 10s);  // a Tuesday
  BattleUtils::InitSeed();
  Engine::Random& random = Engine::Random::Current();
  for (const int draw : {1, 2}) {
    const float drawn = BattleUtils::RandomRange(0.0f, 1.0f);
    // Tuesday is one day into the week: 86400 + 10, so the two draws use the seeds 86411 and
    // 86412.
    random.Seed(24 * 60 * 60 + 10 + draw);
    EXPECT_EQ(drawn, random.Range(0.0f, 1.0f));
  }
}

}  // namespace
