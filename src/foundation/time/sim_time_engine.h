#pragma once

#include "foundation/collections/observer_list.h"
#include "foundation/time/time_observers.h"

// Follows the game clock in whole steps of one length, as many in a pass as have come due.
class SimTimeEngine {
 public:
  explicit SimTimeEngine(float secondsPerStep);

  double Now() const;

  // Changes the length of the steps, not the time that they cover. 0 or less stops them.
  void ScaleTime(float newScale);

  void RegisterSimTimeObserver(std::shared_ptr<SimTimeObserver> observer);
  void UnregisterSimTimeObserver(const SimTimeObserver& observer);
  void UnregisterAll();

  // One pass. An observer's failure ends it and passes on; the next pass begins with that same step.
  void OnUpdate();

 private:
  float timePerFrame;
  double timeLast;  // up to where the steps have come; a float would lose steps after some hours
  ObserverList<SimTimeObserver> observers;
  float scale = 1;
};
