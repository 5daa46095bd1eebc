#pragma once

#include <string>

#include "foundation/collections/ordered_map.h"

// A part of the game's rules, read from a file of its own when the game starts. What it looks up fast points
// into its own tables, so it can be moved but not copied.
//
// A look-up that gives a reference fails when nothing is found; one that gives a pointer gives null.
class Config {
 public:
  Config() = default;
  Config(Config&&) = default;
  Config& operator=(Config&&) = default;
  virtual ~Config() = default;

  // Called once, when the fields have been read. The content is the whole file.
  virtual void OnMapValue(const std::string& content);
};

// Rows by their names, in the order of the file.
template <class Row>
using ConfigTable = OrderedMap<std::string, Row>;
