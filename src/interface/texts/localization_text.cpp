#include "interface/texts/localization_text.h"

#include "engine/localization/localization.h"

std::string LocalizationText::GetString(const std::string& localizeKey, bool returnKeyIfEmpty) {
  return Engine::Localization::Current().Find(localizeKey).value_or(returnKeyIfEmpty ? localizeKey : "");
}
