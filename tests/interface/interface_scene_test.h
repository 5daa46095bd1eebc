#pragma once

#include "engine/context/context.h"
#include "interface/popups/popup_manager.h"
#include "interface/scenes/global_data.h"
#include "support/application_test.h"

// A scene of the game with the shipped layouts and texts, and the signals that all scenes have.
class InterfaceSceneTest : public ApplicationTest {
 protected:
  InterfaceSceneTest();

  // Ends the one that there is and everything in it.
  void StartScene();

  template <class S, class... Args>
  void Dispatch(Args&&... args) {
    context->injectionBinder.Get<S>()->Dispatch(std::forward<Args>(args)...);
  }

  // The scene's one T, which has been shown before.
  template <class T>
  T& Get() {
    return *context->Root().FindInChildren<T>(Engine::Search::All);
  }

  const std::shared_ptr<GlobalData> globalData = std::make_shared<GlobalData>();
  const std::shared_ptr<PopupManager> popupManager = std::make_shared<PopupManager>();
  Engine::Context* context = nullptr;
};
