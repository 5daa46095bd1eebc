/*
 * Fills the area that a blade has swept. While it runs, LateUpdate drops the places older than the
 * length and adds the newest at the back; after a stop it only counts the time of the fade. Draw
 * goes along the tips from old to new, then back along the inner edge.
 */
#include "engine/effects/weapon_trail.h"

#include "engine/core/clock.h"
#include "engine/scene/field_list.h"

namespace Engine {

void WeaponTrail::OnEnabled() {
  places.clear();
  isStopped = false;
  sinceStop = 0;
}

void WeaponTrail::LateUpdate() {
  const float seconds = Clock::Current().DeltaTime();
  if (isStopped) {
    sinceStop += seconds;
    if (sinceStop >= fadeOutDuration) places.clear();
    return;
  }
  for (Place& place : places) place.age += seconds;
  std::erase_if(places, [this](const Place& place) { return place.age > length; });
  const Transform& transform = Object().transform;
  places.push_back({transform.ToWorld(hilt), transform.ToWorld(tip), 0});
}

void WeaponTrail::Draw(Drawing& drawing) const {
  if (places.size() < 2) return;
  for (const Place& place : places) drawing.Add(place.tip);
  const float oldest = places.front().age;
  // The oldest place is skipped, as its tip is already the point. One half as old as the oldest
  // adds the middle of its blade.
  for (auto place = places.rbegin(); place != places.rend() - 1; ++place) {
    drawing.Add(glm::mix(place->hilt, place->tip, oldest > 0 ? place->age / oldest : 0));
  }
  Color left = LookOf(0).Of(color);
  if (isStopped) left.a *= 1 - sinceStop / fadeOutDuration;
  drawing.FillSmooth(left);
}

void WeaponTrail::Fields(FieldList& fields) {
  Renderer::Fields(fields);
  fields("hilt", hilt);
  fields("tip", tip);
  fields("length", length);
  fields("color", color);
  fields("fadeOutDuration", fadeOutDuration);
}

}  // namespace Engine
