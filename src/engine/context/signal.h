#pragma once

#include <concepts>
#include <utility>

#include "engine/context/injector.h"
#include "engine/core/event.h"

namespace Engine {

class CommandBinding;

// What all signals have in common. There are hundreds of them, so the work is done here, once.
class SignalBase {
 public:
  void RemoveListener(Subscription listener) { listeners.Unsubscribe(listener); }

 protected:
  using Arguments = const void* const*;

  SignalBase() = default;
  ~SignalBase() = default;

  Subscription Add(std::function<void(Arguments)> listener) {
    return listeners.Subscribe(std::move(listener));
  }
  void Raise(Arguments arguments) const { listeners.Raise(arguments); }
  std::shared_ptr<CommandBinding> Commands() const { return commands.lock(); }
  static void RunCommands(CommandBinding& commands, Payload payload);

 private:
  friend class CommandBinder;

  Event<Arguments> listeners;
  std::weak_ptr<CommandBinding> commands;  // gone with their context, which a signal may outlive
};

// Something that one part of the game announces or asks for. Each signal is a class of its own, so that it
// can be bound and asked for by type:
//   class AddBloodSignal : public Signal<int, AddReason> {};
template <class... Args>
class Signal : public SignalBase {
 public:
  // Inside the call: first the listeners of that moment in the order in which they were added, then the
  // bound commands. A failure ends the call and passes to the caller. Everyone gets what was dispatched, also
  // when a listener changes or frees the variable that it came from.
  void Dispatch(Args... args) const {
    const void* const arguments[] = {&args..., nullptr};
    // Asked for before: a listener may end the context, and with it this signal.
    const std::shared_ptr<CommandBinding> bound = Commands();
    Raise(arguments);
    if (bound != nullptr) RunCommands(*bound, {PayloadItem(args)...});
  }

  template <std::invocable<const Args&...> Handler>
  Subscription AddListener(Handler handler) {
    return AddUnpacking(std::move(handler), std::index_sequence_for<Args...>());
  }

 private:
  template <class Handler, std::size_t... I>
  Subscription AddUnpacking(Handler handler, std::index_sequence<I...>) {
    return Add([handler = std::move(handler)]([[maybe_unused]] Arguments arguments) {
      handler(*static_cast<const Args*>(arguments[I])...);
    });
  }
};

}  // namespace Engine
