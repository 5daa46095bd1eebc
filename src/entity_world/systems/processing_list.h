#pragma once

#include <iterator>
#include <vector>

class Entity;

// The entities that a system processes, in order. A new one takes the place that was freed last; a sorted
// list keeps them in order of id instead. Walking it stays safe while it changes.
class ProcessingList {
 public:
  explicit ProcessingList(bool sortedById = false) : isSorted(sortedById) {}

  bool Add(Entity* entity);  // false when it was there
  bool Remove(const Entity* entity);
  bool Contains(const Entity* entity) const;

  class Iterator {
   public:
    explicit Iterator(const ProcessingList& walked) : places(walked.places) { ++*this; }

    Entity* operator*() const { return entity; }
    Iterator& operator++() {
      entity = nullptr;
      while (entity == nullptr && next < places.size()) entity = places[next++];
      return *this;
    }
    bool operator==(std::default_sentinel_t) const { return entity == nullptr; }

   private:
    const std::vector<Entity*>& places;
    std::size_t next = 0;
    Entity* entity = nullptr;  // none at the end
  };
  Iterator begin() const { return Iterator(*this); }
  std::default_sentinel_t end() const { return {}; }

 private:
  std::size_t TakePlace(std::size_t id);

  bool isSorted;
  std::vector<Entity*> places;          // none where a place is free
  std::vector<std::size_t> freePlaces;  // the one freed last at the end
  std::vector<std::size_t> placeById;
};
