/*
 * Declares the popup that sums up one dungeon node, along with the parameter, signal, mediator and
 * command around it. The signal carries only a node's id; the popup looks up the progress itself
 * when it is shown, so the figures are those of that moment. WorldMapBindingConfig ties the signal
 * to the command and the popup to its mediator.
 */
#pragma once

#include "engine/context/mediator.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

class MainCharacterData;
class SceneLoader;

class ShowNodeInfoParameter final : public AbsShowPopupParameter {
 public:
  // The member has the same name as its type and hides it inside the class, so the type is written
  // with a leading :: here.
  explicit ShowNodeInfoParameter(::DungeonId node) : DungeonId(std::move(node)) {}

  ::DungeonId DungeonId;
};

class ShowNodeInfoPopupSignal : public Engine::Signal<ShowNodeInfoParameter> {};

// What the hero has done on a node, and the way into its dungeon.
class NodeInfoPopup final : public PopupWith<ShowNodeInfoParameter> {
 public:
  static constexpr std::string_view TypeName = "WorldMap.NodeInfoPopup";

  bool EnableBack() const override { return true; }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<ShowNodeInfoParameter>& parameter) override;
  void EnterDungeon() const;

  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<SceneLoader> sceneLoader;
  // Set on each show and not cleared on hiding, so it names the node shown last.
  std::shared_ptr<ShowNodeInfoParameter> shown;

  Engine::Ref<Engine::Button> btn_mask;
  Engine::Ref<Engine::Button> btn_close;
  Engine::Ref<Engine::Button> btn_start;
  Engine::Ref<Engine::Label> lb_title;

  // The hero's best run, and beside it the best of all players, which nobody knows yet.
  Engine::Ref<Engine::Label> lb_battleTime;
  Engine::Ref<Engine::Label> lb_comboCount;
  Engine::Ref<Engine::Label> lb_dmgTaken;
  Engine::Ref<Engine::Label> lb_topBattleTime;
  Engine::Ref<Engine::Label> lb_topComboCount;
  Engine::Ref<Engine::Label> lb_topDmgTaken;

  // All his runs.
  Engine::Ref<Engine::Label> lb_deathCount;
  Engine::Ref<Engine::Label> lb_tryCount;
  Engine::Ref<Engine::Label> lb_totalTime;
};

// Adds nothing to the base, but gives MapBindings a type to bind the popup to.
class NodeInfoPopupMediator final : public Engine::Mediator<NodeInfoPopup> {};

class ShowNodeInfoPopupCmd final : public ShowPopupCmd<NodeInfoPopup> {
 public:
  ShowNodeInfoPopupCmd();
};
