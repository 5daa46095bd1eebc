#pragma once

#include <memory>

#include "characters/hud/hud_view.h"
#include "entity_world/components/promise_component.h"

class CachingComponent;

// Leads from an entity to what is shown over it. That lasts as long as the entity.
class HUDMediatorComponent final : public PromiseComponent {
 public:
  HUDMediatorComponent(float maxHealth, float curHealth, std::shared_ptr<CachingComponent> caching,
                       HUDType type);
  ~HUDMediatorComponent() override;
  void Prepare();

  // Nothing until the display is there.
  void UpdateHpBar(const ChangeHpParameter& change);  // nor for a character without one
  void NotifyImmune();                                // for every character
  void RemoveHealthBar();

 private:
  void BuildDisplay();

  float maximum;
  float current;
  std::shared_ptr<CachingComponent> cachingComponent;
  HUDType type;
  Engine::Ref<HUDView> view;
};
