/*
 * Counts down an interval and deals a follow-up hit to the target whenever it runs out, until the
 * duration is over or the target dies. The hits are built from the source of the hit that brought
 * the modifier, at the place where the target is by then.
 */
#include "modifiers/families/health/damage_over_time.h"

#include "engine/json/member_list.h"
#include "modifiers/base/base_modifier.h"
#include "modifiers/base/follow_up_hit.h"

namespace Modifiers {
namespace {

class DamageOverTimeModifier final : public BaseModifier {
 public:
  DamageOverTimeModifier(const DamageOverTimeModifierConfig& dotConfig, const ModifierOrigin& origin)
      : BaseModifier(origin),
        config(dotConfig),
        tick(origin.source),
        timeUntilNextDamage(dotConfig.interval) {
    EndAfter(config.duration);
  }

  bool IsBuff() const override { return false; }
  void OnCharacterDeath(Skills::Character&) override { Leave(); }  // nothing is left to hurt

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {}

  void OnUpdate(float dt) override {
    timeUntilNextDamage -= dt;
    // Exactly zero still waits for the next update.
    if (timeUntilNextDamage >= 0) return;
    // The overshoot is dropped, not carried over. With an interval of 1 and updates of 0.3, the
    // first hit comes at 1.2 and the second at 2.4, not at 2.1.
    timeUntilNextDamage = config.interval;
    DamageFromAttack::Hit hit = tick.At(Target().Position(), config.damageScale);
    hit.deathBehavior = config.ShowDeathBehavior();
    // The damage goes on after its caster has died.
    hit.requireCasterToBeAlive = false;
    Target().ReceiveDamage(std::make_shared<DamageFromAttack>(std::move(hit)));
  }

 private:
  const DamageOverTimeModifierConfig& config;
  const FollowUpHit tick;
  float timeUntilNextDamage;
};

}  // namespace

void DamageOverTimeModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("duration", duration);
  members("interval", interval);
  members("damageScale", damageScale);
  members("deathBehavior", deathBehavior);
}

std::shared_ptr<Modifier> DamageOverTimeModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<DamageOverTimeModifier>(*this, origin);
}

}  // namespace Modifiers
