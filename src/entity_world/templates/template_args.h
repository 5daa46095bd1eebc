#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/scene/ref.h"
#include "entity_world/blackboard/black_board.h"
#include "entity_world/components/entity_type_component.h"
#include "foundation/identifiers/character_id.h"

// What an entity is built from, by name. Its creator fills it and the template reads it; characters keep it.
//   args->SetEntry(TemplateArgsName::Level, 3);
class TemplateArgs {
 public:
  // Names one entry and fixes its type, for who writes and who reads.
  template <class T>
  struct Name {
    const char* text;
  };

  template <class T>
  void SetEntry(Name<T> name, std::type_identity_t<T> entry);  // fails for a null
  // Fails when there is none, but a missing number, flag, enumeration or position reads as zero.
  template <class T>
  T GetEntry(Name<T> name) const;
  template <class T>
  bool Contains(Name<T> name) const {
    return blackBoard.GetEntry(name.text).has_value();
  }
  void Clear() { blackBoard.ClearEntry(); }

 private:
  [[noreturn]] static void FailNullSet(const char* name);
  [[noreturn]] static void FailNullEntry(const char* name);

  BlackBoard blackBoard;
};

class ConfigManager;
class MainCharacterData;
class MapColliderBoundariesConfig;
class PromiseWorld;
class SimplePool;
class Spawner;
enum class Difficulty;
enum class SpawnSource;
namespace Skills {
class Character;
class Environment;
}  // namespace Skills
struct CharacterStats;

// The entries of all entities and of characters. Those of projectiles are in projectile_template_args.h.
//
// Plain pointers are to what the fight itself owns; it outlives the entities that keep the bag.
namespace TemplateArgsName {

inline constexpr TemplateArgs::Name<glm::vec3> Position{"Position"};
inline constexpr TemplateArgs::Name<::EntityType> EntityType{"EntityType"};
inline constexpr TemplateArgs::Name<std::string> Group{"Group"};
inline constexpr TemplateArgs::Name<Engine::Ref<MapColliderBoundariesConfig>> MapColliderBoundaries{
    "MapColliderBoundaries"};

inline constexpr TemplateArgs::Name<::CharacterId> CharacterId{"CharacterId"};
inline constexpr TemplateArgs::Name<bool> Debug{"Debug"};
inline constexpr TemplateArgs::Name<::PromiseWorld*> PromiseWorld{"PromiseWorld"};
inline constexpr TemplateArgs::Name<std::shared_ptr<::ConfigManager>> ConfigManager{"ConfigManager"};
inline constexpr TemplateArgs::Name<::Difficulty> Difficulty{"Difficulty"};
inline constexpr TemplateArgs::Name<int> Level{"Level"};
inline constexpr TemplateArgs::Name<std::vector<int>> SpawnSkillLevelPool{"SpawnSkillLevelPool"};
inline constexpr TemplateArgs::Name<Skills::Environment*> SkillComponent_Environment{
    "SkillComponent_Environment"};
inline constexpr TemplateArgs::Name<Spawner*> EntitySpawner{"EntitySpawner"};
inline constexpr TemplateArgs::Name<float> AggressiveValue{"AggressiveValue"};
inline constexpr TemplateArgs::Name<std::shared_ptr<CharacterStats>> Stats{"Stats"};
inline constexpr TemplateArgs::Name<::SpawnSource> SpawnSource{"SpawnSource"};
inline constexpr TemplateArgs::Name<SimplePool*> CharacterGameObjectPool{"CharacterGameObjectPool"};
inline constexpr TemplateArgs::Name<std::shared_ptr<::MainCharacterData>> MainCharacterData{
    "MainCharacterData"};

// For what a skill's event starts.
inline constexpr TemplateArgs::Name<std::vector<Engine::Ref<Skills::Character>>> Enemies{"Enemies"};

}  // namespace TemplateArgsName

template <class T>
void TemplateArgs::SetEntry(Name<T> name, std::type_identity_t<T> entry) {
  if constexpr (requires { entry == nullptr; }) {
    if (entry == nullptr) FailNullSet(name.text);
  }
  blackBoard.SetEntry(name.text, std::move(entry));
}

template <class T>
T TemplateArgs::GetEntry(Name<T> name) const {
  std::any entry = blackBoard.GetEntry(name.text);
  if (entry.has_value()) return std::any_cast<T>(std::move(entry));
  if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T> || std::is_same_v<T, glm::vec3>) {
    return T{};
  } else {
    FailNullEntry(name.text);
  }
}
