/*
 * Runs one current state and moves between states along a table of allowed destinations. The
 * history is a stack of names, while currentState holds the object itself; names are turned into
 * objects through the definitions. A change with history pushes a name, a replacement swaps the
 * top one and going back pops it. Each of them tells the listeners before and after, and does its
 * checks and lookups before it touches the stack or calls a state.
 */
#include "foundation/state_machine.h"

#include "engine/core/exception.h"
#include "foundation/not_null_reference.h"

// The stack is still empty here, so this change looks up no definition and calls no Exit. Enter
// runs before the caller has had a chance to define anything.
StateMachine::StateMachine(std::shared_ptr<State> startState, bool enableDebug) : debug(enableDebug) {
  NotNullReference::Check(startState, "startState");
  ChangeStateWithoutTransitionChecking(startState);
}

void StateMachine::DefineState(std::string stateName, std::shared_ptr<State> state) {
  NotNullReference::Check(state, "state");
  // The stack keeps names only, so a state that is defined again is found as the new object when
  // the machine goes back to it.
  definedStates.insert_or_assign(std::move(stateName), std::move(state));
}

void StateMachine::DefineTransition(std::string stateName, std::vector<std::string> destinationStates) {
  stateTransitionTable.insert_or_assign(std::move(stateName), std::move(destinationStates));
}

void StateMachine::ListenToPreStateTransition(Listener listener) {
  // An empty function is dropped here, because calling it later would throw
  // std::bad_function_call.
  if (listener) preTransitionListeners.push_back(std::move(listener));
}

void StateMachine::ListenToStateTransition(Listener listener) {
  if (listener) listeners.push_back(std::move(listener));
}

void StateMachine::Update(float dt) {
  // The copy keeps the state alive until Execute returns, even if it changes the machine and
  // currentState lets go of it.
  const std::shared_ptr<State> running = currentState;
  running->Execute(dt, *this);
}

// ---- changes ----

void StateMachine::ChangeStateWithHistory(std::string_view stateName) {
  // Without this check an unknown name would fail in the lookup with KeyNotFoundException instead
  // of NotSupportedException.
  CheckStateIsDefined(stateName);
  ChangeStateWithHistory(GetStateFromDefinedStatesBy(stateName));
}

void StateMachine::ChangeStateWithHistory(std::shared_ptr<State> newState) {
  NotNullReference::Check(newState, "state");
  // States are compared by name, so a different object with the current name is ignored too. This
  // comes before the table is asked, so a state needs no transition to itself for it.
  if (newState->Name() == GetCurrentStateName()) return;
  CheckStateTransitionLegal(newState->Name());
  ChangeStateWithoutTransitionChecking(newState);
}

// Here and below, states and listeners may change the machine in the middle: what is read again after them
// is read again on purpose.
void StateMachine::ChangeStateWithoutTransitionChecking(const std::shared_ptr<State>& newState) {
  std::string_view previous = "Undefined";
  std::shared_ptr<State> left;
  if (!statesStack.empty()) {
    // This lookup can throw, and so comes before Exit and every change. The shared pointer also
    // keeps the old state alive while previous looks into its name.
    left = GetStateFromDefinedStatesBy(statesStack.back());
    left->Exit();
    previous = left->Name();
  }
  // From A to B with the stack [A]: A has exited, listeners hear (A, B) while the stack is still
  // [A], then it becomes [A, B] and B enters from A. GetCurrentStateName already answers B when
  // the first listeners are called.
  currentState = newState;
  TellBefore(previous, newState->Name());
  statesStack.emplace_back(GetCurrentStateName());
  newState->Enter(false, previous);
  TellAfter(previous, GetCurrentStateName(), false);
}

void StateMachine::ReplaceCurrentStateBy(std::string_view stateName) {
  const std::string next(stateName);  // the text may be the old state's own, and gone once that has exited
  CheckStateIsDefined(next);
  CheckStateTransitionLegal(next);
  if (statesStack.empty()) {
    throw Engine::NotSupportedException("There is no current state to replace (StateStack is empty)");
  }
  // Both lookups are done while a failure can still leave the machine as it was. The name is
  // copied because pop_back destroys the string on the stack.
  const std::string previous = statesStack.back();
  const std::shared_ptr<State> left = GetStateFromDefinedStatesBy(previous);
  const std::shared_ptr<State> entered = GetStateFromDefinedStatesBy(next);

  // Listeners and Exit find the stack without the old name, but GetCurrentStateName still gives
  // the old state until currentState is set below.
  statesStack.pop_back();
  TellBefore(previous, next);
  left->Exit();
  statesStack.emplace_back(next);
  currentState = entered;
  entered->Enter(false, previous);
  TellAfter(previous, next, false);
}

void StateMachine::GoBackToPreviousState() {
  // The last entry is the current state, so going back takes at least two. From [A, B, C] the
  // machine leaves C, the stack becomes [A, B], and B enters with resume set, coming from C.
  if (statesStack.size() < 2) throw Engine::NotSupportedException("There isn't any state left to go back");
  const std::string previous = statesStack.back();
  // A copy, since a listener or state that changes the machine can make the vector move or drop
  // its strings.
  const std::string next = statesStack[statesStack.size() - 2];
  const std::shared_ptr<State> resumed = GetStateFromDefinedStatesBy(next);

  statesStack.pop_back();
  TellBefore(previous, next);
  const std::shared_ptr<State> left = currentState;
  left->Exit();
  currentState = resumed;
  resumed->Enter(true, previous);
  TellAfter(previous, next, true);
}

void StateMachine::TellBefore(std::string_view previous, std::string_view next) {
  for (std::size_t i = 0; i < preTransitionListeners.size(); ++i)
    preTransitionListeners[i](previous, next, false);
}

void StateMachine::TellAfter(std::string_view previous, std::string_view next, bool resume) {
  // The count is taken once, so a listener that is added during this round is first called at the
  // next change.
  for (std::size_t i = 0, count = listeners.size(); i < count; ++i) listeners[i](previous, next, resume);
}

// ---- checks ----

void StateMachine::CheckStateIsDefined(std::string_view stateName) const {
  if (definedStates.contains(stateName)) return;
  throw Engine::NotSupportedException(fmt::format("State '{}' is not defined", stateName));
}

void StateMachine::CheckStateTransitionLegal(std::string_view newStateName) const {
  if (IsTransitionLegal(newStateName)) return;
  throw Engine::NotSupportedException(
      fmt::format("Illegal state transition from {} to {}", GetCurrentStateName(), newStateName));
}

bool StateMachine::IsTransitionLegal(std::string_view newStateName) const {
  // A state without an entry in the table makes this throw instead of returning false. A state
  // that leads nowhere needs an empty list.
  const std::vector<std::string>& destinations = ListOfStatesCanBeTransitFromCurrentState();
  return std::find(destinations.begin(), destinations.end(), newStateName) != destinations.end();
}

const std::vector<std::string>& StateMachine::ListOfStatesCanBeTransitFromCurrentState() const {
  const auto found = stateTransitionTable.find(GetCurrentStateName());
  if (found != stateTransitionTable.end()) return found->second;
  throw Engine::KeyNotFoundException(
      fmt::format("Transition table of state '{}' is not defined", GetCurrentStateName()));
}

const std::shared_ptr<State>& StateMachine::GetStateFromDefinedStatesBy(std::string_view stateName) const {
  const auto found = definedStates.find(stateName);
  // The reference is to the map's own pointer, which a new definition of the name overwrites.
  // Callers that go on to run states or listeners take a copy.
  if (found != definedStates.end()) return found->second;
  throw Engine::KeyNotFoundException(fmt::format("State '{}' is not defined", stateName));
}

std::string StateMachine::DumpStack() const {
  std::string text;
  if (!debug) return text;
  // The separator follows the last name too: "A, B, ".
  for (const std::string& name : statesStack) text += name + ", ";
  return text;
}
