#pragma once

#include <vector>

#include "engine/ui/motion/tween.h"

namespace Engine {

// Plays all tweens on and below its object together.
class TweenPlayer final : public Component {
 public:
  static constexpr std::string_view TypeName = "UI.TweenPlayer";

  // From their beginnings.
  void PlayForward();

  // None of them plays any more. Handlers may play them again.
  Event<> finished;

  void Update() override;

 private:
  std::vector<Ref<Tween>> playing;
  bool isPlaying = false;
};

}  // namespace Engine
