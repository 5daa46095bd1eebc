/*
 * Builds the fighter of an entity once its animation and loadout are ready. Prepare checks for
 * attack stats, waits for both promises and lets CreateCharacter assemble a skill factory, the
 * character and a casting requirement per equipped skill. Requirements come from the configured
 * costs of active skills; other skills, and those without a cost entry, are given the empty
 * requirement. Setting character is what makes the base class's Character() usable.
 */
#include "skills/casting/default_skill_component.h"

#include <fmt/format.h>

#include "character_control/animation/animation_component.h"
#include "foundation/dlog.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/stats/stats_component.h"
#include "skills/binding/aether_resource.h"
#include "skills/binding/default_skill_character.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/casting/default_skill_factory.h"
#include "skills/framework/skill_casting_requirement.h"

namespace Skills {

DefaultSkillComponent::DefaultSkillComponent(const Dependencies& given)
    : dependencies(given), entity(given.entity) {}

void DefaultSkillComponent::Prepare() {
  // Checked before anything is awaited, so this failure is thrown straight out of Prepare and not
  // wrapped by the Catch below.
  if (entity->Require<StatsComponent>().CharacterStats().FindStats(StatsType::Atk) == nullptr) {
    throw Engine::Exception("SkillComponent: cannot find stats of type Atk");
  }
  Engine::All<void>(
      {dependencies.animation->GetCreationPromise(), dependencies.equippedSkills->GetCreationPromise()})
      .Then(Engine::WhileAlive(this, [this] { CreateCharacter(); }))
      .Catch([](const std::exception_ptr& cause) {
        throw EntityCreationException("Error at SkillComponent", cause);
      })
      .PassTo(creationPromise);
}

void DefaultSkillComponent::CreateCharacter() {
  // Points at the loadout but shares ownership of the component that holds it, so the factory can
  // use it for as long as it exists.
  const std::shared_ptr<const EquippedSkills> equipped(dependencies.equippedSkills,
                                                       &dependencies.equippedSkills->EquippedSkills());
  const auto factory = std::make_shared<DefaultSkillFactory>(
      DefaultSkillFactory::Dependencies{dependencies.promiseWorld, dependencies.environment,
                                        dependencies.entitySpawner, equipped, dependencies.userInput});
  const auto fighter =
      std::make_shared<DefaultSkillCharacter>(*entity, dependencies.characterId, factory,
                                              dependencies.animation->Animation(), dependencies.userInput);
  for (const EquippedSkills::Entry& skill : equipped->AllEquippedSkills()) {
    fighter->AddSkillCastingRequirement(skill->SkillId(), RequirementFor(skill->SkillId()));
  }
  // Comes last: if a step above throws, no half-built fighter can be reached.
  character = fighter;
}

// Only active skills cost something. A negative value is a cost that the skill doesn't have.
std::shared_ptr<SkillCastingRequirement> DefaultSkillComponent::RequirementFor(const SkillId& skillId) const {
  const SkillCategory category = skillId.Category();
  if (SkillCategoryMethods::ShowParentSkillCategory(category) != ParentSkillCategory::Active) {
    return SkillCastingRequirement::None();
  }
  const auto* const costs =
      dependencies.configManager->GetConfig<JsonConfig::Model::HeroAndMonsterConfig>().TryFindSkillResources(
          skillId);
  if (costs == nullptr) {
    const bool isHero =
        entity->Require<StatsComponent>().BasicStatsFromConfig().ShowRole() == EntityRole::Hero;
    // A missing entry is reported for a hero's Skill and Healing categories alone; elsewhere the
    // skill is free without a word.
    if (isHero && (category == SkillCategory::Skill || category == SkillCategory::Healing)) {
      DLog::LogError(fmt::format("Missing SkillResources config for skill of id: {}", skillId.StringValue()));
    }
    return SkillCastingRequirement::None();
  }

  SkillCastingRequirement::Resources resources;
  // Zero counts as a cost: a cooldown of 0 adds a resource, -1 adds none.
  if (costs->cooldown >= 0) resources.push_back(std::make_shared<TimeCooldownResource>(costs->cooldown));
  // Three charges with a reload time of 5 recover; three with -1 are used up for good; a count of
  // -1 gives no charge resource, whatever the reload time.
  if (costs->chargeCount >= 0 && costs->chargeReloadTime >= 0) {
    resources.push_back(
        std::make_shared<RecoverableChargeResource>(costs->chargeReloadTime, costs->chargeCount));
  } else if (costs->chargeCount >= 0) {
    resources.push_back(std::make_shared<NonRecoverableChargeResource>(costs->chargeCount));
  }
  const auto aether = entity->ShareComponent<AetherComponent>();
  if (aether != nullptr && costs->aetherRequired >= 0) {
    resources.push_back(std::make_shared<AetherResource>(aether, costs->aetherRequired));
  }
  return std::make_shared<SkillCastingRequirement>(std::move(resources),
                                                   SkillCastingRequirement::Conditions());
}

}  // namespace Skills
