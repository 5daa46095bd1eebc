/*
 * Adds up the heroes' lines by map and node and prints the sums as two tables. Add has to see all
 * lines before Print, which turns the sums into means and changes nothing.
 */
#include "summary.h"

#include <fmt/format.h>

#include <algorithm>
#include <sstream>

#include "game_data/config/dungeons/dungeon_id.h"

void Summary::Add(const std::string& line) {
  std::istringstream words(line);
  std::string kind, name, result;
  int hero = 0, risen = 0, level = 0, attack = 0;
  float seconds = 0, healthLost = 0;
  words >> kind >> hero >> name;
  // In a cast line the name is the skill and the next word the node; in a run line the name is the
  // node.
  if (kind == "cast" && words >> result) {
    const DungeonId place(result);
    casts[name].insert({place.MapId(), place.NodeId()});
  }
  if (kind != "run" || !(words >> result >> risen >> seconds >> healthLost >> level >> attack)) return;

  const DungeonId id(name);
  Node& node = nodes[{id.MapId(), id.NodeId()}];
  if (result == "stuck") ++node.stuck;
  if (result == "lost") ++node.lost;
  // Lost and stuck runs are only counted, so the means below speak of wins alone.
  if (result != "won") return;
  ++node.won;
  node.risen += risen;
  node.seconds += seconds;
  node.healthLost += healthLost;
  node.level += level;
  node.attack += attack;
}

void Summary::Print() const {
  fmt::print("\n{:6}{:>5}{:>7}{:>6}{:>7}{:>9}{:>13}{:>7}{:>8}\n", "node", "won", "risen", "lost", "stuck",
             "seconds", "health lost", "level", "attack");
  for (const auto& [id, node] : nodes) {
    // A node that was never won divides by 1 and shows 0. Two wins with 0.2 and 0.4 health lost
    // show 30%.
    const auto mean = [runs = std::max(node.won, 1)](auto sum) {
      return static_cast<float>(sum) / static_cast<float>(runs);
    };
    fmt::print("{:6}{:5}{:7}{:6}{:7}{:9.0f}{:12.0f}%{:7.1f}{:8.0f}\n",
               fmt::format("{}_{}", id.first, id.second), node.won, node.risen, node.lost, node.stuck,
               mean(node.seconds), 100 * mean(node.healthLost), mean(node.level), mean(node.attack));
  }
  fmt::print("\nWhat monsters have cast, and where:\n");
  for (const auto& [skill, places] : casts) {
    fmt::print("{:24}", skill);
    for (const auto& [map, node] : places) fmt::print(" {}_{}", map, node);
    fmt::print("\n");
  }
}
