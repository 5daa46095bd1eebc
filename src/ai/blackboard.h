#pragma once

#include <any>
#include <string>
#include <string_view>
#include <typeindex>
#include <unordered_map>

namespace AISystem {

// Values by name. Values of different types are apart even under one name, and what was never stored reads as
// its type's empty value.
class AIBlackboard {
 public:
  template <class T>
  void SetValue(T value, const std::string& key) {
    values[typeid(T)][key] = std::move(value);
  }
  template <class T>
  T GetValue(const std::string& key) const {
    const auto ofType = values.find(typeid(T));
    if (ofType == values.end()) return T{};
    const auto found = ofType->second.find(key);
    return found == ofType->second.end() ? T{} : std::any_cast<T>(found->second);
  }

 private:
  std::unordered_map<std::type_index, std::unordered_map<std::string, std::any>> values;
};

// What nodes share. An entity is an Engine::Ref<Entity>, a time is on the agent's clock.
namespace BlackboardKey {

inline const std::string ENTITY_SELF = "entitySelf";
inline const std::string PROMISE_WORLD = "promiseWorld";
inline const std::string GLOBAL_TARGET = "target";
inline const std::string SPAWN_POSITION = "spawnPosition";
inline const std::string SELF = "self";  // as the key of a cooldown: the node's own
inline const std::string AI_PHASE_KEY = "phase";

}  // namespace BlackboardKey

}  // namespace AISystem
