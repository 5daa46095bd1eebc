#pragma once

#include <string_view>

#include "engine/tasks/timers.h"
#include "engine/ui/motion/tween.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"

struct StageGoal;

// Tells the player what to do in this stage, and how far that is.
class DungeonObjectiveItemView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DungeonObjectiveItemView";

  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;
  void OnDestroyed() override { animation.Kill(); }

 private:
  void Show(const StageGoal& goal);
  void UpdateData(const StageGoal& goal, bool isUpdate);
  void DrawAttention();

  Engine::Ref<Engine::Label> lb_content;
  Engine::Ref<Engine::Label> text;  // over it, in a word
  Engine::Ref<Engine::Sprite> wgCompleted;
  Engine::Ref<Engine::Sprite> wgUncompleted;
  // Both on what draws the player's eye for a moment.
  Engine::Ref<Engine::AlphaTween> tweenAlpha;
  Engine::Ref<Engine::PositionTween> tweenPosition;
  Engine::Color colorUpdate = Engine::Color::YELLOW;
  Engine::Color colorCompleted = Engine::Color::GREEN;

  bool firstTime = true;
  Engine::TimerHandle animation;
};
