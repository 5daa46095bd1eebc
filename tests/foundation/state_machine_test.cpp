/*
 * Drives a StateMachine through changes, replacements and steps back, and compares the exact order
 * of what happened with a list of expected lines. The Noted states and the listeners set up by
 * Listen all append to one shared history, which Take hands over and empties, so a check sees just
 * what came after the previous Take. Hooks on the states let a test call back into the machine
 * while it is running a state or in the middle of a change. Tests that look at listeners call
 * Listen first, which also throws away the note of the start state being entered.
 */
#include "foundation/state_machine.h"

#include <gmock/gmock.h>

#include "engine/core/exception.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::ThrowsMessage;

// States A to D, each open to all, that write down what happens to them.
class StateMachineTest : public testing::Test {
 protected:
  // Writes into the fixture's history by reference, so the lines of several states and of the
  // listeners end up in one common order. The history has to outlive the state.
  struct Noted final : State {
    Noted(std::string stateName, std::vector<std::string>& happenings)
        : name(std::move(stateName)), history(happenings) {}

    std::string_view Name() const override { return name; }
    void Execute(float, StateMachine& runner) override {
      history.push_back("run " + name);
      if (onExecute) onExecute(runner);
    }
    void Enter(bool resume, std::string_view from) override {
      history.push_back(fmt::format("{} {} from {}", resume ? "resume" : "enter", name, from));
      // The hook is emptied before it is called, so it runs once even if it brings the machine
      // back into this same state.
      if (onEnter) std::exchange(onEnter, nullptr)();
    }
    void Exit() override {
      history.push_back("exit " + name);
      // Overwrites the text in place and keeps its length, so a view of it that was handed to the
      // machine now reads "?" instead of the state's name. IsGivenANameThatTheOldStateForgets
      // depends on this.
      planned.assign(planned.size(), '?');
    }

    const std::string name;
    std::vector<std::string>& history;
    std::function<void(StateMachine&)> onExecute;
    std::function<void()> onEnter;
    std::string planned;  // where it leads to; forgotten when it exits
  };

  // The machine has already entered A when this body runs, since members are built first. A is
  // defined here all the same, as otherwise no change could lead back to it by name.
  StateMachineTest() {
    const std::vector<std::string> everywhere{"A", "B", "C", "D"};
    for (const auto& state : {a, b, c, d}) {
      machine.DefineState(state->name, state);
      machine.DefineTransition(state->name, everywhere);
    }
  }

  // Registers one noting listener for each side of a change, then an empty function for each,
  // which the machine has to put up with when it next tells its listeners. The final clear drops
  // the "enter A from Undefined" left by construction.
  void Listen() {
    // The inner lambda keeps only a view of the word, which is fine for the string literals passed
    // below but would dangle for a temporary string.
    const auto note = [this](std::string_view when) {
      return [this, when](std::string_view previous, std::string_view next, bool resume) {
        history.push_back(fmt::format("{} {}{}{}", when, previous, next, resume ? " resume" : ""));
      };
    };
    machine.ListenToPreStateTransition(note("before"));
    machine.ListenToStateTransition(note("after"));
    machine.ListenToPreStateTransition({});
    machine.ListenToStateTransition({});
    history.clear();
  }
  std::vector<std::string> Take() { return std::exchange(history, {}); }

  // The order of these members matters: the states keep a reference to history, and building the
  // machine enters A, which already writes to it. Moving history below them would write to a
  // string list that does not exist yet.
  std::vector<std::string> history;
  const std::shared_ptr<Noted> a = std::make_shared<Noted>("A", history);
  const std::shared_ptr<Noted> b = std::make_shared<Noted>("B", history);
  const std::shared_ptr<Noted> c = std::make_shared<Noted>("C", history);
  const std::shared_ptr<Noted> d = std::make_shared<Noted>("D", history);
  StateMachine machine{a, true};
};

TEST_F(StateMachineTest, TellsOfEachChangeInOrder) {
  EXPECT_THAT(Take(), ElementsAre("enter A from Undefined"));
  Listen();
  // A change with history lets the old state exit before the "before" listeners hear of it, while
  // a replacement and a step back tell them first. The expected lists pin down this difference.
  machine.ChangeStateWithHistory("B");
  EXPECT_THAT(Take(), ElementsAre("exit A", "before AB", "enter B from A", "after AB"));
  machine.ReplaceCurrentStateBy("C");
  EXPECT_THAT(Take(), ElementsAre("before BC", "exit B", "enter C from B", "after BC"));
  machine.ReplaceCurrentStateBy("C");
  EXPECT_THAT(Take(), ElementsAre("before CC", "exit C", "enter C from C", "after CC"));
  // B was replaced by C, so it left no entry to return to and the step back leads from C straight
  // to A, which is resumed rather than entered.
  machine.GoBackToPreviousState();
  EXPECT_THAT(Take(), ElementsAre("before CA", "exit C", "resume A from C", "after CA resume"));
}

TEST_F(StateMachineTest, KeepsAHistory) {
  // The second change to C adds no second entry: the stack is A, B, C with the current state last.
  // Two steps back after the replacement by D therefore reach B and then A.
  for (const char* const name : {"B", "C", "C"}) machine.ChangeStateWithHistory(name);
  EXPECT_EQ(machine.DumpStack(), "A, B, C, ");
  machine.ReplaceCurrentStateBy("D");
  EXPECT_EQ(machine.DumpStack(), "A, B, D, ");
  machine.GoBackToPreviousState();
  EXPECT_EQ(machine.GetCurrentStateName(), "B");
  machine.GoBackToPreviousState();
  EXPECT_EQ(machine.GetCurrentStateName(), "A");
  // Without the second argument the start state is not put on the stack, so the dump is empty.
  EXPECT_EQ(StateMachine(a).DumpStack(), "");
}

TEST_F(StateMachineTest, RefusesWhatIsNotAllowedAndStaysAsItWas) {
  Listen();
  // A second definition takes the place of the first and does not add to it: A could reach all
  // four states before and can now reach B alone.
  machine.DefineTransition("A", {"B"});
  const auto change = [&](const char* name) {
    return [this, name] { machine.ChangeStateWithHistory(name); };
  };
  const auto replace = [&](const char* name) {
    return [this, name] { machine.ReplaceCurrentStateBy(name); };
  };
  // X is missing from A's transitions as well, so this message also shows that the name is looked
  // up before the transition is checked.
  EXPECT_THAT(change("X"), ThrowsMessage<Engine::NotSupportedException>("State 'X' is not defined"));
  EXPECT_THAT(replace("X"), ThrowsMessage<Engine::NotSupportedException>("State 'X' is not defined"));
  EXPECT_THAT(change("C"),
              ThrowsMessage<Engine::NotSupportedException>("Illegal state transition from A to C"));
  EXPECT_THAT(replace("A"),
              ThrowsMessage<Engine::NotSupportedException>("Illegal state transition from A to A"));
  EXPECT_THAT([&] { machine.GoBackToPreviousState(); },
              ThrowsMessage<Engine::NotSupportedException>("There isn't any state left to go back"));
  EXPECT_THAT([&] { machine.DefineState("E", nullptr); },
              ThrowsMessage<Engine::NullReferenceException>("state is null"));
  EXPECT_THAT([] { StateMachine{nullptr}; },
              ThrowsMessage<Engine::NullReferenceException>("startState is null"));
  // Each refusal has to come before the first side effect: no state was left or entered and no
  // listener was told, and the stack still holds just A.
  EXPECT_THAT(Take(), IsEmpty());
  EXPECT_EQ(machine.DumpStack(), "A, ");

  // Knows B but was never given transitions for A, which is reported differently from a table that
  // merely lacks the target.
  StateMachine bare(a);
  bare.DefineState("B", b);
  EXPECT_THAT([&] { bare.ChangeStateWithHistory("B"); },
              ThrowsMessage<Engine::KeyNotFoundException>("Transition table of state 'A' is not defined"));
}

// Its own state may be replaced, and its definition too, while it runs.
TEST_F(StateMachineTest, KeepsTheRunningStateAlive) {
  auto running = std::make_shared<Noted>("C", history);
  running->onExecute = [this](StateMachine& self) {
    self.DefineState("C", c);
    self.ReplaceCurrentStateBy("B");
    history.push_back("still here");
  };
  // The exchange gives up the test's own pointer, so the machine holds the last ones. During
  // Update the state then drops its definition and its place as current state, and only a
  // reference held by the machine for the length of the call keeps the running lambda alive until
  // "still here".
  machine.DefineState("C", std::exchange(running, nullptr));
  machine.ChangeStateWithHistory("C");
  Take();
  machine.Update(0.1f);
  EXPECT_THAT(Take(), ElementsAre("run C", "exit C", "enter B from C", "still here"));
}

TEST_F(StateMachineTest, IsGivenANameThatTheOldStateForgets) {
  Listen();
  // The name passed to the machine lives inside the state that is about to exit. Exit turns it
  // into "?", so "enter B" and "after AB" come out right only if the machine no longer reads the
  // caller's text by then.
  a->planned = "B";
  machine.ReplaceCurrentStateBy(a->planned);
  EXPECT_THAT(Take(), ElementsAre("before AB", "exit A", "enter B from A", "after AB"));
  EXPECT_EQ(machine.DumpStack(), "B, ");
}

TEST_F(StateMachineTest, ChangesInsideAChange) {
  Listen();
  // The inner replacement runs to its end while the outer change is still entering B. The outer
  // one then reports "after AC", naming the state that was really reached, and C has taken B's
  // place on the stack.
  b->onEnter = [this] { machine.ReplaceCurrentStateBy("C"); };
  machine.ChangeStateWithHistory("B");
  EXPECT_THAT(Take(), ElementsAre("exit A", "before AB", "enter B from A", "before BC", "exit B",
                                  "enter C from B", "after BC", "after AC"));
  EXPECT_EQ(machine.DumpStack(), "A, C, ");
}

// Those for before a change count at once, those for after it from the next change on.
TEST_F(StateMachineTest, TakesListenersWhileItTellsThem) {
  std::string calls;
  machine.ListenToPreStateTransition([&](auto...) {
    calls += "before";
    // Twenty additions are plenty to make a growing array move its elements, so a loop that kept
    // references into the list of listeners would break here.
    for (int i = 0; i < 20; ++i) machine.ListenToPreStateTransition([&](auto...) { calls += '.'; });
  });
  machine.ListenToStateTransition([&](auto...) {
    calls += "after";
    for (int i = 0; i < 20; ++i) machine.ListenToStateTransition([&](auto...) { calls += ','; });
  });
  machine.ChangeStateWithHistory("B");
  EXPECT_EQ(calls, "before" + std::string(20, '.') + "after");
}

}  // namespace
