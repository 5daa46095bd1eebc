/*
 * Declares the spawner that brings characters into a run's world and announces them. It is built
 * once with what the run shares, and each spawn draws on that. SpawnEntity gets its arguments
 * through CreateArgs, raises the event and then returns the promise.
 */
#pragma once

#include <memory>

#include "engine/core/event.h"
#include "engine/scene/ref.h"
#include "game_data/config/characters/basic_stats.h"
#include "game_data/config/dungeons/difficulty.h"
#include "skills/spawner.h"

class ConfigManager;
class MapColliderBoundariesConfig;
class PromiseWorld;
class SimplePool;
class TemplateArgs;

namespace Skills {
class Environment;
}

// The way of every character but the hero into a run.
class EntitySpawner final : public Spawner {
 public:
  // World, environment and pool are plain references, so they have to outlive the spawner; the
  // config manager is kept alive by it.
  struct Dependencies {  // needed whenever somebody is spawned
    PromiseWorld& world;
    std::shared_ptr<ConfigManager> configManager;
    Engine::Ref<MapColliderBoundariesConfig> mapCollider;
    Skills::Environment& environment;
    Difficulty difficulty = Difficulty::Normal;
    SimplePool& characterGameObjectPool;
  };
  explicit EntitySpawner(Dependencies dependencies);

  Engine::Promise<Entity*> SpawnEntity(const CharacterId& id, int level, float spawnX, float spawnY,
                                       SpawnSource spawnSource, Direction facingDirection,
                                       const std::vector<int>& spawnSkillLevelPool,
                                       const std::string& entityGroup) override;
  // What it makes a character with, for whoever wants to say more.
  std::shared_ptr<TemplateArgs> CreateArgs(const CharacterId& id, int level, const glm::vec2& position,
                                           const std::string& entityGroup);

  // Made for the one call that raises the event. A listener that wants something for later copies
  // the id or the promise rather than keeping a reference to the whole.
  struct EntitySpawnEventArgs {
    std::int64_t uniqueId;
    Engine::Promise<Entity*> entityPromise;
    const JsonConfig::Model::BasicStats& basicStats;
    SpawnSource source;
  };
  Engine::Event<const EntitySpawnEventArgs&> entitySpawnEventHandler;  // inside the call that spawns

 private:
  const JsonConfig::Model::BasicStats& FindStats(const CharacterId& characterId) const;

  Dependencies with;
};
