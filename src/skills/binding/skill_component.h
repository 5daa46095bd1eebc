#pragma once

#include <memory>

#include "engine/core/exception.h"
#include "entity_world/components/promise_component.h"
#include "skills/framework/character.h"

namespace Skills {

// Gives an entity its fighter, and leads from the one to the other.
class SkillComponent : public PromiseComponent {
 public:
  // Fails before the component is ready.
  Skills::Character& Character() const {
    if (character == nullptr) throw Engine::NullReferenceException("The fighter isn't ready");
    return *character;
  }

 protected:
  std::shared_ptr<Skills::Character> character;
};

}  // namespace Skills
