/*
 * Checks that ForEach does each part exactly once and is done when it returns, without helpers and
 * with three, over many rounds on the same Workers.
 */
#include "engine/tasks/workers.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

TEST(WorkersTest, DoEveryPartOnceWithAndWithoutHelp) {
  for (const int helpers : {0, 3}) {
    Workers workers(helpers);
    std::vector<int> done(50);
    constexpr int ROUNDS = 200;
    for (int round = 0; round < ROUNDS; ++round) {
      workers.ForEach(static_cast<int>(done.size()), [&](int part, int worker) {
        // The number may equal `helpers`: with none, 0 is left.
        EXPECT_LE(worker, helpers);
        // Needs no lock, as each part has its own element.
        ++done[static_cast<std::size_t>(part)];
      });
    }
    EXPECT_EQ(done, std::vector<int>(done.size(), ROUNDS)) << helpers;
  }
}

}  // namespace
}  // namespace Engine
