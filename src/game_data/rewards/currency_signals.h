#pragma once

#include <functional>

#include "engine/context/signal.h"
#include "game_data/profile/resource_data.h"

// How the hero's Blood and Soul are changed. Amounts below 1 change nothing.

class AddBloodSignal : public Engine::Signal<int, AddReason> {};  // saves
class AddSoulSignal : public Engine::Signal<int, AddReason> {};
class ConsumeBloodSignal : public Engine::Signal<int, ConsumeReason> {};
class ConsumeSoulSignal : public Engine::Signal<int, ConsumeReason> {};

enum class ResourcesType { Blood, Soul };

struct CheckAndConsumeResourcesParameter {
  ResourcesType Type{};
  int Val = 0;
  ConsumeReason Reason{};
  std::function<void()> Success;
};

// Pays for something: when the hero has enough, it is taken and Success does what it was for. Then the
// profile is saved, so that both are in the file or neither.
class CheckAndConsumeResourcesSignal : public Engine::Signal<CheckAndConsumeResourcesParameter> {};
