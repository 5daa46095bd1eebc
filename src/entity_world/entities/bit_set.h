#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

// A set of small numbers that grows as needed. Only numbers from 64 on cost an allocation.
class BitSet {
 public:
  void Add(int number);
  void Remove(int number);

  bool IsEmpty() const;
  bool Contains(int number) const;
  bool ContainsAll(const BitSet& others) const;
  bool ContainsAny(const BitSet& others) const;

 private:
  std::size_t WordCount() const { return 1 + furtherWords.size(); }
  std::uint64_t Word(std::size_t index) const;  // empty beyond the last one
  std::uint64_t& WordOf(int number);

  std::uint64_t firstWord = 0;
  std::vector<std::uint64_t> furtherWords;
};
