/*
 * Keeps a system's membership in step with its entities and runs its passes. OnChange compares the
 * entity's system bit with what the aspect says now, and moves the entity in or out. The bit
 * records membership and the list records activity, so a disabled entity can be a member without
 * being walked by Process. JoinWorld has to come first, since it supplies the bit.
 */
#include "entity_world/systems/entity_system.h"

#include "engine/core/exception.h"
#include "engine/core/per_application.h"
#include "entity_world/blackboard/black_board.h"
#include "entity_world/entities/entity.h"
#include "entity_world/entity_world.h"

namespace {

const Engine::PerApplication<BlackBoard> sharedBlackBoard;

}  // namespace

EntitySystem::EntitySystem(Aspect selected) : aspect(std::move(selected)) {}

BlackBoard& EntitySystem::SharedBlackBoard() { return *sharedBlackBoard; }

EntityWorld& EntitySystem::World() const {
  if (world == nullptr) throw Engine::NullReferenceException("The system isn't registered in a world");
  return *world;
}

void EntitySystem::JoinWorld(EntityWorld& home, int systemBit) {
  world = &home;
  bit = systemBit;
  // Starts a new, empty list, because the order is chosen when a list is constructed.
  actives = ProcessingList(home.IsSortedEntities());
}

void EntitySystem::Process() {
  if (!CheckProcessing()) return;
  Begin();
  ProcessEntities(actives);
  End();
}

void EntitySystem::OnChange(Entity* entity) {
  const bool isMember = entity->systemBits.Contains(bit);
  // An inactive entity counts as unwanted whatever its components are, so it leaves the system
  // here.
  const bool isInterested = entity->IsActive() && aspect.Interests(entity);
  if (isInterested && !isMember) {
    Add(entity);
  } else if (isMember && !isInterested) {
    Remove(entity);
  } else if (isMember && entity->IsEnabled()) {
    Enable(entity);
  } else if (isMember) {
    Disable(entity);
  }
}

void EntitySystem::Add(Entity* entity) {
  entity->systemBits.Add(bit);
  if (entity->IsEnabled()) Enable(entity);
  OnAdded(entity);
}

void EntitySystem::Remove(Entity* entity) {
  entity->systemBits.Remove(bit);
  // Has no effect on a member that was disabled before, so OnRemoved may come without OnDisabled.
  Disable(entity);
  OnRemoved(entity);
}

void EntitySystem::Enable(Entity* entity) {
  // OnChange calls this for an enabled member at every change; the list refuses duplicates, so
  // OnEnabled follows a real transition only.
  if (actives.Add(entity)) OnEnabled(entity);
}

void EntitySystem::Disable(Entity* entity) {
  if (actives.Remove(entity)) OnDisabled(entity);
}
