#pragma once

namespace Engine {

// Makes all kinds of widgets, tweens and atlases known to template files.
void NameWidgets();

}  // namespace Engine
