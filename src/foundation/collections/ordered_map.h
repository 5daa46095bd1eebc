#pragma once

#include <deque>
#include <functional>
#include <iterator>
#include <optional>
#include <unordered_map>
#include <utility>
#include <vector>

// A table that is walked in the order in which its entries came. An entry that is replaced keeps its place;
// a new one takes the place that was freed last, or the end when none is free. References stay good until
// their own entry goes.
template <class Key, class Value>
class OrderedMap {
  using Entry = std::pair<const Key, Value>;
  using Places = std::deque<std::optional<Entry>>;

  template <class PlaceIterator, class Visited>
  class Iterator;

 public:
  using key_type = Key;
  using mapped_type = Value;
  using value_type = Entry;
  using iterator = Iterator<typename Places::iterator, Entry>;
  using const_iterator = Iterator<typename Places::const_iterator, const Entry>;

  OrderedMap() = default;
  OrderedMap(const OrderedMap&) = default;
  OrderedMap(OrderedMap&&) = default;
  OrderedMap& operator=(OrderedMap other);

  std::size_t size() const { return placeOf.size(); }
  bool empty() const { return placeOf.empty(); }

  // None when there is no such entry.
  Value* Find(const Key& key);
  const Value* Find(const Key& key) const { return const_cast<OrderedMap*>(this)->Find(key); }
  bool Contains(const Key& key) const { return placeOf.contains(key); }

  // Makes an entry with an empty value when there is none.
  Value& operator[](const Key& key);
  // Changes nothing and answers false when there already is such an entry.
  bool Add(const Key& key, Value value);
  bool Remove(const Key& key);

  iterator begin() { return {places.begin(), places.end()}; }
  iterator end() { return {places.end(), places.end()}; }
  const_iterator begin() const { return {places.begin(), places.end()}; }
  const_iterator end() const { return {places.end(), places.end()}; }

 private:
  Value& Insert(const Key& key, Value value);

  Places places;
  std::vector<std::size_t> freePlaces;  // the one freed last at the end
  std::unordered_map<Key, std::size_t> placeOf;
};

template <class Key, class Value>
template <class PlaceIterator, class Visited>
class OrderedMap<Key, Value>::Iterator {
 public:
  using iterator_category = std::forward_iterator_tag;
  using difference_type = std::ptrdiff_t;
  using value_type = Entry;
  using pointer = Visited*;
  using reference = Visited&;

  Iterator() = default;
  Iterator(PlaceIterator start, PlaceIterator stop) : place(start), end(stop) { SkipFreePlaces(); }

  reference operator*() const { return **place; }
  pointer operator->() const { return &**place; }
  Iterator& operator++() {
    ++place;
    SkipFreePlaces();
    return *this;
  }
  Iterator operator++(int) {
    const Iterator before = *this;
    ++*this;
    return before;
  }
  bool operator==(const Iterator& other) const { return place == other.place; }

 private:
  void SkipFreePlaces() {
    while (place != end && !place->has_value()) ++place;
  }

  PlaceIterator place;
  PlaceIterator end;
};

template <class Key, class Value>
OrderedMap<Key, Value>& OrderedMap<Key, Value>::operator=(OrderedMap other) {
  places.swap(other.places);
  freePlaces.swap(other.freePlaces);
  placeOf.swap(other.placeOf);
  return *this;
}

template <class Key, class Value>
Value* OrderedMap<Key, Value>::Find(const Key& key) {
  const auto found = placeOf.find(key);
  return found == placeOf.end() ? nullptr : &places[found->second]->second;
}

template <class Key, class Value>
Value& OrderedMap<Key, Value>::operator[](const Key& key) {
  Value* const found = Find(key);
  return found != nullptr ? *found : Insert(key, Value{});
}

template <class Key, class Value>
bool OrderedMap<Key, Value>::Add(const Key& key, Value value) {
  if (Contains(key)) return false;
  Insert(key, std::move(value));
  return true;
}

template <class Key, class Value>
bool OrderedMap<Key, Value>::Remove(const Key& key) {
  const auto found = placeOf.find(key);
  if (found == placeOf.end()) return false;
  const std::size_t place = found->second;
  placeOf.erase(found);  // first: the key may be the entry's own
  freePlaces.push_back(place);
  places[place].reset();
  return true;
}

template <class Key, class Value>
Value& OrderedMap<Key, Value>::Insert(const Key& key, Value value) {
  if (freePlaces.empty()) {
    freePlaces.push_back(places.size());
    places.emplace_back();
  }
  const std::size_t place = freePlaces.back();
  places[place].emplace(key, std::move(value));
  placeOf.emplace(key, place);
  freePlaces.pop_back();
  return places[place]->second;
}
