#pragma once

#include <string>

#include "entity_world/systems/entity_system.h"
#include "entity_world/systems/processing_system.h"
#include "entity_world/systems/timer.h"

// Systems that run once in an interval of real time, whatever the game's time does. An interval that ends
// while the system is disabled is used up all the same.

class IntervalEntitySystem : public EntitySystem {
 public:
  IntervalEntitySystem(Engine::Ticks interval, Aspect selected);

 protected:
  bool CheckProcessing() override;

 private:
  Timer timer;
};

class IntervalEntityProcessingSystem : public IntervalEntitySystem {
 public:
  using IntervalEntitySystem::IntervalEntitySystem;

 protected:
  void ProcessEntities(const ProcessingList& entities) override;
  virtual void Process(Entity* entity) = 0;
};

class IntervalTagSystem : public TagSystem {
 public:
  IntervalTagSystem(Engine::Ticks interval, std::string entityTag);

 protected:
  bool CheckProcessing() override;

 private:
  Timer timer;
};
