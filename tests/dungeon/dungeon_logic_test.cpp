/*
 * Drives a DungeonLogic through whole runs in which the test itself decides when a goal is met,
 * where the hero stands and whether he is dead. The fixture turns the events of the logic into
 * lines in notices, and After steps the simulation by frames of 0.1 s and hands back what was
 * noted since the last call. A test is therefore a change of state followed by the exact list of
 * its consequences, and the number of frames passed to After decides which list a line falls into.
 */
#include "dungeon/model/dungeon_logic.h"

#include <gmock/gmock.h>

#include "dungeon/rules_test.h"
#include "support/message_of.h"

namespace DungeonLogic {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Keeps a reference, not a copy, so that a test which writes to won changes the answer of a goal
// that a stage already owns. The flag has to outlive that stage.
struct Switch final : Goal {
  explicit Switch(const bool& achieved) : isAchieved(achieved) {}
  void Update(float) override {}
  bool IsAchieved() const override { return isAchieved; }
  std::string Reason() const override { return ""; }

  const bool& isAchieved;
};

struct Door final : GateController {
  bool IsOpened() const override { return isOpen; }
  bool IsClosed() const override { return !isOpen && !isMoving; }
  // Flips isOpen if a move is pending and clears the request in the same expression: closed and
  // moving becomes open, open and moving becomes closed, and without a request nothing changes.
  // One flag serves both directions, and an opening shows at the Update after OnOpen, not before.
  void Update(float) override { isOpen = isOpen != std::exchange(isMoving, false); }
  void OnOpen() override { isMoving = true; }
  void OnClose() override { isMoving = true; }

  bool isOpen = false;
  bool isMoving = false;
};

// Three stages, of which the second begins behind x = 10 and the last behind 20.
class DungeonLogicTest : public RulesTest {
 protected:
  DungeonLogicTest() {
    // This has to be a reference into won, because Switch holds on to it; a copy would be gone
    // after this round of the loop.
    for (const bool& isWon : won) {
      auto stage = std::make_unique<DefaultStage>();
      stage->AddGoal(std::make_unique<Switch>(isWon));
      stage->AddLosingCondition(std::make_unique<HeroDeadLosingCondition>(*environment));
      stage->AddWave(Wave({}));
      dungeon->AddStage(std::move(stage));
    }
    for (const int x : {10, 20}) {
      auto door = std::make_unique<Door>();
      // The bare pointer is taken before AddGate receives the ownership, so that a test can still
      // look at the door.
      doors.push_back(door.get());
      dungeon->AddGate(std::move(door));
      dungeon->AddStageActivator(std::make_unique<HeroPositionStageActivator>(*environment, Cookies::Of(x)));
    }
    dungeon->stageCycleEvent.Subscribe([this](int stage, auto cycle) {
      // The value of the cycle is the index here, so the names have to stand in the order of the
      // enumeration.
      constexpr std::string_view names[] = {"starts", "is clear", "ends"};
      Note("{} {}", stage, names[static_cast<int>(cycle)]);
    });
    dungeon->gateCycleEvent.Subscribe([this](int gate, auto) { Note("gate {} is open", gate); });
    dungeon->stageWaveCycleEvent.Subscribe(
        [this](int stage, int wave, auto) { Note("wave {} of {}", wave, stage); });
    dungeon->dungeonResultEventHandler.Subscribe(
        [this](DungeonResult result) { Note("{}", result == DungeonResult::Completed ? "won" : "lost"); });
    dungeon->StartUp();
  }

  template <class... Args>
  void Note(fmt::format_string<Args...> format, Args&&... args) {
    notices.push_back(fmt::format(format, std::forward<Args>(args)...));
  }
  std::vector<std::string> After(int frames) {
    for (int i = 0; i < frames; ++i) dungeon->OnSimTime(0.1f);
    return std::exchange(notices, {});
  }

  std::array<bool, 3> won{};
  std::vector<Door*> doors;
  std::vector<std::string> notices;
  // Declared after won and notices, and so destroyed before them: its goals and handlers refer to
  // both.
  const std::shared_ptr<DungeonLogic> dungeon = std::make_shared<DungeonLogic>(environment);
};

TEST_F(DungeonLogicTest, IsDecidedOnce) {
  dungeon->Start();
  After(3);
  dungeon->Decide(DungeonResult::Completed);
  hero->isDead = true;
  // Neither this second decision nor the losing condition, which the dead hero now meets, may add
  // a line to the first result.
  dungeon->Decide(DungeonResult::Completed);
  EXPECT_THAT(After(9), ElementsAre("won"));
}

TEST_F(DungeonLogicTest, LeadsFromStageToStageThroughItsGates) {
  EXPECT_THAT(After(9), IsEmpty()) << "it hasn't started";
  dungeon->Start();
  EXPECT_THAT(After(3), ElementsAre("1 starts", "wave 1 of 1"));

  won[0] = true;
  EXPECT_THAT(After(3), ElementsAre("1 is clear"));
  EXPECT_THAT(After(1), ElementsAre("gate 1 is open"));
  EXPECT_THAT(After(9), IsEmpty()) << "the hero may stay";
  hero->position.x = 10;
  EXPECT_THAT(After(9), IsEmpty());
  // The activator wants the hero strictly beyond its x: 10 is not enough, 10.1 is.
  hero->position.x = 10.1f;
  EXPECT_THAT(After(1), ElementsAre("1 ends", "2 starts"));
  EXPECT_THAT(After(3), ElementsAre("wave 1 of 2"));
  EXPECT_FALSE(doors[0]->isOpen);
  // The door has closed behind the hero, and from then on it refuses to open.
  EXPECT_THROW(doors[0]->Open(), Engine::Exception);

  won[1] = true;
  hero->position.x = 30;
  EXPECT_THAT(After(6), ElementsAre("2 is clear", "gate 2 is open", "2 ends", "3 starts"));
  won[2] = true;
  EXPECT_THAT(After(9), ElementsAre("wave 1 of 3", "3 is clear", "won")) << "only once";
  EXPECT_EQ(dungeon->Result(), DungeonResult::Completed);
}

TEST_F(DungeonLogicTest, GoesOnInTheSameStageAfterAResurrection) {
  dungeon->Start();
  hero->isDead = true;
  EXPECT_THAT(After(9), ElementsAre("1 starts", "wave 1 of 1", "lost"));
  hero->isDead = false;
  // The loss stands although the hero lives again. After ResetResult the stage goes on where it
  // was, without a second "1 starts".
  EXPECT_THAT(After(9), IsEmpty());
  dungeon->ResetResult();
  won[0] = true;
  EXPECT_THAT(After(3), ElementsAre("1 is clear"));
}

TEST_F(DungeonLogicTest, IsLostAlsoOnTheWayToTheNextStage) {
  dungeon->Start();
  won[0] = true;
  // Six frames take in the clearing of the stage and the opening of gate 1, and their lines are
  // dropped here; the lists below contain neither.
  After(6);
  hero->isDead = true;
  EXPECT_THAT(After(9), ElementsAre("lost"));
  hero->isDead = false;
  hero->position.x = 11;
  dungeon->ResetResult();
  EXPECT_THAT(After(3), ElementsAre("1 ends", "2 starts"));
}

TEST_F(DungeonLogicTest, StandsStillWhileItIsStopped) {
  dungeon->Start();
  After(3);
  dungeon->Stop();
  won[0] = true;
  EXPECT_THAT(After(9), IsEmpty());
  // The three frames before Stop make 3 * 0.1 s, and the nine after it add nothing.
  EXPECT_FLOAT_EQ(environment->ElapsedTime(), 0.3f);
  dungeon->Restart();
  EXPECT_THAT(After(3), ElementsAre("1 is clear"));
}

TEST_F(DungeonLogicTest, RefusesWhatDoesNotFitTogether) {
  const auto failure = [&](int stages, int gates, int activators) {
    DungeonLogic logic(environment);
    for (int i = 0; i < stages; ++i) logic.AddStage(std::make_unique<DefaultStage>());
    for (int i = 0; i < gates; ++i) logic.AddGate(std::make_unique<Door>());
    for (int i = 0; i < activators; ++i) {
      logic.AddStageActivator(std::make_unique<HeroPositionStageActivator>(*environment, Cookies::Of(0)));
    }
    return MessageOf([&] { logic.StartUp(); });
  };
  EXPECT_EQ(failure(1, 0, 0), "");
  EXPECT_EQ(failure(0, 0, 0), "Stages list is empty. Let's config somes beforehand");
  EXPECT_EQ(failure(3, 1, 2), "Stage count '3' mismatches gate count '1'");
  // Three stages need two gates and two activators. With two gates the first count fits, so the
  // complaint is about the single activator.
  EXPECT_EQ(failure(3, 2, 1), "Stage count '3' mismatches stage activator count '1'");
}

}  // namespace
}  // namespace DungeonLogic
