#pragma once

#include <memory>

#include "engine/context/signal.h"
#include "interface/popups/abs_show_popup_parameter.h"

class EquipmentCollectData;
class MainCharacterData;

// Items of a hero to look at side by side: one that he wears on the left, one of his inventory on the right.
// Either may be none.
class EquipmentCompareParameter final : public AbsShowPopupParameter {
 public:
  EquipmentCompareParameter() = default;  // nobody's
  EquipmentCompareParameter(std::shared_ptr<EquipmentCollectData> left,
                            std::shared_ptr<EquipmentCollectData> right,
                            std::shared_ptr<::MainCharacterData> hero)
      : LeftData(std::move(left)), RightData(std::move(right)), MainCharacterData(std::move(hero)) {}

  // Takes the other's items in place of its own, where it has some. What another hero has is taken as it is.
  void Merge(const EquipmentCompareParameter& newParameter);

  std::shared_ptr<EquipmentCollectData> LeftData;
  std::shared_ptr<EquipmentCollectData> RightData;
  std::shared_ptr<::MainCharacterData> MainCharacterData;
};

// While the popup is shown, a further item joins the one that is there.
class ShowEquipmentComparePopupSignal : public Engine::Signal<EquipmentCompareParameter> {};
