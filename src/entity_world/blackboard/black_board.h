#pragma once

#include <any>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <typeinfo>
#include <vector>

#include "entity_world/blackboard/trigger.h"

// Values of any type by name, with triggers that hear of their changes. Every operation except
// TriggerList holds one lock for all of its work, the triggers' actions included; these may call any
// operation themselves.
class BlackBoard {
 public:
  BlackBoard() = default;
  BlackBoard(const BlackBoard&) = delete;
  BlackBoard& operator=(const BlackBoard&) = delete;
  ~BlackBoard();

  // Entries. What was stored as one type can't be read as another.
  template <class T>
  void SetEntry(const std::string& name, T intel) {
    Store(name, std::any(std::move(intel)));
  }
  template <class T>
  T GetEntry(const std::string& name) const;  // T's empty value when there is none
  std::any GetEntry(const std::string& name) const;
  void RemoveEntry(const std::string& name);
  void ClearEntry();  // forgets the triggers too
  void AtomicOperateOnEntry(const std::function<void(BlackBoard&)>& operation);

  // Triggers fire in the order in which they were added. One that is firing isn't fired again by what its own
  // action changes.
  void AddTrigger(const std::shared_ptr<Trigger>& trigger, bool evaluateNow = false);
  void RemoveTrigger(std::shared_ptr<Trigger> trigger);
  const std::vector<std::shared_ptr<Trigger>>& TriggerList(const std::string& name) const;  // fails for none

 private:
  void Store(const std::string& name, std::any intel);
  void FireTriggers(const std::string& name, TriggerStateType reason);
  [[noreturn]] static void FailWrongType(const std::string& name, const std::type_info& stored,
                                         const std::type_info& wanted);

  mutable std::recursive_mutex entryLock;
  std::map<std::string, std::any> intelligence;
  std::map<std::string, std::vector<std::shared_ptr<Trigger>>> triggers;
};

template <class T>
T BlackBoard::GetEntry(const std::string& name) const {
  std::any intel = GetEntry(name);
  if (!intel.has_value()) return T{};
  T* const value = std::any_cast<T>(&intel);
  if (value == nullptr) FailWrongType(name, intel.type(), typeid(T));
  return std::move(*value);
}
