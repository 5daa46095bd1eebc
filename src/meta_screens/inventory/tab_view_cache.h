#pragma once

#include "engine/scene/scene_object.h"

// What a tab, which is a toggle, looks like.
class TabViewCache final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "Inventory.TabViewCache";

  Engine::Ref<Engine::SceneObject> wg_active;    // shown while the tab is selected
  Engine::Ref<Engine::SceneObject> wg_deactive;  // and while it isn't

  void Fields(Engine::FieldList& fields) override;
};
