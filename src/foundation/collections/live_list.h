#pragma once

#include <memory>
#include <vector>

// Walks over a list that may change meanwhile: by position, and each element stays alive while it is visited.
// An element that joins or leaves moves those that the walk has yet to reach.
namespace LiveList {

template <class T, class Visit>
void Forwards(const std::vector<std::shared_ptr<T>>& list, const Visit& visit) {
  for (std::size_t i = 0; i < list.size(); ++i) {
    const std::shared_ptr<T> element = list[i];
    visit(element);
  }
}

template <class T, class Visit>
void Backwards(const std::vector<std::shared_ptr<T>>& list, const Visit& visit) {
  for (std::size_t i = list.size(); i-- > 0;) {
    if (i >= list.size()) continue;
    const std::shared_ptr<T> element = list[i];
    visit(element);
  }
}

}  // namespace LiveList
