/*
 * Keeps the running contexts by address and gives out the newest, whose root also serves the
 * cameras.
 */
#include "interface/scenes/global_data.h"

#include <algorithm>

#include "engine/context/context.h"
#include "engine/core/exception.h"
#include "foundation/scene/camera_utils.h"

// A context needn't be the last to end: with A, B and C running, removing B leaves C the latest.
// An unknown one is ignored.
void GlobalData::RemoveLastestContext(const Engine::Context& context) {
  const auto found = std::find(listContext.begin(), listContext.end(), &context);
  if (found != listContext.end()) listContext.erase(found);
}

Engine::Context& GlobalData::GetLastestContext() const {
  if (listContext.empty()) throw Engine::NullReferenceException("No context is running");
  return *listContext.back();
}

Engine::SceneObject& CameraUtils::RootForCameras() {
  return Engine::InjectionBinder::CrossContext().Get<GlobalData>()->GetLastestContext().Root();
}
