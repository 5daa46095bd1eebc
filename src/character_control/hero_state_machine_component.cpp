/*
 * Puts one fighter's parts together and steps them. Prepare waits for the parts that are created
 * asynchronously, then the hero, its movement and the state machine are built in that order, since
 * each needs the ones before it. From then on one system updates the state machine in the
 * fighter's local time and another ages the buttons' requests. The monster component changes
 * nothing but the kind of machine that is made.
 */
#include "character_control/hero_state_machine_component.h"

#include "character_control/animation/animation_component.h"
#include "character_control/default_hero.h"
#include "character_control/default_movement.h"
#include "character_control/input/default_user_input.h"
#include "character_control/monster_state_machine.h"
#include "engine/core/while_alive.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/not_null_reference.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/binding/skill_component.h"

namespace HeroStateMachines {

HeroStateMachineComponent::HeroStateMachineComponent(Dependencies parts) : dependencies(std::move(parts)) {}
// Defined here because the header only forward-declares the state machine, and a unique_ptr needs
// the full type to delete it.
HeroStateMachineComponent::~HeroStateMachineComponent() = default;

void HeroStateMachineComponent::Prepare() {
  const Dependencies& d = dependencies;
  // The creation promise is passed on after the start, so whoever waits for it finds a running
  // machine. The callback captures this, hence WhileAlive.
  Engine::All<void>({d.animation->GetCreationPromise(), d.movement->GetCreationPromise(),
                     d.skills->GetCreationPromise(), d.equippedSkills->GetCreationPromise()})
      .Then(Engine::WhileAlive(this, [this] { StartHeroStateMachine(); }))
      .PassTo(creationPromise);
}

void HeroStateMachineComponent::StartHeroStateMachine() {
  Skills::Character& character = dependencies.skills->Character();
  const DefaultHero::Parts parts{*dependencies.entity, character, dependencies.movement, dependencies.health};
  stateMachineHero = std::make_shared<DefaultHero>(parts);
  stateMachineHero->Prepare();
  movement = std::make_shared<DefaultMovement>(dependencies.movement, stateMachineHero);
  movement->Prepare();

  // The fighter is a temporary that the machine copies, but it refers to the hero and movement
  // owned here. The machine is the last member declared and so is destroyed before them.
  heroStateMachine = CreateHeroStateMachine(
      {UserInput(), *dependencies.animation->Animation(), *movement, *stateMachineHero, character});
  heroStateMachine->Start();
}

std::unique_ptr<HeroStateMachine> HeroStateMachineComponent::CreateHeroStateMachine(
    const Fighter& fighter) const {
  return std::make_unique<HeroStateMachines::HeroStateMachine>(fighter,
                                                               dependencies.equippedSkills->EquippedSkills());
}

std::unique_ptr<HeroStateMachine> MonsterStateMachineComponent::CreateHeroStateMachine(
    const Fighter& fighter) const {
  return std::make_unique<MonsterStateMachine>(fighter, dependencies.equippedSkills->EquippedSkills());
}

HeroStateMachine& HeroStateMachineComponent::HeroStateMachine() const {
  NotNullReference::Check(heroStateMachine, "State machine");
  return *heroStateMachine;
}

DefaultHero& HeroStateMachineComponent::StateMachineHero() const {
  NotNullReference::Check(stateMachineHero, "State machine's hero");
  return *stateMachineHero;
}

// ---- systems ----

HeroStateMachineSystem::HeroStateMachineSystem()
    : EntityProcessingSystemWithLocalTimeScale(Aspect::All<HeroStateMachineComponent>(), true) {}

void HeroStateMachineSystem::OnProcess(Entity* entity, float deltaTime) {
  entity->Require<HeroStateMachineComponent>().HeroStateMachine().Update(deltaTime);
}

InputSystem::InputSystem() : EntityProcessingSystemWithTime(Aspect::All<HeroStateMachineComponent>(), true) {}

// Belongs after the state machine's update in a frame: ageing can end a request in its first step,
// before any state has seen it.
void InputSystem::Process(Entity* entity, float deltaTime) {
  entity->Require<HeroStateMachineComponent>().UserInput().Update(deltaTime);
}

}  // namespace HeroStateMachines
