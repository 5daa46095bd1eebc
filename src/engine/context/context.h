#pragma once

#include "engine/context/command_binder.h"
#include "engine/context/injection_binder.h"
#include "engine/context/mediation_binder.h"
#include "engine/scene/scene_object.h"

namespace Engine {

// A scene's composition root: the one place that says which services there are, what each signal does and
// which views have a mediator. Everyone else only lists what they need.
//
//   class TitleContext : public Context {
//     void MapBindings() override {
//       injectionBinder.Bind(std::make_shared<PopupManager>());       // this instance
//       injectionBinder.Bind(DungeonId{4, 1});                        // a value: whoever asks gets a copy
//       injectionBinder.BindSingleton<HideTitleSignal>();             // made at the first request
//       injectionBinder.CrossContext().Bind(hero, HeroName::Chosen);  // for all contexts, by name
//       commandBinder.Bind<ContinueGameSignal>().To<LoadProfileCmd>().To<EnterMainSceneCmd>().InSequence();
//       mediationBinder.Bind<TitleView>().To<TitleMediator>();
//     }
//     void Launch() override { injectionBinder.Get<ShowTitleSignal>()->Dispatch(); }
//   };
//
// It is put on the scene's root object:
//
//   class TitleContextView : public ContextView {
//     void OnStarted() override { Begin(std::make_shared<TitleContext>()); }
//   };
//
// Services, commands, views (components derived from View, below the root) and mediators get their members
// filled. A signal's payload reaches its commands in the same way, by type:
//
//   class ContinueGameSignal : public Signal<ProfileSlot> {};  // continueGameSignal->Dispatch(slot);
//
//   class LoadProfileCmd : public Command {
//    public:
//     void Inject(Injector& inject) override {
//       inject(slot);
//       inject(hero, HeroName::Chosen);
//     }
//     void Execute() override {
//       Retain();  // the next command waits
//       hero->Load(slot).Then(WhileAlive(this, [this] { Release(); }));
//     }
//
//    private:
//     ProfileSlot slot;
//     std::shared_ptr<Hero> hero;
//   };
//
// Who binds more later on, or runs commands of its own, asks for the InjectionBinder or the CommandBinder.
class Context : public std::enable_shared_from_this<Context> {
 public:
  Context() = default;
  Context(const Context&) = delete;
  Context& operator=(const Context&) = delete;
  virtual ~Context() = default;

  InjectionBinder injectionBinder;
  CommandBinder commandBinder{injectionBinder};
  MediationBinder mediationBinder;

  // The object that carries the context's view.
  SceneObject& Root() const { return *root; }

 protected:
  virtual void MapBindings() {}
  virtual void Launch() {}
  // Its bindings are still there. Afterwards they go, with all retained commands.
  virtual void OnRemove() {}

 private:
  friend class ContextView;

  void Start(SceneObject& rootObject);
  void End();

  Ref<SceneObject> root;
};

// The component that brings a context into a scene. The context ends with it.
class ContextView : public Component {
 public:
  Context* RunningContext() const { return context.get(); }

  void OnDestroyed() override;

 protected:
  // Maps the context's bindings, then launches it. Called when the component starts.
  void Begin(std::shared_ptr<Context> newContext);

 private:
  std::shared_ptr<Context> context;
};

}  // namespace Engine
