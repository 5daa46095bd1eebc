#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <optional>

#include "engine/scene/ref.h"
#include "skills/config/actions/teleport_action.h"
#include "skills/framework/loopable.h"

namespace Skills {

struct BaseEvent;
class Character;
class Environment;
class Skill;

// Puts the caster before the first enemy, on the side that this one faces. First the place is chosen, later
// the caster goes there, and then the skill hears of it. Without an enemy, and for the player's own
// character, the caster stays, and the skill hears of where it is.
class TeleportKeepDistanceLogic final : public Loopable {
 public:
  TeleportKeepDistanceLogic(const BaseEvent& ef, Skill& skill, Environment& environment, Character& caster);

  void Update(float dt) override;
  void Interrupt() override { isInterrupted = true; }
  bool IsFinished() const override { return isInterrupted || (isTargetLocked && isTeleported && isNotified); }

 private:
  bool IsDue(int offsetInFrames, bool& isDone) const;
  void LockTarget();
  void Notify();

  std::shared_ptr<const TeleportAction::KeepDistanceMode> info;
  Engine::Ref<Skill> skill;
  Environment& environment;
  Engine::Ref<Character> caster;
  float elapsed = 0;
  bool isInterrupted = false;
  bool isTargetLocked = false;
  bool isTeleported = false;
  bool isNotified = false;
  std::optional<glm::vec2> teleportPosition;
};

}  // namespace Skills
