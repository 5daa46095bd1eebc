/*
 * Checks systems whose instances share one queue and one limit. AddToQueue fills the queue without
 * needing an instance at hand, and each call of Process works off items up to the limit, in order.
 * Both last as long as some instance exists.
 */
#include "entity_world/queue_system_processing_thread_safe.h"

#include <gmock/gmock.h>

#include <numeric>
#include <thread>

namespace {

using testing::ElementsAre;

class CountingSystem final : public QueueSystemProcessingThreadSafe<CountingSystem, int> {
 public:
  using QueueSystemProcessingThreadSafe::Process;
  std::vector<int> processed;

 protected:
  void Process(int item) override {
    processed.push_back(item);
    // Lets a test queue something during a pass: each 0 brings in a -1.
    if (item == 0) AddToQueue(-1);
  }
};

TEST(QueueSystemProcessingThreadSafeTest, ProcessesSoMuchInAPassInOrder) {
  CountingSystem system;
  for (int i = 0; i < 120; ++i) CountingSystem::AddToQueue(i);
  std::vector<std::size_t> counts;
  for (int pass = 0; pass < 3; ++pass) {
    system.Process();
    counts.push_back(system.processed.size());
  }
  // 120 items and the -1 that the 0 adds make 121: 50, 50 and the remaining 21.
  EXPECT_THAT(counts, ElementsAre(50, 100, 121));
  EXPECT_TRUE(std::is_sorted(system.processed.begin(), system.processed.end() - 1));
  EXPECT_EQ(system.processed.back(), -1);

  CountingSystem::AddToQueue(0);
  system.Process();
  EXPECT_EQ(CountingSystem::QueueCount(), 1) << "what is queued in a pass waits for the next";
  CountingSystem::SetQueueProcessingLimit(0);
  system.Process();
  EXPECT_EQ(CountingSystem::QueueCount(), 1);
}

TEST(QueueSystemProcessingThreadSafeTest, InstancesShareTheQueueAndTheLastTakesItAlong) {
  {
    CountingSystem second;
    {
      const CountingSystem first;
      CountingSystem::AddToQueue(1);
      CountingSystem::AddToQueue(2);
      CountingSystem::SetQueueProcessingLimit(1);
    }
    // first is gone, but the queue and the limit of 1 remain, as second still exists.
    second.Process();
    EXPECT_THAT(second.processed, ElementsAre(1));
  }
  EXPECT_THROW(CountingSystem::AddToQueue(3), Engine::KeyNotFoundException);
  const CountingSystem next;
  EXPECT_EQ(CountingSystem::QueueCount(), 0);
  EXPECT_EQ(CountingSystem::GetQueueProcessingLimit(), 50);
}

TEST(QueueSystemProcessingThreadSafeTest, AnyThreadMayFeedIt) {
  CountingSystem system;
  const auto feed = [] {
    // Starts at 1, as a 0 would add a -1 and upset the sum, 2 * (1000 * 1001 / 2) = 1001000.
    for (int i = 1; i <= 1000; ++i) CountingSystem::AddToQueue(i);
  };
  std::thread one(feed), two(feed);
  while (system.processed.size() < 2000) system.Process();
  one.join();
  two.join();
  EXPECT_EQ(std::accumulate(system.processed.begin(), system.processed.end(), 0), 1001000);
}

}  // namespace
