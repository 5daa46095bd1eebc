/*
 * Declares the popup that sells by kind and rarity, with the command that opens it and the
 * mediator that closes it after a sale. Its one source of truth is ticked: list and currentPrice
 * are worked out from it, so a method that changes ticked must call UpdateListEquipmentCanSell
 * before Sell may rely on them.
 */
#pragma once

#include "engine/context/mediator.h"
#include "engine/ui/layout/table.h"
#include "game_data/equipment/equipment_signals.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "meta_screens/many_items/sell_all_equipment_box.h"
#include "meta_screens/many_items/sell_all_preset.h"

// Used here only inside shared_ptr, for which a declaration is enough.
class ConfigManager;
class MainCharacterData;
class ShowConfirmPopupSignal;

// Sells all items of the kinds that the player ticks, but for those that the hero wears. It opens with what
// was sold last.
class SellAllEquipmentPopup final : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "SellAllEquipmentPopup";
  // Names the stored ticks in SettingsStore. Under another key the player's earlier choice
  // wouldn't be found.
  static constexpr auto PRESET_KEY = "Sell_All_Preset";

  bool EnableBack() const override { return true; }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) override;
  static SellAllPreset GetSellAllPreset();
  // Expects all boxes to be unticked, as Clear leaves them.
  void InitDefaultWhenShow(const SellAllPreset& preset);
  void Clear();

  // The boxes.
  void AddRarityBox(Rarity rarity);
  void AddCategoryBox(EquipmentCombinedType category);
  void TickBoxRariry(Rarity rarity);
  void UnTickBoxRarity(Rarity rarity);
  void TickBoxCategory(EquipmentCombinedType category);
  void UnTickBoxCategory(EquipmentCombinedType category);

  // What they choose.
  void UpdateListEquipmentCanSell();
  void UpdateTextCount(std::size_t count);

  void Sell();  // asks first
  void SellList() const;
  std::string HighestRarity() const;

  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<SellAllEquipmentSignal> sellAllEquipmentSignal;
  std::shared_ptr<ShowConfirmPopupSignal> showConfirmPopupSignal;

  Engine::Ref<Engine::Label> lb_count;
  Engine::Ref<Engine::Label> lb_price;
  Engine::Ref<Engine::Table> table_category;
  Engine::Ref<Engine::Table> table_rarity;
  Engine::Ref<Engine::Button> btn_close;
  Engine::Ref<Engine::Button> btn_sell;
  Engine::Ref<Engine::Button> btn_mask;
  // Filled as the boxes are built, then walked at each showing to clear them and to apply the
  // preset. Boxes must not be added twice, or one rarity would be ticked twice.
  std::vector<Engine::Ref<SellAllEquipmentRarityBox>> rarityBoxs;
  std::vector<Engine::Ref<SellAllEquipmentCategoryBox>> categoryBoxs;

  SellAllPreset ticked;  // in the order in which it was
  // What the last rebuild found. SellList sends it as it stands, so it has to match the count and
  // price on the screen.
  std::vector<std::shared_ptr<EquipmentCollectData>> list;
  // The sum of the sell prices in list, kept so that Sell needn't add them up again.
  int currentPrice = 0;
};

class SellAllEquipmentPopupMediator final : public Engine::Mediator<SellAllEquipmentPopup> {
 public:
  void Inject(Engine::Injector& inject) override { inject(onSellAllEquipmentSuccessSignal); }
  void OnRegister() override;

 private:
  std::shared_ptr<OnSellAllEquipmentSuccessSignal> onSellAllEquipmentSuccessSignal;
};

class ShowSellAllEquipmentPopupCmd final : public ShowPopupCmd<SellAllEquipmentPopup> {
 public:
  ShowSellAllEquipmentPopupCmd();
};
