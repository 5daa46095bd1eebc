/*
 * Keeps a modifier and an optional effect on one enemy inside a circular area. Each update asks
 * who is inside and compares that with the remembered target, which leads to Blind when someone
 * enters and to Release when the target is gone from the list. The flag isInside says whether a
 * target is being held, and it guards both ways.
 */
#include "skills/classes/parasites/character5004_skill2.h"

#include <algorithm>

#include "foundation/not_null_reference.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/config/projectiles/cast_projectile_action.h"
#include "skills/config/record_as.h"
#include "skills/elements/add_modifier.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

// The last one counts. Fails for a cloud that has none.
float DurationOf(const BaseProjectile& cloud) {
  for (auto lifetime = cloud.lifetimes.rbegin(); lifetime != cloud.lifetimes.rend(); ++lifetime) {
    const auto* const duration = dynamic_cast<const DurationLifetime*>(lifetime->get());
    if (duration != nullptr) return duration->ShowLifetimeSeconds();
  }
  throw Engine::Exception("The cloud needs a duration");
}

}  // namespace

// Copied once at construction, so the area doesn't follow the caster when it moves.
Character5004Skill2::Character5004Skill2(const SkillDependencies& given)
    : DefaultSkill(given), casterPositionAtCasting(given.caster.Position()) {}

void Character5004Skill2::AddEventFrame(int phaseIndex, Event eventFrame) {
  DefaultSkill::AddEventFrame(phaseIndex, eventFrame);
  if (eventFrame->action->ShowActionType() == ActionType::CastProjectile) projectileEvent = eventFrame;
  if (IsManual(*eventFrame, ActionType::Vfx)) blindVfxEvent = eventFrame;
  if (IsManual(*eventFrame, ActionType::AddModifierToTarget)) modifierEvent = eventFrame;
}

void Character5004Skill2::OnUpdate(float) {
  // Outside the cloud's lifetime the list is empty, so its end releases the target by the same
  // path as walking out.
  const std::vector<Character*> inside = IsActive() ? FindWhoIsInside() : std::vector<Character*>();
  if (!isInside) {
    // Others who are inside wait. When the target leaves, this update only releases it, and the
    // next one can pick another.
    if (!inside.empty()) Blind(*inside.front());
  } else if (std::ranges::find(inside, target.Get()) == inside.end()) {
    Release();
  }
}

bool Character5004Skill2::IsActive() const {
  NotNullReference::Check(projectileEvent, "The cloud");
  const float age =
      Elapsed() - RecordAs<TimelineTrigger>(projectileEvent->trigger)->ShowScaledFrameInSeconds();
  // The end is excluded: a cloud launched at 1 s with a duration of 3 s is active from 1 s until
  // just before 4 s.
  return age >= 0 && age < DurationOf(*RecordAs<CastProjectileAction>(projectileEvent->action)->projectile);
}

std::vector<Character*> Character5004Skill2::FindWhoIsInside() const {
  using enum FindingFilter;
  const auto cloud =
      RecordAs<MeleeProjectile>(RecordAs<CastProjectileAction>(projectileEvent->action)->projectile);
  // Half the width of the first hit box serves as the radius, so a width of 4 reaches 2 to each
  // side. The box's height plays no part.
  const float radius = RecordAs<BoxShape>(cloud->hitBoxes.at(0))->size.x / 2;
  return dependencies.environment.FindNearbyCharacters(Caster(), casterPositionAtCasting, {0, 0, 0}, radius,
                                                       {ExcludeMe, ExcludeAllies, ExcludeDead});
}

void Character5004Skill2::Blind(Character& enemy) {
  isInside = true;
  target = enemy;
  // The modifier is required and checked before its use, while the effect below may be missing.
  NotNullReference::Check(modifierEvent, "The cloud's modifier");
  modifier = AddModifier(*this, *modifierEvent, enemy);
  if (blindVfxEvent != nullptr) Trigger(blindVfxEvent);
}

void Character5004Skill2::OnLoopableElementProduction(const Event& event, Loopable&) {
  // The parameter is a mere reference, so the shared element is fetched from the list. It is held
  // weakly, and an effect that ends by itself is simply no longer found in Release.
  if (event == blindVfxEvent) blindVfx = loopableElements.front();
}

void Character5004Skill2::Release() {
  // Makes a second call harmless, as when the target has left before the skill finishes.
  if (!std::exchange(isInside, false)) return;
  if (target && modifier != nullptr) target->RemoveModifier(*modifier);
  modifier = nullptr;
  if (const auto shown = blindVfx.lock()) shown->Interrupt();
}

void Character5004Skill2::OnPreFinish(Character& character) {
  // Done here as well, so that the modifier doesn't outlast a skill that ends with the enemy still
  // inside.
  Release();
  DefaultSkill::OnPreFinish(character);
}

}  // namespace Skills
