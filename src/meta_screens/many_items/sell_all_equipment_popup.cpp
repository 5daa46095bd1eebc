/*
 * Turns ticked boxes into a list of items, shows their number and price, and sells them after a
 * question. OnCreated builds the boxes; each showing clears them and then clicks those that the
 * stored preset names. A click reaches ticked through the box's event, and each change there
 * rebuilds list and currentPrice from the inventory. Sell quotes these two in its question, and
 * SellList sends off the list when the player agrees.
 */
#include "meta_screens/many_items/sell_all_equipment_popup.h"

#include "engine/json/json.h"
#include "engine/scene/field_list.h"
#include "foundation/collections/collection_extension.h"
#include "foundation/dlog.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/text/integer_extension.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/collect_data_rules.h"
#include "game_data/equipment/equipment_display.h"
#include "game_data/equipment/equipment_values.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/settings/settings_store.h"
#include "interface/layout/asset_paths.h"
#include "interface/popups/show_confirm_popup_signal.h"
#include "interface/texts/format_text.h"
#include "interface/texts/hud_config.h"
#include "interface/texts/localization_text.h"

void SellAllEquipmentPopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(mainCharacterData);
  inject(configManager);
  inject(sellAllEquipmentSignal);
  inject(showConfirmPopupSignal);
}

void SellAllEquipmentPopup::Fields(Engine::FieldList& fields) {
  fields.Part("lb_count", lb_count);
  fields.Part("lb_price", lb_price);
  fields.Part("table_category", table_category);
  fields.Part("table_rarity", table_rarity);
  fields.Part("btn_close", btn_close);
  fields.Part("btn_sell", btn_sell);
  fields.Part("btn_mask", btn_mask);
}

void SellAllEquipmentPopup::OnCreated() {
  AbsPopup::OnCreated();
  using enum Rarity;
  for (const Rarity rarity : {Ultimate, Legendary, Rare, Magic, Uncommon, Common}) AddRarityBox(rarity);
  // After the loop, so that one layout takes in all six boxes.
  table_rarity->Reposition();
  using enum EquipmentCombinedType;
  for (const EquipmentCombinedType category : {Weapon, Armor, Accessory}) AddCategoryBox(category);
  table_category->Reposition();

  btn_close->click.Subscribe([this] { Hide(); });
  btn_mask->click.Subscribe([this] { Hide(); });
  btn_sell->click.Subscribe([this] { Sell(); });
}

void SellAllEquipmentPopup::OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) {
  // Has to come first: the preset is applied by clicks, and a click on a box still ticked from the
  // last showing would untick it.
  Clear();
  InitDefaultWhenShow(GetSellAllPreset());
}

SellAllPreset SellAllEquipmentPopup::GetSellAllPreset() {
  const std::string stored = SettingsStore::GetString(PRESET_KEY, "");
  if (!stored.empty()) {
    try {
      return Engine::ReadJson<SellAllPreset>(stored);
    } catch (...) {
      // Logged but not passed on, so a preset that can't be read falls through to the default
      // below and the popup still opens.
      DLog::LogException(std::current_exception());
    }
  }
  // Also reached when the stored text is empty. One box in each table then starts ticked.
  return {{EquipmentCombinedType::Weapon}, {Rarity::Common}};
}

void SellAllEquipmentPopup::InitDefaultWhenShow(const SellAllPreset& preset) {
  for (const auto& box : categoryBoxs) {
    // A click and not just a sprite change, because only the box's event fills ticked. Each click
    // also rebuilds the list: a preset of one type and one rarity makes two rebuilds, after the
    // one in Clear. A preset value that has no box is passed over.
    if (ArrayExtension::Contains(preset.combinedTypes, box->Value())) box->ClickObject();
  }
  for (const auto& box : rarityBoxs) {
    if (ArrayExtension::Contains(preset.Rarities, box->Value())) box->ClickObject();
  }
}

void SellAllEquipmentPopup::Clear() {
  // Emptied by hand, since the boxes' own Clear tells nobody. The update comes at the end, so that
  // count and price don't keep what the last showing left.
  ticked = {};
  for (const auto& box : rarityBoxs) box->Clear();
  for (const auto& box : categoryBoxs) box->Clear();
  UpdateListEquipmentCanSell();
}

// ---- the boxes ----

void SellAllEquipmentPopup::AddRarityBox(Rarity rarity) {
  auto& box =
      PrefabUtils::InstantiatePrefab(table_rarity->Object(), AssetPaths::SELL_ALL_EQUIPMENT_RARITY_BOX)
          .Require<SellAllEquipmentRarityBox>();
  // InitDefaultWhenShow finds boxes by Value(), so without this all of them would answer with the
  // same zero value.
  box.Init(rarity);
  box.onTickBox.Subscribe([this](Rarity chosen) { TickBoxRariry(chosen); });
  box.onUnTickBox.Subscribe([this](Rarity chosen) { UnTickBoxRarity(chosen); });
  rarityBoxs.emplace_back(box);
}

void SellAllEquipmentPopup::AddCategoryBox(EquipmentCombinedType category) {
  auto& box =
      PrefabUtils::InstantiatePrefab(table_category->Object(), AssetPaths::SELL_ALL_EQUIPMENT_CATEGORY_BOX)
          .Require<SellAllEquipmentCategoryBox>();
  // As with the rarities, the kind must be set before the preset is compared with it.
  box.Init(category);
  box.onTickBox.Subscribe([this](EquipmentCombinedType chosen) { TickBoxCategory(chosen); });
  box.onUnTickBox.Subscribe([this](EquipmentCombinedType chosen) { UnTickBoxCategory(chosen); });
  categoryBoxs.emplace_back(box);
}

void SellAllEquipmentPopup::TickBoxRariry(Rarity rarity) {
  ticked.Rarities.push_back(rarity);
  UpdateListEquipmentCanSell();
}

void SellAllEquipmentPopup::UnTickBoxRarity(Rarity rarity) {
  // Removes by value and keeps the others in their order. If the rarity isn't there, nothing
  // changes.
  std::erase(ticked.Rarities, rarity);
  UpdateListEquipmentCanSell();
}

void SellAllEquipmentPopup::TickBoxCategory(EquipmentCombinedType category) {
  ticked.combinedTypes.push_back(category);
  UpdateListEquipmentCanSell();
}

void SellAllEquipmentPopup::UnTickBoxCategory(EquipmentCombinedType category) {
  std::erase(ticked.combinedTypes, category);
  UpdateListEquipmentCanSell();
}

// ---- what they choose ----

void SellAllEquipmentPopup::UpdateListEquipmentCanSell() {
  // Made anew on each call, so it works with the ticks and the inventory as they are now.
  const GetAllEquipmentCanSellRule isChosen(*mainCharacterData, ticked.combinedTypes, ticked.Rarities);
  // List and price start from nothing together, because the question in Sell quotes both and they
  // must speak of the same items.
  list.clear();
  currentPrice = 0;
  for (const auto& chosen : mainCharacterData->InventoryData().GetListEquipment(
           EquipmentCollectDataComparer(*configManager), isChosen)) {
    // This cast isn't checked at run time, so the rule may let through nothing but
    // EquipmentCollectData.
    list.push_back(std::static_pointer_cast<EquipmentCollectData>(chosen));
    // list.back() is the item pushed just above. Items at 100, 250 and 50 take currentPrice to
    // 100, then 350, then 400.
    currentPrice =
        IntegerExtension::Add(currentPrice, EquipmentUtils::GetSellPrice(*list.back(), *configManager));
  }
  UpdateTextCount(list.size());
  lb_price->text = IntegerExtension::ToNumberQuantityFormat(currentPrice);
}

void SellAllEquipmentPopup::UpdateTextCount(std::size_t count) {
  lb_count->text = FormatText(LocalizationText::SELL_ALL_TOTAL_OF_UNITS(), count);
}

// ---- selling ----

void SellAllEquipmentPopup::Sell() {
  // Number, price and rarity are written into the text here, from the last rebuild of the list.
  const std::string question =
      FormatText(LocalizationText::DO_YOU_WANT_SELL_LIST_EQUIPMENT(), list.size(),
                 IntegerExtension::ToNumberQuantityFormat(currentPrice), HighestRarity());
  // The empty action belongs to CANCEL, the one after it to SELL.
  showConfirmPopupSignal->Dispatch({question, LocalizationText::CANCEL(), LocalizationText::SELL(), [] {},
                                    [self = Engine::Ref<SellAllEquipmentPopup>(*this)] {
                                      // The answer comes later, when the popup may be gone, so the
                                      // reference is tested before it is used. A bare this
                                      // couldn't be tested.
                                      if (self) self->SellList();
                                    }});
}

// In its colour.
std::string SellAllEquipmentPopup::HighestRarity() const {
  // The start value is also the answer for an empty list. std::max compares the enum's values, so
  // Rarity must rise from the commonest to the rarest for this to find the right one.
  Rarity highest = Rarity::Common;
  for (const auto& item : list) highest = std::max(highest, item->EquipmentConfigId().rarity);
  const HUDTextInfo* const style = EquipmentUtils::GetHudConfigForRarity(highest);
  // Without a style the question gets an empty text in this place.
  if (style == nullptr) return "";
  return Engine::InColor(style->color, EquipmentUtils::ShowLbRarity(highest));
}

void SellAllEquipmentPopup::SellList() const {
  sellAllEquipmentSignal->Dispatch(list);
  // The ticks are stored here and nowhere else, so whoever changes the boxes and closes without
  // selling finds the old preset next time. It is the choice that is kept, not the items.
  SettingsStore::SetString(PRESET_KEY, Engine::WriteJson(ticked, Engine::JsonFormat::Save));
}

void SellAllEquipmentPopupMediator::OnRegister() {
  // SellList doesn't hide the popup itself; it stays until the sale is reported as done.
  Listen(onSellAllEquipmentSuccessSignal, [this] { view->Hide(); });
}

ShowSellAllEquipmentPopupCmd::ShowSellAllEquipmentPopupCmd()
    : ShowPopupCmd(AssetPaths::SELL_ALL_EQUIPMENT_POPUP, CameraGroup::UI_2) {}
