#pragma once

#include "skills/casting/default_skill.h"

class HealthComponent;
struct ValueModifier;

namespace Engine {
class MemberList;
}

namespace Skills {

// Hits harder for as long as its enemy is unhurt. The first one that comes near stays the one that counts.
class FirstBloodSkill final : public DefaultSkill {
 public:
  struct Info {
    float atkBonusPercentage = 0;

    void Members(Engine::MemberList& members);
  };

  using DefaultSkill::DefaultSkill;

  void OnCast(Character& character) override;

 protected:
  void OnUpdate(float dt) override;

 private:
  void SearchForEnemy();

  std::shared_ptr<const HealthComponent> targetHealth;    // none while nobody was near
  std::shared_ptr<const ValueModifier> atkBonusAddition;  // none while it doesn't hold
};

}  // namespace Skills
