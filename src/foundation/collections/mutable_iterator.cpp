#include "foundation/collections/mutable_iterator.h"

void MutableIterator::Init(int entryCount) {
  index = 0;
  count = entryCount;
}

void MutableIterator::OnRemove(int removedIndex) {
  if (removedIndex >= count) return;  // joined during the walk, or nobody walks
  --count;
  // Also for the current entry: the walk steps on after it, to the one that took its place.
  if (index >= removedIndex) --index;
}
