/*
 * Puts the localized text of its key into the label on the same object, once, at creation.
 */
#include "app_shell/ui/localized_label.h"

#include "app_shell/ui/localization_text.h"
#include "engine/scene/field_list.h"
#include "engine/ui/label.h"

void LocalizedLabel::Fields(Engine::FieldList& fields) { fields("key", key); }

void LocalizedLabel::OnCreated() {
  Object().Require<Engine::Label>().text = LocalizationText::GetString(key, true);
}
