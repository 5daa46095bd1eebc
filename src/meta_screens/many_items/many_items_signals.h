#pragma once

#include <memory>

#include "engine/context/signal.h"

class AbsAutoEquipEquipmentParameter;

// Lets the player choose what to sell, by kind and rarity.
class ShowSellAllEquipmentSignal : public Engine::Signal<> {};

// Shows what the items would change, and puts them on if the player agrees.
class ShowAutoEquipEquipmentPopupSignal
    : public Engine::Signal<std::shared_ptr<AbsAutoEquipEquipmentParameter>> {};
