#pragma once

#include <string>
#include <vector>

#include "engine/math/curve.h"
#include "engine/ui/pictures/label.h"
#include "interface/texts/hud_config.h"

// Lets texts float up and fade: one new one a frame, however many are added. In the game's time.
class HUDText final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "HUDText";

  std::string font;  // the path of its resource; empty: the game's own
  Engine::FontStyle fontStyle = Engine::FontStyle::Normal;
  int depth = 10;
  std::string textFormat;  // with the text in place of "{0}"; empty: just the text

  float duration = 1;               // seconds; the curves run over this time
  float delayBetweenEntry = 0.15f;  // what follows sooner starts above the one before
  float maxOffsetValue = 1;
  Engine::Curve offsetCurve{{{0, 0}, {3, 40}}};
  Engine::Curve alphaCurve{{{1, 1}, {3, 0}}};
  float maxScaleValue = 1;
  Engine::Curve scaleCurve{{{0, 0}, {0.25f, 1}}};
  glm::vec3 maxRandomStartOffset{30, 10, 0};
  glm::vec3 shiftOffset{0};

  void Add(std::string text, const HUDTextInfo& hudInfo);
  // A gain as "+12", a loss as "12"; halves go to the even neighbour.
  void Add(float value, const HUDTextInfo& hudInfo);

  void Fields(Engine::FieldList& fields) override;
  void OnEnabled() override { ShowAll(); }  // some may have ended while nobody saw them
  void OnDisabled() override { queuedEntry.clear(); }
  void Update() override;

 private:
  struct Queued {
    std::string text;
    HUDTextInfo style;
  };
  struct Entry {
    float time;  // at which it started
    glm::vec3 startOffset;
    Engine::Ref<Engine::Label> label;
  };

  void Start(const Queued& queued);
  void ShowAll();
  Engine::Label& TakeLabel();
  glm::vec3 StartOffset() const;
  bool Show(const Entry& entry) const;  // false when it is over

  std::vector<Queued> queuedEntry;  // in order of arrival
  std::vector<Entry> entries;       // in order of start
  std::vector<Engine::Ref<Engine::Label>> unused;
  int counter = 0;  // names new labels
};
