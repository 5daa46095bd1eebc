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
    Changeable().push_back({++lastId, std::move(handler)});
    return {lastId};
  }

  void Unsubscribe(Subscription subscription) {
    if (IsEmpty()) return;
    Handlers& list = Changeable();
    const auto found = std::ranges::find(list, subscription.id, &Entry::id);
    if (found == list.end()) return;
    const Entry gone = std::move(*found);  // what its handler holds may come back here as it goes
    list.erase(found);
  }

  void Clear() { handlers = nullptr; }

  void Raise(Args... args) const {
    const std::shared_ptr<const Handlers> snapshot = handlers;
    if (snapshot == nullptr) return;
    for (const Entry& entry : *snapshot) entry.handler(args...);
  }

  // For those who can't pass a failure on: calls everyone, also after a handler that failed, and gives the
  // first failure, if any.
  std::exception_ptr RaiseToAll(Args... args) const {
    const std::shared_ptr<const Handlers> snapshot = handlers;
    std::exception_ptr failure;
    if (snapshot == nullptr) return failure;
    for (const Entry& entry : *snapshot) {
      try {
        entry.handler(args...);
      } catch (...) {
        if (failure == nullptr) failure = std::current_exception();
      }
    }
    return failure;
  }

  bool IsEmpty() const { return handlers == nullptr || handlers->empty(); }

 private:
  struct Entry {
    std::uint64_t id;
    Handler handler;
  };
  using Handlers = std::vector<Entry>;

  // Fighters subscribe and leave all the time, so the list is only copied while a call walks it.
  Handlers& Changeable() {
    if (handlers == nullptr) {
      handlers = std::make_shared<Handlers>();
    } else if (handlers.use_count() > 1) {
      handlers = std::make_shared<Handlers>(*handlers);
    }
    return *handlers;
  }

  std::shared_ptr<Handlers> handlers;  // none before the first one comes
  std::uint64_t lastId = 0;
};

}  // namespace Engine
