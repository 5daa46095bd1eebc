/*
 * Lets a cast check and pay its aether through a component it shares. The same amount is asked for
 * in IsAvailable and taken in DoConsume.
 */
#pragma once

#include <memory>

#include "modifiers/damage/aether_component.h"
#include "skills/framework/resource.h"

namespace Skills {

// Aether that a cast costs.
class AetherResource final : public Resource {
 public:
  AetherResource(std::shared_ptr<AetherComponent> aether, int aetherRequired)
      : aetherComponent(std::move(aether)), requiredAether(aetherRequired) {}

  bool IsAvailable() const override { return aetherComponent->IsAetherAvailable(requiredAether); }
  // Nothing runs down with time here, as availability is asked of the component afresh on each
  // call.
  void Update(float) override {}
  std::string ShowReasonForUnavailability() const override { return "Not enough aether"; }

 protected:
  void DoConsume() override { aetherComponent->Consume(requiredAether); }

 private:
  std::shared_ptr<AetherComponent> aetherComponent;
  int requiredAether;
};

}  // namespace Skills
