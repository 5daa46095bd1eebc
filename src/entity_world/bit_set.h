#pragma once

#include <cstdint>
#include <vector>

// A set of small numbers that grows as needed.
class BitSet {
 public:
  void Add(int number);
  void Remove(int number);

  bool IsEmpty() const;
  bool Contains(int number) const;
  bool ContainsAll(const BitSet& others) const;
  bool ContainsAny(const BitSet& others) const;

 private:
  std::vector<std::uint64_t> words;
};
