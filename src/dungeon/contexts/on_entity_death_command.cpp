/*
 * Ends what a dying entity was doing and lets it perform one last skill. Execute silences its
 * mind, closes and interrupts its running skills, and only then picks a death skill by the kind of
 * death and casts it. The casting source tells that skill whether it was suicide or a kill, and
 * from which side the blow came.
 */
#include "dungeon/contexts/on_entity_death_command.h"

#include "ai/ai_component.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/dlog.h"
#include "skills/binding/equipped_skills.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/binding/skill_component.h"

namespace {

// The one for that kind of death, or else the other one. None where there is neither.
Skills::EquippedSkills::Entry GetDeathSkill(const Skills::EquippedSkills& loadout,
                                            Skills::DeathBehavior behavior) {
  constexpr int NEUTRAL = 0;
  constexpr int EXPLOSIVE = 1;
  // Falls back to the other kind when the wanted one is missing: an explosive death asks for 1
  // first, and if that is null, takes whatever 0 gives, which may be null too.
  const auto firstOf = [&](int wanted, int other) {
    const auto skill = loadout.GetDieSkill(wanted);
    return skill != nullptr ? skill : loadout.GetDieSkill(other);
  };
  switch (behavior) {
    case Skills::DeathBehavior::Neutral:
      return firstOf(NEUTRAL, EXPLOSIVE);
    case Skills::DeathBehavior::Explosive:
      return firstOf(EXPLOSIVE, NEUTRAL);
  }
  DLog::LogError(fmt::format("Missing logic for death behavior {}", static_cast<int>(behavior)));
  return nullptr;
}

SkillCastingSource SourceOf(const EntityDeathEventArgs& death) {
  // Suicide is settled first, so a killer is looked at only for other deaths.
  if (death.isSuicide) return SkillCastingSource::FromSuicide();
  // Poison still kills when he who gave it has gone.
  const Direction killerFacing = death.byWhom == nullptr
                                     ? Direction::Right
                                     : death.byWhom->Require<MovementComponent>().FacingDirection();
  return SkillCastingSource::FromKilledByEnemy(
      {killerFacing, death.projectilesPosition, death.impactPositions});
}

}  // namespace

void OnEntityDeathCommand::Execute() {
  // The dead would fly on.
  if (auto* const mind = args.entity->GetComponent<AISystem::AIComponent>()) mind->SetEnable(false);
  Skills::Character& character = args.entity->Require<Skills::SkillComponent>().Character();
  const auto& loadout = args.entity->Require<Skills::EquippedSkillsComponent>().EquippedSkills();
  character.OnCharacterDeath(character);
  // This must come before the death skill is cast, or it would cut that skill off as well.
  character.InterruptOngoingSkills();
  // Without a death skill the cast is skipped, but the second death notice below still goes out.
  if (const auto skill = GetDeathSkill(loadout, args.deathBehavior)) {
    character.CastSkill(skill->SkillId(), SourceOf(args));
  }
  character.OnCharacterDeath(character);  // for that last skill too
}
