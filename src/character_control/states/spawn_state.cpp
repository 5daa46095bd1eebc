/*
 * Casts a randomly chosen spawn skill once the promise of the entity's creation is fulfilled, and
 * moves on to idle when its channeling ends. That may be later than Enter, so isCast keeps Execute
 * waiting until then.
 */
#include "character_control/states/spawn_state.h"

#include "engine/core/while_alive.h"
#include "entity_world/battle_utils.h"
#include "entity_world/components/entity_creation_promise_component.h"
#include "entity_world/entities/entity.h"

namespace HeroStateMachines {

SpawnState::SpawnState(const Fighter& owner, Skills::EquippedSkills::Entries spawnSkills)
    : FighterState(StateName::SPAWN, owner), spawnEquippedSkills(std::move(spawnSkills)) {
  if (spawnEquippedSkills.empty()) throw Engine::NotSupportedException("Spawn skill is not equipped");
}

void SpawnState::Enter(bool resume, std::string_view) {
  if (resume) return;
  const auto& creation = hero.Entity().Require<EntityCreationPromiseComponent>();
  creation.Promise().Then(Engine::WhileAlive(this, [this](::Entity*) { CastSpawnSkill(); }));
}

void SpawnState::CastSpawnSkill() {
  const int chosen = BattleUtils::RandomRange(0, static_cast<int>(spawnEquippedSkills.size()));
  skill = Cast(spawnEquippedSkills[chosen]->SkillId());
  isCast = true;
}

void SpawnState::Execute(float, StateMachine& stateMachine) {
  // Without isCast, the still empty skill would count as finished, and idle would replace the
  // state before the cast.
  if (isCast && IsChannelingFinish(skill)) stateMachine.ReplaceCurrentStateBy(StateName::IDLE);
}

}  // namespace HeroStateMachines
