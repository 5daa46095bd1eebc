#pragma once

#include <functional>

#include "engine/context/signal.h"
#include "engine/ui/motion/tween_player.h"
#include "engine/ui/pictures/label.h"
#include "foundation/identifiers/character_id.h"
#include "game_data/equipment/equipment_config_id.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

class ConfigManager;
class EquipmentView;
class MainCharacterData;

class ShowDungeonPickupParameter final : public AbsShowPopupParameter {
 public:
  ShowDungeonPickupParameter(::EquipmentConfigId item, ::CharacterId hero, std::function<void()> afterwards)
      : EquipmentConfigId(std::move(item)), CharacterId(std::move(hero)), OnClose(std::move(afterwards)) {}

  const ::EquipmentConfigId EquipmentConfigId;
  const ::CharacterId CharacterId;  // whose look and name of the item is shown
  const std::function<void()> OnClose;
};
class ShowDungeonPickupSignal : public Engine::Signal<std::shared_ptr<ShowDungeonPickupParameter>> {};

// A notice of a piece of equipment that was picked up. The fight goes on, and it closes by itself.
class DungeonPickupPopup final : public PopupWith<ShowDungeonPickupParameter> {
 public:
  static constexpr std::string_view TypeName = "DungeonPickupPopup";

  bool EnableBack() const override { return false; }
  bool AddToListShow() const override { return false; }  // the back key is for what lies below

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<ShowDungeonPickupParameter>& parameter) override;
  void ShowName(const EquipmentConfigId& item);

  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  Engine::Ref<Engine::SceneObject> equipmentContainer;
  Engine::Ref<EquipmentView> equipmentView;
  Engine::Ref<Engine::Label> lb_text;
  Engine::Ref<Engine::TweenPlayer> PlayTween;
  Engine::Ref<Engine::Widget> wg;  // what the tweens fade
  std::function<void()> onFinish;
};

class ShowDungeonPickupPopupCmd final : public ShowPopupCmd<DungeonPickupPopup> {
 public:
  ShowDungeonPickupPopupCmd();
  void Execute() override;  // a failure is only logged
};
