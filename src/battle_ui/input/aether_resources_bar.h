#pragma once

#include <string_view>

#include "engine/ui/controls/slider.h"
#include "engine/ui/pictures/label.h"

class AetherComponent;
class Entity;

// How much aether a fighter has, as a text and a bar.
class AetherResourcesBar final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "AetherResourcesBar";

  void OnAttachEntity(const Entity& entity);  // nothing for one without aether

  void Fields(Engine::FieldList& fields) override;

 private:
  void UpdateData(const AetherComponent& aether);

  Engine::Ref<Engine::Slider> slider;
  Engine::Ref<Engine::Label> lb_value;
};
