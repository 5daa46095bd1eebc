/*
 * Swaps the hero's equipment once its model is ready, unless the component is gone by then.
 */
#include "characters/customize_visual_component.h"

#include "entity_world/components/entity_game_object_component.h"
#include "foundation/dlog.h"
#include "game_data/equipment/weapon_visual.h"

void CustomizeVisualComponent::Prepare() {
  const auto dress = [this] { Utils::ReplaceEquipment(*model->GameObject(), *hero, *configs); };
  // Catch stands before PassTo, so a failed swap is logged and the component still becomes ready.
  model->GetCreationPromise()
      .Then(Engine::WhileAlive(this, dress))
      .Catch([](const std::exception_ptr& failure) { DLog::LogError(Engine::Describe(failure).message); })
      .PassTo(creationPromise);
}
