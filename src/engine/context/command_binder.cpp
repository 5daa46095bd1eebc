#include "engine/context/command_binder.h"

namespace Engine {

void SignalBase::RunCommands(CommandBinding& commands, Payload payload) { commands.Run(std::move(payload)); }

// One dispatch on its way through the commands.
struct CommandBinding::Progress {
  Payload payload;
  std::size_t next = 0;
};

CommandBinding& CommandBinding::InSequence() {
  inSequence = true;
  return *this;
}

CommandBinding& CommandBinding::Once() {
  once = true;
  return *this;
}

CommandBinding& CommandBinding::Pooled() {
  pooled = true;
  return *this;
}

void CommandBinding::Run(Payload payload) {
  if (once && std::exchange(spent, true)) return;
  const auto progress = std::make_shared<Progress>(Progress{std::move(payload)});
  do {
    RunNext(progress);
  } while (!inSequence && progress->next < steps.size());
}

void CommandBinding::RunNext(const std::shared_ptr<Progress>& progress) {
  if (progress->next >= steps.size()) return;
  const std::shared_ptr<Command> command = Take(steps[progress->next++]);
  Injector inject(injectionBinder, &progress->payload);
  command->Inject(inject);

  command->retained = false;
  command->finish = [binding = weak_from_this(), command = command.get(), progress] {
    if (const auto alive = binding.lock()) alive->Finish(*command, progress);
  };
  try {
    command->Execute();
  } catch (...) {
    command->finish = nullptr;
    throw;
  }
  if (!command->retained) {
    command->Release();
  } else if (command->finish != nullptr) {
    retained.push_back(command);
  }
}

std::shared_ptr<Command> CommandBinding::Take(Step& step) const {
  // Whoever is still at work is held by someone else too: a run, the retained ones or a closure.
  for (const auto& idle : step.pool) {
    if (idle.use_count() == 1) return idle;
  }
  std::shared_ptr<Command> command(step.make());
  if (pooled) step.pool.push_back(command);
  return command;
}

void CommandBinding::Finish(const Command& command, const std::shared_ptr<Progress>& progress) {
  std::erase_if(retained, [&](const auto& one) { return one.get() == &command; });
  if (inSequence) RunNext(progress);
}

void CommandBinding::End() {
  // A run that is on its way ends with the command that it is at.
  steps.clear();
  // Out of the list first: a command may release others as it goes.
  const auto gone = std::exchange(retained, {});
}

CommandBinding& CommandBinder::Connect(SignalBase& signal) {
  bindings.push_back(std::make_shared<CommandBinding>(injectionBinder));
  signal.commands = bindings.back();
  return *bindings.back();
}

void CommandBinder::Clear() {
  for (const auto& binding : std::exchange(bindings, {})) binding->End();
}

}  // namespace Engine
