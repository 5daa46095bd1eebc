/*
 * Holds what the rules may ask about a run: the hero, the dead, the beatable monsters still alive,
 * the time and the gates. Births and deaths are reported from outside, and the living list shrinks
 * only through AddDeadMonster.
 */
#include "dungeon/model/default_dungeon_environment.h"

#include <algorithm>

#include "entity_world/components/entity_layer_name.h"
#include "foundation/not_null_reference.h"

namespace DungeonLogic {

DefaultDungeonEnvironment::DefaultDungeonEnvironment(::Spawner& runSpawner, Gates gatesById)
    : spawner(runSpawner), gates(std::move(gatesById)) {}

void DefaultDungeonEnvironment::Prepare() {
  for (const auto& gate : gates) {
    gate->SetLayerOfAll(EntityLayerNameMethods::ToLayerIndex(EntityLayerName::Gate));
  }
}

void DefaultDungeonEnvironment::SetHero(std::shared_ptr<const ::DungeonLogic::Character> hero) {
  NotNullReference::Check(hero, "character");
  character = std::move(hero);
}

void DefaultDungeonEnvironment::AddDeadMonster(const Monster& monster) {
  deadMonstersSoFar.push_back(monster);
  // For a monster that was never listed as beatable this removes nothing.
  std::erase(livingBeatableMonsters, monster.uniqueId);
}

void DefaultDungeonEnvironment::AddSpawnedMonster(std::int64_t uniqueId, bool isBeatable) {
  // Unbeatable monsters are left out, or a stage could never count as cleared while they live.
  if (isBeatable) livingBeatableMonsters.push_back(uniqueId);
}

Engine::SceneObject& DefaultDungeonEnvironment::GetGateById(int gateId) const {
  // Checked before the cast, since -1 would otherwise become a huge index.
  if (!IsGateExisted(gateId)) {
    throw Engine::Exception(fmt::format("Cannot find gate of id '{}'", gateId));
  }
  return *gates[static_cast<std::size_t>(gateId)];
}

void DefaultDungeonEnvironment::DestroyGates() {
  for (const auto& gate : gates) {
    if (gate) Engine::Destroy(*gate);
  }
}

}  // namespace DungeonLogic
