#include "skills/vfx/vfx_logic.h"

#include "skills/environment.h"

namespace Skills {

Engine::SceneObject& DefaultVfxObjectFactory::Instantiate(const Engine::Template& original) {
  return environment.InstantiateSceneObject(original);
}

}  // namespace Skills
