#include "foundation/mutable_iterator.h"

void MutableIterator::Init(int entryCount) {
  index = 0;
  count = entryCount;
}

void MutableIterator::OnRemove(int removedIndex) {
  if (count <= 0) return;
  --count;
  // Also for the current entry: the walk steps on after it, to the one that took its place.
  if (index >= removedIndex) --index;
}
