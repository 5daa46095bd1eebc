#pragma once

#include "engine/tasks/promise.h"

// Something of the platform's that is brought up at launch. The promise resolves when it is ready.
class PlatformDependentService {
 public:
  virtual ~PlatformDependentService() = default;

  virtual Engine::Promise<> InitForEditor() = 0;  // without the platform
  virtual Engine::Promise<> InitForAndroidOrIos() = 0;
};
