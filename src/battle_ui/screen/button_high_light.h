#pragma once

#include <string_view>

#include "engine/ui/pictures/label.h"

// Sets a menu's button apart from the others.
class ButtonHighLight final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ButtonHighLight";

  void SetHighLight(bool highLight);

  void Fields(Engine::FieldList& fields) override;
  void OnEnabled() override { SetHighLight(isHighlight); }

 private:
  Engine::Ref<Engine::Label> lb_text;
  Engine::Ref<Engine::SceneObject> wg_highlight;  // shown while it is highlighted
  bool isHighlight = false;
};
