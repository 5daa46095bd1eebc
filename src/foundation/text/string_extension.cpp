/*
 * Parses, splits and changes the case of UTF-8 texts. Splitting into words and changing case
 * decode the text character by character and ask one fixed locale about letters. ToInt, SplitAt
 * and GetNthIndex work on bytes instead, which is enough for digits and ASCII separators.
 */
#include "foundation/text/string_extension.h"

#include <locale.h>
#include <wctype.h>

#include <charconv>

#include "engine/core/exception.h"
#include "engine/core/utf8.h"

namespace StringExtension {
namespace {

// Never the device's own: its rules for letters would change the game's texts and keys.
locale_t Letters() {
  // Created at the first call and kept from then on. Where C.UTF-8 isn't available, the plain C
  // locale takes its place, and then only ASCII letters change case.
  static const locale_t letters = [] {
    const locale_t allLanguages = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    return allLanguages != nullptr ? allLanguages : newlocale(LC_CTYPE_MASK, "C", nullptr);
  }();
  return letters;
}

char32_t Lowered(char32_t character) { return towlower_l(static_cast<wint_t>(character), Letters()); }
char32_t Raised(char32_t character) { return towupper_l(static_cast<wint_t>(character), Letters()); }
bool IsCapital(char32_t character) { return iswupper_l(static_cast<wint_t>(character), Letters()) != 0; }
bool IsLetter(char32_t character) { return iswalpha_l(static_cast<wint_t>(character), Letters()) != 0; }
bool IsDigit(char32_t character) { return character >= '0' && character <= '9'; }

// Calls visit(character, the one before or 0) for each character.
template <class Visit>
void ForEachCharacter(std::string_view text, const Visit& visit) {
  constexpr char32_t BROKEN = 0xFFFD;
  char32_t previous = 0;
  while (!text.empty()) {
    // TakeCharacter also removes the character from the front of text, which is what ends the
    // loop. Bytes that can't be decoded are visited as the replacement character.
    const char32_t character = Engine::TakeCharacter(text).value_or(BROKEN);
    visit(character, previous);
    previous = character;
  }
}

// At every blank, which goes, and before every character for which beginsPiece(character, the one before).
template <class BeginsPiece>
std::vector<std::string> Split(std::string_view text, const BeginsPiece& beginsPiece) {
  // There is a piece to append to from the start, so an empty text gives one empty piece.
  std::vector<std::string> pieces(1);
  ForEachCharacter(text, [&](char32_t character, char32_t previous) {
    // The first character begins no further piece, or "Big" would start with an empty one. A blank
    // and a capital after it each begin a piece: "Big Cat" split at capitals gives "Big", "" and
    // "Cat".
    if (previous != 0 && beginsPiece(character, previous)) pieces.emplace_back();
    if (character == ' ') {
      pieces.emplace_back();
    } else {
      Engine::AppendCharacter(pieces.back(), character);
    }
  });
  return pieces;
}

std::string_view Trimmed(std::string_view text) {
  constexpr std::string_view WHITE_SPACE = " \t\n\v\f\r";
  const std::size_t start = text.find_first_not_of(WHITE_SPACE);
  if (start == std::string_view::npos) return {};
  // Some other character was found above, so the search from the end finds one too.
  return text.substr(start, text.find_last_not_of(WHITE_SPACE) + 1 - start);
}

}  // namespace

int ToInt(std::string_view text) {
  // " +12 " is read as 12. "+-5" keeps its plus and therefore fails; without it, the rest would be
  // read as -5.
  std::string_view digits = Trimmed(text);
  // The library reads a minus but no plus.
  if (digits.starts_with('+') && !digits.starts_with("+-")) digits.remove_prefix(1);

  int number = 0;
  const char* const end = digits.data() + digits.size();
  const auto [stop, error] = std::from_chars(digits.data(), end, number);
  // The form is checked before the size: "12x" stops early, an empty text is invalid, and a number
  // that is too long with a letter behind it is a FormatException, not an OverflowException.
  if (error == std::errc::invalid_argument || stop != end) {
    throw Engine::FormatException(fmt::format("'{}' is not a whole number", text));
  }
  if (error == std::errc::result_out_of_range) {
    throw Engine::OverflowException(fmt::format("'{}' is too large or too small for a whole number", text));
  }
  return number;
}

std::vector<std::string_view> SplitAt(std::string_view text, char separator) {
  std::vector<std::string_view> pieces;
  for (std::size_t start = 0;;) {
    const std::size_t end = text.find(separator, start);
    // Without a further separator end is npos, and substr cuts the excessive length to the rest of
    // the text. A separator at the very end leaves an empty last piece.
    pieces.push_back(text.substr(start, end - start));
    if (end == std::string_view::npos) return pieces;
    start = end + 1;
  }
}

std::vector<int> SplitToIntArray(std::string_view text, char separator) {
  // The pieces look into this copy, so it has to outlive the loop. Blanks go even inside a number,
  // "1 2" being read as 12, and an empty text fails because its one piece is no number.
  std::string packed(text);
  std::erase(packed, ' ');
  std::vector<int> numbers;
  for (const std::string_view piece : SplitAt(packed, separator)) numbers.push_back(ToInt(piece));
  return numbers;
}

std::vector<std::string> SplitOnDigitOrLetter(std::string_view text) {
  if (text.empty()) return {};
  return Split(text, [](char32_t character, char32_t previous) {
    // After a digit only a letter begins a piece, so the digits of "12" stay together; "12-3"
    // gives "12-" and "3".
    return IsDigit(previous) ? IsLetter(character) : IsDigit(character);
  });
}

std::vector<std::string> SplitOnCapitalLetters(std::string_view text) {
  // Each capital counts by itself: "HTTPGet" gives "H", "T", "T", "P" and "Get".
  return Split(text, [](char32_t character, char32_t) { return IsCapital(character); });
}

std::string ToUpper(std::string_view text) {
  std::string upper;
  ForEachCharacter(text,
                   [&](char32_t character, char32_t) { Engine::AppendCharacter(upper, Raised(character)); });
  return upper;
}

std::string ToFirstLetterUpcase(std::string_view text) {
  std::string title;
  ForEachCharacter(text, [&](char32_t character, char32_t previous) {
    const bool beginsWord = previous == 0 || previous == ' ';
    Engine::AppendCharacter(title, beginsWord ? Raised(character) : Lowered(character));
  });
  return title;
}

std::string FirstCharacterToLower(std::string_view text) {
  std::string lowered;
  // Taking the character shortens text, so the append below adds just the rest, byte for byte.
  if (!text.empty()) Engine::AppendCharacter(lowered, Lowered(Engine::TakeCharacter(text).value_or(0xFFFD)));
  return lowered.append(text);
}

int GetNthIndex(std::string_view text, char character, int n) {
  for (std::size_t i = 0; i < text.size(); ++i) {
    // n goes down only at a match: for the second comma in "a,b,c" the result is 3. It is a byte
    // position, and an n below 1 gives -1.
    if (text[i] == character && --n == 0) return static_cast<int>(i);
  }
  return -1;
}

bool IsNullOrEmpty(const std::vector<std::string>& texts) { return texts.empty(); }

}  // namespace StringExtension
