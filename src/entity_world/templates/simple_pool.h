#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/template.h"

// On every object of a pool.
class SimplePoolItem final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "SimplePoolItem";

  // Run when the object is returned: at every return, and after those at the next one only.
  void AddDefaultCleanupProcedures(std::function<void()> procedure);
  void AddCleanupProcedure(std::function<void()> procedure);
  void OnBeforeReturn();

 private:
  friend class SimplePool;

  std::vector<std::function<void()>> defaultCleanupProcedures;
  std::vector<std::function<void()>> dynamicCleanupProcedures;
  bool isOut = false;
};

// Keeps copies of templates for use again, by path. The copies belong to the scene and go with it.
class SimplePool {
 public:
  struct Definition {
    std::string path;
    std::shared_ptr<Engine::Template> prefab;
    int initialSize = 1;
  };

  // Shows a pool's content in a scene, for developers.
  class Display;

  explicit SimplePool(std::string poolName = "") : name(std::move(poolName)) {}

  // Nothing when the path has this template already.
  void AddDefinition(Definition definition);
  // Makes the definitions' first copies in advance.
  void WarmUp();

  // An object is the caller's from Obtain to Return, also while it is inactive.
  SimplePoolItem& Obtain(const std::string& path);
  void Return(SimplePoolItem& item);

 private:
  struct Cache {
    Definition definition;
    std::vector<Engine::Ref<SimplePoolItem>> items;  // in order of creation
  };

  Cache* FindCache(const std::string& path);

  std::string name;
  std::vector<Cache> caches;  // in order of definition
};

class SimplePool::Display final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "SimplePool.Display";

  void AddDefinition(Definition definition);
  void AddItem(const SimplePoolItem& item);

  std::vector<Definition> definitions;
  std::vector<Engine::Ref<Engine::SceneObject>> pool;
};
