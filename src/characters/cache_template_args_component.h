#pragma once

#include <memory>

#include "entity_world/entities/component.h"
#include "entity_world/templates/template_args.h"

// What a character was made from, for who wants to know of which kind and level it is.
class CacheTemplateArgsComponent final : public IComponent {
 public:
  explicit CacheTemplateArgsComponent(std::shared_ptr<const ::TemplateArgs> args)
      : templateArgs(std::move(args)) {}

  const ::TemplateArgs& TemplateArgs() const { return *templateArgs; }

 private:
  std::shared_ptr<const ::TemplateArgs> templateArgs;
};
