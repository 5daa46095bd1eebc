/*
 * Hides the target and pulls it to the caster for a set time. Attaching stops a channelled skill,
 * sets the Vanish stat and turns the renderer off; each update then moves the target closer, and
 * Undo brings stat and renderer back.
 */
#include "modifiers/families/control/vanish.h"

#include "engine/json/member_list.h"
#include "entity_world/model/game_object_component.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/base/base_modifier.h"
#include "modifiers/base/progress.h"

namespace Modifiers {
namespace {

class VanishModifier final : public BaseModifier {
 public:
  VanishModifier(const VanishModifierConfig& vanishConfig, const ModifierOrigin& origin)
      : BaseModifier(origin), config(vanishConfig) {
    EndAfter(config.durationInSeconds);
  }

  bool IsBuff() const override { return false; }

 protected:
  void OnDelayedAttachAsMain(Skills::Character& target) override {
    target.InterruptChannelingSkill();
    RequireTargetStats(StatsType::Vanish).SetBoolValue(true);
    TargetBody().DisableRendererObject();
  }

  void OnUpdate(float dt) override {
    // Without a caster there is nowhere to be drawn to: the target stays put, and the pull's time
    // stands still.
    if (!casterEntity) return;
    elapsed += dt;
    const glm::vec2 way =
        casterEntity->Require<MovementComponent>().Position() - glm::vec2(Target().Position());
    // The share is taken of the gap left now, not of the first one. Shares of 0.2 and then 0.4
    // leave 0.8 and then 0.48 of the way to a caster that stands still. Later updates go on
    // closing the gap, so the target follows a caster that moves.
    Target().DisplaceBy({way * Progress(elapsed, config.translationDuration), 0});
  }

  void Undo() override {
    Stats* const vanish = FindTargetStats(StatsType::Vanish);
    if (vanish == nullptr) return;
    vanish->SetBoolValue(false);
    TargetBody().EnableRendererObject();
  }

 private:
  const VanishModifierConfig& config;
  float elapsed = 0;
};

}  // namespace

void VanishModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("durationInSeconds", durationInSeconds);
  members("offsetPosition", offsetPosition);
  members("translationDuration", translationDuration);
}

std::shared_ptr<Modifier> VanishModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<VanishModifier>(*this, origin);
}

}  // namespace Modifiers
