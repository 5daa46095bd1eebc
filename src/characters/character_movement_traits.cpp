/*
 * Answers one character's movement questions from its stats and its loadout. The three stats are
 * looked up once, at construction, and kept as references, so each query reads the value as it
 * stands then without another lookup. Gravity is a promise instead, because it depends on a
 * loadout that may get ready later.
 */
#include "characters/character_movement_traits.h"

#include "entity_world/movement/requests/better_jump.h"
#include "game_data/stats/stats_component.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/config/actions/jump_action.h"
#include "skills/config/skill_frame_config.h"

namespace {

// As fast as the first jump of a skill comes down.
float GravityOf(const Skills::SkillFrameConfig& jump) {
  // Only the first jump of the first entry counts. at() throws when either is missing, and the
  // reference cast throws when the action is of another type.
  const auto jumps = jump.eventCollection.at(0).FindEvents(Skills::ActionType::Jump);
  const auto& action = dynamic_cast<const Skills::JumpAction&>(*jumps.at(0)->action);
  return BetterJump::GravityForGrounding(action.height, action.timeToGround);
}

}  // namespace

// The members are set in the order in which the header declares them: stats must stay ahead of the
// references, since FindStats reads it. The rotation mode is a copy taken once.
CharacterMovementTraits::CharacterMovementTraits(
    std::shared_ptr<const StatsComponent> characterStats,
    std::shared_ptr<const Skills::EquippedSkillsComponent> loadout)
    : stats(std::move(characterStats)),
      equippedSkills(std::move(loadout)),
      moveSpeed(FindStats(StatsType::MoveSpeed)),
      immovable(FindStats(StatsType::Immovable)),
      fallable(FindStats(StatsType::Fallable)),
      rotationMode(stats->BasicStatsFromConfig().ShowRotationMode()) {}

const Stats& CharacterMovementTraits::FindStats(StatsType type) const {
  if (const Stats* const found = stats->CharacterStats().FindStats(type)) return *found;
  throw Engine::KeyNotFoundException(fmt::format("Cannot find stats of type {}", EnumName(type)));
}

float CharacterMovementTraits::MoveSpeed() const { return moveSpeed.BakedFloatValue(); }
float CharacterMovementTraits::BakedMoveSpeedToBaseSpeedRatio() const {
  return moveSpeed.BakedFloatValueToBaseFloatValueRatio();
}
bool CharacterMovementTraits::IsImmovable() const { return immovable.BoolValue(); }
bool CharacterMovementTraits::IsFallable() const { return fallable.BoolValue(); }

Engine::Promise<float> CharacterMovementTraits::Gravity() const {
  // The callback holds the loadout itself and not this object, so it can still run after the
  // traits are gone.
  return equippedSkills->GetCreationPromise().Then([loadout = equippedSkills] {
    const Skills::EquippedSkills& equipped = loadout->EquippedSkills();
    if (!equipped.IsJumpEquipped()) return MovementComponent::DEFAULT_GRAVITY;
    return GravityOf(*equipped.GetJump().SkillConfig());
  });
}
