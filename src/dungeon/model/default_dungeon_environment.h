#pragma once

#include <memory>

#include "dungeon/model/environment.h"
#include "engine/scene/scene_object.h"

namespace DungeonLogic {

// The environment of a run. Whoever hears of births and deaths tells it.
class DefaultDungeonEnvironment final : public Environment {
 public:
  using Gates = std::vector<Engine::Ref<Engine::SceneObject>>;

  // The id of a gate is its index.
  DefaultDungeonEnvironment(::Spawner& runSpawner, Gates gatesById);
  void Prepare();  // lets the gates stand in the way

  void SetHero(std::shared_ptr<const ::DungeonLogic::Character> hero);
  void AddDeadMonster(const Monster& monster);
  void AddSpawnedMonster(std::int64_t uniqueId, bool isBeatable);
  void Elapse(float dt) { elapsedTime += dt; }

  const ::DungeonLogic::Character* Character() const override { return character.get(); }
  const Monsters& DeadMonstersSoFar() const override { return deadMonstersSoFar; }
  bool AreAllBeatableMonstersFromCurrentStageDead() const override { return livingBeatableMonsters.empty(); }
  float ElapsedTime() const override { return elapsedTime; }
  ::Spawner& Spawner() const override { return spawner; }

  bool IsGateExisted(int gateId) const { return gateId >= 0 && gateId < GateCount(); }
  int GateCount() const { return static_cast<int>(gates.size()); }
  Engine::SceneObject& GetGateById(int gateId) const override;
  void DestroyGates();

 private:
  ::Spawner& spawner;
  Gates gates;
  std::shared_ptr<const ::DungeonLogic::Character> character;
  Monsters deadMonstersSoFar;
  std::vector<std::int64_t> livingBeatableMonsters;
  float elapsedTime = 0;
};

}  // namespace DungeonLogic
