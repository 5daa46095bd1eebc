/*
 * Turns a character id into an entity of the run's world. The id's basic stats name the template,
 * CreateArgs packs level, place and the run's shared parts, and the world answers with an entity
 * and a promise for it. Listeners hear of the spawn before the caller gets that promise.
 */
#include "dungeon/run/entity_spawner.h"

#include "characters/character_templates.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/promise_world.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"

namespace {

// The group whose skills say where it looks.
constexpr int facingControlledBySkill = 50000;

// Sets both directions, so that the character doesn't look one way and head another.
void Face(const Entity& entity, Direction direction) {
  auto& movement = entity.Require<MovementComponent>();
  movement.SetFacingDirection(direction);
  movement.SetMovingDirection(DirectionMethods::ToNormalizedVector2(direction));
}

}  // namespace

EntitySpawner::EntitySpawner(Dependencies dependencies) : with(std::move(dependencies)) {}

Engine::Promise<Entity*> EntitySpawner::SpawnEntity(const CharacterId& id, int level, float spawnX,
                                                    float spawnY, SpawnSource spawnSource,
                                                    Direction facingDirection,
                                                    const std::vector<int>& spawnSkillLevelPool,
                                                    const std::string& entityGroup) {
  // Comes first, so that an id without stats throws before anything has been created or announced.
  const auto& basicStats = FindStats(id);
  const auto args = CreateArgs(id, level, {spawnX, spawnY}, entityGroup);
  // Added here and not in CreateArgs, so whoever calls that directly gets arguments without these
  // two entries.
  args->SetEntry(TemplateArgsName::SpawnSkillLevelPool, spawnSkillLevelPool);
  args->SetEntry(TemplateArgsName::SpawnSource, spawnSource);

  const auto [entity, promise] = with.world.CreateEntity_(basicStats.ShowTemplateName(), args);
  // The turn waits for the promise, which may be kept only after this call has returned; hence the
  // direction is captured by value.
  if (id.GroupId() != facingControlledBySkill) {
    promise.Then([facingDirection](const Entity* spawned) { Face(*spawned, facingDirection); });
  }
  // The id is known at once, but a listener that needs the finished entity has to wait for the
  // promise.
  entitySpawnEventHandler.Raise({entity->UniqueId(), promise, basicStats, spawnSource});
  return promise;
}

std::shared_ptr<TemplateArgs> EntitySpawner::CreateArgs(const CharacterId& id, int level,
                                                        const glm::vec2& position,
                                                        const std::string& entityGroup) {
  return CreateTemplateArgs({.world = with.world,
                             .environment = with.environment,
                             .spawner = *this,
                             .models = with.characterGameObjectPool,
                             .map = with.mapCollider,
                             .configs = with.configManager,
                             .difficulty = with.difficulty},
                            id, level, position, entityGroup);
}

// A failed lookup becomes an exception that names the id, so callers can use the result unchecked.
const JsonConfig::Model::BasicStats& EntitySpawner::FindStats(const CharacterId& characterId) const {
  const auto& config = with.configManager->GetConfig<JsonConfig::Model::HeroAndMonsterConfig>();
  if (const auto* const stats = config.TryFindBasicStats(characterId)) return *stats;
  throw Engine::Exception(
      fmt::format("EntitySpawner: Cannot find basic stats for character id '{}' from HeroAndMonsterConfig",
                  characterId.StringValue()));
}
