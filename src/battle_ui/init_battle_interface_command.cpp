/*
 * Sets up what the player sees and what is counted during a run. The listeners, the arrows and the
 * sign for the next stage are connected at once, and the two big layouts are loaded in the
 * background. The command stays retained until both loads have ended or one has failed. The
 * statistics are bound before the loads begin, so that they're there for what the layouts bring
 * along.
 */
#include "battle_ui/init_battle_interface_command.h"

#include "battle_ui/guidance/dungeon_effect_go_next_stage_view.h"
#include "battle_ui/guidance/dungeon_navigation_system.h"
#include "battle_ui/screen/battle_ui_view.h"
#include "battle_ui/statistics/dungeon_data_manager.h"
#include "characters/hud/hud_logic.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "foundation/dlog.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/loading/resource_loader_promise.h"
#include "foundation/scene/camera_utils.h"
#include "game_data/profile/main_character_data.h"
#include "interface/layout/asset_paths.h"
#include "interface/scenes/entry_context_injection_name.h"
#include "modifiers/damage/damage_system.h"

namespace {

Engine::Promise<PrefabUtils::Prefab> LoadLayout(const char* path) {
  return ResourceLoaderPromise::Load<Engine::Template>(path, Utils::Context::Dungeon,
                                                       ResourceLoadMode::Async);
}

// The one place that names the camera, so that sign, screen and banner land in the same group.
Engine::SceneObject& PutOnScreen(const PrefabUtils::Prefab& layout) {
  return PrefabUtils::InstantiatePrefab(CameraUtils::GetCamera(CameraGroup::UI_1), layout);
}

}  // namespace

void InitBattleInterfaceCommand::Inject(Engine::Injector& inject) {
  inject(run);
  inject(hero, EntryContextInjectionName::MainCharacterDataEnterDungeon);
  inject(injectionBinder);
}

void InitBattleInterfaceCommand::Execute() {
  Retain();
  HUDLogic::Listen(DamageSystem::Instance(), run->UidOfCharacterToControl());
  GatherStatistics();
  GuidePlayer();
  // Catch stands before Then, so that a failed load is logged and the command still released; the
  // other way round, a failure would skip the release.
  Engine::All<void>({LoadScreen(), LoadStartBanner()})
      .Catch([](const std::exception_ptr& failure) { DLog::LogException(failure); })
      .Then(Engine::WhileAlive(this, [this] { Release(); }));
}

void InitBattleInterfaceCommand::GatherStatistics() const {
  const auto statistics = std::make_shared<DungeonDataManager>(*hero);
  statistics->Prepare(DamageSystem::Instance());
  injectionBinder->Bind(statistics);
}

void InitBattleInterfaceCommand::GuidePlayer() const {
  const auto arrows = std::make_shared<DungeonNavigationSystem>();
  run->World().EntityWorld().SystemManager().SetSystem(arrows, GameLoopType::LateUpdate, 3);
  arrows->FinishSetupDungeon(run->Driver());
  // Loaded on the spot, unlike the other layouts, because the listener below needs the sign right
  // away.
  auto& sign = PutOnScreen(PrefabUtils::LoadPrefab(AssetPaths::DUNGEON_EFFECT_GO_VIEW))
                   .Require<DungeonEffectGoNextStageView>();
  // The listener holds a Ref and tests it, since the signal may be dispatched when the sign has
  // already gone.
  injectionBinder->Get<OnWinSignal>()->AddListener([sign = Engine::Ref(sign)] {
    if (sign) sign->Win();
  });
}

Engine::Promise<> InitBattleInterfaceCommand::LoadScreen() {
  return LoadLayout(AssetPaths::BATTLE_UI_INTERFACE).Then([](const PrefabUtils::Prefab& layout) {
    return PutOnScreen(layout).Require<BattleUIView>().Init();
  });
}

Engine::Promise<> InitBattleInterfaceCommand::LoadStartBanner() {
  return LoadLayout(AssetPaths::DUNGEON_START_CONTAINER).Then([](const PrefabUtils::Prefab& layout) {
    PutOnScreen(layout);
  });
}
