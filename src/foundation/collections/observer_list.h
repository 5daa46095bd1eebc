#pragma once

#include <algorithm>
#include <memory>
#include <vector>

#include "foundation/collections/mutable_iterator.h"

// Observers in the order in which they registered, each once. They may join and leave while they are called:
// who joins is called from the next round on, who leaves not any more.
template <class Observer>
class ObserverList {
 public:
  // A missing observer, or one already in the list, is ignored.
  void Register(std::shared_ptr<Observer> observer) {
    if (observer == nullptr || std::find(observers.begin(), observers.end(), observer) != observers.end())
      return;
    observers.push_back(std::move(observer));
  }

  void Unregister(const Observer& observer) {
    const auto place = std::find_if(observers.begin(), observers.end(),
                                    [&](const auto& registered) { return registered.get() == &observer; });
    if (place == observers.end()) return;
    iterator.OnRemove(static_cast<int>(place - observers.begin()));
    observers.erase(place);
  }

  void UnregisterAll() {
    observers.clear();
    iterator.Reset();
  }

  template <class Call>
  void CallEach(const Call& call) {
    for (iterator.Init(static_cast<int>(observers.size())); iterator.Active(); iterator.Next()) {
      // Held, because it may take itself off the list.
      const std::shared_ptr<Observer> observer = observers[iterator.Index()];
      call(*observer);
    }
    iterator.Reset();
  }

  // The first that matches, or none.
  template <class Match>
  Observer* Find(const Match& match) const {
    for (const auto& observer : observers) {
      if (match(*observer)) return observer.get();
    }
    return nullptr;
  }

 private:
  std::vector<std::shared_ptr<Observer>> observers;
  MutableIterator iterator;
};
