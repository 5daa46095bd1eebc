#pragma once

#include "engine/context/view.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/controls/slider.h"
#include "engine/ui/pictures/label.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "interface/popups/show_setting_popup_signal.h"
#include "interface/popups/show_tooltip_popup_signal.h"

// The bar at the top of a full screen: who the hero is, or the way back, and what he owns. It always shows
// how things are now.
class UserResourcesView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "UserResourcesView";

  // The way back, in place of who the hero is.
  void EnableBackContainer();
  void SetTextBack(std::string text) { lb_back->text = std::move(text); }
  Engine::Event<> onBack;

  void UpdateData();

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void Update() override { UpdateData(); }

 private:
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<ShowSettingPopupSignal> showSettingPopupSignal;
  std::shared_ptr<ShowTooltipPopupSignal> showTooltipPopupSignal;

  Engine::Ref<Engine::Widget> userInfoContainer;
  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_level;
  Engine::Ref<Engine::Label> lb_progress;
  Engine::Ref<Engine::Slider> progress;
  Engine::Ref<Engine::Widget> backContainer;
  Engine::Ref<Engine::Label> lb_back;
  Engine::Ref<Engine::Button> btn_back;
  Engine::Ref<Engine::Label> lb_blood;
  Engine::Ref<Engine::Label> lb_soul;
  Engine::Ref<Engine::Button> btn_buyBlood;
  Engine::Ref<Engine::Button> btn_buySoul;
  Engine::Ref<Engine::Button> btn_setting;
};

namespace PrefabUtils {

UserResourcesView& InstantiateUserResourcesView(Engine::SceneObject& parent);

}  // namespace PrefabUtils
