#pragma once

#include <functional>

#include "engine/context/signal.h"
#include "entity_world/components/entity_type_component.h"
#include "game_data/equipment/equipment_config_id.h"
#include "modifiers/damage/damage_system.h"

// What happens in a run, and what is asked of it.

class OnEntityCreationCompletedSignal : public Engine::Signal<Entity*, EntityType> {};
class OnEntityDeathSignal : public Engine::Signal<EntityDeathEventArgs> {};
class OnEquipmentDropSignal : public Engine::Signal<EquipmentConfigId> {};

// The rules have decided the run.
class OnWinSignal : public Engine::Signal<> {};
class OnLoseSignal : public Engine::Signal<> {};
class ResurrectSignal : public Engine::Signal<std::function<void()>> {};  // and what is done afterwards

// Of the controlled hero and of all minds: true disables them.
class DisableInputAndAISignal : public Engine::Signal<bool> {};

// For developers.
class PauseDungeonLogicSignal : public Engine::Signal<> {};
class SpawnMonsterByAIBehaviourSignal : public Engine::Signal<std::string, float> {};

// For the battle screen.
class PlayBossAppearEffectSignal : public Engine::Signal<Entity*> {};
class PlayDungeonWinEffectSignal : public Engine::Signal<bool> {};  // whether a map's boss was beaten
class PlayDungeonLoseEffectSignal : public Engine::Signal<> {};
