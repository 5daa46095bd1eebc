#pragma once

#include <map>
#include <memory>
#include <string_view>
#include <typeindex>
#include <vector>

#include "engine/core/event.h"
#include "engine/core/type_name.h"
#include "engine/scene/component.h"
#include "engine/tasks/promise.h"
#include "foundation/identifiers/object_type.h"

namespace ObjectSystem {

// What the factory makes.
class Object {
 public:
  explicit Object(ObjectType type) : objectType(type) {}
  virtual ~Object() = default;

  ObjectType ShowType() const { return objectType; }

  virtual Engine::Promise<> Destroy() = 0;

 private:
  ObjectType objectType;
};

}  // namespace ObjectSystem

class HeroObject final : public ObjectSystem::Object {
 public:
  static constexpr std::string_view TypeName = "HeroObject";

  HeroObject() : Object(ObjectType::Hero) {}

  Engine::Ref<Engine::SceneObject> go;  // what shows it

  Engine::Promise<> Destroy() override;
};

// Nothing in the scene shows it.
class ItemObject final : public ObjectSystem::Object {
 public:
  static constexpr std::string_view TypeName = "ItemObject";

  ItemObject() : Object(ObjectType::Item) {}

  Engine::Promise<> Destroy() override { return Engine::Promise<>::Resolved(); }
};

// Lies on the scene object that shows a hero, and leads back to the hero.
class SceneViewButton final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "SceneViewButton";

  std::weak_ptr<HeroObject> heroObject;
};

// Makes objects by their class and keeps them until the application ends, destroyed ones too.
class TheCreator {
 public:
  using ObjectPointer = std::shared_ptr<ObjectSystem::Object>;

  // Knows how to make the objects of one class.
  class SubCreator {
   public:
    virtual ~SubCreator() = default;
    virtual Engine::Promise<ObjectPointer> Create() = 0;
  };

  static TheCreator& Instance();

  TheCreator();

  // Fails for a class that has no sub-creator.
  template <class T>
  Engine::Promise<std::shared_ptr<T>> CreateFromType();
  Engine::Promise<> Destroy(ObjectSystem::Object& object) { return object.Destroy(); }

  // Told of each object after whoever asked for it.
  Engine::Event<const ObjectPointer&> onCreationEvent;

 private:
  Engine::Promise<ObjectPointer> Create(std::type_index type, std::string_view typeName);

  std::map<std::type_index, std::unique_ptr<SubCreator>> subCreatorsByType;
  std::vector<ObjectPointer> createdObjects;
};

template <class T>
Engine::Promise<std::shared_ptr<T>> TheCreator::CreateFromType() {
  return Create(typeid(T), Engine::NameOf<T>()).Then([](const ObjectPointer& object) {
    return std::static_pointer_cast<T>(object);
  });
}
