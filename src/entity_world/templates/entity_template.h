#pragma once

#include <memory>
#include <string>

#include "engine/core/exception.h"

class Entity;
class EntityWorld;
class TemplateArgs;

// Builds one kind of entity.
class IEntityTemplate {
 public:
  virtual ~IEntityTemplate() = default;

  // Gets a new, empty entity, adds its components and returns the entity to be used, normally the same one.
  virtual Entity* BuildEntity(Entity* entity, EntityWorld& world,
                              const std::shared_ptr<TemplateArgs>& args) = 0;
};

class MissingEntityTemplateException : public Engine::Exception {
 public:
  explicit MissingEntityTemplateException(const std::string& tag, std::exception_ptr wrappedCause = nullptr);
};
