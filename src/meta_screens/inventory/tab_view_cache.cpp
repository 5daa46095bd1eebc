/*
 * Ties the tab's two looks to named parts of its layout.
 */
#include "meta_screens/inventory/tab_view_cache.h"

#include "engine/scene/field_list.h"

void TabViewCache::Fields(Engine::FieldList& fields) {
  fields.Part("wg_active", wg_active);
  fields.Part("wg_deactive", wg_deactive);
}
