/*
 * Holds the commands that run once the DungeonRun is built and bound: one may hide the terrain,
 * one lets the run begin, and two connect runes and equipment drops to the damage system. They
 * share nothing but the injected run, so it has to be bound before them.
 */
#include "app_shell/dungeon/follow_up_commands.h"

#include "dungeon/rewards/equipment_drop_system.h"
#include "dungeon/rewards/power_up_runes.h"
#include "dungeon/run/dungeon_run.h"
#include "engine/core/while_alive.h"
#include "game_data/settings/settings_store.h"

void CheckDisableMapTerrainCmd::Execute() {
  using namespace SettingsStore;
  if (!GetBool(ENABLE_TERRAIN_CONFIG, ENABLE_TERRAIN_CONFIG_DEFAULT_VALUE)) {
    run->MapTerrain().SetActive(false);
  }
}

void FinishSetupDungeonCommand::Inject(Engine::Injector& inject) {
  inject(run);
  inject(sceneLoader);
}

void FinishSetupDungeonCommand::Execute() {
  // The callback holds a bare pointer and doesn't keep the run alive, so WhileAlive ties the call
  // to the run's life.
  sceneLoader->FinishLoadingScene(Engine::WhileAlive(run.get(), [begun = run.get()] { begun->Begin(); }));
}

void SetupPowerUpRuneSystem::Execute() {
  PowerUpRunes::SetUp(DamageSystem::Instance(), run->EntitySpawner());
}

void SetupEquipmentDropSystem::Inject(Engine::Injector& inject) {
  inject(run);
  inject(configManager);
  inject(dropSignal);
  inject(injectionBinder);
}

void SetupEquipmentDropSystem::Execute() {
  const auto drops = std::make_shared<EquipmentDropSystem>(run->Node(), configManager);
  drops->Prepare(run->SpawnConfig().ConfigObject().CountMonster(), DamageSystem::Instance());
  drops->dropEvent.Subscribe(
      [signal = dropSignal](const EquipmentConfigId& item) { signal->Dispatch(item); });
  injectionBinder->Bind(drops);  // for as long as the run
}
