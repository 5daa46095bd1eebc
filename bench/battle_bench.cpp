/*
 * Times the update of an entity world with 50 fighters, once with projectiles flying among them
 * and once with damage dealt to them. Battle builds what both benchmarks share: application, model
 * pool, world, map and fighters. Each benchmark then sets the systems it is about, prepares its
 * projectiles or its blow, and hands the world's update to MeasureFrames. The application's own
 * frames are not part of the measured time.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "app_shell/start_game.h"
#include "character_control/animation/animation_component.h"
#include "engine/application.h"
#include "engine/camera/camera.h"
#include "engine/storage/files.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/model/game_object_component.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/promise_world.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/profile/character_stats.h"
#include "game_data/stats/stats_component.h"
#include "measure.h"
#include "modifiers/damage/collector_system.h"
#include "modifiers/damage/damage_system.h"
#include "projectiles/projectile_system.h"
#include "projectiles/projectile_template.h"
#include "skills/binding/default_environment.h"
#include "skills/binding/default_skill_character.h"
#include "skills/binding/skill_component.h"
#include "skills/casting/projectile_spawner.h"
#include "skills/config/projectiles/cast_projectile_action.h"
#include "support/idle_skill.h"

// A frame of a fight between 50 characters. 300 projectiles among them take less than a millisecond and, as
// long as they hit nobody, allocate nothing. Neither do 200 hits take a millisecond.

namespace {

constexpr float FRAME = 1.0f / 60;
constexpr int CHARACTERS = 50;

// No speed, immovable and not fallable, so that the fighters stay in their row and later frames
// meet the same layout as the first. Gravity comes as a promise that is already resolved, so
// nothing has to wait for it.
struct Standing final : MovementTraits {
  float MoveSpeed() const override { return 0; }
  float BakedMoveSpeedToBaseSpeedRatio() const override { return 1; }
  bool IsImmovable() const override { return true; }
  bool IsFallable() const override { return false; }
  ::RotationMode RotationMode() const override { return ::RotationMode::ScaleX; }
  Engine::Promise<float> Gravity() const override { return Engine::Promise<float>::Resolved(9.8f); }
};

// Sets the inherited character right in the constructor, so the component can be asked for it as
// soon as it is on the entity. Projectiles gets its caster that way.
struct ReadyFighter final : Skills::SkillComponent {
  explicit ReadyFighter(std::shared_ptr<Skills::Character> fighter) { character = std::move(fighter); }
};

class Battle {
 public:
  Battle() {
    // Has to come before the fighters: AddFighter makes each model for CharacterId(2, 1) out of
    // this pool, and this is the one definition in it.
    models.AddDefinition({"2_1", Engine::Template::Read(R"({
      "components": { "Collision.BoxCollider": { "size": [1, 2, 1] } },
      "children": [{ "name": "Renderer", "components": { "Engine.ClipPlayer": {} } }]
    })")});
    // Two units apart: the fighters stand at x = 0, 2, 4 and so on up to 98.
    for (int i = 0; i < CHARACTERS; ++i) fighters.push_back(AddFighter(static_cast<float>(i) * 2));
    world->SetTemplate(TemplateName::Projectile, std::make_unique<ProjectileTemplate>());
  }

  // Projectiles that stay among the fighters.
  void Shoot(Skills::Skill& volley, std::int64_t number) {
    const auto hitBox = std::make_shared<Skills::CircleShape>();
    hitBox->relativePositionOfCenter = {0, 0};
    const auto arrow = std::make_shared<Skills::RangerProjectile>();
    arrow->templatePath = "Arrow";
    arrow->hitBox = hitBox;
    arrow->useOwnPivotPosition = true;
    Skills::CastProjectileAction action;
    action.projectile = arrow;
    const Skills::ProjectileSpawner spawner(*world, map);
    for (std::int64_t i = 0; i < number; ++i) {
      // One projectile description serves the whole volley, and only its pivot changes between
      // shots. The pivots lie a third of a unit apart: with 300 shots they run from 0 to 299 / 3,
      // about 99.7, which is as long as the row of fighters.
      arrow->pivotPosition = {static_cast<float>(i) / 3, 0};
      spawner.Spawn(action, volley.Caster(), volley, nullptr);
    }
    // These are frames of the application, not updates of the world. Whatever the spawning has
    // left waiting for a frame gets five of them before MeasureFrames begins.
    for (int i = 0; i < 5; ++i) app.RunFrame(FRAME);
  }

  // Must stay the first member. Members are constructed in the order of their declaration and
  // destroyed in reverse, so the application is there before the map's scene object and the
  // fighters, and outlives them.
  struct Game : Engine::Application {
    Game() : Application(PrepareFolders()) { DefineGame(); }
  } app;
  SimplePool models;
  std::shared_ptr<PromiseWorld> world = PromiseWorld::Create();
  MapColliderBoundariesConfig& map = Engine::NewObject("map").Add<MapColliderBoundariesConfig>();
  std::vector<Entity*> fighters;
  std::shared_ptr<ProjectileSystem> projectiles = std::make_shared<ProjectileSystem>();

 private:
  // Called for the argument of the base constructor, so the template is on disk before the
  // application exists. It is the file that Shoot names in templatePath. One temporary folder
  // serves as both folders of the application.
  static Engine::Application::Folders PrepareFolders() {
    const auto folder = std::filesystem::temp_directory_path() / "game-bench";
    Engine::ReplaceFile(folder / "Arrow.template", R"({ "name": "Arrow" })");
    return {folder, folder};
  }

  // Puts a character together by hand. The model comes first because movement and animation are
  // built on it; all three are prepared before the model is told that creation is complete, and
  // only then does the entity get its components.
  Entity* AddFighter(float x) {
    Entity* const entity = world->EntityWorld().CreateEntity();
    entity->SetGroup(EntityGroup::GROUP_B);
    const auto model =
        std::make_shared<GameObjectComponent>(CharacterId(2, 1), *entity, glm::vec3(x, 0, 0), models);
    const auto movement = std::make_shared<MovementComponent>(model, std::make_shared<Standing>(), map);
    const auto animation = std::make_shared<HeroStateMachines::AnimationComponent>(model);
    model->Prepare();
    movement->Prepare();
    animation->Prepare();
    model->OnCreationComplete();

    // One object for all fighters. Being static, it lives as long as the program and so longer
    // than any component made from it.
    static const StatsComponent::BasicStats kind{
        .role = "Mob", .knockbackWeight = "Light", .knockdownWeight = "Light", .ragdollWeight = "Light"};
    CharacterStats sheet;
    // So much health because Hits strikes every fighter several times a frame for as long as the
    // benchmark runs. Somebody who died on the way would change what the later frames measure.
    sheet.Hp.baseFlat = 1e9f;
    const auto stats = std::make_shared<StatsComponent>(kind, sheet);
    entity->AddComponent(std::make_shared<EntityTypeComponent>(EntityType::Creature));
    entity->AddComponent(std::make_shared<TimeScaleComponent>(1.0f));
    entity->AddComponent<EntityGameObjectComponent>(model);
    entity->AddComponent(movement);
    entity->AddComponent(stats);
    entity->AddComponent(std::make_shared<HealthComponent>(*stats));
    // Added under the base type named in the brackets, since that is the type others ask for:
    // Projectiles requires Skills::SkillComponent and knows nothing of ReadyFighter.
    entity->AddComponent<Skills::SkillComponent>(
        std::make_shared<ReadyFighter>(std::make_shared<Skills::DefaultSkillCharacter>(
            *entity, CharacterId(2, 1), nullptr, animation->Animation(), nullptr)));
    return entity;
  }
};

// All of one side, so that they touch one another and the characters without a hit.
void Projectiles(benchmark::State& state) {
  Battle battle;
  battle.world->EntityWorld().SystemManager().SetSystem(battle.projectiles, GameLoopType::Update, 7);
  Skills::Character& caster = battle.fighters.front()->Require<Skills::SkillComponent>().Character();
  // Held here until the measurement is over, because Shoot passes the skill on by reference to
  // each projectile it spawns.
  const auto volley = std::make_shared<IdleSkill>(
      caster, nullptr,
      Skills::Skill::Config{SkillId("1_Skill1_1"), SkillCastingSource::FromUserInput(), 1, 1,
                            AcceptWindow(0, 0)});
  // All projectiles are made before the measurement, so that the frames show the cost of their
  // flight and not of their creation.
  battle.Shoot(*volley, state.range(0));
  MeasureFrames(state, [&] { battle.world->EntityWorld().Update(FRAME); });
}
BENCHMARK(Projectiles)->Arg(300)->Unit(benchmark::kMicrosecond);

void Hits(benchmark::State& state) {
  Battle battle;
  using namespace JsonConfig::Model;
  const auto characters = std::make_shared<HeroAndMonsterConfig>(std::make_shared<HeroConfig>(),
                                                                 std::make_shared<MonsterConfig>());
  Skills::DefaultEnvironment environment({.camera = Engine::NewObject("camera").Add<Engine::Camera>(),
                                          .uiRoot = Engine::NewObject("ui"),
                                          .promiseWorld = *battle.world,
                                          .characterToControl = CharacterId(1, 1),
                                          .bossCharId = std::nullopt,
                                          .gameLoop = {},
                                          .mapColliders = battle.map});
  const auto collector = std::make_shared<CollectorSystem>();
  const auto damage = std::make_shared<DamageSystem>(
      DamageSystem::Dependencies{*battle.world, environment, battle.projectiles, collector, characters});
  SystemManager& systems = battle.world->EntityWorld().SystemManager();
  systems.SetSystem(collector, GameLoopType::Update, 9);
  systems.SetSystem(damage, GameLoopType::Update, 10);

  // The first fighter deals every blow. He is also among those who receive them.
  const auto stats = battle.fighters.front()->ShareComponent<StatsComponent>();
  DamageFromAttack::Hit hit;
  hit.scale = 1;
  hit.caster = battle.fighters.front();
  hit.characterStats = {stats, &stats->CharacterStats()};
  hit.buffStats = {stats, &stats->BuffStats()};
  // Made once and handed out for every hit, so that the measured loop creates no attacks of its
  // own and the allocations counted come from receiving and handling them.
  const auto blow = std::make_shared<DamageFromAttack>(hit);
  MeasureFrames(state, [&] {
    for (int i = 0; i < state.range(0); ++i) {
      // Goes round the row: of 200 hits, numbers 0, 50, 100 and 150 reach fighter 0, and every
      // other fighter gets four as well.
      battle.fighters[static_cast<std::size_t>(i % CHARACTERS)]->Require<HealthComponent>().ReceiveDamage(
          blow);
    }
    battle.world->EntityWorld().Update(FRAME);
  });
}
BENCHMARK(Hits)->Arg(200)->Unit(benchmark::kMicrosecond);

}  // namespace
