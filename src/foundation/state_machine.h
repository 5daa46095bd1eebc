#pragma once

#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class StateMachine;

class State {
 public:
  virtual ~State() = default;

  // A constant text: the name under which the state is defined.
  virtual std::string_view Name() const = 0;

  virtual void Execute(float dt, StateMachine& stateMachine) = 0;
  // Resumed: the machine went back to it.
  virtual void Enter(bool resume, std::string_view fromStateName) = 0;
  virtual void Exit() = 0;
};

// Named states with a history. A change takes effect inside the call, whoever asks for it: the running state,
// a state that enters or exits, a listener. One that isn't allowed fails and changes nothing.
class StateMachine {
 public:
  using Listener = std::function<void(std::string_view previous, std::string_view next, bool resume)>;

  // Enters the start state, coming from "Undefined". It needs a definition too before it can be left.
  explicit StateMachine(std::shared_ptr<State> startState, bool enableDebug = false);

  // The states, and where each may lead. A second definition takes the place of the first.
  void DefineState(std::string stateName, std::shared_ptr<State> state);
  void DefineTransition(std::string stateName, std::vector<std::string> destinationStates);

  // Before a change: with history, the old state has exited by then; else it has yet to. A listener that is
  // added meanwhile is called too.
  void ListenToPreStateTransition(Listener listener);
  // After the new state has entered.
  void ListenToStateTransition(Listener listener);

  void Update(float dt);
  std::string_view GetCurrentStateName() const { return currentState->Name(); }

  // On top of the current state, which can be returned to. Nothing happens when the state is current.
  void ChangeStateWithHistory(std::string_view stateName);
  void ChangeStateWithHistory(std::shared_ptr<State> newState);
  // In its place; the same state exits and enters again.
  void ReplaceCurrentStateBy(std::string_view stateName);
  // Asks no transition table.
  void GoBackToPreviousState();

  // The checks fail with what is wrong.
  void CheckStateIsDefined(std::string_view stateName) const;
  void CheckStateTransitionLegal(std::string_view newStateName) const;
  bool IsTransitionLegal(std::string_view newStateName) const;
  const std::vector<std::string>& ListOfStatesCanBeTransitFromCurrentState() const;
  const std::shared_ptr<State>& GetStateFromDefinedStatesBy(std::string_view stateName) const;

  // The history from its oldest state, for developers; empty unless debugging.
  std::string DumpStack() const;

 private:
  void ChangeStateWithoutTransitionChecking(const std::shared_ptr<State>& newState);
  void TellBefore(std::string_view previous, std::string_view next);
  void TellAfter(std::string_view previous, std::string_view next, bool resume);

  std::shared_ptr<State> currentState;
  std::vector<std::string> statesStack;  // the current state's name is the last
  std::map<std::string, std::vector<std::string>, std::less<>> stateTransitionTable;
  std::map<std::string, std::shared_ptr<State>, std::less<>> definedStates;
  // Deques: a listener stays where it is while it adds others.
  std::deque<Listener> listeners;
  std::deque<Listener> preTransitionListeners;
  bool debug;
};
