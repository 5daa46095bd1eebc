/*
 * Brings a newly created entity into the run. Execute compares its id with the one the run holds
 * for the controlled character and, on a match, puts the entity under the player's driver. Whoever
 * the entity is, it then passes the boss check, and a creature finally casts its passive skills,
 * so one entity can go through all three steps.
 */
#include "dungeon/contexts/on_entity_creation_completed_command.h"

#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "dungeon/run/dungeon_run.h"
#include "entity_world/components/entity_tag_component.h"
#include "entity_world/movement/movement_component.h"
#include "skills/binding/equipped_skills.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/binding/skill_component.h"

void OnEntityCreationCompletedCommand::Inject(Engine::Injector& inject) {
  inject(entity);
  inject(entityType);
  inject(run);
  inject(playBossAppearEffectSignal);
}

void OnEntityCreationCompletedCommand::Execute() {
  // Both sides are compared as 32-bit unsigned values, so only the low 32 bits of the entity's id
  // count.
  if (static_cast<std::uint32_t>(entity->UniqueId()) == run->UidOfCharacterToControl()) TakeControl();
  CheckAnhPlayBossAppearEffect();
  if (entityType == EntityType::Creature) CastPassiveSkills();
}

void OnEntityCreationCompletedCommand::TakeControl() const {
  run->Driver().ControlEntity(*entity);
  run->Driver().DebugEntity(*entity);
  auto& movement = entity->Require<MovementComponent>();
  // Facing, movement and the input's run direction are held separately, so all three are set to
  // the right to agree from the start.
  movement.SetFacingDirection(Direction::Right);
  movement.SetMovingDirection(DirectionMethods::ToNormalizedVector2(Direction::Right));
  entity->Require<HeroStateMachines::HeroStateMachineComponent>().UserInput().SetRunDirection(
      Direction::Right, false);
}

void OnEntityCreationCompletedCommand::CheckAnhPlayBossAppearEffect() const {
  const auto* const tag = entity->GetComponent<EntityTagComponent>();
  if (tag != nullptr && tag->IsBoss()) playBossAppearEffectSignal->Dispatch(entity);
}

void OnEntityCreationCompletedCommand::CastPassiveSkills() const {
  Skills::Character& character = entity->Require<Skills::SkillComponent>().Character();
  const auto& loadout = entity->Require<Skills::EquippedSkillsComponent>().EquippedSkills();
  // With no passive skills in the loadout nothing is cast.
  for (const auto& passive : loadout.GetPassiveSkills()) {
    character.CastSkill(passive->SkillId(), SkillCastingSource::FromEntityCreation());
  }
}
