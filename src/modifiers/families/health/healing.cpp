/*
 * Heals the target once on attaching and then at intervals, by a share of health that the config
 * gives. Both ways go through Heal, which asks each time whether the target still lives.
 */
#include "modifiers/families/health/healing.h"

#include "engine/json/member_list.h"
#include "modifiers/base/base_modifier.h"
#include "modifiers/damage/health_component.h"

namespace Modifiers {
namespace {

class HealingModifier final : public BaseModifier {
 public:
  HealingModifier(const HealingModifierConfig& healingConfig, const ModifierOrigin& origin)
      : BaseModifier(origin), config(healingConfig) {
    EndAfter(config.duration);
  }

  bool IsBuff() const override { return true; }

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override { Heal(); }

  void OnUpdate(float dt) override {
    // Checked before the time is added, so the update that reaches the duration may still heal.
    // With a duration of 1, an interval of 0.5 and updates of 0.25, that makes heals at 0, 0.5 and
    // 1.
    if (elapsed >= config.duration) return;
    elapsed += dt;
    intervalElapsed += dt;
    if (intervalElapsed < config.interval) return;
    // Time beyond the interval is lost, so slow frames push later heals back.
    intervalElapsed = 0;
    Heal();
  }

 private:
  // Who has just been killed stays dead, also when this reaches him with the same blow.
  void Heal() const {
    auto& health = targetEntity->Require<HealthComponent>();
    if (health.IsAlive()) health.RecoverHealthBy(config.percent);
  }

  const HealingModifierConfig& config;
  float elapsed = 0;
  float intervalElapsed = 0;
};

}  // namespace

void HealingModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("duration", duration);
  members("interval", interval);
  members("percent", percent);
}

std::shared_ptr<Modifier> HealingModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<HealingModifier>(*this, origin);
}

}  // namespace Modifiers
