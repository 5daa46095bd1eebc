/*
 * Declares the popup with the tools for testers, along with the signal that asks for it and the
 * command that opens it. The popup keeps no copy of the settings: they live in the store, and only
 * the labels mirror them.
 */
#pragma once

#include "app_shell/settings/add_resource_container.h"
#include "engine/context/signal.h"
#include "game_data/config/item_info.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

// Declared only, as the header holds no more than a shared_ptr to it.
class AddRewardFromItemInfoSignal;

class ShowDevToolPopupSignal : public Engine::Signal<> {};

// For testers: what can be switched off, and as much Blood and Soul as they need.
class DevToolPopup final : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "DevToolPopup";

  bool EnableBack() const override { return true; }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) override;
  void ShowTexts();
  // Takes the key of a setting in SettingsStore, which must be one that ShowTexts writes out, or
  // the tester won't see the change.
  void Switch(const char* setting);
  void AskForAmount(ItemType type);
  // Called once for each amount entered, so several grants can follow one AskForAmount.
  void Grant(ItemType type, int amount) const;

  std::shared_ptr<AddRewardFromItemInfoSignal> addRewardFromItemInfoSignal;

  Engine::Ref<Engine::Button> btn_close;
  Engine::Ref<Engine::Button> btn_mask;
  Engine::Ref<Engine::Button> btn_disableAI;
  Engine::Ref<Engine::Button> btn_disableTerrain;
  Engine::Ref<Engine::Button> btn_disableEffect;
  Engine::Ref<Engine::Label> lb_ai;
  Engine::Ref<Engine::Label> lb_terrain;
  Engine::Ref<Engine::Label> lb_effect;
  Engine::Ref<Engine::Button> btn_addBlood;
  Engine::Ref<Engine::Button> btn_addSoul;
  Engine::Ref<Engine::SceneObject> wgButton;  // all of the buttons above
  // The member has the name of its type, so the type needs the leading colons: inside the class
  // the bare name means the member.
  Engine::Ref<::AddResourceContainer> AddResourceContainer;
};

class ShowDevToolPopupCmd final : public ShowPopupCmd<DevToolPopup> {
 public:
  ShowDevToolPopupCmd();
};
