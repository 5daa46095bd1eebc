/*
 * Checks how commands bound to a signal run, by what they write in the journal. A test binds
 * commands in a context and dispatches the signal; the commands have their members filled through
 * Inject and then execute. A command that calls Retain stays in use, and holds up a sequence,
 * until it calls Release. The first part follows a start-up that waits for a load; the second
 * takes single rules: payload, pooling, failures, and a context that ends during its own dispatch.
 */
#include <gmock/gmock.h>

#include "context_fixture.h"
#include "engine/tasks/promise.h"
#include "engine/tasks/task_runner.h"

namespace {

using namespace Engine;
using testing::ElementsAre;

// ---- a start-up that waits for a load ----

struct Config {
  std::string text;
};

// Takes both arguments by value, because the coroutine runs on after the caller has returned. The
// reference in the condition is to its own copy of the request.
Task WaitFor(std::shared_ptr<ResourceRequest> request, Promise<std::shared_ptr<Resource>> loaded) {
  co_await Until([&request] { return request->IsDone(); });
  loaded.Resolve(request->Result());
}

struct StartSignal : Signal<> {};

struct LoadConfigCmd : Command {
  void Inject(Injector& inject) override {
    inject(journal);
    inject(injectionBinder);
  }
  void Execute() override {
    // Without this the command would be done when Execute returns, and the next one would run
    // before there is a Config.
    Retain();
    journal->Write("loading");
    const Promise<std::shared_ptr<Resource>> loaded;
    // The task resolves a copy of the promise while the callback below hangs on this one, so
    // copies share one result.
    TaskRunner::Shared().Start(WaitFor(Resources::Current().LoadAsync("Config"), loaded));
    // Tied to the command: if its context ends first, the load may finish but the callback isn't
    // run.
    loaded.Then(WhileAlive(this, [this](const std::shared_ptr<Resource>& resource) {
      // Must come before Release, since the next command gets its Config from this binding.
      injectionBinder->CrossContext().Bind(Config{std::dynamic_pointer_cast<TextAsset>(resource)->text});
      // Runs the rest of the sequence before it returns. That is why the title line comes last in
      // the journal.
      Release();
      journal->Write("go to the title");
    }));
  }

  std::shared_ptr<Journal> journal;
  std::shared_ptr<InjectionBinder> injectionBinder;
};

struct UseConfigCmd : Command {
  void Inject(Injector& inject) override {
    inject(journal);
    inject(config);
  }
  void Execute() override { journal->Write("got " + config.text); }

  std::shared_ptr<Journal> journal;
  Config config;
};

struct FinishCmd : Command {
  void Inject(Injector& inject) override { inject(journal); }
  void Execute() override { journal->Write("finished"); }

  std::shared_ptr<Journal> journal;
};

struct StartUpTest : ContextTest {
  StartUpTest() { WriteAsset("Config.txt", "sixty steps"); }

  const Steps steps = {
      .map =
          [](Context& context) {
            // InSequence makes each command wait for the one before, and Once drops the binding
            // after the run.
            context.commandBinder.Bind<StartSignal>()
                .To<LoadConfigCmd>()
                .To<UseConfigCmd>()
                .To<FinishCmd>()
                .InSequence()
                .Once();
          },
      .launch = [](Context& context) { context.injectionBinder.Get<StartSignal>()->Dispatch(); }};
};

TEST_F(StartUpTest, TheSequenceWaitsForTheLoadAndHandsItsResultOn) {
  Context& context = StartContext(steps);
  EXPECT_THAT(TakeLines(), ElementsAre("loading"));

  RunFrames(10);
  EXPECT_THAT(TakeLines(), ElementsAre("got sixty steps", "finished", "go to the title"));

  // The binding was for one run, so a second dispatch starts nothing.
  context.injectionBinder.Get<StartSignal>()->Dispatch();
  RunFrames(10);
  EXPECT_THAT(TakeLines(), ElementsAre());
}

TEST_F(StartUpTest, AContextThatEndsMeanwhileEndsItsSequence) {
  const Context& context = StartContext(steps);
  // The root is destroyed while the load is still under way, and context must not be used after
  // this.
  End(context);
  RunFrames(10);
  EXPECT_THAT(TakeLines(), ElementsAre("loading"));
}

// ---- single rules ----

struct Hit {
  std::string target;
  bool fails = false;
};

struct HitSignal : Signal<std::shared_ptr<Hit>, int> {};

// Holds itself open for as long as the test wants.
struct HitCmd : Command {
  // The hit and the damage come from the signal's payload, the journal and the event from the
  // context's bindings.
  void Inject(Injector& inject) override {
    inject(hit);
    inject(damage);
    inject(journal);
    inject(open);
  }
  void Execute() override {
    // The count tells a fresh command, at run 1, from one taken out of the pool again.
    journal->Write(fmt::format("{} {} run {}", hit->target, damage, ++runs));
    Retain();
    // Thrown after Retain on purpose of the rule tested: a command that holds itself open can
    // still fail.
    if (hit->fails) throw NotSupportedException("can't be hit");
    open->Subscribe(WhileAlive(this, [this] { Release(); }));
  }

  std::shared_ptr<Hit> hit;
  int damage = 0;
  std::shared_ptr<Journal> journal;
  std::shared_ptr<Event<>> open;
  int runs = 0;
};

struct CommandTest : ContextTest {
  void Dispatch(const std::string& target, bool fails = false) {
    signal->Dispatch(std::make_shared<Hit>(Hit{target, fails}), 5);
  }

  // This and the signal must be declared before context, whose start already reads both.
  const std::shared_ptr<Event<>> open = std::make_shared<Event<>>();
  const std::shared_ptr<HitSignal> signal = std::make_shared<HitSignal>();
  Context& context = StartContext({[this](Context& started) {
    started.injectionBinder.Bind(signal);
    started.injectionBinder.Bind(open);
    // A second Hit that the binder could supply. No test expects to see "bound", so the payload
    // has to win.
    started.injectionBinder.Bind(std::make_shared<Hit>(Hit{"bound"}));
  }});
};

TEST_F(CommandTest, EachDispatchGetsAFreshCommandWithItsPayloadAfterTheListeners) {
  // Not in sequence: FinishCmd runs at once although HitCmd is still holding itself open.
  context.commandBinder.Bind<HitSignal>().To<HitCmd>().To<FinishCmd>();
  const Subscription listener =
      signal->AddListener([this](const auto& hit, int) { journal->Write(hit->target + " heard"); });
  Dispatch("imp");
  signal->RemoveListener(listener);
  Dispatch("ogre");
  EXPECT_THAT(TakeLines(), ElementsAre("imp heard", "imp 5 run 1", "finished", "ogre 5 run 1", "finished"));

  // Binding the same signal again replaces the former commands, so HitCmd no longer runs.
  context.commandBinder.Bind<HitSignal>().To<FinishCmd>();
  Dispatch("imp");
  EXPECT_THAT(TakeLines(), ElementsAre("finished"));
}

TEST_F(CommandTest, AListenerMayFreeWhatWasDispatched) {
  context.commandBinder.Bind<HitSignal>().To<HitCmd>();
  std::vector<std::shared_ptr<Hit>> rows{std::make_shared<Hit>(Hit{"imp"})};
  // Drops the last reference the test holds, in the middle of the dispatch. The next listener and
  // the command still read the target, so the signal has to keep the payload alive itself.
  signal->AddListener([&](const auto&, int) { rows = {}; });
  signal->AddListener([this](const auto& hit, int) { journal->Write(hit->target + " heard"); });
  signal->Dispatch(rows[0], 5);
  EXPECT_THAT(TakeLines(), ElementsAre("imp heard", "imp 5 run 1"));
}

TEST_F(CommandTest, APooledCommandIsUsedAgainOnceItIsFree) {
  context.commandBinder.Bind<HitSignal>().To<HitCmd>().Pooled();
  Dispatch("imp");
  // The first command is still held open, so the pool has to supply a second one, also at run 1.
  Dispatch("ogre");
  EXPECT_THAT(TakeLines(), ElementsAre("imp 5 run 1", "ogre 5 run 1"));
  // Releases both commands, and the next dispatch takes one of them up for its run 2.
  open->Raise();
  Dispatch("rat");
  EXPECT_THAT(TakeLines(), ElementsAre("rat 5 run 2"));
}

TEST_F(CommandTest, AFailureEndsTheSequenceAndReachesWhoeverSetItGoing) {
  context.commandBinder.Bind<HitSignal>().To<HitCmd>().To<FinishCmd>().InSequence().Pooled();
  // FinishCmd is missing from the journal because the failure ends the sequence.
  EXPECT_THROW(Dispatch("imp", true), NotSupportedException);
  EXPECT_THAT(TakeLines(), ElementsAre("imp 5 run 1"));

  context.commandBinder.Bind<HitSignal>().To<HitCmd>().To<HitCmd>().To<FinishCmd>().InSequence();
  const auto hit = std::make_shared<Hit>(Hit{"ogre"});
  signal->Dispatch(hit, 7);
  // Both commands share this Hit. The first has already run and waits, so the second is the one
  // that fails.
  hit->fails = true;
  // Raising the event releases the first command, which starts the second inside this call. Its
  // exception therefore comes out here and not from Dispatch.
  EXPECT_THROW(open->Raise(), NotSupportedException);
  EXPECT_THAT(TakeLines(), ElementsAre("ogre 7 run 1", "ogre 7 run 1"));
}

struct EndSignal : Signal<> {};

struct EndContextCmd : Command {
  void Inject(Injector& inject) override {
    inject(journal);
    inject(root);
  }
  void Execute() override {
    // Destroys the context that is running this command. The next line still uses a member, so the
    // command has to outlive its context until Execute returns.
    DestroyImmediate(*root);
    journal->Write("ended");
  }

  std::shared_ptr<Journal> journal;
  Ref<SceneObject> root;
};

TEST_F(ContextTest, AContextMayEndInTheMiddleOfItsOwnDispatch) {
  for (const bool inSequence : {false, true}) {
    for (const bool byListener : {false, true}) {
      Context& context = StartContext({[&](Context& started) {
        // Gives the command the root it is to destroy.
        started.injectionBinder.Bind(Ref(started.Root()));
        CommandBinding& binding = started.commandBinder.Bind<EndSignal>().To<EndContextCmd>().To<FinishCmd>();
        if (inSequence) binding.InSequence();
      }});
      // Only the context holds its signal.
      EndSignal& signal = *context.injectionBinder.Get<EndSignal>();
      if (byListener) {
        signal.AddListener([this, root = Ref(context.Root())] {
          DestroyImmediate(*root);
          journal->Write("ended");
        });
      }
      // The signal may go away with its context during this call. After a listener has ended the
      // context no command may run, and after the command has done so FinishCmd may not, so
      // "ended" appears once in all four rounds.
      signal.Dispatch();
      EXPECT_THAT(TakeLines(), ElementsAre("ended"));
    }
  }
}

}  // namespace
