/*
 * Makes objects through a sub-creator found by the object's type. The sub-creator's promise is
 * passed on through a second one, so that each new object is stored first, then given to whoever
 * asked, then announced to the listeners. Storing keeps an object alive after the asker has
 * dropped it.
 */
#include "foundation/rule_engines/the_creator.h"

#include "engine/core/per_application.h"
#include "engine/scene/template.h"
#include "foundation/loading/resource_loader_promise.h"

namespace {

class HeroSubCreator final : public TheCreator::SubCreator {
 public:
  Engine::Promise<TheCreator::ObjectPointer> Create() override {
    // Heroes share one load of the template; each then gets a scene object of its own from it.
    return ResourceLoaderPromise::Load<Engine::Template>("Misc/Cube", Utils::Context::Dungeon,
                                                         ResourceLoadMode::Async)
        .Then(CreateFrom);
  }

 private:
  static TheCreator::ObjectPointer CreateFrom(const std::shared_ptr<Engine::Template>& look) {
    const auto hero = std::make_shared<HeroObject>();
    hero->go = Engine::Instantiate(look->Root());
    hero->go->name = fmt::format("HeroObject-{}", std::hash<HeroObject*>()(hero.get()));
    // The button refers to the hero weakly, so the scene object doesn't keep the hero alive.
    hero->go->Add<SceneViewButton>().heroObject = hero;
    return hero;
  }
};

}  // namespace

Engine::Promise<> HeroObject::Destroy() {
  // go is empty until a creator sets it.
  if (go) Engine::Destroy(*go);
  return Engine::Promise<>::Resolved();
}

TheCreator& TheCreator::Instance() {
  static const Engine::PerApplication<TheCreator> instance;
  return *instance;
}

TheCreator::TheCreator() { subCreatorsByType[typeid(HeroObject)] = std::make_unique<HeroSubCreator>(); }

Engine::Promise<TheCreator::ObjectPointer> TheCreator::Create(std::type_index type,
                                                              std::string_view typeName) {
  const auto found = subCreatorsByType.find(type);
  if (found == subCreatorsByType.end()) {
    // Thrown out of the call itself, before there is a promise to reject. ItemObject ends here, as
    // only HeroObject is registered.
    throw Engine::Exception(fmt::format("Missing SubCreator of type {}", typeName));
  }
  const Engine::Promise<ObjectPointer> result;
  const auto finish = [this, result](const ObjectPointer& object) {
    createdObjects.push_back(object);
    result.Resolve(object);
    onCreationEvent.Raise(object);
  };
  // Also receives what finish throws, by which time the result is already resolved.
  const auto fail = [result](const std::exception_ptr& reason) {
    // A listener's failure isn't the object's. Nobody handles it, so it is logged.
    if (!result.IsPending()) std::rethrow_exception(reason);
    result.Reject(reason);
  };
  found->second->Create().Then(finish).Catch(fail);
  return result;
}
