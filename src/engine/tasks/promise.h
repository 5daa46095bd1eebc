#pragma once

#include <concepts>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

namespace Engine {

// Says on the console that a rejection ended unheard.
void ReportUnhandledRejection(const std::exception_ptr& reason);

// A value, or just a "done", that comes later. All copies share the one outcome.
//
// It settles once; later attempts are ignored. Handlers run in the order in which they were attached, inside
// the call that settles, or at once when it has settled already. Each gives a new promise for its own result;
// a handler that fails rejects only that one. A rejection that nobody handled is logged when the last holder
// lets go of it.
template <class T = void>
class Promise {
 public:
  using Value = std::conditional_t<std::is_void_v<T>, std::monostate, T>;

  static Promise Resolved(Value value = {}) {
    Promise promise;
    promise.Resolve(std::move(value));
    return promise;
  }
  static Promise Rejected(std::exception_ptr reason) {
    Promise promise;
    promise.Reject(std::move(reason));
    return promise;
  }

  void Resolve(Value value = {}) const {
    if (!IsPending()) return;
    state->value = std::move(value);
    CallHandlers();
  }
  void Reject(std::exception_ptr reason) const {
    if (!IsPending()) return;
    state->reason = std::move(reason);
    CallHandlers();
  }
  template <std::derived_from<std::exception> E>
  void Reject(E exception) const {
    Reject(std::make_exception_ptr(std::move(exception)));
  }

  bool IsPending() const { return !IsResolved() && !IsRejected(); }
  bool IsResolved() const { return state->value.has_value(); }
  bool IsRejected() const { return state->reason != nullptr; }

  // The handler takes the value, or nothing for a Promise<>. Its result is the new promise's outcome; when
  // it returns a promise, that one's outcome is. A rejection passes by the handler to the new promise.
  template <class Handler>
  auto Then(Handler handler) const {
    using Result = decltype(Call(handler, std::declval<const Value&>()));
    typename PromiseOf<Result>::Type next;
    OnSettled([next, handler = std::move(handler)](const State& settled) mutable {
      if (settled.reason != nullptr) {
        next.Reject(settled.reason);
      } else {
        next.SettleWith([&]() -> Result { return Call(handler, *settled.value); });
      }
    });
    return next;
  }

  // The handler takes the reason (a std::exception_ptr). The new promise resolves when there was nothing to
  // handle, or when the handler has.
  template <class Handler>
  Promise<void> Catch(Handler handler) const {
    Promise<void> next;
    OnSettled([next, handler = std::move(handler)](const State& settled) mutable {
      next.SettleWith([&] {
        if (settled.reason != nullptr) handler(settled.reason);
      });
    });
    return next;
  }

  // Gives another promise this one's outcome.
  void PassTo(const Promise& other) const {
    OnSettled([other](const State& settled) {
      if (settled.reason != nullptr) {
        other.Reject(settled.reason);
      } else {
        other.Resolve(*settled.value);
      }
    });
  }

 private:
  template <class U>
  friend class Promise;

  struct State {
    ~State() {
      if (reason != nullptr && !heard) ReportUnhandledRejection(reason);
    }

    std::optional<Value> value;
    std::exception_ptr reason;
    std::vector<std::function<void(const State&)>> handlers;
    bool heard = false;
  };

  template <class Result>
  struct PromiseOf {
    using Type = Promise<std::remove_cvref_t<Result>>;
  };
  template <class Result>
  struct PromiseOf<Promise<Result>> {
    using Type = Promise<Result>;
  };

  template <class Handler>
  static decltype(auto) Call(Handler& handler, const Value& settled) {
    if constexpr (std::is_void_v<T>) {
      return handler();
    } else {
      return handler(settled);
    }
  }

  void CallHandlers() const {
    // A handler may let go of the last promise, this one included.
    const std::shared_ptr<State> held = state;
    const auto handlers = std::move(held->handlers);
    for (const auto& handler : handlers) handler(*held);
  }

  void OnSettled(std::function<void(const State&)> handler) const {
    const std::shared_ptr<State> held = state;
    held->heard = true;
    if (IsPending()) {
      held->handlers.push_back(std::move(handler));
    } else {
      handler(*held);
    }
  }

  template <class Work>
  void SettleWith(Work&& work) const {
    using Result = decltype(work());
    try {
      if constexpr (std::is_void_v<Result>) {
        work();
        Resolve();
      } else if constexpr (std::is_same_v<Result, Promise>) {
        work().PassTo(*this);
      } else {
        Resolve(work());
      }
    } catch (...) {
      Reject(std::current_exception());
    }
  }

  std::shared_ptr<State> state = std::make_shared<State>();
};

// Resolves with all values in the order of the promises, at once for none. The first rejection rejects it.
template <class T>
auto All(const std::vector<Promise<T>>& promises) {
  using Value = typename Promise<T>::Value;
  struct Gathered {
    std::vector<std::optional<Value>> values;
    std::size_t missing;
  };
  using Result = std::conditional_t<std::is_void_v<T>, void, std::vector<Value>>;
  Promise<Result> all;
  const auto finish = [all](const Gathered& gathered) {
    if constexpr (std::is_void_v<T>) {
      all.Resolve();
    } else {
      std::vector<Value> values;
      for (const auto& value : gathered.values) values.push_back(*value);
      all.Resolve(std::move(values));
    }
  };

  const auto gathered = std::make_shared<Gathered>(Gathered{{}, promises.size()});
  gathered->values.resize(promises.size());
  if (promises.empty()) finish(*gathered);
  for (std::size_t i = 0; i < promises.size(); ++i) {
    const auto take = [gathered, finish, i](const Value& value) {
      gathered->values[i] = value;
      if (--gathered->missing == 0) finish(*gathered);
    };
    const auto outcome = [&] {
      if constexpr (std::is_void_v<T>) {
        return promises[i].Then([take] { take({}); });
      } else {
        return promises[i].Then(take);
      }
    }();
    outcome.Catch([all](const std::exception_ptr& reason) { all.Reject(reason); });
  }
  return all;
}

// Runs steps one after another, each when the promise of the one before has resolved. The first failure ends
// the sequence and rejects it.
Promise<void> Sequence(std::vector<std::function<Promise<void>()>> steps);

}  // namespace Engine
