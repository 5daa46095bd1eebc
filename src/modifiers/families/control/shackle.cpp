/*
 * Binds its target for a set time. Attaching breaks off a channelled skill and plays the shackle
 * clip, updates can hold the target beside the caster, and detaching returns it to the idle clip.
 * The modifier reads its config by reference throughout, so the config must outlive it.
 */
#include "modifiers/families/control/shackle.h"

#include "engine/json/member_list.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/base/base_modifier.h"
#include "skills/config/animation_name.h"

namespace Modifiers {
namespace {

class ShackleModifier final : public BaseModifier {
 public:
  ShackleModifier(const ShackleModifierConfig& shackleConfig, const ModifierOrigin& origin)
      : BaseModifier(origin), config(shackleConfig) {
    EndAfter(config.durationInSeconds);
  }

  bool IsBuff() const override { return false; }
  void OnCharacterDeath(Skills::Character&) override { Leave(); }  // what held him up lets him fall

  void OnDetach(Skills::Character& target) override {
    // Asked before the base class detaches, since the answer may differ afterwards. A shackle that
    // wasn't in effect must not cut off whatever clip is playing.
    const bool isShackled = IsInEffect();
    BaseModifier::OnDetach(target);
    if (isShackled) target.PlayAnimation(Skills::AnimationName::IDLE, 1, false, false);
  }

 protected:
  void OnDelayedAttachAsMain(Skills::Character& target) override {
    target.InterruptChannelingSkill();
    target.PlayAnimation(Skills::AnimationName::SHACKLE, 1, false, false);
  }

  void OnUpdate(float) override {
    // If the caster is gone, the target stays where it was last put and the shackle runs on.
    if (!config.followCasterPosition || !casterEntity) return;
    const auto& caster = casterEntity->Require<MovementComponent>();
    // An offset of 1.5 to the right becomes 1.5 to the left when the caster faces left, so the
    // target changes sides as the caster turns.
    const glm::vec2 offset = VectorExtension::FlipFollowDirection(config.offsetPosition,
                                                                  caster.FacingDirection(), Direction::Right);
    Target().SetPosition({caster.Position() + offset, 0});
  }

 private:
  const ShackleModifierConfig& config;
};

}  // namespace

void ShackleModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("durationInSeconds", durationInSeconds);
  members("followCasterPosition", followCasterPosition);
  members("offsetPosition", offsetPosition);
}

std::shared_ptr<Modifier> ShackleModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<ShackleModifier>(*this, origin);
}

}  // namespace Modifiers
