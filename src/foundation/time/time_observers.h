/*
 * One callback for each way of cutting up time: equal scaled steps, physics steps of limited
 * length, the whole time of a frame, and ticks of a size chosen per clock.
 */
#pragma once

// What the time engines call. All times are in seconds.

class SimTimeObserver {
 public:
  virtual ~SimTimeObserver() = default;
  virtual void OnSimTime(float dt) = 0;
};

class ViewPhysicsTimeObserver {
 public:
  virtual ~ViewPhysicsTimeObserver() = default;
  virtual void OnViewPhysicsTime(float dt) = 0;
};

class ViewFrameTimeObserver {
 public:
  virtual ~ViewFrameTimeObserver() = default;
  virtual void OnViewFrameTime(float dt) = 0;
};

class ClockTimeObserver {
 public:
  virtual ~ClockTimeObserver() = default;
  virtual void OnViewClockTime(float dt) = 0;
};
