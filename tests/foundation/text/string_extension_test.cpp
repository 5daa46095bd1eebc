/*
 * Checks the text helpers: strict parsing of whole numbers, splitting, changes of case beyond
 * ASCII, and searching for a repeated character.
 */
#include "foundation/text/string_extension.h"

#include <gmock/gmock.h>

#include "engine/core/exception.h"

namespace {

using namespace StringExtension;
using testing::ElementsAre;

TEST(StringExtension, ReadsWholeNumbersStrictly) {
  EXPECT_EQ(ToInt("12"), 12);
  EXPECT_EQ(ToInt(" +7\n"), 7);
  EXPECT_EQ(ToInt("-2147483648"), INT_MIN);
  for (const char* const text : {"", " ", "12abc", "1 2", "+-5", "++5", "+", "-", "3.0", "0x10"}) {
    EXPECT_THROW(ToInt(text), Engine::FormatException) << text;
  }
  EXPECT_THROW(ToInt("2147483648"), Engine::OverflowException);
  // The value is too large and malformed at once, and the bad format wins over the overflow.
  EXPECT_THROW(ToInt("99999999999999999999x"), Engine::FormatException);

  // Blanks inside a part are dropped here, so "2 0" becomes 20, although ToInt refuses "1 2".
  EXPECT_THAT(SplitToIntArray("1, 2 0,-3", ','), ElementsAre(1, 20, -3));
  EXPECT_THROW(SplitToIntArray("1,,2", ','), Engine::FormatException);
}

TEST(StringExtension, TakesIdentifiersApart) {
  EXPECT_THAT(SplitOnDigitOrLetter("Skill12a"), ElementsAre("Skill", "12", "a"));
  EXPECT_THAT(SplitOnDigitOrLetter("1_2"), ElementsAre("1_", "2"));
  // Each of the two blanks leaves an empty part, while the underscore above stays with the digits
  // before it.
  EXPECT_THAT(SplitOnDigitOrLetter("a  1"), ElementsAre("a", "", "", "1"));
  EXPECT_THAT(SplitOnDigitOrLetter(""), ElementsAre());
  EXPECT_THAT(SplitOnCapitalLetters("NormalAttack"), ElementsAre("Normal", "Attack"));
}

TEST(StringExtension, ChangesCaseInEveryLanguage) {
  // Only a blank starts a new word, so the letter after the hyphen stays small.
  EXPECT_EQ(ToFirstLetterUpcase("hELLO wORLD jean-luc"), "Hello World Jean-luc");
  EXPECT_EQ(ToFirstLetterUpcase("MÃ QUÀ TẶNG"), "Mã Quà Tặng");
  EXPECT_EQ(ToUpper("cấp tối đa"), "CẤP TỐI ĐA");
  EXPECT_EQ(FirstCharacterToLower("ÉcoleNormale"), "écoleNormale");
}

TEST(StringExtension, FindsTheNthOccurrence) {
  EXPECT_EQ(GetNthIndex("1_2_3", '_', 2), 3);
  EXPECT_EQ(GetNthIndex("1_2_3", '_', 3), -1);
  // Occurrences are counted from one, so asking for number zero finds nothing.
  EXPECT_EQ(GetNthIndex("1_2_3", '_', 0), -1);
}

}  // namespace
