/*
 * Keeps a text and a slider in step with a fighter's aether, redrawing both whenever some is added
 * or consumed.
 */
#include "battle_ui/input/aether_resources_bar.h"

#include "engine/scene/field_list.h"
#include "entity_world/entities/entity.h"
#include "modifiers/damage/aether_component.h"

void AetherResourcesBar::Fields(Engine::FieldList& fields) {
  fields.Part("Slider", slider);
  fields.Part("lb_value", lb_value);
}

void AetherResourcesBar::OnAttachEntity(const Entity& entity) {
  auto* const aether = entity.GetComponent<AetherComponent>();
  if (aether == nullptr) return;
  // The number that comes with the event is ignored, and value and maximum are read anew.
  const auto update = [self = Engine::Ref(*this), aether](int) {
    if (self) self->UpdateData(*aether);  // whose event this is
  };
  aether->onAdd.Subscribe(update);
  aether->onConsume.Subscribe(update);
  // The events tell of changes only, so the amount at the start has to be drawn here.
  UpdateData(*aether);
}

void AetherResourcesBar::UpdateData(const AetherComponent& aether) {
  const int value = aether.ShowValue();
  const int maximum = aether.ShowMaxValue();
  lb_value->text = fmt::format("{}/{}", value, maximum);
  slider->SetValue(static_cast<float>(value) / static_cast<float>(maximum));
}
