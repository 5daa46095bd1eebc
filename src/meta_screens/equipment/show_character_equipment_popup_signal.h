#pragma once

#include "engine/context/signal.h"

// Opens the screen on which the player dresses the hero. Who dispatches it hides itself first.
class ShowCharacterEquipmentPopupSignal : public Engine::Signal<> {};
