#pragma once

namespace Engine {

// Makes the drawable components and the effects known to template files.
void NameEffects();

}  // namespace Engine
