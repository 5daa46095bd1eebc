/*
 * Keeps the texts of one language in a map: a language is loaded whole from a JSON resource, and
 * terms are then looked up without touching the resource again.
 */
#include "engine/localization/localization.h"

#include "engine/json/json.h"
#include "engine/resources/resources.h"

namespace Engine {

void Localization::SetLanguage(const std::string& language) {
  const std::shared_ptr<TextAsset> file = Resources::Current().Require<TextAsset>("Localization/" + language);
  try {
    // Assigned only once everything is read, so a failure leaves the former map as it was.
    texts = ReadJson<decltype(texts)>(file->text);
  } catch (const JsonException& failure) {
    throw FormatException(fmt::format("The texts of '{}' are broken: {}", language, failure.Message()));
  }
}

std::optional<std::string> Localization::Find(const std::string& term) const {
  const auto found = texts.find(term);
  return found == texts.end() ? std::nullopt : std::optional(found->second);
}

}  // namespace Engine
