#pragma once

#include <string_view>

#include "engine/tasks/timers.h"
#include "engine/ui/motion/tween.h"
#include "engine/ui/pictures/label.h"

// Shows a number of hits for a while after the last one.
class ComboCounterView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ComboCounterView";

  float COMBO_HOLD = 1;       // seconds from the last hit until it has faded
  float HIDE_DURATION = 0.5;  // of that, the fade
  float delay = 0.1f;         // until a copy of the number pops over it

  void UpdateCombo(int count);
  Engine::Event<> onEndHide;

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void OnDestroyed() override { shadowPop.Kill(); }

 private:
  void EndCombo();
  void PopShadow();

  Engine::Ref<Engine::Widget> container;
  Engine::Ref<Engine::Label> lb;
  Engine::Ref<Engine::Label> lb_shadow;
  Engine::Ref<Engine::AlphaTween> tweenHide;
  Engine::Ref<Engine::ScaleTween> text_tweenScale;
  Engine::Ref<Engine::ScaleTween> shadow_tweenScale;
  Engine::TimerHandle shadowPop;
};
