#pragma once

#include <cstdint>
#include <glm/glm.hpp>
#include <memory>
#include <vector>

#include "foundation/identifiers/character_id.h"
#include "skills/spawner.h"

namespace Engine {
class SceneObject;
}

namespace DungeonLogic {

enum class MonsterType;

// The hero, as far as a dungeon's rules care.
class Character {
 public:
  virtual ~Character() = default;
  virtual glm::vec2 Position() const = 0;
  virtual bool IsDead() const = 0;
};

// One death.
class Monster {
 public:
  virtual ~Monster() = default;
  virtual float DeadTime() const = 0;  // seconds since the scene was loaded
  virtual MonsterType Type() const = 0;
  virtual const ::CharacterId& CharacterId() const = 0;
  virtual std::int64_t UniqueId() const = 0;
};

// What the rules of a dungeon see of the run: they never look into the entity world themselves.
class Environment {
 public:
  using Monsters = std::vector<std::shared_ptr<const Monster>>;

  virtual ~Environment() = default;
  virtual const DungeonLogic::Character* Character() const = 0;  // none until the hero is there
  virtual const Monsters& DeadMonstersSoFar() const = 0;         // in order of death, the hero too
  virtual const Monsters& DeadMonstersSoFarIncludingOnesSpawnedByOthers() const = 0;
  virtual bool AreAllBeatableMonstersFromCurrentStageDead() const = 0;  // of the whole run, in fact
  virtual float ElapsedTime() const = 0;                                // seconds
  virtual ::Spawner& Spawner() const = 0;
  virtual Engine::SceneObject& GetGateById(int gateId) const = 0;  // fails for an unknown one
};

}  // namespace DungeonLogic
