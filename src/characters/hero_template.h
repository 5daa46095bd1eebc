#pragma once

#include <string>

#include "character_control/hero_state_machine_component.h"
#include "entity_world/templates/base_template.h"

class TemplateArgs;

// Puts a whole character together. What takes time to get ready goes on afterwards.
class HeroTemplate : public BaseTemplate {
 protected:
  using StateMachine = HeroStateMachines::HeroStateMachineComponent;

  void AddComponents(Entity& entity, const std::shared_ptr<TemplateArgs>& args) override;

  // What sets monsters apart.
  struct Mind {
    std::string aiTag;  // of its behaviour tree
    float aggressiveValue;
    bool isOn;
  };
  virtual Mind ShowMind(const TemplateArgs& args) const;
  virtual std::shared_ptr<StateMachine> MakeStateMachine(StateMachine::Dependencies dependencies) const;
  virtual void OnBuildComponent(Entity&) const {}  // at the end

 private:
  void Build(Entity& entity, const std::shared_ptr<TemplateArgs>& args) const;
  void AddMind(Entity& entity, const TemplateArgs& args) const;
};
