/*
 * Checks a store of named values and the triggers that watch them. A change goes to the triggers
 * under its name; a trigger asks its condition and, if that agrees, runs its action with the
 * reason and then raises its event. Triggers made by Watch note their reasons in one shared list,
 * which shows both what fired and in which order.
 */
#include "entity_world/blackboard/black_board.h"

#include <gmock/gmock.h>

#include "engine/core/exception.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class BlackBoardTest : public testing::Test {
 protected:
  static std::string NameOfReason(TriggerStateType reason) {
    switch (reason) {
      case TriggerStateType::ValueAdded:
        return "added";
      case TriggerStateType::ValueRemoved:
        return "removed";
      case TriggerStateType::ValueChanged:
        return "changed";
      case TriggerStateType::TriggerAdded:
        return "watching";
    }
    return "unknown";
  }

  // Writes down why it fires, unless `isMuted`.
  std::shared_ptr<Trigger> Watch(const std::string& name, bool evaluateNow = false) {
    // The condition reads `isMuted` when a change comes, so a test may switch it after the trigger
    // is added.
    auto trigger = std::make_shared<SimpleTrigger>(
        name, [this](BlackBoard&, TriggerStateType) { return !isMuted; },
        [this, name](TriggerStateType reason) { heard.push_back(name + " " + NameOfReason(reason)); });
    board.AddTrigger(trigger, evaluateNow);
    return trigger;
  }

  BlackBoard board;
  std::vector<std::string> heard;
  bool isMuted = false;
};

TEST_F(BlackBoardTest, KeepsValuesOfAnyTypeByName) {
  board.SetEntry("level", 3);
  board.SetEntry("level", 4);
  EXPECT_EQ(board.GetEntry<int>("level"), 4);
  // A wrong type throws, while a missing name gives the type's empty value.
  EXPECT_THROW(board.GetEntry<float>("level"), Engine::InvalidCastException);
  EXPECT_EQ(board.GetEntry<int>("missing"), 0);
  EXPECT_FALSE(board.GetEntry("missing").has_value());
  board.RemoveEntry("level");
  EXPECT_EQ(board.GetEntry<int>("level"), 0);
}

TEST_F(BlackBoardTest, TriggersHearWhyTheyFire) {
  // Evaluated as it is added, so it fires before there is a value; that is the first note.
  Watch("hp", true);
  const auto target = Watch("target");
  board.SetEntry("hp", 10);
  board.SetEntry("hp", 9);
  board.RemoveEntry("hp");
  // Removing what is already gone still fires.
  board.RemoveEntry("hp");
  EXPECT_THAT(heard, ElementsAre("hp watching", "hp added", "hp changed", "hp removed", "hp removed"));

  heard.clear();
  isMuted = true;
  target->onFire.Subscribe([&](Trigger&) { heard.push_back("event"); });
  board.SetEntry("target", 1);
  // The reason is kept even when the condition refuses, though neither the action nor the event
  // runs.
  EXPECT_EQ(target->TriggerStateType(), TriggerStateType::ValueAdded);
  EXPECT_THAT(heard, IsEmpty());
  isMuted = false;
  board.SetEntry("target", 2);
  EXPECT_THAT(heard, ElementsAre("target changed", "event"));

  heard.clear();
  // Clearing takes the triggers away with the entries and tells them nothing.
  board.ClearEntry();
  board.SetEntry("target", 3);
  EXPECT_THAT(heard, IsEmpty());
  target->RemoveThisTrigger();  // it is on no blackboard any more
  EXPECT_THROW(target->Fire(TriggerStateType::ValueChanged), Engine::NullReferenceException);
}

TEST_F(BlackBoardTest, ActionsMayChangeWhatTheyWatch) {
  // The first counts on once, without hearing of its own change, and then takes both away.
  std::shared_ptr<Trigger> second;
  const auto countOn =
      std::make_shared<TriggerMultiCondition>([](BlackBoard&, TriggerStateType) { return true; },
                                              [&](TriggerStateType) {
                                                heard.push_back("first");
                                                // Reaches the second trigger at once, but not this
                                                // one again. The second is then removed while the
                                                // outer change is still being told, so it hears of
                                                // the 2 and not of the 1.
                                                board.SetEntry("count", board.GetEntry<int>("count") + 1);
                                                second->RemoveThisTrigger();
                                                board.GetEntry("count");
                                              },
                                              std::vector<std::string>{"count", "other"});
  board.AddTrigger(countOn);
  second = Watch("count");

  board.SetEntry("count", 1);
  EXPECT_EQ(board.GetEntry<int>("count"), 2);
  EXPECT_THAT(heard, ElementsAre("first", "count changed"));

  countOn->RemoveThisTrigger();
  board.SetEntry("other", 1);
  EXPECT_EQ(heard.size(), 2u);
}

TEST_F(BlackBoardTest, AFailedActionDoesntSilenceItsTrigger) {
  int calls = 0;
  board.AddTrigger(std::make_shared<SimpleTrigger>(
      "hp", [](BlackBoard&, TriggerStateType) { return true; },
      [&](TriggerStateType) {
        if (++calls == 1) throw Engine::Exception("broken");
      }));
  // The exception comes out through SetEntry. It must not leave the trigger deaf, as it is during
  // its own action.
  EXPECT_THROW(board.SetEntry("hp", 1), Engine::Exception);
  board.SetEntry("hp", 2);
  EXPECT_EQ(calls, 2);
}

}  // namespace
