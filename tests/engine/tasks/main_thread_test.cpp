/*
 * Checks that the functions made by CallBack can be called on another thread, while their work
 * waits for the main thread's next frame and runs in the order of the calls.
 */
#include "engine/tasks/main_thread.h"

#include <thread>

#include "support/application_test.h"

using Engine::MainThread;

class MainThreadTest : public ApplicationTest {};

TEST_F(MainThreadTest, WorkCalledForElsewhereIsDoneHereInTheNextFrame) {
  std::vector<int> done;
  const auto work = [&](int number) {
    // The thread is noted here, where CallBack is called, not where the result is called later.
    return MainThread::Current().CallBack([&done, number, here = std::this_thread::get_id()] {
      EXPECT_EQ(std::this_thread::get_id(), here);
      done.push_back(number);
    });
  };
  const auto first = work(1);
  const auto second = work(2);
  const auto failing = MainThread::Current().CallBack([] { throw Engine::Exception("broken"); });
  std::thread([&] {
    failing();
    second();
    first();
    // The second call adds nothing: the frame below yields 2, 1 and not 2, 1, 1.
    first();
  }).join();
  EXPECT_TRUE(done.empty());

  RunFrames(1);
  EXPECT_EQ(done, (std::vector{2, 1}));
  EXPECT_EQ(TakeLog().size(), 1);  // the failure, which stopped nothing

  first();
  RunFrames(1);
  EXPECT_EQ(done.size(), 2);
}

TEST_F(MainThreadTest, ACallAfterTheEndIsNothing) {
  const auto held = std::make_shared<int>();
  const auto late = MainThread::Current().CallBack([held] { ADD_FAILURE() << "done in another run"; });
  Restart();
  // The end of the run lets go of the work and what it captured, though `late` itself still
  // exists.
  EXPECT_EQ(held.use_count(), 1);

  std::thread(late).join();
  RunFrames(1);
}
