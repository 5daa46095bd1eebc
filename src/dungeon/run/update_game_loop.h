#pragma once

#include "foundation/collections/observer_list.h"
#include "foundation/time/game_loop.h"

// Calls its observers once a frame with the frame's time. A run pauses and slows down with the whole game, so
// the loop has no scale of its own. A failure ends the frame's pass.
class UpdateGameLoop final : public GameLoop {
 public:
  using GameLoop::GameLoop;

  void RegisterSimTimeObserver(std::shared_ptr<SimTimeObserver> observer) override;
  void Start() override;
  void ShutDown() override {}
  void Scale(float) override {}

 protected:
  void Pass() override;

 private:
  ObserverList<SimTimeObserver> observers;
};
