/*
 * Keeps named values and calls the triggers that watch them. Storing or removing changes the map
 * first and then goes through FireTriggers, on the caller's thread and inside the lock, so a
 * condition sees the new state. As the mutex is recursive, an action can store further entries,
 * whose triggers then run nested, before the outer call goes on. A trigger's pointer back to the
 * board tells whether it still belongs here.
 */
#include "entity_world/blackboard/black_board.h"

#include <fmt/format.h>

#include "engine/core/exception.h"
#include "engine/core/type_name.h"

BlackBoard::~BlackBoard() { ClearEntry(); }

std::any BlackBoard::GetEntry(const std::string& name) const {
  const std::lock_guard lock(entryLock);
  const auto found = intelligence.find(name);
  return found == intelligence.end() ? std::any() : found->second;
}

void BlackBoard::Store(const std::string& name, std::any intel) {
  const std::lock_guard lock(entryLock);
  // True only for a new name: storing an equal value again still counts as ValueChanged.
  const bool isNew = intelligence.insert_or_assign(name, std::move(intel)).second;
  FireTriggers(name, isNew ? TriggerStateType::ValueAdded : TriggerStateType::ValueChanged);
}

void BlackBoard::RemoveEntry(const std::string& name) {
  const std::lock_guard lock(entryLock);
  intelligence.erase(name);
  // Fires even if there was no such entry.
  FireTriggers(name, TriggerStateType::ValueRemoved);
}

// Fires nothing. Triggers may outlive the board, so their pointers to it are reset before the
// lists let go of them.
void BlackBoard::ClearEntry() {
  const std::lock_guard lock(entryLock);
  intelligence.clear();
  for (const auto& [name, watching] : triggers) {
    for (const auto& trigger : watching) trigger->blackBoard = nullptr;
  }
  triggers.clear();
}

void BlackBoard::AtomicOperateOnEntry(const std::function<void(BlackBoard&)>& operation) {
  const std::lock_guard lock(entryLock);
  operation(*this);
}

void BlackBoard::AddTrigger(const std::shared_ptr<Trigger>& trigger, bool evaluateNow) {
  const std::lock_guard lock(entryLock);
  // Must come before Fire, since a condition may need the board.
  trigger->blackBoard = this;
  for (const std::string& name : trigger->WorldPropertiesMonitored()) triggers[name].push_back(trigger);
  if (evaluateNow && !trigger->IsFired()) trigger->Fire(TriggerStateType::TriggerAdded);
}

// Taken by value: a reference into one of the lists would change its target while std::erase
// shifts the elements.
void BlackBoard::RemoveTrigger(std::shared_ptr<Trigger> trigger) {
  const std::lock_guard lock(entryLock);
  trigger->blackBoard = nullptr;
  for (const std::string& name : trigger->WorldPropertiesMonitored()) std::erase(triggers[name], trigger);
}

const std::vector<std::shared_ptr<Trigger>>& BlackBoard::TriggerList(const std::string& name) const {
  const auto found = triggers.find(name);
  if (found == triggers.end()) {
    throw Engine::KeyNotFoundException(fmt::format("No trigger watches '{}'", name));
  }
  return found->second;
}

void BlackBoard::FireTriggers(const std::string& name, TriggerStateType reason) {
  const auto watching = triggers.find(name);
  if (watching == triggers.end()) return;
  // A copy, because an action may add triggers, and take away some that are still to come.
  for (const auto& trigger : std::vector(watching->second)) {
    // An earlier action may have removed this trigger, which resets its pointer; the copied list
    // only keeps it alive.
    if (trigger->BlackBoard() == this && !trigger->IsFired()) trigger->Fire(reason);
  }
}

void BlackBoard::FailWrongType(const std::string& name, const std::type_info& stored,
                               const std::type_info& wanted) {
  throw Engine::InvalidCastException(fmt::format("Entry '{}' is a {}, not a {}", name,
                                                 Engine::DebugName(stored), Engine::DebugName(wanted)));
}
