#pragma once

#include <glm/glm.hpp>
#include <string>

#include "engine/animation/clip_player.h"

// Lets a model stand in a menu. It can be turned, and shows its attacks one after another when it is tapped.
class ModelPreview final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ModelPreview";

  void OnDrag(const glm::vec2& delta);
  void OnClick();

  void OnEnabled() override { count = 0; }
  void OnCreated() override;  // stands from its first picture on
  void Update() override;

 private:
  bool IsAttacking() const;

  Engine::Ref<Engine::ClipPlayer> animation;
  std::string standing;     // the clip between the attacks
  std::size_t count = 0;    // of the clips that a tap goes through, the one played last
  float delayAutoPlay = 0;  // seconds until it is seen to that the model stands again
};
