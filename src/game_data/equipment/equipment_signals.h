/*
 * Declares the messages by which equipment is enhanced, sold and worn. Each signal is a type of
 * its own with nothing added to the base, so that those with the same payload stay distinct.
 * Requests come first, and the On... signals tell the outcome.
 */
#pragma once

#include <memory>
#include <vector>

#include "engine/context/signal.h"

// Names are enough here, as a shared_ptr can be declared for an incomplete type.
class AbsAutoEquipEquipmentParameter;
class EquipmentCollectData;

// ---- what the player asks for, with items that the hero owns ----

class EnhanceEquipmentSignal : public Engine::Signal<std::shared_ptr<EquipmentCollectData>> {};
class SellEquipmentSignal : public Engine::Signal<std::shared_ptr<EquipmentCollectData>> {};
class SellAllEquipmentSignal : public Engine::Signal<std::vector<std::shared_ptr<EquipmentCollectData>>> {};
class EquipEquipmentSignal : public Engine::Signal<std::shared_ptr<EquipmentCollectData>> {};
class UnequipEquipmentSignal : public Engine::Signal<std::shared_ptr<EquipmentCollectData>> {};
class RemoveEquipmentSignal : public Engine::Signal<std::shared_ptr<EquipmentCollectData>> {};
class AutoEquipEquipmentSignal : public Engine::Signal<std::shared_ptr<AbsAutoEquipEquipmentParameter>> {};

// ---- what has come of it ----

class OnEnhanceEquipmentSignal : public Engine::Signal<std::shared_ptr<EquipmentCollectData>> {};
class OnSellEquipmentSignal : public Engine::Signal<std::shared_ptr<EquipmentCollectData>> {};
// Carries no items, so a listener has to look up for itself what is left.
class OnSellAllEquipmentSuccessSignal : public Engine::Signal<> {};
class OnEquipEquipmentSignal : public Engine::Signal<std::shared_ptr<EquipmentCollectData>> {};
class OnUnequipEquipmentSignal : public Engine::Signal<std::shared_ptr<EquipmentCollectData>> {};
class OnAutoEquipEquipmentSignal : public Engine::Signal<> {};
