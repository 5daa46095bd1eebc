#pragma once

#include <functional>
#include <memory>

#include "engine/core/event.h"

class DamageSystem;
class Entity;

namespace AISystem {

class AIAgent;

// Tells a part of a tree who is hit in the fight, for as long as the part lives.
class HitListener {
 public:
  HitListener() = default;
  HitListener(const HitListener&) = delete;
  HitListener& operator=(const HitListener&) = delete;
  ~HitListener() { Stop(); }

  // Again when its part is started again: the earlier handler goes.
  void Listen(const AIAgent& agent, std::function<void(const Entity& target)> onHit);
  void ListenForSelf(const AIAgent& agent, std::function<void()> onHit);

 private:
  void Stop();

  std::weak_ptr<DamageSystem> damageSystem;
  Engine::Subscription subscription;
};

}  // namespace AISystem
