#pragma once

#include <algorithm>
#include <memory>

#include "engine/scene/ref.h"
#include "skills/config/actions/teleport_action.h"
#include "skills/elements/teleport/grid2.h"
#include "skills/framework/loopable.h"

namespace Skills {

struct BaseEvent;
class Character;
class Environment;
class Skill;

// Lets the caster jump from place to place around the first enemy, with a lightning from each to the next. It
// goes on until it is done or its skill ends. Without a free place it stays where it is, which counts too.
class TeleportAroundTargetLogic final : public Loopable {
 public:
  TeleportAroundTargetLogic(const BaseEvent& ef, Character& caster, Environment& environment, Skill& skill);

  bool IsTeleportActionFinished() const { return countSoFar >= std::max(info->count, 1); }

  // The first teleport is within the start, whatever the count. Each waits while there is no enemy.
  void Start() override { Update(0); }
  void Update(float dt) override;
  bool IsFinished() const override { return IsTeleportActionFinished() && elapsed >= info->duration; }

 private:
  void PerformTeleport(const Character& target);
  glm::vec2 ChoosePosition(const Character& target);
  void EndTeleport();
  void ShowAtCaster(const StoredTemplate& effect);
  void ShowLightning(const glm::vec2& from);

  std::shared_ptr<const TeleportAction::AroundTargetMode> info;
  Engine::Ref<Character> caster;
  Environment& environment;
  Engine::Ref<Skill> skill;
  Grid2 grid2;
  int countSoFar = 0;
  float elapsed = info->interval;  // since the last teleport
  bool isTeleportEndTriggered = true;
};

}  // namespace Skills
