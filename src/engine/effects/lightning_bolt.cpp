/*
 * Draws jagged lines between two objects. Trigger sets how many there are, Flicker rolls new
 * sideways offsets for them, and Draw turns these into points from where the objects are now.
 * Update ages the bolts in game time, so they freeze while the game is paused.
 */
#include "engine/effects/lightning_bolt.h"

#include "engine/core/clock.h"
#include "engine/effects/chance.h"
#include "engine/scene/field_list.h"

namespace Engine {
namespace {

constexpr int MOST_BOLTS = 50;
constexpr int BENDS = 15;  // of one bolt
constexpr float FLICKER_INTERVAL = 0.05f;

}  // namespace

void LightningBolt::OnEnabled() {
  shown = 0;
  if (!waitsForTrigger) Trigger(count);
}

void LightningBolt::Trigger(int atMost) {
  shown = std::clamp(std::min(count, atMost), 0, MOST_BOLTS);
  sinceTrigger = 0;
  // Rolls at once, as Draw goes by the bends and not by the number shown.
  Flicker();
}

void LightningBolt::Flicker() {
  sinceFlicker = 0;
  bends.resize(static_cast<std::size_t>(shown * BENDS));
  for (float& side : bends) side = Chance(-bend, bend);
}

void LightningBolt::Update() {
  const float seconds = Clock::Current().DeltaTime();
  sinceTrigger += seconds;
  sinceFlicker += seconds;
  // The next Flicker then empties the bends, which takes the bolts off the screen.
  if (duration > 0 && sinceTrigger >= duration) shown = 0;
  if (sinceFlicker >= FLICKER_INTERVAL) Flicker();
}

void LightningBolt::Draw(Drawing& drawing) const {
  if (!source || !destination) return;
  const glm::vec3 start = source->transform.Position();
  const glm::vec3 way = destination->transform.Position() - start;
  // The way turned by a quarter in the XY plane, and as long as it there. For a way of (4, 0, 0)
  // and a bend of 0.1, points stray by up to 0.4.
  const glm::vec3 side{-way.y, way.x, 0};
  const Color tinted = LookOf(0).Of(color);
  for (std::size_t first = 0; first < bends.size(); first += BENDS) {
    drawing.Add(start, width);
    for (int i = 0; i < BENDS; ++i) {
      // 15 bends cut the line into 16 parts, from 1/16 to 15/16, so both ends stay on their
      // objects.
      const float part = static_cast<float>(i + 1) / (BENDS + 1);
      drawing.Add(start + way * part + side * bends[first + static_cast<std::size_t>(i)], width);
    }
    drawing.Add(start + way, width);
    drawing.FillLine(tinted);
  }
}

void LightningBolt::Fields(FieldList& fields) {
  Renderer::Fields(fields);
  fields.Part("LightningStart", source);
  fields.Part("LightningEnd", destination);
  fields("count", count);
  fields("duration", duration);
  fields("waitsForTrigger", waitsForTrigger);
  fields("width", width);
  fields("bend", bend);
  fields("color", color);
}

}  // namespace Engine
