/*
 * Fills a view from the context above it, then makes, fills and registers its mediator, if one is
 * bound. OnCreated passes over a missing context; OnStarted tries again, and there it is a
 * failure.
 */
#include "engine/context/view.h"

#include "engine/context/context.h"
#include "engine/scene/scene_object.h"

namespace Engine {

void View::OnCreated() {
  if (Context* const context = FindContext()) Register(context);
}

void View::OnStarted() {
  if (!registered) Register(FindContext());
}

// Its subscriptions end here, unless someone else still holds the mediator.
void View::OnDestroyed() { mediator = nullptr; }

Context* View::FindContext() const {
  const auto* const above = Object().FindInParents<ContextView>();
  return above == nullptr ? nullptr : above->RunningContext();
}

void View::Register(Context* context) {
  try {
    if (context == nullptr) {
      throw NullReferenceException(
          fmt::format("'{}' ({}) has no context above it", Object().name, DebugName(Type().info)));
    }
    Injector inject(context->injectionBinder);
    Inject(inject);
    mediator = context->mediationBinder.MakeFor(*this);
    // The view is filled by now, so OnRegister can use it.
    if (mediator != nullptr) {
      mediator->Inject(inject);
      mediator->OnRegister();
    }
    registered = true;
  } catch (...) {
    // Its updates would reach for members that are still empty.
    mediator = nullptr;
    SwitchOn(false);
    throw;
  }
}

}  // namespace Engine
