/*
 * Plays out a character's death and then takes its entity out of the world. The cast marks the
 * character as fallable; late updates wait for the finish, clear the modifiers and, unless the
 * skill was interrupted, destroy the game object and delete the entity. One variant leaves out the
 * death animation while a throwing modifier is ongoing, the other uses up the resurrection charge
 * at the cast.
 */
#include "skills/classes/death_skills.h"

#include <algorithm>

#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/entities/entity.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/base/modifier.h"
#include "skills/classes/parts/character_queries.h"
#include "skills/config/actions/animation_action.h"
#include "skills/config/animation_name.h"
#include "skills/config/base_event.h"
#include "skills/framework/character.h"

namespace Skills {

// ---- leaving the world ----

void LastSkill::OnCast(Character& character) {
  DefaultSkill::OnCast(character);
  StatsOf(character, StatsType::Fallable).SetBoolValue(true);
}

void LastSkill::OnLateUpdate(float) {
  if (!IsFinish()) return;
  Caster().InterruptOngoingModifiers();
  if (!IsInterrupted()) DestroyEntity();
}

void LastSkill::DestroyEntity() {
  // Late updates can get here again after the finish. The exchange returns the old flag while
  // setting it, so the entity is taken down once.
  if (std::exchange(isEntityDestroyed, true)) return;
  Entity& entity = Caster().Entity();
  entity.Require<EntityGameObjectComponent>().Destroy();
  entity.Delete();
}

// ---- an ordinary death ----

void DieSkill::AddEventFrame(int phaseIndex, Event eventFrame) {
  const auto* const animation = dynamic_cast<const AnimationAction*>(eventFrame->action.get());
  // Events other than the DIE animation still reach the base, so the rest of the death runs as
  // configured.
  if (animation != nullptr && animation->name == AnimationName::DIE && IsModifierOngoing()) return;
  LastSkill::AddEventFrame(phaseIndex, std::move(eventFrame));
}

bool DieSkill::IsModifierOngoing() const {
  using enum Modifiers::ModifierType;
  return std::ranges::any_of(Caster().GetListModifiers(), [](const auto& modifier) {
    const Modifiers::ModifierType type = modifier->Type();
    // Both conditions must hold: a Knockdown that isn't attached as Main leaves the death
    // animation in place.
    return (type == Blast || type == Knockdown || type == Launcher || type == Ragdoll) &&
           modifier->ShowAttachType() == Modifiers::ModifierAttachType::Main;
  });
}

// ---- an explosive one ----

void ExplosiveDieSkill::OnCast(Character& character) {
  LastSkill::OnCast(character);
  Stats& charge = StatsOf(character, StatsType::ResurrectionCharge);
  // A baked value of 2 gets an addition of -2, and a value of 0 an addition of 0.
  charge.AddModifier(StatsModifierOperator::Addition, static_cast<float>(-charge.BakedIntValue()));
}

}  // namespace Skills
