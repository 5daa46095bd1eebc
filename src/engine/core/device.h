#pragma once

#include <string>

#include "engine/core/application_part.h"
#include "engine/core/event.h"

namespace Engine {

// What the game asks of the device around it. The host listens while there is a window; in tests and without
// one nobody does, so nothing happens.
class Device : public ApplicationPart<Device> {
 public:
  // Opens an address outside the game, in a browser or whatever the player has for it:
  //   Engine::Device::Current().openAddress.Raise(LocalizationText::FEEDBACK_LINK());
  Event<const std::string&> openAddress;
};

}  // namespace Engine
