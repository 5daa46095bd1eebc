/*
 * Two modifiers that hold their target for a time, one by pausing its movement, the other its
 * animation. Their common base sets the time limit and leaves early when the character dies. The
 * derived classes pause in OnDelayedAttachAsMain and take it back in Undo, and these two must stay
 * a pair on the same object.
 */
#include "modifiers/families/time/pause.h"

#include "character_control/animation.h"
#include "engine/json/member_list.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/base/base_modifier.h"

namespace Modifiers {
namespace {

// Others may pause the same: each takes back its own pause, and no more.
class PauseModifier : public BaseModifier {
 public:
  PauseModifier(const PauseMovementModifierConfig& config, const ModifierOrigin& origin)
      : BaseModifier(origin) {
    // The only use of the record, which isn't kept afterwards.
    EndAfter(config.durationInSeconds);
  }

  bool IsBuff() const override { return false; }
  void OnCharacterDeath(Skills::Character&) override { Leave(); }  // so that it can fall
};

class PauseMovementModifier final : public PauseModifier {
 public:
  using PauseModifier::PauseModifier;

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    targetEntity->Require<MovementComponent>().Pause();
  }
  void Undo() override { targetEntity->Require<MovementComponent>().Unpause(); }
};

class PauseAnimationModifier final : public PauseModifier {
 public:
  using PauseModifier::PauseModifier;

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override { TargetAnimation().PauseAnimation(); }
  void Undo() override { TargetAnimation().UnpauseAnimation(); }
};

}  // namespace

// Serves the animation record as well, which inherits both the field and this method.
void PauseMovementModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("durationInSeconds", durationInSeconds);
}

std::shared_ptr<Modifier> PauseMovementModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<PauseMovementModifier>(*this, origin);
}

std::shared_ptr<Modifier> PauseAnimationModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<PauseAnimationModifier>(*this, origin);
}

}  // namespace Modifiers
