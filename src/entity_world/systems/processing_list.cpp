/*
 * Keeps entities in slots, with an index from id to slot, so that adding, removing and looking up
 * need no search. Removal empties a slot and doesn't shift the others, which lets a walk by index
 * go on meanwhile.
 */
#include "entity_world/systems/processing_list.h"

#include "entity_world/entities/entity.h"

namespace {

constexpr std::size_t nowhere = static_cast<std::size_t>(-1);

}  // namespace

bool ProcessingList::Contains(const Entity* entity) const {
  const auto id = static_cast<std::size_t>(entity->Id());
  return id < placeById.size() && placeById[id] != nowhere;
}

bool ProcessingList::Add(Entity* entity) {
  if (Contains(entity)) return false;
  const auto id = static_cast<std::size_t>(entity->Id());
  const std::size_t place = TakePlace(id);
  // A sorted list grows up to the id: id 7 in an empty one makes eight slots, seven of them empty.
  if (place >= places.size()) places.resize(place + 1);
  places[place] = entity;
  if (id >= placeById.size()) placeById.resize(id + 1, nowhere);
  placeById[id] = place;
  return true;
}

std::size_t ProcessingList::TakePlace(std::size_t id) {
  // The id itself is the slot, which gives the order without sorting.
  if (isSorted) return id;
  if (freePlaces.empty()) return places.size();
  const std::size_t place = freePlaces.back();
  freePlaces.pop_back();
  return place;
}

bool ProcessingList::Remove(const Entity* entity) {
  if (!Contains(entity)) return false;
  std::size_t& place = placeById[static_cast<std::size_t>(entity->Id())];
  places[place] = nullptr;
  // Must come before the index entry is cleared: `place` refers to that entry.
  if (!isSorted) freePlaces.push_back(place);
  place = nowhere;
  return true;
}
