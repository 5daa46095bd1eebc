/*
 * Hands out instances by type and name, and fills each one's members at its first request. Request
 * finds the binding and Ready makes and fills the instance; its Inject function then asks the same
 * binder for more, so one request can fill a whole chain. What a binder lacks it seeks in the
 * cross-context one, and Require turns a final miss into a failure.
 */
#include "engine/context/injection_binder.h"

#include "engine/core/exception.h"
#include "engine/core/per_application.h"
#include "engine/core/type_name.h"

namespace Engine {

std::string BindingName::Text() const {
  return IsEmpty() ? "" : fmt::format("{}({})", DebugName(*type), value);
}

std::shared_ptr<void> Injector::Require(const std::type_info& type, BindingName name) const {
  if (payload != nullptr && name.IsEmpty()) {
    // The first item of a type wins: of two ints in a payload, each unnamed int member gets the
    // first.
    for (const PayloadItem& item : *payload) {
      if (*item.type != type) continue;
      // A null object fails here and doesn't fall back to what is bound as that type.
      if (item.value == nullptr)
        throw NullReferenceException("The signal came without its " + DebugName(type));
      return item.value;
    }
  }
  return binder.Require(type, name);
}

InjectionBinder& InjectionBinder::CrossContext() {
  static const PerApplication<InjectionBinder> shared;
  return *shared;
}

void InjectionBinder::Add(const std::type_info& type, BindingName name, Binding binding) {
  if (binding.instance == nullptr) throw ArgumentException("Nothing was given to bind as " + DebugName(type));
  bindings[{&type, name}] = std::make_shared<Binding>(std::move(binding));
}

void InjectionBinder::AddSingleton(const std::type_info& type, Binding binding) {
  bindings.try_emplace({&type, {}}, std::make_shared<Binding>(std::move(binding)));
}

std::shared_ptr<void> InjectionBinder::Request(const std::type_info& type, BindingName name) {
  const auto found = bindings.find({&type, name});
  if (found != bindings.end()) {
    // Holds the binding through Ready, as an Inject function may replace the map's entry.
    const std::shared_ptr<Binding> binding = found->second;
    return Ready(*binding);
  }
  InjectionBinder& shared = CrossContext();
  // The shared binder stops here, or it would ask itself without end.
  return this == &shared ? nullptr : shared.Request(type, name);
}

std::shared_ptr<void> InjectionBinder::Require(const std::type_info& type, BindingName name) {
  if (std::shared_ptr<void> instance = Request(type, name)) return instance;
  throw KeyNotFoundException(fmt::format("Nothing is bound as {}{}{}", DebugName(type),
                                         name.IsEmpty() ? "" : " named ", name.Text()));
}

std::shared_ptr<void> InjectionBinder::Ready(Binding& binding) {
  if (binding.instance == nullptr) binding.instance = binding.make();
  // Marked as filled before it is, so that two that need each other come to an end.
  if (const auto inject = std::exchange(binding.inject, nullptr)) {
    try {
      Injector injector(*this);
      inject(binding.instance.get(), injector);
    } catch (...) {
      // Put back, so that the next request fills this same instance again.
      binding.inject = inject;
      throw;
    }
  }
  return binding.instance;
}

void InjectionBinder::Clear() {
  // Out of the map first: a destructor may ask for more.
  const auto gone = std::exchange(bindings, {});
}

}  // namespace Engine
