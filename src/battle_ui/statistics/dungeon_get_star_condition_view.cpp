/*
 * Shows one star rule as its description and a star, both of which follow isComplete.
 */
#include "battle_ui/statistics/dungeon_get_star_condition_view.h"

#include "engine/scene/field_list.h"
#include "interface/layout/sprite_names.h"

void DungeonGetStarConditionView::Fields(Engine::FieldList& fields) {
  fields.Part("sp_star", sp_star);
  fields.Part("lb_desc", lb_desc);
  // The two colours are fields, so a template can replace the defaults of the header.
  fields("colorUnComplete", colorUnComplete);
  fields("colorComplete", colorComplete);
}

void DungeonGetStarConditionView::Show(const DungeonGetStarRule& rule) {
  lb_desc->text = rule.description;
  lb_desc->color = rule.isComplete ? colorComplete : colorUnComplete;
  sp_star->spriteName = rule.isComplete ? SpriteNames::ICON_STAR : SpriteNames::ICON_STAR_DARK;
}
