#pragma once

#include <optional>
#include <string>
#include <unordered_map>

#include "engine/core/application_part.h"

namespace Engine {

// The texts of one language, by term. They come from the resource "Localization/<language>", an object of
// term and text pairs.
class Localization : public ApplicationPart<Localization> {
 public:
  // Until the first call no term has a text. Fails when the language is missing or broken; the one before
  // stays.
  void SetLanguage(const std::string& language);
  bool HasLanguage() const { return !texts.empty(); }

  // A text may be empty: that is another answer than none.
  std::optional<std::string> Find(const std::string& term) const;

 private:
  std::unordered_map<std::string, std::string> texts;
};

}  // namespace Engine
