#pragma once

#include <functional>
#include <memory>
#include <utility>

#include "engine/context/injector.h"
#include "engine/core/while_alive.h"

namespace Engine {

// What is done when a signal is dispatched. It is made and filled for that one run; the signal's payload
// reaches it through Inject, by type.
class Command : public std::enable_shared_from_this<Command> {
 public:
  virtual ~Command() = default;

  virtual void Inject(Injector&) {}
  virtual void Execute() = 0;

 protected:
  // Keeps the command alive after Execute, and its sequence waiting, until it is released or its context
  // ends. Closures that go on with it are made with WhileAlive.
  void Retain() { retained = true; }
  // Runs the rest of the sequence inside the call. A second release is nothing.
  void Release() {
    if (const auto finished = std::exchange(finish, nullptr)) finished();
  }

 private:
  friend class CommandBinding;

  bool retained = false;
  std::function<void()> finish;  // set while it isn't finished
};

}  // namespace Engine
