#pragma once

#include <memory>

#include "engine/core/exception.h"
#include "entity_world/components/promise_component.h"
#include "skills/binding/equipped_skills.h"

namespace Skills {

// Gives an entity its loadout, as soon as all of its skills are loaded.
class EquippedSkillsComponent : public PromiseComponent {
 public:
  // Fails before the component is ready.
  Skills::EquippedSkills& EquippedSkills() const {
    if (equippedSkills == nullptr) throw Engine::NullReferenceException("The loadout isn't ready");
    return *equippedSkills;
  }

 protected:
  std::shared_ptr<Skills::EquippedSkills> equippedSkills;
};

}  // namespace Skills
