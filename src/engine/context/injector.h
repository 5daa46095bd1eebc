#pragma once

#include <compare>
#include <memory>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <vector>

namespace Engine {

class InjectionBinder;

// Tells bindings of one type apart: a value of any enumeration, or no name.
class BindingName {
 public:
  BindingName() = default;
  template <class E>
  requires std::is_enum_v<E> BindingName(E name) : type(&typeid(E)), value(static_cast<int>(name)) {}

  bool IsEmpty() const { return type == nullptr; }
  std::string Text() const;  // for failure texts
  auto operator<=>(const BindingName&) const = default;

 private:
  const std::type_info* type = nullptr;
  int value = 0;
};

// What a signal carries, by type: a shared object as itself, any other value as a copy.
struct PayloadItem {
  template <class T>
  explicit PayloadItem(std::shared_ptr<T> object) : type(&typeid(T)), value(std::move(object)) {}
  template <class V>
  explicit PayloadItem(V plain) : PayloadItem(std::make_shared<V>(std::move(plain))) {}

  const std::type_info* type;
  std::shared_ptr<void> value;
};
using Payload = std::vector<PayloadItem>;

// Fills the members that a class lists in its Inject function, which must be public:
//   void Inject(Injector& inject) {
//     inject(globalData);
//     inject(gameLoop, EntryContextInjectionName::GameLoop);
//   }
// A shared_ptr<T> gets the instance that is bound as T; a member of any other type gets a copy of the value
// that is bound as that type. What isn't bound is a failure that names it.
class Injector {
 public:
  // A payload comes before the binder's own unnamed bindings.
  explicit Injector(InjectionBinder& injectionBinder, const Payload* signalPayload = nullptr)
      : binder(injectionBinder), payload(signalPayload) {}

  template <class T>
  void operator()(std::shared_ptr<T>& member, BindingName name = {}) const {
    member = std::static_pointer_cast<T>(Require(typeid(T), name));
  }
  template <class V>
  void operator()(V& member, BindingName name = {}) const {
    member = *std::static_pointer_cast<V>(Require(typeid(V), name));
  }

 private:
  std::shared_ptr<void> Require(const std::type_info& type, BindingName name) const;

  InjectionBinder& binder;
  const Payload* payload;
};

}  // namespace Engine
