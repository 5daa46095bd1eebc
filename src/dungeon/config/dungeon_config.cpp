/*
 * Translates the dungeon described by a map into lists of rules, each a class name with its
 * cookies. It goes down from stages through waves to challenges and keeps their order. Goals,
 * losing conditions and the classes of gates and activators are fixed here and don't come from the
 * map. Values are put into cookies by position, without names, so their order has to match what
 * the named class reads.
 */
#include "dungeon/config/dungeon_config.h"

#include "dungeon/model/gate_controller.h"
#include "dungeon/model/goals.h"
#include "dungeon/model/losing_conditions.h"
#include "dungeon/model/stage_activator.h"
#include "dungeon/model/triggers.h"
#include "foundation/not_null_reference.h"

namespace DungeonLogic {
namespace {

// A further trigger needs an entry here and also a case in CookiesOf; with just one of them its
// conversion throws.
constexpr std::pair<std::string_view, std::string_view> SHORT_NAME_TO_FULL_NAME_MAPPING[] = {
    {"WaitForSeconds", WaitForSecondsTrigger::TypeName},
    {"WaitForDistance", WaitForDistanceTrigger::TypeName},
};

std::string FullNameOf(const std::string& triggerName) {
  for (const auto& [shortName, fullName] : SHORT_NAME_TO_FULL_NAME_MAPPING) {
    if (shortName == triggerName) return std::string(fullName);
  }
  // The comparison is exact, so a name in other case ends here too.
  throw Engine::Exception(fmt::format("Not recognized trigger name of '{}'", triggerName));
}

template <class T>
const T& As(const DungeonSpawnConfig::Trigger& trigger) {
  // A trigger's name and its type are separate in the data. One named "WaitForDistance" that is
  // really a TimeTrigger throws here instead of being read as something else.
  if (const auto* const wanted = dynamic_cast<const T*>(&trigger)) return *wanted;
  throw Engine::InvalidCastException(
      fmt::format("A trigger named '{}' has to be a {}", trigger.triggerName, T::TypeName));
}

Cookies CookiesOf(const DungeonSpawnConfig::Trigger& trigger, const DungeonSpawnConfig::Spawn& spawn) {
  switch (ParseEnum<DungeonSpawnConfig::TriggerName>(trigger.triggerName)) {
    case DungeonSpawnConfig::TriggerName::WaitForSeconds:
      return Cookies::Of(As<DungeonSpawnConfig::TimeTrigger>(trigger).waitTime);
    case DungeonSpawnConfig::TriggerName::WaitForDistance: {
      // The distance is measured from somewhere, so the spawn's place goes along: distance, x, y.
      // The time trigger needs just its seconds.
      const glm::vec2 place = spawn.ShowWorldPosition();
      return Cookies::Of(As<DungeonSpawnConfig::DistanceTrigger>(trigger).distance, place.x, place.y);
    }
  }
  throw Engine::Exception(
      fmt::format("Cannot construct cookies for trigger name of '{}'", trigger.triggerName));
}

WaveConfig DefaultWaveConfig(const DungeonSpawnConfig::Wave& wave) {
  WaveConfig config;
  for (const auto& [trigger, spawn] : wave.challenges) {
    // The trigger is a pointer, so it is checked before the next line dereferences it.
    NotNullReference::Check(trigger, "trigger");
    config.challengeList.push_back({DefaultTriggerConfig(*trigger, spawn), DefaultSpawnConfig(spawn)});
  }
  return config;
}

StageConfig DefaultStageConfig(const DungeonSpawnConfig::Stage& stage) {
  // Every stage gets the same goal and losing condition, both with empty cookies.
  StageConfig config{.goalList = {{std::string(KillAllEnemyGoal2::TypeName), {}}},
                     .losingConditionList = {{std::string(HeroDeadLosingCondition::TypeName), {}}},
                     .waveList = {}};
  for (const auto& wave : stage.waves) config.waveList.push_back(DefaultWaveConfig(wave));
  return config;
}

}  // namespace

TriggerConfig DefaultTriggerConfig(const DungeonSpawnConfig::Trigger& trigger,
                                   const DungeonSpawnConfig::Spawn& spawn) {
  // Braces evaluate from left to right, so an unknown name is reported by FullNameOf before
  // CookiesOf looks at the trigger.
  return {FullNameOf(trigger.triggerName), CookiesOf(trigger, spawn)};
}

SpawnConfig DefaultSpawnConfig(const DungeonSpawnConfig::Spawn& spawn) {
  // The spawn's text has no field for this, so it is fixed.
  constexpr int MONSTERS_AT_ONCE = 1;
  const glm::vec2 place = spawn.ShowWorldPosition();
  // Eleven values by position. Swapping two of the same type, such as the interval and an
  // amplitude, could still compile and would give the monster wrong values.
  return {Cookies::Of(spawn.monsterId, MONSTERS_AT_ONCE, spawn.spawnInterval, spawn.spawnCount, place.x,
                      place.y, spawn.xAxisAmplitude, spawn.xAxisDensity, spawn.facingDirection,
                      spawn.skillPool, spawn.monsterLevel)};
}

DungeonConfig DefaultDungeonConfig(const DungeonSpawnConfig::Config& config) {
  DungeonConfig dungeon;
  for (const auto& stage : config.stages) dungeon.stageList.push_back(DefaultStageConfig(stage));
  for (std::size_t i = 0; i < config.gates.size(); ++i) {
    GateConfig& gate = dungeon.gateList.emplace_back();
    // The id is the place in the map's list: three gates get 0, 1 and 2, and reordering them
    // changes their ids. Location and prefab aren't passed on.
    gate.id = static_cast<int>(i);
    gate.className = DefaultGateController::TypeName;
  }
  for (const auto& activator : config.stageActivators) {
    dungeon.stageActivatorList.push_back(
        {std::string(HeroPositionStageActivator::TypeName), Cookies::Of(activator.location.x)});
  }
  return dungeon;
}

}  // namespace DungeonLogic
