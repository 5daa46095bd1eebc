#pragma once

#include <algorithm>
#include <cstdint>
#include <exception>
#include <functional>
#include <memory>
#include <vector>

namespace Engine {

// What Event::Subscribe gives, to unsubscribe with.
struct Subscription {
  std::uint64_t id = 0;
};

// A list of handlers that are called in the order in which they subscribed. Raising calls the handlers of
// that moment: who joins or leaves meanwhile counts from the next time. A handler's failure ends the call
// and passes to whoever raised the event.
template <class... Args>
class Event {
 public:
  using Handler = std::function<void(Args...)>;

  Subscription Subscribe(Handler handler) {
    auto changed = std::make_shared<Handlers>(*handlers);
    changed->push_back({++lastId, std::move(handler)});
    handlers = std::move(changed);
    return {lastId};
  }

  void Unsubscribe(Subscription subscription) {
    auto changed = std::make_shared<Handlers>(*handlers);
    std::erase_if(*changed, [&](const Entry& entry) { return entry.id == subscription.id; });
    handlers = std::move(changed);
  }

  void Clear() { handlers = std::make_shared<Handlers>(); }

  void Raise(Args... args) const {
    const std::shared_ptr<const Handlers> snapshot = handlers;
    for (const Entry& entry : *snapshot) entry.handler(args...);
  }

  // For those who can't pass a failure on: calls everyone, also after a handler that failed, and gives the
  // first failure, if any.
  std::exception_ptr RaiseToAll(Args... args) const {
    const std::shared_ptr<const Handlers> snapshot = handlers;
    std::exception_ptr failure;
    for (const Entry& entry : *snapshot) {
      try {
        entry.handler(args...);
      } catch (...) {
        if (failure == nullptr) failure = std::current_exception();
      }
    }
    return failure;
  }

  bool IsEmpty() const { return handlers->empty(); }

 private:
  struct Entry {
    std::uint64_t id;
    Handler handler;
  };
  using Handlers = std::vector<Entry>;

  std::shared_ptr<const Handlers> handlers = std::make_shared<Handlers>();
  std::uint64_t lastId = 0;
};

}  // namespace Engine
