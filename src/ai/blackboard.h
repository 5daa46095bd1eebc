#pragma once

#include <any>
#include <string>
#include <type_traits>
#include <typeindex>
#include <unordered_map>

namespace AISystem {

// Values by name. Values of different types are apart even under one name, so both operations name the type.
// What was never stored reads as its type's empty value.
class AIBlackboard {
 public:
  template <class T>
  void SetValue(std::type_identity_t<T> value, const std::string& key) {
    std::any& ofType = values[typeid(T)];
    if (!ofType.has_value()) ofType = Values<T>();
    (*std::any_cast<Values<T>>(&ofType))[key] = std::move(value);
  }
  template <class T>
  T GetValue(const std::string& key) const {
    const auto ofType = values.find(typeid(T));
    if (ofType == values.end()) return T{};
    const auto& byName = *std::any_cast<Values<T>>(&ofType->second);
    const auto found = byName.find(key);
    return found == byName.end() ? T{} : found->second;
  }

 private:
  template <class T>
  using Values = std::unordered_map<std::string, T>;

  std::unordered_map<std::type_index, std::any> values;
};

// What nodes share. States and cooldowns are kept as the times at which they end, on the agent's clock.
namespace BlackboardKey {

inline const std::string ENTITY_SELF = "entitySelf";        // Engine::Ref<Entity>
inline const std::string PROMISE_WORLD = "promiseWorld";    // PromiseWorld*
inline const std::string GLOBAL_TARGET = "target";          // Engine::Ref<Entity>
inline const std::string SPAWN_POSITION = "spawnPosition";  // glm::vec2
inline const std::string AI_PHASE_KEY = "phase";            // AIPhase
inline const std::string PIVOT = "pivot";                   // Pivot
inline const std::string SELF = "self";                     // as the key of a cooldown: the node's own

}  // namespace BlackboardKey

// How far a fight with a boss has come.
enum class AIPhase { Phase1, Phase2, Phase3, Phase4 };
// The part of the screen that a monster has chosen.
enum class Pivot { Left, Center, Right };

}  // namespace AISystem
