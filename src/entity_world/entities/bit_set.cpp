/*
 * Stores each number as one bit: the number divided by 64 picks the word, the remainder the bit.
 * Numbers must not be negative. Reading past the last word gives zero, so sets of different
 * lengths can be compared; only WordOf makes a set longer.
 */
#include "entity_world/entities/bit_set.h"

namespace {

constexpr int wordSize = 64;

std::size_t IndexOf(int number) { return static_cast<std::size_t>(number / wordSize); }
std::uint64_t BitOf(int number) { return std::uint64_t{1} << (number % wordSize); }

}  // namespace

std::uint64_t BitSet::Word(std::size_t index) const {
  if (index == 0) return firstWord;
  return index < WordCount() ? furtherWords[index - 1] : 0;
}

std::uint64_t& BitSet::WordOf(int number) {
  const std::size_t index = IndexOf(number);
  if (index == 0) return firstWord;
  // Word 0 lives outside the vector, so `index` further words suffice: 130 belongs to word 2,
  // needs two of them and becomes bit 2 of the second.
  if (index >= WordCount()) furtherWords.resize(index);
  return furtherWords[index - 1];
}

void BitSet::Add(int number) { WordOf(number) |= BitOf(number); }

void BitSet::Remove(int number) {
  // Asking first keeps the removal of an absent number from growing the set.
  if (Contains(number)) WordOf(number) &= ~BitOf(number);
}

// A set shares a bit with itself unless it has none.
bool BitSet::IsEmpty() const { return !ContainsAny(*this); }

bool BitSet::Contains(int number) const { return (Word(IndexOf(number)) & BitOf(number)) != 0; }

bool BitSet::ContainsAll(const BitSet& others) const {
  for (std::size_t i = 0; i < others.WordCount(); ++i) {
    if ((others.Word(i) & ~Word(i)) != 0) return false;
  }
  return true;
}

bool BitSet::ContainsAny(const BitSet& others) const {
  for (std::size_t i = 0; i < others.WordCount(); ++i) {
    if ((others.Word(i) & Word(i)) != 0) return true;
  }
  return false;
}
