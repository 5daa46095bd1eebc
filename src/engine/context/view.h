#pragma once

#include <memory>

#include "engine/context/injector.h"
#include "engine/scene/component.h"

namespace Engine {

class Context;
class MediatorBase;

// A component that gets what it needs, and its mediator, from the nearest context above it: when it is
// created, or when it starts if the context wasn't there yet. One that can't get it is switched off.
class View : public Component {
 public:
  virtual void Inject(Injector&) {}

  // The members listed in Inject are empty before.
  bool IsRegistered() const { return registered; }

  // Whoever overrides one of these calls it first.
  void OnCreated() override;
  void OnStarted() override;
  void OnDestroyed() override;

 private:
  Context* FindContext() const;
  void Register(Context* context);

  std::shared_ptr<MediatorBase> mediator;
  bool registered = false;
};

}  // namespace Engine
