#pragma once

#include <map>

#include "engine/context/injector.h"

namespace Engine {

// What can be asked for by type and name: first what this binder holds, then what the cross-context one does.
// An instance gets its own needs (its Inject function) at its first request, not when it is bound.
class InjectionBinder {
 public:
  InjectionBinder() = default;
  InjectionBinder(const InjectionBinder&) = delete;
  InjectionBinder& operator=(const InjectionBinder&) = delete;

  // The application's own binder, seen from every context. Its instances get their needs from it alone,
  // because they outlive the contexts.
  static InjectionBinder& CrossContext();

  // Binding again replaces.
  template <class T>
  void Bind(std::shared_ptr<T> instance, BindingName name = {}) {
    Add(typeid(T), name, {std::move(instance), nullptr, InjectionOf<T>()});
  }
  // A plain value: whoever asks gets a copy.
  template <class V>
  void Bind(V value, BindingName name = {}) {
    Bind(std::make_shared<V>(std::move(value)), name);
  }
  // One instance, made at the first request. Nothing when a T is already bound here.
  template <class T>
  void BindSingleton() {
    AddSingleton(typeid(T), {nullptr, [] { return std::shared_ptr<void>(new T); }, InjectionOf<T>()});
  }

  // Fails, naming the type and the name, when nothing is bound.
  template <class T>
  std::shared_ptr<T> Get(BindingName name = {}) {
    return std::static_pointer_cast<T>(Require(typeid(T), name));
  }
  // None when nothing is bound.
  template <class T>
  std::shared_ptr<T> Find(BindingName name = {}) {
    return std::static_pointer_cast<T>(Request(typeid(T), name));
  }

  void Clear();

 private:
  friend class Injector;

  struct Binding {
    std::shared_ptr<void> instance;
    std::shared_ptr<void> (*make)();
    void (*inject)(void* instance, Injector& inject);  // none when nothing is needed (any more)
  };
  struct Key {
    const std::type_info* type;
    BindingName name;
    auto operator<=>(const Key&) const = default;
  };

  template <class T>
  static auto InjectionOf() -> void (*)(void*, Injector&) {
    static_assert(sizeof(T) > 0, "include the header of what you bind");
    if constexpr (requires(T & instance, Injector & inject) { instance.Inject(inject); }) {
      return [](void* instance, Injector& inject) { static_cast<T*>(instance)->Inject(inject); };
    } else {
      return nullptr;
    }
  }

  void Add(const std::type_info& type, BindingName name, Binding binding);
  void AddSingleton(const std::type_info& type, Binding binding);
  std::shared_ptr<void> Request(const std::type_info& type, BindingName name);
  std::shared_ptr<void> Require(const std::type_info& type, BindingName name);
  std::shared_ptr<void> Ready(Binding& binding);

  // Shared, because an Inject function may rebind what is just being filled.
  std::map<Key, std::shared_ptr<Binding>> bindings;
};

}  // namespace Engine
