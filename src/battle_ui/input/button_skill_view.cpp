/*
 * Shows frame by frame whether a skill can be cast: locks change the look of the icon, and a
 * cooldown brings up a filling and the seconds left. Update gathers this anew each time and hands
 * the charge to ShowCharge, where a derived button can show more. The press is independent of all
 * this and just raises the event.
 */
#include "battle_ui/input/button_skill_view.h"

#include "battle_ui/input/casting_requirement.h"
#include "battle_ui/input/press_feedback.h"
#include "engine/scene/field_list.h"
#include "foundation/text/number_format.h"

void ButtonSkillView::Fields(Engine::FieldList& fields) {
  fields.Part("sp_icon", sp_icon);
  fields.Part("lb_cooldown", lb_cooldown);
  fields.Part("wgCooldown", wgCooldown);
  fields("lockedMaterial", material);
}

void ButtonSkillView::OnCreated() {
  for (Engine::Sprite* const sprite :
       sp_icon->Object().FindAllInChildren<Engine::Sprite>(Engine::Search::All)) {
    // The depth from the layout is kept, because ShowLock can run each frame and reckons from this
    // one: a picture at 5 goes to 7 and stays there, and comes back to 5.
    pictures.push_back({*sprite, sprite->depth});
  }
  auto& button = Object().Require<Engine::Button>();
  PlayTweenWhilePressed(button);
  button.press.Subscribe([this](bool isDown) {
    if (isDown) onClickAction.Raise();
  });
  wgCooldown->Object().SetActive(false);
}

void ButtonSkillView::OnAttachEntity(Entity& entity, std::optional<SkillId> id, Locks locks) {
  entityToControl = entity;
  skillId = std::move(id);
  lockSkillLogics = std::move(locks);
}

void ButtonSkillView::Update() {
  if (!entityToControl || !skillId) return;
  if (!lockSkillLogics.empty()) ShowLock(IsLock());

  const auto* const requirement = FindCastingRequirement(entityToControl, *skillId);
  const auto* const cooldown =
      requirement == nullptr ? nullptr : requirement->Find<Skills::TimeCooldownResource>();
  const bool isCoolingDown = cooldown != nullptr && cooldown->RemainingPercentage() > 0;
  wgCooldown->Object().SetActive(isCoolingDown);
  if (isCoolingDown) ShowCooldown(*cooldown);
  // Called also without a requirement, which counts as no charge.
  ShowCharge(requirement == nullptr ? 0 : requirement->GetCurrentCharge(), isCoolingDown);
}

bool ButtonSkillView::IsLock() const {
  return std::any_of(lockSkillLogics.begin(), lockSkillLogics.end(),
                     [](const auto& lock) { return lock->IsLocked(); });
}

void ButtonSkillView::ShowLock(bool isLocked) {
  constexpr int DEPTH_OVER_OTHERS = 2;
  for (const Picture& picture : pictures) {
    picture.sprite->material = isLocked ? material : nullptr;
    picture.sprite->depth = picture.depth + (isLocked ? DEPTH_OVER_OTHERS : 0);
  }
}

void ButtonSkillView::ShowCooldown(const Skills::TimeCooldownResource& cooldown) {
  const float seconds = cooldown.Remaining();
  // One decimal below a second, so that the end of the wait doesn't read as 0: 0.4 stays 0.4,
  // while 3.2 becomes 3.
  lb_cooldown->text = "[b]" + NumberFormat::Rounded(seconds, seconds < 1 ? 1 : 0);
  wgCooldown->fillAmount = cooldown.RemainingPercentage();
}

void ButtonHeal::Fields(Engine::FieldList& fields) {
  ButtonSkillView::Fields(fields);
  fields.Part("lb_charge", lb_charge);
}

void ButtonHeal::ShowCharge(int charge, bool isCoolingDown) {
  // The count makes room for the seconds while these are shown.
  lb_charge->Object().SetActive(!isCoolingDown);
  lb_charge->text = fmt::format("[b]{}", charge);
  sp_icon->spriteName = charge > 0 ? "icon_hp_orb" : "icon_hp_orb_lock";
}
