/*
 * Shows a hint once a stage is cleared and hides it when the stage changes, driven by two events
 * of the dungeon logic.
 */
#include "battle_ui/guidance/dungeon_effect_go_next_stage_view.h"

#include "dungeon/run/logic_interface.h"
#include "engine/scene/field_list.h"

void DungeonEffectGoNextStageView::Fields(Engine::FieldList& fields) { fields.Part("playTween", playTween); }

void DungeonEffectGoNextStageView::OnCreated() {
  LogicInterface& logic = **Logic::instance;
  // The handler tests its Ref first, as the logic may still call it when the view is gone.
  logic.onChangeStage.Subscribe([self = Engine::Ref(*this)](int, int) {
    if (self) self->Object().SetActive(false);
  });
  logic.onClearStage.Subscribe([self = Engine::Ref(*this)](int stage, int total) {
    // Clearing stage 2 of 3 shows it; 3 of 3 does not, as no stage follows.
    if (self && stage < total) self->Show();
  });
  Object().SetActive(false);
}

void DungeonEffectGoNextStageView::Win() { Object().SetActive(false); }

void DungeonEffectGoNextStageView::Show() {
  Object().SetActive(true);
  playTween->PlayForward();
}
