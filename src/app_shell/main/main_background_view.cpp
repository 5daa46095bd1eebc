#include "app_shell/main/main_background_view.h"

#include "engine/scene/field_list.h"
#include "foundation/dlog.h"
#include "foundation/scene/misc_extension.h"
#include "game_data/equipment/equipment_collect_data.h"
#include "game_data/equipment/weapon_visual.h"
#include "interface/layout/asset_paths.h"
#include "meta_screens/hero_display/model_preview.h"

void MainBackgroundView::Inject(Engine::Injector& inject) {
  inject(mainCharacterData);
  inject(configManager);
  inject(sceneLoader);
}

void MainBackgroundView::Fields(Engine::FieldList& fields) {
  fields.Part("Texture", Texture);
  fields.Part("modelContainer", modelContainer);
  fields.Part("btn_model", btn_model);
}

void MainBackgroundView::OnCreated() {
  View::OnCreated();
  btn_model->click.Subscribe([this] {
    if (model) model->Require<ModelPreview>().OnClick();
  });
  btn_model->drag.Subscribe([this](const glm::vec2& delta) {
    if (model) model->Require<ModelPreview>().OnDrag(delta);
  });
}

void MainBackgroundView::Show(UIContext context) {
  Object().SetActive(true);
  if (curContext != context) ShowPicture(context);
  MiscExtension::WaitUntilFinshRegister(*this, [this] { UpdateData(); });
}

void MainBackgroundView::ShowPicture(UIContext context) {
  const std::string name = context == UIContext::Inventory ? "bg_inventory" : "bg_main";
  const auto picture = Engine::Resources::Current().Load<Engine::Atlas>("Textures/BG/" + name);
  if (picture == nullptr) return;
  Texture->atlas = picture;
  Texture->spriteName = name;
  curContext = context;
}

void MainBackgroundView::UpdateData() {
  const Engine::Ref<MainBackgroundView> self = this;
  PrefabUtils::LoadPrefabAsync(
      "Characters/Group_1/1/1_1",
      [loader = sceneLoader, before = 0.0f](float fraction) mutable {
        loader->AddAssetsProgress(fraction - before);
        before = fraction;
      },
      [self](const PrefabUtils::Prefab& prefab) {
        if (self) self->PlaceModel(prefab);
      });
}

void MainBackgroundView::PlaceModel(const PrefabUtils::Prefab& prefab) {
  // Only now: another may have been placed while this one was loading.
  if (model) Engine::DestroyImmediate(*model);
  if (prefab != nullptr) {
    model = PrefabUtils::InstantiatePrefab(*modelContainer, prefab);
    model->Add<ModelPreview>();
    Utils::ReplaceEquipment(*model, *mainCharacterData, *configManager);
  } else {
    // The menu is of use without him.
    DLog::LogError("The hero's model is missing");
  }
  sceneLoader->FinishLoadingScene();
}

void MainBackgroundMediator::Inject(Engine::Injector& inject) {
  inject(onEquipEquipmentSignal);
  inject(onUnequipEquipmentSignal);
}

void MainBackgroundMediator::OnRegister() {
  const auto refresh = [this](const std::shared_ptr<EquipmentCollectData>& item) {
    if (item->EquipmentConfigId().equipmentType == EquipmentType::Weapon) view->UpdateData();
  };
  Listen(onEquipEquipmentSignal, refresh);
  Listen(onUnequipEquipmentSignal, refresh);
}

ShowMainBackgroundViewCmd::ShowMainBackgroundViewCmd()
    : AbsShowPopupCmd(AssetPaths::MAIN_BACKGROUND_VIEW, CameraGroup::None) {}

void ShowMainBackgroundViewCmd::Inject(Engine::Injector& inject) {
  AbsShowPopupCmd::Inject(inject);
  inject(uiContext);
}
