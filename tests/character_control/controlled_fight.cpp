#include "character_control/controlled_fight.h"

#include "character_control/animation/animation_component.h"
#include "characters/character_movement_traits.h"
#include "entity_world/components/entity_creation_promise_component.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/model/game_object_component.h"
#include "entity_world/templates/base_template.h"
#include "entity_world/templates/template_args.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/profile/stat_utils.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/damage/collector_system.h"
#include "modifiers/damage/health_component.h"
#include "modifiers/families/control/stagger.h"
#include "projectiles/projectile_system.h"
#include "projectiles/projectile_template.h"
#include "skills/binding/default_equipped_skills_component.h"
#include "skills/binding/skill_systems.h"
#include "skills/casting/default_skill_component.h"

namespace {

using namespace HeroStateMachines;

const CharacterId HERO(1, 1);

struct Run {
  SimplePool& models;
  Engine::Ref<MapColliderBoundariesConfig> map;
  PromiseWorld& world;
  Skills::Environment& environment;
  Spawner& spawner;
  const ConfigManager& configs;
};

template <std::derived_from<HeroStateMachineComponent> Control>
class FighterTemplate final : public BaseTemplate {
 public:
  explicit FighterTemplate(const Run& currentRun) : run(currentRun) {}

 protected:
  void AddComponents(Entity& entity, const std::shared_ptr<TemplateArgs>& args) override {
    const std::shared_ptr<const ConfigManager> configs(std::shared_ptr<void>(), &run.configs);
    const auto& characters = configs->GetConfig<JsonConfig::Model::HeroAndMonsterConfig>();
    const auto stats = std::make_shared<StatsComponent>(
        characters.FindBasicStats(HERO),
        StatUtils::GetStatBaseAndLevel(HERO, 1, Difficulty::Normal, *configs));
    const auto health = std::make_shared<HealthComponent>(*stats);
    const auto model = std::make_shared<GameObjectComponent>(
        HERO, entity, args->GetEntry(TemplateArgsName::Position), run.models);
    const auto loadout = std::make_shared<Skills::DefaultEquippedSkillsComponent>(
        HERO, characters.ListAllSortedSkillIdOf(HERO), std::vector{1});
    const auto movement = std::make_shared<MovementComponent>(
        model, std::make_shared<CharacterMovementTraits>(stats, loadout), run.map);
    const auto animation = std::make_shared<AnimationComponent>(model);
    const auto input = std::make_shared<DefaultUserInput>(movement, 0.2f, 0.2f);
    const auto skills =
        std::make_shared<Skills::DefaultSkillComponent>(Skills::DefaultSkillComponent::Dependencies{
            entity, HERO, run.world, run.environment, run.spawner, configs, animation, loadout, input});
    const auto control = std::make_shared<Control>(
        HeroStateMachineComponent::Dependencies{entity, input, animation, movement, skills, loadout, health});

    entity.AddComponent(std::make_shared<TimeScaleComponent>(1.0f));
    entity.AddComponent(stats);
    entity.AddComponent(health);
    entity.AddComponent<EntityGameObjectComponent>(model);
    entity.AddComponent<Skills::EquippedSkillsComponent>(loadout);
    entity.AddComponent(movement);
    entity.AddComponent(animation);
    entity.AddComponent<Skills::SkillComponent>(skills);
    entity.AddComponent<HeroStateMachineComponent>(control);
    model->Prepare();
    loadout->Prepare();
    movement->Prepare();
    animation->Prepare();
    skills->Prepare();
    control->Prepare();
  }

 private:
  const Run run;
};

}  // namespace

ControlledFight::ControlledFight() {
  configs.Init(Utils::Context::Dungeon, ResourceLoadMode::Instantly);
  const ::Run run{models, map, *world, *environment, *this, configs};
  world->SetTemplate(TemplateName::Hero, std::make_unique<FighterTemplate<HeroStateMachineComponent>>(run));
  world->SetTemplate(TemplateName::Boss,
                     std::make_unique<FighterTemplate<MonsterStateMachineComponent>>(run));
  world->SetTemplate(TemplateName::Projectile, std::make_unique<ProjectileTemplate>());

  const auto projectiles = std::make_shared<ProjectileSystem>();
  const auto collector = std::make_shared<CollectorSystem>();
  const std::shared_ptr<const JsonConfig::Model::HeroAndMonsterConfig> characters(
      std::shared_ptr<void>(), &configs.GetConfig<JsonConfig::Model::HeroAndMonsterConfig>());
  damageSystem = std::make_shared<DamageSystem>(
      DamageSystem::Dependencies{*world, *environment, projectiles, collector, characters});
  damageSystem->Prepare();

  SystemManager& systems = world->EntityWorld().SystemManager();
  systems.SetSystem(std::make_shared<Skills::SkillSystem>(), GameLoopType::Update, 4);
  systems.SetSystem(std::make_shared<HeroStateMachineSystem>(), GameLoopType::Update, 5);
  systems.SetSystem(std::make_shared<AnimationSystem>(), GameLoopType::Update, 6);
  systems.SetSystem(projectiles, GameLoopType::Update, 7);
  systems.SetSystem(collector, GameLoopType::Update, 9);
  systems.SetSystem(damageSystem, GameLoopType::Update, 10);
  systems.SetSystem(std::make_shared<InputSystem>(), GameLoopType::LateUpdate, 1);
  systems.SetSystem(std::make_shared<Skills::SkillLateUpdateSystem>(), GameLoopType::LateUpdate, 2);
}

Engine::Promise<Entity*> ControlledFight::SpawnEntity(const CharacterId&, int, float, float, SpawnSource,
                                                      Direction, const std::vector<int>&,
                                                      const std::string&) {
  throw Engine::NotSupportedException("Nobody else comes");
}

ControlledFight::Player ControlledFight::Enter(TemplateName kind) {
  const auto args = std::make_shared<TemplateArgs>();
  args->SetEntry(TemplateArgsName::Group, kind == TemplateName::Hero ? "A" : "B");
  args->SetEntry(TemplateArgsName::EntityType, EntityType::Creature);
  Entity& entity = *world->CreateEntity(kind, args);
  EXPECT_TRUE(RunUntil([&] { return entity.Require<EntityCreationPromiseComponent>().IsCompleted(); }));

  const auto& control = entity.Require<HeroStateMachineComponent>();
  Player player{entity,
                control.UserInput(),
                control.HeroStateMachine(),
                control.StateMachineHero(),
                entity.Require<Skills::SkillComponent>().Character(),
                entity.Require<MovementComponent>(),
                std::make_shared<std::vector<std::string>>()};
  player.machine.ListenToPreStateTransition([states = player.states](std::string_view, std::string_view next,
                                                                     bool) { states->emplace_back(next); });
  player.input.SetRunDirection(Direction::Right, false);
  EXPECT_TRUE(RunUntilIn(player, "Idle"));
  player.States();
  return player;
}

void ControlledFight::Stun(const Player& player, float seconds) {
  const auto stun = std::make_shared<Modifiers::StunModifierConfig>();
  stun->weightLevel = "Ultimate";
  stun->duration = seconds;
  player.character.AddModifier(damageSystem->CreateModifier(std::make_shared<Modifiers::ModifierInfo>(stun),
                                                            {player.entity, player.entity}));
}

bool ControlledFight::RunUntil(const std::function<bool()>& condition) {
  for (int frame = 0; frame < 600; ++frame) {
    if (condition()) return true;
    RunFrames(1);
  }
  return false;
}

bool ControlledFight::RunUntilIn(const Player& player, std::string_view state) {
  return RunUntil([&] { return player.State() == state; });
}
