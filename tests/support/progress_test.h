#pragma once

#include "engine/context/command_binder.h"
#include "engine/context/mediation_binder.h"
#include "game_data/analytics/metrics.h"
#include "game_data/profile/save_and_load_controller.h"
#include "support/equipment_test.h"

// A hero whose profile is changed through the game's signals. It rises up to level 5, for 100, 200, 400 and 0
// points of experience.
class ProgressTest : public EquipmentTest {
 protected:
  ProgressTest();

  template <class S>
  S& Signal() {
    return *binder.Get<S>();
  }

  // What happened, in order: what tests note, the events that are sent, and "save" wherever the save file has
  // been written since the line before.
  void Note(std::string line);
  std::vector<std::string> TakeJournal();

  // Notes each dispatch of a signal, before its commands run.
  template <class S>
  void Watch(std::string name) {
    Signal<S>().AddListener([this, name](const auto&...) { Note(name); });
  }

  const std::shared_ptr<MainCharacterData> hero = std::make_shared<MainCharacterData>();
  const std::shared_ptr<Metrics> metrics = std::make_shared<Metrics>();
  Engine::InjectionBinder binder;
  Engine::CommandBinder commands{binder};
  Engine::MediationBinder mediators;

 private:
  void NoteSave();

  std::vector<std::string> journal;
};
