#pragma once

#include "engine/context/signal.h"

// Asks for the settings.
class ShowSettingPopupSignal : public Engine::Signal<> {};
