/*
 * Builds one JSON text by appending to a string. A caller opens an array or object, announces each
 * value with Item or Member, writes it and closes. Commas and line breaks come from Separate and
 * End, which look at the last character written and keep no state for each level. Two counters run
 * apart: open counts brackets for the indent, depth counts entered values for the limit.
 */
#include "engine/json/json_writer.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>

#include "engine/core/type_name.h"
#include "engine/core/utf8.h"
#include "engine/json/json_value.h"
#include "engine/json/record_types.h"

namespace Engine {
namespace {

// The result must fit in 64 characters. Integers take at most 20, and ShortestText asks for the
// fixed form only where the exponent is moderate.
template <class T, class... Options>
std::string NumberText(T value, Options... options) {
  std::array<char, 64> buffer;
  const auto result = std::to_chars(buffer.data(), buffer.data() + buffer.size(), value, options...);
  return {buffer.data(), result.ptr};
}

// The shortest text that reads back to the value, with an exponent for the very small and the very large.
template <class T>
std::string ShortestText(T value) {
  constexpr int DIGITS = std::is_same_v<T, float> ? 7 : 15;
  std::string text = NumberText(value, std::chars_format::scientific);
  // For a float, 1e+07 gives 7, which reaches DIGITS and keeps the exponent; 1e-04 gives -4 and is
  // written as 0.0001.
  const int exponent = std::atoi(text.c_str() + text.find('e') + 1);
  return exponent < -4 || exponent >= DIGITS ? text : NumberText(value, std::chars_format::fixed);
}

std::string WideText(double value) {
  // 0.5 reads back from 15 digits. The float 0.1 gives 0.100000001490116, which doesn't, so it is
  // written as 0.10000000149011612. 17 digits are enough for any double.
  const std::string text = NumberText(value, std::chars_format::general, 15);
  double readBack = 0;
  std::from_chars(text.data(), text.data() + text.size(), readBack);
  return readBack == value ? text : NumberText(value, std::chars_format::general, 17);
}

template <class T>
std::string RealText(T value, bool wide) {
  if (!std::isfinite(value)) throw JsonException(fmt::format("The number {} can't be written", value));
  std::string text = wide ? WideText(value) : ShortestText(value);
  if (const std::size_t exponent = text.find('e'); exponent != std::string::npos) {
    text[exponent] = 'E';
  } else if (text.find('.') == std::string::npos) {
    text += ".0";
  }
  return text;
}

bool IsPlain(char character) {
  return character >= 0x20 && character < 0x7F && character != '"' && character != '\\';
}

void AppendEscaped(std::string& text, char32_t character) {
  constexpr std::string_view ESCAPED = "\"\\\n\r\t\f\b";
  constexpr std::string_view LETTERS = "\"\\nrtfb";
  // The range is checked before the cast, which would cut U+010A down to a line feed. A
  // character's index in ESCAPED is that of its letter in LETTERS.
  const std::size_t letter =
      character < 0x80 ? ESCAPED.find(static_cast<char>(character)) : std::string_view::npos;
  if (letter != std::string_view::npos) {
    text += '\\';
    text += LETTERS[letter];
  } else if (character < 0x10000) {
    fmt::format_to(std::back_inserter(text), "\\u{:04X}", static_cast<std::uint32_t>(character));
  } else {
    // Above 0xFFFF a pair of surrogates is needed: U+1F600 leaves 0xF600, which gives D83D and
    // DE00.
    const std::uint32_t beyond = character - 0x10000;
    fmt::format_to(std::back_inserter(text), "\\u{:04X}\\u{:04X}", 0xD800 + (beyond >> 10),
                   0xDC00 + (beyond & 0x3FF));
  }
}

}  // namespace

void JsonWriter::Null() { text += "null"; }
void JsonWriter::Bool(bool value) { text += value ? "true" : "false"; }

void JsonWriter::Text(std::string_view value) {
  constexpr char32_t UNREADABLE = 0xFFFD;
  text += '"';
  while (!value.empty()) {
    const auto* const plainEnd = std::find_if_not(value.begin(), value.end(), IsPlain);
    text.append(value.begin(), plainEnd);
    value.remove_prefix(static_cast<std::size_t>(plainEnd - value.begin()));
    // TakeCharacter has to shorten the value even where it finds no valid character, or the loop
    // wouldn't end.
    if (!value.empty()) AppendEscaped(text, TakeCharacter(value).value_or(UNREADABLE));
  }
  text += '"';
}

template <class T>
void JsonWriter::Number(T value) {
  if constexpr (std::is_floating_point_v<T>) {
    text += RealText(value, format.wideFloats);
  } else {
    text += NumberText(value);
  }
}

template void JsonWriter::Number(std::int8_t);
template void JsonWriter::Number(std::int16_t);
template void JsonWriter::Number(std::int32_t);
template void JsonWriter::Number(std::int64_t);
template void JsonWriter::Number(std::uint8_t);
template void JsonWriter::Number(std::uint16_t);
template void JsonWriter::Number(std::uint32_t);
template void JsonWriter::Number(std::uint64_t);
template void JsonWriter::Number(float);
template void JsonWriter::Number(double);

void JsonWriter::BeginArray() {
  text += '[';
  ++open;
}

void JsonWriter::Item() { Separate(); }
void JsonWriter::EndArray() { End(']'); }

void JsonWriter::BeginObject() {
  text += '{';
  ++open;
}

void JsonWriter::Member(std::string_view name) {
  Separate();
  Text(name);
  text += format.indent > 0 ? ": " : ":";
}

void JsonWriter::EndObject() { End('}'); }

void JsonWriter::BeginHint(std::string_view typeName) {
  BeginObject();
  Member(TYPE_HINT);
  Text(fmt::format("{}, {}", typeName, TYPE_HINT_MODULE));
  Member(HINTED_VALUE);
}

void JsonWriter::EndHint() { EndObject(); }

void JsonWriter::Enter(const std::type_info& type) {
  // The top value enters at depth 0, so one at 100 still passes and one at 101 throws.
  if (depth > MAX_JSON_DEPTH)
    throw JsonException(fmt::format("{} lies too deep to be written", DebugName(type)));
  ++depth;
}

// The last character tells whether anything stands in the open array or object yet: a text ends in a quote.
void JsonWriter::Separate() {
  // Needs an open array or object, since an empty text has no last character.
  if (text.back() != '[' && text.back() != '{') text += ',';
  BreakLine();
}

void JsonWriter::End(char close) {
  // Lowered before the line break, so that the closing bracket is indented like the line that
  // opened it. An empty array stays [].
  --open;
  if (text.back() != '[' && text.back() != '{') BreakLine();
  text += close;
}

void JsonWriter::BreakLine() {
  if (format.indent == 0) return;
  text += '\n';
  text.append(static_cast<std::size_t>(open * format.indent), ' ');
}

}  // namespace Engine
