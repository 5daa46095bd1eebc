/*
 * Shows a stretch of a sprite between two parts of its length, and switches it off when they're
 * equal.
 */
#include "battle_ui/health/progress_bar_two_color.h"

#include "engine/scene/field_list.h"

void ProgressBarTwoColor::Fields(Engine::FieldList& fields) {
  fields.Part("firstMg", firstMg);
  fields.Part("secondMg", secondMg);
}

void ProgressBarTwoColor::Show(Engine::Sprite& sprite, float from, float to) {
  sprite.SwitchOn(from != to);
  sprite.ShowPart(from, to);
}
