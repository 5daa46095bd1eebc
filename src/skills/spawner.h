#pragma once

#include <string>
#include <vector>

#include "engine/tasks/promise.h"
#include "entity_world/movement/direction.h"
#include "foundation/identifiers/character_id.h"

class Entity;

// Who asked for a character.
enum class SpawnSource { Dungeon_System, Skill, MimicSystem, BloodParticle, PowerUpRune };

// Brings characters into a run. The run has one and owns it.
class Spawner {
 public:
  virtual ~Spawner() = default;

  // Resolves when the character has joined the fight. Fails at once for an unknown kind.
  virtual Engine::Promise<Entity*> SpawnEntity(const CharacterId& id, int level, float spawnX, float spawnY,
                                               SpawnSource spawnSource, Direction facingDirection,
                                               const std::vector<int>& spawnSkillLevelPool,
                                               const std::string& entityGroup) = 0;
};
