#pragma once

#include "characters/hero_template.h"

class MonsterTemplate : public HeroTemplate {
 protected:
  Mind ShowMind(const TemplateArgs& args) const override;  // as configured for its kind and level
  std::shared_ptr<StateMachine> MakeStateMachine(StateMachine::Dependencies dependencies) const override;
  void OnBuildComponent(Entity& entity) const override;
};

// A monster that is known to be a boss.
class BossTemplate final : public MonsterTemplate {
 protected:
  void OnBuildComponent(Entity& entity) const override;
};
