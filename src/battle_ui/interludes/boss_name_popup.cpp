/*
 * Shows the name by rewinding the container's alpha tween and playing it forward after the delay.
 */
#include "battle_ui/interludes/boss_name_popup.h"

#include "engine/scene/field_list.h"

void BossNamePopup::Show(const std::string& name, float delay) {
  lb_name->text = name;
  Object().SetActive(true);
  container->delay = delay;
  container->ResetToBeginning();
  container->PlayForward();
}

void BossNamePopup::Fields(Engine::FieldList& fields) {
  fields.Part("container", container);
  fields.Part("lb_name", lb_name);
}

void BossNamePopup::OnCreated() {
  AbsPopup::OnCreated();
  // Puts the tween at its start before the first Show.
  container->ResetToBeginning();
}
