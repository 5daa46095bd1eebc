/*
 * Small helpers for vectors: Swap changes the caller's list in place, while Filter and RemoveAt
 * return a new one and leave the caller's as it was.
 */
#pragma once

#include <algorithm>
#include <numeric>
#include <utility>
#include <vector>

namespace ListExtension {

template <class T>
void Swap(std::vector<T>& list, int indexA, int indexB) {
  // An index outside the list, a negative one included, throws std::out_of_range before anything
  // is swapped.
  std::swap(list.at(indexA), list.at(indexB));
}

}  // namespace ListExtension

namespace ArrayExtension {

// -1 for an element that isn't there.
template <class T>
int IndexOf(const std::vector<T>& array, const T& element) {
  const auto found = std::find(array.begin(), array.end(), element);
  return found == array.end() ? -1 : static_cast<int>(found - array.begin());
}

template <class T>
bool Contains(const std::vector<T>& array, const T& element) {
  return IndexOf(array, element) >= 0;
}

template <class T, class Predicate>
std::vector<T> Filter(const std::vector<T>& array, const Predicate& predicate) {
  std::vector<T> kept;
  std::copy_if(array.begin(), array.end(), std::back_inserter(kept), predicate);
  return kept;
}

// The array as it was when the index lies outside.
template <class T>
std::vector<T> RemoveAt(std::vector<T> array, int index) {
  if (index >= 0 && index < std::ssize(array)) array.erase(array.begin() + index);
  return array;
}

inline float Sum(const std::vector<float>& array) {
  // The start value sets the type of the running sum. With a plain 0 it would be an int, and 0.5 +
  // 0.5 would come to 0.
  return std::accumulate(array.begin(), array.end(), 0.0f);
}

}  // namespace ArrayExtension
