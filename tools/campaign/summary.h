#pragma once

#include <map>
#include <set>
#include <string>

// What the heroes of a campaign have lived through, node by node.
class Summary {
 public:
  void Add(const std::string& line);  // of those that main.cpp describes; others are passed over
  void Print() const;

 private:
  struct Node {
    int won = 0;
    int lost = 0;
    int stuck = 0;
    int risen = 0;         // of those that were won
    float seconds = 0;     // in them
    float healthLost = 0;  // in them
    int level = 0;
    int attack = 0;
  };
  using NodeId = std::pair<int, int>;
  std::map<NodeId, Node> nodes;
  std::map<std::string, std::set<NodeId>> casts;  // where monsters have cast which skill
};
