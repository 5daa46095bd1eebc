#pragma once

#include <functional>
#include <map>
#include <memory>
#include <vector>

#include "engine/context/injector.h"
#include "engine/tasks/task.h"
#include "interface/scenes/ui_context.h"

namespace Engine {
class Context;
}

class GameLoop;
class GlobalData;

// A reason for a popup that comes by itself when a screen is opened. The context is that of the screen.
class AbsPopupNotify {
 public:
  virtual ~AbsPopupNotify() = default;

  // Asks for the popup, which calls one of the two when it closes: the second ends the queue.
  virtual void Process(Engine::Context& context, std::function<void()> onContinue,
                       std::function<void()> onBreak) const = 0;
  virtual bool IsNotify(Engine::Context& context) const = 0;  // whether it is due
  virtual std::vector<UIContext> SceneActive() const = 0;     // the screens on which it is shown
  // The popup has been asked for: what made it due is over.
  virtual void OnShow(Engine::Context& context) const = 0;
};

// Shows the popups that are due on a screen one after another, each when the one before has been closed.
class PopupNotifyManager : public std::enable_shared_from_this<PopupNotifyManager> {
 public:
  void Inject(Engine::Injector& inject);

  void Setup();  // with the game's own reasons
  void AddAbsNotify(const std::shared_ptr<const AbsPopupNotify>& notify);

  // For a screen that has just been opened. The first popup is asked for inside the call; the action is run
  // when the last one has been closed, at once when none is due.
  void Check(
      UIContext sceneName, std::function<void()> onComplete = [] {});

 private:
  using Notifies = std::vector<std::shared_ptr<const AbsPopupNotify>>;

  struct Queue {
    Notifies due;
    std::function<void()> onComplete;
    std::size_t shown = 0;
    bool isBroken = false;
  };

  Notifies GetListNotify(UIContext context) const;
  static Engine::Task ShowAll(std::shared_ptr<PopupNotifyManager> manager, std::shared_ptr<Queue> queue);
  void ShowNext(const std::shared_ptr<Queue>& queue);

  std::shared_ptr<GlobalData> globalData;
  std::shared_ptr<GameLoop> gameLoop;

  std::map<UIContext, Notifies> dic;
  bool next = true;  // no popup of a queue is open
};
