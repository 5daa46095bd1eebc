#pragma once

#include <memory>

#include "engine/core/exception.h"
#include "engine/core/while_alive.h"
#include "engine/tasks/promise.h"
#include "entity_world/entities/component.h"

// A component that takes time to get ready. Its entity stays disabled until all of these have resolved their
// promise; it never becomes enabled when one rejects. What it waits for is started in a step of its own after
// the construction:
//   void AnimationComponent::Prepare() {
//     model->GetCreationPromise().Then(WhileAlive(this, [this] { WrapClips(); })).PassTo(creationPromise);
//   }
class PromiseComponent : public IComponent, public std::enable_shared_from_this<PromiseComponent> {
 public:
  const Engine::Promise<>& GetCreationPromise() const { return creationPromise; }

 protected:
  Engine::Promise<> creationPromise;
};

// Why a component can't get ready. It wraps the cause.
class EntityCreationException : public Engine::Exception {
  using Exception::Exception;
};
