/*
 * Fills a label from its key once, on creation, so a later change of language leaves the text
 * alone.
 */
#include "interface/texts/localized_label.h"

#include "engine/scene/field_list.h"
#include "engine/ui/pictures/label.h"
#include "interface/texts/localization_text.h"

void LocalizedLabel::Fields(Engine::FieldList& fields) { fields("key", key); }

void LocalizedLabel::OnCreated() {
  Object().Require<Engine::Label>().text = LocalizationText::GetString(key, true);
}
