/*
 * Declares the popup for a single reward, the parameter that describes it and the signal and
 * command that go with them. The parameter is built from an item and carries display values that
 * are already worked out, so the popup needs no config access of its own. The popup holds it from
 * OnShowPopup until Hide, which releases it and runs its callback.
 */
#pragma once

#include "engine/context/signal.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"
#include "game_data/config/item_info.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

class CharacterId;
class ConfigManager;

// One thing that the player has got.
class ShowRewardPopupParameter final : public AbsShowPopupParameter {
 public:
  // The character and the config are used for equipment only; currencies need just the type and
  // value of the item.
  ShowRewardPopupParameter(const ItemInfo& itemInfo, const CharacterId& characterId,
                           const ConfigManager& configManager, std::function<void()> whenHidden);

  // For whoever has darkened the screen already.
  ShowRewardPopupParameter& DisableMask();

  // Hide calls this without testing it, so it must hold a function, if only an empty lambda.
  std::function<void()> onHide;
  bool enableMask = true;
  bool enableBorder = true;  // with the background and the rarity's frame
  std::shared_ptr<Engine::Atlas> atlas;
  std::string iconName;
  // Also handed to ShowSpRarity for currencies, which leave it as it is here.
  Rarity rarity = Rarity::Common;
  std::string desc;

 private:
  void SetEquipment(const EquipmentConfigId& item, const CharacterId& characterId,
                    const ConfigManager& configManager);
  void SetCurrency(std::string_view icon, std::string_view text, int amount);
};

class ShowRewardPopupSignal : public Engine::Signal<ShowRewardPopupParameter> {};

class RewardPopup final : public PopupWith<ShowRewardPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "RewardPopup";

  // Closing by the button comes through here, so the callback runs for it too.
  void Hide() override;
  bool EnableBack() const override { return true; }

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<ShowRewardPopupParameter>& shown) override;

  std::shared_ptr<ShowRewardPopupParameter> parameter;  // none while it is hidden

  Engine::Ref<Engine::Button> btn;  // the whole screen
  Engine::Ref<Engine::Widget> mask;
  Engine::Ref<Engine::Sprite> sp_border;
  Engine::Ref<Engine::Sprite> sp_bg;
  Engine::Ref<Engine::Sprite> sp_rarity;
  Engine::Ref<Engine::Sprite> sp_icon;
  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_desc;
};

class ShowRewardPopupCmd final : public ShowPopupCmd<RewardPopup> {
 public:
  ShowRewardPopupCmd();
};
