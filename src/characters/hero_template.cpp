/*
 * Builds a character by adding its components to the entity in the order of their needs: body,
 * skills and buttons, state machine, mind, looks. Later steps fetch what earlier ones added from
 * the entity by type, so the steps can't be swapped freely. Components start to get ready as they
 * are added and may finish after the build has returned. A failure during the build is logged and
 * thrown on; a later one is logged when the component's promise fails. Derived templates change
 * the mind, the state machine and the last step.
 */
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
  // Filed is the type by which others look the component up, and may be a base of T:
  // DefaultSkillComponent is filed as SkillComponent, for example. The caller gets the concrete
  // type back.
  entity.AddComponent<Filed>(component);
  // Decided at compile time: a component without a callable Prepare() is just filed.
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
  // This check comes before the look at ready-made stats, so a level without a row in the config
  // fails even when the caller brings its own stats.
  if (configs.GetConfig<HeroAndMonsterConfig>().TryFindLevelBasedStats(difficulty, id, level) == nullptr) {
    throw Engine::KeyNotFoundException(fmt::format(
        "HeroTemplate: Cannot find Level Based stats for character id '{}' level '{}' in difficulty "
        "'{}' from HeroAndMonsterConfig",
        id.StringValue(), level, EnumName(difficulty)));
  }
  // Ready-made stats take the place of the computed ones; nothing is added to them from the
  // config.
  if (args.Contains(TemplateArgsName::Stats)) return *args.GetEntry(TemplateArgsName::Stats);
  return StatUtils::GetStatBaseAndLevel(id, level, difficulty, configs);
}

// What the character is made with.
struct Making {
  // The entity, the arguments and the row are references, so this must not outlive the Build()
  // call that makes it. The row belongs to the config, which configs keeps alive.
  Entity& entity;
  const TemplateArgs& args;
  CharacterId id;
  std::shared_ptr<ConfigManager> configs;
  const BasicStats& row;

  template <class T>
  T Get(TemplateArgs::Name<T> name) const {
    return args.GetEntry(name);
  }
};

void AddBody(const Making& with) {
  Entity& entity = with.entity;
  // The stats come first because the movement traits look theirs up on construction, and aether
  // and health are made from them too.
  const auto stats =
      AddNew<StatsComponent>(entity, with.row, GetCharacterStats(with.args, with.id, *with.configs));
  const auto model = Add<EntityGameObjectComponent>(
      entity, std::make_shared<GameObjectComponent>(with.id, entity, with.Get(TemplateArgsName::Position),
                                                    *with.Get(TemplateArgsName::CharacterGameObjectPool)));
  const auto& skillIds = with.configs->GetConfig<HeroAndMonsterConfig>().ListAllSortedSkillIdOf(with.id);
  // Filed under the general type, by which AddFighter() and AddMind() ask for it.
  const auto loadout = Add<Skills::EquippedSkillsComponent>(
      entity, std::make_shared<Skills::DefaultEquippedSkillsComponent>(
                  with.id, skillIds, with.Get(TemplateArgsName::SpawnSkillLevelPool)));
  // Building stops here with an exception when the move speed, immovable or fallable stat is
  // missing, since the traits need all three.
  AddNew<MovementComponent>(entity, model, std::make_shared<CharacterMovementTraits>(stats, loadout),
                            with.Get(TemplateArgsName::MapColliderBoundaries));
  AddNew<HeroStateMachines::AnimationComponent>(entity, model);
  // Create() may return nothing, and then the character has no such component. Code that looks for
  // it must allow for that.
  if (const auto aether = AetherComponent::Create(*stats)) entity.AddComponent(aether);
  AddNew<HealthComponent>(entity, *stats);
  AddNew<TimeScaleComponent>(entity, 1.0f);
}

// Its skills, and the buttons and states that cast them.
HeroStateMachines::HeroStateMachineComponent::Dependencies AddFighter(const Making& with) {
  Entity& entity = with.entity;
  // These three were filed by AddBody(), which must have run before.
  const auto movement = entity.ShareComponent<MovementComponent>();
  const auto animation = entity.ShareComponent<HeroStateMachines::AnimationComponent>();
  const auto loadout = entity.ShareComponent<Skills::EquippedSkillsComponent>();
  // The buttons are no component of the entity. The skills and the state machine share this one
  // object, so that a request one of them takes up is gone for the other as well.
  const auto buttons = std::make_shared<HeroStateMachines::DefaultUserInput>(
      movement, static_cast<float>(with.row.inputJumpLifetime),
      static_cast<float>(with.row.inputDashLifetime));
  const auto skills = Add<Skills::SkillComponent>(
      entity, std::make_shared<Skills::DefaultSkillComponent>(Skills::DefaultSkillComponent::Dependencies{
                  entity, with.id, *with.Get(TemplateArgsName::PromiseWorld),
                  *with.Get(TemplateArgsName::SkillComponent_Environment),
                  *with.Get(TemplateArgsName::EntitySpawner), with.configs, animation, loadout, buttons}));
  // Handed back instead of being used here, so that Build() can pass it to the virtual
  // MakeStateMachine().
  return {entity, buttons, animation, movement, skills, loadout, entity.ShareComponent<HealthComponent>()};
}

// What the player sees of it.
void AddLooks(const Making& with) {
  Entity& entity = with.entity;
  const auto model = entity.ShareComponent<EntityGameObjectComponent>();
  // The display starts with the health that the component has now, so AddBody() must have filed it
  // already.
  const auto& health = entity.Require<HealthComponent>();
  AddNew<Skills::FlashingColorComponent>(entity, model);
  const auto caching = AddNew<CachingComponent>(entity, model);
  AddNew<HUDMediatorComponent>(entity, static_cast<float>(health.MaxHealth()),
                               static_cast<float>(health.Health()), caching, with.row.ShowHUDType());
  // Only a character made with the player's data gets its weapon replaced; others keep what their
  // model carries.
  if (with.args.Contains(TemplateArgsName::MainCharacterData)) {
    AddNew<CustomizeVisualComponent>(entity, with.Get(TemplateArgsName::MainCharacterData), with.configs,
                                     model);
  }
}

void LogFailure(const std::string& characterId, const std::exception_ptr& failure) {
  DLog::LogError("Error creating entity for character id: " + characterId);
  DLog::LogException(failure);
}

}  // namespace

void HeroTemplate::AddComponents(Entity& entity, const std::shared_ptr<TemplateArgs>& args) {
  // Read ahead of the try block so that the handler can name the character.
  const std::string id = args->GetEntry(TemplateArgsName::CharacterId).StringValue();
  try {
    Build(entity, args);
  } catch (...) {
    LogFailure(id, std::current_exception());
    // Thrown on after logging, so the caller learns that the character was not completed.
    throw;
  }
  // Runs after the build so that it covers components added by OnBuildComponent() too. Those that
  // are no PromiseComponent have nothing to wait for.
  for (const auto& component : entity.Components()) {
    const auto* const preparing = dynamic_cast<const PromiseComponent*>(component.get());
    if (preparing == nullptr) continue;
    // The id is captured by value because the handler may run long after this function has
    // returned.
    preparing->GetCreationPromise().Catch(
        [id](const std::exception_ptr& failure) { LogFailure(id, failure); });
  }
}

void HeroTemplate::Build(Entity& entity, const std::shared_ptr<TemplateArgs>& args) const {
  const CharacterId id = args->GetEntry(TemplateArgsName::CharacterId);
  const auto configs = args->GetEntry(TemplateArgsName::ConfigManager);
  // The row is looked up before any component is added, so an unknown id fails with the entity
  // still untouched.
  const Making with{entity, *args, id, configs, FindStats(id, configs->GetConfig<HeroAndMonsterConfig>())};

  AddNew<CacheTemplateArgsComponent>(entity, args);
  AddNew<DebugComponent>(entity, args->GetEntry(TemplateArgsName::Debug));
  AddNew<EntityTagComponent>(entity);
  AddBody(with);
  // AddFighter() files the skill component before the state machine exists. Whatever a derived
  // template makes is filed under the base type.
  Add<StateMachine>(entity, MakeStateMachine(AddFighter(with)));
  AddMind(entity, *args);
  AddLooks(with);
  // Comes last so that an override finds all the other components in place.
  OnBuildComponent(entity);
}

void HeroTemplate::AddMind(Entity& entity, const TemplateArgs& args) const {
  const Mind mind = ShowMind(args);
  const auto component = std::make_shared<AISystem::AIComponent>(AISystem::AIComponent::Dependencies{
      entity, mind.aiTag, mind.aggressiveValue, *args.GetEntry(TemplateArgsName::PromiseWorld),
      entity.ShareComponent<Skills::EquippedSkillsComponent>(),
      entity.ShareComponent<EntityGameObjectComponent>()});
  // Set before filing, so the switch already holds when Add() gets the component ready.
  component->manualEnable = mind.isOn;
  Add<AISystem::AIComponent>(entity, component);
}

// The player thinks for the hero.
HeroTemplate::Mind HeroTemplate::ShowMind(const TemplateArgs& args) const {
  // Ids of group 1 get the first tag and all others the second. Either way the mind is switched
  // off, and a derived template must override this to have one that acts.
  const bool isHero = args.GetEntry(TemplateArgsName::CharacterId).GroupId() == 1;
  return {isHero ? "CHARACTER_1" : "MONSTER_TEST", 1, false};
}

std::shared_ptr<HeroTemplate::StateMachine> HeroTemplate::MakeStateMachine(
    StateMachine::Dependencies dependencies) const {
  return std::make_shared<StateMachine>(std::move(dependencies));
}
