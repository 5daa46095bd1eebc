/*
 * Starts contexts whose behaviour a test supplies as functions. NewRoot prepares a SteppedContext
 * and puts it on a scene object in a RootView, which begins it once started. The context's own
 * hooks then call the matching steps. The fixture and the context share one journal, so lines can
 * still be read after the context has ended.
 */
#pragma once

#include "engine/context/context.h"
#include "support/application_test.h"

// What happened, in order. Bound in every test's context, so that whatever the context fills can write in it.
struct Journal {
  std::vector<std::string> lines;
  void Write(std::string line) { lines.push_back(std::move(line)); }
};

class ContextTest : public ApplicationTest {
 protected:
  using Step = std::function<void(Engine::Context&)>;
  // A step left at nullptr is skipped.
  struct Steps {
    Step map = nullptr;
    Step launch = nullptr;
    Step remove = nullptr;
  };

  // A scene's root with a context; it starts in the next frame.
  Engine::SceneObject& NewRoot(Steps steps) {
    Engine::SceneObject& root = Engine::NewObject("Root");
    root.Add<RootView>(std::make_shared<SteppedContext>(journal, std::move(steps)));
    return root;
  }
  Engine::Context& StartContext(Steps steps) {
    Engine::SceneObject& root = NewRoot(std::move(steps));
    // The view starts in this frame; before it there is no running context to return. The
    // reference is good until the root is destroyed.
    RunFrames(1);
    return *root.Find<Engine::ContextView>()->RunningContext();
  }
  static void End(const Engine::Context& context) { Engine::DestroyImmediate(context.Root()); }

  // Leaves the journal empty, so each check sees what was written since the last one.
  std::vector<std::string> TakeLines() { return std::exchange(journal->lines, {}); }

  const std::shared_ptr<Journal> journal = std::make_shared<Journal>();

 private:
  struct SteppedContext final : Engine::Context {
    SteppedContext(std::shared_ptr<Journal> log, Steps what)
        : entries(std::move(log)), steps(std::move(what)) {}

    void MapBindings() override {
      // Bound ahead of the map step, which can therefore already use it.
      injectionBinder.Bind(entries);
      if (steps.map) steps.map(*this);
    }
    void Launch() override {
      if (steps.launch) steps.launch(*this);
    }
    void OnRemove() override {
      if (steps.remove) steps.remove(*this);
    }

    std::shared_ptr<Journal> entries;
    Steps steps;
  };

  struct RootView final : Engine::ContextView {
    explicit RootView(std::shared_ptr<Engine::Context> toBegin) : prepared(std::move(toBegin)) {}
    void OnStarted() override { Begin(std::move(prepared)); }

    std::shared_ptr<Engine::Context> prepared;
  };
};
