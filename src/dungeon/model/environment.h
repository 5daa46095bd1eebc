#pragma once

#include <cstdint>
#include <glm/glm.hpp>
#include <vector>

#include "foundation/identifiers/character_id.h"
#include "foundation/text/enum_names.h"
#include "skills/spawner.h"

namespace Engine {
class SceneObject;
}

namespace DungeonLogic {

enum class MonsterType { Undefined, Normal, Champion, MiniBoss, Boss };

// The hero, as far as a dungeon's rules care.
class Character {
 public:
  virtual ~Character() = default;
  virtual glm::vec2 Position() const = 0;
  virtual bool IsDead() const = 0;
};

// One death.
struct Monster {
  float deadTime;  // seconds since the scene was loaded
  ::CharacterId characterId;
  std::int64_t uniqueId;
  MonsterType type = MonsterType::Normal;  // a run doesn't tell them apart, not even bosses
};

// What the rules of a dungeon see of the run: they never look into the entity world themselves.
class Environment {
 public:
  using Monsters = std::vector<Monster>;

  virtual ~Environment() = default;
  virtual const ::DungeonLogic::Character* Character() const = 0;       // none until the hero is there
  virtual const Monsters& DeadMonstersSoFar() const = 0;                // in order of death, the hero too
  virtual bool AreAllBeatableMonstersFromCurrentStageDead() const = 0;  // of the whole run, in fact
  virtual float ElapsedTime() const = 0;                                // seconds
  virtual ::Spawner& Spawner() const = 0;
  virtual Engine::SceneObject& GetGateById(int gateId) const = 0;  // fails for an unknown one
};

}  // namespace DungeonLogic

template <>
inline constexpr std::pair<DungeonLogic::MonsterType, std::string_view>
    ENUM_NAMES<DungeonLogic::MonsterType>[] = {
        {DungeonLogic::MonsterType::Undefined, "Undefined"},
        {DungeonLogic::MonsterType::Normal, "Normal"},
        {DungeonLogic::MonsterType::Champion, "Champion"},
        {DungeonLogic::MonsterType::MiniBoss, "MiniBoss"},
        {DungeonLogic::MonsterType::Boss, "Boss"},
};
