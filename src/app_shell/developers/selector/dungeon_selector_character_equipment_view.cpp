/*
 * Shows the chosen equipment with one view per slot and turns clicks into requests. Putting on and
 * taking off are just raised as events for a listener to carry out, while enhancing changes the
 * shared item at once and then raises the event. Show has to come before the plus button or an
 * item is clicked, as those handlers read the cache it stores.
 */
#include "app_shell/developers/selector/dungeon_selector_character_equipment_view.h"

#include "app_shell/developers/selector/dungeon_selector_generate_equipment_popup.h"
#include "engine/scene/field_list.h"
#include "foundation/loading/prefab_utils.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_values.h"
#include "game_data/profile/main_character_data.h"
#include "interface/layout/asset_paths.h"
#include "meta_screens/equipment/equipment_view.h"
#include "meta_screens/item_cards/equipment_info_popup.h"

void DungeonSelectorCharacterEquipmentView::Inject(Engine::Injector& inject) {
  inject(showGenerateEquipmentPopupSignal);
  inject(showEquipmentInfoPopupSignal);
  inject(configManager);
  inject(injectionBinder);
}

void DungeonSelectorCharacterEquipmentView::Fields(Engine::FieldList& fields) {
  fields.Part("table_equipment", table_equipment);
}

void DungeonSelectorCharacterEquipmentView::OnCreated() {
  View::OnCreated();
  // The views are added in the order of EquipmentTypes, and Show relies on it to find the type of
  // a view by its index.
  for (const EquipmentType slot : EquipmentUtils::EquipmentTypes()) AddSlot(slot);
  table_equipment->Reposition();
}

void DungeonSelectorCharacterEquipmentView::AddSlot(EquipmentType slot) {
  const Engine::SceneObject& place =
      PrefabUtils::InstantiatePrefab(table_equipment->Object(), "UIPrefabs/DungeonSelector/SlotView");
  const auto buttonNamed = [&](const char* name) -> Engine::Button& {
    return place.FindChild(name)->Require<Engine::Button>();
  };
  // The slot is captured by value, so each button keeps its own after this method has returned.
  buttonNamed("btn_plus").click.Subscribe([this, slot] { GenerateEquipment(slot); });
  buttonNamed("btn_minus").click.Subscribe([this, slot] { unEquipment.Raise(slot); });
  auto& view = place.Require<EquipmentView>();
  view.onClick.Subscribe([this, slot](EquipmentView&) { OnClickEquipment(slot); });
  equipmentViews.emplace_back(view);
}

void DungeonSelectorCharacterEquipmentView::Show(std::shared_ptr<DungeonSelectorCacheData> cache) {
  // The cache is shared, not copied, so the handlers see later changes to it. The views don't:
  // they need another Show.
  dungeonSelectorCacheData = std::move(cache);
  for (std::size_t i = 0; i < equipmentViews.size(); ++i) {
    const EquipmentType slot = EquipmentUtils::EquipmentTypes().at(i);
    if (const auto item = dungeonSelectorCacheData->GetEquipment(slot)) {
      equipmentViews[i]->Show(*item, dungeonSelectorCacheData->CharacterId());
    } else {
      // Covers slots that were never filled as well as emptied ones, since GetEquipment gives null
      // for both.
      equipmentViews[i]->ShowEmpty(slot);
    }
  }
}

void DungeonSelectorCharacterEquipmentView::GenerateEquipment(EquipmentType slot) {
  // The callback is handed to a popup and may be called when this view is gone, so it checks a Ref
  // first. It doesn't touch the cache; that is left to whoever listens.
  const auto equip = [self = Engine::Ref(*this)](const EquipmentConfigId& item) {
    if (self) self->onCHangeEquipment.Raise(std::make_shared<EquipmentCollectData>(item, 1));
  };
  showGenerateEquipmentPopupSignal->Dispatch({slot, dungeonSelectorCacheData->CharacterId(), equip});
}

void DungeonSelectorCharacterEquipmentView::OnClickEquipment(EquipmentType slot) {
  // A click on an empty slot does nothing.
  if (auto item = dungeonSelectorCacheData->GetEquipment(slot)) ShowInfo(std::move(item));
}

// The card's own buttons are for the player's items.
void DungeonSelectorCharacterEquipmentView::ShowInfo(std::shared_ptr<EquipmentCollectData> item) {
  // Kept as a member because the button's handler is made once and has to enhance the item that
  // was shown last, not the first one.
  shownItem = std::move(item);
  // The popup is given a character along with the item, so one is built from the cache for each
  // showing.
  showEquipmentInfoPopupSignal->Dispatch(
      {shownItem, dungeonSelectorCacheData->GenerateMainCharacter(*configManager)});
  // Looked up after the dispatch, as the popup has to be there before its buttons can be reached.
  Engine::SceneObject& ownButtons =
      (*injectionBinder->Get<Engine::Ref<EquipmentInfoPopup>>())->EquipmentInfoContainer().Buttons();
  ownButtons.SetActive(false);
  // Made on the first showing and reused as long as it exists.
  if (!button) {
    Engine::SceneObject& made =
        PrefabUtils::InstantiatePrefab(*ownButtons.Parent(), AssetPaths::BUTTON_WITH_LABEl);
    // Takes the height of the hidden buttons, at x 0 under the same parent.
    made.transform.SetLocalPosition({0, ownButtons.transform.LocalPosition().y, 0});
    made.FindChild("label")->Require<Engine::Label>().text = "ENHANCE";
    button = made.Require<Engine::Button>();
    button->click.Subscribe([self = Engine::Ref(*this)] {
      if (self) self->EnhanceEquipment();
    });
  }
  // Set both ways on each call, since a reused button may have been hidden for a fully enhanced
  // item before.
  button->Object().SetActive(!EquipmentUtils::IsMaxEnhanceLevel(*shownItem, *configManager));
}

void DungeonSelectorCharacterEquipmentView::EnhanceEquipment() {
  // Checked again at the click, so the level can't be raised past the maximum whatever state the
  // button is in.
  if (EquipmentUtils::IsMaxEnhanceLevel(*shownItem, *configManager)) return;
  // This is the same object that the cache holds, so its level has risen before the listeners are
  // told.
  shownItem->IncreaseEnhanceLevel();
  onCHangeEquipment.Raise(shownItem);
  // Shows the card again with the new level and hides the button once the maximum is reached. The
  // pointer is passed as a copy, so ShowInfo can store it into shownItem again.
  ShowInfo(shownItem);
}
