/*
 * Small helpers that ask the engine's current services for the data folder, the screen and
 * localized texts, and that convert between text and ASCII bytes.
 */
#include "foundation/utils.h"

#include "engine/core/utf8.h"
#include "engine/localization/localization.h"
#include "engine/storage/data_folder.h"
#include "engine/ui/screen.h"

namespace Utils {
namespace {

char Ascii(char32_t character) { return character < 0x80 ? static_cast<char>(character) : '?'; }

}  // namespace

std::filesystem::path GetDataPath() { return Engine::DataFolder::Current().path; }

float GetAspect() { return Engine::Screen::Current().Aspect(); }

glm::vec2 GetScreenSize() {
  const Engine::Screen& screen = Engine::Screen::Current();
  return {screen.width, screen.height};
}

std::string GetCharacterName(const CharacterId& characterId) {
  const std::string key = fmt::format("CHARACTER_{}_{}_NAME", characterId.GroupId(), characterId.SubId());
  // A character without a translation is shown by its key, such as CHARACTER_1_2_NAME.
  return Engine::Localization::Current().Find(key).value_or(key);
}

// Gives one byte for each character, not for each byte of its UTF-8 form, so an accented letter
// becomes a single '?'. What can't be read as a character becomes one too.
std::vector<std::uint8_t> GetBytes(std::string_view text) {
  std::vector<std::uint8_t> bytes;
  while (!text.empty()) bytes.push_back(Ascii(Engine::TakeCharacter(text).value_or('?')));
  return bytes;
}

std::string GetString(const std::vector<std::uint8_t>& bytes) {
  std::string text;
  for (const std::uint8_t byte : bytes) text += Ascii(byte);
  return text;
}

}  // namespace Utils
