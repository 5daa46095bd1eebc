#pragma once

#include <string>

#include "engine/application.h"

// For developers: ways to what they want to see. They run frames until they are there, and fail when that
// takes too long.
namespace Host {

// The main scene comes with the saved hero, or with a new one who has a name already.
void GoOnFromTitle(Engine::Application& application, const std::string& scene);

// As soon as nothing lies on it.
void TapOn(Engine::Application& application, const std::string& button);

}  // namespace Host
