#include <gtest/gtest.h>

#include "battle_ui/outcome/leave_dungeon_logic.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "engine/core/clock.h"
#include "engine/tasks/task_scheduler.h"
#include "support/run_test.h"

namespace {

class LeavingTest : public RunTest {
 protected:
  // How many components and tasks there are on the title, where nothing depends on how the hero has fared.
  std::pair<int, int> CountWhatIsLeft() {
    Engine::SceneManager::Current().Load("Title");
    RunFrames(60);
    int components = 0;
    Engine::SceneManager::Current().VisitComponents<Engine::Component>([&](const auto&) { ++components; });
    return {components, Engine::TaskScheduler::Current().Count()};
  }
};

TEST_F(LeavingTest, NothingIsLeftOfARunWheneverItIsLeft) {
  const std::function<void()> moments[] = {
      [&] {  // in a fight
        Send(10);
        RunFrames(120);
      },
      [&] {  // while the hero rejoices
        WinBothStages();
        RunFrames(100);
      },
      [&] {  // while he falls
        RunFrames(90);
        LoseHero();
        RunFrames(10);
      },
  };
  const auto before = CountWhatIsLeft();
  for (const auto& comesToTheMoment : moments) {
    Enter();
    comesToTheMoment();
    const std::weak_ptr<DungeonRun> run = Run();
    const std::weak_ptr<LeaveDungeonLogic> inContext = Bound<LeaveDungeonLogic>();
    inContext.lock()->Exit([] {});
    Bound<OnLoseSignal>()->Dispatch();  // in the same frame
    WaitUntil([] { return IsShown("MainContext") && !IsShown("LoadingScreen"); });
    EXPECT_EQ(Engine::Clock::Current().TimeScale(), 1);
    EXPECT_EQ(CountWhatIsLeft(), before);
    EXPECT_TRUE(run.expired());
    EXPECT_TRUE(inContext.expired());
  }
}

}  // namespace
