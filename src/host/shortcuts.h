#pragma once

#include <string>

#include "engine/application.h"

// For developers: ways to what they want to see. They run frames until they are there.
namespace Host {

// The main scene comes with the saved hero, or with a new one who has a name already.
void GoOnFromTitle(Engine::Application& application, const std::string& scene);

// As soon as nothing lies on it. Fails when that takes too long.
void TapOn(Engine::Application& application, const std::string& button);

}  // namespace Host
