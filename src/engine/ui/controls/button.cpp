/*
 * Describes a button by its sprite's name, or as a touch area.
 */
#include "engine/ui/controls/button.h"

namespace Engine {

std::string Button::Content() const { return spriteName.empty() ? "touch area" : spriteName; }

}  // namespace Engine
