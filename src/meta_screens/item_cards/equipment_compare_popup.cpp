/*
 * Keeps the two items and their hero in one parameter and draws both cards from it. New items are
 * merged in, a closed card or a signal empties a side, and UpdateData then brings the cards into
 * line or hides the popup when both sides are empty. The mediator turns the signals about
 * equipment into calls of the popup.
 */
#include "meta_screens/item_cards/equipment_compare_popup.h"

#include "engine/scene/field_list.h"
#include "foundation/loading/prefab_utils.h"
#include "interface/layout/asset_paths.h"

namespace {

void ShowOrHide(EquipmentInfoContainer& card, const std::shared_ptr<EquipmentCollectData>& item,
                const std::shared_ptr<MainCharacterData>& hero, EquipmentStatCompare statCompare) {
  // Hide raises no onClose, so hiding a card from here doesn't lead back to RemoveLeft or
  // RemoveRight.
  if (item == nullptr) return card.Hide();
  card.Show(item, hero, std::move(statCompare));
}

}  // namespace

void EquipmentCompareParameter::Merge(const EquipmentCompareParameter& newParameter) {
  // Compares the pointers, not what the heroes are like. After a reset there is no hero, so the
  // first parameter with one is taken whole.
  if (newParameter.MainCharacterData != MainCharacterData) {
    *this = newParameter;
    return;
  }
  // With A and B in sight, a parameter of the same hero that has only C on the right leaves A and
  // C. Null means "no change" here, so Merge can't empty a side.
  if (newParameter.LeftData != nullptr) LeftData = newParameter.LeftData;
  if (newParameter.RightData != nullptr) RightData = newParameter.RightData;
}

void EquipmentComparePopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(configManager);
}

void EquipmentComparePopup::Fields(Engine::FieldList& fields) {
  fields.Part("leftContainer", leftContainer);
  fields.Part("rightContainer", rightContainer);
}

void EquipmentComparePopup::OnCreated() {
  AbsPopup::OnCreated();
  const auto makeCard = [](const Engine::Ref<Engine::SceneObject>& container) {
    Engine::SceneObject& card =
        PrefabUtils::InstantiatePrefab(*container, AssetPaths::EQUIPMENT_INFO_CONTAINER);
    auto& widget = card.Require<Engine::Widget>();
    widget.anchorTarget = container;
    widget.anchors = Engine::Anchors::Covering();
    return Engine::Ref(card.Require<EquipmentInfoContainer>());
  };
  leftInfo = makeCard(leftContainer);
  rightInfo = makeCard(rightContainer);
  // The card has hidden itself by then; what is left is to forget its item and to compare the
  // other one anew.
  leftInfo->onClose.Subscribe([this] { RemoveLeft(); });
  rightInfo->onClose.Subscribe([this] { RemoveRight(); });
}

void EquipmentComparePopup::OnDisabled() {
  AbsPopup::OnDisabled();
  // Without this, the next item shown for the same hero would join the ones from last time.
  shown = {};
}

void EquipmentComparePopup::OnShowPopup(const std::shared_ptr<EquipmentCompareParameter>& parameter) {
  shown.Merge(*parameter);
  UpdateData();
}

void EquipmentComparePopup::RemoveLeft() {
  shown.LeftData = nullptr;
  UpdateData();
}

void EquipmentComparePopup::RemoveRight() {
  shown.RightData = nullptr;
  UpdateData();
}

void EquipmentComparePopup::UpdateData() {
  // These are references to the members, not copies.
  const auto& [left, right, hero] = std::tie(shown.LeftData, shown.RightData, shown.MainCharacterData);
  if (left == nullptr && right == nullptr) return Hide();
  ShowOrHide(*leftInfo, left, hero, {});
  // Only the right card gets differences; the left one is shown with an empty comparison. Either
  // pointer may be null here, but not both.
  ShowOrHide(*rightInfo, right, hero, EquipmentUtils::StatComparer(right.get(), left.get(), *configManager));
}

void EquipmentComparerPopupMediator::Inject(Engine::Injector& inject) {
  inject(onEquipEquipmentSignal);
  inject(onUnequipEquipmentSignal);
  inject(onEnhanceEquipmentSignal);
  inject(onSellEquipmentSignal);
  inject(onAutoEquipEquipmentSignal);
  inject(onSellAllEquipmentSuccessSignal);
}

void EquipmentComparerPopupMediator::OnRegister() {
  // What the signals carry isn't looked at; the side decides. Taking off empties the left, selling
  // empties the right, and enhancing keeps both items but works out the differences again.
  Listen(onEquipEquipmentSignal, [this](const auto&) { view->OnEquipEquipment(); });
  Listen(onUnequipEquipmentSignal, [this](const auto&) { view->OnUnequipEquipment(); });
  Listen(onEnhanceEquipmentSignal, [this](const auto&) { view->OnEnhanceEquipment(); });
  Listen(onSellEquipmentSignal, [this](const auto&) { view->OnSellEquipment(); });
  Listen(onAutoEquipEquipmentSignal, [this] { view->Hide(); });
  Listen(onSellAllEquipmentSuccessSignal, [this] { view->Hide(); });  // its item may be gone
}

ShowEquipmentComparePopupCmd::ShowEquipmentComparePopupCmd()
    : ShowPopupCmd(AssetPaths::EQUIPMENT_COMPARE_POPUP) {}
