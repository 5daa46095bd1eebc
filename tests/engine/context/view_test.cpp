/*
 * Checks how views find their context, get a mediator and lose it again. A PopupView below a
 * context's root has its journal injected, and its PopupMediator listens to HideSignal and passes
 * the reason on to the view. One dispatch thus writes one line for each living mediator, and the
 * tests count those lines. The last two tests look at views that can't be filled and at a context
 * that fails while it ends.
 */
#include <gmock/gmock.h>

#include "context_fixture.h"

namespace {

using namespace Engine;
using testing::ElementsAre;
using testing::HasSubstr;

struct HideSignal : Signal<std::string> {};

struct PopupView : View {
  void Inject(Injector& inject) override { inject(journal); }
  void Update() override { journal->Write("update"); }
  void Hide(const std::string& reason) const { journal->Write("hidden by " + reason); }

  std::shared_ptr<Journal> journal;
};

// Mediators are bound by exact type: this view registers, but the binding for PopupView gives it
// no mediator.
struct ChildPopupView : PopupView {};

struct PopupMediator : Mediator<PopupView> {
  void Inject(Injector& inject) override { inject(hide); }
  void OnRegister() override {
    Listen(hide, [this](const std::string& reason) { view->Hide(reason); });
  }

  std::shared_ptr<HideSignal> hide;
};

struct ViewTest : ContextTest {
  // Shared with the context through steps, so that a test can dispatch the very signal the
  // mediators listen to.
  const std::shared_ptr<HideSignal> hide = std::make_shared<HideSignal>();
  const Steps steps = {.map = [this](Context& context) {
    context.injectionBinder.Bind(hide);
    context.mediationBinder.Bind<PopupView>().To<PopupMediator>();
  }};
};

TEST_F(ViewTest, ViewsRegisterWithTheNearestContextAndLoseTheirMediatorWithThemselves) {
  SceneObject& root = NewRoot(steps);
  const PopupView& early = NewObject("Early", &root).Add<PopupView>();
  // The new root's context hasn't started yet, so the view waits for the first frame.
  EXPECT_FALSE(early.IsRegistered());
  RunFrames(1);
  EXPECT_TRUE(early.IsRegistered());

  // "Between" carries no context, so the search has to go on upwards to the root.
  SceneObject& late = NewObject("Late", &NewObject("Between", &root));
  EXPECT_TRUE(late.Add<PopupView>().IsRegistered());
  EXPECT_TRUE(NewObject("Unbound", &root).Add<ChildPopupView>().IsRegistered());
  // Drops what Update may have written, so that the lines of the dispatch stand alone.
  TakeLines();
  hide->Dispatch("all");
  EXPECT_THAT(TakeLines(), ElementsAre("hidden by all", "hidden by all"));

  DestroyImmediate(late);
  hide->Dispatch("one");
  EXPECT_THAT(TakeLines(), ElementsAre("hidden by one"));
}

TEST_F(ViewTest, AMediatorThatGoesDuringTheDispatchIsNotCalledAnyMore) {
  SceneObject& root = StartContext(steps).Root();
  Ref<SceneObject> second;
  NewObject("First", &root).Add<PopupView>();
  // Added between the two mediators' listeners, so it destroys the second object before the
  // dispatch gets there.
  hide->AddListener([&](const std::string&) { DestroyImmediate(*second); });
  second = NewObject("Second", &root);
  second->Add<PopupView>();
  hide->Dispatch("all");
  EXPECT_THAT(TakeLines(), ElementsAre("hidden by all"));
}

TEST_F(ViewTest, AViewThatCantBeFilledIsReportedAndNeverRuns) {
  NewObject("Lost").Add<PopupView>();
  RunFrames(2);
  // Two frames, one message: the failure isn't reported anew in each frame.
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("'Lost'")));

  // HideSignal is left unbound here, so it is the mediator that can't be filled, and the view
  // stays unregistered with it.
  SceneObject& root = NewRoot(
      {.map = [](Context& context) { context.mediationBinder.Bind<PopupView>().To<PopupMediator>(); }});
  RunFrames(1);
  EXPECT_FALSE(NewObject("Popup", &root).Add<PopupView>().IsRegistered());
  RunFrames(2);
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("HideSignal")));
  EXPECT_THAT(TakeLines(), ElementsAre());
}

TEST_F(ViewTest, AContextEndsWithItsRootAndWhateverGoesWrongStillLetsGoOfItsBindings) {
  std::weak_ptr<HideSignal> local;
  Context& context =
      StartContext({.map = [](Context& started) { started.injectionBinder.BindSingleton<HideSignal>(); },
                    .remove =
                        [](Context& ending) {
                          ending.injectionBinder.Get<Journal>()->Write("removed");
                          // Nothing is bound as int, so this throws in the middle of the context's
                          // end.
                          ending.injectionBinder.Get<int>();
                        }});
  local = context.injectionBinder.Get<HideSignal>();
  // Keeps the binder alive beyond its context, to show that the bindings themselves are released.
  const auto kept = context.injectionBinder.Get<InjectionBinder>();

  Destroy(context.Root());
  RunFrames(1);
  EXPECT_THAT(TakeLines(), ElementsAre("removed"));
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("Nothing is bound as int")));
  EXPECT_TRUE(local.expired());
  EXPECT_EQ(kept->Find<HideSignal>(), nullptr);
}

}  // namespace
