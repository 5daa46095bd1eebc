#pragma once

#include <glm/glm.hpp>

#include "foundation/text/choice.h"
#include "modifiers/base/base_modifier_config.h"
#include "skills/config/projectiles/rect_pivot_position.h"

namespace Modifiers {

// Gives the caster another box to be hit at, one after the other. Later it has its own again.
struct HitboxTransformModifierConfig final : BaseModifierConfig {
  static constexpr std::string_view TypeName = "Zevo.Combat.Modifiers.HitboxTransformModifierConfig";

  struct Hitbox {
    float frame = 0;  // from which it counts, 30 a second; there must be one at 0
    glm::vec2 pivotRelativePosition{0, 2};
    glm::vec2 size{2, 2};  // without any size nothing can hit
    Choice<Skills::RectPivotPosition::PivotType> pivot = "BottomLeft";

    void Members(Engine::MemberList& members);
    glm::vec2 ShowCenter() const;
  };

  float durationInSeconds = 0;
  std::vector<Hitbox> hitboxes;  // in any order

  HitboxTransformModifierConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::HitboxTransform) {}
  void Members(Engine::MemberList& members) override;

  Target ShowTarget() const override { return Target::Self; }
  bool CanDependOnParentSkill() const override { return true; }
  std::shared_ptr<Modifier> CreateModifier(const ModifierOrigin& origin) const override;
};

}  // namespace Modifiers
