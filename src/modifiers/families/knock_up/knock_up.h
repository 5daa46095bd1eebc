#pragma once

#include "game_data/stats/weight_level.h"
#include "modifiers/base/base_modifier.h"
#include "modifiers/base/follow_up_hit.h"
#include "skills/config/actions/jump_action.h"

namespace Modifiers {

// What happens when the target lands.
struct EventCollection {
  Skills::JumpAction::Events events;

  void Members(Engine::MemberList& members);
};

// What knockdowns, blasts and ragdolls have in common: their target loses its feet, may run into a wall,
// comes down, lies and gets up. Times are in seconds.
struct KnockUpModifierConfig : BaseModifierConfig {
  Choice<WeightLevel> weightLevel = "Light";  // lifts only who is lighter
  float timeToLie = 0;
  float lieToIdleDuration = 0;
  EventCollection eventCollection;
  bool enableWallHit = false;

  void Members(Engine::MemberList& members) override;

  WeightLevel ShowLevel() const { return WeightLevelMethods::From(weightLevel); }
  Skills::JumpAction::Events ListAllEnabledEvents() const;

  // Of its landing only: its other effects have to be loaded by somebody else.
  std::vector<std::string> ListAllTemplatePaths() const override;
  void TemporarilyStoreTemplate(const std::string& path, const Skills::StoredTemplate& stored) override;
  std::vector<Skills::PathAndTemplate> ShowPathsAndStoredTemplates() const override;

 protected:
  using BaseModifierConfig::BaseModifierConfig;
};

class KnockUpModifier : public BaseModifier {
 public:
  KnockUpModifier(const KnockUpModifierConfig& config, const ModifierOrigin& origin);

  bool IsBuff() const override { return false; }
  void OnCharacterDeath(Skills::Character& target) override;

 protected:
  void OnDelayedAttachAsMain(Skills::Character& target) override;  // derived classes go on from there
  void Undo() override;

  virtual bool CanHitWall() const = 0;
  virtual void OnWallHit() {}
  virtual bool IsGettingUp() const = 0;

  void Land() const;  // shows what its landing looks like
  bool IsTargetAlive() const;

 private:
  void HitWall();
  void PlayOnLanding(const Skills::JumpAction::Event& event) const;

  const KnockUpModifierConfig& knockUp;
  Engine::Subscription wallCollision;
  bool isWallHit = false;
  const FollowUpHit wallHit;
  const float damageScale;  // of the hit that caused it
};

}  // namespace Modifiers
