#include "characters/hero_template.h"

#include "ai/ai_component.h"
#include "character_control/animation/animation_component.h"
#include "character_control/input/default_user_input.h"
#include "characters/cache_template_args_component.h"
#include "characters/character_movement_traits.h"
#include "characters/customize_visual_component.h"
#include "characters/hud/hud_mediator_component.h"
#include "entity_world/components/debug_component.h"
#include "entity_world/components/entity_tag_component.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/model/caching_component.h"
#include "entity_world/model/game_object_component.h"
#include "foundation/dlog.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/stat_utils.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/aether_component.h"
#include "modifiers/damage/health_component.h"
#include "skills/binding/default_equipped_skills_component.h"
#include "skills/binding/flashing_color_component.h"
#include "skills/casting/default_skill_component.h"

namespace {

using JsonConfig::Model::BasicStats;
using JsonConfig::Model::HeroAndMonsterConfig;

// Files a component, then lets it get ready.
template <class Filed, class T>
std::shared_ptr<T> Add(Entity& entity, std::shared_ptr<T> component) {
  entity.AddComponent<Filed>(component);
  if constexpr (requires { component->Prepare(); }) component->Prepare();
  return component;
}
template <class T, class... Arguments>
std::shared_ptr<T> AddNew(Entity& entity, Arguments&&... arguments) {
  return Add<T>(entity, std::make_shared<T>(std::forward<Arguments>(arguments)...));
}

const BasicStats& FindStats(const CharacterId& id, const HeroAndMonsterConfig& config) {
  if (const BasicStats* const found = config.TryFindBasicStats(id)) return *found;
  throw Engine::KeyNotFoundException(
      fmt::format("HeroTemplate: Cannot find basic stats for character id '{}' from HeroAndMonsterConfig",
                  id.StringValue()));
}

CharacterStats GetCharacterStats(const TemplateArgs& args, const CharacterId& id,
                                 const ConfigManager& configs) {
  const int level = args.GetEntry(TemplateArgsName::Level);
  const Difficulty difficulty = args.GetEntry(TemplateArgsName::Difficulty);
  if (configs.GetConfig<HeroAndMonsterConfig>().TryFindLevelBasedStats(difficulty, id, level) == nullptr) {
    throw Engine::KeyNotFoundException(fmt::format(
        "HeroTemplate: Cannot find Level Based stats for character id '{}' level '{}' in difficulty "
        "'{}' from HeroAndMonsterConfig",
        id.StringValue(), level, EnumName(difficulty)));
  }
  if (args.Contains(TemplateArgsName::Stats)) return *args.GetEntry(TemplateArgsName::Stats);
  return StatUtils::GetStatBaseAndLevel(id, level, difficulty, configs);
}

void LogFailure(const std::string& characterId, const std::exception_ptr& failure) {
  DLog::LogError("Error creating entity for character id: " + characterId);
  DLog::LogException(failure);
}

}  // namespace

void HeroTemplate::AddComponents(Entity& entity, const std::shared_ptr<TemplateArgs>& args) {
  const std::string id = args->GetEntry(TemplateArgsName::CharacterId).StringValue();
  try {
    Build(entity, args);
  } catch (...) {
    LogFailure(id, std::current_exception());
    throw;
  }
  for (const auto& component : entity.Components()) {
    const auto* const preparing = dynamic_cast<const PromiseComponent*>(component.get());
    if (preparing == nullptr) continue;
    preparing->GetCreationPromise().Catch(
        [id](const std::exception_ptr& failure) { LogFailure(id, failure); });
  }
}

// In the order in which they need one another.
void HeroTemplate::Build(Entity& entity, const std::shared_ptr<TemplateArgs>& args) const {
  const CharacterId id = args->GetEntry(TemplateArgsName::CharacterId);
  const auto configs = args->GetEntry(TemplateArgsName::ConfigManager);
  const auto& characters = configs->GetConfig<HeroAndMonsterConfig>();
  const BasicStats& row = FindStats(id, characters);

  AddNew<CacheTemplateArgsComponent>(entity, args);
  AddNew<DebugComponent>(entity, args->GetEntry(TemplateArgsName::Debug));
  const auto stats = AddNew<StatsComponent>(entity, row, GetCharacterStats(*args, id, *configs));
  const auto model = Add<EntityGameObjectComponent>(
      entity,
      std::make_shared<GameObjectComponent>(id, entity, args->GetEntry(TemplateArgsName::Position),
                                            *args->GetEntry(TemplateArgsName::CharacterGameObjectPool)));
  const auto equippedSkills = Add<Skills::EquippedSkillsComponent>(
      entity,
      std::make_shared<Skills::DefaultEquippedSkillsComponent>(
          id, characters.ListAllSortedSkillIdOf(id), args->GetEntry(TemplateArgsName::SpawnSkillLevelPool)));
  const auto movement = AddNew<MovementComponent>(
      entity, model, std::make_shared<CharacterMovementTraits>(stats, equippedSkills),
      args->GetEntry(TemplateArgsName::MapColliderBoundaries));
  const auto userInput = std::make_shared<HeroStateMachines::DefaultUserInput>(
      movement, static_cast<float>(row.inputJumpLifetime), static_cast<float>(row.inputDashLifetime));
  const auto animation = AddNew<HeroStateMachines::AnimationComponent>(entity, model);
  if (const auto aether = AetherComponent::Create(*stats)) entity.AddComponent(aether);
  const auto skills = Add<Skills::SkillComponent>(
      entity,
      std::make_shared<Skills::DefaultSkillComponent>(Skills::DefaultSkillComponent::Dependencies{
          entity, id, *args->GetEntry(TemplateArgsName::PromiseWorld),
          *args->GetEntry(TemplateArgsName::SkillComponent_Environment),
          *args->GetEntry(TemplateArgsName::EntitySpawner), configs, animation, equippedSkills, userInput}));
  const auto health = AddNew<HealthComponent>(entity, *stats);
  Add<StateMachine>(
      entity, MakeStateMachine({entity, userInput, animation, movement, skills, equippedSkills, health}));
  AddNew<TimeScaleComponent>(entity, 1.0f);
  AddNew<Skills::FlashingColorComponent>(entity, model);
  const Mind mind = ShowMind(*args);
  Add<AISystem::AIComponent>(
      entity, std::make_shared<AISystem::AIComponent>(AISystem::AIComponent::Dependencies{
                  entity, mind.aiTag, mind.aggressiveValue, *args->GetEntry(TemplateArgsName::PromiseWorld),
                  equippedSkills, model}))
      ->manualEnable = mind.isOn;
  const auto caching = AddNew<CachingComponent>(entity, model);
  AddNew<HUDMediatorComponent>(entity, static_cast<float>(health->MaxHealth()),
                               static_cast<float>(health->Health()), caching, row.ShowHUDType());
  AddNew<EntityTagComponent>(entity);
  if (args->Contains(TemplateArgsName::MainCharacterData)) {
    AddNew<CustomizeVisualComponent>(entity, args->GetEntry(TemplateArgsName::MainCharacterData), configs,
                                     model);
  }
  OnBuildComponent(entity);
}

// The player thinks for the hero.
HeroTemplate::Mind HeroTemplate::ShowMind(const TemplateArgs& args) const {
  const bool isHero = args.GetEntry(TemplateArgsName::CharacterId).GroupId() == 1;
  return {isHero ? "CHARACTER_1" : "MONSTER_TEST", 1, false};
}

std::shared_ptr<HeroTemplate::StateMachine> HeroTemplate::MakeStateMachine(
    StateMachine::Dependencies dependencies) const {
  return std::make_shared<StateMachine>(std::move(dependencies));
}
