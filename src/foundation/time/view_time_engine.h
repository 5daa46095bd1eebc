#pragma once

#include "foundation/collections/observer_list.h"
#include "foundation/time/time_observers.h"

// Hands on the time that each pass finds to have gone by: in short steps, as a whole, or in ticks of a clock.
class ViewTimeEngine {
 public:
  // More than this many physics steps in a pass are dropped.
  static constexpr int MAX_PHYS_FRAMES_PER_VIEW_FRAME = 5;

  explicit ViewTimeEngine(float longestPhysicsStep);

  float Now() const;

  void RegisterPhysicsTimeObserver(std::shared_ptr<ViewPhysicsTimeObserver> observer);
  void UnregisterPhysicsTimeObserver(const ViewPhysicsTimeObserver& observer);

  void RegisterFrameTimeObserver(std::shared_ptr<ViewFrameTimeObserver> observer);
  void UnregisterFrameTimeObserver(const ViewFrameTimeObserver& observer);

  // Clocks of one tick size tick together, on whole multiples of it. A size that isn't positive is refused.
  void RegisterClockTimeObserver(std::shared_ptr<ClockTimeObserver> observer, float tickSize);
  void UnregisterClockTimeObserver(const ClockTimeObserver& observer);

  void UnregisterAll();

  void OnUpdate();

 private:
  struct ViewClockTimeObserver {
    std::shared_ptr<ClockTimeObserver> observer;
    float tickSize;
    float accumulator;  // time towards the next tick
  };
  ViewClockTimeObserver* FindClock(const ClockTimeObserver& observer) const;

  float timePerFrame;
  float timeLast;
  ObserverList<ViewPhysicsTimeObserver> physTimeObservers;
  ObserverList<ViewFrameTimeObserver> frameTimeObservers;
  ObserverList<ViewClockTimeObserver> clockTimeObservers;
};
