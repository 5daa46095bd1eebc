/*
 * Guards DoConsume: an unavailable resource throws with its reason before anything is used up.
 */
#include "skills/framework/resource.h"

#include <fmt/format.h>

#include "engine/core/exception.h"

namespace Skills {

void Resource::Consume() {
  if (!IsAvailable()) {
    throw Engine::Exception(
        fmt::format("Resource is unavailable. Reason: {}", ShowReasonForUnavailability()));
  }
  DoConsume();
}

}  // namespace Skills
