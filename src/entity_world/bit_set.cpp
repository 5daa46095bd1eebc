/*
 * Keeps a set of numbers as bits in 64-bit words. Only Add lengthens the list; words past its end
 * count as zero, so sets of different lengths can be compared.
 */
#include "entity_world/bit_set.h"

#include <algorithm>

namespace {

constexpr int wordSize = 64;

// Number 70 is bit 6 of word 1. Numbers mustn't be negative.
std::size_t WordOf(int number) { return static_cast<std::size_t>(number / wordSize); }
std::uint64_t BitOf(int number) { return std::uint64_t{1} << (number % wordSize); }

}  // namespace

void BitSet::Add(int number) {
  if (WordOf(number) >= words.size()) words.resize(WordOf(number) + 1);
  words[WordOf(number)] |= BitOf(number);
}

void BitSet::Remove(int number) {
  if (WordOf(number) < words.size()) words[WordOf(number)] &= ~BitOf(number);
}

bool BitSet::IsEmpty() const {
  return std::all_of(words.begin(), words.end(), [](std::uint64_t word) { return word == 0; });
}

bool BitSet::Contains(int number) const {
  return WordOf(number) < words.size() && (words[WordOf(number)] & BitOf(number)) != 0;
}

bool BitSet::ContainsAll(const BitSet& others) const {
  for (std::size_t i = 0; i < others.words.size(); ++i) {
    // Empty words at the end of the other set don't matter, and an empty set is contained in every
    // set.
    const std::uint64_t own = i < words.size() ? words[i] : 0;
    if ((others.words[i] & ~own) != 0) return false;
  }
  return true;
}

bool BitSet::ContainsAny(const BitSet& others) const {
  // Past the shorter list, one of the two sets has nothing to share.
  const std::size_t shared = std::min(words.size(), others.words.size());
  for (std::size_t i = 0; i < shared; ++i) {
    if ((words[i] & others.words[i]) != 0) return true;
  }
  return false;
}
