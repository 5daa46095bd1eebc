#pragma once

#include <string_view>

#include "engine/scene/scene_object.h"

// On the effects of a gate: how long they go on.
class GateOpeningOrClosingDuration final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "GateOpeningOrClosingDuration";

  float duration = 0;                // seconds
  float waitTimeToShowIdleGate = 0;  // seconds until the gate can be seen in a closing effect

  void Fields(Engine::FieldList& fields) override;
};

namespace DungeonLogic {

// What is seen of a gate. It blocks the way exactly while it isn't open, whatever its effects still do.
class GateEffects {
 public:
  void PlayFxOpen(Engine::SceneObject& gate);
  void PlayFxClose(Engine::SceneObject& gate);

 private:
  Engine::Ref<Engine::SceneObject> openPhase2;  // shown for as long as the way is free
};

}  // namespace DungeonLogic
