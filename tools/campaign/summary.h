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
    float seconds = 0;     // of the runs that were won
    float healthLost = 0;  // in them
    int level = 0;
    int attack = 0;
  };
  std::map<std::pair<int, int>, Node> nodes;
  std::set<std::string> casts;
};
