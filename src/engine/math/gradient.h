#pragma once

#include <vector>

#include "engine/math/color.h"

namespace Engine {

class MemberList;

// A colour over time: from key to key in their order, the first before them and the last after them. White
// without keys.
struct Gradient {
  struct Key {
    float time = 0;
    Color color = Color::WHITE;

    void Members(MemberList& members);
  };
  std::vector<Key> keys;

  Color Evaluate(float time) const;

  void Members(MemberList& members);
};

}  // namespace Engine
