/*
 * Turns a dungeon configuration into a DungeonLogic. Class names are looked up in constant tables,
 * one for each kind of rule, and each entry holds a function that makes its rule from the
 * environment, the cookies or an id. The environment is made first because the rules get a
 * reference to it. It is also subscribed to creations, deaths and spawns, and that is how the
 * events of the run reach what the rules can see.
 */
#include "dungeon/run/dungeon_factory.h"

#include "dungeon/run/default_dungeon_character.h"
#include "dungeon/run/entity_spawner.h"
#include "engine/scene/scene_manager.h"
#include "entity_world/entities/entity.h"
#include "entity_world/promise_world.h"
#include "modifiers/damage/damage_system.h"
#include "skills/binding/skill_component.h"

namespace DungeonLogic {
namespace {

// ---- rules by name ----

template <class Rule, class... Given>
struct NamedRule {
  std::string_view name;
  // A plain function pointer is enough, since the lambdas stored here capture nothing; this also
  // lets the tables be constexpr.
  std::unique_ptr<Rule> (*make)(Given...);
};

// T can't be deduced and has to be named. The lambda gives the made object back as its base, so
// that different classes fit in one table.
template <class T, class Rule, class... Given>
constexpr NamedRule<Rule, Given...> Named() {
  return {T::TypeName, [](Given... given) -> std::unique_ptr<Rule> { return std::make_unique<T>(given...); }};
}

// For classes that take the environment, cookies or both.
template <class T, class Rule>
constexpr NamedRule<Rule, const Environment&, const Cookies&> NamedWithCookies() {
  return {T::TypeName,
          []([[maybe_unused]] const Environment& environment,
             [[maybe_unused]] const Cookies& cookies) -> std::unique_ptr<Rule> {
            // The choice is made at compile time, the fullest constructor first: a class that
            // takes both gets both, and one that takes neither both nor the environment alone must
            // take cookies. A class with none of the three constructors doesn't compile.
            if constexpr (std::is_constructible_v<T, const Environment&, const Cookies&>) {
              return std::make_unique<T>(environment, cookies);
            } else if constexpr (std::is_constructible_v<T, const Environment&>) {
              return std::make_unique<T>(environment);
            } else {
              return std::make_unique<T>(cookies);
            }
          }};
}

// A configuration can only name what is listed in these tables, so a new class needs an entry in
// the one of its kind. The order of entries matters only if two have the same name, when the first
// wins.
constexpr NamedRule<Goal, const Environment&, const Cookies&> GOALS[] = {
    NamedWithCookies<KillAllEnemyGoal2, Goal>(),
    NamedWithCookies<KillAllEnemyGoal, Goal>(),
    NamedWithCookies<KillEnemyOfSpecificIdGoal, Goal>(),
    NamedWithCookies<KillSpecificTypeOfEnemyGoal, Goal>(),
};
constexpr NamedRule<LosingCondition, const Environment&, const Cookies&> LOSING_CONDITIONS[] = {
    NamedWithCookies<HeroDeadLosingCondition, LosingCondition>(),
    NamedWithCookies<CountdownTimerLosingCondition, LosingCondition>(),
};
constexpr NamedRule<Trigger, const Environment&, const Cookies&> TRIGGERS[] = {
    NamedWithCookies<WaitForSecondsTrigger, Trigger>(),
    NamedWithCookies<WaitForDistanceTrigger, Trigger>(),
};
constexpr NamedRule<StageActivator, const Environment&, const Cookies&> STAGE_ACTIVATORS[] = {
    NamedWithCookies<HeroPositionStageActivator, StageActivator>(),
};
// Gates are made from their id and the environment; they get no cookies.
constexpr NamedRule<GateController, int, const Environment&> GATES[] = {
    Named<DefaultGateController, GateController, int, const Environment&>(),
};

// Given must match the arguments of the table's functions. The name has to match exactly, and one
// that isn't found throws, which ends the building of the dungeon.
template <class Rules, class... Given>
auto Make(const Rules& rules, const std::string& className, const Given&... given) {
  for (const auto& rule : rules) {
    if (rule.name == className) return rule.make(given...);
  }
  throw Engine::Exception(fmt::format("A dungeon has no rule '{}' of this kind", className));
}

// ---- stages ----

std::unique_ptr<DefaultWaveLogic> CreateWave(const WaveConfig& config, const Environment& environment,
                                             const DungeonFactory::Run& run) {
  auto wave = std::make_unique<DefaultWaveLogic>();
  for (const auto& [trigger, spawn] : config.challengeList) {
    // Only the trigger is chosen by name. What it sets off is a SpawnOverTime in every case, with
    // the cookies of the spawn.
    wave->AddChallenge(
        {Make(TRIGGERS, trigger.className, environment, trigger.cookies),
         std::make_shared<SpawnOverTime>(environment, run.characters, run.difficulty, spawn.cookies)});
  }
  return wave;
}

std::unique_ptr<DefaultStage> CreateStage(const StageConfig& config, const Environment& environment,
                                          const DungeonFactory::Run& run) {
  auto stage = std::make_unique<DefaultStage>();
  for (const auto& [className, cookies] : config.goalList) {
    stage->AddGoal(Make(GOALS, className, environment, cookies));
  }
  for (const auto& [className, cookies] : config.losingConditionList) {
    stage->AddLosingCondition(Make(LOSING_CONDITIONS, className, environment, cookies));
  }
  // Waves are added in the order of the configuration, each with its own triggers and spawns.
  for (const WaveConfig& wave : config.waveList) stage->AddWave(CreateWave(wave, environment, run));
  return stage;
}

// Requires a SkillComponent, so it is only for entities that have one.
const CharacterId& KindOf(const Entity& entity) {
  return entity.Require<Skills::SkillComponent>().Character().CharacterId();
}

}  // namespace

DungeonFactory::DungeonFactory(DungeonConfig config, Run observedRun)
    : dungeonConfig(std::move(config)), run(std::move(observedRun)) {}

std::shared_ptr<DungeonLogic> DungeonFactory::CreateDungeon() const {
  // Comes before all rules, which are given a reference to it.
  const auto environment = CreateEnvironment();
  const auto dungeon = std::make_shared<DungeonLogic>(environment);
  for (const StageConfig& stage : dungeonConfig.stageList) {
    dungeon->AddStage(CreateStage(stage, *environment, run));
  }
  for (const GateConfig& gate : dungeonConfig.gateList) {
    dungeon->AddGate(Make(GATES, gate.className, gate.id, *environment));
  }
  for (const auto& [className, cookies] : dungeonConfig.stageActivatorList) {
    dungeon->AddStageActivator(Make(STAGE_ACTIVATORS, className, *environment, cookies));
  }
  return dungeon;
}

std::shared_ptr<DefaultDungeonEnvironment> DungeonFactory::CreateEnvironment() const {
  // The gates are those that the caller has already put into the scene; the environment gets them
  // here, before any gate rule is made.
  const auto environment = std::make_shared<DefaultDungeonEnvironment>(run.entitySpawner, run.gates);
  environment->Prepare();

  // The handlers below hold the environment by shared_ptr and never the factory, so the factory
  // may go as soon as the dungeon is built. The damage system is held by reference and has to be
  // there whenever a hero is created.
  run.world.entityCreationEventHandler.Subscribe(
      [environment, heroId = run.heroId,
       &damageSystem = run.damageSystem](const PromiseWorld::EntityCreationEventArg& created) {
        // The type is tested first, so that only creatures are asked for their kind; a projectile
        // goes no further.
        if (created.entityType != EntityType::Creature || KindOf(*created.entity) != heroId) return;
        const auto hero = std::make_shared<DefaultDungeonCharacter>(*created.entity);
        // Prepare follows make_shared, as its subscriptions need an owned object, and comes before
        // the hero is handed over, so that the rules get one that already hears of its death.
        hero->Prepare(damageSystem);
        environment->SetHero(hero);
      });
  // There is no filter here: the hero and things of the environment are entered as well when their
  // deaths are reported. The entry carries kind and id, by which they can be told apart.
  run.damageSystem.entityDeathEventHandlerLate.Subscribe([environment](const EntityDeathEventArgs& death) {
    environment->AddDeadMonster({.deadTime = Engine::SceneManager::Current().SecondsSinceLoad(),
                                 .characterId = KindOf(*death.entity),
                                 .uniqueId = death.entity->UniqueId()});
  });
  run.entitySpawner.entitySpawnEventHandler.Subscribe(
      [environment](const EntitySpawner::EntitySpawnEventArgs& spawned) {
        // Everything that is spawned is entered, with false for the role Environment, so that such
        // things can be told from opponents.
        environment->AddSpawnedMonster(spawned.uniqueId,
                                       spawned.basicStats.ShowRole() != EntityRole::Environment);
        // Who never gets ready counts as dead, or nobody could win.
        const CharacterId kind(spawned.basicStats.groupId, spawned.basicStats.subId);
        // Kind and id are copied, since the promise may fail long after the event's arguments have
        // gone. The kind comes from the stats because there is no entity to ask.
        spawned.entityPromise.Catch([environment, kind, id = spawned.uniqueId](const std::exception_ptr&) {
          environment->AddDeadMonster({.deadTime = Engine::SceneManager::Current().SecondsSinceLoad(),
                                       .characterId = kind,
                                       .uniqueId = id});
        });
      });
  return environment;
}

}  // namespace DungeonLogic
