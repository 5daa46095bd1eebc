#pragma once

#include <string_view>

#include "engine/ui/motion/tween_player.h"

// Says that the way to the next stage is open.
class DungeonEffectGoNextStageView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DungeonEffectGoNextStageView";

  void Win();  // hides it: testers can win between two stages

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void Show();

  Engine::Ref<Engine::TweenPlayer> playTween;
};
