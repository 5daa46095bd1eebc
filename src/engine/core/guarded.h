#pragma once

#include <exception>

#include "engine/core/console.h"

namespace Engine {

// Runs what must not end the frame: a failure is reported, and the caller goes on.
template <class Work>
void Guarded(const SceneObject* context, Work&& work) {
  try {
    work();
  } catch (...) {
    Console::Current().ReportException(std::current_exception(), context);
  }
}

}  // namespace Engine
