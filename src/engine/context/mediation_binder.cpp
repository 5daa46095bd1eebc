/*
 * Makes the mediator that is bound for a view's class, and ends a mediator's subscriptions when it
 * is destroyed.
 */
#include "engine/context/mediation_binder.h"

namespace Engine {

MediatorBase::~MediatorBase() {
  for (const auto& [signal, listener] : listening) signal->RemoveListener(listener);
}

std::shared_ptr<MediatorBase> MediationBinder::MakeFor(View& view) const {
  const auto found = makers.find(view.Type().info);
  return found == makers.end() ? nullptr : found->second(view);
}

}  // namespace Engine
