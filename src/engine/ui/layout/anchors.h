#pragma once

#include <optional>

#include "engine/json/optional_member.h"

namespace Engine {

// Holds one edge of a widget: a fraction of the way across the target (from its left or bottom), then some
// units to the right or up.
struct Anchor {
  float relative = 0;
  float absolute = 0;
};
void ListMembers(Anchor& anchor, MemberList& members);

// The edges that are held. With one of two opposite edges the widget moves, with both it is resized.
struct Anchors {
  std::optional<Anchor> left = {};
  std::optional<Anchor> right = {};
  std::optional<Anchor> bottom = {};
  std::optional<Anchor> top = {};

  // All four, at the target's own edges.
  static Anchors Covering() { return {Anchor{0}, Anchor{1}, Anchor{0}, Anchor{1}}; }

  void Members(MemberList& members);
};

}  // namespace Engine
