#pragma once

#include <concepts>

#include "engine/context/command.h"
#include "engine/context/injection_binder.h"
#include "engine/context/signal.h"

namespace Engine {

// The commands of one signal. They run at once, one after another; a failure ends the run and passes to
// whoever dispatched the signal or released the command before.
class CommandBinding : public std::enable_shared_from_this<CommandBinding> {
 public:
  explicit CommandBinding(InjectionBinder& binder) : injectionBinder(binder) {}

  template <std::derived_from<Command> C>
  CommandBinding& To() {
    steps.push_back({[]() -> Command* { return new C; }, {}});
    return *this;
  }

  // Each command is made only when the one before it has finished, which a retained one does when released.
  CommandBinding& InSequence();
  // Only the first dispatch counts.
  CommandBinding& Once();
  // Commands are used again, with their fields as the last run left them; never one that is still at work.
  CommandBinding& Pooled();

  // The side of the signal and of the context.
  void Run(Payload payload);
  void End();

 private:
  struct Step {
    Command* (*make)();  // bare, which halves what a command adds to the build
    std::vector<std::shared_ptr<Command>> pool;
  };
  struct Progress;

  void RunNext(const std::shared_ptr<Progress>& progress);
  std::shared_ptr<Command> Take(Step& step) const;
  void Finish(const Command& command, const std::shared_ptr<Progress>& progress);

  InjectionBinder& injectionBinder;
  std::vector<Step> steps;
  std::vector<std::shared_ptr<Command>> retained;
  bool inSequence = false;
  bool once = false;
  bool pooled = false;
  bool spent = false;
};

// Which commands a context runs for which signal:
//   commandBinder.Bind<AddBloodSignal>().To<AddBloodCmd>();
//   commandBinder.Bind<ContinueGameSignal>().To<LoadProfileCmd>().To<EnterMainSceneCmd>().InSequence();
class CommandBinder {
 public:
  explicit CommandBinder(InjectionBinder& binder) : injectionBinder(binder) {}

  // The signal becomes a singleton of the context unless it is bound already. Binding again replaces.
  template <std::derived_from<SignalBase> S>
  [[nodiscard]] CommandBinding& Bind() {
    injectionBinder.BindSingleton<S>();
    return Connect(*injectionBinder.Get<S>());
  }

  void Clear();

 private:
  CommandBinding& Connect(SignalBase& signal);

  InjectionBinder& injectionBinder;
  std::vector<std::shared_ptr<CommandBinding>> bindings;
};

}  // namespace Engine
