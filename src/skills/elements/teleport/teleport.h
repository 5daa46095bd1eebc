#pragma once

#include <memory>

#include "engine/scene/ref.h"
#include "skills/config/actions/teleport_action.h"
#include "skills/framework/loopable.h"

namespace Skills {

struct BaseEvent;
class Character;
class Environment;

// Puts the caster to a place that has a name on the map.
class Teleport final : public ImmediatelyFinishedLoopable {
 public:
  Teleport(const BaseEvent& ef, Character& caster, Environment& environment);

  void Start() override;

 private:
  std::shared_ptr<const TeleportAction::PredefinedPositionOnMapMode> mode;
  Engine::Ref<Character> caster;
  Environment& environment;
};

}  // namespace Skills
