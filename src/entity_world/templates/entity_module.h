/*
 * Turns declarations of systems, templates and component pools into stored functions that run
 * later, when a world is given. Declare fixes the concrete class and copies its settings into such
 * a function; RegisterIn calls them all, and the objects are made only then.
 */
#pragma once

#include <concepts>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "entity_world/entities/component_pool.h"
#include "entity_world/entity_world.h"

// Says when a system runs: by default in the update, in layer 0, before that layer's asynchronous
// systems.
struct EntitySystemDeclaration {
  GameLoopType gameLoopType = GameLoopType::Update;
  int layer = 0;
  ExecutionType executionType = ExecutionType::Synchronous;
};

struct EntityTemplateDeclaration {
  std::string name;
};

// MakePool unpacks the fields by position, so their order here and the names there must change
// together. Two swapped numbers would still compile.
struct ComponentPoolDeclaration {
  int initialSize = 10;
  int resizeSize = 10;
  bool isResizable = true;
  bool isSupportMultiThread = false;
  ComponentPool::Allocate create = nullptr;  // none: the class's constructor without arguments
};

// Classes that belong together, declared once. A world that is initialised with the module makes and
// registers its own system, template or pool of each.
class EntityModule {
 public:
  // The class's base selects the overload, so a system or a component can be declared without
  // arguments.
  template <std::derived_from<EntitySystem> System>
  void Declare(const EntitySystemDeclaration& declaration = {});
  template <std::derived_from<IEntityTemplate> Template>
  void Declare(const EntityTemplateDeclaration& declaration);
  template <std::derived_from<ComponentPoolable> Component>
  void Declare(const ComponentPoolDeclaration& declaration = {});

  void RegisterIn(EntityWorld& world) const;

 private:
  // Kept after a run, so that the same module can serve several worlds.
  std::vector<std::function<void(EntityWorld&)>> registrations;
};

std::unique_ptr<IComponentPool> MakePool(const ComponentPoolDeclaration& declaration);

template <std::derived_from<EntitySystem> System>
void EntityModule::Declare(const EntitySystemDeclaration& declaration) {
  // Captured by value: the default argument is a temporary, gone long before a world runs this.
  registrations.push_back([declaration](EntityWorld& world) {
    // Made inside the function because a system joins one world and keeps a pointer to it. The
    // class needs a constructor without arguments.
    world.SystemManager().SetSystem(std::make_shared<System>(), declaration.gameLoopType, declaration.layer,
                                    declaration.executionType);
  });
}

template <std::derived_from<IEntityTemplate> Template>
void EntityModule::Declare(const EntityTemplateDeclaration& declaration) {
  registrations.push_back([declaration](EntityWorld& world) {
    world.SetEntityTemplate(declaration.name, std::make_unique<Template>());
  });
}

template <std::derived_from<ComponentPoolable> Component>
void EntityModule::Declare(const ComponentPoolDeclaration& declaration) {
  ComponentPoolDeclaration complete = declaration;
  // Filled in here, where the class is still known; MakePool sees only the declaration. The lambda
  // is compiled even if `create` is given, so the component needs a constructor without arguments
  // in either case.
  if (!complete.create) complete.create = [] { return std::make_shared<Component>(); };
  registrations.push_back([complete](EntityWorld& world) {
    world.SetPool(ComponentTypeManager::GetTypeFor<Component>(), MakePool(complete));
  });
}
