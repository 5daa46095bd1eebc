/*
 * Checks how an injection binder hands out bindings and fills an object's members. Service
 * requests its members in Inject by type and, for some, by an enum value as name, then writes a
 * line to the journal it has just received. TakeLines reads those lines back, which shows when and
 * how often the filling ran. The last test lets bindings cross from one context to another and
 * then drops them with a restart.
 */
#include <gmock/gmock.h>

#include "context_fixture.h"

namespace {

using namespace Engine;
using testing::ElementsAre;
using testing::HasSubstr;

// LoopName::Global and PoolName::Global are both 0, so a name has to be matched by its enum type
// as well as its number.
enum class LoopName { Global, Run };
enum class PoolName { Global };
enum class Mood { Calm, Angry };

struct Loop {
  explicit Loop(int steps) : stepsPerSecond(steps) {}
  int stepsPerSecond;
};
struct RunLoop : Loop {
  using Loop::Loop;
};

struct Service {
  void Inject(Injector& inject) {
    inject(journal);
    inject(loop, LoopName::Global);
    inject(stepsOfRun, LoopName::Run);
    inject(mood);
    inject(greet);
    inject(root);
    // Stands last, so the line appears only once each request above has been answered.
    journal->Write("service filled");
  }

  std::shared_ptr<Journal> journal;
  std::shared_ptr<Loop> loop;
  int stepsOfRun = 0;
  Mood mood = Mood::Calm;
  std::function<std::string()> greet;
  Ref<SceneObject> root;
};

using InjectionTest = ContextTest;

TEST_F(InjectionTest, MembersAreFilledByTypeAndNameAtTheFirstRequest) {
  InjectionBinder& binder = StartContext({}).injectionBinder;
  binder.BindSingleton<Service>();

  // The template argument files the RunLoop under Loop, the type the member asks for.
  binder.Bind<Loop>(std::make_shared<RunLoop>(60), LoopName::Global);
  binder.Bind(std::make_shared<Loop>(30));
  binder.Bind(20, LoopName::Run);
  binder.Bind(10, PoolName::Global);
  binder.Bind(Mood::Angry);
  binder.Bind(std::function([] { return std::string("hello"); }));
  binder.Bind(Ref(NewObject("Here")));
  // Binding creates no service yet; the first Get does.
  EXPECT_THAT(TakeLines(), ElementsAre());

  const auto service = binder.Get<Service>();
  EXPECT_EQ(service->loop, binder.Get<Loop>(LoopName::Global));
  EXPECT_EQ(service->loop->stepsPerSecond, 60);
  EXPECT_EQ(service->stepsOfRun, 20);
  EXPECT_EQ(service->mood, Mood::Angry);
  EXPECT_EQ(service->greet(), "hello");
  EXPECT_EQ(service->root->name, "Here");

  EXPECT_EQ(binder.Get<Service>(), service);
  // Two calls of Get, one line: the second returned the same service without filling it again.
  EXPECT_THAT(TakeLines(), ElementsAre("service filled"));
}

TEST_F(InjectionTest, AMissingBindingIsNamedAndCanBeMadeUpFor) {
  InjectionBinder& binder = StartContext({}).injectionBinder;
  binder.BindSingleton<Service>();
  binder.Bind(std::make_shared<Loop>(60));

  EXPECT_EQ(binder.Find<Loop>(LoopName::Global), nullptr);
  EXPECT_THROW(binder.Bind(std::shared_ptr<Loop>()), ArgumentException);
  try {
    // The Loop bound above has no name and does not answer a request for LoopName::Global.
    binder.Get<Service>();
    FAIL() << "A service was given out that lacks its loop";
  } catch (const KeyNotFoundException& failure) {
    EXPECT_THAT(failure.Message(), HasSubstr("::Loop named "));
    EXPECT_THAT(failure.Message(), HasSubstr("::LoopName(0)"));
  }

  binder.Bind(std::make_shared<Loop>(60), LoopName::Global);
  binder.Bind(20, LoopName::Run);
  binder.Bind(Mood::Calm);
  binder.Bind(std::function([] { return std::string(); }));
  // An empty Ref can be bound, unlike the empty shared_ptr refused above, and it answers the
  // request for root.
  binder.Bind(Ref<SceneObject>());
  // The failed attempt leaves nothing behind that stops the same singleton binding from working
  // now.
  EXPECT_NE(binder.Get<Service>()->loop, nullptr);
}

struct Hero {
  std::string name;
};

struct HeroWatcher {
  void Inject(Injector& inject) { inject(hero); }
  std::shared_ptr<Hero> hero;
};

TEST_F(InjectionTest, CrossContextBindingsReachEveryContextBehindItsOwn) {
  InjectionBinder& title = StartContext({}).injectionBinder;
  InjectionBinder& main = StartContext({}).injectionBinder;

  title.CrossContext().Bind(std::make_shared<Hero>(Hero{"first"}));
  EXPECT_EQ(main.Get<Hero>()->name, "first");
  title.CrossContext().Bind(std::make_shared<Hero>(Hero{"second"}));
  EXPECT_EQ(main.Get<Hero>()->name, "second");

  // What outlives a context must not get that context's things.
  main.Bind(std::make_shared<Hero>(Hero{"local"}));
  // The watcher is requested through main, yet its hero comes from the cross-context bindings:
  // "second", not "local".
  main.CrossContext().Bind(std::make_shared<HeroWatcher>());
  EXPECT_EQ(main.Get<Hero>()->name, "local");
  EXPECT_EQ(main.Get<HeroWatcher>()->hero->name, "second");

  Restart();
  EXPECT_EQ(StartContext({}).injectionBinder.Find<Hero>(), nullptr);
}

}  // namespace
