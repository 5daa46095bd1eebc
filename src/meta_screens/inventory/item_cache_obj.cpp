/*
 * Fills the widgets from the layout by name and destroys those that are left.
 */
#include "meta_screens/inventory/item_cache_obj.h"

#include "engine/scene/field_list.h"

void ItemCacheObj::Fields(Engine::FieldList& fields) {
  // In the order of PropertyKey, whose values are the indices: LbGrade is 2, and so is "lb_grade".
  constexpr std::array NAMES{"lb_name", "lb_enhance", "lb_grade", "lb_quantity", "lb_rarity",
                             "sp_icon", "sp_bg",      "sp_arrow", "sp_bgName",   "sp_boder"};
  static_assert(NAMES.size() == std::tuple_size_v<decltype(widgets)>);
  for (std::size_t i = 0; i < NAMES.size(); ++i) fields.Part(NAMES[i], widgets[i]);
}

void ItemCacheObj::DestroyRest() {
  for (const auto& widget : widgets) {
    // Take leaves null in its slot, which keeps a taken widget from being destroyed.
    if (widget) Engine::Destroy(widget->Object());
  }
}
