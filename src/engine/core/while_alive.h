#pragma once

#include <memory>
#include <type_traits>
#include <utility>

namespace Engine {

// Makes a closure over `this` safe to hand out: it keeps the object alive while it runs, and once the object
// is gone it does nothing and returns an empty result. For objects that are held by shared_ptr:
//   loading.Then(WhileAlive(this, [this] { Release(); }));
template <class T, class Work>
auto WhileAlive(T* object, Work work) {
  return [owner = object->weak_from_this(), work = std::move(work)](
             auto&&... arguments) -> std::invoke_result_t<const Work&, decltype(arguments)...> {
    const auto alive = owner.lock();
    if (alive == nullptr) return std::invoke_result_t<const Work&, decltype(arguments)...>();
    return work(std::forward<decltype(arguments)>(arguments)...);
  };
}

}  // namespace Engine
