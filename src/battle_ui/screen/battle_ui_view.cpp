/*
 * Runs the fixed display of a dungeon run: stage, place, play time, pause button and the hero's
 * resource bar. Init loads the controls and lays them over the view, while OnStarted connects
 * buttons, back key and stage changes to their handlers. From then on Update polls the logic for
 * the time and waits for the hero, whose bar is built when he first appears. OnStarted needs the
 * dungeon's logic to exist already, whereas Update copes with its absence.
 */
#include "battle_ui/screen/battle_ui_view.h"

#include "battle_ui/input/aether_resources_bar.h"
#include "battle_ui/outcome/leave_dungeon_logic.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "dungeon/run/logic_interface.h"
#include "engine/scene/field_list.h"
#include "engine/ui/layout/widget_list.h"
#include "entity_world/promise_world.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/loading/resource_loader_promise.h"
#include "foundation/time/time_utils.h"
#include "foundation/utils.h"
#include "game_data/progress/world_map_utils.h"
#include "interface/layout/asset_paths.h"
#include "interface/popups/show_popup_utils.h"

void BattleUIView::Inject(Engine::Injector& inject) {
  inject(dungeonId);
  inject(popupManager);
  inject(leaveDungeonLogic);
}

void BattleUIView::Fields(Engine::FieldList& fields) {
  fields.Part("btn_pause", btn_pause);
  fields.Part("btn_win", btn_win);
  fields.Part("lb_playTime", lb_playTime);
  fields.Part("lb_stage", lb_stage);
  fields.Part("lb_stageName", lb_stageName);
  fields.Part("skillResourceContainer", skillResourceContainer);
}

Engine::Promise<> BattleUIView::Init() {
  return ResourceLoaderPromise::Load<Engine::Template>(AssetPaths::USER_BUTTON_INPUT_LAYOUT,
                                                       Utils::Context::Dungeon, ResourceLoadMode::Async)
      .Then([self = Engine::Ref(*this)](const PrefabUtils::Prefab& prefab) {
        // The load is asynchronous and the view may be gone when it ends, so the callback holds a
        // Ref and gives up if it is empty.
        if (!self) return;
        auto& controls = PrefabUtils::InstantiatePrefab(self->Object(), prefab).Require<Engine::Widget>();
        // The controls are stretched over the whole view. UpdateAnchors comes last because it
        // works from the target and the anchors set just before.
        controls.anchorTarget = self->Object();
        controls.anchors = Engine::Anchors::Covering();
        controls.UpdateAnchors();
      });
}

void BattleUIView::OnStarted() {
  View::OnStarted();
  btn_pause->click.Subscribe([this] { ShowPausePopup(); });
  btn_win->click.Subscribe([this] { Win(); });
  btn_win->Object().SetActive(Utils::IsTester());
  // This handler captures a plain this, which is why the subscription is kept and undone in
  // OnDestroyed.
  backKey = popupManager->onUnansweredBack.Subscribe([this] { PauseWithBackKey(); });
  LogicInterface& logic = **Logic::instance;
  // Nothing unsubscribes this one, so it checks that the view is still there.
  logic.onChangeStage.Subscribe([self = Engine::Ref(*this)](int stage, int total) {
    if (self) self->UpdateStage(stage, total);
  });
  // The event tells of changes, so the first stage is written by hand: with three stages the label
  // starts as "STAGE: 1/3".
  UpdateStage(1, logic.GetStageCount());
  lb_stageName->text =
      fmt::format("{}.{}", WorldMapUtils::GetChapterName(dungeonId.MapId()), dungeonId.NodeId());
}

void BattleUIView::OnDestroyed() {
  // The manager is shared and can outlive the view. It is null if the view is destroyed before it
  // was injected.
  if (popupManager != nullptr) popupManager->onUnansweredBack.Unsubscribe(backKey);
  View::OnDestroyed();
}

// Whenever a finger could: not while a boss makes his entrance or the run has been decided.
void BattleUIView::PauseWithBackKey() const {
  if (!btn_pause->IsVisible()) return;
  // Asks which button a touch at the pause button's own place would reach. If something lies over
  // it, the answer is another button or none, and the key does nothing.
  if (Engine::WidgetList::Current().ButtonAt(btn_pause->ScreenPoint()) == btn_pause.Get()) ShowPausePopup();
}

// The button and the back key both end here, so the check for leaving covers both.
void BattleUIView::ShowPausePopup() const {
  // It would hold the time that a new beginning needs.
  if (leaveDungeonLogic->IsLeaving()) return;
  using Popup = PopupWith<EmptyShowPopupParameter>;
  ShowPopupUtils::GetPopup<Popup>(AssetPaths::PAUSE_POPUP, CameraGroup::UI_2, [](Popup& popup) {
    popup.ShowPopup(std::make_shared<EmptyShowPopupParameter>());
  });
}

void BattleUIView::Win() const {
  // The button goes first, so that a second press can't declare the win again.
  btn_win->Object().SetActive(false);
  (*Logic::instance)->Win();
}

void BattleUIView::UpdateStage(int currentStage, int totalStage) {
  lb_stage->text = fmt::format("STAGE: {}/{}", currentStage, totalStage);
}

void BattleUIView::Update() {
  if (*Logic::instance == nullptr) return;
  UpdatePlayTime();
  const Entity* const hero = (*Logic::instance)->EntityToControl();
  // The order of the two tests matters: while there is no hero, isAttached stays false and the
  // next frame tries again. The first frame with a hero sets it and attaches, and later frames
  // find it true.
  if (hero != nullptr && !std::exchange(isAttached, true)) OnAttachEntityToControl(*hero);
}

void BattleUIView::UpdatePlayTime() {
  lb_playTime->text =
      TimeUtils::TimeToString(DungeonTimerSystem::Of((*Logic::instance)->World()).WholeSeconds());
}

void BattleUIView::OnAttachEntityToControl(const Entity& entity) {
  PrefabUtils::InstantiatePrefab(*skillResourceContainer, AssetPaths::DUNGEON_AETHER_RESOURCE_BAR)
      .Require<AetherResourcesBar>()
      .OnAttachEntity(entity);
}
