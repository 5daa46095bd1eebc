#pragma once

#include <string>
#include <string_view>
#include <vector>

// Texts are UTF-8; letters of every language count, by fixed rules.
namespace StringExtension {

// White space around the number and a sign are accepted. Anything else but digits is an
// Engine::FormatException, a number that doesn't fit an Engine::OverflowException.
int ToInt(std::string_view text);

// One piece more than there are separators; empty ones count. They look into the text.
std::vector<std::string_view> SplitAt(std::string_view text, char separator);

// "1, 2,3" at ',' gives 1, 2, 3. Fails like ToInt.
std::vector<int> SplitToIntArray(std::string_view text, char separator);

// Where a digit meets a letter, before a digit after anything else, and at blanks: "Skill12a" gives "Skill",
// "12", "a". Nothing for an empty text.
std::vector<std::string> SplitOnDigitOrLetter(std::string_view text);

// Before capital letters and at blanks.
std::vector<std::string> SplitOnCapitalLetters(std::string_view text);

std::string ToUpper(std::string_view text);

// "hELLO wORLD" gives "Hello World". Only a blank begins a new word.
std::string ToFirstLetterUpcase(std::string_view text);

std::string FirstCharacterToLower(std::string_view text);

// The n-th place, counted from 1, at which the character stands, or -1.
int GetNthIndex(std::string_view text, char character, int n);

bool IsNullOrEmpty(const std::vector<std::string>& texts);

}  // namespace StringExtension
