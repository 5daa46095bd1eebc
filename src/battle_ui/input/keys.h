#pragma once

#include "engine/input/input.h"

// The keyboard in this frame.
inline bool IsHeld(Engine::Key key) { return Engine::Input::Current().IsHeld(key); }
inline bool WasPressed(Engine::Key key) { return Engine::Input::Current().WasPressed(key); }
