/*
 * Runs stages in order as one chain of promises. For each stage, Start appends a step that starts
 * it and one that records it as completed, and at the end a step that marks the pipeline as
 * finished. The checks in Begin are the first step of that chain, so stages run only after they
 * pass. The stages, the state and the record of completed stages lie in a base that both kinds of
 * pipeline share.
 */
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/console.h"
#include "engine/tasks/promise.h"
#include "foundation/not_null_reference.h"
#include "foundation/text/enum_names.h"

// One step of a pipeline. Hands on a product, or, for a pipeline without one, the stage that is finished.
template <class TProduct = void>
class Stage {
 public:
  virtual ~Stage() = default;
  virtual std::string Name() const = 0;
  virtual Engine::Promise<TProduct> Start(const TProduct& product) = 0;
};

template <>
class Stage<void> {
 public:
  virtual ~Stage() = default;
  virtual std::string Name() const = 0;
  // Resolves with the stage to be recorded as completed, which must not be null.
  virtual Engine::Promise<std::shared_ptr<Stage>> Start() = 0;
};

enum class PipelineState { Pending, Processing, Finish };

template <>
inline constexpr std::pair<PipelineState, std::string_view> ENUM_NAMES<PipelineState>[] = {
    {PipelineState::Pending, "Pending"},
    {PipelineState::Processing, "Processing"},
    {PipelineState::Finish, "Finish"}};

// What both kinds of pipeline share. Runs at most once; one that failed stays at Processing.
template <class TStage>
class PipelineStages {
 public:
  PipelineStages(std::string pipelineName, bool debugging)
      : name(std::move(pipelineName)), debug(debugging) {}

  void AddStage(std::shared_ptr<TStage> stage) {
    // Null stages are dropped here, so a pipeline given nothing else counts as empty and Begin
    // refuses it.
    if (stage != nullptr) stages.push_back(std::move(stage));
  }

  PipelineState State() const { return state; }
  const std::vector<std::shared_ptr<TStage>>& CompletedStages() const { return completedStages; }

  // Without debugging logAction isn't called, so its text isn't built either.
  void DebugLog(const TStage& stage, const std::function<void(const TStage&)>& logAction) const {
    if (debug) logAction(stage);
  }

 protected:
  void Begin() {
    if (stages.empty()) throw Engine::Exception("Pipeline starts with no stages");
    // Only Pending may start, and nothing sets the state back to it, so a second start ends here.
    if (state != PipelineState::Pending) {
      throw Engine::Exception(
          fmt::format("Cannot start pipepine '{0}' because current state is '{1}'", name, EnumName(state)));
    }
    state = PipelineState::Processing;
  }

  void Complete(const std::shared_ptr<TStage>& stage) {
    // A stage without a product hands on a pointer of its own choosing, so it is checked before
    // the log dereferences it.
    NotNullReference::Check(stage, "Completed stage");
    DebugLog(*stage, [this](const TStage& completed) {
      Engine::Console::Current().Info(
          fmt::format("Pipeline '{0}' stage '{1}' completed", name, completed.Name()));
    });
    completedStages.push_back(stage);
  }

  void Finish() { state = PipelineState::Finish; }

  std::vector<std::shared_ptr<TStage>> stages;

 private:
  std::string name;
  bool debug;
  std::vector<std::shared_ptr<TStage>> completedStages;
  PipelineState state = PipelineState::Pending;
};

// Runs its stages one after another, each when the one before has resolved, and hands the product along.
// Made with make_shared.
template <class TProduct = void>
class Pipeline : public PipelineStages<Stage<TProduct>>,
                 public std::enable_shared_from_this<Pipeline<TProduct>> {
 public:
  using PipelineStages<Stage<TProduct>>::PipelineStages;

  Engine::Promise<TProduct> Start(TProduct product) {
    // The lambda refers to this call's product, so it relies on being run before Start returns.
    Engine::Promise<TProduct> last = Engine::Promise<>::Resolved().Then([&] {
      this->Begin();
      return product;
    });
    // The chain is built from a copy, so stages added from here on aren't part of this run.
    for (const auto& stage : std::vector(this->stages)) {  // a stage may add others
      last = last.Then([stage](const TProduct& received) { return stage->Start(received); })
                 .Then([self = this->shared_from_this(), stage](const TProduct& made) {
                   // Holding self keeps the pipeline alive until its last step, even if the caller
                   // lets go of it.
                   self->Complete(stage);
                   return made;
                 });
    }
    return last.Then([self = this->shared_from_this()](const TProduct& made) {
      self->Finish();
      return made;
    });
  }
};

template <>
class Pipeline<void> : public PipelineStages<Stage<>>, public std::enable_shared_from_this<Pipeline<>> {
 public:
  using PipelineStages::PipelineStages;

  Engine::Promise<std::shared_ptr<Pipeline>> Start() {
    Engine::Promise<> last = Engine::Promise<>::Resolved().Then([this] { Begin(); });
    for (const auto& stage : std::vector(stages)) {
      last = last.Then([stage] { return stage->Start(); })
                 .Then([self = shared_from_this()](const std::shared_ptr<Stage<>>& done) {
                   // Records the stage that was handed on, not necessarily the one that was
                   // started.
                   self->Complete(done);
                 });
    }
    return last.Then([self = shared_from_this()] {
      self->Finish();
      return self;
    });
  }
};
