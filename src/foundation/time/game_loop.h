#pragma once

#include <memory>
#include <string>

#include "engine/tasks/task_runner.h"
#include "foundation/time/sim_time_engine.h"
#include "foundation/time/view_time_engine.h"

// Calls its observers in fixed steps of game time, however irregular the frames are. It runs from Start for
// as long as somebody holds it; a failure ends the frame's pass and is logged. Made with make_shared.
class GameLoop : public std::enable_shared_from_this<GameLoop> {
 public:
  static constexpr std::string_view TypeName = "GameLoop";
  static constexpr float VIEW_PHYSICS_TIME_PER_FRAME = 0.033f;

  GameLoop(std::string loopName, int fps);
  virtual ~GameLoop() = default;

  const std::string& Name() const { return name; }

  // Missing and known ones are ignored.
  virtual void RegisterSimTimeObserver(std::shared_ptr<SimTimeObserver> observer);

  // Once. Makes a scene object "Timing" that runs the loop's task, and others' by Timing().
  virtual void Start();
  // Lets go of all observers; new ones may come.
  virtual void ShutDown();
  // Of the steps' length.
  virtual void Scale(float scale);

  // Both are empty until the start.
  const Engine::Ref<Engine::TaskRunner>& Timing() const { return timing; }
  const Engine::TaskHandle& TaskHandle() const { return taskHandle; }

 protected:
  // From now on there is a pass a frame, the first inside this call.
  void RunOn(Engine::TaskRunner& runner, std::string tag);
  virtual void Pass();

 private:
  static Engine::Task Run(std::weak_ptr<GameLoop> loop);
  static bool PassOf(const std::weak_ptr<GameLoop>& loop);

  std::string name;
  SimTimeEngine simTimeEngine;
  ViewTimeEngine viewTimeEngine;
  Engine::TaskHandle taskHandle;
  Engine::Ref<Engine::TaskRunner> timing;
};
