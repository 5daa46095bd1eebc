#pragma once

#include <string_view>

#include "engine/core/event.h"
#include "engine/json/enum_range.h"
#include "engine/math/curve.h"
#include "engine/scene/component.h"

namespace Engine {

// Changes something over time while it plays. A derived class says what.
class Tween : public Component {
 public:
  float duration = 1;                       // seconds
  float delay = 0;                          // before it moves, after a reset
  Curve curve = Curve::Linear(0, 0, 1, 1);  // what is applied at each part of the way
  bool ignoresTimeScale = false;

  enum class Style { Once, Loop, PingPong };
  Style style = Style::Once;

  // From where it stands. Reaching the end, in either direction, ends it.
  void PlayForward() { Play(true); }
  void PlayReverse() { Play(false); }
  void Play(bool isForward);
  void Stop();
  void ResetToBeginning();  // at once; goes on playing if it does
  bool IsPlaying() const { return isPlaying; }

  // It has played to its end. Handlers may play it again, or clear this list.
  Event<> finished;

  void Fields(FieldList& fields) override;
  void OnCreated() override;
  void Update() override;

 protected:
  // 0 at the beginning, 1 at the end; the curve may lead outside.
  virtual void Apply(float factor) = 0;

 private:
  void Advance(float way);

  float progress = 0;
  float waited = 0;
  bool forward = true;
  bool isPlaying = false;
};

template <>
struct EnumRange<Tween::Style> {
  static constexpr auto first = Tween::Style::Once;
  static constexpr auto last = Tween::Style::PingPong;
};

// Of the widget on its object, or else of the panel.
class AlphaTween final : public Tween {
 public:
  static constexpr std::string_view TypeName = "UI.AlphaTween";

  float from = 0;
  float to = 1;

  void Fields(FieldList& fields) override;

 private:
  void Apply(float factor) override;
};

class ScaleTween final : public Tween {
 public:
  static constexpr std::string_view TypeName = "UI.ScaleTween";

  glm::vec3 from{1};
  glm::vec3 to{1};

  void Fields(FieldList& fields) override;

 private:
  void Apply(float factor) override;
};

// Relative to the parent.
class PositionTween final : public Tween {
 public:
  static constexpr std::string_view TypeName = "UI.PositionTween";

  glm::vec3 from{0};
  glm::vec3 to{0};

  void Fields(FieldList& fields) override;

 private:
  void Apply(float factor) override;
};

}  // namespace Engine
