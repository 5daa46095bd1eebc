#pragma once

#include <filesystem>
#include <limits>

#include "engine/collision/collision_world.h"
#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/core/device.h"
#include "engine/core/per_application.h"
#include "engine/core/random.h"
#include "engine/core/wall_clock.h"
#include "engine/input/input.h"
#include "engine/localization/localization.h"
#include "engine/resources/resources.h"
#include "engine/scene/component_passes.h"
#include "engine/scene/layers.h"
#include "engine/scene/scene_manager.h"
#include "engine/storage/data_folder.h"
#include "engine/storage/preferences.h"
#include "engine/tasks/main_thread.h"
#include "engine/tasks/task_scheduler.h"
#include "engine/tasks/timers.h"
#include "engine/ui/layout/widget_list.h"
#include "engine/ui/screen.h"
#include "engine/ui/touch_router.h"

namespace Engine {

// The running game: it owns the engine's services and runs the frame. Everyone reaches those by
// their Current(). One at a time, any number one after another.
class Application : public ApplicationPart<Application> {
 public:
  struct Folders {
    std::filesystem::path assets;  // what the game reads
    std::filesystem::path data;    // what it keeps: saves and preferences
  };

  explicit Application(const Folders& folders);
  ~Application();  // tells everyone that the application quits, then takes it down

  void RunFrame(double secondsSinceLastFrame);

  // The real time that loading may take of a frame; at least one piece is loaded in each. At first there is
  // no limit: what can be loaded is there in the next frame, on every machine alike.
  void SetLoadingTime(double seconds) { loadingTime = seconds; }

  // The device sends the game to the background and brings it back.
  void Pause();
  void Resume();

  // Asks the host to end the application after this frame.
  void Quit() { isQuitting = true; }
  bool IsQuitting() const { return isQuitting; }

  // The game can't go on. Where there is a screen, the player reads why; without one the host ends the
  // application with an error code.
  void Fail() { hasFailed = true; }
  bool HasFailed() const { return hasFailed; }

 private:
  // In the order in which they need one another; the last goes first.
  Console console;
  Clock clock;
  WallClock wallClock;
  Random random;
  DataFolder dataFolder;
  Preferences preferences;
  Input input;
  Screen screen;
  Device device;
  Layers layers;
  Resources resources;
  Localization localization;
  CollisionWorld collisionWorld;
  WidgetList widgets;
  TouchRouter touchRouter;
  TaskScheduler tasks;
  ComponentPasses components;
  SceneManager scenes;
  ApplicationStatics statics;
  Timers timers;
  MainThread mainThread;

  double loadingTime = std::numeric_limits<double>::infinity();
  bool isQuitting = false;
  bool hasFailed = false;
};

}  // namespace Engine
