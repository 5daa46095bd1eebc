#pragma once

#include <functional>
#include <map>
#include <memory>

#include "engine/core/application_part.h"

namespace Engine {

// The way back for what completes on another thread.
class MainThread : public ApplicationPart<MainThread> {
 public:
  MainThread();
  ~MainThread();

  // A call that another thread can make, at any time and once. The work is then done on the main thread, at
  // the start of the next frame, and it never leaves that thread. After the application's end the call is
  // nothing.
  std::function<void()> CallBack(std::function<void()> work);

  // The frame's side.
  void Step();

 private:
  struct Calls;

  std::shared_ptr<Calls> calls;  // outlives the application while another thread can still call
  std::map<int, std::function<void()>> awaited;
  int lastId = 0;
};

}  // namespace Engine
