/*
 * Resizes a target's model for a while and then puts the old size back. The size is measured on
 * attaching, the wanted one is worked out once from it, and each update applies that again. Widths
 * are handled without their sign, which belongs to the model's facing.
 */
#include "modifiers/families/looks/scale.h"

#include <cmath>

#include "engine/json/member_list.h"
#include "entity_world/components/entity_game_object_component.h"
#include "modifiers/base/base_modifier.h"

namespace Modifiers {
namespace {

class ScaleModifier final : public BaseModifier {
 public:
  ScaleModifier(const ScaleModifierConfig& scaleConfig, const ModifierOrigin& origin)
      : BaseModifier(origin), config(scaleConfig) {
    EndAfter(config.duration);
  }

  bool IsBuff() const override { return true; }

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    originalScale = Scale();
    const bool isIncrement = config.ShowMode() == ScaleModifierConfig::Mode::Increment;
    // From a scale of (1, 1, 1), a value of (0.5, 0.5, 0) gives (1.5, 1.5, 1) as an increment, but
    // (0.5, 0.5, 0) as an assignment.
    wantedScale = isIncrement ? originalScale + config.scaleValue : config.scaleValue;
    SetScale(wantedScale);
  }

  void OnUpdate(float) override { SetScale(wantedScale); }  // also when it has turned, which resets its width

  void Undo() override { SetScale(originalScale); }

 private:
  Engine::Transform& Model() const {
    return targetEntity->Require<EntityGameObjectComponent>().GameObject()->transform;
  }

  // Of a model that faces left the x scale may be negative. It goes on facing where it faces.
  glm::vec3 Scale() const {
    const glm::vec3 scale = Model().LocalScale();
    return {std::abs(scale.x), scale.y, scale.z};
  }
  void SetScale(const glm::vec3& scale) const {
    // The sign comes from the model as it is now: a width of 1.5 is set as -1.5 while x is
    // negative. This also holds in Undo, if the target has turned since.
    Model().SetLocalScale({std::copysign(scale.x, Model().LocalScale().x), scale.y, scale.z});
  }

  const ScaleModifierConfig& config;
  glm::vec3 originalScale{1, 1, 1};
  glm::vec3 wantedScale{1, 1, 1};
};

}  // namespace

void ScaleModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("duration", duration);
  members("mode", mode);
  members("scaleValue", scaleValue);
}

ScaleModifierConfig::Mode ScaleModifierConfig::ShowMode() const { return ParseEnum<Mode>(mode); }

std::shared_ptr<Modifier> ScaleModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<ScaleModifier>(*this, origin);
}

}  // namespace Modifiers
