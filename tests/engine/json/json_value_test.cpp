/*
 * Exercises ParseJson and the value tree that it returns. Accepted texts are read back through
 * Members, Find, Items and the typed getters. Rejected ones go through FailureOf, which turns the
 * exception into its message and gives an empty text when nothing was thrown. The tests of bounds
 * and malformed input therefore compare messages instead of catching exceptions themselves.
 */
#include "engine/json/json_value.h"

#include <gmock/gmock.h>

namespace Engine {
namespace {

std::string Nested(int levels) { return std::string(levels, '[') + std::string(levels, ']'); }

std::string FailureOf(std::string_view text) {
  try {
    ParseJson(text);
  } catch (const JsonException& failure) {
    return failure.Message();
  }
  return "";
}

TEST(JsonValue, KeepsOrderPlacesAndKinds) {
  const JsonValue value =
      ParseJson("{ 'b': [1, 2.5, true, null], // two slashes\n /* and\nstars */  \"a\": 'x' }");
  ASSERT_EQ(value.Members().size(), 2u);
  EXPECT_EQ(value.Members()[0].Name(), "b");
  EXPECT_EQ(value.Members()[1].Name(), "a");

  const std::vector<JsonValue>& items = value.Find("b")->Items();
  EXPECT_EQ(items[0].Number<std::uint8_t>(), 1);
  EXPECT_EQ(items[1].Number<double>(), 2.5);
  EXPECT_TRUE(items[2].Bool());
  EXPECT_TRUE(items[3].IsNull());

  EXPECT_EQ(value.Find("a")->Text(), "x");
  // The block comment holds a line break too, so lines must be counted within comments. Columns
  // start at 1, and the place is that of the value's opening quote, not of the key, which begins
  // in column 11.
  EXPECT_EQ(value.Find("a")->Place().line, 3);
  EXPECT_EQ(value.Find("a")->Place().column, 16);
  EXPECT_EQ(value.Find("c"), nullptr);
}

TEST(JsonValue, ReadsTexts) {
  const std::pair<std::string_view, std::string_view> cases[] = {
      {R"("a\"b\\c\/\b\f\n\r\t")", "a\"b\\c/\b\f\n\r\t"}, {R"('it\'s "so"')", "it's \"so\""},
      {R"("\u00e9\u20AC\uD83D\uDE00")", "é€😀"},           {R"("é€😀 // no comment")", "é€😀 // no comment"},
      {R"("\u0000")", std::string_view("\0", 1)},
  };
  for (const auto& [text, expected] : cases) EXPECT_EQ(ParseJson(text).Text(), expected) << text;
}

TEST(JsonValue, RejectsMalformedTexts) {
  // The last case needs its explicit length: without it the view would end before the zero
  // character and hold a valid "1".
  const std::string_view cases[] = {
      "", "  ", "// only a comment", "/* open", "/", "{", "[", "[1", "[1,]", "[1 2]", "{\"a\"}", "{\"a\":}",
      "{a:1}", "{\"a\":1,}", "{1:1}", "[}", "1 2", "{}}", "nul", "True", "NaN", "Infinity", "+1", "-", "01",
      "1.", ".5", "1e", "1e+", "0x10", "1e999", "-1e999", "\"open", "'open\"", "\"line\nbreak\"", R"("\x")",
      R"("\u12")", R"("\u12G4")", R"("\u+123")", R"("\uD83D")", R"("\uD83Dx")", R"("\uD83D\u0041")",
      R"("\uDE00")", "\"\\",
      // Not UTF-8: a lone tail, a cut one, a form too long, half a pair, beyond the last character.
      "\"\x80\"", "\"\xC3\"", "\"\xC0\xAF\"", "\"\xE0\x80\xAF\"", "\"\xED\xA0\x80\"", "\"\xF4\x90\x80\x80\"",
      "\"\xFF\"", std::string_view("1\0", 2)};
  for (const std::string_view text : cases) {
    // An accepted text fails here as well, since its empty message does not start with "Line ".
    EXPECT_THAT(FailureOf(text), testing::StartsWith("Line ")) << "'" << text << "'";
  }
  EXPECT_EQ(FailureOf("{\n  \"a\": 1\n  \"b\": 2\n}"), "Line 3, column 3: expected ',' or '}'");
}

TEST(JsonValue, BoundsItsDepth) {
  // The bound lies between 200 and 202 levels.
  EXPECT_EQ(FailureOf(Nested(200)), "");
  EXPECT_NE(FailureOf(Nested(202)), "");
  // Recursion without a bound could exhaust the stack here instead of throwing.
  EXPECT_NE(FailureOf(std::string(1'000'000, '[')), "");
}

TEST(JsonValue, ConvertsNumbersOnlyWhereTheyFit) {
  EXPECT_EQ(ParseJson("-128").Number<std::int8_t>(), -128);
  // A double would round this to 2 to the power of 64, so integers must not pass through one.
  EXPECT_EQ(ParseJson("18446744073709551615").Number<std::uint64_t>(), UINT64_MAX);
  EXPECT_EQ(ParseJson("3").Number<float>(), 3);
  // Too small a number becomes 0, whereas too large a one, such as 1e39 below, is refused.
  EXPECT_EQ(ParseJson("1e-60").Number<float>(), 0);
  // Taken through a double, this one would become the neighbouring float.
  EXPECT_EQ(ParseJson("7.038531e-26").Number<float>(), 7.038531e-26f);

  EXPECT_THROW(ParseJson("128").Number<std::int8_t>(), JsonException);
  EXPECT_THROW(ParseJson("-1").Number<std::uint32_t>(), JsonException);
  EXPECT_THROW(ParseJson("2147483648").Number<std::int32_t>(), JsonException);
  EXPECT_THROW(ParseJson("1.0").Number<std::int32_t>(), JsonException);
  EXPECT_THROW(ParseJson("1e39").Number<float>(), JsonException);
  EXPECT_THROW(ParseJson("'1'").Number<std::int32_t>(), JsonException);
}

}  // namespace
}  // namespace Engine
