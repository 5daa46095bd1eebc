#pragma once

#include <array>

#include "engine/ui/widget.h"

// What a widget of an item's cell is for.
enum class PropertyKey {
  LbName,
  LbEnhance,
  LbGrade,
  LbQuantity,
  LbRarity,
  SpIcon,
  SpBgRarity,
  SpArrow,
  SpBgNameRarity,
  SpBorderRarity
};

// All widgets that a cell can have. The layout is the same for every kind of cell: each takes the widgets
// that it shows, and the rest goes.
class ItemCacheObj final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "Inventory.ItemCacheObj";

  template <class W>
  Engine::Ref<W> Take(PropertyKey key) {
    Engine::Ref<Engine::Widget>& widget = widgets.at(static_cast<std::size_t>(key));
    return std::exchange(widget, nullptr)->Object().Require<W>();
  }
  void DestroyRest();

  void Fields(Engine::FieldList& fields) override;

 private:
  std::array<Engine::Ref<Engine::Widget>, 10> widgets;  // by their keys
};
