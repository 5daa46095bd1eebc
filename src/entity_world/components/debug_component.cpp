/*
 * Passes messages on to DLog while the switch is on, and otherwise drops them.
 */
#include "entity_world/components/debug_component.h"

#include "foundation/dlog.h"

void DebugComponent::Log(const std::function<std::string()>& messageProvider) const {
  if (isDebug) DLog::Log(messageProvider());
}

void DebugComponent::Log(const std::string& message) const {
  if (isDebug) DLog::Log(message);
}
