#include "engine/context/context.h"

#include "engine/core/guarded.h"

namespace Engine {

void Context::Start(SceneObject& rootObject) {
  root = rootObject;
  // Whoever keeps a binder keeps the context's memory with it; End unties the circle.
  const std::shared_ptr<Context> self = shared_from_this();
  injectionBinder.Bind(std::shared_ptr<InjectionBinder>(self, &injectionBinder));
  injectionBinder.Bind(std::shared_ptr<CommandBinder>(self, &commandBinder));
  MapBindings();
  Launch();
}

void Context::End() {
  Guarded(root.Get(), [&] { OnRemove(); });
  commandBinder.Clear();
  injectionBinder.Clear();
}

void ContextView::Begin(std::shared_ptr<Context> newContext) {
  // Known first: what the launch puts below this object looks for it.
  context = std::move(newContext);
  context->Start(Object());
}

void ContextView::OnDestroyed() {
  if (const auto ended = std::exchange(context, nullptr)) ended->End();
}

}  // namespace Engine
