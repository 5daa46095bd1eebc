/*
 * Shows the backdrop of the menu or the inventory with the character's model on it. Show swaps the
 * surroundings and then loads the model, whose progress moves the loading bar; placing it ends the
 * loading. The mediator reloads the model when the equipment changes.
 */
#include "app_shell/main/main_background_view.h"

#include "engine/scene/field_list.h"
#include "foundation/loading/atlases.h"
#include "foundation/scene/misc_extension.h"
#include "game_data/equipment/equipment_collect_data.h"
#include "interface/layout/asset_paths.h"

void MainBackgroundView::Inject(Engine::Injector& inject) {
  inject(mainCharacterData);
  inject(configManager);
  inject(sceneLoader);
}

void MainBackgroundView::Fields(Engine::FieldList& fields) {
  fields.Part("Texture", Texture);
  fields.Part("placeInMenu", placeInMenu);
  fields.Part("placeInInventory", placeInInventory);
  fields.Part("stage", stage);
}

void MainBackgroundView::Show(UIContext context) {
  Object().SetActive(true);
  if (curContext != context) ShowSurroundings(context);
  // UpdateData uses injected fields, so it waits for the registration.
  MiscExtension::WaitUntilFinshRegister(*this, [this] { UpdateData(); });
}

void MainBackgroundView::ShowSurroundings(UIContext context) {
  const bool isInventory = context == UIContext::Inventory;
  // On failure curContext keeps its old value, so the next Show tries again.
  if (!Utils::ShowBackground(*Texture, isInventory ? "bg_inventory" : "bg_main")) return;
  stage->Object().SetParent((isInventory ? placeInInventory : placeInMenu).Get(),
                            Engine::Place::KeepInParent);
  curContext = context;
}

void MainBackgroundView::UpdateData() {
  // The view may be destroyed before the prefab arrives; the reference then tests false and the
  // model isn't placed.
  const Engine::Ref<MainBackgroundView> self = this;
  PrefabUtils::LoadPrefabAsync(
      "Characters/Group_1/1/1_1",
      [loader = sceneLoader, before = 0.0f](float fraction) mutable {
        // The callback gets the total so far, but the loader wants the growth: 0.25 and then 0.75
        // are passed on as 0.25 and 0.5.
        loader->AddAssetsProgress(fraction - before);
        before = fraction;
      },
      [self](const PrefabUtils::Prefab& prefab) {
        if (self) self->PlaceModel(prefab);
      });
}

void MainBackgroundView::PlaceModel(const PrefabUtils::Prefab& prefab) {
  // The menu is of use without him.
  stage->Place(prefab, *mainCharacterData, *configManager);
  // Also reached by a reload after an equipment change. With no scene change under way, the loader
  // finishes at once.
  sceneLoader->FinishLoadingScene();
}

void MainBackgroundMediator::Inject(Engine::Injector& inject) {
  inject(onEquipEquipmentSignal);
  inject(onUnequipEquipmentSignal);
  inject(onAutoEquipEquipmentSignal);
}

void MainBackgroundMediator::OnRegister() {
  const auto refresh = [this](const std::shared_ptr<EquipmentCollectData>& item) {
    // Other kinds of equipment don't cause a reload.
    if (item->EquipmentConfigId().equipmentType == EquipmentType::Weapon) view->UpdateData();
  };
  Listen(onEquipEquipmentSignal, refresh);
  Listen(onUnequipEquipmentSignal, refresh);
  // This listener gets no item to check, so it reloads regardless.
  Listen(onAutoEquipEquipmentSignal, [this] { view->UpdateData(); });
}

ShowMainBackgroundViewCmd::ShowMainBackgroundViewCmd()
    : AbsShowPopupCmd(AssetPaths::MAIN_BACKGROUND_VIEW, CameraGroup::None) {}

void ShowMainBackgroundViewCmd::Inject(Engine::Injector& inject) {
  // The override replaces the base's version, whose fields still have to be filled.
  AbsShowPopupCmd::Inject(inject);
  inject(uiContext);
}
