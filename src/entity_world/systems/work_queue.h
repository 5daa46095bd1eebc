#pragma once

#include <algorithm>
#include <cstddef>
#include <deque>
#include <limits>
#include <utility>

// Work that waits for its turn, first in, first out.
template <class T>
class WorkQueue {
 public:
  void Add(T item) { items.push_back(std::move(item)); }
  bool Contains(const T& item) const { return std::find(items.begin(), items.end(), item) != items.end(); }
  int Count() const { return static_cast<int>(items.size()); }

  // Takes out what waits now, one by one, at most `limit`. What is added meanwhile waits for the next time,
  // and so does the rest after a failure.
  template <class Work>
  void Process(const Work& work, int limit = std::numeric_limits<int>::max()) {
    for (int left = std::min(limit, Count()); left > 0 && !items.empty(); --left) {
      const T item = std::move(items.front());
      items.pop_front();
      work(item);
    }
  }

 private:
  std::deque<T> items;
};
