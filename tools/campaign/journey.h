#pragma once

#include <functional>
#include <set>
#include <string>

#include "engine/application.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "support/scripted_player.h"
#include "support/set_clock.h"

class DungeonRun;

// What became of one run.
struct Run {
  DungeonId node;
  enum class Result { Won, Lost, Stuck } result = Result::Stuck;
  bool isRisen = false;  // he has needed his one resurrection
  float seconds = 0;
  float healthLost = 0;  // 1 is all that the hero can have
  int level = 0;
  float attack = 0;
};

// One hero's way from the first node on, in the whole game: a new game, run after run, with the level that he
// has reached by then, the best that he has found on his body and his Blood spent on it.
class Journey {
 public:
  struct Watcher {
    std::function<void(const Run&)> run;
    // Each skill of a monster, once in a run.
    std::function<void(const std::string&, const DungeonId&)> cast;
    std::function<void(const std::string&)> failure;  // that the game has logged
  };
  // Equal seeds make equal journeys. A plain hero keeps to what he began with.
  Journey(int seed, bool isPlainHero, const std::filesystem::path& data, Watcher journeyWatcher);
  ~Journey();

  Run::Result Play(const DungeonId& node);

 private:
  void BeginNewGame();
  Run::Result FightToTheEnd(const DungeonRun& dungeon);
  void Enter(const DungeonId& node);
  void WatchCasts(const DungeonId& node);
  void DressUp() const;
  void Enhance() const;

  void TapOn(std::string_view button);
  void Frame();
  bool RunFramesUntil(const std::function<bool()>& condition, int seconds);

  const bool isPlain;
  const Watcher watcher;
  Engine::Application app;
  const SetClock clock;  // from which the fights take their dice
  ScriptedPlayer player;
  std::set<std::string> casts;
};
