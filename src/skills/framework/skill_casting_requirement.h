#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/exception.h"
#include "skills/framework/condition.h"
#include "skills/framework/resource.h"

namespace Skills {

// A skill that can't be cast now.
class SkillCastingRequirementException : public Engine::Exception {
  using Exception::Exception;
};

// What a cast of one skill needs: resources that it uses up, and conditions.
class SkillCastingRequirement {
 public:
  using Resources = std::vector<std::shared_ptr<Resource>>;
  using Conditions = std::vector<std::shared_ptr<Condition>>;

  SkillCastingRequirement(Resources neededResources, Conditions neededConditions)
      : resources(std::move(neededResources)), conditions(std::move(neededConditions)) {}
  static std::shared_ptr<SkillCastingRequirement> None();  // always castable

  void Update(float dt);  // in the caster's time
  bool IsCastable() const;
  void Consume();
  std::string Reasons() const;  // the first thing that is missing

  // The first resource of a class, or none:
  //   if (const auto* cooldown = requirement.Find<TimeCooldownResource>()) Show(cooldown->Remaining());
  template <std::derived_from<Resource> R>
  R* Find() const;
  int GetCurrentCharge() const;  // of its charges of either kind; 0 without any

 private:
  Resources resources;
  Conditions conditions;
};

template <std::derived_from<Resource> R>
R* SkillCastingRequirement::Find() const {
  for (const auto& resource : resources) {
    if (R* const found = dynamic_cast<R*>(resource.get())) return found;
  }
  return nullptr;
}

}  // namespace Skills
