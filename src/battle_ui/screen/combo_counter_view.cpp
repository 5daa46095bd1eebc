/*
 * Shows the count of a combo and decides when the combo is over. A call of UpdateCombo restarts
 * the hide tween, and when that gets to its end, onEndHide tells the counter and the container
 * disappears.
 */
#include "battle_ui/screen/combo_counter_view.h"

#include "engine/scene/field_list.h"

void ComboCounterView::Fields(Engine::FieldList& fields) {
  fields("COMBO_HOLD", COMBO_HOLD);
  fields("HIDE_DURATION", HIDE_DURATION);
  fields("delay", delay);
  fields.Part("container", container);
  fields.Part("lb", lb);
  fields.Part("lb_shadow", lb_shadow);
  fields.Part("tweenHide", tweenHide);
  fields.Part("text_tweenScale", text_tweenScale);
  fields.Part("shadow_tweenScale", shadow_tweenScale);
}

void ComboCounterView::OnCreated() {
  tweenHide->duration = HIDE_DURATION;
  // With the defaults the number stands for 1 - 0.5 = 0.5 seconds and then fades for 0.5.
  // COMBO_HOLD must not be less than HIDE_DURATION, or the delay is negative.
  tweenHide->delay = COMBO_HOLD - HIDE_DURATION;
  tweenHide->finished.Subscribe([this] {
    onEndHide.Raise();
    container->Object().SetActive(false);
  });
  container->Object().SetActive(false);
}

void ComboCounterView::UpdateCombo(int count) {
  container->Object().SetActive(true);
  EndCombo();
  lb->text = std::to_string(count);
  text_tweenScale->ResetToBeginning();
  text_tweenScale->PlayForward();

  lb_shadow->Object().SetActive(false);
  // A hit within the delay cancels the pop still pending from the one before. A first hit gets
  // none.
  shadowPop.Kill();
  if (count > 1) shadowPop = Engine::Timers::Current().Start(delay, [this] { PopShadow(); });
}

// Doesn't end the combo at once but starts its countdown anew.
void ComboCounterView::EndCombo() {
  tweenHide->ResetToBeginning();
  tweenHide->PlayForward();
}

void ComboCounterView::PopShadow() {
  lb_shadow->Object().SetActive(true);
  lb_shadow->text = lb->text;
  shadow_tweenScale->ResetToBeginning();
  shadow_tweenScale->PlayForward();
}
