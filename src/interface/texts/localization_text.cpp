/*
 * Looks a key up in the current localization; on a miss the caller's flag decides between an empty
 * string and the key.
 */
#include "interface/texts/localization_text.h"

#include "engine/localization/localization.h"
#include "foundation/dlog.h"

std::string LocalizationText::GetString(const std::string& localizeKey, bool returnKeyIfEmpty) {
  const auto& localization = Engine::Localization::Current();
  if (const auto text = localization.Find(localizeKey)) return *text;
  if (!returnKeyIfEmpty) return "";
  // While no language is set, a miss goes unlogged.
  if (localization.HasLanguage()) DLog::LogError(fmt::format("There is no text for '{}'", localizeKey));
  return localizeKey;
}
