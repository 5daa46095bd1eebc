/*
 * A popup that writes a boss's name into a label and plays an alpha tween after a delay.
 */
#pragma once

#include "engine/ui/motion/tween.h"
#include "engine/ui/pictures/label.h"
#include "interface/popups/abs_popup.h"

class BossNamePopup final : public AbsPopup {
 public:
  static constexpr std::string_view TypeName = "BossNamePopup";

  // Lets the name appear after so many seconds.
  void Show(const std::string& name, float delay);

  bool EnableBack() const override { return false; }

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  // Rewound by each Show, so the popup can be used again.
  Engine::Ref<Engine::AlphaTween> container;
  Engine::Ref<Engine::Label> lb_name;
};
