/*
 * Passes hits from the damage system to one handler at a time. Listening drops the earlier
 * subscription first, because only one subscription and one weak reference to its system are kept
 * for stopping.
 */
#include "ai/hit_listener.h"

#include "ai/agent.h"
#include "entity_world/promise_world.h"
#include "modifiers/damage/damage_system.h"

namespace AISystem {

void HitListener::Listen(const AIAgent& agent, std::function<void(const Entity& target)> onHit) {
  Stop();
  DamageSystem& system = agent.World().EntityWorld().SystemManager().GetSystem<DamageSystem>();
  subscription = system.entityBeHitEventHandler.Subscribe(
      [onHit = std::move(onHit)](const EntityBeHitEventArgs& hit) { onHit(*hit.target); });
  damageSystem = system.weak_from_this();
}

void HitListener::ListenForSelf(const AIAgent& agent, std::function<void()> onHit) {
  Listen(agent, [&agent, onHit = std::move(onHit)](const Entity& target) {
    if (agent.IsSelf(target)) onHit();
  });
}

void HitListener::Stop() {
  // Once the damage system is gone the lock fails, and stopping does nothing.
  if (const auto system = damageSystem.lock()) system->entityBeHitEventHandler.Unsubscribe(subscription);
}

}  // namespace AISystem
