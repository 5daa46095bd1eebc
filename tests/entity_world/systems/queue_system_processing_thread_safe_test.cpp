/*
 * Feeds integers through a queue that belongs to the class and not to an instance: AddToQueue,
 * QueueCount and the limit are static, while Process works on one system. The queue exists as long
 * as some instance does, so a test creates a system before it queues anything. That also gives the
 * next test a fresh queue and limit.
 */
#include "entity_world/systems/queue_system_processing_thread_safe.h"

#include <gmock/gmock.h>

#include <numeric>
#include <thread>

namespace {

using testing::ElementsAre;

class CountingQueueSystem final : public QueueSystemProcessingThreadSafe<CountingQueueSystem, int> {
 public:
  using QueueSystemProcessingThreadSafe::Process;
  std::vector<int> processed;

 protected:
  // Would hide the base's Process() without parameters, which the using declaration keeps
  // callable.
  void Process(int item) override {
    processed.push_back(item);
    if (item == 0) AddToQueue(-1);
  }
};

// Item 0 queues -1 in the first pass, behind 119, so the third pass handles the last 20 items and
// then -1: 121 in all.
TEST(QueueSystemProcessingThreadSafeTest, ProcessesSoMuchInAPassInOrder) {
  CountingQueueSystem system;
  for (int i = 0; i < 120; ++i) CountingQueueSystem::AddToQueue(i);
  std::vector<std::size_t> counts;
  for (int pass = 0; pass < 3; ++pass) {
    system.Process();
    counts.push_back(system.processed.size());
  }
  EXPECT_THAT(counts, ElementsAre(50, 100, 121));
  EXPECT_TRUE(std::is_sorted(system.processed.begin(), system.processed.end() - 1));
  EXPECT_EQ(system.processed.back(), -1);

  CountingQueueSystem::AddToQueue(0);
  system.Process();
  EXPECT_EQ(CountingQueueSystem::QueueCount(), 1) << "what is queued in a pass waits for the next";
  CountingQueueSystem::SetQueueProcessingLimit(0);
  system.Process();
  EXPECT_EQ(CountingQueueSystem::QueueCount(), 1);
}

TEST(QueueSystemProcessingThreadSafeTest, InstancesShareTheQueueAndTheLastTakesItAlong) {
  {
    CountingQueueSystem second;
    {
      // Goes while the second instance lives on, so the queue and its limit must survive this
      // block.
      const CountingQueueSystem first;
      CountingQueueSystem::AddToQueue(1);
      CountingQueueSystem::AddToQueue(2);
      CountingQueueSystem::SetQueueProcessingLimit(1);
    }
    second.Process();
    EXPECT_THAT(second.processed, ElementsAre(1));
  }
  EXPECT_THROW(CountingQueueSystem::AddToQueue(3), Engine::KeyNotFoundException);
  const CountingQueueSystem next;
  EXPECT_EQ(CountingQueueSystem::QueueCount(), 0);
  EXPECT_EQ(CountingQueueSystem::GetQueueProcessingLimit(), 50);
}

TEST(QueueSystemProcessingThreadSafeTest, AnyThreadMayFeedIt) {
  CountingQueueSystem system;
  const auto feed = [] {
    // Starts at 1 because item 0 would queue another one. Two feeds make 2 * 500500 = 1001000; a
    // lost item would keep the loop below from ending.
    for (int i = 1; i <= 1000; ++i) CountingQueueSystem::AddToQueue(i);
  };
  std::thread one(feed), two(feed);
  while (system.processed.size() < 2000) system.Process();
  one.join();
  two.join();
  EXPECT_EQ(std::accumulate(system.processed.begin(), system.processed.end(), 0), 1001000);
}

}  // namespace
