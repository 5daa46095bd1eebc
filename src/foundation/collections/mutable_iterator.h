#pragma once

// Walks a list by position while entries leave it: whoever removes one says so with OnRemove. Entries that
// join during the walk are not visited.
class MutableIterator {
 public:
  void Init(int entryCount);
  void Reset() { Init(0); }

  int Index() const { return index; }
  int Count() const { return count; }
  bool Active() const { return index < count; }
  void Next() { ++index; }

  void OnRemove(int removedIndex);

 private:
  int index = 0;
  int count = 0;  // 0 while nobody walks
};
