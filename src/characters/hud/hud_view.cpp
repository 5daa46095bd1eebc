/*
 * Runs the display over one character, made of two text emitters and a slider from the pool.
 * Initialization has to come first: it fetches the parts and hides them. A change of health or a
 * notice then wakes the display, and Update counts down until it hides again. The parts are
 * checked before use, because they can be given back while the view is still called.
 */
#include "characters/hud/hud_view.h"

#include "characters/hud/hud_pool.h"
#include "engine/core/clock.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/localization_text.h"

namespace {

template <class T>
T& SpawnBelow(Engine::SceneObject& parent, const std::string& path) {
  // Spawn leaves the object under the pool's root, so it has to be moved below its new owner.
  Engine::SceneObject& object = HUDPool::Spawn(path);
  object.SetParent(&parent, Engine::Place::KeepInParent);
  return object.Require<T>();
}

template <class T>
void GiveBack(Engine::Ref<T>& part) {
  if (part) HUDPool::Recycle(part->Object());
  // Without this the view would go on driving an object that the pool may already have lent to
  // another character.
  part = nullptr;
}

HUDTextType StyleFor(const ChangeHpParameter& change) {
  // The order decides: a critical heal is styled as a heal, and a critical hit on the main
  // character as damage to it.
  if (change.isHeal) return HUDTextType::HealDamage;
  if (change.isMainChar) return HUDTextType::DmgOnChar;
  return change.isCritical ? HUDTextType::CriticalDamage : HUDTextType::NORMAL_DAMAGE;
}

}  // namespace

void HUDView::Initialization(float maxHealth, float curHealth, HUDType shownType) {
  // The view itself goes back to the pool in RemoveAll, so a value from its last use may still be
  // here.
  nextImmuneTime = 0;
  hudType = shownType;
  damageText = SpawnBelow<HUDText>(Object(), AssetPaths::DAMAGE_TEXT_PREFAB);
  effectText = SpawnBelow<HUDText>(Object(), AssetPaths::EFFECT_TEXT_PREFAB);
  healthBarSlider = SpawnBelow<Engine::Slider>(Object(), AssetPaths::HP_BAR_PREFAB);
  healthBarSlider->SetValue(curHealth / maxHealth);
  // Has to follow the spawning, since the pool hands its objects out switched on.
  SetVisible(false);
}

void HUDView::ChangeHp(const ChangeHpParameter& change) {
  Wake();
  NotifyDamage(change);
  // The number is shown even after the bar has been removed.
  if (!healthBarSlider) return;
  // For other types the slider follows the health but isn't switched on here.
  if (hudType == HUDType::All) healthBarSlider->Object().SetActive(true);
  healthBarSlider->SetValue(change.curHp / change.maxHp);
}

void HUDView::NotifyDamage(const ChangeHpParameter& change) {
  // Cuts off the fraction and the sign: -12.9 is shown as "12", and a change of less than 1 as
  // "0".
  const float amount = std::abs(std::trunc(change.healthChangeAmount));
  if (damageText) damageText->Add(fmt::format("{:.0f}", amount), Utils::GetHudTextInfo(StyleFor(change)));
}

void HUDView::NotifyImmune() {
  constexpr float VOLLEY = 0.6f;  // seconds
  const float now = Engine::Clock::Current().Time();
  // A notice at 10.0 blocks others until 10.6. One at 10.3 is dropped and doesn't prolong the
  // wait.
  if (now < nextImmuneTime) return;
  nextImmuneTime = now + VOLLEY;
  const HUDTextInfo style = Utils::GetHudTextInfo(HUDTextType::Immune);
  // The emitter may still be off. The text waits in its queue, and NotifyEffect then wakes the
  // display.
  if (damageText) damageText->Add(LocalizationText::IMMUNE(), style);
  NotifyEffect(LocalizationText::IMMUNE(), style);
}

void HUDView::NotifyEffect(const std::string& effect, const HUDTextInfo& hudInfo) {
  Wake();
  if (effectText) effectText->Add(effect, hudInfo);
}

void HUDView::RemoveHealthBar() { GiveBack(healthBarSlider); }

void HUDView::RemoveAll() {
  SetVisible(false);
  GiveBack(healthBarSlider);
  GiveBack(damageText);
  GiveBack(effectText);
  // Last, so that the parts are no longer below this object when it goes to the pool.
  HUDPool::Recycle(Object());
}

void HUDView::Update() {
  if (visibleTime <= 0) return;
  visibleTime -= Engine::Clock::Current().DeltaTime();
  if (visibleTime <= 0) SetVisible(false);
}

void HUDView::Wake() {
  // The time isn't restarted while the display is visible: a hit after 4 seconds is hidden 1
  // second later.
  if (!isVisible) SetVisible(true);
}

// Only a change of health brings the bar.
void HUDView::SetVisible(bool isShown) {
  isVisible = isShown;
  visibleTime = isShown ? VISIBLE_TIME : 0;
  // Switching an emitter off also clears the texts that still wait in it.
  if (damageText) damageText->Object().SetActive(isShown);
  if (effectText) effectText->Object().SetActive(isShown);
  if (healthBarSlider && !isShown) healthBarSlider->Object().SetActive(false);
}
