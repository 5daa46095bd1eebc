#pragma once

#include <fmt/format.h>

#include <algorithm>
#include <cstddef>
#include <iterator>
#include <limits>
#include <utility>
#include <vector>

#include "engine/core/exception.h"

template <class T>
class BagEnumerator;

// A growing array, used as a dense list (Add, Remove) and as a table addressed by id (Set, Get), whose free
// places hold T's empty value. Removing doesn't keep the order: the last element takes the free place.
template <class T>
class Bag {
 public:
  explicit Bag(int capacity = 16) : elements(static_cast<std::size_t>(capacity)) {}

  int Capacity() const { return static_cast<int>(elements.size()); }
  int Count() const { return count; }
  bool IsEmpty() const { return count == 0; }

  // Any place below the capacity can be read, also beyond Count.
  const T& Get(int index) const;
  const T& operator[](int index) const { return Get(index); }
  void Set(int index, T element);  // raises Count to cover the place

  void Add(T element);
  void AddRange(const Bag& range);
  bool Contains(const T& element) const { return LastIndexOf(element) >= 0; }

  T RemoveAt(int index);
  bool Remove(const T& element);        // the last one that equals it
  bool RemoveAll(const Bag& unwanted);  // true when at least one was there
  T RemoveLast();                       // the empty value when there is none
  void Clear();                         // keeps the capacity

  // A forward range. Walking it also visits what is added meanwhile.
  BagEnumerator<T> begin() const { return BagEnumerator<T>(*this, 0); }
  BagEnumerator<T> end() const { return BagEnumerator<T>(*this, std::numeric_limits<int>::max()); }

 private:
  int LastIndexOf(const T& element) const;
  [[noreturn]] static void FailOutside(int index, int end);

  std::vector<T> elements;  // as many as the capacity
  int count = 0;
};

template <class T>
class BagEnumerator {
 public:
  using iterator_category = std::forward_iterator_tag;
  using value_type = T;
  using difference_type = std::ptrdiff_t;
  using pointer = const T*;
  using reference = const T&;

  BagEnumerator() = default;
  BagEnumerator(const Bag<T>& enumerated, int start) : bag(&enumerated), index(start) {}

  const T& operator*() const { return bag->Get(index); }
  const T* operator->() const { return &**this; }
  BagEnumerator& operator++() { return ++index, *this; }
  BagEnumerator operator++(int) { return std::exchange(*this, BagEnumerator(*bag, index + 1)); }
  // Where the end is shows only when it is reached: the bag may have grown.
  bool operator==(const BagEnumerator& other) const {
    return index == other.index || (IsAtEnd() && other.IsAtEnd());
  }

 private:
  bool IsAtEnd() const { return bag == nullptr || index >= bag->Count(); }

  const Bag<T>* bag = nullptr;
  int index = 0;
};

template <class T>
const T& Bag<T>::Get(int index) const {
  if (index < 0 || index >= Capacity()) FailOutside(index, Capacity());
  return elements[static_cast<std::size_t>(index)];
}

template <class T>
void Bag<T>::Set(int index, T element) {
  if (index < 0) FailOutside(index, Capacity());
  if (index >= Capacity()) elements.resize(static_cast<std::size_t>(std::max(index * 2, 1)));
  count = std::max(count, index + 1);
  elements[static_cast<std::size_t>(index)] = std::move(element);
}

template <class T>
void Bag<T>::Add(T element) {
  if (count == Capacity()) elements.resize(elements.size() * 3 / 2 + 1);
  elements[static_cast<std::size_t>(count++)] = std::move(element);
}

template <class T>
void Bag<T>::AddRange(const Bag& range) {
  const int added = range.Count();
  for (int i = 0; i < added; ++i) Add(range.Get(i));
}

template <class T>
T Bag<T>::RemoveAt(int index) {
  if (index < 0 || index >= count) FailOutside(index, count);
  T& last = elements[static_cast<std::size_t>(--count)];
  std::swap(elements[static_cast<std::size_t>(index)], last);
  return std::exchange(last, T{});
}

template <class T>
bool Bag<T>::Remove(const T& element) {
  const int index = LastIndexOf(element);
  if (index >= 0) RemoveAt(index);
  return index >= 0;
}

template <class T>
bool Bag<T>::RemoveAll(const Bag& unwanted) {
  bool removed = false;
  for (int i = unwanted.Count() - 1; i >= 0; --i) removed |= Remove(unwanted.Get(i));
  return removed;
}

template <class T>
T Bag<T>::RemoveLast() {
  return IsEmpty() ? T{} : RemoveAt(count - 1);
}

template <class T>
void Bag<T>::Clear() {
  std::fill_n(elements.begin(), count, T{});
  count = 0;
}

template <class T>
int Bag<T>::LastIndexOf(const T& element) const {
  int index = count - 1;
  while (index >= 0 && !(elements[static_cast<std::size_t>(index)] == element)) --index;
  return index;
}

template <class T>
void Bag<T>::FailOutside(int index, int end) {
  throw Engine::ArgumentException(fmt::format("The bag has no place {}, only {} of them", index, end));
}
