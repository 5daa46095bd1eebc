/*
 * Queues texts and lets them float up as labels. Update starts the text that has waited longest,
 * then places, scales and fades the running ones by their age. A label whose text is over is
 * switched off and kept, so a new one is made when none is spare. The start of a text depends on
 * the one started before it, so the entries have to stay in order of start.
 */
#include "characters/hud/hud_text.h"

#include <cmath>

#include "engine/core/clock.h"
#include "engine/effects/chance.h"
#include "engine/scene/field_list.h"
#include "engine/ui/add_child.h"
#include "interface/texts/format_text.h"

namespace {

constexpr float smallest = 0.001f;   // a text's scale is never less
constexpr float highestStart = 70;   // above the emitter; texts don't pile up further
constexpr float lineHeight = 0.75f;  // of the font's size

}  // namespace

// The settings are named here; the queue, the running entries and the spare labels are state and
// stay out.
void HUDText::Fields(Engine::FieldList& fields) {
  fields("font", font);
  fields("fontStyle", fontStyle);
  fields("depth", depth);
  fields("textFormat", textFormat);
  fields("duration", duration);
  fields("delayBetweenEntry", delayBetweenEntry);
  fields("maxOffsetValue", maxOffsetValue);
  fields("offsetCurve", offsetCurve);
  fields("alphaCurve", alphaCurve);
  fields("maxScaleValue", maxScaleValue);
  fields("scaleCurve", scaleCurve);
  fields("maxRandomStartOffset", maxRandomStartOffset);
  fields("shiftOffset", shiftOffset);
}

void HUDText::Add(std::string text, const HUDTextInfo& hudInfo) {
  queuedEntry.push_back({std::move(text), hudInfo});
}

void HUDText::Add(float value, const HUDTextInfo& hudInfo) {
  // The sign is chosen before rounding, so 0.3 gives "+0", while -12.4 gives "12".
  Add(fmt::format("{}{:.0f}", value > 0 ? "+" : "", std::abs(std::nearbyint(value))), hudInfo);
}

void HUDText::Update() {
  if (!queuedEntry.empty()) {
    // Moved out first, as the erase destroys or overwrites the front element.
    const Queued next = std::move(queuedEntry.front());
    queuedEntry.erase(queuedEntry.begin());
    Start(next);
  }
  // Comes after Start, so that a new text gets its place, scale and alpha in the same frame and a
  // reused label doesn't appear where its last text ended.
  ShowAll();
}

void HUDText::ShowAll() {
  // The test does work too: Show moves the label, and a finished one goes to the spare ones. An
  // entry whose label is gone is dropped without keeping anything.
  std::erase_if(entries, [this](const Entry& entry) {
    if (Show(entry)) return false;
    if (entry.label) {
      entry.label->Object().SetActive(false);
      unused.push_back(entry.label);
    }
    return true;
  });
}

void HUDText::Start(const Queued& queued) {
  const HUDTextInfo& style = queued.style;
  Engine::Label& label = TakeLabel();
  label.color = style.color;
  label.effectColor = style.outlineColor;
  label.gradientTop = style.gradientTop;
  label.gradientBottom = style.gradientBot;
  label.fontSize = style.size;
  label.effectDistance = glm::vec2(style.outlineSize);
  label.text = queued.text;
  if (!textFormat.empty()) label.text = FormatText(textFormat, queued.text);
  // StartOffset runs before the new entry is in the list, so the last entry it looks at is the
  // previous text.
  entries.push_back({Engine::Clock::Current().Time(), StartOffset(), label});
}

Engine::Label& HUDText::TakeLabel() {
  while (!unused.empty()) {
    const Engine::Ref<Engine::Label> label = unused.back();
    unused.pop_back();
    // A spare label may have been destroyed meanwhile; it is dropped and the next one tried.
    if (!label) continue;
    label->Object().SetActive(true);
    return *label;
  }
  auto& label = Engine::AddChild(Object(), fmt::format("{}", counter++)).Add<Engine::Label>();
  // Set once, when the label is made. Start sets what differs from text to text, and so a reused
  // label keeps the font and depth it began with.
  label.font = font;
  label.fontStyle = fontStyle;
  label.depth = depth;
  label.overflow = Engine::Label::Overflow::ResizeFreely;
  label.effect = Engine::Label::Effect::Outline;
  label.hasGradient = true;
  return label;
}

// Somewhere around the emitter, or above a text that has only just started.
glm::vec3 HUDText::StartOffset() const {
  // Whole hundredths from -1 to 1: a draw of 37.6 gives 0.37.
  const auto part = [] { return std::floor(Engine::Chance(-100, 100)) / 100; };
  const float x = part(), y = part(), z = part();
  glm::vec3 start = maxRandomStartOffset * glm::vec3(x, y, z) + shiftOffset;
  if (entries.empty() || !entries.back().label) return start;
  const Entry& before = entries.back();
  // The upper edge of the previous text where it is now: at height 20 with font size 32 it is 20 +
  // 32 * 0.75 = 44.
  const float above = before.label->Object().transform.LocalPosition().y +
                      static_cast<float>(before.label->fontSize) * lineHeight;
  const bool followsSoon = Engine::Clock::Current().Time() - before.time < delayBetweenEntry;
  // Just the height is replaced; the sideways scatter stays. With a shift of 0, a text goes on top
  // at 44, but at 80 it would pass the limit of 70 and keeps its random height.
  if (followsSoon && above < shiftOffset.y + highestStart) start.y = above;
  return start;
}

bool HUDText::Show(const Entry& entry) const {
  const float age = Engine::Clock::Current().Time() - entry.time;
  if (age > duration || !entry.label) return false;
  const float part = age / duration;
  // The default scale curve begins at 0, so a text starts at the smallest scale instead of at
  // none.
  const float scale = std::max(scaleCurve.Evaluate(part) * maxScaleValue, smallest);
  entry.label->color.a = alphaCurve.Evaluate(part);
  Engine::Transform& transform = entry.label->Object().transform;
  transform.SetLocalPosition(entry.startOffset +
                             glm::vec3(0, offsetCurve.Evaluate(part) * maxOffsetValue, 0));
  transform.SetLocalScale(glm::vec3(scale));
  return true;
}
