/*
 * Blends the colours of the two keys around a time, and lists the fields under their names for a
 * MemberList.
 */
#include "engine/math/gradient.h"

#include "engine/json/member_list.h"

namespace Engine {

Color Gradient::Evaluate(float time) const {
  if (keys.empty()) return Color::WHITE;
  const auto next = std::find_if(keys.begin(), keys.end(), [&](const Key& key) { return key.time > time; });
  if (next == keys.begin()) return next->color;
  const Key& last = *std::prev(next);
  if (next == keys.end()) return last.color;
  // The divisor is above 0 even where keys share a time, since last.time <= time < next->time.
  return Mix(last.color, next->color, (time - last.time) / (next->time - last.time));
}

void Gradient::Key::Members(MemberList& members) {
  members("time", time);
  members("color", color);
}

void Gradient::Members(MemberList& members) { members("keys", keys); }

}  // namespace Engine
