/*
 * Declares the view of a running dungeon, which is both a component filled from a template and a
 * receiver of injected services. The injected members have to be in place before OnStarted, which
 * uses them to connect the back key and to name the stage.
 */
#pragma once

#include "engine/context/view.h"
#include "engine/tasks/promise.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "interface/popups/popup_manager.h"

class Entity;
class LeaveDungeonLogic;

// What stays on the screen during a run. The player's controls lie over it.
class BattleUIView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "BattleUIView";

  Engine::Promise<> Init();  // brings the controls

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;
  void Update() override;
  void OnDestroyed() override;

 private:
  void PauseWithBackKey() const;
  void Win() const;
  void ShowPausePopup() const;
  void UpdateStage(int currentStage, int totalStage);
  void UpdatePlayTime();
  void OnAttachEntityToControl(const Entity& entity);

  DungeonId dungeonId;
  std::shared_ptr<PopupManager> popupManager;
  std::shared_ptr<LeaveDungeonLogic> leaveDungeonLogic;
  // Kept for OnDestroyed, which needs it to take the handler off popupManager.
  Engine::Subscription backKey;
  Engine::Ref<Engine::Button> btn_pause;
  Engine::Ref<Engine::Button> btn_win;  // for testers
  Engine::Ref<Engine::Label> lb_playTime;
  Engine::Ref<Engine::Label> lb_stage;
  Engine::Ref<Engine::Label> lb_stageName;
  // The parent of the resource bar, which is instantiated into it when the hero appears.
  Engine::Ref<Engine::SceneObject> skillResourceContainer;
  bool isAttached = false;  // to the hero, once
};
