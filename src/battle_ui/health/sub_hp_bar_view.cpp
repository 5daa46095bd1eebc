#include "battle_ui/health/sub_hp_bar_view.h"

#include "engine/scene/field_list.h"

void SubHpBarView::Fields(Engine::FieldList& fields) { fields("target", target); }

void SubHpBarView::OnCreated() {
  tweenSlider = Object().Require<TweenSlider>();
  target->changed.Subscribe([self = Engine::Ref(*this)](float value) {
    if (self) self->tweenSlider->TrailTo(value);
  });
}

// Whatever the other one has shown before, or while this was hidden, is no loss to look at.
void SubHpBarView::OnEnabled() {
  tweenSlider->Stop();
  tweenSlider->SetValue(target->Value());
}
