/*
 * Runs a module's stored registrations on a world in the order of their declaration, and builds
 * the plain or the multi-threaded pool that a declaration asks for.
 */
#include "entity_world/templates/entity_module.h"

void EntityModule::RegisterIn(EntityWorld& world) const {
  for (const auto& registration : registrations) registration(world);
}

std::unique_ptr<IComponentPool> MakePool(const ComponentPoolDeclaration& declaration) {
  const auto& [initialSize, resizeSize, isResizable, isSupportMultiThread, create] = declaration;
  if (isSupportMultiThread) {
    return std::make_unique<ComponentPoolMultiThread>(initialSize, resizeSize, isResizable, create);
  }
  return std::make_unique<ComponentPool>(initialSize, resizeSize, isResizable, create);
}
