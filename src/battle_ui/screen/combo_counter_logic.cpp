/*
 * Turns hit events into a running combo and its record: a hit by GROUP_A adds one and refreshes
 * the view, and the view's fade-out sets the count back to zero.
 */
#include "battle_ui/screen/combo_counter_logic.h"

#include "engine/core/while_alive.h"
#include "entity_world/entities/entity.h"
#include "entity_world/entities/entity_group.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/scene/camera_utils.h"
#include "interface/layout/asset_paths.h"
#include "modifiers/damage/damage_system.h"

void ComboCounterLogic::Prepare(DamageSystem& damageSystem) {
  comboCounterView = PrefabUtils::InstantiatePrefab(CameraUtils::GetCamera(CameraGroup::UI_1),
                                                    AssetPaths::COMBO_COUNTER_VIEW)
                         .Require<ComboCounterView>();
  // The view alone keeps the time of a combo; this class has no timer.
  comboCounterView->onEndHide.Subscribe(Engine::WhileAlive(this, [this] { comboCounter = 0; }));
  damageSystem.entityBeHitEventHandler.Subscribe(
      Engine::WhileAlive(this, [this](const EntityBeHitEventArgs& hit) {
        if (hit.caster != nullptr && hit.caster->Group() == EntityGroup::GROUP_A) CountHit();
      }));
}

void ComboCounterLogic::CountHit() {
  // Seven hits, a pause and three more leave comboCounter at 3 and highestCombo at 7.
  highestCombo = std::max(highestCombo, ++comboCounter);
  if (comboCounterView) comboCounterView->UpdateCombo(comboCounter);
}
