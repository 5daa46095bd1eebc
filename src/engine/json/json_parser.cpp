/*
 * Turns a JSON text into a tree of JsonValues by recursive descent: Value calls itself for the
 * items of an array and, through Member, for the members of an object. The methods share the
 * unread rest of the text and take from its front. Next skips blanks and comments before a token,
 * while Peek looks at the very next character, as texts and numbers need. Single quotes are taken
 * like double ones. The first error ends the parse with a JsonException that tells its line and
 * column.
 */
#include <charconv>

#include "engine/core/utf8.h"
#include "engine/json/json_value.h"

namespace Engine {

class JsonParser {
 public:
  JsonParser(std::string_view text, UnknownMembers unknown)
      : whole(text), rest(text), unknownMembers(unknown) {}

  JsonValue Document() {
    JsonValue value = Value(0);
    // Next also gives '\0' for such a character within the text, so only an empty rest proves the
    // end.
    if (Next() != '\0' || !rest.empty()) Fail("the text should end here");
    return value;
  }

 private:
  // Every value may stand in a wrapper with its type's name, which nests the text once more.
  static constexpr int MAX_NESTING = 2 * MAX_JSON_DEPTH;

  JsonValue Value(int depth) {
    // Bounds the recursion, so that a deeply nested text fails with a message before it uses up
    // the stack.
    if (depth > MAX_NESTING) Fail("nested too deeply");
    const char first = Next();
    JsonValue value;
    value.place = Here();
    value.unknownMembers = unknownMembers;
    if (first == '{') {
      value.kind = JsonKind::Object;
      Elements('}', [&] { value.children.push_back(Member(depth + 1)); });
    } else if (first == '[') {
      value.kind = JsonKind::Array;
      Elements(']', [&] { value.children.push_back(Value(depth + 1)); });
    } else if (IsQuote(first)) {
      value.kind = JsonKind::Text;
      value.text = Text();
    } else if (first == '-' || IsDigit(first)) {
      Number(value);
    } else {
      Word(value);
    }
    return value;
  }

  // Starts at the opening bracket and takes the closing one too. After a comma an element must
  // follow: "[]" is empty, but "[1,]" fails, as ']' begins no value.
  template <class ReadElement>
  void Elements(char close, ReadElement readElement) {
    Take();
    if (Next() == close) return Take();
    readElement();
    while (Next() == ',') {
      Take();
      readElement();
    }
    if (Next() != close) Fail(fmt::format("expected ',' or '{}'", close));
    Take();
  }

  JsonValue Member(int depth) {
    if (!IsQuote(Next())) Fail("expected the name of a member");
    std::string name = Text();
    if (Next() != ':') Fail("expected ':'");
    Take();
    JsonValue value = Value(depth);
    // Members of the same name are all kept, in their order; Find chooses among them.
    value.name = std::move(name);
    return value;
  }

  void Word(JsonValue& value) {
    for (const std::string_view word : {"null", "true", "false"}) {
      if (!rest.starts_with(word)) continue;
      value.kind = word == "null" ? JsonKind::Null : JsonKind::Bool;
      value.text = word;
      // What follows the word is left to the caller: of "nullx" the null is taken, and the x fails
      // there.
      rest.remove_prefix(word.size());
      return;
    }
    Fail("expected a value");
  }

  // The spelling decides the kind: 100 is an integer, 1e2 a real number. Nothing is read after a
  // leading 0, so "01" leaves the 1 for the caller to refuse.
  void Number(JsonValue& value) {
    const std::string_view start = rest;
    value.kind = JsonKind::Integer;
    if (Peek() == '-') Take();
    if (Peek() == '0') {
      Take();
    } else {
      Digits();
    }
    if (Peek() == '.') {
      value.kind = JsonKind::Real;
      Take();
      Digits();
    }
    if (Peek() == 'e' || Peek() == 'E') {
      value.kind = JsonKind::Real;
      Take();
      if (Peek() == '+' || Peek() == '-') Take();
      Digits();
    }
    value.text = start.substr(0, start.size() - rest.size());
    // No member could hold it, so it is found here even where nobody reads it.
    value.Number<double>();
  }

  void Digits() {
    if (!IsDigit(Peek())) Fail("expected a digit");
    while (IsDigit(Peek())) Take();
  }

  std::string Text() {
    const char quote = Peek();
    Take();
    std::string text;
    while (Peek() != quote) {
      // Peek gives '\0' at the end, so this also stops the loop there. Without the cast, bytes
      // above 0x7F could count as negative. As line breaks are refused here, lines need counting
      // only in blanks and comments.
      if (static_cast<unsigned char>(Peek()) < 0x20) Fail("the text lacks its closing quote");
      if (Peek() == '\\') {
        Escape(text);
      } else {
        const std::string_view start = rest;
        if (!TakeCharacter(rest)) Fail("not UTF-8");
        text += start.substr(0, start.size() - rest.size());
      }
    }
    Take();
    return text;
  }

  void Escape(std::string& text) {
    Take();
    constexpr std::string_view LETTERS = "\"'\\/bfnrt";
    // Matches LETTERS index by index: 'n' is at 6 in both.
    constexpr std::string_view MEANINGS = "\"'\\/\b\f\n\r\t";
    if (Peek() == 'u') return AppendCharacter(text, EscapedCharacter());
    const std::size_t letter = LETTERS.find(Peek());
    if (letter == std::string_view::npos) Fail("unknown escape");
    text += MEANINGS[letter];
    Take();
  }

  // Characters beyond the first 65536 are written as a pair.
  char32_t EscapedCharacter() {
    const char32_t first = EscapedUnit();
    if (first < 0xD800 || first >= 0xE000) return first;
    if (first >= 0xDC00 || !rest.starts_with("\\u")) Fail("half of a character");
    // Takes only the backslash; EscapedUnit takes the 'u'.
    Take();
    const char32_t second = EscapedUnit();
    if (second < 0xDC00 || second >= 0xE000) Fail("half of a character");
    // Each half gives ten bits: D83D and DE00 make 0x10000 + 0xF400 + 0x200 = 0x1F600.
    return 0x10000 + ((first - 0xD800) << 10) + (second - 0xDC00);
  }

  char32_t EscapedUnit() {
    Take();
    const std::string_view digits = rest.substr(0, 4);
    std::uint16_t unit = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), unit, 16);
    // The conversion stops at the first character that is no digit, so "00g1" ends after two and
    // is refused.
    if (digits.size() < 4 || end != digits.data() + 4) Fail("expected four hexadecimal digits");
    rest.remove_prefix(4);
    return unit;
  }

  // What comes after blanks and comments, or '\0' at the end.
  char Next() {
    while (true) {
      if (rest.starts_with("//")) {
        // The line break stays, so that the next round counts the line.
        rest.remove_prefix(std::min(rest.find('\n'), rest.size()));
      } else if (rest.starts_with("/*")) {
        Comment();
      } else if (Peek() == '\n') {
        Take();
        StartLine(rest);
      } else if (Peek() == ' ' || Peek() == '\t' || Peek() == '\r') {
        Take();
      } else {
        return Peek();
      }
    }
  }

  void Comment() {
    const std::size_t end = rest.find("*/", 2);
    if (end == std::string_view::npos) Fail("the comment lacks its end");
    const std::string_view comment = rest.substr(0, end);
    for (std::size_t i = comment.find('\n'); i != std::string_view::npos; i = comment.find('\n', i + 1)) {
      StartLine(rest.substr(i + 1));
    }
    rest.remove_prefix(end + 2);
  }

  // Takes the text from the new line's first character on. It must reach to the end of the whole,
  // as its start is worked out from its length.
  void StartLine(std::string_view from) {
    ++line;
    lineStart = whole.size() - from.size();
  }

  static bool IsQuote(char c) { return c == '"' || c == '\''; }
  static bool IsDigit(char c) { return c >= '0' && c <= '9'; }

  char Peek() const { return rest.empty() ? '\0' : rest.front(); }
  // The rest must not be empty, so callers look at the character first.
  void Take() { rest.remove_prefix(1); }

  // Columns count bytes from 1, so a character of two bytes moves them by two.
  JsonPlace Here() const { return {line, static_cast<int>(whole.size() - rest.size() - lineStart) + 1}; }

  [[noreturn]] void Fail(std::string_view reason) const {
    throw JsonException(fmt::format("Line {}, column {}: {}", Here().line, Here().column, reason));
  }

  // Both only view the caller's text, which must outlive the parser.
  std::string_view whole;
  std::string_view rest;
  UnknownMembers unknownMembers;
  int line = 1;
  std::size_t lineStart = 0;
};

JsonValue ParseJson(std::string_view text, UnknownMembers unknownMembers) {
  return JsonParser(text, unknownMembers).Document();
}

}  // namespace Engine
